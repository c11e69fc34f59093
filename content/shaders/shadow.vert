// A piece of the ground large enough for one thing's shadow.
layout(location = 0) in vec3 position;

uniform mat4 worldToScreen;
uniform mat4 worldToTile;
uniform vec3 centre;
uniform vec3 aside;
uniform vec3 along;
uniform vec3 toLight;

out vec3 place;
out vec3 seen;

void main()
{
    vec3 corner = centre + aside * position.x + along * position.z;
    // Down the light's own way to the ground.
    place = corner - toLight * (corner.y / toLight.y);
    seen = (worldToTile * vec4(place, 1.0)).xyz;
    gl_Position = worldToScreen * vec4(place, 1.0);
    gl_Position.z -= 0.00002 * gl_Position.w;
}
