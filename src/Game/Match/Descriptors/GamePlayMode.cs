namespace Game.Match;

/// <summary>What the user does in a match, or in one innings of it.</summary>
public enum GamePlayMode
{
    BATTING,
    BOWLING,
    BOTH,
}
