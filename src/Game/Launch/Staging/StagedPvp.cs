using Game.Backend;
using Game.Home;
using Game.Match;
using Game.Modes;
using Game.Pvp;
using Game.VersusUi;
using static Game.App.Screens.UiScreenID;

namespace Game.Launch;

/// <summary>A veteran with a name and a side in the running season: on its screens, in a match, or after one.</summary>
/// <param name="Show">Without it he is in a match.</param>
public sealed record StagedPvp(Action<UiHome>? Show = null) : IWayIn
{
    private const int LastLesson = 4;
    private const int Matches = 4;
    private const int Points = 96;
    private const int ChampionTickets = 5;

    /// <summary>The match ends like that as soon as it has begun, and its result is shown.</summary>
    public GameResult? Result { get; init; }

    /// <summary>He has a few matches behind him, and so a place on the board.</summary>
    public bool HasPlayed { get; init; }

    /// <summary>Wins in a row so far.</summary>
    public int Streak { get; init; }

    public void Enter()
    {
        if (Show != null)
        {
            new HomeVisit(home =>
            {
                Join(Streak);
                if (HasPlayed)
                    PlayRound();
                Show(home);
            }).Enter();
            return;
        }
        Join(Streak);
        Choose();
        MatchScene.LoadAtOnce();
        if (Result is { } result)
            MainContoller.pInstance.StartTask(End(result));
    }

    /// <summary>Brings him onto a board, with a side.</summary>
    public static void Join(int streak = 0)
    {
        Veteran.Make();
        var player = ProfileManager.Instance;
        player.SavePvpModeFtue(LastLesson);
        JoinWithoutSide();
        player.SetPvpModeFTUE(true, updateOnServer: false);
        if (!PvpTeam.IsReady)
            PvpTeam.TakeReadyEleven(PvpSeasonFrameworkManager.Instance.mPlayingSeason!.mTeam_id[0]);
        if (streak > 0)
            StaticGameData.Instance.GetPvpModeData().GetPvpModeGwData()._CurrentWinStreak = streak;
        player.mCurrPVPGameMode = GamePVPMode.NORMAL_PVP;
    }

    /// <summary>Brings him onto a board. His country and his eleven are still to come.</summary>
    public static void JoinWithoutSide()
    {
        var (player, tables, season) = (ProfileManager.Instance, StaticGameData.Instance, PvpSeasonFrameworkManager.Instance);
        tables.FetchBeforeAnyModeClickRelatedData();
        tables.FetchBeforeClickPvpLobbyTileRelatedData();
        tables.FetchPvPRelatedData();
        player.InitEventModeSpecific();
        player.mUserProfile!._ProfilData.UpdateUserAttribs("displayname", "Sampler");
        season.Visit(season, static (_, _) => { });
        GWManager.instance.WaitForReplies();
    }

    /// <summary>Makes a match of the season the one that is played next.</summary>
    public static void Choose()
    {
        var season = PvpSeasonFrameworkManager.Instance;
        season.Opponents.SeasonMatchMaking(season, static _ => { });
        GWManager.instance.WaitForReplies();
        season.Opponents.FinalOpponent();
        season.BeginMatch();
    }

    private static void PlayRound() => ProfileManager.Instance.PayOnce("rival", static () =>
    {
        var (season, keeper) = (PvpSeasonFrameworkManager.Instance.mPlayingSeason!, StaticGameData.Instance.GetPvpModeData());
        var record = keeper.GetPvpModeGwData();
        (record._CurrentMatchCount, record._CurrentTrophy) = (Matches, Points);
        keeper.SavePvpModeGwData(record, updateOnServer: true);
        Gifts.Give(StoreItems.IdOf(RewardTypeEnum.eChampionTicket), ChampionTickets);
        GWPvpSeason.UpdateScore(season.lb_scoring_field, $$"""{"{{season.lb_scoring_field}}":0}""", ProfileManager.Instance.mUserProfile!.pUser);
        GWPvpSeason.UpdateScore(
            season.lb_scoring_field, $$"""{"{{season.lb_scoring_field}}":{{Points}},"override":{"RUN_RATE":9,"BALL_PLAY":12} }""", ProfileManager.Instance.mUserProfile!.pUser);
    });

    private static IEnumerator<Wait> End(GameResult result)
    {
        yield return Wait.For(static () => World.Current.Scenes.FindFirst<VersusHud>() is { IsActive: true });
        var (match, hasWon) = (World.Current.Scenes.FindFirst<GamePlayVersusMode>()!, result == GameResult.WON);
        var (innings, opener) = (match.mScoreCard.mScore, match.mScoreCard.mBattingLineup._ListBatsMan[0]);
        (innings.mRun, innings.mBall, innings.mWicket) = (hasWon ? 24 : 9, match.Race.LastBall, 1);
        (opener.mRun, opener.mBall) = (hasWon ? 18 : 6, 8);
        match.Decide(result);
        match.Race.Rival.CatchUp(17, match.Race.LastBall, 2);
        World.Current.Scenes.FindFirst<UIGamePVP>()!.ShowChildScreen(SCREEN_PVP_RESULT);
    }
}
