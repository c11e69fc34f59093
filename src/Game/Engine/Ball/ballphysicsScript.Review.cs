using Game.Match;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Engine;

// After a ball on the pad the side that lost out may ask for a review, as long as it has one.
public sealed partial class ballphysicsScript
{
    private readonly Signal OnDrsReviewStateTrigger = new();

    /// <summary>Reviews left to the player's side while it fields, and while it bats.</summary>
    public int FieldingDrsCount { get; private set; }

    public int BattingDrsCount { get; private set; }

    private GamePlayBase? GamePlay => Engine.CEI_GetGamePlayBase();

    /// <summary>A review takes as long as it takes: a player thinks about it, then it is shown.</summary>
    private bool IsReviewed => IsIn(CEI_GAMESTATE.UMPIRE_STATE)
        && Engine.umpireInternalState is >= CEI_UMPIRE_GAMESTATES.UMPIRE_DECISION_CHALLENGE_PHASE and <= CEI_UMPIRE_GAMESTATES.UMPIRE_DRS_REVIEW_CHANGE;

    public void RegisterDrsReviewState(Action callback) => OnDrsReviewStateTrigger.Add(callback);

    public void UnRegisterDrsReviewState(Action callback) => OnDrsReviewStateTrigger.Remove(callback);

    public void CalculateDrsCount()
    {
        if (GamePlay is not IHasReviews match)
            return;
        FieldingDrsCount = match.mDrs_Count_FieldingTeam;
        BattingDrsCount = match.mDrs_Count_BattingTeam;
    }

    private bool OffersReview()
    {
        var wasOnPad = padCollided && !Engine.isNoBall && !Engine.freeHitOn;
        padCollided = false;
        if (!wasOnPad || GamePlay is not IHasReviews || !OnDrsReviewStateTrigger.HasListeners)
            return false;
        CalculateDrsCount();
        return mBallPathController.UserBats
            ? (Engine.lbwOut || Engine.currOutState == CEI_OUTSTATE.LBWOUT) && BattingDrsCount > 0
            : !(Engine.lbwOut && Engine.currOutState != CEI_OUTSTATE.NOTOUT) && FieldingDrsCount > 0;
    }

    private void OfferReview()
    {
        OnDrsReviewStateTrigger.Raise();
        CallUmpire(CEI_UMPIRE_GAMESTATES.UMPIRE_DECISION_CHALLENGE_PHASE);
    }

    /// <summary>The ball is dead, and the umpire has this to signal.</summary>
    public void CallUmpire(CEI_UMPIRE_GAMESTATES verdict)
    {
        Engine.setCEIGameState(CEI_GAMESTATE.UMPIRE_STATE);
        Engine.umpireInternalState = verdict;
    }
}

/// <summary>A match in which an umpire's decision can be challenged.</summary>
public interface IHasReviews
{
    int mDrs_Count_FieldingTeam { get; }

    int mDrs_Count_BattingTeam { get; }

    /// <summary>Gives a review back, or takes one.</summary>
    void UpdateFieldingDrsCount(bool isDrsRetained);

    void UpdateBattingDrsCount(bool isDrsRetained);
}
