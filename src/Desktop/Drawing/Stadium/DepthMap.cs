using System.Numerics;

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
        for (var y = bottom; y <= top; y++)
        {
            for (var x = left; x <= last; x++)
            {
                var (px, py) = (x + 0.5f - p.X, y + 0.5f - p.Y);
                var v = (px * (r.Y - p.Y) - py * (r.X - p.X)) / area;
                var w = ((q.X - p.X) * py - (q.Y - p.Y) * px) / area;
                if (v < 0 || w < 0 || v + w > 1)
                    continue;
                ref var cell = ref nearest[y * side + x];
                cell = MathF.Max(cell, p.Z + v * (q.Z - p.Z) + w * (r.Z - p.Z));
            }
        }
    }

    /// <summary>1 where nothing stands between the point and the light.</summary>
    public float Reaches(Vector3 point, float slack)
    {
        var at = Project(point);
        var (x, y) = ((int)at.X, (int)at.Y);
        return x < 0 || y < 0 || x >= side || y >= side || nearest[y * side + x] <= at.Z + slack ? 1 : 0;
    }

    /// <summary>The mean over a small square round the point, for soft edges.</summary>
    public float ReachesSoftly(Vector3 point, float slack, float softness)
    {
        const int taps = 5;
        var sum = 0f;
        for (var row = 0; row < taps; row++)
            for (var column = 0; column < taps; column++)
                sum += Reaches(point + (right * (column - taps / 2) + up * (row - taps / 2)) * (softness / taps), slack);
        return sum / (taps * taps);
    }

    private Vector3 Project(Vector3 point) => new(
        Vector3.Dot(point, right) * scale + side / 2f,
        Vector3.Dot(point, up) * scale + side / 2f,
        Vector3.Dot(point, towards));
}
