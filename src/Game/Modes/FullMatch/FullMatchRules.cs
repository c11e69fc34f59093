namespace Game.Modes;

/// <summary>The rules of a match that can be resumed: the player's bowler is noted, and every over is saved.</summary>
public abstract class FullMatchRules(int aStateId, GamePlayFullMatch match) : MatchRules(aStateId, match, RuleSwitches.FullMatch)
{
    protected override void BallIsScored(in BallVerdict ball)
    {
        if (PlayerBats)
            return;
        if (match.mScoreCard.GetCurrentOverTotalBall() == 1)
            match.SetBowlerIndex();
        if (ball.NeedsBowler)
            match.Slot.IsOverFinished = true;
    }

    protected override void BallStands(in BallVerdict ball)
    {
        match.pHasPlayerPlayedInGame = true;
        if (ball.NeedsBowler)
            match.SaveMatch();
    }
}
