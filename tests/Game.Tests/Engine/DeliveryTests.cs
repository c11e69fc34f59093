/*
 * Bowls the rows of the game's delivery table and measures the flights. FlightToStriker samples
 * the ball once per tick up to the striker's line; its lowest sample stands for the pitching point
 * and its last for the arrival. UnitsPerSecond turns the same samples into a pace, which is held
 * against what PaceAt derives from the row's speed limits.
 */
using System.Numerics;
using Framework;
using Framework.Stores;
using Game.Data;
using Game.Engine;

namespace Game.Tests.Engine;

public class DeliveryTests
{
    private const int BallsOfEach = 40;

    /// <summary>
    /// Read from the shipped content, so a row added there becomes a test case without a change
    /// here.
    /// </summary>
    private static readonly BowlerDeliveryData[] Table =
        JsonHelper.FromJson<BowlerDeliveryData>(File.ReadAllText(ContentFolder.PathOf("tables/DeliveriesData.json")))!;

    public static TheoryData<string> Deliveries => [.. Table.Select(delivery => delivery._DeliveryName)];

    [Theory]
    [MemberData(nameof(Deliveries))]
    public void Every_ball_is_let_go_pitches_where_it_was_aimed_comes_at_its_pace_and_ends(string name)
    {
        var delivery = Array.Find(Table, row => row._DeliveryName == name)!;
        // Seeding with the row's ID gives each delivery its own balls, the same in every run.
        var net = new BowlingNet(seed: (ulong)delivery._DeliveryID);
        net.Teach(delivery);
        for (var ball = 0; ball < BallsOfEach; ball++)
        {
            var flight = FlightToStriker(net);
            var aimedAt = net.Path.mActualPointerPos;
            // Z falls towards the striker. A ball aimed at or beyond his line has not pitched when
            // the samples end, so its lowest one says nothing about the aim.
            if (aimedAt.Z > Pitch.StrikerZ)
                Assert.InRange(Vector3.Distance(flight.MinBy(place => place.Y), aimedAt), 0, 0.5f);
            Assert.InRange(flight[^1].Y, BallMotion.Radius, 3);

            // A no-ball may exceed the row's own maximum. At 120 the scale gives 0.033 - 0.018 =
            // 0.015 seconds a unit, before the reading time is added.
            var fastest = net.Controls.currSpeedSelectionType == eBowlingSelectionType.NoBall ? 120 : delivery._SPEED_TOTAL_max;
            Assert.InRange(UnitsPerSecond(flight), PaceAt(delivery._SPEED_TOTAL_min) - 0.3f, PaceAt(fastest) + 0.3f);
        }
    }

    // A right-hander's off side is towards +x.
    [Theory]
    [InlineData("LEG_BREAK", 1)]
    [InlineData("OFF_BREAK", -1)]
    public void The_computers_ball_turns_off_the_pitch_as_its_name_says(string kind, int side)
    {
        var net = new BowlingNet();
        // Matches the end of the name, so a prefix doesn't matter; it throws if no row fits.
        net.Teach(Table.First(row => row._DeliveryName.EndsWith(kind, StringComparison.Ordinal)));

        var flight = FlightToStriker(net);
        var across = flight[^1].X - flight.MinBy(place => place.Y).X;
        Assert.InRange(across * side, 0.05f, 1.5f);
    }

    private static Vector3[] FlightToStriker(BowlingNet net)
    {
        var track = new List<Vector3>();
        net.Bowl(() => track.Add(net.Ball.Transform.Position));
        // Leading samples above 100 are dropped, as the ball isn't in flight there; the rest is
        // cut at the striker's line.
        return [.. track.SkipWhile(place => place.Y > 100).TakeWhile(place => place.Z > Pitch.StrikerZ)];
    }

    private static float UnitsPerSecond(Vector3[] flight)
    {
        var way = flight.Zip(flight.Skip(1), Vector3.Distance).Sum();
        // There is one gap fewer than places: 31 samples span 30 ticks.
        return way / ((flight.Length - 1) * World.TickSeconds);
    }

    /// <summary>What the speed scale promises, from 0.033 seconds a unit at its bottom to 0.018 at its top.</summary>
    private static float PaceAt(int percent) => 1 / (0.033f - 0.00015f * percent + DeliveryFlight.ReadingSecondsPerUnit);
}
