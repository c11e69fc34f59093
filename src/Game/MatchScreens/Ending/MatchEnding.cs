using Game.Match;

namespace Game.MatchScreens;

/// <summary>What the scoreboard of a mode does when the match is over.</summary>
public abstract class MatchEnding
{
    /// <summary>The line that tells the result.</summary>
    public abstract string SetResultText(GamePlayBase match, bool isForfeited);

    /// <summary>The player has read the result.</summary>
    public abstract void Leave(GamePlayBase match, MatchScreenRoot root);

    /// <summary>The player gives up; the match is not over yet.</summary>
    public virtual void Forfeit(GamePlayBase match)
    {
    }

    /// <summary>Once, when the result is first shown.</summary>
    public virtual void Book(GamePlayBase match, bool isForfeited)
    {
    }
}
