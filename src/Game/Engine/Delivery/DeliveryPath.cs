using System.Numerics;
using static Game.Data.Cricketer;
using static Game.Data.Cricketer.BOWLING_DELIVERY_TYPE;

namespace Game.Engine;

/// <summary>What the bowler does with a ball.</summary>
/// <param name="Kind">The delivery.</param>
/// <param name="Pace">The kind of bowler; a quick one gets more bounce.</param>
/// <param name="Swing">How far it swings before it pitches.</param>
/// <param name="Turn">How far it turns after pitching.</param>
internal readonly record struct Movement(BOWLING_DELIVERY_TYPE Kind, BowlerPace Pace, float Swing, float Turn)
{
    /// <summary>How far spin, cut or swing takes the ball across by the time it is at the keeper; nothing for a ball that goes straight on.</summary>
    public float? AfterPitching => Kind switch
    {
        LEG_BREAK or GOOGLY or OFF_BREAK or DOOSRA or LEG_CUTTER or OFF_CUTTER => Turn,
        IN_SWING or OUT_SWING => -2 * Swing,
        REV_SWING => 0.5f * Swing,
        _ => null,
    };

    /// <summary>How high a ball of that length passes the keeper.</summary>
    public float Bounce(float length)
    {
        var (shortest, fullest) = Pace switch
        {
            BowlerPace.Spin => (2, 0.1f),
            BowlerPace.Medium => (2.8f, 0.2f),
            _ => (3, 0.3f),
        };
        return float.Lerp(shortest, Kind is OFF_TOP_SPIN or LEG_TOP_SPIN ? 0.8f * fullest : fullest, length / 100);
    }
}

/// <summary>The way of a delivery: one curve out of the hand onto the pitch, a second on to the keeper.</summary>
public sealed class DeliveryPath
{
    /// <summary>Samples of each of the two curves.</summary>
    public const int SEGMENT_COUNT = 20;

    /// <summary>A bat reaches the ball from here on.</summary>
    private const float HitReason = -9;

    private readonly Vector3[] dataHolder = new Vector3[2 * SEGMENT_COUNT];

    /// <summary>0 to 19 to the pitch point, 20 to 39 on to the keeper.</summary>
    public ReadOnlySpan<Vector3> Points => dataHolder;

    /// <summary>The hand, and the two points that bend the way to the pitch.</summary>
    public Vector3 P0 { get; private set; }

    public Vector3 P1 { get; private set; }

    public Vector3 P2 { get; private set; }

    public Vector3 PitchPoint { get; private set; }

    /// <summary>The end, behind the keeper.</summary>
    public Vector3 E3 { get; private set; }

    /// <summary>The ball is up at its full height half way to the keeper.</summary>
    public void Draw(Vector3 p0, Vector3 p1, Vector3 p2, Vector3 pitch, Vector3 e3)
    {
        (P0, P1, P2, PitchPoint, E3) = (p0, p1, p2, pitch, e3);
        var risen = Vector3.Lerp(pitch, e3, 0.5f) with { Y = e3.Y };
        for (var sample = 0; sample < SEGMENT_COUNT; sample++)
        {
            var along = (sample + 1f) / SEGMENT_COUNT;
            dataHolder[sample] = CalculateCubicBezierPoint(along, p0, p1, p2, pitch);
            dataHolder[SEGMENT_COUNT + sample] = CalculateCubicBezierPoint(along, pitch, risen, e3, e3);
        }
    }

    /// <summary>Of the points within reach of bat and gloves the one that is nearest along the pitch.</summary>
    public Vector3 Nearest(float z) => dataHolder[NearestIndex(z)];

    /// <summary>Takes the ball to the height of a bat or of gloves. They go across to its line themselves.</summary>
    public void BendTo(Vector3 place)
    {
        ref var point = ref dataHolder[NearestIndex(place.Z)];
        point = place with { X = point.X };
    }

    /// <summary>Like that, but all the way from the bounce, so that nobody sees a kink before the bat.</summary>
    public void RiseTo(Vector3 bat)
    {
        var last = NearestIndex(bat.Z);
        var first = last < SEGMENT_COUNT ? 0 : SEGMENT_COUNT - 1;
        var lift = bat.Y - dataHolder[last].Y;
        for (var index = first + 1; index < last; index++)
            dataHolder[index].Y = MathF.Max(BallMotion.Radius, dataHolder[index].Y + lift * (index - first) / (last - first));
        BendTo(bat);
    }

    public static Vector3 CalculateCubicBezierPoint(float t, Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3)
    {
        var u = 1 - t;
        return u * u * u * p0 + 3 * u * u * t * p1 + 3 * u * t * t * p2 + t * t * t * p3;
    }

    /// <summary>Swing bends the way to the pitch, the late kind only its end.</summary>
    internal void Bowl(Vector3 hand, Vector3 pitch, float endZ, Movement movement, float length)
    {
        var way = pitch - hand;
        var isLate = movement.Kind == REV_SWING;
        var across = movement.AfterPitching ?? way.X / way.Z * (endZ - pitch.Z);
        Draw(
            hand,
            hand + new Vector3(movement.Swing + (isLate ? 0 : 0.12f * way.X), 0, 0.12f * way.Z),
            hand + new Vector3(movement.Swing + (isLate ? 0 : 0.5f * way.X), 0, (isLate ? 0.8f : 0.5f) * way.Z),
            pitch,
            new Vector3(pitch.X + across, movement.Bounce(length), endZ));
    }

    private int NearestIndex(float z)
    {
        var (nearest, least) = (0, float.MaxValue);
        for (var index = 0; index < dataHolder.Length; index++)
            if (dataHolder[index].Z <= HitReason && MathF.Abs(dataHolder[index].Z - z) < least)
                (nearest, least) = (index, MathF.Abs(dataHolder[index].Z - z));
        return nearest;
    }
}
