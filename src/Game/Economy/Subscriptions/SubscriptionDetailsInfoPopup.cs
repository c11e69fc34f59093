/*
 * Fills the popup with the benefits, terms, prices and pictures of one subscription and puts its
 * buy tile in place. SetData starts with the details in view; ShowOverview and ShowAllDetails then
 * switch between them and a single picture. A successful purchase on the tile closes the popup,
 * which is what SubscriptionDesk waits for before it reports the outcome.
 */
using Framework.Ui;
using Game.Services;

namespace Game.Economy;

/// <summary>Sells one subscription: all that it gives, what it costs, and its terms.</summary>
public sealed class SubscriptionDetailsInfoPopup : StoreDialog
{
    public Pager scrollSnap = null!;
    public Rows lstSubscriptionInfoTemplate = null!;
    public Label txtDescription = null!;
    public Label txtTerms = null!;
    public Label txtTrialInfo = null!;
    public Label txtIntroductoryMsg = null!;
    public UIStoreSingleProduct mUIStoreSingleProduct = null!;
    public SceneObject objDetailDescription = null!;
    public SceneObject objOverview = null!;
    public SubscriptionInfoTemplate imgFeatureOVerview = null!;

    /// <summary>
    /// In the order of the pager's pages, so that scrollSnap.Page can serve as its index.
    /// </summary>
    private SubscripionRewardsData[] pictured = [];

    /// <param name="aSelectedReward">Its picture is shown first.</param>
    public void SetData(StoreProductData aProduct, ESubscriptionRewards aSelectedReward)
    {
        SetTitleText(aProduct.Title);
        // The index starts at 0, hence the 1 added to number the lines.
        txtDescription.Text = string.Join('\n', SubscriptionWords.Benefits(aProduct).Select(static (benefit, index) => I2Utility.Format("KEY_SUBSCRIPTION_BENEFIT_LINE", index + 1, benefit)));
        txtTerms.Text = SubscriptionWords.Terms(aProduct);
        txtTrialInfo.Text = I2Utility.Format("KEY_FREE_TRIAL_INFO", aProduct._TrialPeriod);
        // The parent is switched, so whatever surrounds the label goes with it.
        txtTrialInfo.Object.Parent!.IsActive = SubscriptionWords.HasTrial(aProduct);
        // An empty text means there is no earlier price to name, and the message below is hidden.
        var before = PriceTag.Before(aProduct);
        txtIntroductoryMsg.Text = I2Utility.Format("KEY_INTRODUCTORY_SUBSCRIPTION_MSG", SubscriptionWords.PerPeriod(before, aProduct));
        txtIntroductoryMsg.Object.IsActive = before.Length > 0;

        pictured = [.. SubscriptionWords.Rows(aProduct).Where(static row => row.rewardImage.Length > 0)];
        var pictures = lstSubscriptionInfoTemplate.Show(pictured, static (SubscriptionInfoTemplate picture, SubscripionRewardsData row) => picture.SetData(row));
        // A reward without a picture, such as NONE from the status popup, gives −1, which becomes
        // 0, the first picture.
        scrollSnap.JumpTo(Math.Max(0, pictures.ToList().FindIndex(picture => picture.pSubscriptionFeature == aSelectedReward)));
        mUIStoreSingleProduct.AssignProduct(aProduct);
        ShowAllDetails();
    }

    /// <summary>The picture in sight takes the place of the details.</summary>
    public void ShowOverview()
    {
        // With no pictures there is no row to enlarge, and the details stay.
        if (pictured.ElementAtOrDefault(scrollSnap.Page) is not { } row)
            return;
        (objDetailDescription.IsActive, objOverview.IsActive) = (false, true);
        imgFeatureOVerview.SetData(row);
    }

    public void ShowAllDetails() => (objDetailDescription.IsActive, objOverview.IsActive) = (true, false);

    public void OnPrivacy() => TermsAndConditionPopup.Open().SetSubscriptionTermsData();

    protected override void Created()
    {
        base.Created();
        mUIStoreSingleProduct.PurchaseEnded.Add(OnPurchaseEnded);
    }

    private void OnPurchaseEnded(bool isBought)
    {
        // After a failed purchase the popup stays open, so he can try again.
        if (isBought)
            HideImmediately();
    }
}
