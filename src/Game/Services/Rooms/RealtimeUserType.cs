namespace Game.Services;

/// <summary>Whose absence ends a match.</summary>
public enum RealtimeUserType
{
    OPPONENT,
    PLAYER,
    NONE,
}
