namespace Game.Match;

/// <summary>How the match stands for the user.</summary>
public enum GameResult
{
    IN_PROGRESS,
    WON,
    LOST,
    SUPER_OVER,
    TIE,
    INNING_COMPLETE,
    Non,
}
