using Game.App.Screens;
using Game.Services;

namespace Game.Pvp;

/// <summary>How a newcomer learns the season: a present, what it is about, a team, his first match, and then his board.</summary>
public static class SeasonWelcome
{
    private const string GiftMark = "pvp-welcome";
    private const int OfEach = 2;

    private static readonly RewardTypeEnum[] Gifts =
        [RewardTypeEnum.eBoosterFreeHit, RewardTypeEnum.eBoosterBonusBall, RewardTypeEnum.eBoosterDoubleScore, RewardTypeEnum.eLeagueTicket];

    private static ProfileManager Player => ProfileManager.Instance;

    /// <summary>Boosters and tickets for the first matches, once in his life.</summary>
    public static void ProvideRewardsData()
    {
        if (!Player.IsPvpModeFtueReward())
            Player.PayOnce(GiftMark, static () =>
            {
                foreach (var gift in Gifts)
                    Player.AddItemToInventory(StoreItems.IdOf(gift), OfEach, aTag: GiftMark);
                Player.SaveFtue(ProfileData.FTUEMode.PVP_REWARD, SyncPoint.TAG_USER_ATTRIB);
            });
    }

    /// <summary>Shows him the next step, if there is one, and if he isn't being shown it.</summary>
    public static void Lead(UiPvpMainScreen screen)
    {
        if (Spotlight.IsShown || UiScreenManager.pInstance!.GetDialog())
            return;
        if (!Player.GetPvpModeFTUE())
            UiPvpFTUE.Open(() =>
            {
                Player.SetPvpModeFTUE(true, updateOnServer: true);
                AnalyticsEvent.PVP_FTUE_event("Select_Team");
                if (!PvpSquad.IsTeamChosen)
                    screen.ChooseTeam();
            });
        else if (!PvpSquad.IsTeamChosen)
            screen.ChooseTeam();
        else if (PvpTutorial.IsMatchDue)
            Spotlight.Show(screen._Play, I2Utility.GetTermValue("KEY_PVP_FTUE_FIRST_MATCH"));
        else if (PvpTutorial.IsBoardDue)
            ExplainBoard(screen.TurnToBoard());
    }

    private static void ExplainBoard(SeasonBoard board)
    {
        board.ScrollToClimbers();
        Spotlight.Show(board._Climbers, I2Utility.GetTermValue("KEY_PVP_FTUE_BOARD"), () =>
        {
            PvpTutorial.FinishBoard();
            board.ScrollToOwn();
        });
    }
}
