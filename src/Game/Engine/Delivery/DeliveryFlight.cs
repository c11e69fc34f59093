using System.Numerics;

namespace Game.Engine;

/// <summary>The timetable of a delivery: at every moment since the release, the place of the ball on its path.</summary>
public sealed class DeliveryFlight(int points)
{
    /// <summary>
    /// A fast ball needs 0.45 s from hand to bat, too little to read it on a screen and answer. So much longer it
    /// takes for each unit of its way: about a fifth of a second in all.
    /// </summary>
    public const float ReadingSecondsPerUnit = 0.008f;

    private readonly Vector3[] places = new Vector3[points + 1];
    private readonly float[] arrivals = new float[points + 1];

    /// <param name="hand">Where the ball is let go.</param>
    /// <param name="path">The points it flies through.</param>
    /// <param name="secondsPerUnit">The pace that the bowler gave it.</param>
    public void Plan(Vector3 hand, ReadOnlySpan<Vector3> path, float secondsPerUnit)
    {
        places[0] = hand;
        path.CopyTo(places.AsSpan(1));
        for (var next = 1; next < places.Length; next++)
            arrivals[next] = arrivals[next - 1] + SecondsFor(places[next - 1], places[next], secondsPerUnit);
    }

    public static float SecondsFor(Vector3 from, Vector3 to, float secondsPerUnit) =>
        Vector3.Distance(from, to) * (secondsPerUnit + ReadingSecondsPerUnit);

    /// <summary>When the ball is at a point of its path.</summary>
    public float ArrivalAt(int point) => arrivals[point + 1];

    /// <summary>The point of the path that comes next at a moment; past the end it is the last one.</summary>
    public int PointAfter(float seconds)
    {
        var next = 1;
        while (next < arrivals.Length - 1 && arrivals[next] < seconds)
            next++;
        return next - 1;
    }

    public Vector3 PlaceAt(float seconds)
    {
        var next = PointAfter(seconds) + 1;
        var stretch = arrivals[next] - arrivals[next - 1];
        var share = stretch > 0 ? Math.Clamp((seconds - arrivals[next - 1]) / stretch, 0, 1) : 1;
        return Vector3.Lerp(places[next - 1], places[next], share);
    }

    /// <summary>When the ball crosses a line across the pitch; past the end of the path it is the end.</summary>
    public float ArrivalAtZ(float z)
    {
        var next = 1;
        while (next < places.Length - 1 && places[next].Z > z)
            next++;
        var (from, to) = (places[next - 1].Z, places[next].Z);
        return float.Lerp(arrivals[next - 1], arrivals[next], Math.Clamp((from - z) / MathF.Max(from - to, 1e-6f), 0, 1));
    }

    public Vector3 VelocityAt(float seconds)
    {
        var next = PointAfter(seconds) + 1;
        var stretch = arrivals[next] - arrivals[next - 1];
        return stretch > 0 ? (places[next] - places[next - 1]) / stretch : default;
    }
}
