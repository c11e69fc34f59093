// Things that stand still carry their light in their paint, a quarter of it.
#include "light.glsl"

in vec2 texel;
in vec3 paint;
in float hazed;

uniform sampler2D surface;
out vec4 result;

void main()
{
    vec3 light = fromPaint(paint * texture(surface, texel).rgb) * 4.0;
    result = vec4(toScreen(light, hazed), 1.0);
}
