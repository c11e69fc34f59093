/*
 * Runs the two men who guard the stumps, from the wait before a ball to the replay after it. Tick
 * compares the engine's game state with the last one handled; a change goes once through Enter,
 * which resets, places or sends the men, and then the step for that state runs. After the release
 * that step drives Stumping and UnhitBall; during the fielding it drives the two Receivers, of
 * whom atBowlerEnd picks the one that awaits the throw. Most flags live in the engine and are
 * shared, so ForgetLastBall has to clear them before the next ball.
 */
using System.Numerics;
using Framework.Animation;
using Game.Engine;
using Game.Match;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Fielding;

/// <summary>The keeper, and the bowler when he guards his own stumps: they take the ball, stump and run out.</summary>
public sealed class WicketKeeperScript : Component
{
    // Seconds after the hit until each can go to his stumps; the bowler is still in his follow-through.
    private const float KeeperReacts = 0.15f;
    private const float BowlerReacts = 0.35f;

    /// <summary>How fast hands go through the bails.</summary>
    private const float Sweep = 6;

    /// <summary>
    /// Static, so a callback stays registered beyond the life of one keeper until it is removed by
    /// hand.
    /// </summary>
    private static readonly Signal BallHitStumps = new();

    /// <summary>The end that the ball is thrown to.</summary>
    public bool atKeepersEnd = true;
    /// <summary>
    /// This one decides: AtThrowEnd reads only this flag, and Tick clears atKeepersEnd as long as
    /// it is set.
    /// </summary>
    public bool atBowlerEnd;

    public string currDelivery = "";

    /// <summary>The stumped batsman was out of his ground.</summary>
    public bool makeBatsmanOut;
    public bool dontShowReplay;

    private readonly Receiver keeper = new();
    private readonly Receiver bowler = new();
    private readonly Stumping stumping = new();
    /// <summary>
    /// The last state that Enter has handled, not necessarily the engine's present one.
    /// </summary>
    private CEI_GAMESTATE currentGameState = CEI_GAMESTATE.USER_CONTROL_ON;

    /// <summary>The ways in which he takes a ball.</summary>
    public enum WK_COLLECT_ANIMS
    {
        WK_HIGH_CATCH,
        WK_HIGH_CATCH_L,
        WK_R_SIDE_CATCH,
        WK_L_SIDE_CATCH,
        WK_L_MOVE_CATCH,
        WK_R_MOVE_CATCH,
        WK_LOW_CATCH,
        WK_L_WIDE,
        WK_R_WIDE,
        WK_R_DISLODGE,
        WK_L_DISLODGE,
        WK_STANDANDSTUMP,
        WK_NO_ANIM,
    }

    public bool isSpinBall => Engine.bowlerIdType.Pace() == BowlerPace.Spin;

    /// <summary>
    /// The name alone is enough, even on a no-ball, since the no-ball test belongs only to the
    /// path's verdict. UnhitBall asks about the no-ball first, so such a delivery is still
    /// signalled as a no-ball.
    /// </summary>
    public bool ballIsWide => currDelivery.Contains("Wide", StringComparison.Ordinal) || (Path.GetLastBallWideStatus() && !Engine.isNoBall);

    /// <summary>The delivery has beaten the bat, and there is nothing to appeal for or to signal.</summary>
    public bool HasSeenDotBall => Unhit.IsSpent && !ballIsWide && !stumping.IsUnderWay && !Engine.stumpsDisplacement;

    /// <summary>Somebody is at the throw's end, or will be there before the ball; else the throw goes straight at the stumps.</summary>
    public bool IsThrowEndManned => AtThrowEnd.IsInTimeForThrow;

    /// <summary>Where his hands will be.</summary>
    public Vector3 ThrowIsTakenAt => AtThrowEnd.Spot.TakesAt;

    private CoreEngineInterfaceScript Engine => field ??= World.Current.Scenes.Need<CoreEngineInterfaceScript>();

    private CoreFieldingScript Fielding => Engine.coreFieldingScriptRef;

    private ballphysicsScript Ball => Engine.ballPhysicsScriptRef;

    private BallPathController Path => Ball.mBallPathController;

    private UnhitBall Unhit => field ??= new UnhitBall(Engine);

    private RunOutReplay Replay => field ??= new RunOutReplay(Engine);

    private Receiver AtThrowEnd => atBowlerEnd ? bowler : keeper;

    /// <summary>
    /// Looked up on each use, unlike the helpers cached above, so that a new wicketKeeperId counts
    /// at once. Null while the id fits no fielder.
    /// </summary>
    private SceneObject? KeeperFigure => FigureOf(Engine.wicketKeeperId);

