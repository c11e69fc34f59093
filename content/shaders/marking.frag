// Chalk on the ground: grass and boots have worn it thin here and there.
#include "light.glsl"

in vec3 place;

uniform sampler2D lightMap;
uniform float lightMapSize;
uniform sampler2D grain;
out vec4 result;

void main()
{
    vec2 reach = texture(lightMap, place.xz / lightMapSize + 0.5).rg;
    vec3 light = ambient(vec3(0, 1, 0)) * reach.g + lampColours[0] * lampDirections[0].y * reach.r;
    for (int lamp = 1; lamp < lampCount; lamp++)
        light += lampColours[lamp] * lampDirections[lamp].y;
    float wear = smoothstep(0.30, 0.46, texture(grain, place.xz * 0.31).g);
    result = vec4(toScreen(vec3(0.62) * light, hazeAt(place)), 0.45 + 0.5 * wear);
}
