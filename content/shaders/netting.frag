in vec2 texel;
in vec3 colour;

uniform sampler2D cord;
out vec4 result;

void main() { result = vec4(colour, texture(cord, texel).a * 0.85); }
