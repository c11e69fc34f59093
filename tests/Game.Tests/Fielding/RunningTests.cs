/*
 * Stages throws at either wicket and checks the runs, run-outs, third umpire's verdicts and run
 * buttons that follow. Most tests hand Play a StagedThrow, which takes over the first ball to
 * reach the infielding state, calls the batsmen by a timetable and releases the throw at a set
 * second. Play bowls until that has happened and returns the ball's result. The referral test sets
 * up its own watcher instead, because it leaves the ball before it is finished.
 */
using System.Numerics;
using Framework;
using Game.Engine;
using Game.Fielding;
using Game.Match;
using Game.Tests.Modes;
using static Game.Engine.CoreEngineInterfaceScript;
using static Game.Fielding.RunScript.RunButtonType;

namespace Game.Tests.Fielding;

public sealed class RunningTests : IDisposable
{
    private const float Crease = 12;

    /// <summary>
    /// xUnit builds the class anew for every case, so no case inherits the score or state of
    /// another. Dispose ends the match.
    /// </summary>
    private readonly ModelMatch game = new();

    private CoreEngineInterfaceScript Engine => game.Engine;

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Times are seconds after the hit. In "short on the second" the runs are called at 0.2 and 2.8
    /// and the throw leaves at 3.3. With 1.8 seconds of flight it arrives at about 5.1, before the
    /// second run is made, so one run counts and the striker is out.
    /// </summary>
    [Theory]
    [InlineData("a single", "0.2r", 3, true, 1, null)]
    [InlineData("a two", "0.2r 2.8r", 5, false, 2, null)]
    [InlineData("a three, each from a standing start", "0.2r 4.2r 7.6r", 9.5f, true, 3, null)]
    [InlineData("sent back in time", "0.2r 1.1c", 3, false, 0, null)]
    [InlineData("sent back at once", "0.2r 0.4c", 3, false, 0, null)]
    [InlineData("sent back from the second", "0.2r 2.8r 3.9c", 6, true, 1, null)]
    [InlineData("too far to go back", "0.2r 2.2c", 3, true, 1, null)]
    [InlineData("an early dive, and no run after it", "0.2r 1.9d 4r", 6, true, 1, null)]
    [InlineData("a call as the throw comes in", "3.2r", 1.6f, false, 0, null)]
    [InlineData("short at the bowler's end", "1.5r", 1.8f, true, 0, DismissedBatsman.Striker)]
    [InlineData("short at the keeper's end", "1.5r", 1.8f, false, 0, DismissedBatsman.NonStriker)]
    [InlineData("short on the second", "0.2r 2.8r", 3.3f, false, 1, DismissedBatsman.Striker)]
    [InlineData("before they have crossed", "2.4r", 1.6f, false, 0, DismissedBatsman.Striker)]
    [InlineData("a direct hit before the bowler is back", "0.2r", 0.3f, true, 0, DismissedBatsman.Striker)]
    public void The_card_has_the_runs_completed_and_the_man_who_was_short(string what, string calls, float thrownAt, bool toBowlersEnd, int runs, DismissedBatsman? dismissed)
    {
        var ball = Play(new StagedThrow(calls, thrownAt, toBowlersEnd));

        // The case's name stands on both sides only so that a failure shows it. Who was dismissed
        // is read only when somebody is out.
        Assert.Equal((what, runs, dismissed), (what, ball._Run, ball._Isout ? ball._Dismissed : null));
        Assert.Equal(dismissed != null, ball._Outresult == BatsMan.OutResult.RUNOUT);
    }

    [Fact]
    public void Who_is_sent_back_too_late_is_out_and_his_side_loses_no_run()
    {
        // The throw starts close to the keeper's end and leaves 0.05 seconds after the cancel, so
        // the striker has no time to return. The run he gave up must leave the ball at 0, not
        // below it.
        var ball = Play(new StagedThrow("0.6r 2.05c", 2.1f, toBowlersEnd: false) { From = new Vector3(10, 1, -13) });

        Assert.Equal((true, DismissedBatsman.Striker, 0), (ball._Isout, ball._Dismissed, Engine.getThisBallRuns()));
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(2, 2)]
    [InlineData(3, 2)]
    public void No_run_counts_after_the_winning_one(int needed, int counted)
    {
        // The target is set from the present score. With one needed, the second of the two runs
        // called mustn't count; with three needed, both do.
        var match = game.Playing.pCurrMatchData;
        (match._matchInning, match._TargetScore) = (Inning.SECOND, game.Score.mRun + needed);

        var ball = Play(new StagedThrow("0.2r 2.8r", 5, toBowlersEnd: false));

        Assert.Equal((counted, false), (ball._Run, ball._Isout));
    }

