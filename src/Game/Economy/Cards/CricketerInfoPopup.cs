/*
 * Shows one card and offers what fits its state. The state is worked out afresh in DueScreen, and
 * SetCurrentScreen draws texts, timer and buttons from it. Open comes first, then one of the
 * SetInfo methods, which all end in Fill. After that Tick compares state and stamina with what was
 * last drawn and draws again when either has changed, so the click handlers change the card and
 * leave the drawing to it.
 */
using System.Globalization;
using Framework.Ui;
using Game.App.Screens;
using Game.Backend;
using Game.Home;
using Game.Presentation.Cards;
using Game.Services;
using static Game.Economy.CricketerInfoPopup.ScreenType;
using Via = Game.Data.StoreProductData.ConsumeVia;

namespace Game.Economy;

/// <summary>All about one card. Under it: how to refill his stamina, or how to get him; before a match against others, his price.</summary>
public sealed class CricketerInfoPopup : UiDialog
{
    /// <summary>
    /// How long the popup stays open after a video, so that the new point can be seen on the card.
    /// </summary>
    private const float SecondsToSeeThePoint = 0.5f;
    private const string AdPurpose = "Stamina_Recharge";

    public UiCricketerCard _Card = null!;
    public CricketerFacts _Facts = null!;
    public SceneObject _BottomPanel = null!;
    public Label _TextBottomPanel = null!;
    public Countdown _Timer = null!;
    public Button _Button1 = null!;
    public SceneObject _VideoIcon = null!;
    public Label _Button1Text = null!;
    public PriceButton _Button2 = null!;
    public PriceButton _PvpBuy = null!;
    public SceneObject _PvpOwned = null!;

    private CricketerCard mCricketerCard = null!;
    private bool isPvp;
    private bool isGift;
    /// <summary>
    /// The stamina at the last drawing, which Tick compares with the card's present one.
    /// </summary>
    private int shownStamina;

    public enum ScreenType
    {
        eTimerEnableScreen,
        eTimerDisableScreen,
        eInStorePackOnlyScreen,
        ePlayEventScreen,
        ePlayLegendaryScreen,
        eInLevel,
        eNone,
    }

    public ScreenType mCurrentScreenType { get; private set; } = eNone;

    /// <summary>
    /// Worked out at each reading, because the price depends on the stamina still missing.
    /// </summary>
    private Cost FullRecharge => new(RewardTypeEnum.ePremium, mCricketerCard.CalculateCostToIncrementFullStamina());

    /// <summary>
    /// The first match wins. Ownership comes first, since an owned card needs no way to get it, and
    /// a locked card shows its level before any other source. A card with no product, or one sold
    /// in another way, ends at eNone.
    /// </summary>
    private ScreenType DueScreen => mCricketerCard switch
    {
        var card when card.IsOwnedByUser() => card.pCurrentStamina < card.MaxStamina ? eTimerEnableScreen : eTimerDisableScreen,
        { IsUnlocked: false } => eInLevel,
        { pProduct._PurchaseVia: Via.IN_EVENT } => ePlayEventScreen,
        { pProduct._PurchaseVia: Via.IN_LEGEND } => ePlayLegendaryScreen,
        { pProduct._PurchaseVia: Via.IN_STORE_PACK } => eInStorePackOnlyScreen,
        _ => eNone,
    };

    /// <summary>None when one is open already.</summary>
    public static CricketerInfoPopup? Open() => UiScreenManager.pInstance is { pCurrentScreen: not CricketerInfoPopup { IsAlive: true } } screens
        ? screens.ShowPopup("PfCricketerInfoPopup", null, aCanDissmissFromOutSide: true) as CricketerInfoPopup
        : null;

    public void SetInfo(CricketerCard aCricketerCard) => Fill(aCricketerCard, forPvp: false);

    public void SetInfoPvp(CricketerCard aCricketerCard) => Fill(aCricketerCard, forPvp: true);

    /// <summary>He will be given the card, so it has no price.</summary>
    public void SetInfoGift(CricketerCard aCricketerCard)
    {
        // Set before the card is filled in, because filling draws at once and both text and price
        // depend on it.
        isGift = true;
        SetInfoPvp(aCricketerCard);
    }

