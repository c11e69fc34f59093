using System.Numerics;
using Framework.Graphics;

namespace Game.Engine;

/// <summary>A delivery as television draws it: a ball that leaves its way behind, and a spot where it pitched.</summary>
internal sealed class BallTrack
{
    private const float Width = 1.2f * BallMotion.Radius;

    /// <summary>Bends drawn for each piece of the path, so that no corner is seen.</summary>
    private const int Bends = 4;

    private readonly SceneObject root;
    private readonly SceneObject ball;
    private readonly Polyline line = new() { Width = Width, IsTube = true };
    private readonly Decal spot;
    private readonly List<Vector3> way = [];

    /// <summary>The point of the way that comes next.</summary>
    private int next;

    public BallTrack(SceneObject stage)
    {
        root = new SceneObject("track", stage);
        root.AddComponent(line);
        ball = EngineObjects.BallModel(root);
        if (World.Current.Scenes.FindFirst<ballphysicsScript>() is { } bowled)
            EngineObjects.DyeLike(ball, bowled.Object);
        spot = PitchMarks.Hidden<Decal>("pitched", root);
        (spot.Material.Texture, spot.Size) = ("marks/track_spot", new Vector2(0.3f, 0.42f));
    }

    public Vector3 Place => ball.Transform.Position;

    /// <summary>Puts the ball into the bowler's hand.</summary>
    public void Begin(DeliveryPath path, Rgba colour)
    {
        way.Clear();
        AddCurve(path.P0, path.Points[..DeliveryPath.SEGMENT_COUNT]);
        AddCurve(path.PitchPoint, path.Points[DeliveryPath.SEGMENT_COUNT..]);
        Start(path.P0, colour, next: 0);
    }

    /// <summary>Goes on in another colour from where another ball has stopped.</summary>
    public void GoOnFrom(BallTrack other, Rgba colour)
    {
        way.Clear();
        way.AddRange(other.way);
        Start(other.Place, colour, other.next);
    }

    /// <summary>Flies so far along its way, but not past a line across the pitch.</summary>
    /// <returns>True when it is at that line.</returns>
    public bool Fly(float distance, float untilZ)
    {
        var place = Place;
        while (distance > 0 && place.Z > untilZ && next < way.Count)
        {
            var ahead = way[next] - place;
            var toLine = way[next].Z < untilZ ? (untilZ - place.Z) / ahead.Z : 1;
            var share = MathF.Min(toLine, distance / ahead.Length());
            distance -= share * ahead.Length();
            place = share >= 1 ? Pass(way[next]) : place + ahead * share;
            if (share == toLine && toLine < 1)
                place.Z = untilZ;
        }
        ball.Transform.Position = line.Points[^1] = place;
        return place.Z <= untilZ || next == way.Count;
    }

    public void Hide() => root.IsActive = false;

    /// <summary>Through all these points, and smoothly so.</summary>
    private void AddCurve(Vector3 from, ReadOnlySpan<Vector3> points)
    {
        for (var index = 0; index < points.Length; index++)
        {
            var (start, end) = (index > 0 ? points[index - 1] : from, points[index]);
            var before = index > 1 ? points[index - 2] : from;
            var after = points[Math.Min(index + 1, points.Length - 1)];
            for (var bend = 1; bend <= Bends; bend++)
                way.Add(DeliveryPath.CalculateCubicBezierPoint(bend / (float)Bends, start, start + (end - before) / 6, end - (after - start) / 6, end));
        }
    }

    private Vector3 Pass(Vector3 point)
    {
        line.Points[^1] = point;
        line.Points.Add(point);
        if (++next == DeliveryPath.SEGMENT_COUNT * Bends)
        {
            spot.Transform.Place(point with { Y = 0 }, Quaternion.Identity);
            spot.Object.IsActive = true;
        }
        return point;
    }

    private void Start(Vector3 from, Rgba colour, int next)
    {
        (this.next, root.IsActive, spot.Object.IsActive) = (next, true, false);
        (line.StartColour, line.EndColour, spot.Material.Tint) = (colour.WithAlpha(next == 0 ? 0.45f : 0.9f), colour.WithAlpha(0.9f), colour);
        line.Points.Clear();
        line.Points.AddRange([from, from]);
        ball.Transform.Place(from, Quaternion.Identity);
    }
}
