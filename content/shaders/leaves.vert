layout(location = 0) in vec3 position;
layout(location = 1) in float size;
layout(location = 2) in vec4 colour;

uniform mat4 worldToScreen;

out vec2 texel;
out vec3 paint;

void main()
{
    vec2 corner = vec2(gl_VertexID & 1, (gl_VertexID >> 1) & 1);
    texel = corner;
    // Each tuft is turned its own way, or one would see that they are all the same.
    float turn = colour.a * 6.28;
    vec2 spread = mat2(cos(turn), sin(turn), -sin(turn), cos(turn)) * (corner * 2.0 - 1.0);
    paint = colour.rgb;
    // The view has no perspective here, so that sizes on the screen are sizes in the world.
    vec4 middle = worldToScreen * vec4(position, 1.0);
    gl_Position = middle + vec4(spread * size * length(worldToScreen[1].xyz), 0.0, 0.0);
}
