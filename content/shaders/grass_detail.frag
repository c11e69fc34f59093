// A patch of turf that repeats: blades and tufts as lighter and darker than the colour of the ground.
#include "noise.glsl"

in vec2 texel;
out vec4 result;

void main()
{
    float tufts = noise(texel * 40.0, 40.0);
    float leaning = noise(texel * vec2(190.0, 90.0) + tufts, 30.0);
    float blades = noise(texel * vec2(256.0, 128.0), 128.0);
    float fine = noise(texel * 256.0 + 0.5, 256.0);
    float shade = 0.22 * tufts + 0.26 * leaning + 0.30 * blades + 0.22 * fine;
    result = vec4(shade + 0.02 * (tufts - 0.5), shade, shade - 0.05 * (leaning - 0.5), 1.0);
}
