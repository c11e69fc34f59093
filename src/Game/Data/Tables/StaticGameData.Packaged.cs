using Framework;
using Game.Economy;
using Game.Match;
using Game.Tournaments;

namespace Game.Data;

/// <summary>The teams, squads and cups of the quick-match modes only come with the game, and are read on the spot.</summary>
public sealed partial class StaticGameData
{
    public List<TournamentConfig> mList_TournamentConfig = [];

    /// <summary>Which balls each kind of bowler bowls in the nets.</summary>
    public PracticeModeData pPracticeModeConfigData =>
        field ??= new PracticeModeData { _PracticeModeDataList = PackagedRows<PracticeModeData.BowlerData>("", "PracticeModeData") };

    public void FetchTournamentQMRelatedData()
    {
        FillGlobalTeamsData();
        FillTournamentSchedulerData();
    }

    public void FillGlobalTeamsData()
    {
        if (mDict_GlobalTeamData.Count == 0)
            mDict_GlobalTeamData = ById(PackagedRows<TeamDataContainer>("Tournaments/TeamsData", "GlobalTeamsInfo"), GameMode.QUICK_MATCH);
    }

    public void FillTournamentSchedulerData()
    {
        if (mList_TournamentConfig.Count == 0)
            mList_TournamentConfig = PackagedRows<TournamentConfig>("Tournaments", "TournamentSchedule");
    }

    /// <summary>Reads the squad that the user's side of a quick match is picked from.</summary>
    public void SetUserGlobalCricketersData(string fileName) => mList_UserGlobalCricketerData = Squad(fileName);

    public void SetOpponentGlobalCricketersData(string fileName) => mList_OpponentGlobalCricketerData = Squad(fileName);

    public void OverrideUserGlobalCricketersData(List<Cricketer> cricketers) => mList_UserGlobalCricketerData = [.. cricketers];

    public List<Cricketer> GetUserGlobalCricketersData() => mList_UserGlobalCricketerData;

    public List<Cricketer> GetOpponentGlobalCricketersData() => mList_OpponentGlobalCricketerData;

    private static List<Cricketer> Squad(string fileName) => PackagedRows<Cricketer>("Tournaments/Rosters", fileName);

    private static List<T> PackagedRows<T>(string folder, string file)
    {
        try
        {
            return [.. JsonHelper.FromJson<T>(PackagedText(folder, file)) ?? []];
        }
        catch (System.Text.Json.JsonException problem)
        {
            Log.Error($"The table {folder}/{file}.json can't be used: {problem.Message}");
            return [];
        }
    }
}
