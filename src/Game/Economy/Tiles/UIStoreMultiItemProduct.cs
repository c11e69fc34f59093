/*
 * Adds a description and a countdown to the plain product tile. RefreshData lets the base draw
 * picture, title and price, then writes what Describe returns and chooses a clock by the kind of
 * store. A product without a clock hides the timer.
 */
using Framework.Ui;
using Game.App.Screens;

namespace Game.Economy;

/// <summary>A tile that also says what is in a pack or a subscription, and how long an offer still stands.</summary>
public sealed class UIStoreMultiItemProduct : UIStoreSingleProduct
{
    private const int MostBenefits = 3;

    public Label? _Description;
    public Countdown _TimerText = null!;

    /// <summary>Time left of an offer that the PvP store keeps, by its place.</summary>
    private static TimeSpan PvpTimeLeft(StoreProductData product) => PvpPackOffers.Slots?.TimeLeft(product.mPvpTimerStatusFor) ?? TimeSpan.Zero;

    public override void RefreshData()
    {
        base.RefreshData();
        var product = pAssignedProduct;
        _Description?.Text = Describe(product);
        // Without a label the whole assignment is skipped, its right side too, so the text isn't
        // read from null. An empty description hides the label.
        _Description?.Object.IsActive = _Description.Text.Length > 0;

        // Null means no countdown. The general store times products with an expiry timer, but not
        // subscriptions; the PvP store times packs of several items, unless they are for a
        // specific cricketer.
        Func<TimeSpan>? timeLeft = mCurrentStoreType switch
        {
            StoreType.eStoreForCommon when product is { IsSubscriptionProduct: false, pExpiryTimer: { } timer } => timer.GetTimeSpan,
            StoreType.eStoreForPvP when product is { mSpecificCricketerPack: false, _ItemList.Length: > 1 } => () => PvpTimeLeft(product),
            _ => null,
        };
        _TimerText.Object.IsActive = timeLeft != null;
        if (timeLeft != null)
            _TimerText.Follow(timeLeft, () => _TimerText.Object.IsActive = false);
    }

    /// <summary>
    /// The order matters: a subscription is told by its benefits however many items it has. With
    /// MostBenefits at 3, eight benefits give three lines and one for the other 5.
    /// </summary>
    private static string Describe(StoreProductData product) =>
        product.IsSubscriptionProduct ? SubscriptionWords.Summary(product, MostBenefits)
        : product._ItemList.Length > 1 ? string.Join('\n', product.Contents.Select(static part => UIStorePopupItem.Words(part.Item, part.Count)))
        : ProfileManager.Instance.GetCrickterCardInfo(product._ProductId)?.pCricketer is { } man
            ? $"{I2Utility.GetTermValue($"KEY_STORE_RARITY_{man._Rarity}")}\n{I2Utility.GetTermValue($"{man._PlayingMode}")}, {man._Nationality}"
        : product.Description;
}
