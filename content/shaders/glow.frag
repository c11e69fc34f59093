in vec2 across;
out vec4 result;

void main()
{
    float away = length(across);
    float fade = max(0.0, 1.0 - away);
    float streak = exp(-abs(across.y) * 60.0) * fade * fade;
    float light = 0.55 * exp(-away * 7.0) + 0.16 * fade * fade * fade + 0.3 * streak;
    result = vec4(vec3(0.86, 0.93, 1.0) * light * fade, 1.0);
}
