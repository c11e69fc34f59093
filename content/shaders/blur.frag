// Out of focus: every point becomes a small disc.
in vec2 texel;

uniform sampler2D picture;
uniform vec2 radius;
out vec4 result;

const vec2 taps[12] = vec2[](
    vec2(0.00, 0.35), vec2(0.33, 0.11), vec2(0.21, -0.28), vec2(-0.21, -0.28), vec2(-0.33, 0.11),
    vec2(0.43, 0.82), vec2(0.91, 0.18), vec2(0.74, -0.57), vec2(0.00, -0.93), vec2(-0.74, -0.57), vec2(-0.91, 0.18), vec2(-0.43, 0.82));

void main()
{
    vec3 sum = texture(picture, texel).rgb;
    for (int tap = 0; tap < 12; tap++)
        sum += texture(picture, texel + taps[tap] * radius).rgb;
    result = vec4(sum / 13.0, 1.0);
}
