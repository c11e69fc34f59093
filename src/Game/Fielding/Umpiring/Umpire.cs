/*
 * Drives both umpires through a delivery: they watch the ball, step out of its way while it is
 * fielded, and return to their places. In the umpire phase Tick hands over to Decide, which shows
 * the engine's umpireInternalState as a signal, waits for the clip or a skip key, and then calls
 * MoveOn once. MoveOn either writes a follow-up decision, which the next tick shows in the same
 * way, or gives play back. So one ball can bring several signals in a row: a no-ball hit for four,
 * where free hits are given, runs through UMPIRE_NOBALL, UMPIRE_FREEHIT and UMPIRE_FOUR.
 * SetUmpireModel has to come first, as Tick does nothing without the main figure.
 */
using System.Numerics;
using Framework.Animation;
using Game.Engine;
using Game.Presentation.CutScenes;
using static Game.Engine.CoreEngineInterfaceScript;
using static Game.Engine.CoreEngineInterfaceScript.CEI_BOWLER_TYPE_ID;
using static Game.Engine.CoreEngineInterfaceScript.CEI_UMPIRE_GAMESTATES;

namespace Game.Fielding;

/// <summary>The two umpires. The one at the bowler's end signals each decision once, and then play goes on; the player may cut him short.</summary>
public sealed class Umpire : Component
{
    private const float SignalEnds = 0.95f;
    private const float LegUmpireFaces = 96;

    private static readonly Vector3 SquareLeg = new(-20, 0, -13.64f);

    /// <summary>The signal for a review has been given: now it can be shown.</summary>
    public readonly Signal OnDrsReviewState = new();

    public SceneObject? umpireObj;
    public SceneObject? legUmpireObj;

    private Animator? figure;
    private Animator? legFigure;
    private StepAside[] steps = [];
    private bool wasInField;
    /// <summary>
    /// The decision now on show, or null outside the umpire phase. Decide compares it with the
    /// engine's to notice a new one.
    /// </summary>
    private CEI_UMPIRE_GAMESTATES? signalled;
    /// <summary>
    /// Keeps MoveOn to one call for each shown decision; Show clears it.
    /// </summary>
    private bool hasMovedOn;

    /// <summary>The decision that is shown has come out of a review.</summary>
    private bool OnceReviewed;

    private CoreEngineInterfaceScript Engine => field ??= World.Current.Scenes.Need<CoreEngineInterfaceScript>();

    private WicketKeeperScript Keeper => Engine.mWicketKeeperScript;

    private BallPathController Path => Engine.ballPhysicsScriptRef.mBallPathController;

    /// <summary>He stands back for the spinners who come in across him.</summary>
    private float umpireZ => Engine.bowlerIdType switch
    {
        OFF_SPINNER_LEFTY_1 or OFF_SPINNER_LEFTY_2 or LEG_SPINNER_LEFTY_1 => 19,
        OFF_SPINNER_1 or OFF_SPINNER_2 or LEG_SPINNER_2 when Engine.bowlerSideChange => 19,
        _ => 17,
    };

    public void SetUmpireModel(SceneObject main, SceneObject leg)
    {
        (umpireObj, legUmpireObj) = (main, leg);
        (figure, legFigure) = (main.GetComponent<Animator>(), leg.GetComponent<Animator>());
        // A model without an Animator gets no StepAside, so there may be fewer than two.
        steps = [.. new[] { figure, legFigure }.OfType<Animator>().Select(static umpire => new StepAside(umpire))];
        TakePlaces();
    }

    public void RegisterDrsReviewCheck(Action callback) => OnDrsReviewState.Add(callback);

    public void UnRegisterDrsReviewCheck(Action callback) => OnDrsReviewState.Remove(callback);

    /// <summary>The match has the say again.</summary>
    public void setUserControl()
    {
        Engine.mCoreBattingScript.SetMirror(assignDefaultPosToBatsman: true);
        Engine.setCEIGameState(CEI_GAMESTATE.USER_CONTROL_ON);
    }

