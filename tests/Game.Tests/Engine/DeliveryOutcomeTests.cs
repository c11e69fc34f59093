/*
 * Steps single deliveries through a BowlingNet and breaks into them at chosen moments. CallForBall
 * only asks for a ball, so a test then uses Until to run ticks until a flag or game state shows
 * the phase it needs, while Bowl plays a delivery through. The test next changes something in
 * mid-flight, lets more ticks pass and compares what the engine, the path or the profile holds.
 * Each test makes its own net, so no ball carries over from one case to another.
 */
using System.Numerics;
using Framework;
using Framework.Input;
using Game.Data;
using Game.Engine;
using Game.Match;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Tests.Engine;

/// <summary>Balls that are broken off, shown again or taught, and what the computer's bowler does over time.</summary>
public class DeliveryOutcomeTests
{
    [Fact]
    public void An_appeal_that_a_restart_cuts_short_is_not_answered_later()
    {
        var net = new BowlingNet();
        net.CallForBall();
        net.Until(() => net.Path.mIsActualBallStart);
        // Set by hand, so that the appeal comes whatever line this ball takes.
        net.Ball.mIsLbwOutForAI = true;
        net.Until(() => net.Engine.currGameState == CEI_GAMESTATE.LBWSTATE);
        net.Ball.resetBallToWait();

        // Five seconds give an answer still pending from the broken-off appeal time to arrive; it
        // would show as another game state or as an out.
        net.World.Tick(5 * World.TicksPerSecond);
        Assert.Equal((CEI_GAMESTATE.WAITFORSTARTBOWLING, CEI_OUTSTATE.NOTOUT), (net.Engine.currGameState, net.Engine.currOutState));
    }

    [Fact]
    public void The_replay_of_a_ball_that_was_let_go_leaves_the_batsman_at_his_crease_and_is_no_second_ball()
    {
        var net = new BowlingNet();
        net.Bowl();
        // Both values are read after the real ball is over, so a difference further down can only
        // come from the replay.
        var stood = net.Path.GetCurrentBatsmanObj().Transform.Position;
        var bowled = ProfileManager.Instance.GetNCountOfBowler(net.Bowler._CricketerId);

        net.Engine.isReplayOn = true;
        net.Ball.setStartBowlingStatus(true);
        net.Until(() => net.Path.mIsActualBallStart);
        // The flag has to be seen up first; without the wait before this one, it would still be
        // down and this wait would end before the replayed ball had flown.
        net.Until(() => !net.Path.mIsActualBallStart);
        net.World.Tick(World.TicksPerSecond);

        Assert.Equal(stood, net.Path.GetCurrentBatsmanObj().Transform.Position);
        Assert.Equal(bowled, ProfileManager.Instance.GetNCountOfBowler(net.Bowler._CricketerId));
    }

    /// <summary>
    /// A swipe must be longer than 40 units: from x 900 to 940 is refused, to 941 is taken.
    /// </summary>
    [Theory]
    [InlineData(40, false)]
    [InlineData(41, true)]
    public void A_swipe_becomes_a_shot_in_the_tick_in_which_it_ends(float length, bool counts)
    {
        var net = new BowlingNet();
        net.CallForBall();
        net.Until(() => net.Path.mIsActualBallStart);
        net.World.Input.MovePointer(new Vector2(900, 500));
        net.World.Input.Press(Key.MouseLeft);
        // This tick lets the press register at x 900; the move and the release then share the next
        // tick, which must already yield the shot.
        net.World.Tick();
        net.World.Input.MovePointer(new Vector2(900 + length, 500));
        net.World.Input.Release(Key.MouseLeft);
        net.World.Tick();
        Assert.Equal(counts, net.Path.mInputTackenSuccess);
    }

    /// <summary>
    /// The swipe goes across by the given amount and 100 down. The first step refuses even a
    /// straight one, the second takes 0 but not -100 across, and with eNone the slanted one counts
    /// although a region has been set.
    /// </summary>
    [Theory]
    [InlineData(FTUEType.eMoveBatsmanInfo, 0, false)]
    [InlineData(FTUEType.eSpineBallSwipeShotInfo, -100, false)]
    [InlineData(FTUEType.eSpineBallSwipeShotInfo, 0, true)]
    [InlineData(FTUEType.eNone, -100, true)]
    public void The_tutorial_starts_its_ball_itself_and_takes_only_the_swipe_that_it_teaches(FTUEType step, float across, bool counts)
    {
        var net = new BowlingNet(mode: GameMode.FTUE_LEGEND);
        var tutorial = new Tutorial();
        net.Path.Hud = tutorial;
        net.Controls.SetFtueBallData(2, aIsForcedShot: true);
        net.CallForBall();
        net.Until(() => tutorial.Ready != null);
        Assert.Equal((2, CEI_GAMESTATE.WAITFORSTARTBOWLING), (tutorial.Ready, net.Engine.currGameState));

        net.Controls.GetGamePlayBase()!.StartBowling();
        net.Until(() => net.Path.mIsActualBallStart);
        net.Path.SetFtueType(step);
        net.Path.SetSwipeDataForFtue(aReqdRegionToSwipe: 1, 80, 100);
        Assert.Equal(counts, net.Path.TakeSwipe(new Vector2(across, -100)));
    }

    /// <summary>
    /// No ball is actually bowled here: each call only draws a quality. Of 2000 draws, 820 to 980
    /// must be Perfect, which is 41 to 49 percent.
    /// </summary>
    [Theory]
    [InlineData(GameMode.QUICK_MATCH, 1)]
    [InlineData(GameMode.LOBBY, 0)]
    public void The_computer_oversteps_once_in_a_spell_and_never_against_another_player(GameMode mode, int noBalls)
    {
        var net = new BowlingNet(mode: mode);
        var qualities = new List<eBowlingSelectionType>();
        for (var ball = 0; ball < 2000; ball++)
        {
            net.CallForBall();
            qualities.Add(net.Controls.currSpeedSelectionType);
        }
        Assert.Equal(noBalls, qualities.Count(quality => quality == eBowlingSelectionType.NoBall));
        Assert.InRange(qualities.Count(quality => quality == eBowlingSelectionType.Perfect), 820, 980);
    }

    private sealed class Tutorial : IEngineHud
    {
        /// <summary>
        /// Stays null until the engine announces a ball, so that index 0 could be told from no
        /// announcement.
        /// </summary>
        public int? Ready { get; private set; }

        public void OnStartAction(int aBallIndex, bool aIsForceShot, bool aIsOnlyAdjustNotThrow) => Ready = aBallIndex;
    }
}
