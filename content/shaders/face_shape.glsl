// What both shaders know of a face. Places are those of the sculpted head at rest; the measures are FaceShape's.
uniform vec4 faceBones; // jaw, chin, cheeks, eyes apart
uniform vec4 faceFeatures; // width and length of the nose, width of the mouth, lips
uniform vec4 expression; // smile, open mouth, inner ends of the brows, lowered lids

const float eyeLine = 2.2875;
const float lipLine = 2.2010;
const float jawDrop = 0.022;

// 1 at the middle, and nothing from a distance of about 1.7 on.
float swell(vec2 off)
{
    float left = max(0.0, 1.0 - dot(off, off) / 3.0);
    return left * left * left;
}

// The jaw sinks before anything else is bent: the mouth is drawn into the gap.
vec3 opened(vec3 p)
{
    float gap = 0.004 + abs(p.x) * 0.35;
    p.y -= expression.y * jawDrop * smoothstep(-gap, gap, lipLine - p.y) * smoothstep(0.0, 0.10, p.z) * smoothstep(2.07, 2.13, p.y);
    return p;
}

// From the sculpted face to this man's. Hair and beard go the same way, so they stay on the skin.
vec3 bent(vec3 p)
{
    vec2 at = vec2(abs(p.x), p.y);
    float ahead = smoothstep(-0.06, 0.02, p.z);
    float front = smoothstep(0.04, 0.10, p.z);
    float jaw = swell(vec2(0, p.y - 2.178) / 0.058) * ahead;
    float chin = (1.0 - smoothstep(2.15, 2.25, p.y)) * smoothstep(2.07, 2.13, p.y) * smoothstep(-0.02, 0.08, p.z);
    float cheek = swell(vec2(0, p.y - 2.235) / 0.040) * ahead * smoothstep(0.02, 0.07, at.x);
    float nose = swell((at - vec2(0, 2.246)) / vec2(0.030, 0.024)) * front;
    float eye = swell((at - vec2(0.046, 2.295)) / vec2(0.036, 0.032)) * front;
    float mouth = swell((at - vec2(0, lipLine)) / vec2(0.060, 0.022)) * front;
    float corner = swell((at - vec2(0.044, lipLine + 0.008)) / vec2(0.028, 0.032)) * front;

    vec3 moved = p;
    moved.x *= 1.0 + 0.085 * faceBones.x * jaw + 0.06 * faceBones.z * cheek + 0.30 * faceFeatures.x * nose + 0.07 * faceBones.w * eye
        + (0.10 * faceFeatures.z + 0.12 * max(0.0, expression.x)) * mouth;
    moved.y += -0.010 * faceBones.y * chin - 0.0045 * faceFeatures.y * nose + 0.0040 * expression.x * corner;
    moved.z += 0.004 * faceBones.y * chin + 0.004 * faceBones.z * cheek + 0.010 * faceFeatures.y * nose * smoothstep(0.115, 0.15, p.z) + 0.003 * faceFeatures.w * mouth;
    return moved;
}
