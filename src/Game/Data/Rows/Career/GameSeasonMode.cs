/*
 * Tells the kinds of season apart; an unset field reads as CLASSIC_SEASON, since NONE is 2.
 */
namespace Game.Data;

public enum GameSeasonMode
{
    CLASSIC_SEASON,
    TIME_TRAVEL_SEASON,
    NONE,
}
