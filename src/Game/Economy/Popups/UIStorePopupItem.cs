using System.Globalization;
using Framework.Ui;

namespace Game.Economy;

/// <summary>One of the things in a pack, or one of the prices of an entry.</summary>
public sealed class UIStorePopupItem : Component
{
    public Picture _ItemIcon = null!;
    public Label _ItemValue = null!;
    public Label _ItemName = null!;

    /// <summary>Such as "2,000 coins".</summary>
    public static string Words(int itemId, int count) =>
        Card(itemId) is { } card ? I2Utility.Format("KEY_ITEM_CARD_OF", card.Title) : $"{Value(itemId, count)} {StoreItems.Name(itemId).ToLowerInvariant()}".Trim();

    public void SetItem(int itemId, int count)
    {
        if (Card(itemId) is { } card)
            SetItem(card.Picture, card.Title, StoreItems.Name(itemId));
        else
            SetItem(StoreItems.Icon(itemId), Value(itemId, count), StoreItems.Name(itemId));
    }

    public void SetItem(string? icon, string value, string name)
    {
        (_ItemIcon.Source, _ItemValue.Text, _ItemName.Text) = (icon, value, name);
        _ItemValue.Object.IsActive = value.Length > 0;
    }

    private static StoreProductData? Card(int itemId) => StoreItems.KindOf(itemId) == RewardTypeEnum.eCricketerCard ? StaticGameData.Instance.FindProduct(itemId) : null;

    private static string Value(int itemId, int count) =>
        itemId == StaticGameData.Instance.pGlobalDataInstance._StoreItemIdForUnlimitedEnergy ? I2Utility.GetTermValue("KEY_ITEM_UNLIMITED")
        : StoreItems.KindOf(itemId) == RewardTypeEnum.None ? ""
        : count.ToString("N0", CultureInfo.InvariantCulture);
}
