/*
 * Runs a leg-before appeal from the players' gestures to the umpire's verdict and the offer of a
 * review. Make starts the appeal, Decide has to be called with the passing seconds until the
 * umpire has thought long enough, and OfferReview comes after the verdict. The state is shared
 * with the engine, whose currOutState and lbwOut carry the verdict from Decide to OfferReview.
 * lbwTriggered covers the waiting only, while padCollided outlives it so that the verdict can
 * still be challenged.
 */
using Framework.Animation;
using static Game.Engine.ballphysicsScript;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Engine;

/// <summary>A ball on the pad: the appeal, two seconds later what the umpire makes of it, and a review for the side that lost out, as long as it has one.</summary>
internal sealed class LbwAppeal(ballphysicsScript ball)
{
    private const float UmpireThinksFor = 2;

    /// <summary>The ball hit the pad in this delivery: its verdict may be reviewed.</summary>
    private bool padCollided;
    private float umpireLbwTimer;

    public Signal OnDrsReviewStateTrigger { get; } = new();

    /// <summary>The umpire is thinking about it.</summary>
    public bool lbwTriggered { get; private set; }

    public eUmpireDecisionBeforeReview FirstCall { get; private set; }

    private CoreEngineInterfaceScript Engine => ball.Engine;

    public void ReadyForDelivery() => padCollided = false;

    /// <summary>
    /// Leaves padCollided alone, because Decide passes through here before its verdict and
    /// OfferReview still needs to know of the appeal.
    /// </summary>
    public void Drop() => (lbwTriggered, umpireLbwTimer) = (false, 0);

    public void Make()
    {
        if (Engine.mCoreBowlingScript.bowlerObj is { } bowler)
        {
            bowler.Transform.Rotation = Transform.Turn(0, 180, 0);
            bowler.GetComponent<Animator>()?.Play("bowlerAppeal");
        }
        ball.Fielding.PlayLBWAppealAnim();
        // A replay repeats the gestures only; going on would start the umpire's clock and change
        // the game state.
        if (Engine.isReplayOn)
            return;
        padCollided = lbwTriggered = true;
        Engine.bIsDrsResultGiven = false;
        Engine.AskForCommentary(TriggerCommentaryType.APPEAL_LBW_OUT);
        Engine.setCEIGameState(CEI_GAMESTATE.LBWSTATE);
    }

    public void Decide(float seconds)
    {
        if (!lbwTriggered)
            return;
        umpireLbwTimer += seconds;
        if (umpireLbwTimer <= UmpireThinksFor)
            return;
        // Stops the clock before anything is decided, so one appeal gets one verdict.
        Drop();
        if (ball.noLbwAppeal || Engine.isReplayOn)
        {
            ball.EndWithReplay();
            return;
        }
        Engine.setCEIGameState(CEI_GAMESTATE.UMPIRE_STATE);
        Engine.currOutState = CEI_OUTSTATE.NOTOUT;
        // On a free hit neither branch runs: the batsman stays NOTOUT and umpireInternalState
        // keeps the value it had.
        if (Engine.isNoBall)
            Engine.umpireInternalState = CEI_UMPIRE_GAMESTATES.UMPIRE_NOBALL;
        else if (!Engine.freeHitOn)
            Call(isOut: ball.willhitStumps);
    }

    /// <summary>Once for an appeal.</summary>
    /// <returns>False when there is nothing to review, or no review left.</returns>
    public bool OfferReview()
    {
        var wasOnPad = padCollided && !Engine.isNoBall && !Engine.freeHitOn;
        // Cleared ahead of the checks, so a second call for the same appeal returns false whatever
        // the first one answered.
        padCollided = false;
        if (!wasOnPad || Engine.CEI_GetGamePlayBase() is not IHasReviews || !OnDrsReviewStateTrigger.HasListeners)
            return false;
        ball.CalculateDrsCount();
        // A batting player may challenge only an out, a fielding one only a verdict that is not
        // out. After an LBWOUT with one batting review left, the batting player is asked; with
        // none left, or if he is fielding, he is not.
        var mayAsk = ball.mBallPathController.UserBats
            ? (Engine.lbwOut || Engine.currOutState == CEI_OUTSTATE.LBWOUT) && ball.BattingDrsCount > 0
            : !(Engine.lbwOut && Engine.currOutState != CEI_OUTSTATE.NOTOUT) && ball.FieldingDrsCount > 0;
        if (!mayAsk)
            return false;
        OnDrsReviewStateTrigger.Raise();
        ball.CallUmpire(CEI_UMPIRE_GAMESTATES.UMPIRE_DECISION_CHALLENGE_PHASE);
        return true;
    }

    private void Call(bool isOut)
    {
        // Not out leaves currOutState at the NOTOUT that Decide has just written, and does not
        // touch lbwOut.
        if (isOut)
            (Engine.currOutState, Engine.lbwOut) = (CEI_OUTSTATE.LBWOUT, true);
        else
            ball.lbwTest = true;
        Engine.umpireInternalState = isOut ? CEI_UMPIRE_GAMESTATES.UMPIRE_OUT : CEI_UMPIRE_GAMESTATES.UMPIRE_NOT_OUT;
        FirstCall = isOut ? eUmpireDecisionBeforeReview.Out : eUmpireDecisionBeforeReview.NotOut;
        Engine.AskForCommentary(isOut ? TriggerCommentaryType.UMPIRE_LBW_OUT : TriggerCommentaryType.UMPIRE_LBW_NOTOUT);
    }
}
