/*
 * Counts up to four innings from 0, with NONE as 4.
 */
namespace Game.Match;

public enum Inning
{
    FIRST,
    SECOND,
    THIRD,
    FOURTH,
    NONE,
}
