#include "light.glsl"

layout(location = 0) in vec3 position;

uniform mat4 worldToScreen;
uniform vec4 area;

out vec2 spot;
out vec2 texel;
out vec3 seen; // share of haze; how the stripes along z and along x lean from here

void main()
{
    spot = position.xz;
    texel = (position.xz - area.xy) / area.zw;
    vec3 away = normalize(position - eye);
    seen = vec3(hazeAt(position), away.z, away.x);
    gl_Position = worldToScreen * vec4(position, 1.0);
}
