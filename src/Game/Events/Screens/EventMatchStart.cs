using Game.App.Screens;
using Game.Home;
using Game.Match;
using Game.Services;

namespace Game.Events;

/// <summary>
/// From the event to its match: the match is drawn, the team is charged, the player sees what he has to chase, and may watch a
/// video for gems first. From the draw on there is no way back, so nobody picks his target.
/// </summary>
internal sealed class EventMatchStart
{
    private const string AdName = "LE_Match_Start";

    private readonly Component screen;
    private readonly OpponentInningPopup popup;
    private bool isOnItsWay;

    private EventMatchStart(Component screen, EventData played, EventModeMatchData match)
    {
        this.screen = screen;
        popup = UiDialog.Open<OpponentInningPopup>("PfOpponentInningPopup", Answered);
        popup.SetInfo(played, match);
    }

    private static ProfileManager Player => ProfileManager.Instance;

    public static EventMatchStart Begin(Component screen, EventData played)
    {
        var match = played.DrawMatch();
        Player.Together(() =>
        {
            EventTeam.ConsumeStamina();
            EventFrameworkManager.Instance.MatchBegins(played);
        });
        (Player.mCurrPlayingMatchData, Player.mCurrGameMode, Player.mPrevMileStonePoints) = (match, GameMode.EVENT, null);
        AnalyticsEvent.FBScreenEvents("LiveEvent_OpponentDetailsScreen", "EVENTMODE");
        return new(screen, played, match);
    }

    private void Answered(int button)
    {
        if (button == UiDialog.BTN_BACK)
        {
            Notices.RefuseBackKey();
            return;
        }
        if (isOnItsWay)
            return;
        isOnItsWay = true;
        if (!popup.IsVideoChosen)
        {
            GoToGamePlay();
            return;
        }
        AnalyticsEvent.ADClicksEvent(AdName);
        RewardedAd.Watch(screen, AdsManager.AdsPlacementName.PrematchGemsEvents, Watched);
    }

    private void Watched(bool isRewarded)
    {
        if (!isRewarded)
        {
            isOnItsWay = false;
            popup.ForgetVideo();
            return;
        }
        var gems = StaticGameData.Instance.pGlobalDataInstance._RewardAmountAfterWatchAdEvent;
        Player.AddPremiumCurrency(gems, aTag: SyncPoint.TAG_WALLET);
        AnalyticsEvent.AdWatchedEvent(AdName, gems, coins: 0);
        RewardFlight.Play([RewardFlight.Of(RewardTypeEnum.ePremium, popup._GemIconImg.Object, gems)], GoToGamePlay);
    }

    private void GoToGamePlay()
    {
        popup.HideImmediately();
        if (EventTutorial.IsMatchDue)
            AnalyticsEvent.FTUEEventMode("Continue_To_Bat");
        MainContoller.pInstance._ShowLoadingTips = true;
        MainContoller.pInstance.SwitchScene(SceneNames.Match);
    }
}