    private Animator? Striker => Engine.mCoreBattingScript.GetStrikerBatsman().GetComponent<Animator>();

    public static void RegisterBallHitSoundCallBack(Action callback) => BallHitStumps.Add(callback);

    public static void UnRegisterBallHitSoundCallBack(Action callback) => BallHitStumps.Remove(callback);

    /// <summary>Who takes the throw.</summary>
    public SceneObject? getCurrentFielderObj() => FigureOf(atBowlerEnd ? Engine.bowlerId : Engine.wicketKeeperId);

    /// <summary>Puts the keeper where he stands for this bowler and this batsman.</summary>
    public void SetKeeperPosition() => KeeperFigure?.Transform.Place(
        new Vector3(Engine.isBatsmanLefty ? -0.5f : 0.5f, Engine.fielderY, DepthFor(Engine.bowlerIdType)), Quaternion.Identity);

    /// <summary>How far back the keeper stands.</summary>
    public static float DepthFor(CEI_BOWLER_TYPE_ID action) => action.Pace() switch
    {
        BowlerPace.Spin => -16.5f,
        BowlerPace.Fast when action != CEI_BOWLER_TYPE_ID.FAST_BOWLER_MIRROR => -22.3f,
        _ => -19.09f,
    };

    /// <summary>Breaks the stumps where the ball is, and everybody hears it.</summary>
    public void playWicketAnim(int kind)
    {
        // A ball in the hand hangs two levels below its holder. Then the bails fly along his
        // sweep, forward and to his left; a loose ball passes on its own velocity instead.
        var ball = Ball.Transform;
        var isBroken = ball.Parent?.Parent is { } holder
            ? Engine.wicketsObj.Dislodge(ball.Position, (holder.Forward - holder.Right) * Sweep)
            : Engine.wicketsObj.Break(ball.Position, Ball.ballRigidBody.Velocity);
        // Set even if nothing broke just now, which keeps HasSeenDotBall false for the rest of
        // this ball; the sound needs a real break.
        Engine.stumpsDisplacement = true;
        if (isBroken)
            BallHitStumps.Raise();
    }

    /// <summary>Stands the striker's stumps up again.</summary>
    public void ResetWicketAtBatsmanEnd() => Engine.wicketsObj.StumpIdel();

    /// <summary>Breaks the striker's stumps without a verdict.</summary>
    public void PlayBowledOutWicketAnimForceFully() => playWicketAnim(0);

    /// <summary>Stumps a batsman who has charged down the pitch.</summary>
    public void PlayStumpinAnimationNew()
    {
        // Try does nothing for a keeper who stands 2.6 or more from his mark, but the striker
        // turns back either way.
        if (KeeperFigure?.GetComponent<Animator>() is { } figure)
            stumping.Try(figure);
        Striker?.SetBool("backtocrease", true);
    }

    public void SendBowlerTowordsStupms()
    {
        // A bowler who is fielding the ball himself can't also wait for it. IsSent lets a second
        // call pass without starting him anew.
        if (!bowler.IsSent && !Fielding.fielderIsBowler)
            bowler.Send(FigureOf(Engine.bowlerId), StumpSpot.For(1, Fielding.ballEndPos), BowlerReacts);
    }

    protected override void Tick()
    {
        // Nothing moves on while paused, not even the state comparison, so a change made meanwhile
        // is entered in the first tick afterwards.
        if (Engine.initialWait || Engine.isPaused || KeeperFigure is not { } figure)
            return;
        atKeepersEnd &= !atBowlerEnd;
        // The new state is stored and entered before the switch, so that the step below already
        // finds everything reset for it.
        if (currentGameState != Engine.currGameState)
            Enter(currentGameState = Engine.currGameState, figure.GetComponent<Animator>());
        var seconds = Clocks.Match.Delta;
        switch (currentGameState)
        {
            // Placed again in every tick of the wait, so he follows a change of bowler or of the
            // batsman's hand; a cinematic may move him freely.
            case CEI_GAMESTATE.WAITFORSTARTBOWLING when !Engine._TimeLineManager._IsInGameCinematic:
                SetKeeperPosition();
                break;
            case CEI_GAMESTATE.BALLRELEASE:
                // Must come before Unhit.Tick: Stump sets its clocks back to zero, so the ball
                // can't be called over while the stumping is still running.
                if (stumping.IsUnderWay)
                    Stump();
                Unhit.Tick(figure.Transform, ballIsWide, seconds);
                break;
            // Relies on the order of the enum: a state put between these two counts as fielding
            // here and in Enter.
            case >= CEI_GAMESTATE.INFIELDING and <= CEI_GAMESTATE.BALLWITHWK:
                GuardStumps(seconds);
                break;
            case CEI_GAMESTATE.THIRD_UMPIRE_STATE:
                Replay.Tick(seconds);
                break;
        }
    }

