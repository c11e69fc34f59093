// How everything in the scene is lit. A fragment shader turns painted colours into light with fromPaint(), lights
// them with lit(), and gives the result to the screen with toScreen().
uniform vec3 eye;
uniform int lampCount;
uniform vec3 lampDirections[4];
uniform vec3 lampColours[4];
uniform vec3 skyColour;
uniform vec3 bounceColour;
uniform vec4 haze; // its light, and one over the distance at which it takes over
uniform float exposure;

vec3 fromPaint(vec3 colour) { return colour * colour; }

// Light from above and from the grass, for a surface that looks along n.
vec3 ambient(vec3 n) { return mix(bounceColour, skyColour, 0.5 + 0.5 * n.y); }

// reach: how much of the first lamp arrives, 0 in its shadow. gloss: 0 is cloth, 1 is lacquer.
vec3 lit(vec3 albedo, vec3 n, vec3 place, float reach, float gloss)
{
    vec3 toEye = normalize(eye - place);
    vec3 light = ambient(n);
    vec3 shine = vec3(0);
    for (int lamp = 0; lamp < lampCount; lamp++)
    {
        vec3 colour = lampColours[lamp] * (lamp == 0 ? reach : 1.0);
        // Light bends a little round soft things.
        light += colour * max(0.0, (dot(n, lampDirections[lamp]) + 0.15) / 1.15);
        if (gloss > 0.0)
            shine += colour * pow(max(0.0, dot(n, normalize(lampDirections[lamp] + toEye))), 8.0 + 120.0 * gloss * gloss) * gloss;
    }
    // Skylight caught at the edge: it lifts the silhouette off the grass.
    float edge = 1.0 - max(0.0, dot(n, toEye));
    light += skyColour * (edge * edge * edge) * (0.5 + 0.5 * n.y);
    return albedo * light + shine * 0.35;
}

// How much haze lies between the eye and a place, 0 to 1.
float hazeAt(vec3 place) { return 1.0 - exp2(-1.44 * length(eye - place) * haze.w); }

// Haze, a filmic curve and the screen's gamma.
vec3 toScreen(vec3 light, float hazed)
{
    light = mix(light, haze.rgb, hazed) * exposure;
    light = light * (2.51 * light + 0.03) / (light * (2.43 * light + 0.59) + 0.14);
    return sqrt(light);
}
