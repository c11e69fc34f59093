// The picture tells shade, shirt and skin; each spectator brings their own colours.
#include "light.glsl"

in vec2 texel;
in vec3 shirt;
in vec3 skin;
in vec3 light;
in float hazed;

uniform sampler2D people;
out vec4 result;

void main()
{
    vec4 person = texture(people, texel);
    if (person.a < 0.03)
        discard;
    person.rgb /= person.a;
    vec3 colour = shirt * person.g + skin * person.b + vec3(0.02, 0.018, 0.02) * max(0.0, 1.0 - person.g - person.b);
    result = vec4(toScreen(colour * light * person.r * person.r, hazed), person.a);
}
