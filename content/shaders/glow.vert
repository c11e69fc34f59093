layout(location = 0) in vec3 position;

uniform mat4 worldToScreen;
uniform vec3 eye;
uniform vec3 middle;

out vec2 across;

void main()
{
    across = position.xy;
    vec3 ahead = normalize(middle - eye);
    vec3 aside = normalize(cross(vec3(0, 1, 0), ahead));
    vec3 over = cross(ahead, aside);
    // A little before the lamps, so that they don't cut it in half.
    gl_Position = worldToScreen * vec4(middle - ahead * 12.0 + (aside * position.x + over * position.y) * 34.0, 1.0);
}
