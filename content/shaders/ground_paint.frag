// Paints a rectangle of the ground as it looks in this light: turf, wear, earth, and what the stands leave in shadow.
#include "noise.glsl"
#include "light.glsl"

in vec2 texel;
uniform vec4 area; // x, z of its corner; width, depth
uniform sampler2D lightMap; // sunlight, skylight over the whole field
uniform float lightMapSize;
uniform float laneWidth; // from pitch to pitch in the nets, 0 elsewhere
uniform vec4 nets[16]; // each from x, z to x, z
uniform int netCount;
uniform float netHeight;
uniform float skirtHeight;
uniform vec4 things[32]; // x, z, half width, height
uniform int thingCount;
uniform float edgeShare; // of the lamps' light, far from the pitch
uniform vec3 turfColour;
uniform vec3 earthColour;
out vec4 result;

float band(float from, float to, float soft, float at)
{
    return smoothstep(from - soft, from + soft, at) * (1.0 - smoothstep(to - soft, to + soft, at));
}

float squared(float x) { return x * x; }

// Drying earth breaks into pieces: how far it is from here to where two of them meet.
float toBorder(vec2 p)
{
    vec2 cell = floor(p);
    float nearest = 9.0;
    float next = 9.0;
    for (int neighbour = 0; neighbour < 9; neighbour++)
    {
        vec2 piece = cell + vec2(neighbour % 3, neighbour / 3) - 1.0;
        float away = distance(p, piece + vec2(hash(piece), hash(piece + 57.0)));
        next = min(next, max(nearest, away));
        nearest = min(nearest, away);
    }
    return next - nearest;
}

// m is the place in metres, x how far it is from the middle of its pitch, ends 1 at both ends of it.
vec3 pitchColour(vec2 m, float x, float ends)
{
    float grain = clouds(m * vec2(7.0, 2.2), 4);
    float grass = clouds(m * vec2(1.6, 0.5) + 21.0, 4);
    vec3 earth = earthColour * (0.90 + 0.20 * grain);
    earth = mix(earth, turfColour * 1.25 + earthColour * 0.35, 0.32 * smoothstep(0.42, 0.7, grass) * (1.0 - 0.7 * ends));
    float cracks = toBorder(m * vec2(2.6, 1.7) + 0.35 * vec2(noise(m * 6.0), noise(m * 6.0 + 30.0)));
    earth *= 1.0 - 0.2 * (1.0 - smoothstep(0.01, 0.055, cracks)) * smoothstep(0.56, 0.72, clouds(m * 1.9 + 5.0, 2));
    // Where the ball pitches and where feet land, at both ends.
    float fromEnd = 10.06 - abs(m.y);
    float stance = exp(-squared((fromEnd - 1.0) / 0.55) - squared((abs(x) - 0.35) / 0.42));
    float follow = exp(-squared((fromEnd - 2.6) / 1.5) - squared((abs(x) - 0.62) / 0.26));
    float scuff = clouds(m * 5.0 + 60.0, 4);
    float rough = clamp((stance * 1.3 + follow) * smoothstep(0.25, 0.62, scuff), 0.0, 1.0);
    earth = mix(earth, earthColour * vec3(0.74, 0.68, 0.62), 0.75 * rough);
    return mix(earth, earthColour * 1.16, 0.5 * follow * smoothstep(0.6, 0.75, scuff));
}

// The shade of the nets: deep behind their skirts, and a veil from the cords that thins out with the distance.
float pastNets(vec2 p)
{
    float light = 1.0;
    vec2 toSun = lampDirections[0].xz;
    for (int net = 0; net < netCount; net++)
    {
        vec2 from = nets[net].xy - p;
        vec2 along = nets[net].zw - nets[net].xy;
        float turn = toSun.x * along.y - toSun.y * along.x;
        float away = (from.x * along.y - from.y * along.x) / turn;
        float across = (from.x * toSun.y - from.y * toSun.x) / turn;
        float height = away * lampDirections[0].y;
        if (away < 0.0 || across < 0.0 || across > 1.0 || height > netHeight)
            continue;
        float soft = 0.03 + 0.012 * away;
        float veil = 0.2 * (1.0 - height / netHeight);
        light *= (1.0 - veil) * smoothstep(skirtHeight - soft, skirtHeight + soft, height);
    }
    return light;
}

