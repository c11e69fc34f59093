/*
 * Fills one row with an icon, a value, a name and a note. An item id is first tried as a cricketer
 * card, which shows its own picture, title and facts; everything else gets its icon, count and
 * name from StoreItems. Prices skip that step and pass their texts straight in.
 */
using Framework.Ui;

namespace Game.Economy;

/// <summary>One of the things in a pack, or one of the prices of an entry.</summary>
public sealed class UIStorePopupItem : Component
{
    public Picture _ItemIcon = null!;
    public Label _ItemValue = null!;
    public Label _ItemName = null!;

    /// <summary>What a card is worth.</summary>
    public Label _ItemNote = null!;

    /// <summary>Such as "2,000 coins".</summary>
    public static string Words(int itemId, int count) =>
        Card(itemId) is { } card ? I2Utility.Format("KEY_ITEM_CARD_OF", card.Title) : $"{Value(itemId, count)} {StoreItems.Name(itemId, count).ToLowerInvariant()}".Trim();

    public void SetItem(int itemId, int count)
    {
        // For a card the count isn't shown: its title takes the place of the value and the name
        // stays empty.
        if (Card(itemId) is { } card)
            SetItem(card.Picture, card.Title, "", FactsOfCard(itemId));
        else
            SetItem(StoreItems.Icon(itemId), Value(itemId, count), StoreItems.Name(itemId, count));
    }

    public void SetItem(string? icon, string value, string name, string note = "")
    {
        (_ItemIcon.Source, _ItemValue.Text, _ItemName.Text) = (icon, value, name);
        // Empty values and notes are switched off, not just blanked, and switched on again when
        // the row is reused.
        _ItemValue.Object.IsActive = value.Length > 0;
        _ItemNote.Text = note;
        _ItemNote.Object.IsActive = note.Length > 0;
    }

    /// <summary>
    /// Rarity and powers come from the player's card information; if that or its cricketer is
    /// missing, the plain item name stands in.
    /// </summary>
    private static string FactsOfCard(int itemId) =>
        ProfileManager.Instance.TryGetCrickterCardInfoBasedOnStoreId(itemId, out var card) && card.pCricketer is { } man
            ? I2Utility.Format("KEY_ITEM_CARD_FACTS", I2Utility.GetTermValue($"KEY_RARITY_{card.GetRarity()}"), man._BaseBattingPower, man._BaseBowlingPower)
            : StoreItems.Name(itemId);

    /// <summary>
    /// Null means "treat it as an ordinary item", either because the kind differs or because no
    /// product has that id.
    /// </summary>
    private static StoreProductData? Card(int itemId) => StoreItems.KindOf(itemId) == RewardTypeEnum.eCricketerCard ? StaticGameData.Instance.FindProduct(itemId) : null;

    /// <summary>
    /// Unlimited energy is tested first, so it reads as a word whatever its count. An item without
    /// a kind has no value, which is why Words trims the leading space.
    /// </summary>
    private static string Value(int itemId, int count) =>
        itemId == StaticGameData.Instance.pGlobalDataInstance._StoreItemIdForUnlimitedEnergy ? I2Utility.GetTermValue("KEY_ITEM_UNLIMITED")
        : StoreItems.KindOf(itemId) == RewardTypeEnum.None ? ""
        : count.InFigures();
}
