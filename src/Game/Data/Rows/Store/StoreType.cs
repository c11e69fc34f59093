namespace Game.Data;

/// <summary>The store in which a page, a tile or a product is shown.</summary>
public enum StoreType
{
    eStoreForCommon,
    eStoreForPvP,
    eStoreForLobby,
}

/// <summary>The two places in which the PvP store offers a pack of cards.</summary>
public enum PVPPackTimerStatusFor
{
    eFirstPlace,
    eSecondPlace,
}
