namespace Game.Lobby;

/// <summary>What a match in a room costs. It is held from the moment the player decides on it, and spent when the match is there.</summary>
internal static class RoomFee
{
    private static ProfileManager Player => ProfileManager.Instance;

    public static int HeldTickets => PlayerPrefsPlus.GetInt(ProfileManager.HeldFriendsTicketsKey);

    public static int HeldGems => PlayerPrefsPlus.GetInt(ProfileManager.HeldGemsKey);

    /// <summary>In one tick: nothing is taken twice, whenever the game is killed.</summary>
    public static void Charge()
    {
        new Cost(RewardTypeEnum.ePremium, HeldGems).TryPay();
        if (HeldGems > 0)
            TeamHire.Count();
        new Cost(RewardTypeEnum.eFriendsTicket, HeldTickets).TryPay();
        Player.ClearRefundCurrency();
    }
}
