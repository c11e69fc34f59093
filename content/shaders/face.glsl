// Eyes, lips and the lines of a face, drawn on the painted skin: sharp however near the camera comes, and free to move.
#include "face_shape.glsl"

uniform vec4 faceEyes; // open, slant, colour, glance
uniform vec3 faceSkin; // height of the brows, age, blink

const vec3 crease = vec3(0.62, 0.50, 0.47);

// 1 where the depth is above 0, with an edge that soft.
float within(float depth, float soft) { return smoothstep(-soft, soft, depth); }

// A line of that width, which fades when a dot of the screen is wider.
float stroke(float off, float width, float dotSize) { return swell(vec2(off / max(width, dotSize), 0)) * min(1.0, width / dotSize); }

// Brows are painted: they move by reading the picture higher or lower.
float browLift(vec3 p)
{
    float x = abs(p.x);
    float lift = 0.0025 * faceSkin.x + expression.z * (0.0058 - 0.125 * x);
    return lift * swell(vec2(0, p.y - 2.316) / 0.024) * (1.0 - smoothstep(0.075, 0.095, x)) * 1634.0 / 1024.0;
}

vec3 eyeball(vec2 e, float side, float soft)
{
    vec2 off = vec2(e.x * side + 0.03 * side - faceEyes.w * 0.75, e.y - 0.09 + 0.25 * expression.w);
    float away = length(off) / 0.47;
    vec3 iris = mix(mix(vec3(0.22, 0.135, 0.085), vec3(0.38, 0.33, 0.17), min(1.0, faceEyes.z * 2.0)), vec3(0.30, 0.42, 0.50), max(0.0, faceEyes.z * 2.0 - 1.0));
    iris *= (1.0 - off.y * 1.1) * (1.0 - 0.6 * smoothstep(0.7, 1.0, away));
    iris = mix(iris, vec3(0.03), within(0.42 - away, soft * 2.0 + 0.04));
    vec3 white = mix(vec3(0.74, 0.71, 0.68), vec3(0.60, 0.45, 0.42), smoothstep(0.5, 1.05, abs(e.x)));
    return mix(white, iris, within(1.0 - away, soft * 2.0 + 0.03)) + 1.3 * within(0.06 - length(off - vec2(0.15, 0.07)), soft + 0.02) * min(1.0, 0.06 / soft);
}

// Gives how much of the ball shows. Within an eye, −1 is the inner corner and 1 the outer.
float drawEye(inout vec3 colour, vec3 p, float dotSize)
{
    const float size = 0.0205;
    vec2 e = (vec2(abs(p.x), p.y) - vec2(0.0440, eyeLine)) / size;
    float soft = dotSize / size * 0.7;
    float arch = max(0.0, 1.0 - e.x * e.x);
    float line = e.x * (0.05 + 0.08 * faceEyes.y);
    float lower = line - 0.27 * arch * (1.0 + 0.25 * e.x) * (1.0 - 0.45 * max(0.0, expression.x));
    float raised = line + (0.37 + 0.06 * faceEyes.x) * pow(arch, 0.72) * (1.0 - 0.16 * e.x);
    float upper = mix(raised, lower, max(expression.w, faceSkin.z));
    float along = 1.0 - smoothstep(0.9, 1.22, abs(e.x - 0.04));

    colour *= mix(vec3(1), crease, along * 0.85 * stroke(e.y - raised - 0.21, 0.075, soft));
    colour *= mix(vec3(1), crease, along * (0.12 + 0.4 * faceSkin.y) * stroke(e.y - lower + 0.30 - 0.06 * e.x, 0.10, soft));
    colour *= mix(vec3(1), crease, along * 0.7 * stroke(e.y - lower, 0.07, soft));
    float shows = within(min(upper - e.y, e.y - lower), soft + 0.012) * smoothstep(0.0, 0.12, arch) * (1.0 - faceSkin.z * faceSkin.z);
    // The upper lid throws its shadow on the ball.
    colour = mix(colour, eyeball(e, sign(p.x), soft) * mix(0.55, 1.0, smoothstep(0.0, 0.28, upper - e.y)), shows);
    colour = mix(colour, vec3(0.09, 0.055, 0.045), min(1.0, 1.25 * along * stroke(e.y - upper - 0.025, 0.065 + 0.02 * e.x, soft)));
    return shows;
}

