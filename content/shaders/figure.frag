#include "light.glsl"

in vec3 place;
in vec3 direction;
in vec2 texel;
in float openness;

uniform sampler2D picture;
uniform vec4 tint;
uniform float gloss;

out vec4 result;

void main()
{
    vec4 paint = texture(picture, texel) * tint;
    if (paint.a < 0.4)
        discard;
    vec3 albedo = fromPaint(paint.rgb) * (0.25 + 0.75 * openness);
    result = vec4(toScreen(lit(albedo, normalize(direction), place, 0.3 + 0.7 * openness, gloss), place), 1.0);
}
