namespace Game.Backend;

/// <summary>Whose absence ends a match.</summary>
public enum RealtimeUserType
{
    OPPONENT,
    PLAYER,
    NONE,
}
