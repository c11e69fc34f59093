in vec2 texel;
in vec4 cords; // their colour, and how much more they hide than from straight ahead
in vec3 canvas;
in vec3 trim;
in float height;

uniform sampler2D cord;
uniform float skirtHeight;
out vec4 result;

void main()
{
    float hidden = min(texture(cord, texel).a * cords.a, 0.9);
    float soft = fwidth(height);
    float skirt = 1.0 - smoothstep(skirtHeight - soft, skirtHeight + soft, height);
    vec3 cloth = mix(canvas, trim, smoothstep(skirtHeight - 0.13 - soft, skirtHeight - 0.13 + soft, height));
    result = mix(vec4(cords.rgb, hidden), vec4(cloth, 1.0), skirt);
}
