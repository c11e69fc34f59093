/*
 * Empties the player's balances by consuming exactly what each getter reports, through
 * ProfileManager's own calls, then takes one of each listed card. The console's "poor" command
 * runs it.
 */
namespace Game.App.Developer;

/// <summary>Makes the signed-in player poor again, to try what a newcomer meets.</summary>
internal static class ClearProfile
{
    public static void ClearData()
    {
        var player = ProfileManager.Instance;
        player.ConsumeGrindCurrency(player.GetCurrGrindCurrencyCnt());
        player.ConsumePremiumCurrency(player.GetCurrPremiumCurrencyCnt());
        // Skipped when no profile is loaded; the other steps still run.
        player.mUserProfile?._ProfilData.UpdateScore(new Dictionary<string, string> { ["XP"] = "0", ["RP"] = "0", ["LEVEL"] = "0" }, saveToServer: true);
        var ticket = StaticGameData.Instance.pGlobalDataInstance._StoreItemIdForEventTicket;
        player.ConsumeItemFromInvetory(ticket, player.GetInventoryItemCount(ticket));
        foreach (var card in player.pList_AllCard)
            player.ConsumeItemFromInvetory(card.pProduct!._ProductId, 1);
    }
}
