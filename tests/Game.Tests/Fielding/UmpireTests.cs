/*
 * Checks what the umpire signals after a decision, what state play is in afterwards, and that
 * bowlers keep clear of him in their run-up. The model player is switched off for every test, so
 * no ball is batted by him meanwhile. Most tests set the engine's fields to describe a ball and
 * then call Signals. That hands over the decision, runs the world until the umpire is done and
 * returns his gestures in order as one string.
 */
using Framework;
using Framework.Animation;
using Framework.Input;
using Game.Engine;
using Game.Match;
using Game.Tests.Modes;
using static Game.Engine.CoreEngineInterfaceScript;
using static Game.Engine.CoreEngineInterfaceScript.CEI_GAMESTATE;
using static Game.Engine.CoreEngineInterfaceScript.CEI_UMPIRE_GAMESTATES;

namespace Game.Tests.Fielding;

public sealed class UmpireTests : IDisposable
{
    private readonly ModelMatch game = new();

    public UmpireTests() => game.Player.IsEnabled = false;

    private CoreEngineInterfaceScript Engine => game.Engine;

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Signals are listed in the order given, parted by spaces: a no-ball hit for six brings three,
    /// "noball", "Freehit" and "six".
    /// </summary>
    [Theory]
    [InlineData(UMPIRE_OUT, CEI_RUNSTATE.NORUN, "out", WAITFORSTARTBOWLING)]
    [InlineData(UMPIRE_NOT_OUT, CEI_RUNSTATE.NORUN, "notout", WAITFORSTARTBOWLING)]
    [InlineData(UMPIRE_WIDEBALL, CEI_RUNSTATE.NORUN, "wideball", WAITFORSTARTBOWLING)]
    [InlineData(UMPIRE_DEAD_BALL, CEI_RUNSTATE.NORUN, "dead_ball_gesture_V2", WAITFORSTARTBOWLING)]
    [InlineData(UMPIRE_LEGBYE, CEI_RUNSTATE.NORUN, "legbye", WAITFORSTARTBOWLING)]
    [InlineData(UMPIRE_FOUR, CEI_RUNSTATE.FOURRUNS, "four", USER_CONTROL_ON)]
    [InlineData(UMPIRE_NOBALL, CEI_RUNSTATE.ONERUN, "noball Freehit", USER_CONTROL_ON)]
    [InlineData(UMPIRE_NOBALL, CEI_RUNSTATE.SIXRUNS, "noball Freehit six", USER_CONTROL_ON)]
    [InlineData(UMPIRE_DRS_REVIEW_CHANGE, CEI_RUNSTATE.NORUN, "Drs_Review_Change dead_ball_gesture_V2", WAITFORSTARTBOWLING)]
    public void A_decision_is_signalled_once_and_play_goes_on(CEI_UMPIRE_GAMESTATES decision, CEI_RUNSTATE runs, string signals, CEI_GAMESTATE then)
    {
        Engine.currRunState = runs;

        Assert.Equal(signals, Signals(decision));
        Assert.Equal(then, Engine.currGameState);
        // Of these cases, just those with four or six runs go on to a replay.
        Assert.Equal(runs is CEI_RUNSTATE.FOURRUNS or CEI_RUNSTATE.SIXRUNS, Engine.isReplayOn);
    }

    [Fact]
    public void No_bowler_runs_through_him_from_either_side()
    {
        var (bowler, umpire) = (Engine.mCoreBowlingScript.bowlerObj!.GetComponent<Animator>()!, Engine.umpireScriptRef.umpireObj!.Transform);
        // The run-ups are started only after the opening cinematic is over.
        game.Until(() => !Engine._TimeLineManager._IsInGameCinematic);
        // Each bowler type is tried twice, over and round the wicket.
        foreach (var (type, isRound) in Enum.GetValues<CEI_BOWLER_TYPE_ID>().SelectMany(type => new[] { (type, false), (type, true) }))
        {
            (Engine.bowlerIdType, Engine.bowlerSideChange) = (type, isRound);
            Engine.mCoreBowlingScript.setBowlingSideInTrigger();
            // With root motion on, the clip itself carries the bowler forward, so the positions
            // measured are those of the real run-up.
            bowler.HasRootMotion = true;
            bowler.Play(RunUp.Of(type, isRound).Clip, startTime: 0);
            // He has 12 seconds to reach the stumps. If he doesn't, the loop ends with his Z still
            // above Pitch.StumpsZ and the range check after it fails.
            for (var tick = 0; tick < 12 * World.TicksPerSecond && bowler.Transform.Position.Z > Pitch.StumpsZ; tick++)
            {
                game.World.Tick();
                Assert.True((bowler.Transform.Position - umpire.Position).Length() > 0.5f, $"{type}, round the wicket: {isRound}");
            }
            Assert.InRange(bowler.Transform.Position.Z, 0, Pitch.StumpsZ);
        }
    }

