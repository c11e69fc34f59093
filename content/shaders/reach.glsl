// How much of the first lamp reaches a place on something that throws a shadow, past its own parts.
uniform sampler2D shapes;
uniform mat4 worldToTile;
uniform vec4 tileBounds;
uniform float isNear;
uniform float sunHere; // less than 1 where the stands keep the sun away

// Near by, one dot of the shadow covers many of the screen: sixteen are blended there, each by how near it lies.
float smoothReach(vec3 seen)
{
    vec2 size = vec2(textureSize(shapes, 0));
    vec2 spot = clamp(seen.xy, tileBounds.xy + 2.0 / size, tileBounds.zw - 2.0 / size) * size - 0.5;
    ivec2 first = ivec2(floor(spot)) - 1;
    float lit = 0.0;
    for (int tap = 0; tap < 16; tap++)
    {
        ivec2 at = first + ivec2(tap & 3, tap >> 2);
        vec2 weight = max(2.0 - abs(vec2(at) - spot), 0.0);
        lit += weight.x * weight.y * (1.0 - smoothstep(0.008, 0.020, seen.z - texelFetch(shapes, at, 0).r));
    }
    return lit / 16.0;
}

float reachOf(vec3 place)
{
    vec3 seen = (worldToTile * vec4(place, 1.0)).xyz;
    if (isNear > 0.0)
        return smoothReach(seen) * sunHere;
    float texel = (tileBounds.z - tileBounds.x) * 0.004;
    float lit = 0.0;
    for (int tap = 0; tap < 4; tap++)
    {
        vec2 at = seen.xy + (vec2(tap & 1, tap >> 1) - 0.5) * texel;
        lit += step(seen.z - 0.012, texture(shapes, clamp(at, tileBounds.xy, tileBounds.zw)).r);
    }
    return lit * 0.25 * sunHere;
}
