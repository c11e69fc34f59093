using Game.Backend;

namespace Game.Data;

/// <summary>One kind of thing that the player holds or has held: a card, a ticket, a pack.</summary>
public sealed class InventoryItem
{
    /// <summary>These are read without the server, so this machine keeps them too.</summary>
    private static readonly string[] MirroredKeys = ["CARD_ATTRIBUTE_STAMINA", "CARD_ATTRIBUTE_START_TIME", "PRODUCT_UNLOCKED_DATETIME"];

    private readonly Dictionary<string, string> mAttributes = [];
    private readonly GWUser owner;
    private GWUserInventoryItem? onServer;

    internal InventoryItem(GWUser owner, int itemId, string backendId)
    {
        (this.owner, _ItemID, _ExternalID1) = (owner, itemId, backendId);
        foreach (var key in MirroredKeys)
            if (PlayerPrefsPlus.HasKey(itemId + key))
                mAttributes[key] = PlayerPrefsPlus.GetString(itemId + key);
    }

    public int _ItemID { get; }

    /// <summary>The server's id of it.</summary>
    public string _ExternalID1 { get; private set; }

    public long _Level => onServer?.Level ?? 0;

    /// <summary>As many as the server has booked.</summary>
    public long _Count { get; internal set; }

    /// <summary>What it hasn't booked yet.</summary>
    public long _CountDelta => owner.inventory.PendingChange(_ItemID);

    public IReadOnlyDictionary<string, string> _Attributes => mAttributes;

    public void SetAttribs(string attribsKey, string attribValue, bool aUpdateToServer)
    {
        mAttributes[attribsKey] = attribValue;
        PlayerPrefsPlus.SetString(_ItemID + attribsKey, attribValue);
        if (aUpdateToServer)
            onServer?.UpdateState(owner, mAttributes, tag: null);
    }

    /// <param name="told">None when the server's listing no longer has it.</param>
    internal void Take(GWUserInventoryItem? told)
    {
        (onServer, _Count) = (told, told?.Units ?? 0);
        if (told == null)
            return;
        _ExternalID1 = told.Item_id;
        foreach (var key in MirroredKeys)
            if (told.Attribs.TryGetValue(key, out var value))
                mAttributes.TryAdd(key, value);
    }
}
