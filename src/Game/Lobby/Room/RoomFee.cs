using Game.App.Screens;
using Game.Home;
using Game.Match;

namespace Game.Lobby;

/// <summary>What a match in a room costs. It is held from the moment the player decides on it, and spent when the match is there.</summary>
internal static class RoomFee
{
    private static ProfileManager Player => ProfileManager.Instance;

    public static int HeldTickets => PlayerPrefsPlus.GetInt(ProfileManager.HeldFriendsTicketsKey);

    public static int HeldGems => PlayerPrefsPlus.GetInt(ProfileManager.HeldGemsKey);

    /// <summary>In one tick: nothing is taken twice, whenever the game is killed.</summary>
    /// <returns>What was taken.</returns>
    public static (int Gems, int Tickets) Charge()
    {
        var (gems, tickets) = (new Cost(RewardTypeEnum.ePremium, HeldGems), new Cost(RewardTypeEnum.eFriendsTicket, HeldTickets));
        Player.ClearRefundCurrency();
        if (Player.mCurrGameMode == GameMode.LOBBY)
            TeamHire.Count();

        // Another machine may have spent them.
        return (gems.TryPay() ? gems.Amount : 0, tickets.TryPay() ? tickets.Amount : 0);
    }

    /// <summary>For the team that he hires.</summary>
    public static void HoldGems(int amount)
    {
        Player.AddInGemsRefundHolder(amount);
        UiHome.Current?._RefUiTopBar.ResetToActualFT();
    }

    /// <summary>A match with a friend that nobody can decide any more costs nothing.</summary>
    public static void Return((int Gems, int Tickets) taken, List<int> boosters) => Player.Together(() =>
    {
        TeamHire.TakeBack();
        boosters.ForEach(static booster => Gifts.Give(booster, 1));
        if (taken.Gems > 0)
            Gifts.Give(StoreItems.IdOf(RewardTypeEnum.ePremium), taken.Gems);
        if (taken.Tickets > 0)
            Gifts.Give(StoreItems.IdOf(RewardTypeEnum.eFriendsTicket), taken.Tickets);
    });

    /// <summary>It was never taken: the match for which it was held hasn't begun.</summary>
    public static void Release()
    {
        Player.ClearRefundCurrency();
        UiHome.Current?._RefUiTopBar.ResetToActualFT();
    }

    /// <returns>There was something, and he is told so.</returns>
    public static bool GiveBack()
    {
        var told = Refund();
        if (told.Length > 0)
            Dialogs.Tell("KEY_REFUND_POPUP_TITLE", told);
        return told.Length > 0;
    }

    /// <returns>What is his again, for whoever tells him more than that; empty when nothing was held.</returns>
    public static string Refund()
    {
        var lines = new List<LocalizationKey>();
        if (HeldTickets > 0)
            lines.Add("KEY_HOST_FPVP_REFUND_CURRENCY");
        if (HeldGems > 0)
            lines.Add("KEY_HIRING_COST_REFUND");
        if (lines.Count > 0)
            Release();
        return string.Join('\n', lines);
    }
}
