/*
 * Takes a catch through its stages, with a null stage for no catch in progress. Begin starts the
 * attempt from a finished CatchPlan; Tick runs it until the interception is done, then Decide
 * picks the outcome, sets the match flags and starts the clip. A catch that counts stays in the
 * hand while he celebrates, one off a no-ball or free hit goes on to returnThrow, and a spilt one
 * goes to ground fielding once the catcher has stopped fumbling.
 */
using System.Numerics;
using Game.Engine;
using Game.Match;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Fielding;

/// <summary>A catch from the hit on: the catcher gets under it, and holds it, spills it, or holds it in vain.</summary>
internal sealed class CatchPlay(CoreFieldingScript field, CoreEngineInterfaceScript engine, GroundFielding ground, ReturnThrow returnThrow)
{
    /// <summary>So much of every attempt is seen, however far he had to run.</summary>
    public const float SecondsToSetHimself = 0.5f;

    /// <summary>From the end of his fumbling until he has the ball again.</summary>
    private const float SecondsToRecover = 0.55f;

    /// <summary>How a spilt ball leaves the hands, as the catcher sees it.</summary>
    private static readonly Vector3 Spill = new(0.5f, 2.2f, 2.6f);

    private static readonly string[] Celebrations = ["celebration_type_01", "celebration_type_02", "cheer01", "celebration_bowling"];

    private readonly Interception interception = new();
    private CatchPlan plan;
    private CatchStage? stage;
    /// <summary>
    /// Where and when the spilt ball is fetched. Drop fills it in, and it holds good only while
    /// stage is DROP.
    /// </summary>
    private Meeting loose;
    private bool hasCelebrated;

    /// <summary>Who has caught the batsman out.</summary>
    public Fielder? Hero => stage == CatchStage.SUCCESS ? plan.Catcher : null;

    private BallPathController Path => engine.ballPhysicsScriptRef.mBallPathController;

    public void Reset() => stage = null;

    public void Begin(in CatchPlan how)
    {
        (plan, stage, hasCelebrated) = (how, CatchStage.ATTEMPT, false);
        var state = plan.Kind.StateOf(CatchStage.ATTEMPT);
        var take = new Interception.Take(
            state, plan.Catcher.Animator.States.Find(state).Clip.Seconds, SecondsToSetHimself, plan.Catcher.HandsIn(plan.Kind), plan.Yaw, plan.Kind.IsOnTheRun);
        interception.Begin(plan.Catcher, take, plan.Hands, plan.Seconds);
    }

    public void Tick(float seconds, Vector3 ball)
    {
        // SUCCESS_THROW has no case here, because returnThrow has taken over by then.
        switch (stage)
        {
            case CatchStage.ATTEMPT when interception.Tick(seconds, ball):
                Decide();
                break;
            case CatchStage.SUCCESS:
                Celebrate(seconds);
                break;
            case CatchStage.DROP when !plan.Catcher.IsBusy:
                stage = null;
                // loose.Time runs on the same clock as fieldingTimeCounter, so the difference is
                // the time left: due at 4.0 with the counter at 3.6 leaves 0.4, plus this tick.
                // The last argument lies beyond the ball as he sees it: from z 50 with the ball at
                // z 53 it is z 56.
                ground.Begin(plan.Catcher, FieldingAnim.FIELDINGANIM_GROUND_COLLECT, loose.Place, loose.Time - field.fieldingTimeCounter + seconds, 2 * loose.Place - plan.Catcher.Place);
                break;
        }
    }

    /// <summary>Whether it sticks. While the player bowls, that is up to him.</summary>
    public bool GetUserCatchDecision()
    {
        var profile = ProfileManager.Instance;
        if (engine.isReplayOn)
            return true;
        if (profile.mCurrPlayingMatchData?._currentGamePlayMode == GamePlayMode.BOWLING)
            return field.UserCatchDecision;
        // Read before Decide overwrites the flag with the outcome. It comes ahead of the dive
        // rule, so a drop settled earlier spills even a dive.
        if (Path.mIsCatchDrop)
            return false;
        if (plan.Kind.IsDive)
            return true;
        var odds = StaticGameData.Instance.pGlobalDataInstance;
        var dropsUpTo = (profile.mCurrGameMode == GameMode.LEGEND ? profile.GetGameDifficultyForLegendaryMode() : profile.GetGameDifficulty(profile.mCurrGameMode)) switch
        {
            GameDifficulty.EASY => odds._CatchDropProbabilityForEasy,
            GameDifficulty.MEDIUM => odds._CatchDropProbabilityForMedium,
            _ => odds._CatchDropProbabilityForHard,
        };
        // A draw equal to the limit is still a drop: with 20, a 20 is spilt and a 21 is held.
        return RandomSource.Play.Range(0, 101) > dropsUpTo;
    }

