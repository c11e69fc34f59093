namespace Game.Modes;

/// <summary>A match that has batsmen chosen and shows a scoreboard, and is told when those screens are closed.</summary>
public interface IAwaitsScreens
{
    /// <summary>The screen that the match waits for, if any.</summary>
    MatchScreen? AwaitedScreen { get; }

    void BatsmanSelectionOver();

    void ScoreBoardViewOver();
}
