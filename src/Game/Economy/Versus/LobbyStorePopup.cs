/*
 * Runs the friends' store as one popup with two faces, chosen by the category given to Open. Fill
 * draws the goods, then ShowShop adds the timer and the refresh button that only the unlocked
 * social shop has. The shop goes round in a circle: ShowNextSet begins a period and draws its
 * goods, Follow waits for the end, and Renew calls ShowNextSet again. A refresh paid in gems
 * enters that circle early. Purchases arrive through OnProductPurchaseSuccess, which marks goods
 * as sold or counts videos before the base redraws.
 */
using Framework.Ui;
using Game.App.Screens;
using Game.Backend;
using Game.Services;
using static Game.Data.StoreCategory;

namespace Game.Economy;

/// <summary>The friends' store: tickets for a room, and a small shop for social points whose goods change every day, or for gems at once.</summary>
public sealed class LobbyStorePopup : VersusStorePopup
{
    private const string FriendsTicketVideosKey = "KEY_FRIENDS_TICKET_WATCH_COUNT_PREF";
    private const int FirstVideo = 1;
    private const float SecondsToSeeSet = 3;

    public Countdown _RefreshTimer = null!;
    public PriceButton _Refresh = null!;
    public Label _LockMessage = null!;

    private string category = "";
    private int deficit;
    private int shopRefreshCount;

    /// <summary>
    /// In the social shop a place in the tile list is also the place in SocialShop, which knows
    /// whether its item can still be had. For tickets it is enough that the tab has a tile in use.
    /// </summary>
    protected override bool HasOffer => category != SocialItem
        ? _Tab.pActiveInstances > 0
        : Enumerable.Range(0, _Tab.pUIStoreProductList.Count).Any(SocialShop.IsItemInteractable);

    private static LobbyModeGlobalData Settings => StaticGameData.Instance.mLobbyModeGlobalData;

    private static Cost RefreshCost => new(RewardTypeEnum.ePremium, Settings._LobbyModeSocialShopRefreshCost);

    /// <param name="missing">So much of a currency he lacks: only the pack that best makes up for it is shown.</param>
    public static void Open(string category, int missing = 0)
    {
        // Both fields must be set before Fill, because FillTab reads them. ShowShop comes last,
        // since it may replace the set that Fill has drawn.
        var popup = Open<LobbyStorePopup>("PfLobbyStorePopUp");
        (popup.category, popup.deficit) = (category, missing);
        popup.Fill(category);
        popup.ShowShop();
    }

    /// <summary>Another set for gems, and a whole day for it.</summary>
    public void OnRefreshSocialShopItemsClicked()
    {
        if (!_Refresh.Button.IsInteractable)
            return;
        // Checked before TryPay, so that no gems are spent without a connection.
        if (!InternetReachabilityVerifier.IsVerified)
        {
            Notices.NoInternet();
        }
        else if (RefreshCost.TryPay())
        {
            shopRefreshCount++;
            ShowNextSet();
            StartTask(RestButton());
        }
        else
        {
            // The callback does nothing with the result, so the refresh isn't resumed from here;
            // he has to click again.
            StoreFront.OfferBestFit(RefreshCost, static _ => { });
        }
    }

    protected override int FillTab() => _Tab.InitializeTabForLobby([category], aIsBestPackOnly: deficit > 0, deficit);

    protected override void OnProductPurchaseSuccess(StoreProductData product)
    {
        // FindIndex gives -1 when no tile shows the product, and then nothing is marked.
        var place = _Tab.pUIStoreProductList.ToList().FindIndex(tile => tile.pAssignedProduct._ProductId == product._ProductId);
        if (product._Category == SocialItem && place >= 0)
        {
            _Tab.DisablePurchaseBtn(place);
            if (StaticGameData.Instance.TryGetStoreProductInfo(product._ItemList[0], out var item))
                AnalyticsEvent.SocialPurchaseEvent(item._Title, product._SocialCurrency, ProfileManager.Instance.GetCurrSoicalPointsCnt());
        }
        else if (product is { _Category: FriendsTicket, _PurchaseVia: StoreProductData.ConsumeVia.AD })
        {
            CountVideo(product);
        }
        // Comes last, so that the tab is redrawn and checked for emptiness after the sold item has
        // been marked.
        base.OnProductPurchaseSuccess(product);
    }

    protected override void Disabled()
    {
        base.Disabled();
        // The refreshes are reported together when the popup is disabled: three at 10 gems are
        // sent as 3 and 30. The count then goes back to 0, so that they aren't reported twice.
        if (shopRefreshCount > 0)
            AnalyticsEvent.SocialPurchaseRefreshedEvent(shopRefreshCount, shopRefreshCount * RefreshCost.Amount, 0);
        shopRefreshCount = 0;
    }

    // After the last of a round the ticket for a video rests.
    private void CountVideo(StoreProductData ticket)
    {
        // The number of the video just watched within the round, not of those before it. With a
        // maximum of 3 it reads 1, 2, 3; the third starts the rest and puts 1 back.
        var watched = PlayerPrefsPlus.GetInt(FriendsTicketVideosKey, FirstVideo);
        if (watched >= Settings._StoreWatchAdMaxCount)
            _Tab.ActivateFTViaAdResetTimer((int)ticket._ValidForSeconds);
        PlayerPrefsPlus.SetInt(FriendsTicketVideosKey, watched >= Settings._StoreWatchAdMaxCount ? FirstVideo : watched + 1);
    }

    private void ShowShop()
    {
        var isShop = category == SocialItem;
        var isLocked = ProfileManager.Instance.GetUserLevel() < Settings._LobbyModeUnlockLevenNo;
        // A locked shop has neither timer nor refresh button, and the ticket page doesn't have
        // them at any level.
        _Refresh.Object.IsActive = _RefreshTimer.Object.IsActive = isShop && !isLocked;
        _LockMessage.Object.IsActive = isLocked;
        _LockMessage.Text = I2Utility.Format(isShop ? "KEY_SOCIAL_SHOP_LOCKED_MESSAGE" : "KEY_LOBBY_STORE_MESSAGE", Settings._LobbyModeUnlockLevenNo);
        if (!isShop || isLocked)
            return;
        _Refresh.Show(RefreshCost.Icon, RefreshCost.Amount);
        // A period that still runs keeps the goods that Fill has drawn; only a finished one brings
        // a new set.
        if (SocialShop.TimeLeft > TimeSpan.Zero)
            Follow();
        else
            ShowNextSet();
    }

    private void ShowNextSet()
    {
        // The period must begin before Follow, which counts down the time left of it.
        SocialShop.BeginPeriod();
        _Tab.ShowNextSetInLobbySocialShop();
        SayWhetherEmpty();
        Follow();
    }

    // A second click would buy the next set before this one is seen.
    private IEnumerator<Wait> RestButton()
    {
        _Refresh.Button.IsInteractable = false;
        yield return Wait.Seconds(SecondsToSeeSet, Clocks.Screen);
        _Refresh.Button.IsInteractable = true;
    }

    // What is being bought stays until it has flown in.
    private void Follow() => _RefreshTimer.Follow(static () => SocialShop.TimeLeft, () => StartTask(Renew()));

    /// <summary>
    /// ShowNextSet ends in Follow, so each renewal also arranges the next one while the popup stays
    /// open.
    /// </summary>
    private IEnumerator<Wait> Renew()
    {
        yield return Wait.For(static () => !InGameStoreManager.pInstance.IsBuying);
        ShowNextSet();
    }
}
