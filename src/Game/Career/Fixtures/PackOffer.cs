/*
 * Offers a store pack when a match fee or a change of team costs more than the player has, and
 * reports the offer and a purchase to analytics. Both entry points go through Open, which picks
 * the pack, shows the popup and returns at once; the purchase is reported later, from the popup's
 * answer.
 */
using Game.App.Screens;
using Game.Economy;
using Game.Home;
using Game.Match;
using Game.Services;
using Game.Tournaments;
using static Game.Economy.PurchaseItemPopup;

namespace Game.Career;

/// <summary>Offers the pack that makes up a fee which the player can't pay.</summary>
internal sealed class PackOffer(UiHome home, SeasonRun run, int page)
{
    private string OwnTeam => NameOf(run.Record._CurrentUserTeamID);

    public void ForMatch(Cost fee)
    {
        var pack = Open(fee, PurchaseCallScreenFrom.eMATCH_FIXTURE_PLAY, bought =>
            AnalyticsEvent.IAPMatchFeeEvent(page, OwnTeam + ".", bought.Title, "Purchase", "", 0, 0, 0, 0, 0, 0));
        // Reported even when no pack was found, with an empty title then.
        AnalyticsEvent.IAPMatchFeeEvent(page, $"{OwnTeam}.{NameOf(run.OpponentOf(run.NextFixture))}", pack?.Title ?? "", "Impressions", "", fee.Missing, 0, 0, 0, 0, 0);
    }

    public void ForChangeOfTeam(Cost fee)
    {
        // Read once, so that the purchase reports the same shortfall as the offer did, whatever
        // the fee says by then.
        var deficit = fee.Missing;
        Report(Open(fee, PurchaseCallScreenFrom.eCHANGE_TEAM, bought => Report(bought, "Purchase")), "Impressions");

        void Report(StoreProductData? pack, string status) => AnalyticsEvent.IAPTournamentChangeTeamEvent(
            OwnTeam, "", $"{pack?._ProductId}", status, GetItemName(StaticGameData.Instance.GetStoreProductId(fee.Kind)), deficit, 0, 0, 0, 0, 0);
    }

    private static string NameOf(int team) => CupWords.Name(StaticGameData.Instance.GetTeamInfo(team, GameMode.SEASON));

    /// <returns>None when the store has nothing that would help; he is told what is missing then.</returns>
    private StoreProductData? Open(Cost fee, PurchaseCallScreenFrom from, Action<StoreProductData> bought)
    {
        var tables = StaticGameData.Instance;
        // Fails in two ways: the fee has no store page, or no pack on that page fits what is
        // missing.
        if (fee.StorePage is not { } shelf || tables.GeneralStore.BestFit(shelf, fee.Missing) is not { } pack)
        {
            fee.SayMissing();
            return null;
        }
        var popup = UiDialog.Open<PurchaseItemPopup>("PfPurchaseItemPopup");
        popup.Occasion = (page, OwnTeam);
        popup.SetInfo(fee.Amount, tables.GetStoreProductId(fee.Kind), Answered, from, pack);
        home.BringTopBarFront(popup.Object);
        // Says only that the pack is on offer, not that it was bought.
        return pack;

        void Answered(int result)
        {
            // After a failed purchase the top bar stays in front; another answer sends it back,
            // and only Bought runs the callback.
            if (result != Failed)
                home.SendTopBarBehind();
            if (result == Bought)
                bought(pack);
        }
    }
}
