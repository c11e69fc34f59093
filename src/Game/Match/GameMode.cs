namespace Game.Match;

/// <summary>The mode of the current match and of the screens around it.</summary>
public enum GameMode
{
    NONE,
    LEGEND,
    EVENT,
    OFFLINE,
    SEASON,
    PRACTICE,
    PVP,
    LOBBY,
    PVP_ESPORTS,
    FTUE_LEGEND,
    QUICK_MATCH,
    TOURNAMENTS,
    LIVETOURNAMENT_EVENT,
}

public static class GameModes
{
    /// <summary>Quick matches, tournaments and live tournaments share one way to pick teams and play.</summary>
    public static bool IsQuickMatch(this GameMode mode) =>
        mode is GameMode.QUICK_MATCH or GameMode.TOURNAMENTS or GameMode.LIVETOURNAMENT_EVENT;
}
