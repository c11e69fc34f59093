using Framework.Ui;
using Game.Match;
using Via = Game.Data.StoreProductData.ConsumeVia;

namespace Game.Data;

/// <summary>A cricketer as the player collects him: his record, the product that sells him, his stamina and his two badges.</summary>
public sealed partial class CricketerCard
{
    public const string CARD_ATTRIBUTE_STAMINA = "CARD_ATTRIBUTE_STAMINA";
    public const string CARD_ATTRIBUTE_START_TIME_STAMP = "CARD_ATTRIBUTE_START_TIME";

    private const int GemsPerPoint = 1;

    private readonly Signal<int> mOnStaminaUpdateCallBack = new();
    private readonly TimedProperty? mStamina;
    private readonly CardBadges? badges;

    /// <summary>The product names him by his row in the common table, counted from 1.</summary>
    public CricketerCard(StoreProductData aProduct)
    {
        var row = aProduct._ItemList.FirstOrDefault();
        pCricketer = StaticGameData.Instance.GetCricketerInfo(row - 1, GameMode.EVENT);
        if (pCricketer == null)
        {
            Log.Warning($"No Cricketer Found:{row}");
            return;
        }
        pProduct = aProduct;
        if (aProduct._PurchaseVia == Via.IN_STORE_PACK)
            pContainerStorePack = StaticGameData.Instance.FindProduct(aProduct._InWhichPack);
        badges = new(this, aProduct);
        mStamina = new();
        mStamina.ValueChanged.Add((_, _) => InvokeStaminaUpdateCallBack());
        AccountTimers.Begin(mStamina, ProfileManager.Instance.mUserProfile?._UserData, $"STMN{pCricketer._CricketerId}", TimeToIncrementStamina(), pCricketer._MaxStamina);
    }

    /// <summary>A card that is only looked at: no product, no stamina, no badges.</summary>
    public CricketerCard(int cricketerId)
    {
        pCricketer = StaticGameData.Instance.GetAllCricketerDataById(cricketerId, ProfileManager.Instance.mCurrGameMode);
        if (pCricketer == null)
            Log.Warning($"No Cricketer Found : {cricketerId}");
    }

    /// <summary>The same for one who is in no table, such as a player of a quick match.</summary>
    public CricketerCard(Cricketer cricketer) => pCricketer = cricketer;

    public Cricketer? pCricketer { get; }

    public StoreProductData? pProduct { get; }

    /// <summary>The pack in which alone it is sold.</summary>
    public StoreProductData? pContainerStorePack { get; }

    public int pCurrentStamina => mStamina?.Currentvalue ?? 0;

    public int MaxStamina => pCricketer?._MaxStamina ?? 0;

    public TimeSpan TimeToNextPoint => mStamina?.GetTimeSpan() ?? TimeSpan.Zero;

    public bool IsUnlocked => pProduct?.IsUnlocked() != false;

    /// <summary>The source of its picture; none when the product names it in a form that we don't know.</summary>
    public string? Portrait => field ??= CardPictures.Portrait(GetIconUrl());

    public InventoryItem? pInventoryItem
    {
        get
        {
            if (!IsOwnedByUser())
                Log.Error($"Not Owned By user:{pProduct?._ProductId}");
            return pProduct == null ? null : UserInventory.pInstance?.GetInventoryItem(pProduct._ProductId);
        }
    }

    public bool pIsBadgeNewCardShowing
    {
        get => badges?.IsNew == true;
        set => badges?.IsNew = value;
    }

    public bool pIsBadgeAvailableForPurchase
    {
        get => badges?.IsOnSale == true;
        set => badges?.IsOnSale = value;
    }

    /// <summary>Seconds until the last of these cricketers is rested.</summary>
    public static double TotalTimeRemainingForMaxStaminaUpdate(int[] aIDs) =>
        aIDs.Select(static id => ProfileManager.Instance.GetCrickterCardInfo(id)?.CalculateRemainingTimeToIncrementFullStamina() ?? 0).Append(0).Max();

    public bool IsOwnedByUser() => pProduct != null && ProfileManager.Instance.IsInventoryHasItem(pProduct._ProductId);

    /// <summary>Also leaves the matches that remain in his record.</summary>
    public bool IsHireByUser(bool IsIgnoreMatchCount)
    {
        if (pCricketer == null)
            return false;
        pCricketer._HireMatchCount = 0;
        foreach (var hire in StaticGameData.Instance.GetPvpModeData().GetPvpModeGwData()._hireCrickterList)
        {
            if (hire._HiredCricketerId != pCricketer._CricketerId)
                continue;
            pCricketer._HireMatchCount = hire._HiredCricketerMatchCount;
            if (hire._HiredCricketerMatchCount > 0 || IsIgnoreMatchCount)
                return true;
        }
        return false;
    }

    /// <summary>False only when he has none at all.</summary>
    public bool ConsumeStamina(int aStamina)
    {
        if (pCurrentStamina < 1)
            return false;
        for (var point = 0; point < aStamina; point++)
            mStamina!.DecreaseLevel();
        AccountTimers.Keep(mStamina!);
        return true;
    }

    public void AddStamina(int aStamina)
    {
        if (mStamina == null)
            return;
        mStamina.IncreaseLevel(aStamina);
        AccountTimers.Keep(mStamina);
    }

    public void AddStaminaMax() => AddStamina(MaxStamina - pCurrentStamina);

    public int CalculateCostToIncrementFullStamina() => (MaxStamina - pCurrentStamina) * GemsPerPoint;

    /// <summary>Seconds for one point.</summary>
    public int TimeToIncrementStamina() => StaticGameData.Instance.GetTimeInSecondsToIncrementStamina(GetRarity());

    public double CalculateRemainingTimeToIncrementFullStamina() => pCurrentStamina < MaxStamina ? mStamina?.TimeToMaxInSeconds() ?? 0 : 0;

    public Via ConsumeVia() => pProduct?._PurchaseVia ?? Via.FREE;

    public int UnlockAtLevel() => pProduct?._UnlockLevel ?? 0;

    public Cricketer.Rarity GetRarity() => pCricketer?._Rarity ?? default;

    public string GetIconUrl() => pProduct?._IconUrl ?? "";

    public int GetHireCost() => pProduct?._HiringCost ?? 0;

    public int GetCostOfPurchaseInGrindCurrency() => pProduct?._GrindCurrency ?? 0;

    public int GetCostOfPurchaseInPremiumCurrency() => pProduct?._PremiumCurrency ?? 0;

    public void OnAddedToInventory(int aCnt) => badges?.OnAddedToInventory(aCnt);

    public void ChkIfUnlockedForPurchase() => badges?.ChkIfUnlockedForPurchase();

    public void SetCricketerImage(Picture cricketerImg) => cricketerImg.Source = Portrait ?? cricketerImg.Source;

    public void RegisteOnStaminaUpdateCallBack(Action<int> listener)
    {
        mOnStaminaUpdateCallBack.Remove(listener);
        mOnStaminaUpdateCallBack.Add(listener);
    }

    public void UnRegisteOnStaminaUpdateCallBack(Action<int> listener) => mOnStaminaUpdateCallBack.Remove(listener);

    public void InvokeStaminaUpdateCallBack() => mOnStaminaUpdateCallBack.Raise(pCurrentStamina);

    /// <summary>Stops its clock and its listening: the next player has cards of his own.</summary>
    public void Discard()
    {
        badges?.StopListening();
        if (mStamina != null)
            GlobalTimer.Instance.UnRegisterProperty(mStamina);
    }
}
