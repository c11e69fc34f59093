/*
 * Gives names to the strings that sort products into pages and groups. StoreProductData compares a
 * product's _Category and _ProductGroup with them by exact text, so a changed value must change in
 * the product data and the texts as well.
 */
namespace Game.Data;

/// <summary>The pages of the stores, and the groups that they stand in. Each is also the key of its name.</summary>
public static class StoreCategory
{
    public const string Bundle = "KEY_STORE_BUNDLE";
    public const string Weekly = "KEY_STORE_SUBSCRIPTION_PACK_WEEKLY";
    public const string Monthly = "KEY_STORE_SUBSCRIPTION_PACK_MONTHLY";
    public const string Yearly = "KEY_STORE_SUBSCRIPTION_PACK_YEARLY";
    public const string TournamentTickets = "KEY_STORE_TOURNAMENT_TICKETS";
    public const string Gems = "KEY_STORE_GEMS";
    public const string Coins = "KEY_STORE_COINS";
    public const string EventTickets = "KEY_STORE_EVENT_TICKET";
    public const string Energy = "KEY_STORE_ENERGY";
    /// <summary>
    /// Products on this page are no longer offered once bought, and stop counting for the store's
    /// badge once owned.
    /// </summary>
    public const string Packs = "KEY_STORE_PACKS";
    public const string Cards = "KEY_STORE_CARD";

    public const string LeagueTickets = "KEY_STORE_LEAGUE_TICKET";
    public const string PvpPacks = "KEY_STORE_PACKS_PVP";
    public const string PvpOffers = "KEY_STORE_OFFER_PACKS_PVP";
    public const string FirstCardPack = "KEY_STORE_FIRST_CARDPACK";
    public const string SecondCardPack = "KEY_STORE_SECOND_CARDPACK";
    public const string SocialItem = "KEY_SOCIAL_STORE_ITEM";
    public const string FriendsTicket = "KEY_SOCIAL_STORE_FRIENDS_TICKET";

    /// <summary>
    /// Groups are matched against _ProductGroup, not _Category.
    /// </summary>
    public const string BundleGroup = "STORE_GROUP_BUNDLE";
    public const string SubscriptionGroup = "STORE_GROUP_SUBSCRIPTION";
    /// <summary>
    /// Membership gives a product the shared tournament description and a picture from the
    /// trophies.
    /// </summary>
    public const string TournamentGroup = "STORE_GROUP_TOURNAMENT";
}
