using System.Numerics;
using Framework.Animation;

namespace Sculpt;

/// <summary>
/// One piece of a figure: its shape, how finely it is meshed, the bones that carry it and its place in the picture.
/// Pieces of the same name become one mesh.
/// </summary>
public sealed record Part(string Name, Field Shape, Vector3 Low, Vector3 High, float Cell, int Triangles, Bone[] Bones, Func<Vector3, Vector2> Map)
{
    /// <summary>Over what distance one bone hands over to the next.</summary>
    public float Softness { get; init; } = 0.035f;

    /// <summary>For figures far away; 0 leaves it out there.</summary>
    public int FarTriangles { get; init; } = Triangles / 5;

    /// <summary>Beyond this seam (where it is positive) the other map holds.</summary>
    public Field? Seam { get; init; }

    public Func<Vector3, Vector2>? MapBeyondSeam { get; init; }
}
