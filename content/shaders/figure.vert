#include "face_shape.glsl"

layout(location = 0) in vec3 position;
layout(location = 1) in vec2 texture;
layout(location = 2) in vec4 normal;
layout(location = 3) in vec4 tangent;
layout(location = 4) in vec4 bones;
layout(location = 5) in vec4 weights;

uniform mat4 worldToScreen;
uniform vec4 boneRows[78]; // three rows for each bone, from rest to the world
uniform float isNear;
uniform float isSkin;
uniform float isHair;

out vec3 place;
out vec3 sculpted; // where on the figure at rest
out vec3 direction;
out vec4 across; // towards the picture's right; w tells whether the picture is mirrored
out vec2 texel;

void main()
{
    ivec4 first = ivec4(bones * 255.0 + 0.5) * 3;
    vec4 x = boneRows[first.x] * weights.x;
    vec4 y = boneRows[first.x + 1] * weights.x;
    vec4 z = boneRows[first.x + 2] * weights.x;
    if (weights.y > 0.0)
    {
        x += boneRows[first.y] * weights.y + boneRows[first.z] * weights.z + boneRows[first.w] * weights.w;
        y += boneRows[first.y + 1] * weights.y + boneRows[first.z + 1] * weights.z + boneRows[first.w + 1] * weights.w;
        z += boneRows[first.y + 2] * weights.y + boneRows[first.z + 2] * weights.z + boneRows[first.w + 2] * weights.w;
    }
    vec3 away = normal.xyz * 2.0 - 1.0;
    vec3 aside = tangent.xyz * 2.0 - 1.0;
    sculpted = position;
    vec4 rest = vec4(position, 1.0);
    if (isNear * (isSkin + isHair) > 0.0)
    {
        sculpted = opened(position);
        rest.xyz = bent(sculpted);
        if (isSkin > 0.0)
            away = bentAway(sculpted, away, aside);
    }
    place = vec3(dot(x, rest), dot(y, rest), dot(z, rest));
    direction = vec3(dot(x.xyz, away), dot(y.xyz, away), dot(z.xyz, away));
    across = vec4(dot(x.xyz, aside), dot(y.xyz, aside), dot(z.xyz, aside), tangent.w * 2.0 - 1.0);
    texel = texture;
    gl_Position = worldToScreen * vec4(place, 1.0);
}
