/*
 * Runs the daily reward popup from opening to payout. Fill picks the view from the saved day's
 * status, and the popup's buttons come back as numbers to DailyRewardUICallback. An ordinary day
 * goes through Grant, a wheel day through ShowSpinWheel and then GrantPrize, and both end in Pay,
 * which alone records the claim and saves it. After that come the sync and the flight of the
 * reward, and End closes the popup. isBusy shuts out the buttons during an advertisement, a spin
 * and the time after a payout.
 */
using Game.App.Screens;
using Game.Services;

namespace Game.Home;

/// <summary>
/// The reward for coming back: a day opens 24 hours after the last was claimed and stays open for as long again. The seventh of
/// each week is a wheel that wins a tournament.
/// </summary>
public sealed class CoreDailyReward : Component
{
    /// <summary>
    /// These numbers arrive as the callback's result, so they have to agree with what the popup's
    /// buttons send.
    /// </summary>
    private const int Claim = 1;
    private const int Double = 2;
    private const int Close = 10;
    private const int ClaimPrize = 11;
    private const int Recover = 21;
    private const int StartOver = 22;
    private const int Spin = 23;

    /// <summary>What a day gives whose row names nothing that the store knows.</summary>
    private const int ConsolationTickets = 10;

    private DailyRewardData? table;
    private UiDailyReward? popup;
    /// <summary>
    /// Drawn by ShowSpinWheel before the wheel turns, and paid out by GrantPrize.
    /// </summary>
    private TournamentType drawn;
    private bool isBusy;

    public DailyRewardSaveData pSavedData { get; private set; } = new();

    /// <summary>
    /// Worked out from the clock at each read, so it can change while the popup is open.
    /// </summary>
    public EDailyRewardStatus pDailyRewardStatus => pSavedData.StatusAt(Now);

    /// <summary>There is something to claim or to recover.</summary>
    public bool IsWaiting => table != null && !Player.isGameOffline && pDailyRewardStatus != EDailyRewardStatus.InProgress;

    private static ProfileManager Player => ProfileManager.Instance;

    private static DateTime Now => GlobalTimer.Instance.GetCurrentDateTime();

    private static int TicketsId => StaticGameData.Instance.pGlobalDataInstance._StoreItemIdForTournamentTickets;

    private static int TicketsForOwned => RemoteConfigHandler.GetInt("KEY_TOURNAMENT_LIQUIDITY_COST");

    /// <summary>
    /// Days count from 1 and rows from 0: day 1 reads row 0. The table must have been loaded.
    /// </summary>
    private KeyValueData Today => table!.RewardData[pSavedData.currentDay - 1];

    /// <summary>For good: what a subscription opens for him ends with it.</summary>
    private bool OwnsDrawn => Player.IsTournamentPackPurchased() || Player.IsTournamentDependentProductPurchased(drawn);

    /// <summary>It hasn't been opened since the game was started, or since the last day was claimed.</summary>
    public bool IsUnseen => IsWaiting && !StaticGameData.Instance.OfPlayer.pIsDailyRewardShown;

    public void ShowDailyRewardPopUp()
    {
        if (table == null || popup is { IsAlive: true })
            return;
        // Marked as seen only if there is something to take; a look during the wait leaves the
        // next day unseen.
        StaticGameData.Instance.OfPlayer.pIsDailyRewardShown = IsWaiting;
        isBusy = false;
        popup = UiDialog.Open<UiDailyReward>("PfDailyRewardPopup", DailyRewardUICallback);
        Fill();
    }

    protected override void Created()
    {
        table = DailyRewardData.Load();
        pSavedData = DailyRewardSaveData.From(GWHelper.Instance.GetDailyRewardData());
    }

    private void Fill()
    {
        // A missed wheel day can't be recovered. Starting over comes before the reads below, so
        // that they show the new day and status.
        if (pDailyRewardStatus == EDailyRewardStatus.Missed && pSavedData.IsWheelDay)
            pSavedData.StartOver();
        popup!.SetInfo(table!.Week(pSavedData.Week), pSavedData.currentDay, pDailyRewardStatus);
        if (pDailyRewardStatus == EDailyRewardStatus.InProgress)
            ShowWait();
        else if (pDailyRewardStatus == EDailyRewardStatus.Missed)
            popup.ShowMissedDayUI();
        else
            popup.ShowReadyToClaimUI(showDoubleRewardButton: !pSavedData.IsWheelDay && Today.Id != TicketsId);
    }

    private void ShowWait() => popup!.ShowWaitUI(() => pSavedData.OpensAt - Now, Fill);

    private void DailyRewardUICallback(int result)
    {
        // While busy, the back key gets a notice and other buttons are dropped, so a second press
        // can't start a second payout.
        if (isBusy)
        {
            if (result == UiDialog.BTN_BACK)
                Notices.RefuseBackKeyWhileWaiting();
            return;
        }
        switch (result)
        {
            // Has to stand before the plain Claim, which would otherwise pay the wheel day as an
            // ordinary row.
            case Claim when pSavedData.IsWheelDay:
                ShowSpinWheel();
                break;
            case Claim:
                Grant(multiplier: 1);
                break;
            case Double or Recover:
                // Double pays twice the amount; Recover asks for the same advertisement but pays
                // the missed day once.
                WatchThenGrant(multiplier: result == Double ? 2 : 1);
                break;
            case StartOver:
                pSavedData.StartOver();
                Fill();
                break;
            case Spin:
                isBusy = true;
                popup!.StartSpin(() => isBusy = false);
                break;
            case ClaimPrize:
                GrantPrize();
                break;
            // Who has seen where the wheel stopped takes that prize, also when he leaves.
            case Close or UiDialog.BTN_BACK when popup!.HasSpun:
                GrantPrize();
                break;
            case Close or UiDialog.BTN_BACK:
                End();
                break;
        }
    }

