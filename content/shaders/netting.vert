#include "light.glsl"

layout(location = 0) in vec3 position;

uniform mat4 worldToScreen;
uniform mat4 model;
uniform vec2 size;
uniform vec2 repeat;
uniform vec3 push; // where something hit it, and how far it gives way there

out vec2 texel;
out vec3 colour;

void main()
{
    texel = (position.xy + vec2(0.5, 0.0)) * repeat;
    float across = position.x * 2.0;
    vec3 hung = vec3(position.xy * size, 0.0);
    // It hangs from a cable between its poles, and its lower edge lies on the ground.
    hung.y -= 0.30 * (1.0 - across * across) * position.y;
    hung.z += 0.22 * (1.0 - across * across) * sin(position.y * 3.14159);
    vec2 away = (hung.xy - push.xy) / 1.5;
    hung.z += push.z * exp(-dot(away, away));
    vec3 place = (model * vec4(hung, 1.0)).xyz;

    vec3 facing = normalize(mat3(model) * vec3(0, 0, 1));
    vec3 light = ambient(vec3(0, 0.3, 0));
    for (int lamp = 0; lamp < lampCount; lamp++)
    {
        // Cords are round: the sun lights them from any side, and best when one looks towards it.
        float towards = max(0.0, dot(normalize(place - eye), lampDirections[lamp]));
        light += lampColours[lamp] * (0.30 + 0.15 * abs(dot(facing, lampDirections[lamp])) + 0.9 * towards * towards * towards);
    }
    colour = toScreen(vec3(0.42, 0.42, 0.38) * light, hazeAt(place));
    gl_Position = worldToScreen * vec4(place, 1.0);
}
