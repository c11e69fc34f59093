float hash(vec2 p)
{
    vec3 q = fract(vec3(p.xyx) * 0.1031);
    q += dot(q, q.yzx + 33.33);
    return fract((q.x + q.y) * q.z);
}

// Smooth noise from 0 to 1 that repeats after that many cells.
float noise(vec2 p, float period)
{
    vec2 cell = floor(p);
    vec2 f = p - cell;
    f = f * f * (3.0 - 2.0 * f);
    vec2 a = mod(cell, period);
    vec2 b = mod(cell + 1.0, period);
    return mix(mix(hash(a), hash(vec2(b.x, a.y)), f.x), mix(hash(vec2(a.x, b.y)), hash(b), f.x), f.y);
}

float noise(vec2 p) { return noise(p, 4096.0); }

// Several sizes of noise on top of each other, 0 to 1.
float clouds(vec2 p, int sizes)
{
    float sum = 0.0;
    float weight = 0.5;
    float total = 0.0;
    for (int size = 0; size < sizes; size++)
    {
        sum += noise(p) * weight;
        total += weight;
        weight *= 0.5;
        p = mat2(1.6, 1.2, -1.2, 1.6) * p;
    }
    return sum / total;
}
