// Cameras in the stands: the more there is to see, the more of them flash.
layout(location = 0) in vec4 placeAndChance;

uniform mat4 worldToScreen;
uniform vec3 eye;
uniform float seconds;
uniform float excitement;

out vec2 across;
out vec4 glow;

void main()
{
    float time = seconds * 7.0 + placeAndChance.w * 90.0;
    bool flashes = fract(sin(floor(time) * 0.731 + placeAndChance.w * 311.7) * 4375.85) < 0.11 * excitement * excitement;
    float left = flashes ? 1.0 - fract(time) : 0.0;

    // Before the face, and so before the row in front.
    vec3 ahead = normalize(placeAndChance.xyz - eye);
    vec3 aside = normalize(cross(vec3(0, 1, 0), ahead));
    across = vec2(gl_VertexID & 1, (gl_VertexID >> 1) & 1) * 2.0 - 1.0;
    vec3 place = placeAndChance.xyz - ahead * 1.5 + (aside * across.x + cross(ahead, aside) * across.y) * 0.24 * sqrt(left);
    glow = vec4(0.94, 0.97, 1.0, 1.0);
    gl_Position = worldToScreen * vec4(place, 1.0);
}
