// The picture tells shade, shirt and skin; each spectator brings their own colours.
in vec2 texel;
in vec3 shirt;
in vec3 skin;
in vec3 dark;

uniform sampler2D people;
out vec4 result;

void main()
{
    vec4 person = texture(people, texel);
    vec3 look = (shirt * person.g + skin * person.b + dark * max(0.0, person.a - person.g - person.b)) * person.r;
    result = vec4(look / max(0.001, person.a * person.a), person.a);
}
