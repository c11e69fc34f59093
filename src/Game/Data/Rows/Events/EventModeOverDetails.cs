/*
 * Pairs an over limit with its power play overs, an array that starts empty, not null.
 */
namespace Game.Data;

public sealed class EventModeOverDetails
{
    public int OverLimit;
    public int[] PowerPlayOvers = [];
}
