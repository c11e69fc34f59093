/*
 * Says which rounds a cup goes through; TournamentConfig.Format holds it.
 */
namespace Game.Data;

public enum TournamentFormat
{
    League,
    KnockOut,
    LeagueAndKnockuot,
    LeagueSuperAndKnockout,
}
