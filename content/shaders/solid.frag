#include "light.glsl"

in vec3 place;
in vec3 direction;
in vec2 texel;
in vec4 paint;

uniform vec4 tint;
uniform float gloss;

// How dark its edge is, 0 to 1.
uniform float outline;

out vec4 result;

void main()
{
    vec3 albedo = fromPaint(paint.rgb * tint.rgb);
    vec3 normal = normalize(direction);
    float edge = outline * (1.0 - smoothstep(0.45, 0.7, dot(normal, normalize(eye - place))));
    result = vec4(toScreen(lit(albedo, normal, place, 1.0, gloss), hazeAt(place)) * (1.0 - edge), tint.a);
}
