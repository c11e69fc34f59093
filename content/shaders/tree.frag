in vec2 texel;
in vec3 tint;
in float hazed;

uniform sampler2D picture;
uniform vec3 hazeOnScreen;
out vec4 result;

void main()
{
    vec4 leaves = texture(picture, texel);
    result = vec4(mix(leaves.rgb * tint, hazeOnScreen, hazed), smoothstep(0.2, 0.8, leaves.a));
}