    public void OnButton1Click()
    {
        // The same button plays a video for stamina or leads to where the card can be won. Only in
        // the second case does the popup close right away, before the home screen is told to move
        // on.
        if (mCurrentScreenType == eTimerEnableScreen)
        {
            WatchForOnePoint();
            return;
        }
        HideImmediately();
        if (mCurrentScreenType == ePlayLegendaryScreen)
            UiHome.Current?.OnClickLegendary();
        else if (mCurrentScreenType == ePlayEventScreen)
            UiHome.Current?.OnClickEvents();
    }

    /// <summary>Fills him up, for a gem a point.</summary>
    public void OnButton2Click()
    {
        // Read once and kept: after the refill the price would be worked out from a full card, and
        // the reports need what was paid.
        var cost = FullRecharge;
        // Nothing is charged for a card that isn't his or is full already, and a second tap while
        // the popup closes doesn't pay twice.
        if (mCurrentScreenType != eTimerEnableScreen || cost.Amount < 1 || IsClosing)
            return;
        if (!cost.TryPay())
        {
            // The notice is handed to Hide as a callback instead of being shown over the open
            // popup.
            Hide(() => cost.SayMissing("KEY_NOT_ENOUGH_GEM_PURCHASESTAMINA_TITLE", new("KEY_NOT_ENOUGH_GEM_PURCHASESTAMINA_INFO", cost.Amount)));
            return;
        }
        Hide();
        mCricketerCard.AddStaminaMax();
        ReportRecharge("Gems", cost.Amount);
        AnalyticsEvent.Team_recharge_FunnelEvent("Recharge", cost.Amount);
    }

    /// <summary>Before a match there is no time for the store: the pack that makes up what is missing is offered on the spot.</summary>
    public void OnClickBuyButton()
    {
        // Only a card that is for sale but not covered leads to the offer of a pack. With enough
        // money, the purchase popup takes over.
        if (CardDeal.For(mCricketerCard) is { Cost: { IsCovered: false } cost })
            StoreFront.OfferBestFit(cost, static _ => { });
        else
            CricketerPurchasePopup.Offer(mCricketerCard);
    }

    protected override void Tick()
    {
        // Stamina is compared too, because it can change without changing the screen: from 3 to 4
        // of 5 the timer screen stays, but card and price must be drawn anew. Before a card is
        // set, and while closing, nothing is done.
        if (mCricketerCard != null && !IsClosing && (DueScreen != mCurrentScreenType || shownStamina != mCricketerCard.pCurrentStamina))
            SetCurrentScreen(DueScreen);
    }

    private void Fill(CricketerCard card, bool forPvp)
    {
        (mCricketerCard, isPvp) = (card, forPvp);
        SetTitleText(card.pCricketer!._Name);
        _Facts.Show(card.pCricketer);
        _Card._Stamina.IsActive = !forPvp;
        SetCurrentScreen(DueScreen);
    }

    /// <summary>
    /// Draws everything for one state. What was drawn is noted first, so that Tick stays quiet
    /// until something changes. Each control is set on every call, shown or hidden, so nothing is
    /// left over from the state before.
    /// </summary>
    private void SetCurrentScreen(ScreenType type)
    {
        (mCurrentScreenType, shownStamina) = (type, mCricketerCard.pCurrentStamina);
        _Card.SetInfo(mCricketerCard);
        var isOwned = type is eTimerEnableScreen or eTimerDisableScreen;
        var refills = isOwned && !isPvp;
        _TextBottomPanel.Text = isPvp && isOwned ? "" : Explanation(type);
        // Goes by the text set just above: a state without an explanation hides the whole panel.
        _BottomPanel.IsActive = _TextBottomPanel.Text.Length > 0;
        ShowTimer(isPvp ? eNone : type);

        // Shown for an owned card outside a match against others, where it gives a free point, and
        // for cards won in events or the legendary mode, where it leads there.
        _Button1.Object.IsActive = refills || (!isPvp && type is ePlayEventScreen or ePlayLegendaryScreen);
        _Button1.IsInteractable = type != eTimerDisableScreen;
        _VideoIcon.IsActive = type == eTimerEnableScreen;
        _Button1Text.Text = isOwned ? I2Utility.Format("KEY_GET_FREE", 1) : I2Utility.GetTermValue(type == ePlayEventScreen ? "KEY_PLAY_EVENTS" : "KEY_PLAY_LEGENDARY");
        _Button2.Object.IsActive = refills;
        _Button2.Button.IsInteractable = type == eTimerEnableScreen;
        // With full stamina the second button stays visible but can't be pressed, and it shows
        // neither icon nor price.
        _Button2.Show(type == eTimerEnableScreen ? FullRecharge.Icon : null, type == eTimerEnableScreen ? FullRecharge.Figure : "");

        _PvpOwned.IsActive = isPvp && isOwned;
        // There is no deal outside a match against others, for a gift, or when CardDeal finds the
        // card not for sale; the buy button is hidden then.
        var deal = isPvp && !isGift ? CardDeal.For(mCricketerCard) : null;
        _PvpBuy.Object.IsActive = deal != null;
        if (deal is { Cost: var price })
            _PvpBuy.Show(price.Icon, price.Figure);
    }

