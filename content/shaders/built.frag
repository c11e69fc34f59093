// Things that stand still carry in their paint how they look in the light that they stand in.
in vec2 texel;
in vec4 paint;

uniform sampler2D surface;
uniform vec3 hazeOnScreen;
out vec4 result;

void main() { result = vec4(mix(paint.rgb * texture(surface, texel).rgb, hazeOnScreen, paint.a), 1.0); }
