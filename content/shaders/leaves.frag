#include "light.glsl"

in vec2 texel;
in vec3 paint;
in float hazed;

uniform sampler2D tuft;
out vec4 result;

void main()
{
    vec4 leaf = texture(tuft, texel);
    if (leaf.a < 0.3)
        discard;
    result = vec4(toScreen(fromPaint(paint * leaf.rgb / leaf.a) * 4.0, hazed), smoothstep(0.3, 0.6, leaf.a));
}
