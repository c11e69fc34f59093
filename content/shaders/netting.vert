#include "light.glsl"

layout(location = 0) in vec3 position;

uniform mat4 worldToScreen;
uniform mat4 model;
uniform vec2 size;
uniform vec2 repeat;
uniform vec3 canvasColour;
uniform vec3 trimColour;
uniform vec3 push; // where something hit it, and how far it gives way there

out vec2 texel;
out vec4 cords;
out vec3 canvas;
out vec3 trim;
out float height;

void main()
{
    texel = (position.xy + vec2(0.5, 0.0)) * repeat;
    float across = position.x * 2.0;
    vec3 hung = vec3(position.xy * size, 0.0);
    height = hung.y;
    // It is tied to its poles and weighed down by its skirt.
    vec2 away = (hung.xy - push.xy) / 1.5;
    hung.z += push.z * exp(-dot(away, away)) * sqrt(1.0 - across * across) * min(1.0, 0.1 + 1.5 * position.y);
    vec3 place = (model * vec4(hung, 1.0)).xyz;

    vec3 facing = normalize(mat3(model) * vec3(0, 0, 1));
    vec3 light = ambient(vec3(0, 0.3, 0));
    for (int lamp = 0; lamp < lampCount; lamp++)
    {
        // Cords are round: the sun lights them from any side, and best when one looks towards it.
        float towards = max(0.0, dot(normalize(place - eye), lampDirections[lamp]));
        light += lampColours[lamp] * (0.30 + 0.15 * abs(dot(facing, lampDirections[lamp])) + 0.9 * towards * towards * towards);
    }
    float hazed = hazeAt(place);
    vec3 toEye = normalize(eye - place);
    // Seen from the side, the cords close up. They gather in folds, too.
    float folds = 1.0 + 0.22 * sin(hung.x * 2.9 + model[3].z) * (1.0 - 0.6 * position.y);
    cords = vec4(toScreen(vec3(0.012, 0.018, 0.022) * light, hazed), folds * mix(2.1, 0.95, sqrt(abs(dot(facing, toEye)))));
    vec3 seenSide = facing * sign(dot(facing, toEye));
    canvas = toScreen(lit(fromPaint(canvasColour), seenSide, place, 1.0, 0.0) * folds, hazed);
    trim = toScreen(lit(fromPaint(trimColour), seenSide, place, 1.0, 0.0), hazed);
    gl_Position = worldToScreen * vec4(place, 1.0);
}
