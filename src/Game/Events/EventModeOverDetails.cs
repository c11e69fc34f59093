/*
 * Pairs a match length in overs with its powerplay overs.
 */
namespace Game.Events;

public sealed class EventModeOverDetails
{
    public int OverLimit;
    public int[] PowerPlayOvers = [];
}
