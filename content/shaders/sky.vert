layout(location = 0) in vec3 position;
layout(location = 2) in vec2 texture;

uniform mat4 worldToScreen;
uniform vec3 eye;
out vec2 texel;

void main()
{
    texel = texture;
    // As far away as can be: everything else stands before it.
    gl_Position = (worldToScreen * vec4(eye + position, 1.0)).xyww;
}
