#include "light.glsl"

layout(location = 0) in vec3 position;
layout(location = 1) in vec4 shirtAndChance;
layout(location = 2) in vec4 lightAndChance;

uniform mat4 worldToScreen;
uniform float seconds;
uniform float excitement;
uniform vec2 rows;
uniform float share;
uniform float cut; // how much of them is hidden from below, 0 to 1

out vec2 texel;
out vec3 shirt;
out vec3 skin;
out vec3 dark;

void main()
{
    float own = shirtAndChance.a;
    float other = lightAndChance.a;
    vec2 corner = vec2(gl_VertexID & 1, max(cut, float((gl_VertexID >> 1) & 1)));
    if (fract(own * 77.0) > share)
        corner = vec2(0.0);

    // Half the crowd follows one picture row and half the other, each on its own beat; the calm ones stay as they sit.
    bool second = own > 0.5;
    float up = mod((second ? rows.y - 2.0 : rows.x) + floor(fract(own * 13.0) * 2.0), 2.0);
    // Those whom it takes least to rouse stay on their feet.
    float row = (second ? 2.0 : 0.0) + (other < excitement - 0.2 ? 1.0 : other < excitement ? up : 0.0);
    bool stands = mod(row, 2.0) > 0.5;
    // Who sits leaves the edges of the picture empty, and there are many of them to draw.
    if (!stands)
        corner = vec2(mix(0.07, 0.93, corner.x), min(corner.y, 0.9));
    float beat = seconds * (5.0 + 3.0 * own) + own * 40.0;
    float hop = stands ? max(0.0, sin(beat)) * 0.35 * excitement : 0.02 * sin(beat * 0.3);

    vec2 size = stands ? vec2(1.16, 2.55) : vec2(1.05, 2.05);
    size *= 0.92 + 0.16 * fract(other * 17.0);
    vec3 aside = normalize(cross(vec3(0, 1, 0), position - eye));
    vec3 place = position + aside * (corner.x - 0.5) * size.x * (fract(own * 9.0) > 0.5 ? 1.0 : -1.0) + vec3(0, corner.y * size.y + hop, 0);

    float column = floor(fract(own * 31.0) * 8.0);
    texel = vec2((column + corner.x) / 8.0, (row + 1.0 - corner.y) / 4.0);
    vec3 light = fromPaint(lightAndChance.rgb) * 4.0;
    float hazed = hazeAt(position);
    shirt = toScreen(fromPaint(shirtAndChance.rgb) * light, hazed);
    skin = toScreen(mix(vec3(0.62, 0.36, 0.24), vec3(0.16, 0.075, 0.045), fract(other * 5.0)) * light, hazed);
    dark = toScreen(mix(vec3(0.018, 0.016, 0.018), vec3(0.085, 0.05, 0.03), pow(fract(other * 23.0), 3.0)) * light, hazed);
    gl_Position = worldToScreen * vec4(place, 1.0);
}
