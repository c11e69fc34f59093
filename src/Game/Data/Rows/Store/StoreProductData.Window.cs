using System.Text.Json.Serialization;

namespace Game.Data;

/// <content>The time in which a product is offered.</content>
public sealed partial class StoreProductData
{
    public const string PRODUCT_UNLOCKED_DATETIME = nameof(PRODUCT_UNLOCKED_DATETIME);

    private static readonly Signal<StoreProductData> mOnProductStatusChangeCallback = new();

    [JsonIgnore]
    public readonly Signal OnProductStatusLaunch = new();

    private readonly PerPlayer<(TimedProperty? Timer, ProductStatus Status)> window = new();

    public enum ProductStatus
    {
        NONE,
        WILL_LAUNCH_IN_FUTURE,
        LAUNCH,
        LAUNCHED_IN_PAST,
    }

    /// <summary>Runs to the end of the window.</summary>
    [JsonIgnore]
    public TimedProperty? pExpiryTimer => window.Value.Timer;

    /// <summary>
    /// When this player first met it. It is kept with his profile: the server holds no record of an item that he has never had.
    /// A moment yet to come was noted by a clock that has been set back since, and counts as none.
    /// </summary>
    public DateTime? pUnlockedAtDate
    {
        get
        {
            var noted = UtcText.Read(Player?.mUserProfile?._ProfilData.GetAttrib(UnlockKey));
            return GlobalTimer.Instance is { Ready: true } clock && noted > clock.GetCurrentDateTime() ? null : noted;
        }
    }

    private string UnlockKey => $"{PRODUCT_UNLOCKED_DATETIME}_{_ProductId}";

    public static void RegisterOnProductStatusUpdateCallBack(Action<StoreProductData> listener)
    {
        mOnProductStatusChangeCallback.Remove(listener);
        mOnProductStatusChangeCallback.Add(listener);
    }

    public static void UnRegisterOnProductStatusUpdateCallBack(Action<StoreProductData> listener) => mOnProductStatusChangeCallback.Remove(listener);

    public bool IsTimeBound() => _ValidForSeconds > 0;

    public ProductStatus GetProductStatus() => window.Value.Status;

    /// <summary>In UTC. Without a start in the table the window opens when the player first reaches its level.</summary>
    public DateTime? GetStartDateAndTime() => UtcText.Read(_StartDateAndTime) ?? pUnlockedAtDate;

    /// <summary>Starts the launch window, if it has a start by now.</summary>
    public void Init()
    {
        if (!_Launch || !IsTimeBound())
            return;
        if (IsUnlocked() && GetStartDateAndTime() == null)
            SaveUnlockingTime(true);
        if (GetStartDateAndTime() is { } start)
            InitTimer(start);
    }

    public void SaveUnlockingTime(bool aUpdateToServer) =>
        Player?.mUserProfile?._ProfilData.UpdateUserAttribs(UnlockKey, UtcText.Write(GlobalTimer.Instance.GetCurrentDateTime()), aUpdateToServer, SyncPoint.TAG_USER_ATTRIB);

    public void InvokeOnProductStatusUpdateCallBack()
    {
        mOnProductStatusChangeCallback.Raise(this);
        OnProductStatusLaunch.Raise();
    }

    private void InitTimer(DateTime start)
    {
        if (pExpiryTimer != null)
            GlobalTimer.Instance.UnRegisterProperty(pExpiryTimer);
        window.Value = default;
        var untilStart = (start - GlobalTimer.Instance.GetCurrentDateTime()).TotalSeconds;
        if (-untilStart >= _ValidForSeconds)
        {
            Enter(ProductStatus.LAUNCHED_IN_PAST);
            return;
        }
        var timer = window.Value.Timer = new();
        timer.ValueChanged.Add(MExpiryTimer_ValueChanged);
        timer.PutBack.Add(Init);
        timer.Init($"STORE_PRODUCT_TIMER_{_ProductId}", (long)_ValidForSeconds + (long)untilStart, 1, aPresistent: false, aDefaultToMax: false);
        Enter(untilStart > 0 ? ProductStatus.WILL_LAUNCH_IN_FUTURE : ProductStatus.LAUNCH);
    }

    private void MExpiryTimer_ValueChanged(int value, string tag)
    {
        if (value > 0)
            Enter(ProductStatus.LAUNCHED_IN_PAST);
    }

    private void Enter(ProductStatus status)
    {
        window.Value.Status = status;
        InvokeOnProductStatusUpdateCallBack();
    }
}
