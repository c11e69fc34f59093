using Game.Engine;
using Game.Match;

namespace Game.Data;

/// <summary>Tables that only come with the game, and are read on the spot: quick-match teams, squads and cups, the nets, the tutorials.</summary>
public sealed partial class StaticGameData
{
    public List<TournamentConfig> mList_TournamentConfig = [];

    /// <summary>Which balls each kind of bowler bowls in the nets.</summary>
    public PracticeModeData pPracticeModeConfigData =>
        field ??= new PracticeModeData { _PracticeModeDataList = Reader.PackagedRows<PracticeModeData.BowlerData>("", "PracticeModeData") };

    /// <summary>The balls of a new player's first match.</summary>
    public FtueParams _FTUEParam =>
        field ??= new FtueParams { _List_FTUE_Delivery = Reader.PackagedRows<FtueParams.Data>("", "FtueParams") };

    public EventSpecificFTUE _EventSpecificFTUE => field ??= FirstOf(Reader.PackagedRows<EventSpecificFTUE>("", "EventSpecificFTUE"));

    public IReadOnlyList<Sponsor> Sponsors => field ??= Reader.PackagedRows<Sponsor>("", "Sponsors");

    public IReadOnlyList<Achievement> Achievements => field ??= Reader.PackagedRows<Achievement>("", "Achievements");

    private List<OfflineModeFixtureData> OfflineFixtures => field ??= Reader.PackagedRows<OfflineModeFixtureData>("", "OfflineModeFixtures");

    /// <summary>A match of the offline league. Those past the end of the table are played like its last.</summary>
    public OfflineModeFixtureData GetOfflineModeFixtureDataAtIndex(int index) =>
        OfflineFixtures.ElementAtOrDefault(index) ?? OfflineFixtures.LastOrDefault() ?? new();

    public void FetchTournamentQMRelatedData()
    {
        FillGlobalTeamsData();
        FillTournamentSchedulerData();
    }

    public void FillGlobalTeamsData()
    {
        if (mDict_GlobalTeamData.Count == 0)
            mDict_GlobalTeamData = ById(Reader.PackagedRows<TeamDataContainer>("Tournaments/TeamsData", "GlobalTeamsInfo"), GameMode.QUICK_MATCH);
    }

    public void FillTournamentSchedulerData()
    {
        if (mList_TournamentConfig.Count == 0)
            mList_TournamentConfig = Reader.PackagedRows<TournamentConfig>("Tournaments", "TournamentSchedule");
    }

    /// <summary>Reads the squad that the user's side of a quick match is picked from.</summary>
    public void SetUserGlobalCricketersData(string fileName) => mList_UserGlobalCricketerData = Squad(fileName);

    public void SetOpponentGlobalCricketersData(string fileName) => mList_OpponentGlobalCricketerData = Squad(fileName);

    public void OverrideUserGlobalCricketersData(List<Cricketer> cricketers) => mList_UserGlobalCricketerData = [.. cricketers];

    public List<Cricketer> GetUserGlobalCricketersData() => mList_UserGlobalCricketerData;

    public List<Cricketer> GetOpponentGlobalCricketersData() => mList_OpponentGlobalCricketerData;

    private List<Cricketer> Squad(string fileName) => Reader.PackagedRows<Cricketer>("Tournaments/Rosters", fileName);
}
