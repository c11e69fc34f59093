layout(location = 0) in vec3 position;
layout(location = 1) in vec3 normal;
layout(location = 2) in vec2 texture;
layout(location = 3) in vec4 colour;

uniform mat4 worldToScreen;
uniform mat4 model;

out vec3 place;
out vec3 direction;
out vec2 texel;
out vec4 paint;

void main()
{
    vec4 world = model * vec4(position, 1.0);
    place = world.xyz;
    direction = mat3(model) * normal;
    texel = texture;
    paint = colour;
    gl_Position = worldToScreen * world;
}
