namespace Game.Economy;

/// <summary>From where the gold pass is opened: what the reports call that, and what "Continue" leads to.</summary>
public sealed record GoldPassVisit(string Trigger, string Screen, string RulesScreen, GoldPassVisit.Offer Subscription)
{
    public static readonly GoldPassVisit Home = new("Inside_VIP", "Home Screen", "Home Screen", Offer.Always);
    public static readonly GoldPassVisit Legend = Home with { RulesScreen = "Legendary Timeline" };
    public static readonly GoldPassVisit Fixtures = new("Inside_Playoff", "UISeasonFixture", "UISeasonFixture", Offer.Rationed);
    public static readonly GoldPassVisit FixtureReward = Fixtures with { Subscription = Offer.Never };
    public static readonly GoldPassVisit LiveTileReward = FixtureReward with { Screen = "UISeasonMain" };

    public enum Offer
    {
        Never,

        /// <summary>As often as the table of subscriptions allows.</summary>
        Rationed,
        Always,
    }
}
