/*
 * Works out a packed tangent for each point from the way the texture coordinates run over the
 * triangles around it. Find adds up, corner by corner, the directions in which texture X and Y
 * grow; Pack then makes one tangent of each sum and notes its handedness. Points, normals and
 * texels share one index.
 */
using System.Numerics;

namespace Sculpt;

/// <summary>Finds which way the picture runs at each point of a mesh, so that a relief knows left from right on it.</summary>
public static class Tangents
{
    public static uint[] Find(Vector3[] points, Vector3[] normals, IReadOnlyList<Vector2> texels, IReadOnlyList<uint> corners)
    {
        var (across, down) = (new Vector3[points.Length], new Vector3[points.Length]);
        for (var index = 0; index < corners.Count; index += 3)
        {
            var (a, b, c) = ((int)corners[index], (int)corners[index + 1], (int)corners[index + 2]);
            var (way1, way2) = (points[b] - points[a], points[c] - points[a]);
            var (texel1, texel2) = (texels[b] - texels[a], texels[c] - texels[a]);
            var area = texel1.X * texel2.Y - texel2.X * texel1.Y;
            // A triangle without area in the picture shows no direction, and the divisions below
            // would blow up.
            if (MathF.Abs(area) < 1e-12f)
                continue;
            var right = (way1 * texel2.Y - way2 * texel1.Y) / area;
            var below = (way2 * texel1.X - way1 * texel2.X) / area;
            foreach (var corner in new[] { a, b, c })
            {
                across[corner] += right;
                down[corner] += below;
            }
        }
        return [.. normals.Select((normal, index) => Pack(normal, across[index], down[index]))];
    }

    private static uint Pack(Vector3 normal, Vector3 across, Vector3 down)
    {
        // Only the part of the direction that lies flat on the surface is kept.
        var tangent = across - normal * Vector3.Dot(across, normal);
        // With nothing left to normalise, any direction square to the normal must do. The axis
        // changes near the poles, where a cross product with Y would vanish.
        if (tangent.LengthSquared() < 1e-12f)
            tangent = Vector3.Cross(normal, MathF.Abs(normal.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX);
        tangent = Vector3.Normalize(tangent);
        // The last byte is 0 where the picture is mirrored, that is, where the cross product runs
        // against its downward direction.
        return Baker.Pack(tangent, Vector3.Dot(Vector3.Cross(normal, tangent), down) < 0 ? (byte)0 : (byte)255);
    }
}
