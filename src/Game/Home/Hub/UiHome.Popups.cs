using Game.App.Screens;
using Game.Economy;

namespace Game.Home;

/// <content>The popups that meet the player at home. <see cref="Greetings"/> says which of them comes when.</content>
public sealed partial class UiHome
{
    private const float SecondsUntilInbox = 0.8f;

    private Greeter Greeter => field ??= new(this);

    /// <summary>The player sees the tiles, and nothing lies over them or is about to.</summary>
    public static bool IsQuiet => Current is { HasNothingOpen: true } home && home.IsHomeMiddlebarActive();

    public CoreDailyReward Daily => field ??= Object.AddComponent<CoreDailyReward>();

    /// <summary>The rewards of a membership may be handed out.</summary>
    public bool pCanShowRecurringRewardPopup { get; set; }

    /// <summary>He has reached the level of the events, and has never been there.</summary>
    internal bool AreEventsNew => HomeEntries.Events is { IsShown: true, IsCutOff: false, IsLocked: false }
        && !Player.pUserData.pIsEventUnlocked && !Player.IsEventModeFtueCompleted();

    internal bool AreLettersForced => Greeter.IsStart && !Player.isGameOffline && StaticGameData.Instance.pGlobalDataInstance._IsForceInbox == 1;

    private bool HasNothingOpen => mUIManager is { IsOpeningDialog: false } screens && !screens.GetDialog() && !RewardFlight.IsPlaying && !Spotlight.IsShown && !MainContoller.pInstance.IsLeaving;

    /// <summary>There is something new to tell. He hears it as soon as he sees the tiles.</summary>
    public static void TellMore(Greeting greeting) => Current?.Greeter.TellMore(greeting);

    /// <summary>The daily reward calls it when its popup has gone.</summary>
    public void ShowPopUpsAfterDailyReward() => Greeter.Look();

    public void ShowRecurringRewardPopup() => pCanShowRecurringRewardPopup = true;

    internal void ShowInboxPopup()
    {
        StartTask(Open());

        IEnumerator<Wait> Open()
        {
            yield return Wait.Seconds(SecondsUntilInbox, Clocks.Screen);
            if (IsQuiet && UserInbox.Instance.HasNews)
            {
                OnClickUserInbox();
                yield return Wait.NextTick;
                _RefUiTopBar.SetInboxTab(isRewardTab: !UserInbox.Instance.mInboxData!.HasUnreadNews);
                yield return Wait.For(() => !IsInboxPopUpVisible());
            }
            ShowRecurringRewardPopup();
        }
    }

    internal void CallEventUnlockedPopup()
    {
        Player.EventUnlocked();
        UiDialog popup = null!;
        popup = mUIManager!.ShowPopup("PfEventUnlockedPopup", button =>
        {
            popup.HideImmediately();
            if (button == UiDialog.BTN_OK)
                OnClickEvents();
        }, aCanDissmissFromOutSide: true)!;
    }

    /// <summary>Something of the store's, if there is a reason for it.</summary>
    internal void MakeOffer()
    {
        if (ReturnOffers.IsStarterPackEnding())
            ShowStorePackRedirectPopup();
        else
            ReturnOffers.TakeOfToday()?.Show();
    }

    private void ShowStorePackRedirectPopup()
    {
        StorePackRedirectPopup popup = null!;
        popup = UiDialog.Open<StorePackRedirectPopup>("PfStorePackRedirectPopup", button =>
        {
            if (button != UiDialog.BTN_OK)
                return;
            popup.HideImmediately();
            OnClickStore(StoreCategory.Packs);
        });
        popup.SetPredefinedText();
    }
}
