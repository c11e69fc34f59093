namespace Game.Pvp;

/// <summary>
/// What a champions match costs: tickets, and a wager that a win more than gives back. Who has paid may look for an opponent until a
/// match begins, also tomorrow.
/// </summary>
public static class ChampionsEntry
{
    private static PvpModeGlobalData Settings => StaticGameData.Instance.mPvpModeGlobalData;

    private static PvpModeGWData Record => StaticGameData.Instance.GetPvpModeData().GetPvpModeGwData();

    private static int Index => Record._CurrentLeague - 1;

    public static bool IsPaid => Record._WagerPaid > 0;

    /// <summary>In a higher league than the one in which he has paid, the difference is still to be paid.</summary>
    public static Cost Wager => new(RewardTypeEnum.eGrind, Math.Max(0, Settings._PvpModeWagerBase[Index] - Record._WagerPaid));

    public static int CoinsOfWin => Settings._PvpModeWagerReward[Index];

    public static double PointsFactor => Settings._PvpModeLpMultiplier[Index];

    /// <param name="isPremium">For subscribers.</param>
    public static Cost Tickets(bool isPremium) =>
        new(RewardTypeEnum.eChampionTicket, IsPaid ? 0 : isPremium ? Settings._PvpModeChampMatchFeeAfterSubscription : Settings._PvpModeChampMatchFee);

    /// <summary>Takes both, or nothing when either is short.</summary>
    public static bool TryPay(bool isPremium)
    {
        var (tickets, wager) = (Tickets(isPremium), Wager);
        if (!tickets.IsCovered || !wager.IsCovered)
            return false;
        ProfileManager.Instance.Together(() =>
        {
            tickets.TryPay();
            wager.TryPay();
            var record = Record;
            record._WagerPaid += wager.Amount;
            StaticGameData.Instance.GetPvpModeData().SavePvpModeGwData(record, updateOnServer: true);
        });
        return true;
    }
}
