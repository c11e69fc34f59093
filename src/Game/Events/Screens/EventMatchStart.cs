using Game.App.Screens;
using Game.Home;
using Game.Match;
using Game.Services;

namespace Game.Events;

/// <summary>
/// From the event to its match: the match is drawn, the player sees what he has to chase, and may watch a video for gems first.
/// Nothing is paid before he goes on. Who turns back finds the same match the next time, so nobody picks his target.
/// </summary>
internal sealed class EventMatchStart
{
    private const string AdName = "LE_Match_Start";

    /// <summary>By event, the chance from which its next match is drawn; none once that has begun.</summary>
    private const string DrawKey = "EVENT_DRAW_";

    private readonly Component screen;
    private readonly EventData played;
    private readonly Action tellOfEnd;
    private readonly OpponentInningPopup popup;
    private bool isOnItsWay;

    private EventMatchStart(Component screen, EventData played, EventModeMatchData match, Action tellOfEnd)
    {
        (this.screen, this.played, this.tellOfEnd) = (screen, played, tellOfEnd);
        popup = UiDialog.Open<OpponentInningPopup>("PfOpponentInningPopup", Answered);
        popup.SetInfo(played, match);
    }

    private static ProfileManager Player => ProfileManager.Instance;

    /// <param name="tellOfEnd">Is called when the event ends while the player still looks at his target.</param>
    public static EventMatchStart Begin(Component screen, EventData played, Action tellOfEnd)
    {
        var match = Draw(played);
        (Player.mCurrPlayingMatchData, Player.mCurrGameMode, Player.mPrevMileStonePoints) = (match, GameMode.EVENT, null);
        AnalyticsEvent.FBScreenEvents("LiveEvent_OpponentDetailsScreen", "EVENTMODE");
        return new(screen, played, match, tellOfEnd);
    }

    private static EventModeMatchData Draw(EventData played)
    {
        var key = DrawKey + played.mEventId;
        if (!PlayerPrefsPlus.HasKey(key))
            PlayerPrefsPlus.SetInt(key, RandomSource.Play.Range(1, int.MaxValue));
        return played.DrawMatch(new((ulong)PlayerPrefsPlus.GetInt(key)));
    }

    private void Answered(int button)
    {
        if (isOnItsWay)
        {
            if (button == UiDialog.BTN_BACK)
                Notices.RefuseBackKeyWhileWaiting();
            return;
        }
        if (button == UiDialog.BTN_BACK)
        {
            popup.Hide();
            return;
        }
        if (played.HasEnded)
        {
            TurnBack();
            return;
        }
        isOnItsWay = true;
        if (!popup.IsVideoChosen)
        {
            Book();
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
        // The event may have ended meanwhile. The gems are his all the same, but there is no match left to spend stamina on.
        var isInTime = !played.HasEnded;
        if (isInTime)
            Book();
        var gems = StaticGameData.Instance.pGlobalDataInstance._RewardAmountAfterWatchAdEvent;
        Player.AddPremiumCurrency(gems, aTag: SyncPoint.TAG_WALLET);
        AnalyticsEvent.AdWatchedEvent(AdName, gems, coins: 0);
        RewardFlight.Play([RewardFlight.Of(RewardTypeEnum.ePremium, popup._GemIconImg.Object, gems)], isInTime ? GoToGamePlay : TurnBack);
    }

    private void TurnBack()
    {
        popup.Hide();
        tellOfEnd();
    }

    private void Book() => Player.Together(() =>
    {
        EventTeam.ConsumeStamina();
        EventFrameworkManager.Instance.MatchBegins(played);
        PlayerPrefsPlus.DeleteKey(DrawKey + played.mEventId);
    });

    private void GoToGamePlay()
    {
        popup.HideImmediately();
        if (EventTutorial.IsMatchDue)
            AnalyticsEvent.FTUEEventMode("Continue_To_Bat");
        MainContoller.pInstance._ShowLoadingTips = true;
        MainContoller.pInstance.SwitchScene(SceneNames.Match);
    }
}
