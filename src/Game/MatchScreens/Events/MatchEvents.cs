using Game.Match;

namespace Game.MatchScreens;

/// <summary>What the screens of a mode tell the analytics.</summary>
public abstract class MatchEvents
{
    public virtual void Toss(TwoInningsMatchData match, bool hasWon, TossDecision decision)
    {
    }

    /// <summary>The player was asked whether he gives up, and doesn't.</summary>
    public void PlaysOn(MatchReport report)
    {
        Answer(report);
        Details(report);
    }

    public virtual void Ended(MatchReport report)
    {
        if (report.IsForfeited)
            Answer(report);
        End(report);
        Details(report);
    }

    protected static string DifficultyOf(GameMode mode) => ProfileManager.Instance.GetGameDifficulty(mode).ToString();

    protected abstract void Answer(MatchReport report);

    protected abstract void End(MatchReport report);

    protected virtual void Details(MatchReport report)
    {
    }
}
