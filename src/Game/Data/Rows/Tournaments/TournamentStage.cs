/*
 * Names a tournament's stage; SuperSeries comes last here, though LeagueSuperAndKnockout puts it
 * before the knockout.
 */
namespace Game.Data;

public enum TournamentStage
{
    League,
    KnockOut,
    SuperSeries,
}
