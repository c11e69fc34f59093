/*
 * Sells energy to a player whose bar isn't full, through WatchAd or BuyEnergyWithGems. Both first
 * make sure that no video is running, that the popup isn't closing and that there is still
 * something to sell; both end in Give, which adds the energy and closes the popup. Tick keeps the
 * energy count current, so that HasFilledUp judges by the present state.
 */
using Game.App.Screens;
using Game.Backend;

namespace Game.Services;

/// <summary>One unit of energy for a video, or all of it for gems.</summary>
public sealed class NoEnergyPopup : UiDialog
{
    private const int mEnergyGetBuyAD = 1;
    private const int Price = StaticGameData._PremiumCurrencyNeedToBuyFullEnergy;

    public PriceButton _Refill = null!;

    /// <summary>
    /// Set from the start of a video until its result, so that neither a second video nor a
    /// purchase can begin meanwhile.
    /// </summary>
    private bool isWatching;

    public string Purpose { private get; set; } = EnergyOffer.InMenu;

    private static ProfileManager Player => ProfileManager.Instance;

    public void WatchAd()
    {
        // HasFilledUp has to come last: it closes the popup when the bar is full, which mustn't
        // happen during a video.
        if (isWatching || IsClosing || HasFilledUp())
            return;
        if (!InternetReachabilityVerifier.IsVerified)
        {
            Notices.NoInternet();
            return;
        }
        isWatching = true;
        AnalyticsEvent.ADClicksEvent(Purpose);
        RewardedAd.Watch(this, AdsManager.AdsPlacementName.energy_legendary, GiveAdsRewardToUser);
    }

    public void BuyEnergyWithGems()
    {
        if (isWatching || IsClosing || HasFilledUp())
            return;
        // When the gems can't be taken, he gets no energy and the popup stays open.
        if (!Player.ConsumePremiumCurrency(Price, aTag: SyncPoint.TAG_PURCHASE))
        {
            Dialogs.SayMissing("KEY_NOGEMS_POPUP_TITLE", "KEY_NOGEMS_POPUP_INFO", SetRewardType.PREMIUMCURRENCY);
            return;
        }
        if (Purpose == EnergyOffer.ToRetry)
            AnalyticsEvent.FBSpendIngameCurrencyEvent("restart_energy", "gems", Price);
        Give(Player.GetMaxEnergy());
    }

    protected override void Created()
    {
        base.Created();
        var kind = Player.GetCurrEnergyCnt() > 0 ? "BUYENERGY" : "NOENERGY";
        SetTitleText($"KEY_{kind}_POPUP_TITLE");
        SetBodyText($"KEY_{kind}_POPUP_INFO");
        _Refill.Show(SpriteManager.GetSprite(RewardTypeEnum.ePremium)!, Price);
    }

    protected override void Tick() => Player.CatchUpEnergy();

    /// <summary>The last unit may have come by itself while the popup was open: then there is nothing left to sell.</summary>
    private bool HasFilledUp()
    {
        if (!EnergyOffer.IsBarFull)
            return false;
        // With a full bar, Open shows the popup that says so in place of this one.
        Hide(static () => EnergyOffer.Open());
        return true;
    }

    private void GiveAdsRewardToUser(bool aSuccess)
    {
        // Cleared after a failure too, or both buttons would stay dead.
        isWatching = false;
        if (!aSuccess)
            return;
        AnalyticsEvent.AdWatchedEvent(Purpose, 0, 0, mEnergyGetBuyAD);
        Give(mEnergyGetBuyAD);
    }

    private void Give(int energy)
    {
        Player.AddEnergy(energy);
        Hide();
    }
}