    private void WatchThenGrant(int multiplier)
    {
        const AdsManager.AdsPlacementName Placement = AdsManager.AdsPlacementName.Daily_Login;
        isBusy = true;
        AnalyticsEvent.ADClicksEvent($"{Placement}");
        RewardedAd.Watch(this, Placement, wasWatched =>
        {
            // Unlocked whatever the outcome, so that a player who broke off the advertisement can
            // choose again. He gets nothing and the day stays unclaimed.
            isBusy = false;
            if (!wasWatched)
                return;
            AnalyticsEvent.AdWatchedEvent($"{Placement}", 0, 0);
            Grant(multiplier);
        });
    }

    private void Grant(int multiplier)
    {
        var (item, count) = StaticGameData.Instance.GetRewardType(Today.Id) == RewardTypeEnum.None ? (TicketsId, ConsolationTickets) : (Today.Id, Today.value);
        // Tickets are never multiplied: with a multiplier of 2, a count of 10 stays 10 for tickets
        // and becomes 20 for another item.
        var reward = Gifts.Describe(item, item == TicketsId ? count : count * multiplier);
        Pay(reward, StaticGameData.Instance.GetStoreProductName(reward._Type), count, () => Gifts.Give(item, reward._Value));
    }

    private void ShowSpinWheel()
    {
        var sectors = table!.Wheel(pSavedData);
        var lot = RandomSource.Play.Range(0, sectors.Sum(static sector => sector.value));
        // Each sector's value is its weight, and the lot is used up sector by sector until it
        // falls below zero. With weights 5, 3 and 2, a lot of 6 leaves 1 after the first and −2
        // after the second, so index 1 wins. A sector of weight 0 can't win.
        var stop = Array.FindIndex(sectors, sector => (lot -= sector.value) < 0);
        drawn = (TournamentType)sectors[stop].Id;
        if (OwnsDrawn)
            AnalyticsEvent.Spin_JackpotEvent(pSavedData.currentDay, $"{drawn}", true, TicketsForOwned);
        // The popup is told where to stop, so the spin only shows a result already fixed. Nothing
        // is paid or saved yet.
        popup!.ShowSpinWheel([.. sectors.Select(static sector => (TournamentType)sector.Id)], stop, OwnsDrawn ? TicketsForOwned : null);
    }

    private void GrantPrize()
    {
        // Whoever already owns the drawn tournament gets tickets in its place.
        if (OwnsDrawn)
        {
            var tickets = Gifts.Describe(TicketsId, TicketsForOwned);
            Pay(tickets, StaticGameData.Instance.GetStoreProductName(tickets._Type), tickets._Value, () => Gifts.Give(TicketsId, tickets._Value));
            return;
        }
        Pay(new(RewardTypeEnum.None, 0), $"{(int)drawn}", 1, () =>
        {
            // Added within the payment, before Pay saves, so that the prize and the claim go into
            // the same record.
            pSavedData.collectedTournamentId.Add((int)drawn);
            Player.AddTournamentToInventory(drawn);
        });
    }

    // What marks a claim is the one before it. The dates may come again, when a clock that was ahead is put right.
    private void Pay(RewardBlock reward, string name, int count, Action give)
    {
        // Taken before the payment, because Claim works on the saved data and the analytics below
        // must name the day that was paid.
        var (day, source) = (pSavedData.currentDay, popup!.PrizeIcon);
        // The key is made from the previous claim's startTime, so 500 gives "daily-after-500";
        // with 0 the date stands in. It has to be built before Claim runs.
        var isPaid = Player.PayOnce(pSavedData.startTime == 0 ? $"daily-{Now:yyyy-MM-dd}" : $"daily-after-{pSavedData.startTime}", () =>
        {
            give();
            pSavedData.Claim(Now);
            // Saved last, when both the gift and the claim are in place.
            GWHelper.Instance.SetDailyRewardData(JsonHelper.RecordToJson(pSavedData), null);
        });
        // The payment was not made, so the popup closes without a claim, an event or a reward
        // flight.
        if (!isPaid)
        {
            End();
            return;
        }
        // Stays set until the popup is next opened, so no button acts between the payout and End.
        isBusy = true;
        // Lets the next day count as unseen when it opens.
        StaticGameData.Instance.OfPlayer.pIsDailyRewardShown = false;
        AnalyticsEvent.DailyRewardEvent(day, true, name, count);
        popup.ShowClaimed();
        ShowWait();
        SyncPoint.pInstance.ShowSyncPopup(_ => RewardFlight.Play([RewardFlight.Of(reward._Type, source, reward._Value)], End), aForceRetry: true);
    }

    private void End()
    {
        // End also runs as a callback after the sync and the flight, when this component may be
        // gone.
        if (!IsAlive)
            return;
        popup?.HideImmediately();
        UiHome.Current?.ShowPopUpsAfterDailyReward();
    }
}
