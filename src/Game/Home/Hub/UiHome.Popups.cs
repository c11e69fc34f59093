using Game.App.Screens;
using Game.Match;
using Game.Modes;
using Game.Tournaments;

namespace Game.Home;

/// <content>The popups that meet the player when he arrives or comes back: one each time, while the others keep.</content>
public sealed partial class UiHome
{
    private const string CommentaryChosenKey = "KEY_COMMENTARY_ONCE_POPUP_SHOWN";
    private const float SecondsUntilInbox = 0.8f;

    private bool isGreeted;

    public CoreDailyReward Daily => field ??= Object.AddComponent<CoreDailyReward>();

    /// <summary>Nothing else is waiting, so the rewards of a subscription may be handed out.</summary>
    public bool pCanShowRecurringRewardPopup { get; set; }

    /// <summary>The daily reward calls it when its popup has gone.</summary>
    public void ShowPopUpsAfterDailyReward() => GreetWith(QMTModeRewardPopup.WelcomeThen, () => GreetWith(AskForCommentary, ShowPopupsOnGameLaunch));

    public void ShowRecurringRewardPopup() => pCanShowRecurringRewardPopup = true;

    private void Greet() => DamageNotice.TellThen(() => RaceUnderWay.TellThen(() => GreetWith(Daily.Greet, ShowPopUpsAfterDailyReward)));

    /// <summary>One popup is enough, a new level included: the others keep until he comes back again. A friend who waits for the next match sees him held up by none.</summary>
    /// <param name="greeting">Calls what it is given when its popup has gone, or at once when it has none.</param>
    private void GreetWith(Action<Action> greeting, Action next)
    {
        var isWithFriend = !IsHomeMiddlebarActive() && Player.mCurrGameMode == GameMode.LOBBY;
        if (isGreeted || pIsLevelUpInProgress || isWithFriend)
        {
            next();
            return;
        }
        MeetWith(greeting, hasOpened =>
        {
            isGreeted |= hasOpened;
            next();
        });
    }

    /// <param name="next">Is told whether there was a popup.</param>
    private void MeetWith(Action<Action> greeting, Action<bool> next)
    {
        var hasReturned = false;
        greeting(() =>
        {
            isOfferHeld |= hasReturned;
            next(hasReturned);
        });
        hasReturned = true;
    }

    private void AskForCommentary(Action then)
    {
        UiDialog? question = null;
        if (PlayerPrefsPlus.GetInt(CommentaryChosenKey) == 0)
            question = mUIManager!.ShowPopup("PfCommentarySelectionOnlyOnce", _ =>
            {
                PlayerPrefsPlus.SetInt(CommentaryChosenKey, 1);
                question!.HideImmediately();
                then();
            });
        if (question == null)
            then();
    }

    private void ShowPopupsOnGameLaunch()
    {
        var isLaunch = StaticGameData.Instance.OfPlayer.mGameLunch;
        StaticGameData.Instance.OfPlayer.mGameLunch = false;
        // A cup that has just been won is looked at first: its screen announces the rank when he leaves it.
        MeetWith(IsHomeMiddlebarActive() ? QMTLevelUpPopup.AnnounceThen : static then => then(), _ =>
        {
            if (isLaunch)
                StartTask(ShowInboxPopup());
            else if (!Player.isGameOffline)
                LetModesTell();
        });
    }

    /// <summary>Where the tables ask for it, waiting letters are opened for the player first.</summary>
    private IEnumerator<Wait> ShowInboxPopup()
    {
        if (!Player.isGameOffline)
            yield return Wait.For(LetModesTell());
        if (StaticGameData.Instance.pGlobalDataInstance._IsForceInbox == 1)
        {
            yield return Wait.Seconds(SecondsUntilInbox, Clocks.Screen);
            if (UserInbox.Instance.HasNews)
            {
                OnClickUserInbox();
                yield return Wait.NextTick;
                _RefUiTopBar.SetInboxTab(isRewardTab: !UserInbox.Instance.mInboxData!.HasUnreadNews);
                yield return Wait.For(() => !IsInboxPopUpVisible());
            }
        }
        ShowRecurringRewardPopup();
    }
}
