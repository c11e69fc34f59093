/*
 * Turns a few keys into a value for any time. The constructor settles a speed for each key, and At
 * joins the two keys around a time with a cubic Hermite curve built from those speeds. It needs at
 * least one key and strictly rising times, because slopes and curve divide by the gaps.
 */
using System.Numerics;

namespace Framework.Animation;

/// <summary>The keys of one control over time, joined by a curve that never swings beyond them: what stands still stays still.</summary>
internal sealed class Channel
{
    private readonly float[] times;
    private readonly Vector4[] values;
    private readonly Vector4[] speeds;
    private readonly bool isTurn;

    /// <param name="keys">In rising order of time; a still key stops the movement there.</param>
    public Channel(IReadOnlyList<(float Time, Vector4 Value, bool IsStill)> keys, bool isTurn, bool isLooping)
    {
        this.isTurn = isTurn;
        times = [.. keys.Select(key => key.Time)];
        values = [.. keys.Select(key => key.Value)];
        // A quaternion and its negative are the same turn; matching signs makes the curve take the
        // short way.
        if (isTurn)
            for (var index = 1; index < values.Length; index++)
                if (Vector4.Dot(values[index - 1], values[index]) < 0)
                    values[index] = -values[index];
        speeds = new Vector4[values.Length];
        // The end keys keep speed zero here; only a loop gives them one, from its last and first
        // slopes.
        for (var index = 1; index < values.Length - 1; index++)
            if (!keys[index].IsStill)
                speeds[index] = Speed(Slope(index - 1), Slope(index));
        if (isLooping && values.Length > 1 && !keys[0].IsStill)
            speeds[0] = speeds[^1] = Speed(Slope(values.Length - 2) * (isTurn && Vector4.Dot(values[0], values[^1]) < 0 ? -1 : 1), Slope(0));
    }

    public Vector4 First => values[0];

    public Vector4 Last => values[^1];

    public Vector4 At(float time)
    {
        if (time <= times[0])
            return values[0];
        var next = 1;
        while (next < times.Length && times[next] < time)
            next++;
        if (next == times.Length)
            return values[^1];

        var length = times[next] - times[next - 1];
        var t = (time - times[next - 1]) / length;
        var (t2, t3) = (t * t, t * t * t);
        // Speeds are per unit of time but t runs from 0 to 1, hence the factor length.
        var value = (2 * t3 - 3 * t2 + 1) * values[next - 1] + (t3 - 2 * t2 + t) * length * speeds[next - 1]
            + (3 * t2 - 2 * t3) * values[next] + (t3 - t2) * length * speeds[next];
        // Blending by parts changes a quaternion's length, so it is normalized.
        return isTurn ? Vector4.Normalize(value) : value;
    }

    private Vector4 Slope(int index) => (values[index + 1] - values[index]) / (times[index + 1] - times[index]);

    private static Vector4 Speed(Vector4 before, Vector4 after)
    {
        var product = before * after;
        return new Vector4(One(0), One(1), One(2), One(3));

        // The harmonic mean: slopes 1 and 3 give 1.5. Opposite signs or a zero give 0, which
        // flattens the curve at a peak.
        float One(int part) => product[part] <= 0 ? 0 : 2 * product[part] / (before[part] + after[part]);
    }
}
