#include "light.glsl"

in vec3 place;
in vec3 direction;
in vec2 texel;
in vec4 paint;

uniform vec4 tint;
uniform float gloss;

out vec4 result;

void main()
{
    vec3 albedo = fromPaint(paint.rgb * tint.rgb);
    result = vec4(toScreen(lit(albedo, normalize(direction), place, 1.0, gloss), hazeAt(place)), tint.a);
}
