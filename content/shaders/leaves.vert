#include "light.glsl"

layout(location = 0) in vec3 position;
layout(location = 1) in float size;
layout(location = 2) in vec4 colour;

uniform mat4 worldToScreen;

out vec2 texel;
out vec3 paint;
out float hazed;

void main()
{
    vec2 corner = vec2(gl_VertexID & 1, (gl_VertexID >> 1) & 1);
    texel = corner;
    // Each tuft is turned its own way, or one would see that they are all the same.
    float turn = colour.a * 6.28;
    vec2 spread = mat2(cos(turn), sin(turn), -sin(turn), cos(turn)) * (corner * 2.0 - 1.0);
    vec3 ahead = normalize(position - eye);
    vec3 aside = normalize(cross(vec3(0, 1, 0), ahead));
    vec3 over = cross(ahead, aside);
    paint = colour.rgb;
    hazed = hazeAt(position);
    gl_Position = worldToScreen * vec4(position + (aside * spread.x + over * spread.y) * size, 1.0);
}
