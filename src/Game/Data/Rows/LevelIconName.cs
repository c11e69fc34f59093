/*
 * Numbered by position, from ROOKIE at 0, the default, to TITAN at 7.
 */
namespace Game.Data;

public enum LevelIconName
{
    ROOKIE,
    SEASONED,
    PROFESSIONAL,
    CHAMPION,
    MASTER,
    LEGEND,
    GODLIKE,
    TITAN,
}
