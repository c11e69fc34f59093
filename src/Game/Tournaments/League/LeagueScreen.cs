using Game.Home;
using Game.Match;

namespace Game.Tournaments;

/// <summary>A screen of the offline league. It also waits for the clubs, which stand in the table of the seasons.</summary>
public abstract class LeagueScreen : ModeScreen
{
    protected static OfflineModeProfileData League => OfflineModeProfileData.Instance;

    protected static StaticGameData Tables => StaticGameData.Instance;

    protected static int LevelToChangeTeam => Tables.pGlobalDataInstance._RequiredLevelToChangeOfflineLeagueTeam;

    public override void OnBack() => mUiHome.OnClickHome();

    protected static TeamDataContainer? Club(int id) => Tables.GetTeamInfo(id, GameMode.OFFLINE);

    protected sealed override IEnumerator<Wait> LoadOwnTables() => Need(this, FileDownloadCheckPoint.eBeforeClickSeasonEventTile).GetEnumerator();
}
