/*
 * Sells full stamina to all cards of a side. Offer asks with the price of that moment, and a yes
 * leads to Recharge, which reckons the price again, pays, fills the cards up and only then calls
 * back.
 */
using Game.Economy;
using Game.Presentation.Sound;
using Game.Services;

namespace Game.VersusUi;

/// <summary>Fresh legs for a whole side, at a gem for each missing point of stamina.</summary>
public static class TeamStamina
{
    private const string Funnel = "Recharge_all";

    private static ProfileManager Player => ProfileManager.Instance;

    public static int CostOf(LineUp side) => side.Cards.Sum(static card => card.MaxStamina - card.pCurrentStamina);

    /// <param name="recharged">Is called when everybody is fresh.</param>
    public static void Offer(LineUp side, Action recharged)
    {
        var price = PriceOf(side);
        AnalyticsEvent.Team_recharge_FunnelEvent("Recharge", 0);
        PurchaseConfirmationPopup.Ask("KEY_RECHARGETEAM_POPUP_TITLE", "KEY_RECHARGETEAM_POPUP_INFO", [price], () => Recharge(side, recharged), showsGemBalance: true);
    }

    private static Cost PriceOf(LineUp side) => new(RewardTypeEnum.ePremium, CostOf(side));

    // They have rested while the question was open.
    private static void Recharge(LineUp side, Action recharged)
    {
        // If 30 points were missing when the question opened and 28 are now, 28 is paid.
        var price = PriceOf(side);
        var isPaid = false;
        // Payment and refill stand in one Together call, and no card is filled unless TryPay
        // succeeded.
        Player.Together(() =>
        {
            isPaid = price.TryPay();
            if (isPaid)
                foreach (var card in side.Cards)
                    card.AddStaminaMax();
        });
        // A yes that couldn't be paid is reported too, with 0 as its amount.
        AnalyticsEvent.Team_recharge_FunnelEvent($"{Funnel}_yes", isPaid ? price.Amount : 0);
        if (!isPaid)
        {
            price.SayMissing();
            return;
        }
        AnalyticsEvent.RechargeStaminaEvent("All", "", "Full", "Gems", $"{Player.GetUserLevel()}", price.Amount);
        SoundManager.Instance?.PlayUISound(SoundManager.UISOUND.TEAMSTAMINA_FULL, false, 1);
        recharged();
    }
}
