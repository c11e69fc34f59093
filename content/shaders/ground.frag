#include "light.glsl"

in vec2 spot;
in vec2 texel;
in vec3 seen;

uniform sampler2D paint;
uniform sampler2D detail;
uniform vec3 hazeOnScreen;
uniform float stripeWidth;
uniform float stripeStrength;
out vec4 result;

// The roller bends the blades away from us or towards us, stripe by stripe.
vec2 stripes() { return clamp((abs(fract(spot * (0.5 / stripeWidth)) - 0.5) - 0.25) * 60.0, -1.0, 1.0); }

void main()
{
    vec4 ground = texture(paint, texel);
    vec2 lean = stripes();
    float mown = (lean.x * seen.y * 0.085 + lean.y * seen.z * 0.055) * (1.0 - ground.a) * stripeStrength;
    vec3 colour = ground.rgb * (1.0 + mown) * (1.0 + (texture(detail, spot * 0.31).rgb - 0.5) * (1.3 - 0.75 * ground.a));
    result = vec4(mix(colour, hazeOnScreen, seen.x), 1.0);
}
