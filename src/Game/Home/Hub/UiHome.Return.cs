using Game.App.Screens;
using Game.Economy;

namespace Game.Home;

/// <content>What the player's XP has earned him since he was last here, and after that the store's offers.</content>
public sealed partial class UiHome
{
    /// <summary>
    /// The player sees the tiles and nothing else, so a mode may open a popup of its own, unless another has done so: ask
    /// <see cref="IsQuiet"/> first. It is raised again when that has gone.
    /// </summary>
    public static readonly Signal Quiet = new();

    /// <summary>Who touches nothing for so long looks round at home and isn't on his way anywhere.</summary>
    private const int RestsForTicks = 2 * World.TicksPerSecond;

    private RunningTask? offering;
    private RunningTask? telling;

    /// <summary>Something has opened by itself since the last offers could, so they keep until he comes home again.</summary>
    private bool isOfferHeld;

    public bool pIsLevelUpInProgress { get; private set; }

    /// <summary>Nothing lies over the tiles, or is about to.</summary>
    public static bool IsQuiet =>
        Current is { pIsLevelUpInProgress: false } home && home.IsHomeMiddlebarActive()
        && home.mUIManager is { IsOpeningDialog: false } screens && !screens.GetDialog()
        && !RewardFlight.IsPlaying && !Spotlight.IsShown;

    /// <summary>A mode has something new to tell, and the player may have been told the rest already.</summary>
    public static void TellMore()
    {
        if (Current is { telling.IsDone: true } home)
            home.LetModesTell();
    }

    /// <returns>Whether a popup was opened.</returns>
    public bool ShowLevelUpPopup()
    {
        if (pIsLevelUpInProgress || Player.isGameOffline)
            return pIsLevelUpInProgress;
        if (IsHomeMiddlebarActive() && InGameStoreManager.pInstance.ShowPromocodePurchases(AfterPromotions))
            return pIsLevelUpInProgress = true;
        var isSetNew = UnlockSets();
        if (Player.EarnedLevel <= Player.GetUserLevel())
            return CallCongratsPopup();
        pIsLevelUpInProgress = true;
        LevelUpPopup.Celebrate(isSetNew, () =>
        {
            mUiHomeMiddleBar.Refresh();
            CallCongratsPopup();
        });
        return true;
    }

    private void AfterPromotions()
    {
        pIsLevelUpInProgress = false;
        if (IsAlive)
            ShowLevelUpPopup();
    }

    private static bool UnlockSets()
    {
        var (sets, before) = (StaticGameData.Instance.mList_LegendarySetOfMatchesData, Player.pUserData.pSet);
        while (Player.pUserData.pSet < sets.Count && Player.GetCurrUserXP() >= sets[Player.pUserData.pSet].mRequiredUserXPToUnlcokSet)
            Player.SetUnlock();
        return Player.pUserData.pSet > before;
    }

    /// <summary>Once, when the last legendary match is won.</summary>
    private bool CallCongratsPopup()
    {
        var last = StaticGameData.Instance.GetLegendaryMatchCount() - 1;
        pIsLevelUpInProgress = !mIsDirectInSeasonMode && !Player.pUserData.pRavloCongrats && last >= 0 && Player.pUserData.pLegendaryModeProgressionDataWin.ElementAtOrDefault(last) == 1;
        if (!pIsLevelUpInProgress)
            return false;
        Player.SetRavloCongrats();
        var popup = mUIManager!.ShowPopup("PfCongratulationPopup", null, aCanDissmissFromOutSide: true)!;
        StartTask(EndWith(popup));
        return true;
    }

    private IEnumerator<Wait> EndWith(Component popup)
    {
        yield return Wait.For(() => !popup.IsAlive);
        pIsLevelUpInProgress = false;
    }

    private void WelcomeBack()
    {
        if (Player.isGameOffline)
            return;
        isOfferHeld |= ShowLevelUpPopup();
        offering?.Stop();
        offering = StartTask(MakeOffers());
    }

    // One thing at each return is enough, and an offer never lies on top of what the player has opened, or is about to.
    private IEnumerator<Wait> MakeOffers()
    {
        yield return Wait.NextTick;
        yield return Wait.For(LetModesTell());
        var isHeld = isOfferHeld || !IsQuiet;
        isOfferHeld = false;
        ReturnOffers.Postpone();
        yield return Wait.For(static () => IsQuiet);
        if ((Player.IsPlayOffBowlingModeFtueCompleted() == 0 && PointTheWay()) || isHeld)
            yield break;
        for (var ticks = 0; ticks < RestsForTicks; ticks = IsQuiet && !World.Current.Input.IsInUse ? ticks + 1 : 0)
            yield return Wait.NextTick;
        if (ReturnOffers.IsStarterPackEnding())
            ShowStorePackRedirectPopup();
        else if (ReturnOffers.Due().FirstOrDefault()?.Show() is { } popup)
        {
            yield return Wait.For(() => !popup.IsAlive);
            ShowRecurringRewardPopup();
        }
    }

    private RunningTask LetModesTell()
    {
        telling?.Stop();
        return telling = StartTask(Tell());

        IEnumerator<Wait> Tell()
        {
            do
            {
                yield return Wait.For(static () => IsQuiet);
                if (!CallEventUnlockedPopup())
                    Quiet.Raise();
                isOfferHeld |= !IsQuiet;
            }
            while (!IsQuiet);
        }
    }

    /// <summary>Once, when the player has reached the level of the events.</summary>
    private bool CallEventUnlockedPopup()
    {
        var events = HomeEntries.Events;
        if (!events.IsShown || events.IsCutOff || events.IsLocked || Player.pUserData.pIsEventUnlocked || Player.IsEventModeFtueCompleted())
            return false;
        Player.EventUnlocked();
        UiDialog popup = null!;
        popup = mUIManager!.ShowPopup("PfEventUnlockedPopup", button =>
        {
            popup.HideImmediately();
            if (button == UiDialog.BTN_OK)
                OnClickEvents();
        }, aCanDissmissFromOutSide: true)!;
        return true;
    }

    private StorePackRedirectPopup ShowStorePackRedirectPopup()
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
        return popup;
    }
}
