using Game.Match;
using Game.Modes;
using Game.Services;

namespace Game.Lobby;

/// <summary>The match that follows the countdown: against whoever sits in the room, or the computer that took his place.</summary>
internal static class RoomMatch
{
    private static LobbyModeGlobalData Settings => StaticGameData.Instance.mLobbyModeGlobalData;

    /// <summary>Any of the grounds on which such matches are played.</summary>
    public static string PickGround() => World.Current.ShowRandom.Pick(Settings._LobbyModeStadium);

    public static void Load(string stadium)
    {
        var (match, opponent) = (StaticGameData.Instance.GetLobbyModeMatchData(), RealtimeData._opponentProfile!);
        (match._IsRivalLive, match._RivalName, match._RivalLineUp) = (!opponent.isBot, opponent.displayName, opponent.lineUp);
        (match._TargetScore, match._OpponentWicketLost) = (opponent.botRuns, opponent.botWickets);
        (match._PlayerTeamId, match._OpponentTeamId) = (RealtimeData.PLAYER_TEAM_ID, RealtimeData.OPPONENT_TEAM_ID);
        (match._BallsToPlay, match._PowerPlay) = (Settings._LobbyModeTotaMatchBall, Settings._LobbyModePowerPlayOver);
        match._BoosterPerMatch = opponent.isBot ? 0 : Settings._LobbyModeMaxBoosterAllow;
        (match._StadiumSceneName, match._IsNightMode) = (stadium, stadium.Contains("Night", StringComparison.Ordinal));
        var isForBoards = ProfileManager.Instance.mCurrGameMode == GameMode.PVP_ESPORTS;
        match.CostOfDefeat = isForBoards ? ["KEY_ESPORTS_LEFT"] : [];
        ProfileManager.Instance.mCurrPlayingMatchData = match;
        MatchUnderWay.Begin(match);
        if (isForBoards)
            EsportsReports.MatchBegins(match, opponent);
        MainContoller.pInstance._ShowLoadingTips = true;
        MainContoller.pInstance.SwitchScene(SceneNames.Match);
    }

    /// <summary>Out of the room for good, and home without a result.</summary>
    public static void Leave()
    {
        RealtimeController.End();
        MainContoller.pInstance.SwitchScene(SceneNames.Home);
    }
}
