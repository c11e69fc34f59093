// How much of the first lamp reaches a place on something that throws a shadow, past its own parts.
uniform sampler2D shapes;
uniform mat4 worldToTile;
uniform vec4 tileBounds;
uniform float sunHere; // less than 1 where the stands keep the sun away

float reachOf(vec3 place)
{
    vec3 seen = (worldToTile * vec4(place, 1.0)).xyz;
    float texel = (tileBounds.z - tileBounds.x) * 0.004;
    float lit = 0.0;
    for (int tap = 0; tap < 4; tap++)
    {
        vec2 at = seen.xy + (vec2(tap & 1, tap >> 1) - 0.5) * texel;
        lit += step(seen.z - 0.012, texture(shapes, clamp(at, tileBounds.xy, tileBounds.zw)).r);
    }
    return lit * 0.25 * sunHere;
}