    private void Decide()
    {
        field.UserCatchDecision = GetUserCatchDecision();
        // Off a no-ball or a free hit he holds the ball but the batsman isn't out, so it is thrown
        // in.
        var outcome = !field.UserCatchDecision ? CatchStage.DROP : engine.isNoBall || engine.freeHitOn ? CatchStage.SUCCESS_THROW : CatchStage.SUCCESS;
        stage = outcome;
        // The stage's number is added to the kind's id, so changing the values of CatchStage
        // changes the animation ids.
        field.currentCatchAnimId = (int)plan.Kind.Id + (int)outcome;
        // Also true for a ball that was held but doesn't count.
        Path.mIsCatchDrop = outcome != CatchStage.SUCCESS;
        Path.Hud.ResetManualCatchUi();
        // Has to come before Drop, which reads the animator's Seconds to time the recovery.
        plan.Catcher.Act(plan.Kind.StateOf(outcome));
        if (outcome == CatchStage.SUCCESS)
        {
            Hold();
            return;
        }
        field.ballCanBeCaught = false;
        if (outcome == CatchStage.DROP)
            Drop();
        else
            returnThrow.Begin(plan.Catcher, plan.Catcher.Markers.GetBallJointObject());
    }

    private void Hold()
    {
        plan.Catcher.Attention.lookObj = null;
        field.attachObj = plan.Catcher.Markers.GetBonePositionObject();
        field.attachBall = field.ballFielded = true;
        // A replay sets the out again too; only the commentary and the change of striker are left
        // to live play.
        engine.setCEIGameState(CEI_GAMESTATE.BALLCATCHOUT);
        (engine.currOutState, engine.catchOut) = (CEI_OUTSTATE.OUTCATCH, true);
        if (!engine.isReplayOn)
            engine.AskForCommentary(TriggerCommentaryType.OUT_CAUGHT);
        if (!engine.isReplayOn && engine.mCoreBattingScript.GetStrikerBatsman() is { } striker)
            field.CheckForStrikerChangeWhenCatch(striker.Transform.Position);
    }

    private void Celebrate(float seconds)
    {
        var animator = plan.Catcher.Animator;
        if (animator.State == plan.Kind.StateOf(CatchStage.SUCCESS) && animator.NormalizedTime < 1)
        {
            var clip = animator.States.Find(animator.State).Clip;
            // Once set it stays set. In a clip of 2 seconds, 0.6 of the way is 1.2 seconds in, so
            // a toss at 1.1 has happened.
            field.throwBallInAir |= animator.NormalizedTime * clip.Seconds >= clip.SecondsOf("toss");
        }
        else if (!hasCelebrated)
        {
            // Without hasCelebrated a new celebration would start every tick, since the animator
            // has left the catching state by now.
            hasCelebrated = field.throwBallInAir = true;
            plan.Catcher.Act(World.Current.ShowRandom.Pick(Celebrations));
        }
        plan.Catcher.Stand(Turf.Striker, seconds);
    }

    /// <summary>The ball bursts out of his hands; he fetches it from where it will be when he has got over that.</summary>
    private void Drop()
    {
        var ball = engine.ballPhysicsScriptRef;
        // A copy is run ahead to find the resting point of the chase, while the real ball gets the
        // same velocity. At yaw 90 Spill turns into (2.6, 2.2, −0.5).
        var spilt = new BallMotion(ball.Transform.Position, Turf.Turned(Spill, plan.Yaw), engine.dampFactor);
        ball.LetGo(spilt.Velocity);
        // Cut to whole ticks, and loose.Time is built from the same count so that place and time
        // agree: 1.75 seconds at 50 ticks a second would be 87 steps.
        var steps = (int)((plan.Catcher.Animator.Seconds + SecondsToRecover) * World.TicksPerSecond);
        for (var step = 0; step < steps; step++)
            spilt.Step(World.TickSeconds, BallMotion.Gravity);
        loose = new Meeting(spilt.Position, field.fieldingTimeCounter + steps * World.TickSeconds, WasOnTheFull: false, IsAtRope: false);
        (field.ballEndPos, field.timeRequiredToField) = (Turf.Under(loose.Place), loose.Time);
        engine.AskForCommentary(TriggerCommentaryType.DROP_CATCH);
    }
}
