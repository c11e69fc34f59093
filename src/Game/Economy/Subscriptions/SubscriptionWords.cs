/*
 * Builds the texts that describe a subscription: its period, price, terms and benefits. Rows picks
 * the reward rows worth naming, Benefits turns them into words, and Summary cuts those to a few
 * lines. Nothing is stored, so each call reads the product and the tables again.
 */
namespace Game.Economy;

/// <summary>How a subscription is described, wherever it is offered.</summary>
public static class SubscriptionWords
{
    private const int MostInSummary = 5;

    /// <summary>"month", "year" or "week".</summary>
    public static string Period(StoreProductData product) => I2Utility.GetTermValue(product._Category switch
    {
        StoreCategory.Monthly => "KEY_PERIOD_MONTH",
        StoreCategory.Yearly => "KEY_PERIOD_YEAR",
        _ => "KEY_PERIOD_WEEK",
    });

    /// <summary>Such as "4.99/MONTH".</summary>
    public static string PerPeriod(string price, StoreProductData product) => $"{price}/{Period(product).ToUpperInvariant()}";

    public static bool HasTrial(StoreProductData product) => !InGameStoreManager.DidPurchasedTrialPack(product._PlayStoreId);

    /// <summary>
    /// The trial sentence stands in front only while HasTrial holds. A null or empty cost string
    /// gives the invalid-cost text in place of the terms.
    /// </summary>
    public static string Terms(StoreProductData product) =>
        (HasTrial(product) ? I2Utility.Format("KEY_SUBSCRIPTION_PURCHASE_TRIAL_MSG", product._TrialPeriod) + " " : "")
        + (product.GetCostString() is { Length: > 0 } price ? I2Utility.Format("KEY_SUBSCRIPTION_TERMS", price, Period(product)) : I2Utility.GetTermValue("KEY_INVALID_COST"));

    /// <summary>Its features, and the rewards that come with each period.</summary>
    public static IEnumerable<SubscripionRewardsData> Rows(StoreProductData product) => StaticGameData.Instance.RewardsOf(product)
        .Where(static row => row.rewardDays > 0 || FeaturePlaces.IsInTheGame(StaticGameData.Instance.GetSubscriptionRewardType(row.rewardId)));

    public static IEnumerable<string> Benefits(StoreProductData product) =>
        Rows(product).Where(static row => row.purchaseDescription.Length > 0).Select(static row => I2Utility.GetTermValue(row.purchaseDescription));

    /// <summary>The first benefits, one to a line.</summary>
    public static string Summary(StoreProductData product, int most = MostInSummary)
    {
        // Made a list once, since it is both counted and sliced. With most at 5, seven benefits
        // give five lines and a line for the other 2; exactly five give no extra line.
        var benefits = Benefits(product).ToList();
        return string.Join('\n', benefits.Count > most ? [.. benefits[..most], I2Utility.Format("KEY_STORE_MORE_BENEFITS", benefits.Count - most)] : benefits);
    }
}
