using Framework.Ui;
using Game.App.Screens;
using Game.Backend;

namespace Game.Services;

/// <summary>The face of the till: what is sold, what it costs, what the purse holds, and the subscriptions that run.</summary>
public sealed class TillSheet : UiDialog
{
    /// <summary>All that is shown only with a product.</summary>
    public SceneObject[] _Sale = [];
    public Picture _Picture = null!;
    public Label _Product = null!;
    public Label _Terms = null!;
    public Label _Price = null!;
    public Label _Purse = null!;
    public SceneObject _Running = null!;
    public Button _Leave = null!;
    public Rows _Subscriptions = null!;

    private IAPStoreListener till = null!;
    private Action<bool>? answered;

    public void Open(IAPStoreListener listener)
    {
        till = listener;
        ShowSale(false);
        ShowState();
    }

    /// <param name="answer">Is told once whether he wants it, also when the sheet is swept away. After a yes the sheet waits to be hidden.</param>
    public void Offer(StoreProductData product, Action<bool> answer)
    {
        answered = answer;
        var ware = till.State!.Wares[product._PlayStoreId];
        _Picture.Source = product.Picture;
        _Product.Text = product.Title;
        _Price.Text = TillState.Words(ware.TrialDays > 0 ? 0 : ware.Price);
        _Terms.Text = ware switch
        {
            { TrialDays: > 0 } => I2Utility.Format("KEY_TILL_TRIAL", ware.TrialDays, TillState.Words(ware.Price), ware.PeriodDays),
            { PeriodDays: > 0 } => I2Utility.Format("KEY_TILL_RENEWS", ware.PeriodDays),
            _ => I2Utility.GetTermValue("KEY_TILL_ONCE"),
        };
        ShowSale(true);
    }

    public void StopRenewing(string storeId) => Till.StopRenewing(
        storeId,
        state =>
        {
            till.Take(state);
            // If the game is closed now, its next start would else blame the purse for the end.
            ProfileManager.Instance.mUserProfile?._UserData.Save();
            if (IsAlive)
                ShowState();
        },
        static _ => ShowToast.Instance.ShowToastOnUiThread(I2Utility.GetTermValue("KEY_ERROR_SYNCING_POPUP_TITLE")));

    protected override void Created()
    {
        base.Created();
        OnButtonPress.Add(Pressed);
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        Answer(false);
    }

    private void Pressed(int button)
    {
        if (_LoadingBar!.IsActive)
            return;
        if (button == BTN_OK)
            ShowLoadingAnimation();
        Answer(button == BTN_OK);
        if (button != BTN_OK)
            HideImmediately();
    }

    private void ShowSale(bool isShown)
    {
        Array.ForEach(_Sale, part => part.IsActive = isShown);
        _Leave.Label!.Term = isShown ? "KEY_CANCEL" : "KEY_CLOSE";
    }

    private void Answer(bool wantsIt)
    {
        var answer = answered;
        answered = null;
        answer?.Invoke(wantsIt);
    }

    private void ShowState()
    {
        var state = till.State!;
        _Purse.Text = TillState.Words(state.Purse);
        _Running.IsActive = state.Subscriptions.Count > 0;
        _Subscriptions.Show(state.Subscriptions, (TillSubscriptionRow row, SubscriptionInfo held) => row.Show(held, (till.GetProduct(held.StoreId) as StoreProductData)?.Title));
    }
}
