namespace Game.Data;

/// <summary>The family of tournaments that the player is in.</summary>
public enum TournamentMode
{
    NONE,
    NORMAL,
    PREMIER,
}
