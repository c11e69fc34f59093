// A spot of light, or a streak of it, that fades to its edge.
in vec2 across;
in vec4 glow;
out vec4 result;

void main() { result = vec4(glow.rgb, glow.a * clamp(1.6 - 1.6 * length(across), 0.0, 1.0)); }
