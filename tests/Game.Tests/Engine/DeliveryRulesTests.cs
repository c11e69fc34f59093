/*
 * Plays deliveries on a BowlingNet and holds them to rules about repeatability, movement,
 * dismissals and the flight after a hit. Most checks sit in the callback given to Bowl, which runs
 * tick by tick while the ball is in play and can both record and interfere. What it gathers is
 * judged after Bowl returns, except in the nets test, which asserts on the spot. Hit stands in for
 * the bat where a test needs an exact velocity.
 */
using System.Numerics;
using Framework;
using Game.Engine;
using Game.Fielding;
using Game.Match;
using Game.Presentation.Stadiums;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Tests.Engine;

public class DeliveryRulesTests
{
    [Fact]
    public void The_same_seed_gives_the_same_balls_and_pauses_change_nothing()
    {
        // With int.MaxValue the remainder is never 0 for a list of this size, so this run has no
        // pauses and serves as the yardstick.
        var played = Tracks(pauseEvery: int.MaxValue);

        Assert.Equal(played, Tracks(pauseEvery: int.MaxValue));
        Assert.Equal(played, Tracks(pauseEvery: 7));

        static List<Vector3> Tracks(int pauseEvery)
        {
            var net = new BowlingNet(seed: 5);
            var track = new List<Vector3>();
            for (var ball = 0; ball < 6; ball++)
                net.Bowl(() =>
                {
                    track.Add(net.Ball.Transform.Position);
                    if (track.Count % pauseEvery != 0)
                        return;
                    // At every seventh sample the game stands still for 40 ticks. If the ball
                    // moved or a random number were drawn meanwhile, the later places would differ
                    // from the unpaused run.
                    net.Engine.CEI_setPauseStatus(true);
                    net.World.Tick(40);
                    net.Engine.CEI_setPauseStatus(false);
                });
            return track;
        }
    }

    [Fact]
    public void A_ball_on_its_way_makes_no_garbage()
    {
        var net = new BowlingNet();
        // A first ball gets one-time allocations out of the way, so that only the second is
        // measured.
        net.Bowl();
        long made = 0, before = 0;
        net.Bowl(() =>
        {
            // Read on entry, while the other reading is taken on exit, so the difference covers
            // the engine's work between two callbacks and not the test's own. At the first
            // callback the earlier reading is still 0, so that one has to fall outside the window
            // of Z, or the thread's whole total would be added.
            var now = GC.GetAllocatedBytesForCurrentThread();
            if (net.Ball.Transform.Position.Z is > -4 and < 11)
                made += now - before;
            before = GC.GetAllocatedBytesForCurrentThread();
        });

        Assert.Equal(0, made);
    }

    /// <summary>Across the pitch, + is a right-hander's off side. The ball pitches at point 19.</summary>
    [Theory]
    [InlineData("IN_SWING", 10, 1)]
    [InlineData("OUT_SWING", 10, -1)]
    [InlineData("LEG_BREAK", 30, 1)]
    [InlineData("OFF_BREAK", 30, -1)]
    public void The_player_s_dial_moves_the_ball_off_its_straight_way(string kind, int point, int towards)
    {
        var net = new BowlingNet(playerDoes: GamePlayMode.BOWLING);
        // Only the upper limits of spin and swing are given; the other fields keep their defaults.
        net.Teach(new BowlerDeliveryData { _DeliveryID = 105, _DeliveryName = kind, _SPIN_TOTAL_max = 40, _SWING_TOTAL_max = 100 });

        net.BowlAsPlayer(dialTicks: 30, speedTicks: 40);

        var (hand, pitched, ball) = (net.Path.Delivery.P0, net.Path.Delivery.Points[19], net.Path.Delivery.Points[point]);
        // After pitching, the ball is compared with the X where it landed. Before that, the
        // yardstick is the straight line from hand to landing point at the same Z: from X 0 to X
        // 1, it is 0.5 halfway down.
        var unmoved = point > 19 ? pitched.X : hand.X + (pitched.X - hand.X) * (ball.Z - hand.Z) / (pitched.Z - hand.Z);
        // Multiplying by the expected side turns both directions into one check: a ball 0.3
        // towards minus, expected at -1, gives 0.3 and passes.
        Assert.True((ball.X - unmoved) * towards > 0.1f, $"It came to {ball.X} in place of {unmoved}");
    }

    [Fact]
    public void A_ball_that_is_left_alone_gets_the_batsman_out_only_when_it_would_hit_the_stumps()
    {
        var net = new BowlingNet();
        var heard = 0;
        WicketKeeperScript.RegisterBallHitSoundCallBack(() => heard++);
        var outs = new Dictionary<(bool Hits, CEI_OUTSTATE Out), int>();
        for (var ball = 0; ball < 300; ball++)
        {
            var hits = false;
            // Gathered over the whole flight, because the flag may be down again by the time Bowl
            // returns.
            net.Bowl(() => hits |= net.Path.mIsBowledOutPossible);
            outs[(hits, net.LastOut)] = outs.GetValueOrDefault((hits, net.LastOut)) + 1;
        }

        Assert.DoesNotContain((false, CEI_OUTSTATE.OUTBOWLED), outs);
        // The indexer throws when the key is absent, so at least one of the 300 balls must have
        // bowled him; each such ball must have sounded exactly once in total count.
        Assert.Equal(heard, outs[(true, CEI_OUTSTATE.OUTBOWLED)]);
    }