    [Theory]
    [InlineData(3.78f, "", true)]
    [InlineData(3.87f, "", false)]
    [InlineData(3.78f, " 5d", false)]
    public void The_third_umpires_still_picture_shows_what_he_decides(float thrownAt, string dive, bool isOut)
    {
        var striker = Engine.mCoreBattingScript.GetStrikerBatsman();
        Vector3? toe = null;
        var verdicts = new List<TriggerCommentaryType>();
        Engine.myCommentaryDelegate.Add((said, _) =>
        {
            if (said is not (TriggerCommentaryType.THIRD_UMPIRE_OUT or TriggerCommentaryType.THIRD_UMPIRE_NOT_OUT))
                return;
            verdicts.Add(said);
            // Taken at the moment of the verdict, and left null if the wicket isn't shown broken.
            // Reading toe.Value below then throws, so the picture must show the broken wicket too.
            toe = Engine.wicketsObj.IsBatsmanEndBroken ? striker.FindChild("bottom")!.Transform.Position : null;
        });

        var ball = Play(new StagedThrow("0.2r 2.8r" + dive, thrownAt, toBowlersEnd: false));

        Assert.Equal([isOut ? TriggerCommentaryType.THIRD_UMPIRE_OUT : TriggerCommentaryType.THIRD_UMPIRE_NOT_OUT], verdicts);
        // The dispute is over the second run: given out, only the first counts; given not out,
        // both do.
        Assert.Equal((isOut, isOut ? 1 : 2), (ball._Isout, ball._Run));
        // The picture has to agree with the verdict: at Z -11.9 he is short and out, at -12.1 he
        // is in.
        Assert.Equal(isOut, toe!.Value.Z > -Crease);
        Assert.InRange(toe.Value.Y, 0, 0.2f);
        Assert.Null(Engine.coreCameraScriptRef.mainCamera!.Target);
    }

    [Fact]
    public void A_referral_that_is_left_early_hears_no_later_verdict()
    {
        // The same calls and throw as in the case above that is given out, so a verdict is due
        // when the referral is left.
        var staged = new StagedThrow("0.2r 2.8r", 3.78f, toBowlersEnd: false);
        game.Watch = () =>
        {
            staged.Follow(Engine);
            game.Player.IsEnabled = !staged.HasBegun;
        };
        game.Until(() => game.Playing.mCurrGamePlayState == GamePlayState.STATE_THIRD_UMPIRE_DISPLAY);
        game.Playing.ChangeState(GamePlayState.STATE_GET_BOWLER_BATSMAN_READY);
        var balls = game.Card.mSavedBallList.Count;

        // The display reports its end only after play has moved on. That late signal may neither
        // change the state nor save the ball a second time.
        ThirdUmpireDisplay.OnDone.Raise();

        Assert.Equal((GamePlayState.STATE_GET_BOWLER_BATSMAN_READY, balls), (game.Playing.mCurrGamePlayState, game.Card.mSavedBallList.Count));
    }

    [Theory]
    [MemberData(nameof(Throws))]
    public void From_every_side_the_throw_comes_into_the_hands_and_they_reach_the_stumps(int bearing, bool toBowlersEnd)
    {
        var stumps = new Vector3(0, 0, toBowlersEnd ? Pitch.StumpsZ : -Pitch.StumpsZ);
        // The throw starts 35 from the stumps at height 1, turned round them by the bearing. At 0
        // it comes from the side of greater Z, at 90 from square of the pitch.
        var staged = new StagedThrow("2.2r", 2.4f, toBowlersEnd) { From = stumps + Vector3.Transform(new Vector3(0, 1, 35), Transform.Turn(0, bearing, 0)) };
        var (nearestToStumps, snatch) = (float.MaxValue, float.MaxValue);

        var ball = Play(staged, () =>
        {
            var keeper = Engine.mWicketKeeperScript;
            var receiver = keeper.getCurrentFielderObj()!;
            if (staged.Seconds > 1)
                nearestToStumps = MathF.Min(nearestToStumps, Vector3.Distance(receiver.Transform.Position, stumps));
            // Holds the distance on the first tick the ball is in the hand. If it is never taken,
            // the value stays at float.MaxValue and fails the range check below.
            if (Engine.ballPhysicsScriptRef.attachedToWKHand && snatch == float.MaxValue)
                snatch = Vector3.Distance(Engine.GetBallPos().Position, keeper.ThrowIsTakenAt);
        });

        Assert.Equal(BatsMan.OutResult.RUNOUT, ball._Outresult);
        Assert.InRange(snatch, 0, 0.15f);
        // The receiver must come within reach of the stumps, but not stand in them.
        Assert.InRange(nearestToStumps, 0.5f, 1);
    }

    /// <summary>
    /// Seven bearings for each of the two ends make fourteen cases.
    /// </summary>
    public static TheoryData<int, bool> Throws() => [.. from bearing in (int[])[0, 45, 90, 150, -45, -90, -150] from end in (bool[])[false, true] select (bearing, end)];

    [Fact]
    public void Buttons_are_offered_when_they_can_be_used()
    {
        var staged = new StagedThrow("0.2r 2.8r", 4, toBowlersEnd: false);
        var offers = new List<RunScript.RunButtonType>();
        // Only a button being shown is noted; its hiding adds nothing to the list.
        RunScript.OnRunButtonEvent.Add((button, shown) => offers.AddRange(shown ? [button] : []));

        Play(staged);

        // Two runs are called, and each brings the same three offers in turn.
        Assert.Equal([RUN_BUTTON, CANCEL_RUN_BUTTON, DIVE_BUTTON, RUN_BUTTON, CANCEL_RUN_BUTTON, DIVE_BUTTON], offers);
    }

    private BallResultParameterStruct Play(StagedThrow staged, Action? watch = null)
    {
        var scorer = new BoundaryScorer(game);
        game.Watch = () =>
        {
            // Follow comes first, so that the model player is switched off on the very tick the
            // staging begins. Until then he has to bat, as a ball must be hit before it can be
            // staged.
            staged.Follow(Engine);
            game.Player.IsEnabled = !staged.HasBegun;
            scorer.Look();
            watch?.Invoke();
        };
        BallResultParameterStruct ball;
        // A ball that never reaches the infielding state leaves the staged throw unused, so
        // another is bowled. The result returned is that of the ball in which it began.
        do
            ball = game.PlayBall();
        while (!staged.HasBegun);
        return ball;
    }
}
