namespace Game.Modes;

/// <summary>A match that has batsmen chosen and shows a scoreboard, and is told when those screens are closed.</summary>
public interface IAwaitsScreens
{
    void BatsmanSelectionOver();

    void ScoreBoardViewOver();
}