    /// <summary>
    /// Each case throws the engine into a phase whose usual follow-up may never come. It must find
    /// its own way back to waiting, and then be fit to bowl again.
    /// </summary>
    [Theory]
    [InlineData(CEI_GAMESTATE.BOWLERRUN)]
    [InlineData(CEI_GAMESTATE.INFIELDING)]
    [InlineData(CEI_GAMESTATE.FIELDERPICKUPBALL)]
    [InlineData(CEI_GAMESTATE.FIELDERTHROWBALL)]
    [InlineData(CEI_GAMESTATE.BALLWITHWK)]
    [InlineData(CEI_GAMESTATE.BALLCATCHOUT)]
    [InlineData(CEI_GAMESTATE.BOWLEDOUT)]
    [InlineData(CEI_GAMESTATE.LBWSTATE)]
    [InlineData(CEI_GAMESTATE.UMPIRE_STATE)]
    [InlineData(CEI_GAMESTATE.THIRD_UMPIRE_STATE)]
    public void The_next_ball_comes_even_when_nobody_ends_this_one(CEI_GAMESTATE phase)
    {
        var net = new BowlingNet();
        var isLost = false;
        net.Bowl(() =>
        {
            // Forced only once, at the first callback; doing it each time would hold the engine in
            // the phase and it could never recover.
            if (!isLost)
                net.Engine.setCEIGameState(phase);
            isLost = true;
        });
        net.Until(() => net.Engine.currGameState == CEI_GAMESTATE.WAITFORSTARTBOWLING);
        net.Bowl();
    }

    [Fact]
    public void A_bowler_who_breaks_off_keeps_the_ball_and_the_umpire_calls_it_dead()
    {
        var net = new BowlingNet();
        // The ball is started step by step instead of through Bowl, so that the test regains
        // control during the run-up.
        net.Engine.CEI_GetGamePlayBase()!.ChangeState(GamePlayState.STATE_WAIT_FOR_USER_INPUT);
        net.Controls.BowlingTypeLogic();
        net.Until(() => net.Engine.currGameState == CEI_GAMESTATE.BOWLERRUN);
        net.Engine.isDeadBall = true;
        // Stops at the first state after the run-up, which must already be the umpire's.
        net.Until(() => net.Engine.currGameState != CEI_GAMESTATE.BOWLERRUN);
        Assert.Equal((CEI_GAMESTATE.UMPIRE_STATE, CEI_UMPIRE_GAMESTATES.UMPIRE_DEAD_BALL), (net.Engine.currGameState, net.Engine.umpireInternalState));
    }

    [Fact]
    public void The_hit_ball_flies_as_the_fielders_foresaw()
    {
        var net = new BowlingNet();
        var places = new List<Vector3>();
        net.Bowl(() =>
        {
            if (net.Ball._fieldingOn)
                places.Add(net.Ball.Transform.Position);
            else if (net.Ball.Transform.Position.Z < -11 && net.Path.mIsActualBallStart)
                Hit(net, new Vector3(14, 12, 9));
        });

        // Makes sure that the hit happened and was followed for a while before single places are
        // looked up.
        Assert.True(places.Count > 100);
        for (var sample = 0; sample < net.Ball.m_SimulatedBallPos.Count && net.Ball.m_SimulatedBallTime[sample] < 5; sample++)
        {
            // One place was stored per tick from the hit on, so a time turns into an index: the
            // sample at 2 seconds belongs to places[2 * TicksPerSecond].
            var tick = (int)MathF.Round(net.Ball.m_SimulatedBallTime[sample] * World.TicksPerSecond);
            Assert.InRange(Vector3.Distance(net.Ball.m_SimulatedBallPos[sample], places[tick]), 0, 0.01f);
        }
    }

    /// <summary>Velocities off the bat: hard to either side and behind the stumps.</summary>
    [Theory]
    [InlineData(40, 3, 10)]
    [InlineData(-45, 6, 2)]
    [InlineData(6, 2, -40)]
    public void No_hit_gets_through_the_nets(float x, float y, float z)
    {
        var net = new BowlingNet(mode: GameMode.PRACTICE);
        PracticeNets.Build();
        net.Bowl(() =>
        {
            if (!net.Ball._fieldingOn && net.Ball.Transform.Position.Z < -11 && net.Path.mIsActualBallStart)
                Hit(net, new Vector3(x, y, z));
            // Not an else branch: the place is checked from the very callback in which the ball
            // was struck, if fielding is on by then.
            if (net.Ball._fieldingOn)
            {
                var place = net.Ball.Transform.Position;
                Assert.InRange(place.X, -PracticeNets.LaneWidth / 2, PracticeNets.LaneWidth / 2);
                Assert.InRange(place.Z, PracticeNets.Back, 5);
            }
        });
    }

    /// <summary>
    /// Does by hand what a bat contact leads to: stores the velocity, takes the ball off its
    /// delivery path, marks it as hit and lets the path run its end-of-delivery step. Callers
    /// recognise the hit by _fieldingOn and must not call this again once that is set.
    /// </summary>
    private static void Hit(BowlingNet net, Vector3 force)
    {
        net.Path.SetAfterHitBallForce(force.X, force.Y, force.Z);
        net.Path.DropDelivery();
        net.Ball.triggerBatHit();
        net.Ball.batCollidedStatus = true;
        net.Path.DoAfterBallCrossedLastPoint();
    }
}
