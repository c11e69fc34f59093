using Game.Match;
using Game.Services;

namespace Game.Lobby;

/// <summary>The computer that plays when nobody else waits for a match: a name and a face, a country, and what its innings comes to.</summary>
internal static class EsportsBot
{
    private static StaticGameData Tables => StaticGameData.Instance;

    /// <summary>It takes the seat of the opponent.</summary>
    public static RealtimeProfile CreateOpponentBotProfile()
    {
        var (who, teamId) = (RandomSource.Play.Pick(Tables.mPvpEsportsModeBotProfileList), GetRandomTeamID());
        var team = Tables.GetTeamInfo(teamId, GameMode.PVP_ESPORTS)!;
        var (runs, wickets) = CalculateBotData(Tables.mLobbyModeGlobalData._LobbyModeTotaMatchBall / CurrentOver.BallsInOver, teamId);
        RealtimeData.OPPONENT_TEAM_ID = teamId;
        return RealtimeData._opponentProfile = new()
        {
            isBot = true,
            displayName = who._BotName,
            botImageUrl = who._BotImageUrl,
            teamId = teamId,
            lineUp = team._PlayerList,
            batPower = team.GetBattingStrength(),
            bowlPower = team.GetBowlingStrength(),
            botRuns = runs,
            botWickets = wickets,
        };
    }

    public static (int Runs, int Wickets) CalculateBotData(int matchOvers, int teamId)
    {
        var form = Tables.mPvpEsportsModeBotDataList.First(row => row._TeamId == teamId);
        var runs = (int)MathF.Round(RandomSource.Play.Range(form._RunRateRangeMin, form._RunRateRangeMax) * matchOvers);
        return (runs, RandomSource.Play.Range(form._WicketsRangeMin, Math.Max(form._WicketsRangeMin + 1, form._WicketsRangeMax)));
    }

    // The first is the side that players put together themselves, and two of one country would be the same men.
    private static int GetRandomTeamID() =>
        RandomSource.Play.Pick([.. Tables.GetTeamIds(GameMode.PVP_ESPORTS)[1..].Where(static team => team != RealtimeData.PLAYER_TEAM_ID)]);
}
