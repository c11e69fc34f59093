#include "light.glsl"

layout(location = 0) in vec3 position;
layout(location = 1) in vec2 size;
layout(location = 2) in vec4 tintAndKind;

uniform mat4 worldToScreen;

out vec2 texel;
out vec3 tint;
out float hazed;

const float sides = 8.0;
const float kinds = 6.0;

void main()
{
    vec2 corner = vec2(gl_VertexID & 1, (gl_VertexID >> 1) & 1);
    vec3 ahead = position - eye;
    vec3 aside = normalize(cross(vec3(0, 1, 0), ahead));
    float side = mod(floor(atan(ahead.x, ahead.z) / 6.28318 * sides + 0.5 + sides), sides);
    float kind = floor(tintAndKind.a * kinds + 0.5);
    texel = (vec2(side, kind) + mix(vec2(0.01), vec2(0.99), corner)) / vec2(sides, kinds);
    tint = tintAndKind.rgb;
    hazed = hazeAt(position);
    gl_Position = worldToScreen * vec4(position + aside * (corner.x * 2.0 - 1.0) * size.x + vec3(0, (corner.y * 2.0 - 1.0) * size.y, 0), 1.0);
}
