using System.Numerics;
using Framework.Ui;
using Game.Presentation.Cards;

namespace Game.Economy;

/// <summary>What the popups of one product share: its picture, what is in it, and what is taken off its price.</summary>
public abstract class ProductPopup : StoreDialog
{
    private static readonly Vector2 BesideCard = new(-72, 0);

    public Picture _StoreItemImage = null!;

    /// <summary>The first cricketer in it: he is what a pack is bought for.</summary>
    public UiCricketerCard _Card = null!;
    public Rows _StoreItemContainer = null!;
    public SceneObject _OfferGO = null!;
    public Label _OfferText = null!;
    public Label _PriceBeforeOfferTxt = null!;

    /// <summary>The small print.</summary>
    public Label _LDuplicateCricketer = null!;
    public SceneObject _BuyPanel = null!;
    public SceneObject _BtnContinue = null!;

    public bool pIsInitialized { get; private set; }

    /// <param name="regular">The product that it replaces at a discount.</param>
    protected void Fill(StoreProductData product, StoreProductData? regular, bool isPurchased, string smallPrint)
    {
        SetTitleText(product.Title);
        _StoreItemImage.Source = product.Picture;
        ShowCard(product);
        ShowContents(product);
        var before = isPurchased ? "" : PriceTag.Before(product, regular);
        _OfferGO.IsActive = before.Length > 0;
        _OfferText.Text = "−" + PriceTag.Discount(product);
        _PriceBeforeOfferTxt.Text = before.Length > 0 ? I2Utility.Format("KEY_STORE_PRICE_BEFORE", before) : "";
        _LDuplicateCricketer.Text = smallPrint;
        _LDuplicateCricketer.Object.IsActive = smallPrint.Length > 0;
        (_BuyPanel.IsActive, _BtnContinue.IsActive) = (!isPurchased, isPurchased);
        pIsInitialized = true;
    }

    protected override void OnResult(int button)
    {
        if (button is BTN_BACK or BTN_OK)
            HideImmediately();
    }

    private void ShowCard(StoreProductData product)
    {
        CricketerCard? card = null;
        var hasCard = product._ItemList.Any(item => ProfileManager.Instance.TryGetCrickterCardInfoBasedOnStoreId(item, out card));
        _Card.Object.Parent!.IsActive = hasCard;
        if (card != null)
            _Card.SetInfo(card);
        _StoreItemImage.Offset = hasCard ? BesideCard : default;
    }

    // What is its own content, such as the pack of all tournaments, is told in words.
    private void ShowContents(StoreProductData product)
    {
        var counted = product.Contents.Where(static part => StoreItems.KindOf(part.Item) != RewardTypeEnum.None || StoreItems.IsNoAds(part.Item));
        var words = product.IsSubscriptionProduct ? SubscriptionWords.Summary(product) : product.Description;
        _StoreItemContainer.Show(words.Length > 0 ? [] : counted, static (UIStorePopupItem row, (int Item, int Count) part) => row.SetItem(part.Item, part.Count));
        _StoreItemContainer.Object.IsActive = words.Length == 0;
        _TextBody!.Object.IsActive = words.Length > 0;
        SetBodyText(words);
    }
}
