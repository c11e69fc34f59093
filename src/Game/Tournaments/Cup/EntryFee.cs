using Game.App.Screens;
using Game.Home;

namespace Game.Tournaments;

internal static class EntryFee
{
    /// <summary>False when the player hasn't the tickets: then he is asked, in those words, whether to buy some.</summary>
    public static bool IsCovered(TournamentType type, string bodyKey = "KEY_CUP_NO_TICKETS_BODY", string yesKey = "KEY_OK", string noKey = "KEY_CANCEL")
    {
        if (ProfileManager.Instance.GetTournamentTickets() >= type.Fee)
            return true;
        StaticGameData.Instance.OfPlayer.bShowDiscountedTournamentTicketPopup = true;
        Dialogs.Ask("KEY_CUP_NO_TICKETS", bodyKey, (yesKey, static () => UiTopBar.Current?.OnTournamentTicketClick()), (noKey, null));
        GameSocialAdapter.Instance.OnInsufficientCurrency();
        return false;
    }
}
