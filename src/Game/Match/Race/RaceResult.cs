namespace Game.Match;

/// <summary>A race is decided as soon as nothing that either side can still do would change it.</summary>
public static class RaceResult
{
    /// <returns>For the player; INNING_COMPLETE while he has to wait for the rival.</returns>
    public static GameResult Of(in RaceInnings own, in RaceInnings rival)
    {
        if (own.IsOver && rival.IsOver)
            return own.Runs > rival.Runs ? GameResult.WON : own.Runs < rival.Runs ? GameResult.LOST : GameResult.TIE;
        if (own.IsOver)
            return own.Runs < rival.Runs ? GameResult.LOST : GameResult.INNING_COMPLETE;
        return rival.IsOver && own.Runs > rival.Runs ? GameResult.WON : GameResult.IN_PROGRESS;
    }
}

/// <summary>One of the two innings, as far as it matters for the result.</summary>
/// <param name="Runs">So far.</param>
/// <param name="IsOver">Its last ball is bowled, or its tenth wicket has fallen.</param>
public readonly record struct RaceInnings(int Runs, bool IsOver);
