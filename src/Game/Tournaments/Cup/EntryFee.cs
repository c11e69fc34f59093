using Game.App.Screens;
using Game.Home;
using Game.Services;

namespace Game.Tournaments;

internal static class EntryFee
{
    /// <summary>False when the player hasn't the tickets: then he is asked whether to buy some.</summary>
    public static bool IsCovered(TournamentType type)
    {
        if (ProfileManager.Instance.GetTournamentTickets() >= type.Fee)
            return true;
        StaticGameData.Instance.OfPlayer.bShowDiscountedTournamentTicketPopup = true;
        Dialogs.Ask(
            "KEY_CUP_NO_TICKETS", "KEY_CUP_NO_TICKETS_BODY", ("KEY_YES", static () => UiTopBar.Current?.OnTournamentTicketClick()), ("KEY_NO", null));
        GameSocialAdapter.Instance.OnInsufficientCurrency();
        return false;
    }
}
