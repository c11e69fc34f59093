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
    float jaw = swell(vec2(0, p.y - 2.172) / 0.068) * ahead;
    float chin = (1.0 - smoothstep(2.15, 2.25, p.y)) * smoothstep(2.07, 2.13, p.y) * smoothstep(-0.02, 0.08, p.z);
    float cheek = swell(vec2(0, p.y - 2.238) / 0.046) * ahead * smoothstep(0.02, 0.07, at.x);
    float nose = swell((at - vec2(0, 2.246)) / vec2(0.030, 0.024)) * front;
    float bridge = swell((at - vec2(0, 2.273)) / vec2(0.016, 0.016)) * smoothstep(0.09, 0.12, p.z);
    float eye = swell((at - vec2(0.046, 2.295)) / vec2(0.036, 0.032)) * front;
    float mouth = swell((at - vec2(0, lipLine)) / vec2(0.066, 0.027)) * front;
    float corner = swell((at - vec2(0.044, lipLine + 0.008)) / vec2(0.028, 0.032)) * front;

    vec3 moved = p;
    moved.x *= 1.0 + 0.115 * faceBones.x * jaw + 0.055 * faceBones.z * cheek + 0.36 * faceFeatures.x * nose + 0.08 * faceBones.w * eye
        + (0.10 * faceFeatures.z + 0.12 * max(0.0, expression.x)) * mouth;
    moved.y += -0.017 * faceBones.y * chin - 0.0085 * faceFeatures.y * nose + 0.0040 * expression.x * corner;
    // A long nose is hooked, a short one turned up.
    moved.z += 0.005 * faceBones.y * chin + 0.005 * faceBones.z * cheek + faceFeatures.y * (0.009 * nose * smoothstep(0.115, 0.15, p.z) + 0.005 * bridge) + 0.003 * faceFeatures.w * mouth;
    return moved;
}

// Where the bent skin looks, so that the light sees its shape too.
vec3 bentAway(vec3 p, vec3 away, vec3 aside)
{
    const float near = 0.004;
    vec3 here = bent(p);
    return normalize(cross(bent(p + aside * near) - here, bent(p + cross(away, aside) * near) - here));
}
