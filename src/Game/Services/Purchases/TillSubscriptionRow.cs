/*
 * Show fills the row from one subscription and keeps its store id, which Stop later hands to the
 * sheet that holds the row.
 */
using Framework.Ui;
using Game.Backend;

namespace Game.Services;

/// <summary>A running subscription on the till's sheet.</summary>
public sealed class TillSubscriptionRow : Component
{
    public Label _Name = null!;
    public Label _Until = null!;
    public Button _Stop = null!;

    private string storeId = "";

    public void Show(SubscriptionInfo held, string? title)
    {
        storeId = held.StoreId;
        _Name.Text = title ?? held.StoreId;
        _Until.Text = I2Utility.Format(held.Cancelled == null ? "KEY_TILL_RENEWS_ON" : "KEY_TILL_ENDS_ON", held.NextBilling);
        // A cancelled subscription keeps its row, with NextBilling as its end, but can't be
        // stopped again.
        _Stop.Object.IsActive = held.Cancelled == null;
    }

    public void Stop() => Object.GetComponentInParents<TillSheet>()!.StopRenewing(storeId);
}