    /// <summary>
    /// A gift goes before every state. The caller has already left the text empty for an owned card
    /// in a match against others, so the gift text appears only for a card he doesn't have yet.
    /// </summary>
    private string Explanation(ScreenType type) => type switch
    {
        _ when isGift => I2Utility.GetTermValue("KEY_CRICKETERINFO_POPUP_GIFTTEXT"),
        eTimerEnableScreen => I2Utility.GetTermValue("KEY_CRICKETERINFO_POPUP_BODY"),
        eTimerDisableScreen => I2Utility.GetTermValue("KEY_MAX_STAMINA"),
        eInStorePackOnlyScreen => I2Utility.GetTermValue(isPvp ? "KEY_IN_STORE_PACK" : "KEY_PACK_CARD_TIME_LEFT"),
        ePlayEventScreen => I2Utility.GetTermValue("KEY_CRICKETERINFO_POPUP_INEVENTTEXT"),
        ePlayLegendaryScreen => I2Utility.GetTermValue("KEY_CRICKETERINFO_POPUP_INSETREWARDTEXT"),
        eInLevel => I2Utility.Format("KEY_CRICKETERINFO_POPUP_INLEVELTEXT", mCricketerCard.UnlockAtLevel()),
        _ => "",
    };

    /// <summary>
    /// Hands the timer a function to ask for the time left, not a fixed span. Only missing stamina
    /// and a pack with an expiry timer have one; otherwise the timer is hidden. For matches against
    /// others the caller passes eNone, which hides it too.
    /// </summary>
    private void ShowTimer(ScreenType type)
    {
        Func<TimeSpan>? left = type == eTimerEnableScreen ? () => mCricketerCard.TimeToNextPoint
            : type == eInStorePackOnlyScreen && mCricketerCard.pContainerStorePack?.pExpiryTimer is { } offer ? offer.GetTimeSpan
            : null;
        _Timer.Object.IsActive = left != null;
        if (left != null)
            _Timer.Follow(left);
    }

    private void WatchForOnePoint()
    {
        AnalyticsEvent.ADClicksEvent(AdPurpose);
        if (!InternetReachabilityVerifier.IsVerified)
        {
            Notices.NoInternet();
            return;
        }
        RewardedAd.Watch(this, AdsManager.AdsPlacementName.stamina, GiveAdsRewardToUser);
        ReportRecharge("Ads", 0);
    }

    /// <summary>
    /// A video that wasn't watched to the end changes nothing, and the popup stays open for another
    /// try. Otherwise Tick sees the added point and redraws the card before HideSoon closes the
    /// popup.
    /// </summary>
    private void GiveAdsRewardToUser(bool aSuccess)
    {
        if (!aSuccess)
            return;
        mCricketerCard.AddStamina(1);
        AnalyticsEvent.AdWatchedEvent(AdPurpose, gems: 0, coins: 0, energy: 1);
        StartTask(HideSoon());
    }

    private IEnumerator<Wait> HideSoon()
    {
        yield return Wait.Seconds(SecondsToSeeThePoint, Clocks.Screen);
        Hide();
    }

    /// <summary>
    /// The number of gems is 0 when the recharge was paid for with a video.
    /// </summary>
    private void ReportRecharge(string paidWith, int gems) => AnalyticsEvent.RechargeStaminaEvent(
        "Individual", mCricketerCard.pCricketer!._Name, "Single", paidWith, ProfileManager.Instance.GetUserLevel().ToString(CultureInfo.InvariantCulture), gems);
}
