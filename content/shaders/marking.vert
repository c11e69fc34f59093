layout(location = 0) in vec3 position;

uniform mat4 worldToScreen;
out vec3 place;

void main()
{
    place = position;
    gl_Position = worldToScreen * vec4(position, 1.0);
    gl_Position.z -= 0.00001 * gl_Position.w;
}
