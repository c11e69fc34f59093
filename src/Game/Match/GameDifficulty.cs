/*
 * Lists difficulty levels; a field left unset reads EASY, not NOT_DEFINED.
 */
namespace Game.Match;

public enum GameDifficulty
{
    EASY,
    MEDIUM,
    HARD,
    NOT_DEFINED,
}
