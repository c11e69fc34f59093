namespace Game.App.Content;

/// <summary>The groups of content files that are fetched together, each before the part of the game that reads them.</summary>
public enum FileDownloadCheckPoint
{
    eBeforeLaunchCheckPoint,
    eGameLaunchCheckPoint,
    eEventModeCheckPoint,
    eLegendaryModeCheckPoint,
    eBallPhysicsCheckPoint,
    ePvpModeCheckpoint,
    eLobbyModeCheckpoint,
    eSeasonCheckPoint,
    eBeforeAnyModeClickCheckPoint,
    eBeforeClickSeasonEventTile,
    eBeforeClickPvpLobbyTile,
    eBeforeVideoRewardClick,
    ePvpEsportsModeCheckpoint,
}
