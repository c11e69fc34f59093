using Game.Match;

namespace Game.Modes;

/// <summary>What a legendary match adds to the rules: its revives, the count of defeats that eases it, the star's milestones.</summary>
public sealed class StateApplyGameRule(int aStateId, GamePlayLegendaryMode aGamePlay) : MatchRules(aStateId, aGamePlay, RuleSwitches.Legendary)
{
    private readonly StarMilestones milestones = new();

    protected override int RunsBroughtAlong => aGamePlay.mLegendaryMatchData._RavloStartScore;

    protected override bool IsReviveStillOpen => aGamePlay.Star.mIsOut && HasReviveLeft;

    private static ProfileManager Player => ProfileManager.Instance;

    private bool HasReviveLeft => Player.mUserData.pReviveCount < aGamePlay._MaxReviveCnt;

    protected override bool MayRevive(int cricketerId) => HasReviveLeft;

    protected override void CountRevive(int cricketerId) => Player.AddReviveCount(1);

    // The wicket is saved at once: a game that ends at the offer of a revive comes back to that offer.
    protected override void BallIsScored(in BallVerdict ball)
    {
        if (ball.Result != GameResult.LOST)
            return;
        aGamePlay.SaveMatch();
        Player.SetReAttemptCountForLegendaryMode(Player.GetReAttemptCountForLegendaryMode() + 1);
    }

    protected override void BallStands(in BallVerdict ball)
    {
        if (!ball.GoesOn)
            return;
        if (ball.NeedsBowler)
            aGamePlay.SaveMatch();
        var runs = RunsBroughtAlong + aGamePlay.Star.mRun;
        if (milestones.After(runs - aGamePlay.mScoreCard.mCurrBallResultParameter.BatRuns, runs) is { } news)
            aGamePlay.pGameManagerRef.mGamePlayEventBroadCasting.BroadCastEvent(news);
    }

    protected override void BookResult(GameResult result)
    {
        if (result == GameResult.LOST && aGamePlay.Star.mIsOut)
            aGamePlay.loseReason = HasReviveLeft ? GamePlayBase.LOSE_REASON_GIVE_UP : GamePlayBase.LOSE_REASON_NO_REVIVE_LEFT;
        LegendaryBooking.Book(aGamePlay, isWon: result == GameResult.WON);
        if (result != GameResult.WON)
            return;
        Player.SetReAttemptCountForLegendaryMode(0);
        Player.SetGameDifficultyForLegendaryMode(GameDifficulty.NOT_DEFINED);
    }
}
