using System.Numerics;

namespace Sculpt;

/// <summary>A body drawn as level cuts across it, from the lowest to the highest, with smooth lines between them.</summary>
/// <param name="cuts">At least two, in rising order.</param>
public sealed class Loft(params Loft.Cut[] cuts)
{
    private static readonly Func<Cut, float>[] Measures = [cut => cut.Half, cut => cut.Front, cut => cut.Back, cut => cut.X, cut => cut.Z, cut => cut.Square];

    private readonly float[] heights = [.. cuts.Select(cut => cut.Y)];
    private readonly float[][] values = [.. Measures.Select(measure => cuts.Select(measure).ToArray())];

    public float At(Vector3 point)
    {
        var y = Math.Clamp(point.Y, heights[0], heights[^1]);
        var next = 1;
        while (next < heights.Length - 1 && heights[next] < y)
            next++;
        var t = (y - heights[next - 1]) / (heights[next] - heights[next - 1]);
        float Measure(int which) => Curve(values[which], next, t);

        var (x, z) = (point.X - Measure(3), point.Z - Measure(4));
        var (half, depth, square) = (Measure(0), z > 0 ? Measure(1) : Measure(2), Measure(5));
        var away = MathF.Sqrt(x * x + z * z);
        if (away < 1e-5f)
            return -Math.Min(half, depth);
        var part = MathF.Pow(MathF.Pow(MathF.Abs(x) / half, square) + MathF.Pow(MathF.Abs(z) / depth, square), 1 / square);
        var level = away * (1 - 1 / part);
        var beyond = MathF.Abs(point.Y - y);
        return beyond == 0 ? level : new Vector2(Math.Max(level, 0), beyond).Length();
    }

    // Passes through every cut and never swings beyond its neighbours.
    private float Curve(float[] line, int next, float t)
    {
        var length = heights[next] - heights[next - 1];
        var (from, to) = (line[next - 1], line[next]);
        var (t2, t3) = (t * t, t * t * t);
        return (2 * t3 - 3 * t2 + 1) * from + (t3 - 2 * t2 + t) * length * Slope(line, next - 1)
            + (3 * t2 - 2 * t3) * to + (t3 - t2) * length * Slope(line, next);
    }

    private float Slope(float[] line, int at)
    {
        if (at == 0 || at == line.Length - 1)
            return 0;
        var before = (line[at] - line[at - 1]) / (heights[at] - heights[at - 1]);
        var after = (line[at + 1] - line[at]) / (heights[at + 1] - heights[at]);
        return before * after <= 0 ? 0 : 2 * before * after / (before + after);
    }

    /// <param name="Y">Its height.</param>
    /// <param name="Half">Half its width.</param>
    /// <param name="Front">From its middle forwards.</param>
    /// <param name="Back">From its middle backwards.</param>
    public readonly record struct Cut(float Y, float Half, float Front, float Back)
    {
        /// <summary>Where its middle is.</summary>
        public float X { get; init; }

        public float Z { get; init; }

        /// <summary>2 is an ellipse; more has corners.</summary>
        public float Square { get; init; } = 2;
    }
}
