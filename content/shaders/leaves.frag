// A tuft for the picture of a tree: its paint already tells how it looks in the light.
in vec2 texel;
in vec3 paint;

uniform sampler2D tuft;
out vec4 result;

void main()
{
    vec4 leaf = texture(tuft, texel);
    if (leaf.a < 0.5)
        discard;
    result = vec4(paint * leaf.rgb / leaf.a, 1.0);
}
