/*
 * Works out what a player holds towards one condition of entry, with the icon and text keys to
 * show for it. Of chooses by the condition's type and reads the amount from the profile, by way of
 * OfCards for the four rarities. It doesn't compare the amount with the one required, so a met
 * condition gives a record too, and telling them apart is left to the caller.
 */
using static Game.Data.EligibilityTypeEnum;

namespace Game.App.Screens;

/// <summary>How far the player is from one condition of entry.</summary>
/// <param name="MissingKey">How much of what he still needs: {0} more, {1} in all.</param>
/// <param name="ButtonKey">Where he gets more of it.</param>
internal sealed record UnmetCondition(EligibilityData Condition, int Held, SetRewardType Icon, string MissingKey, string ButtonKey)
{
    private static ProfileManager Player => ProfileManager.Instance;

    /// <summary>
    /// With 10 required and 7 held, {0} is 3 and {1} is 10. Held stays as it was when the record
    /// was made.
    /// </summary>
    public string Line => I2Utility.Format(MissingKey, Condition._Value - Held, Condition._Value);

    /// <summary>None for a condition that is never listed.</summary>
    public static UnmetCondition? Of(EligibilityData condition) => condition._Type switch
    {
        eLevel => new(condition, Player.GetUserLevel(), SetRewardType.LEVEL, "KEY_MISSING_LEVEL", "KEY_NOT_ENOUGH_LEVEL_POPUP_BUTTONTXT"),
        eRP => new(condition, Player.GetCurrUserRP(), SetRewardType.RP, "KEY_MISSING_RP", "KEY_NOT_ENOUGH_RP_POPUP_BUTTONTXT"),
        eRarrity_Rare => OfCards(condition, Cricketer.Rarity.RARE),
        eRarrity_Common => OfCards(condition, Cricketer.Rarity.COMMON),
        eRarrity_Legendary => OfCards(condition, Cricketer.Rarity.LEGENDARY),
        eRarrity_Uncommon => OfCards(condition, Cricketer.Rarity.UNCOMMON),
        eEventTickets => new(condition, EventTickets(), SetRewardType.INVENTORY_ITEM, "KEY_MISSING_EVENT_TICKETS", "KEY_NOT_ENOUGH_EVENTTICKET_POPUP_BUTTONTXT"),
        ePremium => new(condition, Player.GetCurrPremiumCurrencyCnt(), SetRewardType.PREMIUMCURRENCY, "KEY_MISSING_GEMS", "KEY_STORE"),
        eGrind => new(condition, Player.GetCurrGrindCurrencyCnt(), SetRewardType.GRINDCURRENCY, "KEY_MISSING_COINS", "KEY_STORE"),
        _ => null,
    };

    /// <summary>
    /// A negative count is taken as 0, so that no more tickets are called missing than are
    /// required.
    /// </summary>
    private static int EventTickets() => Math.Max(0, Player.GetInventoryItemCount(StaticGameData.Instance.pGlobalDataInstance._StoreItemIdForEventTicket));

    private static UnmetCondition OfCards(EligibilityData condition, Cricketer.Rarity rarity)
    {
        Player.InitEventModeSpecific();
        // A card without a cricketer matches no rarity, and its product isn't looked at.
        var owned = Player.pList_AllCard.Count(card => card.pCricketer?._Rarity == rarity && Player.IsInventoryHasItem(card.pProduct!._ProductId));
        // The enum member's name becomes part of the key: RARE gives KEY_MISSING_RARE_CARDS.
        // Renaming a member changes the key.
        return new(condition, owned, SetRewardType.CARD, $"KEY_MISSING_{rarity}_CARDS", "KEY_NOT_ENOUGH_CARD_POPUP_BUTTONTXT");
    }
}
