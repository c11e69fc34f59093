namespace Game.Tournaments;

/// <summary>Rank XP and tournament tickets; either may be below 0.</summary>
public readonly record struct Earnings(int Xp, int Tickets)
{
    public const string ScoreTag = "TAG_SYNC_POINT_PROFILE_SCORE_SYNC";
    public const string WalletTag = "TAG_SYNC_POINT_WALLET_UPDATE_SYNC";

    public static Earnings operator +(Earnings first, Earnings second) => new(first.Xp + second.Xp, first.Tickets + second.Tickets);

    /// <summary>Books them and waits for the server. A debt takes no more tickets than the player has.</summary>
    public void Credit(Action<bool> synced)
    {
        var player = ProfileManager.Instance;
        if (Xp != 0)
            player.AddTournamentXp(Xp, true, ScoreTag);
        var tickets = Math.Max(Tickets, -player.GetTournamentTickets());
        if (tickets > 0)
            player.AddTournamentTickets(tickets, true, true, WalletTag);
        else if (tickets < 0)
            player.ConsumeTournamentTickets(-tickets, true, true, WalletTag);
        player.mAnimateTournamentTicket = player.GetTournamentTickets();
        SyncPoint.pInstance.ShowSyncPopup(isConfirmed => synced(isConfirmed), true);
    }
}
