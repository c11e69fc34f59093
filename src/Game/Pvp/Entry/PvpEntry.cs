namespace Game.Pvp;

/// <summary>
/// What it costs to play. Every now and then it is free, otherwise it takes league tickets. Who has paid may look for an opponent
/// until a match begins, also tomorrow.
/// </summary>
public static class PvpEntry
{
    private static readonly PvpModeTimerUtility Free = new("_FreeEntryStatus", static () => Settings._PvpFreeEntryTimer);
    private static readonly PvpModeTimerUtility Video = new("_FreeTicketStatus", static () => Settings._PvpFreeTicketOnAdTimer);

    public static TimeSpan UntilFree => Free.TimeLeft;

    public static TimeSpan UntilVideo => Video.TimeLeft;

    public static bool IsPaid => Record._IsEntryPaid;

    public static Cost Fee => new(RewardTypeEnum.eLeagueTicket, IsPaid || PvpTutorial.IsMatchDue || !Free.IsActive ? 0 : Settings._PvpModeMatchFee);

    public static int TicketsForVideo => Settings._PvpFreeTicketOnWatchAd;

    private static PvpModeGlobalData Settings => StaticGameData.Instance.mPvpModeGlobalData;

    private static PvpModeGWData Record => StaticGameData.Instance.GetPvpModeData().GetPvpModeGwData();

    /// <returns>What was taken; none, and nothing has changed, when he hasn't so much.</returns>
    public static int? Pay()
    {
        var fee = Fee;
        if (!fee.IsCovered)
            return null;
        if (IsPaid)
            return 0;
        ProfileManager.Instance.Together(() =>
        {
            if (fee.Amount == 0)
                Free.StartTimer();
            fee.TryPay();
            var record = Record;
            record._IsEntryPaid = true;
            StaticGameData.Instance.GetPvpModeData().SavePvpModeGwData(record, updateOnServer: true);
        });
        return fee.Amount;
    }

    /// <summary>A video has been watched.</summary>
    public static void GiveTickets() => ProfileManager.Instance.Together(static () =>
    {
        Gifts.Give(StaticGameData.Instance.pGlobalDataInstance._StoreItemIdForLeagueTicket, TicketsForVideo);
        Video.StartTimer();
    });
}
