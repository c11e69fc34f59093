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
        Fetch(FileDownloadCheckPoint.eGameLaunchCheckPoint);
    }

    public bool FetchInitiaLaunchDataSuccess() => IsFetched(FileDownloadCheckPoint.eGameLaunchCheckPoint);

    public void FetchEventRelatedData() => Fetch(FileDownloadCheckPoint.eEventModeCheckPoint);

    public bool FetchEventRelatedDataSuccess() => IsFetched(FileDownloadCheckPoint.eEventModeCheckPoint);

    public void FetchLegendaryRelatedData() => Fetch(FileDownloadCheckPoint.eLegendaryModeCheckPoint);

    public bool FetchLegendaryRelatedDataSuccess() => IsFetched(FileDownloadCheckPoint.eLegendaryModeCheckPoint);

    public void FetchBallphysicsRelatedData() => Fetch(FileDownloadCheckPoint.eBallPhysicsCheckPoint);

    public bool FetchBallphysicsDataSuccess() => IsFetched(FileDownloadCheckPoint.eBallPhysicsCheckPoint);

    public void FetchPvPRelatedData() => Fetch(FileDownloadCheckPoint.ePvpModeCheckpoint);

    public bool FetchPvPRelatedDataSuccess() => IsFetched(FileDownloadCheckPoint.ePvpModeCheckpoint);

    public void FetchLobbyRelatedData() => Fetch(FileDownloadCheckPoint.eLobbyModeCheckpoint);

    public bool FetchLobbyRelatedDataSuccess() => IsFetched(FileDownloadCheckPoint.eLobbyModeCheckpoint);

    public void FetchPvpEsportsRelatedData() => Fetch(FileDownloadCheckPoint.ePvpEsportsModeCheckpoint);

    public bool FetchPvpEsportsRelatedDataSuccess() => IsFetched(FileDownloadCheckPoint.ePvpEsportsModeCheckpoint);

    public void FetchBeforeAnyModeClickRelatedData() => Fetch(FileDownloadCheckPoint.eBeforeAnyModeClickCheckPoint);

    public bool FetchBeforeAnyModeClickRelatedDataSuccess() => IsFetched(FileDownloadCheckPoint.eBeforeAnyModeClickCheckPoint);

    public void FetchBeforeClickSeasonEventTileRelatedData() => Fetch(FileDownloadCheckPoint.eBeforeClickSeasonEventTile);

    public bool FetchBeforeClickSeasonEventTileRelatedDataSuccess() => IsFetched(FileDownloadCheckPoint.eBeforeClickSeasonEventTile);

    public void FetchBeforeClickPvpLobbyTileRelatedData() => Fetch(FileDownloadCheckPoint.eBeforeClickPvpLobbyTile);

    public bool FetchBeforeClickPvpLobbyTileRelatedDataSuccess() => IsFetched(FileDownloadCheckPoint.eBeforeClickPvpLobbyTile);

    public void FetchBeforeClickRewardVideoTileRelatedData() => Fetch(FileDownloadCheckPoint.eBeforeVideoRewardClick);

    public bool FetchBeforeClickRewardVideoTileRelatedDataSuccess() => IsFetched(FileDownloadCheckPoint.eBeforeVideoRewardClick);
}
