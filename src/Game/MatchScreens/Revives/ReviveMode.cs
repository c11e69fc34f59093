using Game.Match;

namespace Game.MatchScreens;

/// <summary>All in which the revives of one mode differ from the others.</summary>
/// <param name="template">Its popup.</param>
/// <param name="feature">What a subscription must have to count here.</param>
/// <param name="subscriptionScreen">Under which name the analytics hear that one was offered, if they do.</param>
public abstract class ReviveMode(string template, ESubscriptionRewards feature, string? subscriptionScreen = null)
{
    public string Template => template;

    public ESubscriptionRewards Feature => feature;

    public string? SubscriptionScreen => subscriptionScreen;

    public abstract ReviveTerms TermsOf(GamePlayBase match);

    /// <summary>Tells the analytics, after the match has heard the answer.</summary>
    public abstract void Report(ReviveOffer offer, ReviveAnswer answer);

    /// <summary>What he hears before he lets the last wicket stand.</summary>
    public virtual LocalizationKey CostOfGivingUp => "KEY_REVIVE_GIVE_UP_BODY";

    /// <summary>Only a mode whose popup has a button for it begins again.</summary>
    public virtual void Restart(ReviveOffer offer)
    {
    }

    /// <summary>The pack for a player who is so many gems short; none when the store has none.</summary>
    public virtual StoreProductData? PackFor(int missingGems) => StaticGameData.Instance.GeneralStore.BestFit(StoreCategory.Gems, missingGems);

    /// <summary>Tells the analytics what has become of that pack.</summary>
    public virtual void ReportPack(ReviveOffer offer, StoreProductData pack, string status, int missingGems) => Services.AnalyticsEvent.IAPRevivalEvent(
        $"{offer.Match.mBattingTeam._JsersyDisplayName} vs {offer.Match.mBowlingTeam._JsersyDisplayName}", offer.Batsman, pack._Title, status, "Gems", missingGems, 0, 0, 0, 0, 0);
}
