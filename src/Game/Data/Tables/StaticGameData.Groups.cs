/*
 * Gives each checkpoint of the table catalogue a pair of methods: one passes it to Reader.Fetch,
 * the other asks Reader.IsFetched about it. The rows arrive through the lambdas in Tables, so the
 * lists and holders of a group keep their initial values until then. Only the launch pair does
 * more, as it also loads the batting tuning.
 */
namespace Game.Data;

/// <summary>
/// The tables are read in groups, each before the part of the game that needs it: start the group, then wait
/// until it is ready. The launch group comes first.
/// </summary>
public sealed partial class StaticGameData
{
    public void FetchInitiaLaunchData()
    {
        // A restart of the game asks again, but what is tuned from afar holds for the whole run.
        if (!FetchInitiaLaunchDataSuccess())
            LoadBattingShotOutputHolderData();
        // Comes after the check above: once the group counts as fetched, the tuning is no longer
        // loaded.
        Reader.Fetch(FileDownloadCheckPoint.eGameLaunchCheckPoint);
    }

    public bool FetchInitiaLaunchDataSuccess() => Reader.IsFetched(FileDownloadCheckPoint.eGameLaunchCheckPoint);

    public void FetchEventRelatedData() => Reader.Fetch(FileDownloadCheckPoint.eEventModeCheckPoint);

    public bool FetchEventRelatedDataSuccess() => Reader.IsFetched(FileDownloadCheckPoint.eEventModeCheckPoint);

    /// <summary>
    /// The sets of legendary matches are not in this group but in that of
    /// FetchBeforeAnyModeClickRelatedData.
    /// </summary>
    public void FetchLegendaryRelatedData() => Reader.Fetch(FileDownloadCheckPoint.eLegendaryModeCheckPoint);

    public bool FetchLegendaryRelatedDataSuccess() => Reader.IsFetched(FileDownloadCheckPoint.eLegendaryModeCheckPoint);

    public void FetchBallphysicsRelatedData() => Reader.Fetch(FileDownloadCheckPoint.eBallPhysicsCheckPoint);

    public bool FetchBallphysicsDataSuccess() => Reader.IsFetched(FileDownloadCheckPoint.eBallPhysicsCheckPoint);

    public void FetchPvPRelatedData() => Reader.Fetch(FileDownloadCheckPoint.ePvpModeCheckpoint);

    public bool FetchPvPRelatedDataSuccess() => Reader.IsFetched(FileDownloadCheckPoint.ePvpModeCheckpoint);

    /// <summary>
    /// Brings the social store and the social challenges. The lobby's global data and teams belong
    /// to eBeforeAnyModeClickCheckPoint.
    /// </summary>
    public void FetchLobbyRelatedData() => Reader.Fetch(FileDownloadCheckPoint.eLobbyModeCheckpoint);

    public bool FetchLobbyRelatedDataSuccess() => Reader.IsFetched(FileDownloadCheckPoint.eLobbyModeCheckpoint);

    public void FetchPvpEsportsRelatedData() => Reader.Fetch(FileDownloadCheckPoint.ePvpEsportsModeCheckpoint);

    public bool FetchPvpEsportsRelatedDataSuccess() => Reader.IsFetched(FileDownloadCheckPoint.ePvpEsportsModeCheckpoint);

    public void FetchBeforeAnyModeClickRelatedData() => Reader.Fetch(FileDownloadCheckPoint.eBeforeAnyModeClickCheckPoint);

    public bool FetchBeforeAnyModeClickRelatedDataSuccess() => Reader.IsFetched(FileDownloadCheckPoint.eBeforeAnyModeClickCheckPoint);

    /// <summary>
    /// Brings the season's teams and fixtures, while SeasonModeOverDetail comes with the group
    /// before any mode click.
    /// </summary>
    public void FetchBeforeClickSeasonEventTileRelatedData() => Reader.Fetch(FileDownloadCheckPoint.eBeforeClickSeasonEventTile);

    public bool FetchBeforeClickSeasonEventTileRelatedDataSuccess() => Reader.IsFetched(FileDownloadCheckPoint.eBeforeClickSeasonEventTile);

    public void FetchBeforeClickPvpLobbyTileRelatedData() => Reader.Fetch(FileDownloadCheckPoint.eBeforeClickPvpLobbyTile);

    public bool FetchBeforeClickPvpLobbyTileRelatedDataSuccess() => Reader.IsFetched(FileDownloadCheckPoint.eBeforeClickPvpLobbyTile);

    /// <summary>
    /// Covers both HomeAdWatch tables, the rewards and the sets.
    /// </summary>
    public void FetchBeforeClickRewardVideoTileRelatedData() => Reader.Fetch(FileDownloadCheckPoint.eBeforeVideoRewardClick);

    public bool FetchBeforeClickRewardVideoTileRelatedDataSuccess() => Reader.IsFetched(FileDownloadCheckPoint.eBeforeVideoRewardClick);
}
