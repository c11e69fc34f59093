namespace Game.Data;

/// <summary>An eleven that the player has put together, by card.</summary>
public sealed class AccountEleven
{
    public int[]? Cricketers;
}
