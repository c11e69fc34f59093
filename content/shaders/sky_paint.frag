// Paints the sky once: across is the way round, up is the height from the horizon to the zenith.
#include "noise.glsl"
#include "light.glsl"

in vec2 texel;
uniform vec3 zenithColour;
uniform vec3 horizonColour;
uniform vec3 glowColour;
uniform vec3 cloudColour;
uniform float cloudiness;
uniform float stars;
out vec4 result;

void main()
{
    float yaw = texel.x * 6.28318;
    float height = texel.y * texel.y * 1.5708;
    vec3 ray = vec3(sin(yaw) * cos(height), sin(height), cos(yaw) * cos(height));
    float towards = max(0.0, dot(ray, lampDirections[0]));

    // Deep above, pale further down, and the colour of the evening climbs higher as the sun sinks.
    vec3 pale = mix(fromPaint(zenithColour), vec3(dot(fromPaint(zenithColour), vec3(0.4))) + vec3(0.25, 0.34, 0.42) * length(fromPaint(zenithColour)), 0.75);
    vec3 light = mix(fromPaint(zenithColour), pale, exp(-ray.y * 3.0));
    light = mix(light, fromPaint(horizonColour), exp(-ray.y * mix(4.0, 11.0, smoothstep(0.25, 0.45, lampDirections[0].y))));
    light += fromPaint(glowColour) * (1.1 * pow(towards, 5.0) * exp(-ray.y * 3.0) + 0.7 * pow(towards, 60.0) + 8.0 * pow(towards, 2500.0));

    // Clouds on a flat layer high above, so that they lie closer together towards the horizon.
    vec2 at = ray.xz / (ray.y + 0.16) * 1.25;
    float thick = clouds(at + 3.0, 7);
    float cover = smoothstep(1.0 - cloudiness, 1.22 - cloudiness, thick);
    float thickToSun = clouds(at + normalize(lampDirections[0].xz) * 0.10 + 3.0, 6);
    float lit = clamp(0.5 + (thick - thickToSun) * 6.0, 0.0, 1.0);
    vec3 shade = mix(fromPaint(zenithColour), fromPaint(cloudColour), 0.45) * 0.9;
    vec3 cloud = mix(shade, fromPaint(cloudColour) * 1.1, lit) + fromPaint(glowColour) * (0.35 * lit + 0.9 * pow(towards, 6.0));
    light = mix(light, cloud, cover * smoothstep(0.02, 0.14, ray.y) * 0.92);

    vec2 grid = vec2(texel.x * 900.0, texel.y * 300.0);
    vec2 spark = fract(grid) - 0.5;
    light += stars * (1.0 - cover) * step(0.993, hash(floor(grid))) * (1.0 - smoothstep(0.0, 0.25, length(spark))) * (0.3 + 0.7 * hash(floor(grid) + 7.0));

    light *= exposure;
    light = light * (2.51 * light + 0.03) / (light * (2.43 * light + 0.59) + 0.14);
    result = vec4(sqrt(light) + (hash(gl_FragCoord.xy) - 0.5) / 255.0, 1.0);
}