    /// <summary>
    /// A no-ball saves the batsman from other dismissals but not from a run-out. So "out" comes
    /// first, the no-ball and free hit follow, and the out state must survive them.
    /// </summary>
    [Fact]
    public void A_run_out_stands_on_a_no_ball_which_is_signalled_after_it()
    {
        (Engine.isNoBall, Engine.currOutState) = (true, CEI_OUTSTATE.OUTRUNOUT);

        Assert.Equal("out noball Freehit", Signals(UMPIRE_OUT));
        Assert.Equal(CEI_OUTSTATE.OUTRUNOUT, Engine.currOutState);
    }

    [Fact]
    public void Where_no_free_hit_follows_a_no_ball_none_is_signalled()
    {
        // Offline mode stands here for a match without free hits: the six is still signalled, but
        // "Freehit" drops out between the two.
        Engine.ballPhysicsScriptRef.mBallPathController.mGameMode = GameMode.OFFLINE;
        Engine.currRunState = CEI_RUNSTATE.SIXRUNS;

        Assert.Equal("noball six", Signals(UMPIRE_NOBALL));
    }

    [Fact]
    public void A_wide_is_called_after_the_appeal_for_it_is_turned_down()
    {
        // The appeal is refused first and the wide is called second, which also has to turn the
        // run state into a wide.
        Engine.mWicketKeeperScript.currDelivery = "WideLegSide";

        Assert.Equal("notout wideball", Signals(UMPIRE_NOT_OUT));
        Assert.Equal(CEI_RUNSTATE.RUNSTATE_WIDE, Engine.currRunState);
    }

    [Theory]
    [InlineData(Key.MouseLeft)]
    [InlineData(Key.Enter)]
    public void The_press_that_cuts_a_signal_short_is_known_until_it_is_let_go(Key key)
    {
        Engine.ballPhysicsScriptRef.CallUmpire(UMPIRE_SIX);
        game.World.Tick(5);
        game.World.Input.Press(key);
        game.World.Tick(5);
        // The signal is skipped, yet the press still counts as held. Whoever reads replayKeyDownOn
        // can tell this old press from a new one until the key is let go.
        Assert.Equal((USER_CONTROL_ON, true), (Engine.currGameState, Engine.replayKeyDownOn));

        game.World.Input.Release(key);
        game.World.Tick(2);
        Assert.False(Engine.replayKeyDownOn);
    }

    private string Signals(CEI_UMPIRE_GAMESTATES decision)
    {
        var umpire = Engine.umpireScriptRef.umpireObj!.GetComponent<Animator>()!;
        var seen = new List<string>();
        // A state that lasts many ticks is noted once, and "alert" is left out as no signal:
        // alert, out, out, alert gives "out". The watcher is set before the call so that the first
        // gesture isn't missed.
        game.Watch = () => seen.AddRange(umpire.State == "alert" || umpire.State == seen.LastOrDefault() ? [] : [umpire.State]);
        Engine.ballPhysicsScriptRef.CallUmpire(decision);
        game.Until(() => Engine.currGameState != UMPIRE_STATE);
        // The umpire must have finished by himself; a phase ended by its time limit fails the test
        // even if the signals were right.
        Assert.Null(Engine.ballPhysicsScriptRef.PhaseThatTimedOut);
        return string.Join(' ', seen);
    }
}