// Small things that lie about keep the sun off a strip of the ground.
float pastThings(vec2 p)
{
    float light = 1.0;
    vec2 away = -lampDirections[0].xz / lampDirections[0].y;
    for (int thing = 0; thing < thingCount; thing++)
    {
        vec2 from = p - things[thing].xy;
        float along = clamp(dot(from, away) / dot(away, away), 0.0, things[thing].w);
        float beside = length(from - away * along) / things[thing].z;
        light *= 1.0 - (1.0 - 0.35 * along / things[thing].w) * 0.85 * (1.0 - smoothstep(0.75, 1.15, beside));
    }
    return light;
}

void main()
{
    vec2 p = area.xy + texel * area.zw;
    vec2 m = p / 1.35; // in metres

    vec2 own = m; // as seen from the nearest pitch
    if (laneWidth > 0.0)
        own.x -= laneWidth / 1.35 * clamp(floor(p.x / laneWidth + 0.5), -1.0, 1.0);
    bool match = laneWidth == 0.0;

    // Turf: patches that grow better and worse, paler where it was cut short round the pitches.
    float patches = clouds(m * 0.09, 4);
    float mottle = clouds(m * 0.9 + 40.0, 3);
    vec3 colour = turfColour * (0.80 + 0.28 * patches + 0.16 * mottle);
    colour.r *= 0.92 + 0.16 * clouds(m * 0.21 + 9.0, 3);

    float square = band(-13.0, 13.0, 0.35, m.x + 0.3 * noise(m * 3.0)) * band(-13.2, 13.2, 0.35, m.y + 0.3 * noise(m * 3.0 + 7.0));
    colour = mix(colour, colour * vec3(1.05, 1.05, 0.98), match ? square : 0.0);

    // The strips of earlier matches beside today's, each at its own stage of growing back.
    float strip = floor((m.x + 1.525) / 3.05);
    float along = band(-11.3, 11.3, 0.1, m.y + 0.1 * noise(m * 4.0));
    float edge = abs(fract((m.x + 1.525) / 3.05) - 0.5);
    float age = hash(vec2(strip, 3.0));
    float worn = strip == 0.0 || !match ? 0.0 : 0.05 + 0.36 * age * age;
    float ends = smoothstep(7.0, 10.5, abs(m.y));
    worn *= along * (1.0 - smoothstep(0.46, 0.5, edge)) * (0.55 + 0.6 * ends) * (abs(strip) > 4.0 ? 0.0 : 1.0);
    worn *= 0.6 + 0.8 * mottle;
    colour = mix(colour, earthColour * 0.92, clamp(worn, 0.0, 1.0));

    // Today's pitch: rolled dry earth, a green tinge in the middle, scuffed where bowlers land and batsmen stand.
    float pitch = band(-1.525, 1.525, 0.035, own.x + 0.03 * (noise(m * 9.0) - 0.5)) * band(-11.28, 11.28, 0.05, m.y + 0.05 * (noise(m * 7.0) - 0.5));
    if (pitch > 0.0)
        colour = mix(colour, pitchColour(m, own.x, ends), pitch);

    // Run-ups: grass that bowlers wore thin behind both wickets.
    float run = band(11.3, 24.0, 1.5, abs(m.y)) * exp(-squared((abs(own.x) - 0.9) / 0.55));
    if (run > 0.01)
        colour = mix(colour, earthColour * 0.8, 0.42 * run * smoothstep(0.3, 0.65, clouds(m * vec2(3.0, 1.2) + 90.0, 4)) * (1.0 - pitch));

    vec2 reach = texture(lightMap, p / lightMapSize + 0.5).rg;
    vec3 light = ambient(vec3(0, 1, 0)) * reach.g;
    float lamps = mix(edgeShare, 1.0, exp(-dot(p, p) / 700.0));
    for (int lamp = 0; lamp < lampCount; lamp++)
        light += lamps * lampColours[lamp] * lampDirections[lamp].y * (lamp == 0 ? reach.r * pastNets(p) * pastThings(p) : 1.0);
    result = vec4(toScreen(fromPaint(colour) * light, 0.0), pitch);
}
