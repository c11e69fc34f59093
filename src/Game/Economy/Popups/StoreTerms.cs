/*
 * Opens the terms for subscriptions or fan points as a notice, passing the title as a key and the
 * body already translated.
 */
namespace Game.Economy;

/// <summary>The small print.</summary>
internal static class StoreTerms
{
    public static void ShowOfSubscriptions() =>
        StoreNotices.Tell("KEY_SUBSCRIPTION_TERMS_AND_CONDITIONS_TITLE", I2Utility.GetTermValue("KEY_SUBSCRIPTION_TERMS_AND_CONDITIONS_INFO"));

    public static void ShowOfFanPoints() => StoreNotices.Tell("KEY_TERMS_AND_CONDITIONS_TITLE", I2Utility.GetTermValue("KEY_TERMS_AND_CONDITIONS_INFO"));
}
