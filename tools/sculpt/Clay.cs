using System.Numerics;

namespace Sculpt;

/// <summary>How far a point is from the surface: negative inside.</summary>
public delegate float Field(Vector3 point);

/// <summary>A lump that is built up from simple shapes, each melted into what is there, and cut with others.</summary>
public sealed class Clay
{
    private readonly List<(Field Shape, float Blend, bool IsCut)> steps = [];

    /// <summary>Adds a shape; a wider blend melts it in more softly.</summary>
    public Clay Add(float blend, Field shape)
    {
        steps.Add((shape, blend, false));
        return this;
    }

    public Clay Cut(float blend, Field shape)
    {
        steps.Add((shape, blend, true));
        return this;
    }

    public float At(Vector3 point)
    {
        var distance = 1e3f;
        foreach (var (shape, blend, isCut) in steps)
            distance = isCut
                ? -SmoothMinimum(-distance, shape(point), blend)
                : SmoothMinimum(distance, shape(point), blend);
        return distance;
    }

    private static float SmoothMinimum(float a, float b, float blend)
    {
        if (blend <= 0)
            return Math.Min(a, b);
        var h = Math.Max(blend - Math.Abs(a - b), 0) / blend;
        return Math.Min(a, b) - h * h * blend * 0.25f;
    }
}
