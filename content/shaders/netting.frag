#include "light.glsl"

in vec2 texel;
in vec3 light;
in float hazed;

uniform sampler2D cord;
uniform float shadow;
out vec4 result;

void main()
{
    float there = texture(cord, texel).a;
    result = shadow > 0.5
        ? vec4(0.02, 0.03, 0.05, there * 0.33)
        : vec4(toScreen(vec3(0.42, 0.42, 0.38) * light, hazed), there * 0.85);
}
