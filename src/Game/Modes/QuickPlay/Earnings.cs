namespace Game.Modes;

/// <summary>Rank XP and tournament tickets; either may be below 0.</summary>
public readonly record struct Earnings(int Xp, int Tickets)
{
    public static Earnings operator +(Earnings first, Earnings second) => new(first.Xp + second.Xp, first.Tickets + second.Tickets);

    /// <summary>Books them and waits for the server.</summary>
    public void Credit(Action<bool> synced)
    {
        Book();
        SyncPoint.pInstance.ShowSyncPopup(synced, aForceRetry: true);
    }

    /// <summary>A debt takes no more tickets than the player has.</summary>
    public void Book()
    {
        var player = ProfileManager.Instance;
        if (Xp != 0)
            player.AddTournamentXp(Xp, true, SyncPoint.TAG_PROFILE_SCORE);
        var tickets = Math.Max(Tickets, -player.GetTournamentTickets());
        if (tickets > 0)
            player.AddTournamentTickets(tickets, aTag: SyncPoint.TAG_WALLET);
        else if (tickets < 0)
            player.ConsumeTournamentTickets(-tickets, aTag: SyncPoint.TAG_WALLET);
        player.mAnimateTournamentTicket = player.GetTournamentTickets();
    }
}