    protected override void Tick()
    {
        if (Engine.initialWait || Engine.isPaused || figure == null)
            return;
        // This can only clear the flag: a skip that MoveOn's caller recorded lasts as long as one
        // of the skip keys stays down.
        if (Engine.replayKeyDownOn)
            Engine.replayKeyDownOn = Array.Exists(SkipKeys.All, static key => World.Current.Input.IsHeld(key));
        var phase = Engine.currGameState;
        // Both ends of the range count; in other phases null takes his eyes off the ball.
        figure.Watched = phase is >= CEI_GAMESTATE.BALLRELEASE and <= CEI_GAMESTATE.BALLWITHWK ? Engine.GetBallPos() : null;
        legFigure?.Watched = figure.Watched;
        KeepOutOfTheWay(isInField: phase is >= CEI_GAMESTATE.INFIELDING and <= CEI_GAMESTATE.BALLWITHWK);
        if (phase == CEI_GAMESTATE.UMPIRE_STATE)
        {
            Decide(figure);
            return;
        }
        if (signalled != null)
            figure.Play(UmpireSignal.AtEase);
        // Forgetting the signal lets the same decision be shown afresh on a later ball, such as
        // two fours running.
        signalled = null;
        if (phase == CEI_GAMESTATE.BOWLERRUN)
            (Engine.umpireInternalState, OnceReviewed) = (UMPIRE_DEFAULT, false);
        // This runs on every tick of these phases, so a change of bowler or of his side still
        // moves the umpire between z 17 and 19.
        if (phase == CEI_GAMESTATE.BOWLERRUN || (phase == CEI_GAMESTATE.WAITFORSTARTBOWLING && !Engine._TimeLineManager._IsInGameCinematic))
            TakePlaces();
    }

    private void KeepOutOfTheWay(bool isInField)
    {
        // The picture cuts as the ball is over, and finds them where they belong.
        if (wasInField && !isInField)
            TakePlaces();
        foreach (var step in steps)
        {
            // Begin belongs to the first tick in the field alone, and Tick follows it at once in
            // that same pass.
            if (isInField && !wasInField)
                step.Begin(Engine.coreFieldingScriptRef);
            if (isInField)
                step.Tick(Clocks.Match.Delta);
        }
        // Updated only after the loop, so that every figure sees the same change of phase.
        wasInField = isInField;
    }

    /// <summary>
    /// Both objects must be set. SetUmpireModel sets them before it calls this, and Tick gets here
    /// only once a figure is known.
    /// </summary>
    private void TakePlaces()
    {
        umpireObj!.Transform.Place(new Vector3(0, 0, umpireZ), Transform.Turn(0, 180, 0));
        legUmpireObj!.Transform.Place(SquareLeg, Transform.Turn(0, LegUmpireFaces, 0));
        figure?.Play(UmpireSignal.AtEase);
        legFigure?.Play(UmpireSignal.AtEase);
    }

    /// <summary>
    /// The tick that finds a new decision only starts its clip; the clip's progress is read from
    /// the next tick on, so the old clip's time can't end the new signal.
    /// </summary>
    private void Decide(Animator umpire)
    {
        var decision = Engine.umpireInternalState;
        if (signalled != decision)
        {
            Show(decision, umpire);
            return;
        }
        var isSkipped = SkipKeys.WentDown;
        // This goes by the order of the enum: decisions from UMPIRE_DRS_REVIEW upwards wait for a
        // running cinematic, and not even a skip key cuts that short.
        var waitsForScene = decision >= UMPIRE_DRS_REVIEW && Engine._TimeLineManager._IsInGameCinematic;
        // UMPIRE_DECISION_CHALLENGE_PHASE is never left from here; it lasts until
        // umpireInternalState or the phase is changed elsewhere.
        if (hasMovedOn || waitsForScene || decision == UMPIRE_DECISION_CHALLENGE_PHASE || !(isSkipped || umpire.NormalizedTime >= SignalEnds))
            return;
        hasMovedOn = true;
        Engine.replayKeyDownOn = isSkipped;
        SkipKeys.SceneIsOver();
        MoveOn(decision);
    }

