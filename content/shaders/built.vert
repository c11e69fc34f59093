#include "light.glsl"

layout(location = 0) in vec3 position;
layout(location = 2) in vec2 texture;
layout(location = 3) in vec4 colour;

uniform mat4 worldToScreen;
uniform vec4 move; // how much of its picture shows, and where that begins

out vec2 texel;
out vec4 paint; // with the share of haze

void main()
{
    texel = texture * move.xy + move.zw;
    paint = vec4(colour.rgb, hazeAt(position));
    gl_Position = worldToScreen * vec4(position, 1.0);
}
