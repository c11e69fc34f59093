namespace Game.Data;

/// <summary>How a request for events, or for a board, has ended.</summary>
public enum ResponseTypeEnum
{
    eSuccess,
    eNoEvents,
    eNoInternet,
    eAuthenticationFailed,
    eDataSynkFailed,
    eNotEligibleForLB,
    eServerFailed,
    eEventOver,
    eNoSeason,
    eSeasonOver,
    eEsportsTournamentFinished,
    eNoEsportsTournamentFound,
    eUpcomingEsportsTournament,
}
