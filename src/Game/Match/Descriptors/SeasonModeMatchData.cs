/*
 * Describes a two-innings match whose teams are looked up under GameMode.SEASON.
 */
namespace Game.Match;

public sealed class SeasonModeMatchData() : TwoInningsMatchData(GameMode.SEASON);
