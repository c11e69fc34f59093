#include "light.glsl"
#include "reach.glsl"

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
    if (paint.a < 0.1)
        discard;
    vec3 albedo = fromPaint(paint.rgb) * (0.3 + 0.7 * openness);
    vec3 away = normalize(direction);
    // What looks away from the lamp is dark anyway. The shadow is thrown by a coarser copy, whose surface may lie a
    // little above this one.
    float reach = 0.0;
    if (dot(away, lampDirections[0]) > -0.15)
        reach = reachOf(place + away * 0.04);
    vec3 light = lit(albedo, away, place, reach, gloss);
    result = vec4(toScreen(light, hazeAt(place)), paint.a);
}
