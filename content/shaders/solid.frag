#include "light.glsl"

in vec3 place;
in vec3 direction;
in vec2 texel;
in vec4 paint;

uniform vec4 tint;
uniform float gloss;

// How dark its edge is, 0 to 1. Inside it keeps as much of its own colour, also against the light.
uniform float outline;

out vec4 result;

void main()
{
    vec3 albedo = fromPaint(paint.rgb * tint.rgb);
    vec3 normal = normalize(direction);
    float edge = outline * (1.0 - smoothstep(0.35, 0.6, dot(normal, normalize(eye - place))));
    vec3 seen = toScreen(lit(albedo, normal, place, 1.0, gloss), hazeAt(place));
    result = vec4(max(seen, paint.rgb * tint.rgb * outline * 1.2) * (1.0 - edge), tint.a);
}
