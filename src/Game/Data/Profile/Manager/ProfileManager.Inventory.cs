namespace Game.Data;

/// <summary>Cards, tickets, boosters and packs. Offline he has none, and gets none.</summary>
public sealed partial class ProfileManager
{
    /// <summary>An item was given to the player, by its id: the store and the achievements want to know.</summary>
    public static readonly Signal<int> OnItemAdded = new();

    /// <summary>-1 when he has never held it.</summary>
    public int GetInventoryItemCount(int aItemId) => (int)(mUserProfile?._UserInventory.GetItemCount(aItemId) ?? 0);

    public bool IsInventoryHasItem(int aItemId) => aItemId == StaticGameData.Instance.pGlobalDataInstance._StoreItemIdForUnlimitedEnergy
        ? CheckPackPurchasedPreviously(aItemId)
        : GetInventoryItemCount(aItemId) > 0;

    public bool CheckPackPurchasedPreviously(int packID) => mUserProfile?._ProfilData.UserOwnPackList().Contains(packID) == true;

    public void SavePackInProfile(int packId) => mUserProfile?._ProfilData.SavePack(packId);

    /// <summary>What is bought once isn't given again.</summary>
    /// <param name="aStorePackFlag">It is a pack: the server credits what is in it.</param>
    public void AddItemToInventory(StoreProductData aProduct, int aCnt, bool aServerSavingFlag = true, string? aTag = null, bool aStorePackFlag = false)
    {
        if (aProduct._ProductType != IAPProduct.NonConsumable || !IsInventoryHasItem(aProduct._ProductId))
            AddCardToInventoryForAddOrLiquid(aProduct, aCnt, aServerSavingFlag, aTag, aStorePackFlag);
    }

    /// <summary>Gives it also when he has it already.</summary>
    public void AddCardToInventoryForAddOrLiquid(StoreProductData aProduct, int aCnt, bool aServerSavingFlag = true, string? aTag = null, bool aStorePackFlag = false) =>
        AddItemToInventory(aProduct._ProductId, aProduct._ProductType == IAPProduct.NonConsumable ? Math.Min(aCnt, 1) : aCnt, aServerSavingFlag, aTag, aStorePackFlag);

    public void AddItemToInventory(int aItemId, int aCnt, bool aServerSavingFlag = true, string? aTag = null, bool aStorePackFlag = false)
    {
        if (mUserProfile == null)
            return;
        mUserProfile._UserInventory.AddItem(aItemId, aServerSavingFlag, aCnt, aTag, aStorePackFlag);
        if (aCnt > 0)
            AnnounceItem(aItemId);
    }

    /// <summary>Only shows what the server has credited by itself.</summary>
    public void AddItemToInventoryLocally(StoreProductData aProduct, int aCnt)
    {
        if (mUserProfile == null)
            return;
        mUserProfile._UserInventory.AddItemLocally(aProduct._ProductId, aProduct._BackendInventoryID, aCnt);
        AnnounceItem(aProduct._ProductId);
    }

    /// <summary>Tells of an item that he has been given, also of one that the server took out of a pack.</summary>
    public static void AnnounceItem(int itemId)
    {
        // Looked up first: a card that isn't made yet can't hear that it has come.
        Instance.TryGetCrickterCardInfoBasedOnStoreId(itemId, out var card);
        StaticGameData.Instance.FindProduct(itemId)?.ItemIsAddedToInventory();
        if (card?.pCricketer is { } cricketer)
        {
            Instance.CheckForCardRelatedAchievements(cricketer);
            Instance.UpdateCricketerAddedInInventorySuccess();
        }
        OnItemAdded.Raise(itemId);
    }

    /// <summary>False, and nothing is taken, when he hasn't so many.</summary>
    public bool ConsumeItemFromInvetory(int aItemId, int aCnt, bool aServerSavingFlag = true, string? aTag = null)
    {
        if (aCnt < 0 || GetInventoryItemCount(aItemId) < Math.Max(aCnt, 1))
            return false;
        mUserProfile!._UserInventory.RemoveItem(aItemId, aServerSavingFlag, aCnt, aTag);
        return true;
    }
}
