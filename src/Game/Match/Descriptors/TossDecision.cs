namespace Game.Match;

/// <summary>What the winner of the toss chose.</summary>
public enum TossDecision
{
    BAT,
    BOWL,
    NONE,
}