// Gives how much of the inside shows.
float drawMouth(inout vec3 colour, vec3 p, float dotSize)
{
    float u = abs(p.x) / 0.0340;
    float y = p.y - lipLine;
    float arch = max(0.0, 1.0 - u * u);
    float soft = dotSize * 0.7;
    float full = 1.0 + 0.28 * faceFeatures.w - 0.25 * expression.y;
    float line = 0.0046 * expression.x * (u * u - 0.25) - 0.0007 * swell(vec2(u / 0.22, 0));
    float top = line + 0.0035 * expression.y * sqrt(arch);
    float bottom = line - jawDrop * expression.y * pow(arch, 0.6);
    float upperLip = top + full * (0.0078 * arch - 0.0012 * swell(vec2(u / 0.14, 0)));
    float lowerLip = bottom - full * 0.0108 * pow(max(0.0, 1.0 - 1.2 * u * u), 0.8);

    float lips = within(min(upperLip - y, y - lowerLip), soft + 0.0012) * smoothstep(0.0, 0.3, arch);
    colour *= mix(vec3(1), y > line ? vec3(0.82, 0.69, 0.72) : vec3(0.95, 0.79, 0.82), lips);
    float ends = 1.0 - smoothstep(0.95, 1.12, u);
    colour *= mix(vec3(1), vec3(0.36, 0.25, 0.25), ends * stroke(y - top, 0.0011 + 0.0005 * u * u, soft));

    float shows = within(min(top - y, y - bottom), soft + 0.0003) * smoothstep(0.0, 0.1, arch) * smoothstep(0.0, 0.08, expression.y);
    vec3 inside = mix(vec3(0.13, 0.03, 0.03), vec3(0.48, 0.19, 0.18), swell(vec2(u / 0.5, (y - bottom) / 0.007)));
    float teeth = within(y - top + 0.0075 - 0.002 * u, soft + 0.0003) * (1.0 - smoothstep(0.6, 0.92, u));
    inside = mix(inside, vec3(0.90, 0.87, 0.80) * (1.0 - 0.45 * u * u), teeth);
    colour = mix(colour, inside, shows);
    return shows;
}

// From the nose round the mouth, deeper with a smile; across the brow with years and with worry.
void drawLines(inout vec3 colour, vec3 p, float dotSize)
{
    float x = abs(p.x);
    float down = (2.244 - p.y) / 0.052;
    float fold = stroke(x - 0.025 - 0.036 * down + 0.015 * down * down, 0.0034, dotSize) * swell(vec2((down - 0.42) / 0.42, 0));
    float furrows = swell(vec2(x / 0.045, (p.y - 2.348) / 0.014)) * smoothstep(0.5, 1.0, sin((p.y + x * x * 1.5) * 520.0)) * min(1.0, 0.002 / dotSize);
    colour *= mix(vec3(1), crease, fold * (0.10 + 0.35 * faceSkin.y + 0.35 * abs(expression.x)) + furrows * (0.35 * faceSkin.y + 0.2 * max(0.0, expression.z)));
}

// The hollow, and the groove inside the rim. Gives how much of this place is ear.
float drawEar(inout vec3 colour, vec3 p)
{
    vec2 at = vec2(p.z + 0.012 + (p.y - 2.270) * 0.18, p.y - 2.270);
    float hollow = swell((at - vec2(0.006, -0.003)) / vec2(0.008, 0.010));
    float groove = swell(vec2((length((at - vec2(0.001, 0.008)) / vec2(0.013, 0.019)) - 1.0) / 0.2, 0)) * smoothstep(-0.014, 0.004, at.y);
    colour *= mix(vec3(1), crease, (1.2 * hollow + 0.7 * groove) * smoothstep(0.101, 0.105, abs(p.x) + at.x * 0.42));
    return smoothstep(0.100, 0.106, abs(p.x));
}

// Gives how much of this place is eye, open mouth or ear, of which the relief knows nothing.
float drawFace(inout vec3 colour, vec3 p, float dotSize)
{
    if (p.z < 0.05)
        return drawEar(colour, p);
    drawLines(colour, p, dotSize);
    return p.y > 2.245 ? drawEye(colour, p, dotSize) : drawMouth(colour, p, dotSize);
}
