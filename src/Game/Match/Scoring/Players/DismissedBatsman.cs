namespace Game.Match;

/// <summary>Which of the two at the wicket is out.</summary>
public enum DismissedBatsman
{
    /// <summary>The striker; in a run-out the one whom the runs completed and the end of the pitch point to.</summary>
    AsTheyRan,
    Striker,
    NonStriker,
}
