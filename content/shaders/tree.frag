#include "light.glsl"

in vec2 texel;
in vec3 tint;
in float hazed;

uniform sampler2D picture;
out vec4 result;

void main()
{
    vec4 leaves = texture(picture, texel);
    result = vec4(toScreen(fromPaint(leaves.rgb * tint) * 4.0, hazed), smoothstep(0.2, 0.8, leaves.a));
}
