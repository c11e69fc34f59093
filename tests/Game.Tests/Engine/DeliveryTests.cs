using System.Numerics;
using Framework;
using Game.Economy;
using Game.Engine;
using static Game.Economy.Cricketer.BOWLING_DELIVERY_TYPE;

namespace Game.Tests.Engine;

public class DeliveryTests
{
    private const int BallsOfEachKind = 120;

    /// <summary>Every kind of ball, the bowler who bowls it, and his range on the speed scale.</summary>
    public static TheoryData<Cricketer.BOWLING_DELIVERY_TYPE, Cricketer.BOWLING_TYPE, int, int> Kinds { get; } = new()
    {
        { STRAIGHT, Cricketer.BOWLING_TYPE.FAST, 70, 90 },
        { IN_SWING, Cricketer.BOWLING_TYPE.FAST, 70, 90 },
        { OUT_SWING, Cricketer.BOWLING_TYPE.FAST_MEDIUM, 65, 80 },
        { REV_SWING, Cricketer.BOWLING_TYPE.FAST, 75, 95 },
        { LEG_CUTTER, Cricketer.BOWLING_TYPE.MEDIUM, 45, 65 },
        { OFF_CUTTER, Cricketer.BOWLING_TYPE.MEDIUM, 45, 65 },
        { SLOWER, Cricketer.BOWLING_TYPE.MEDIUM_FAST, 35, 50 },
        { LEG_BREAK, Cricketer.BOWLING_TYPE.LEG_SPIN, 15, 35 },
        { GOOGLY, Cricketer.BOWLING_TYPE.LEG_SPIN, 15, 35 },
        { LEG_TOP_SPIN, Cricketer.BOWLING_TYPE.LEG_SPIN, 15, 35 },
        { FLICKER, Cricketer.BOWLING_TYPE.LEG_SPIN, 20, 40 },
        { SLIDER, Cricketer.BOWLING_TYPE.LEG_SPIN, 20, 40 },
        { FLIPPER, Cricketer.BOWLING_TYPE.LEG_SPIN, 20, 40 },
        { OFF_BREAK, Cricketer.BOWLING_TYPE.OFF_SPIN, 15, 35 },
        { OFF_TOP_SPIN, Cricketer.BOWLING_TYPE.OFF_SPIN, 15, 35 },
        { DOOSRA, Cricketer.BOWLING_TYPE.OFF_SPIN, 15, 35 },
        { CARROM_BALL, Cricketer.BOWLING_TYPE.OFF_SPIN, 15, 35 },
        { ARM_BALL, Cricketer.BOWLING_TYPE.OFF_SPIN, 20, 40 },
        { TEESRA, Cricketer.BOWLING_TYPE.OFF_SPIN, 15, 35 },
    };

    [Theory]
    [MemberData(nameof(Kinds))]
    public void Every_ball_is_let_go_pitches_where_it_was_aimed_comes_at_its_pace_and_ends(
        Cricketer.BOWLING_DELIVERY_TYPE kind, Cricketer.BOWLING_TYPE type, int slowest, int fastest)
    {
        var net = new BowlingNet(seed: (ulong)kind + 1);
        net.Teach(kind, Delivery(slowest, fastest), type);
        for (var ball = 0; ball < BallsOfEachKind; ball++)
        {
            var track = new List<Vector3>();
            net.Bowl(() => track.Add(net.Ball.Transform.Position));

            var flight = track.SkipWhile(place => place.Y > 100).TakeWhile(place => place.Z > Pitch.StrikerZ).ToArray();
            var pitched = flight.MinBy(place => place.Y);
            var isFullToss = net.Path.mActualPointerPos.Z < Pitch.StrikerZ;
            if (!isFullToss)
                Assert.InRange(Vector2.Distance(Flat(pitched), Flat(net.Path.mActualPointerPos)), 0, 0.8f);
            Assert.InRange(flight[^1].Y, BallMotion.Radius, 3);

            var isNoBall = net.Controls.currSpeedSelectionType == eBowlingSelectionType.NoBall;
            Assert.InRange(UnitsPerSecond(flight), PaceAt(slowest) - 0.3f, PaceAt(isNoBall ? 115 : fastest) + 0.3f);
        }
    }

    private static Vector2 Flat(Vector3 place) => new(place.X, place.Z);

    private static float UnitsPerSecond(Vector3[] flight)
    {
        var way = 0f;
        for (var tick = 1; tick < flight.Length; tick++)
            way += Vector3.Distance(flight[tick - 1], flight[tick]);
        return way / ((flight.Length - 1) * World.TickSeconds);
    }

    /// <summary>What the speed scale promises, from 0.033 seconds a unit at its bottom to 0.018 at its top.</summary>
    private static float PaceAt(int percent) => 1 / (0.033f - 0.00015f * percent + DeliveryFlight.ReadingSecondsPerUnit);

    private static BowlerDeliveryData Delivery(int slowest, int fastest) => new()
    {
        _SWING_TOTAL_min = 20,
        _SWING_TOTAL_max = 100,
        _CUT_TOTAL_min = 5,
        _CUT_TOTAL_max = 20,
        _SPIN_TOTAL_min = 5,
        _SPIN_TOTAL_max = 40,
        _SWING_CUT_SPIN_Good_min = 10,
        _SWING_CUT_SPIN_Good_max = 35,
        _SWING_CUT_SPIN_Perfect_min = 15,
        _SWING_CUT_SPIN_Perfect_max = 20,
        _SPEED_TOTAL_min = slowest,
        _SPEED_TOTAL_max = fastest,
        _SPEED_Good_min = 45,
        _SPEED_Good_max = 85,
        _SPEED_Perfect_min = 60,
        _SPEED_Perfect_max = 75,
        _x1_PitchBoundary_TOTAL = 25,
        _x2_PitchBoundary_TOTAL = 75,
        _y1_PitchBoundary_TOTAL = 10,
        _y2_PitchBoundary_TOTAL = 90,
    };
}
