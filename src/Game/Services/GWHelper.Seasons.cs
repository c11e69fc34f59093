/*
 * Asks the backend for seasons, their boards and halls of fame, and the player's status in them.
 * GetSeason chooses among four requests of the same form; the others pass straight through For to
 * GWManager. SeasonProfileId alone waits first, as a task of this component.
 */
using Game.Backend;

namespace Game.Services;

public enum GWSeasonType
{
    PAST,
    RUNNING,
    FUTURE,
    ALL,
}

/// <content>Seasons of play against others.</content>
public sealed partial class GWHelper
{
    private const float SecondsBeforeProfileId = 4;

    public void GetSeason(GWSeasonType eType, uint startLimit, uint endlimit, string? tag, GWUser? user = null)
    {
        // The four requests share one signature, so the limits are passed for a running season
        // too. A value outside the enum gives null, and then nothing is asked.
        Action<GWUser, uint, uint, string?>? fetch = eType switch
        {
            GWSeasonType.PAST => GWManager.FetchPastSeason,
            GWSeasonType.RUNNING => GWManager.FetchRunningSeason,
            GWSeasonType.FUTURE => GWManager.FetchFutureSeason,
            GWSeasonType.ALL => GWManager.FetchAllSeason,
            _ => null,
        };
        For(user, player => fetch?.Invoke(player, startLimit, endlimit, tag));
    }

    public void GetSeasonDetail(string seasonId, string? tag, GWUser? user = null) => For(user, player => GWManager.FetchSeasonDetail(player, seasonId, tag));

    public void GetSeasonUserStatus(string seasonId, GWUser? user, string? tag) => For(user, player => GWManager.FetchUserStatus(seasonId, player, tag));

    public void GetSeasonHOF(string seasonId, GWUser? user, string? tag) => For(user, player => GWManager.FetchHOF(seasonId, player, tag));

    public void GetAllSeasonHOF(string seasonId, GWUser? user, int limit, int lbLimit, string? tag) =>
        For(user, player => GWManager.FetchAllHOF(seasonId, player, limit, lbLimit, tag));

    public void GetLeaderBoard(string seasonId, int top, int endlimit, string? tag, GWUser? user = null) =>
        For(user, player => GWManager.FetchSeasonLeaderBoard(player, seasonId, top, endlimit, tag));

    /// <summary>
    /// Returns at once; the request follows after SecondsBeforeProfileId.
    /// </summary>
    public void SeasonProfileId(GWUser? user, bool raiseEvent, string? tag) => StartTask(AskForProfileId(user, raiseEvent, tag));

    private IEnumerator<Wait> AskForProfileId(GWUser? user, bool raiseEvent, string? tag)
    {
        yield return Wait.Seconds(SecondsBeforeProfileId, Clocks.Screen);
        // The player is looked up after the wait: with no user given, it is whoever is signed in
        // by then, and if nobody is, nothing is asked.
        For(user, player => GWManager.SeasonProfileId(player, raiseEvent, tag));
    }
}