    /// <summary>
    /// As an unsigned number a negative id becomes huge, −1 for instance 4294967295, so one
    /// comparison rejects both ends of the range.
    /// </summary>
    private SceneObject? FigureOf(int fielder) => (uint)fielder < Fielding.fielders.Length ? Fielding.fielders[fielder] : null;

    private void Enter(CEI_GAMESTATE phase, Animator? figure)
    {
        // Between two fielding states the receivers keep their errands; standing them down there
        // would send them off from the start again.
        if (phase is < CEI_GAMESTATE.INFIELDING or > CEI_GAMESTATE.BALLWITHWK)
        {
            keeper.StandDown();
            bowler.StandDown();
        }
        // Every change ends a running replay, and the third umpire's state then begins a fresh one
        // below.
        Replay.End();
        switch (phase)
        {
            case CEI_GAMESTATE.WAITFORSTARTBOWLING:
                ForgetLastBall();
                Unhit.Reset();
                figure?.Play("Standing_Idle");
                break;
            case CEI_GAMESTATE.BOWLERRUN:
                ForgetLastBall();
                SetKeeperPosition();
                dontShowReplay = false;
                figure?.HasRootMotion = false;
                figure?.Play(isSpinBall ? "crowch_for_spinner" : "crowch_for_faster");
                break;
            case CEI_GAMESTATE.BALLRELEASE:
                Unhit.Reset();
                break;
            case CEI_GAMESTATE.INFIELDING:
                GoToStumps(figure);
                break;
            case CEI_GAMESTATE.THIRD_UMPIRE_STATE:
                Replay.Begin();
                break;
        }
    }

    /// <summary>
    /// Runs both on the wait and on the run-up, so a flag raised between the two doesn't reach the
    /// next delivery.
    /// </summary>
    private void ForgetLastBall()
    {
        (atKeepersEnd, atBowlerEnd, makeBatsmanOut) = (true, false, false);
        Engine.thirdUmpireOn = Engine.ballRotating = Engine.stumpsDisplacement = false;
        Engine.isFour = Engine.isSix = Engine.catchOut = Engine.highInAir = Engine.bowled = Engine.batHitBall = Engine.lbwOut = false;
        stumping.GiveUp();
        foreach (var batsman in Engine.mCoreBattingScript.battingTeam)
            batsman.GetComponent<Animator>()?.SetBool("backtocrease", false);
    }

    private void GoToStumps(Animator? figure)
    {
        // After a boundary no throw will come, so neither man is sent and the keeper just relaxes.
        if (Engine.isFour || Engine.isSix)
        {
            figure?.CrossFade("Standing_Idle", 0.9f);
            return;
        }
        // His spot depends on where the ball will end up, because the throw comes from there and
        // he wants the stumps between.
        if (!keeper.IsSent && !Fielding.fielderIsWicketKeeper)
            keeper.Send(KeeperFigure, StumpSpot.For(-1, Fielding.ballEndPos), KeeperReacts);
        SendBowlerTowordsStupms();
    }

    private void GuardStumps(float seconds)
    {
        keeper.Tick(Ball.Transform, seconds);
        bowler.Tick(Ball.Transform, seconds);
        // Both men have moved by now, whatever the throw does. The rest is only for a throw in its
        // last moments that isn't going straight at the stumps, and it is repeated each tick until
        // the ball arrives.
        if (!Ball.throwOn || Ball.directHit || Ball.ThrowArrivesIn > Receiver.PlainTakeLeads)
            return;
        Engine.mRunScript.StopNextRun();
        AtThrowEnd.AwaitThrow(Ball.ThrowArrivesIn, Engine.mRunScript.IsRunOutOn);
    }

    private void Stump()
    {
        Unhit.Wait();
        if (!stumping.Tick())
            return;
        playWicketAnim(0);
        // On a no-ball or a free hit the bails still come off, but no verdict follows and
        // makeBatsmanOut stays as it was.
        if (Engine.isNoBall || Engine.freeHitOn)
            return;
        // The comparison only fills makeBatsmanOut; the stumping is reported to the ball module
        // below whichever way it goes.
        makeBatsmanOut = Engine.mRunScript.GroundMadeAtThrowEnd >= GamePlayData.Instance._GamePlayParams._WicketKeeperEndSafeZ;
        Engine.fielderId = Engine.wicketKeeperId;
        Engine.mCoreBallModule.setOutStatus(true, CEI_OUTSTATE.STUMPINGOUT);
    }
}
