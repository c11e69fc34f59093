#include "light.glsl"
#include "reach.glsl"
#include "face.glsl"

in vec3 place;
in vec3 sculpted;
in vec3 direction;
in vec4 across;
in vec2 texel;

uniform sampler2D picture;
uniform sampler2D relief; // how the surface leans, how open it lies, how it shines
uniform vec4 printed; // which part of the piece the picture covers
uniform vec4 tint;
uniform float isSkin;
uniform float isHair; // its relief tells in place of the shine how dense it grows

out vec4 result;

// No cloth or skin gives back all the light: at more, the sun bleaches a kit's colours and faces lose their shape.
const float brightest = 0.58;

// Light goes on under the skin and comes out red: shadows on it begin warm, and its creases are never grey.
vec3 underSkin(vec3 albedo, vec3 away, float reach, float open)
{
    float facing = dot(away, lampDirections[0]);
    float spread = max(0.0, (facing + 0.55) / 1.55) * (0.25 + 0.75 * reach) - max(0.0, (facing + 0.15) / 1.15) * reach;
    return albedo * vec3(0.55, 0.24, 0.16) * (lampColours[0] * max(0.0, spread) * sunHere + 0.6 * (1.0 - open) * skyColour);
}

void main()
{
    bool isFace = isSkin > 0.0 && sculpted.y > 2.14 && sculpted.z > -0.045;
    float dotSize = length(vec2(dFdx(sculpted.y), dFdy(sculpted.y))) + 0.0001;
    vec2 painted = (texel - printed.xy) / printed.zw;
    if (isFace)
        painted.y += browLift(sculpted);
    // Cloth curves away from the eye, which alone would blur names and numbers long before they are too small.
    vec4 paint = texture(picture, painted, -1.0) * tint;
    vec4 fine = texture(relief, texel);
    vec3 away = normalize(direction);
    vec2 lean = fine.xy * 2.0 - 1.0;
    if (isFace)
    {
        float drawn = drawFace(paint.rgb, sculpted, dotSize);
        lean *= 1.0 - drawn;
        fine.zw = mix(fine.zw, vec2(0.9, 0.0), drawn);
    }
    if (isHair > 0.0)
    {
        // At the outline there is no skin behind thin hair: there it is either dense or gone.
        float grazing = 1.0 - smoothstep(0.2, 0.42, dot(away, normalize(eye - place)));
        paint.a *= mix(fine.w, step(0.5, fine.w), grazing);
        fine.w = (sculpted.y > 2.30 ? 0.10 : 0.03) * fine.z;
    }
    if (paint.a < 0.03)
        discard;
    vec3 aside = normalize(across.xyz);
    away = normalize(aside * lean.x + cross(away, aside) * (lean.y * across.w) + away * sqrt(max(0.05, 1.0 - dot(lean, lean))));

    vec3 albedo = fromPaint(paint.rgb) * brightest * (0.25 + 0.75 * fine.z);
    // The low sun would bleach fair skin and hair until they have no shape.
    albedo /= 1.0 + albedo.r * (1.3 * isSkin + 3.0 * isHair);
    // What looks away from the lamp is dark anyway. The shadow is thrown by a coarser copy, whose surface may lie a
    // little above this one.
    float reach = 0.0;
    if (dot(away, lampDirections[0]) > -0.15)
        reach = reachOf(place + away * 0.04);
    vec3 light = lit(albedo, away, place, reach, fine.w);
    if (isSkin > 0.0)
        light += underSkin(albedo, away, reach * smoothstep(-0.15, 0.1, dot(away, lampDirections[0])), fine.z);
    result = vec4(toScreen(light, hazeAt(place)) * paint.a, paint.a);
}
