/*
 * Draws one stored shot as a cubic Bézier curve with a flat shadow under it. Draw builds both
 * polylines beneath the given parent and starts a tween, which hands its progress to GrowTo; that
 * adds whatever points are due to the two lines together.
 */
using System.Numerics;
using Framework.Graphics;
using Framework.Tweens;

namespace Game.MatchScreens;

/// <summary>One shot of the wagon wheel: a line that grows from the crease, and its shadow on the grass.</summary>
internal sealed class WagonArc
{
    public static readonly Vector3 mStartPoint = new(0, 0, -11);

    /// <summary>
    /// Thirty segments take 31 points, from t = 0/30 to t = 30/30.
    /// </summary>
    private const int SEGMENT_COUNT = 30;
    private const float mHightGap = 1;
    private const float ShadowHeight = 0.5f;
    private const float Width = 0.75f;

    private readonly Polyline line;
    private readonly Polyline shadow;
    private readonly Vector3[] handles;

    private WagonArc(WagonData shot, SceneObject parent)
    {
        var theme = World.Current.Ui.Theme;
        shadow = Lay(parent, theme.Colour("wheel-shadow"));
        line = Lay(parent, theme.Colour(shot._Run is 1 or 2 or 3 or 4 or 6 ? $"wheel-{shot._Run}" : "wheel-other"));
        var (from, to) = (mStartPoint with { Y = mHightGap }, new Vector3(shot._EndPointX, mHightGap, shot._EndPointZ));
        var rise = Vector3.UnitY * MathF.Max(0, shot._YHighestPoint);
        // The curve doesn't reach its two raised handles: halfway along they weigh 3/8 each, so it
        // peaks at three quarters of the rise. A highest point of 30 gives 1 + 0.75 * 30 = 23.5.
        handles = [from, Vector3.Lerp(from, to, 0.25f) + rise, Vector3.Lerp(from, to, 0.75f) + rise, to];
    }

    /// <summary>It goes with its parent, also while it still grows.</summary>
    public static void Draw(WagonData shot, SceneObject parent) =>
        Tween.Start(parent, SEGMENT_COUNT * World.TickSeconds, new WagonArc(shot, parent), static (arc, t) => arc.GrowTo(t), Clocks.Screen);

    private static Polyline Lay(SceneObject parent, Rgba colour)
    {
        var polyline = new Polyline { Width = Width, StartColour = colour.WithAlpha(colour.A * 0.75f), EndColour = colour };
        new SceneObject("arc", parent).AddComponent(polyline);
        return polyline;
    }

    private void GrowTo(float share)
    {
        // The number of points already laid tells which comes next, so a tick that skips ahead
        // leaves no gap and none is laid twice. At a share of 0.5 it stops with 16 points, at 1
        // with 31.
        while (line.Points.Count <= share * SEGMENT_COUNT)
        {
            var point = CalculateCubicBezierPoint(line.Points.Count / (float)SEGMENT_COUNT);
            line.Points.Add(point);
            shadow.Points.Add(point with { Y = ShadowHeight });
        }
    }

    private Vector3 CalculateCubicBezierPoint(float t)
    {
        var rest = 1 - t;
        return rest * rest * rest * handles[0] + 3 * rest * rest * t * handles[1] + 3 * rest * t * t * handles[2] + t * t * t * handles[3];
    }
}
