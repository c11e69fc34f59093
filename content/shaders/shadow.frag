// Tells in alpha how bright the ground stays: shadows are sharp at the feet and softer the further they fall, and
// it is a little darker where feet touch.
#include "light.glsl"

in vec3 place;
in vec3 seen;

uniform sampler2D shapes;
uniform sampler2D lightMap;
uniform float lightMapSize;
uniform vec4 bounds;
uniform float shade; // how bright the ground stays in a full shadow
uniform float sunOnly; // 1 for the lamp that stands can hide
uniform vec3 centre;
uniform float radius;
out vec4 result;

const vec2 taps[12] = vec2[](
    vec2(-0.33, -0.41), vec2(0.42, -0.24), vec2(0.07, 0.49), vec2(-0.80, 0.13), vec2(0.81, 0.30), vec2(0.24, -0.83),
    vec2(-0.55, 0.70), vec2(-0.62, -0.72), vec2(0.55, 0.78), vec2(0.93, -0.33), vec2(-0.12, 0.05), vec2(-0.05, -0.98));

float shapeAt(vec2 at)
{
    float depth = texture(shapes, clamp(at, bounds.xy, bounds.zw)).r;
    return depth < 0.9999 ? depth : 100.0; // nothing there
}

void main()
{
    float side = bounds.z - bounds.x;
    float distance = 0.0;
    float found = 0.0;
    for (int tap = 0; tap < 12; tap += 2)
    {
        float gap = seen.z - shapeAt(seen.xy + taps[tap] * side * 0.03);
        if (gap > 0.001)
        {
            distance += gap;
            found += 1.0;
        }
    }
    float cover = 0.0;
    if (found > 0.0)
    {
        float soft = side * (0.0035 + 0.035 * distance / found);
        for (int tap = 0; tap < 12; tap++)
            cover += step(0.001, seen.z - shapeAt(seen.xy + taps[tap] * soft));
        cover /= 12.0;
    }
    cover *= mix(1.0, texture(lightMap, place.xz / lightMapSize + 0.5).r, sunOnly);
    vec2 fromFeet = (place.xz - centre.xz) / (radius * 0.42);
    float touch = 0.35 * sunOnly * exp(-dot(fromFeet, fromFeet)) * (1.0 - smoothstep(0.9, 1.6, centre.y / radius));
    result = vec4(vec3(0.0), mix(1.0, shade, cover) * (1.0 - touch));
}
