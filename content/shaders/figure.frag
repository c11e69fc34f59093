#include "light.glsl"
#include "reach.glsl"

in vec3 place;
in vec3 direction;
in vec4 across;
in vec2 texel;

uniform sampler2D picture;
uniform sampler2D relief; // how the surface leans, how open it lies, how it shines
uniform vec4 printed; // which part of the piece the picture covers
uniform vec4 tint;
uniform float isHair; // its relief tells in place of the shine how dense it grows

out vec4 result;

// No cloth or skin gives back all the light: at more, the sun bleaches a kit's colours and faces lose their shape.
const float brightest = 0.58;

void main()
{
    vec4 paint = texture(picture, (texel - printed.xy) / printed.zw) * tint;
    vec4 fine = texture(relief, texel);
    if (isHair > 0.0)
    {
        paint.a *= fine.w;
        fine.w = 0.18;
    }
    if (paint.a < 0.1)
        discard;
    vec3 away = normalize(direction);
    vec3 aside = normalize(across.xyz);
    vec2 lean = fine.xy * 2.0 - 1.0;
    away = normalize(aside * lean.x + cross(away, aside) * (lean.y * across.w) + away * sqrt(max(0.05, 1.0 - dot(lean, lean))));

    vec3 albedo = fromPaint(paint.rgb) * brightest * (0.25 + 0.75 * fine.z);
    // What looks away from the lamp is dark anyway. The shadow is thrown by a coarser copy, whose surface may lie a
    // little above this one.
    float reach = 0.0;
    if (dot(away, lampDirections[0]) > -0.15)
        reach = reachOf(place + away * 0.04);
    vec3 light = lit(albedo, away, place, reach, fine.w);
    result = vec4(toScreen(light, hazeAt(place)), paint.a);
}
