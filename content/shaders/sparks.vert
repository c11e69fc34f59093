// Every spark of a firework is a streak along its own path, which follows from its four numbers and the firework's age.
layout(location = 0) in vec4 chance;

uniform mat4 worldToScreen;
uniform vec3 eye;
uniform vec3 origin;
uniform vec3 colour;
uniform vec3 firework; // its age, how long it lasts, and 1 if it bursts

out vec2 across;
out vec4 glow;

const float FOUNTAIN_SPARK = 1.3; // seconds
const float STREAK = 0.075; // seconds

vec3 wayOf(vec3 velocity, float drag, float fall, float t) { return velocity * (1.0 - exp(-drag * t)) / drag - vec3(0, fall * t * t, 0); }

void main()
{
    float age = firework.x, lasts = firework.y;
    bool bursts = firework.z > 0.5;
    float turn = 6.283 * chance.x + origin.x;
    vec2 aside = vec2(cos(turn), sin(turn));
    float up = 2.0 * chance.y - 1.0;
    vec3 velocity = bursts
        ? vec3(aside * sqrt(1.0 - up * up), up).xzy * (25.0 + 8.0 * chance.z)
        : vec3(aside * 3.0 * chance.y, 14.0 + 12.0 * chance.z).xzy;

    // A fountain uses each spark again and again, until the last can still burn out.
    float life = bursts ? lasts * (0.7 + 0.3 * chance.w) : FOUNTAIN_SPARK;
    float t = bursts ? age : mod(age - chance.w * life, life);
    float litAt = age - t;
    float left = litAt < 0.0 || litAt + life > lasts + 0.01 ? 0.0 : max(0.0, 1.0 - t / life);

    float drag = bursts ? 2.2 : 1.1, fall = bursts ? 1.2 : 4.6;
    vec3 head = origin + wayOf(velocity, drag, fall, t);
    vec3 tail = origin + wayOf(velocity, drag, fall, max(0.0, t - STREAK * (bursts ? 3.5 : 1.0)));
    vec3 along = normalize(head - tail + vec3(0, 0.001, 0));
    float width = left > 0.0 ? (bursts ? 0.3 : 0.13) : 0.0;
    across = vec2(gl_VertexID & 1, (gl_VertexID >> 1) & 1) * 2.0 - 1.0;
    vec3 place = (across.y > 0.0 ? head : tail) + (normalize(cross(along, head - eye)) * across.x + along * across.y) * width;

    glow = vec4(mix(colour, vec3(1.0, 0.97, 0.85), left * left * left * 0.8), min(1.0, left * 2.5));
    gl_Position = worldToScreen * vec4(place, 1.0);
}
