#include "light.glsl"

layout(location = 0) in vec3 position;
layout(location = 2) in vec2 texture;
layout(location = 3) in vec4 colour;

uniform mat4 worldToScreen;

out vec2 texel;
out vec3 paint;
out float hazed;

void main()
{
    texel = texture;
    paint = colour.rgb;
    hazed = hazeAt(position);
    gl_Position = worldToScreen * vec4(position, 1.0);
}
