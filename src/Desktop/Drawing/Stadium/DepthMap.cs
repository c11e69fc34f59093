using System.Numerics;
using System.Runtime.CompilerServices;

namespace Desktop.Drawing.Stadium;

/// <summary>How far along one direction the nearest thing stands, as light from there would meet it.</summary>
internal sealed class DepthMap
{
    private readonly int side;
    private readonly float scale;
    private readonly Vector3 right;
    private readonly Vector3 up;
    private readonly Vector3 towards;
    private readonly float[] nearest;

    /// <param name="towards">Where the light comes from.</param>
    /// <param name="reach">How far from the middle things matter.</param>
    /// <param name="side">Cells across the map.</param>
    public DepthMap(Vector3 towards, float reach, int side)
    {
        this.side = side;
        this.towards = towards;
        scale = side / (2 * reach);
        right = Vector3.Normalize(Vector3.Cross(MathF.Abs(towards.Y) > 0.99f ? Vector3.UnitZ : Vector3.UnitY, towards));
        up = Vector3.Cross(towards, right);
        nearest = new float[side * side];
        Array.Fill(nearest, float.MinValue);
    }

    public Vector3 Towards => towards;

    /// <summary>Enters a triangle that stops the light.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Add(Vector3 a, Vector3 b, Vector3 c)
    {
        var (p, q, r) = (Project(a), Project(b), Project(c));
        var area = (q.X - p.X) * (r.Y - p.Y) - (q.Y - p.Y) * (r.X - p.X);
        if (MathF.Abs(area) < 1e-6f)
            return;
        var left = Math.Max(0, (int)MathF.Min(p.X, MathF.Min(q.X, r.X)));
        var last = Math.Min(side - 1, (int)MathF.Max(p.X, MathF.Max(q.X, r.X)));
        var bottom = Math.Max(0, (int)MathF.Min(p.Y, MathF.Min(q.Y, r.Y)));
        var top = Math.Min(side - 1, (int)MathF.Max(p.Y, MathF.Max(q.Y, r.Y)));
        var (vStep, wStep) = ((r.Y - p.Y) / area, (p.Y - q.Y) / area);
        var depthStep = vStep * (q.Z - p.Z) + wStep * (r.Z - p.Z);
        for (var y = bottom; y <= top; y++)
        {
            // The weights of the three corners, and the depth, at the left of the row.
            var (px, py) = (left + 0.5f - p.X, y + 0.5f - p.Y);
            var v = px * vStep - py * (r.X - p.X) / area;
            var w = px * wStep + py * (q.X - p.X) / area;
            var depth = p.Z + v * (q.Z - p.Z) + w * (r.Z - p.Z);
            var (from, to) = (0f, (float)(last - left));
            KeepInside(v, vStep, ref from, ref to);
            KeepInside(w, wStep, ref from, ref to);
            KeepInside(1 - v - w, -vStep - wStep, ref from, ref to);
            if (from > to)
                continue;
            for (var step = (int)MathF.Ceiling(from); step <= to; step++)
            {
                ref var cell = ref nearest[y * side + left + step];
                cell = float.MaxNative(cell, depth + step * depthStep);
            }
        }
    }

    /// <summary>1 where nothing stands between the point and the light.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public float Reaches(Vector3 point, float slack)
    {
        var at = Project(point);
        return IsOpen((int)at.X, (int)at.Y, at.Z + slack) ? 1 : 0;
    }

    /// <summary>The mean over a small square round the point, for soft edges.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public float ReachesSoftly(Vector3 point, float slack, float softness)
    {
        const int taps = 5;
        var (at, apart, sum) = (Project(point), softness / taps * scale, 0f);
        for (var row = 0; row < taps; row++)
            for (var column = 0; column < taps; column++)
                sum += IsOpen((int)(at.X + (column - taps / 2) * apart), (int)(at.Y + (row - taps / 2) * apart), at.Z + slack) ? 1 : 0;
        return sum / (taps * taps);
    }

    /// <summary>Narrows a run of cells to those in which a corner's weight is not below 0.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static void KeepInside(float weight, float step, ref float from, ref float to)
    {
        if (step > 0)
            from = float.MaxNative(from, -weight / step);
        else if (step < 0)
            to = float.MinNative(to, -weight / step);
        else if (weight < 0)
            to = -1;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private bool IsOpen(int x, int y, float depth) => (uint)x >= side || (uint)y >= side || nearest[y * side + x] <= depth;

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private Vector3 Project(Vector3 point) => new(
        Vector3.Dot(point, right) * scale + side / 2f,
        Vector3.Dot(point, up) * scale + side / 2f,
        Vector3.Dot(point, towards));
}
