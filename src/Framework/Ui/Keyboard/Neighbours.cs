using System.Numerics;

namespace Framework.Ui;

/// <summary>Which control lies next to a place on the screen.</summary>
internal static class Neighbours
{
    /// <summary>Points by which things that stand beside each other may overlap.</summary>
    private const float Touch = 8;

    private const float SlantCosts = 2.5f;
    private const float SidewaysCosts = 0.3f;

    /// <summary>
    /// What an arrow leads to: what lies straight beyond the edge, the nearest edge first; only without any of that what
    /// lies beyond it aslant. On a large button that bears smaller ones it leads to those first.
    /// </summary>
    /// <param name="direction">Up is positive.</param>
    public static Control? Towards(Control from, Vector2 direction, IEnumerable<Control> candidates, bool mayBeAslant = true)
    {
        var (best, least) = ((Control?)null, (IsSlant: mayBeAslant, Costs: float.MaxValue));
        var start = from.ScreenBounds;
        foreach (var candidate in candidates)
            if (candidate != from && Way(start, candidate.ScreenBounds, direction) is { } way && way.CompareTo(least) < 0)
                (best, least) = (candidate, way);
        return best;
    }

    /// <summary>Points from the one's edge to the other's, below 0 where it doesn't lie in that direction.</summary>
    public static float Gap(Rect from, Rect to, Vector2 direction) => direction switch
    {
        { X: > 0 } => to.X - from.Right,
        { X: < 0 } => from.X - to.Right,
        { Y: > 0 } => from.Y - to.Bottom,
        _ => to.Y - from.Bottom,
    };

    public static bool LiesBetween(Rect from, Rect between, Rect to, Vector2 direction) =>
        Way(from, between, direction) is { IsSlant: false } && Gap(from, between, direction) < Gap(from, to, direction);

    /// <summary>Lies between them with neither of them on it.</summary>
    public static bool Parts(Rect from, Rect between, Rect to, Vector2 direction) =>
        Way(from, between, direction) is { IsSlant: false } && Gap(from, between, direction) >= -Touch && Gap(between, to, direction) >= -Touch;

    public static Control? Nearest(Rect to, IEnumerable<Control> candidates) =>
        candidates.MinBy(control => (control.ScreenBounds.Center - to.Center).LengthSquared());

    private static (bool IsSlant, float Costs)? Way(Rect from, Rect to, Vector2 direction)
    {
        var away = (to.Center - from.Center) * new Vector2(1, -1);
        var (across, down) = (Apart(from.X, from.Right, to.X, to.Right), Apart(from.Y, from.Bottom, to.Y, to.Bottom));
        if (across < -Touch && down < -Touch)
            return LeadsWithin(away / Vector2.Max(from.Size, to.Size), direction) ? (false, 0.01f * away.Length()) : null;

        var gap = Gap(from, to, direction);
        if (gap < -Touch)
            return null;
        var (aside, offset) = direction.X != 0 ? (down, Beside(from.Center.Y, to.Y, to.Bottom)) : (across, Beside(from.Center.X, to.X, to.Right));
        return aside < -Touch ? (false, gap + SidewaysCosts * offset) : (true, gap + SlantCosts * aside);
    }

    /// <summary>Each of two that lie on each other is reached from the other by one arrow.</summary>
    private static bool LeadsWithin(Vector2 away, Vector2 direction) =>
        MathF.Abs(away.X) > MathF.Abs(away.Y) ? away.X * direction.X > 0 : away.Y * direction.Y > 0;

    /// <summary>Below 0 for two spans that overlap.</summary>
    private static float Apart(float start, float end, float otherStart, float otherEnd) => MathF.Max(otherStart - end, start - otherEnd);

    private static float Beside(float point, float start, float end) => MathF.Max(0, MathF.Max(start - point, point - end));
}
