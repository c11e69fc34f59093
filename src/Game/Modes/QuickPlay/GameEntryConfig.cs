using Game.Match;
using static Game.Data.OfflineModeProfileData;

namespace Game.Modes;

/// <summary>Makes a quick match, new or resumed, the one that the match scene plays next.</summary>
public static class GameEntryConfig
{
    public const string QuickMatchSlot = "QM";
    public const string LiveTournamentSlot = "LiveQM";

    /// <summary>A match that belongs to no series has this place in it.</summary>
    public const int QuickMatchIndex = 1001;

    private const int Eleven = 11;

    /// <summary>A ground without floodlights has no scene for the night.</summary>
    private static readonly Dictionary<StadiumName, (string Day, string? Night)> Grounds = new()
    {
        [StadiumName.Tarnwick] = ("Tarnwick_stadium", "Tarnwick_stadium_Night"),
        [StadiumName.Newzealand] = ("Newzealand_Stadium", null),
        [StadiumName.SouthAfrica] = ("SouthAfrica_Stadium", null),
        [StadiumName.Riverside] = ("Riverside", "Riverside_Night"),
        [StadiumName.Dunes] = ("Dunes_Stadium", "Dunes_Stadium_Night"),
    };

    /// <summary>The teams that the star may join, each with the key that says he has.</summary>
    private static readonly Dictionary<int, string> StarsTeams = new() { [2] = "KEY_QM_RAVLO_ADDED", [55] = "KEY_QM_RAVLO_ADDED_FOR_LEAGUE" };

    /// <summary>The elevens are places in the squads. A new match begins with the first eleven of each.</summary>
    public static void SetGameEntryConfig(
        bool isNewGame,
        GameMode gameMode,
        GamePlayMode gamePlayMode,
        ProfileDataFor profileDataFor,
        string seasonId,
        int userTeamId,
        int opponentTeamId,
        int overs,
        int matchIndex,
        StadiumName stadiumName,
        StadiumMode stadiumMode,
        int[]? userPlayingXIIndices = null,
        int[]? oppPlayingXIIndices = null)
    {
        var data = StaticGameData.Instance;
        var slot = new MatchSlot(profileDataFor, seasonId);
        data.FillGlobalTeamsData();
        data.SetUserGlobalCricketersData(Pick(userTeamId, gameMode, isPlayers: true, isNewGame ? null : userPlayingXIIndices)._SquadFileName);
        data.SetOpponentGlobalCricketersData(Pick(opponentTeamId, gameMode, isPlayers: false, isNewGame ? null : oppPlayingXIIndices)._SquadFileName);
        if (isNewGame)
            Begin(slot, matchIndex);
        else
            Resume(slot, gameMode, userTeamId);
        data._MaxOver = BowlerChoice.QuotaOf(overs);

        var (day, night) = Grounds[stadiumName];
        var isNight = stadiumMode == StadiumMode.Night && night != null;
        var match = new QMTModeMatchData
        {
            _PlayerTeamId = userTeamId,
            _OpponentTeamId = opponentTeamId,
            _IsNewMatch = isNewGame,
            _gamePlayMode = gamePlayMode,
            _BallsToPlay = overs * CurrentOver.BallsInOver,
            _TargetScore = OfflineModeProfileData.Instance.GetLastScore(profileDataFor, seasonId),
            _AIWicket = OfflineModeProfileData.Instance.GetAIWicket(seasonId),
            _SeasonID = seasonId,
            _MatchIndexInFixture = matchIndex,
            _StadiumSceneName = isNight ? night! : day,
            _IsHomeGround = !isNight,
            _IsNightMode = isNight,
        };
        ProfileManager.Instance.mCurrPlayingMatchData = slot.InningsDue(match);
        ProfileManager.Instance.mCurrGameMode = gameMode;
        PlayerPrefsPlus.SetBool("KEY_PREF_IS_SEASON_NEW_MATCH" + seasonId, isNewGame);
    }

    /// <summary>Deletes what a match has left in that slot.</summary>
    public static void DeleteDataFile(string seasonId)
    {
        var slot = new MatchSlot(ProfileDataFor.eForQuickMatch, seasonId);
        slot.DeleteDataFile();
        slot.ForgetInnings(bowlers: []);
    }

    /// <summary>The key that says that the star has joined this team in the match of that slot; none for a team he can't join.</summary>
    public static string? StarAddedKey(int teamId, string seasonId) =>
        StarsTeams.TryGetValue(teamId, out var key) ? key + (seasonId == QuickMatchSlot ? "" : seasonId) : null;

    /// <summary>Whoever enters the quick match afresh has to win him again. Until then he stays, though the player goes back to choose another ground.</summary>
    public static void ForgetStar()
    {
        foreach (var key in StarsTeams.Values)
            PlayerPrefsPlus.DeleteKey(key);
    }

    private static TeamDataContainer Pick(int teamId, GameMode mode, bool isPlayers, int[]? eleven)
    {
        var team = StaticGameData.Instance.GetTeamInfo(teamId, mode) ?? throw new ArgumentException($"There is no team {teamId}");
        team.mIsUserTeam = isPlayers;
        team.SetCustomCricketerList(eleven ?? [.. Enumerable.Range(0, Eleven)]);
        return team;
    }

    private static void Begin(MatchSlot slot, int matchIndex)
    {
        StaticGameData.Instance.pTossFace = TossFace.NONE;
        StaticGameData.Instance.pIsTossDecision = TossDecision.BAT;
        slot.Begin(matchIndex);
    }

    private static void Resume(MatchSlot slot, GameMode mode, int teamId)
    {
        var data = StaticGameData.Instance;
        data.pIsTossDecision = slot.Toss;
        var squad = data.GetUserGlobalCricketersData();
        var hasStarJoined = mode != GameMode.TOURNAMENTS && StarAddedKey(teamId, slot.Id) is { } key && PlayerPrefsPlus.GetBool(key);
        if (hasStarJoined && !squad.Exists(static cricketer => cricketer._CricketerId == Cricketer.StarId))
            data.OverrideUserGlobalCricketersData([data.GetRavloCard(mode)!, .. squad]);
    }
}