    private void Show(CEI_UMPIRE_GAMESTATES decision, Animator umpire)
    {
        (signalled, hasMovedOn) = (decision, false);
        // Stays set through the decisions that follow the review, until MoveOn uses it for an out
        // or the next run-up clears it.
        OnceReviewed |= decision == UMPIRE_DRS_REVIEW;
        Path.SetEnableStatusForNoBallLengthObj(false);
        var signal = UmpireSignal.Of(decision);
        umpire.Play(signal.Clip, startTime: 0);
        var isReferral = decision == UMPIRE_THIRD_UMPIRE;
        // A referral off a no-ball is signalled without words.
        if (signal.Words is { } words && !(isReferral && Engine.isNoBall))
            Engine.AskForCommentary(words, isReferral ? 6 : 0);
    }

    private void MoveOn(CEI_UMPIRE_GAMESTATES decision)
    {
        // The order of the cases counts, as the guarded ones must come before the general ones. An
        // out that is neither a run-out off a no-ball nor reviewed falls through to the default.
        switch (decision)
        {
            case UMPIRE_OUT when Engine.isNoBall && Engine.currOutState == CEI_OUTSTATE.OUTRUNOUT:
                Engine.umpireInternalState = UMPIRE_NOBALL;
                break;
            case UMPIRE_OUT when OnceReviewed:
                // Read before the next line clears it: the keeper's flag holds back the replay for
                // this one dismissal only.
                Engine.isReplayOn |= !Keeper.dontShowReplay;
                OnceReviewed = Keeper.dontShowReplay = false;
                setUserControl();
                break;
            case UMPIRE_FOUR or UMPIRE_SIX:
                Engine.isReplayOn = true;
                Engine.AskForCommentary(TriggerCommentaryType.REPLAY_BOUNDARY, decision == UMPIRE_FOUR ? 4 : 6);
                setUserControl();
                break;
            case UMPIRE_THIRD_UMPIRE:
                Engine.setCEIGameState(CEI_GAMESTATE.THIRD_UMPIRE_STATE);
                break;
            // A no-ball becomes a free hit first, and only the free hit then goes on to the
            // boundary or back to play.
            case UMPIRE_NOBALL when Path.Rules.GivesFreeHits:
                Engine.umpireInternalState = UMPIRE_FREEHIT;
                break;
            // The guard covers both decisions, so a boundary off a no-ball still gets its own
            // signal.
            case UMPIRE_NOBALL or UMPIRE_FREEHIT when Engine.currRunState is CEI_RUNSTATE.FOURRUNS or CEI_RUNSTATE.SIXRUNS:
                Engine.umpireInternalState = Engine.currRunState == CEI_RUNSTATE.FOURRUNS ? UMPIRE_FOUR : UMPIRE_SIX;
                break;
            case UMPIRE_NOBALL or UMPIRE_FREEHIT:
                setUserControl();
                break;
            // The wide follows as a signal of its own; its run state is set only once that has
            // been shown.
            case UMPIRE_NOT_OUT when Keeper.ballIsWide:
                Engine.umpireInternalState = UMPIRE_WIDEBALL;
                break;
            case UMPIRE_WIDEBALL:
                Engine.currRunState = CEI_RUNSTATE.RUNSTATE_WIDE;
                Engine.ballPhysicsScriptRef.resetBallToWait();
                break;
            case UMPIRE_DRS_REVIEW:
                // Nothing is decided here: the review signal stays up until a listener or other
                // code sets the next decision.
                OnDrsReviewState.Raise();
                break;
            case UMPIRE_DRS_REVIEW_CHANGE:
                // After a changed decision, an LBW in currOutState leads on to the out signal and
                // anything else to not out.
                Engine.umpireInternalState = Engine.currOutState == CEI_OUTSTATE.LBWOUT ? UMPIRE_OUT : UMPIRE_DRS_NOT_OUT;
                break;
            default:
                Engine.ballPhysicsScriptRef.resetBallToWait();
                break;
        }
    }
}
