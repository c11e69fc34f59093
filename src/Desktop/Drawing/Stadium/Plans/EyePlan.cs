/*
 * Turns two arrays of x, y, z into vectors on each read; fewer than three numbers throws.
 */
using System.Numerics;

namespace Desktop.Drawing.Stadium;

/// <summary>A place to look from.</summary>
internal sealed record EyePlan(float[] From, float[] To, float FieldOfView)
{
    public MomentPlan Moment { get; init; } = new();

    public Vector3 Position => new(From[0], From[1], From[2]);

    public Vector3 Target => new(To[0], To[1], To[2]);
}
