using Game.Match;

namespace Game.Data;

/// <summary>Events and matches against other players.</summary>
public sealed partial class StaticGameData
{
    public PvpModeGlobalData mPvpModeGlobalData = new();
    public List<PvpModeBotData> mPvpModeBotDataList = [];

    public LobbyModeGlobalData mLobbyModeGlobalData = new();
    public List<PvpEsportsBotData> mPvpEsportsModeBotDataList = [];
    public List<PvpEsportsBotProfile> mPvpEsportsModeBotProfileList = [];

    public List<SocialChallange_SetsFetch> mSocialChallengesSetsData = [];

    /// <summary>The sets in use.</summary>
    public List<SocialChallange_Set_Info> mSocialChallange_Set_Info = [];

    /// <summary>What a streak of wins pays, tier by tier; the same in every season.</summary>
    public List<PvpTierWinstreakData> pCurrPVPWinstreakData { get; private set; } = [];

    public EventModeGlobalData pEventModeGlobalData { get; private set; } = new();

    public LiveTournamentGlobalConfig liveTournamentGlobalData { get; private set; } = new();

    /// <summary>The player's record of the season against others.</summary>
    public PvpModeData GetPvpModeData() => OfPlayer.PvpModeData;

    /// <summary>The player's record of matches between friends.</summary>
    public LobbyModeData GetLobbyModeData() => OfPlayer.LobbyModeData;

    /// <summary>A match is played: every hired cricketer of the team has one less left.</summary>
    public void UpdateHireCricketerCount()
    {
        var record = GetPvpModeData().GetPvpModeGwData();
        foreach (var id in ProfileManager.Instance.pUserData.pPvpModeUserTeam)
            foreach (var hired in record._hireCrickterList)
                if (hired._HiredCricketerId == id && hired._HiredCricketerMatchCount > 0)
                    hired._HiredCricketerMatchCount--;
        GetPvpModeData().SavePvpModeGwData(record, updateOnServer: true);
    }

    /// <summary>Each side gets records of its own: what one side changes in a team doesn't show on the other.</summary>
    private void KeepLobbyTeams(List<TeamDataContainer> teams)
    {
        mDist_LobbyModeTeamData = ById(teams, GameMode.LOBBY);
        mDist_LobbyModeTeamDataForOpp = ById([.. teams.Select(static team => team.Copy())], GameMode.LOBBY);
    }
}
