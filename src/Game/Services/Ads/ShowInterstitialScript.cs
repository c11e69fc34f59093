/*
 * Decides whether an interstitial may come, shows it and deals with its end. Initialize must run
 * first: ChooseRules waits for its data and picks the row of rules, and until then IsEligible says
 * no. ShowInterstitials then asks AdvertDiary, which holds the counts and times, and
 * InterstitialAdClosedEvent stamps the end there and may lead to the ad-free offer.
 */
using Game.Backend;
using Game.Presentation.Sound;
using static Game.Services.ShowInterstitialScript.AdPlacementNames;

namespace Game.Services;

/// <summary>Adverts that fill the screen between two parts of the game, as seldom as the table of rules says.</summary>
public sealed partial class ShowInterstitialScript : PlayerSingleton<ShowInterstitialScript>
{
    /// <summary>An advert has ended after which the store offers this product, the one that ends them all.</summary>
    public static readonly Signal<StoreProductData> OnAdFreeOffer = new();

    /// <summary>
    /// Null until ChooseRules has finished, and for good if the table has no rows; no interstitial
    /// comes while it is null.
    /// </summary>
    private InterstitialRelatedData? userInterstitialRelatedData;

    public AdPlacementNames _CurrentAdPlacement { get; private set; }

    public bool isInitialized => userInterstitialRelatedData != null;

    private static ProfileManager Player => ProfileManager.Instance;

    /// <summary>
    /// Offline this is false without asking about subscription or purchase.
    /// </summary>
    private static bool HasDoneIAP => !Player.isGameOffline
        && (Player.IsUserSubscribedForFeature(ESubscriptionRewards.STOP_INTERSTITIAL) || Player.CheckPackPurchasedPreviously(StaticGameData.noAdsIAPStoreId));

    public void Initialize() => StartTask(ChooseRules());

    public void ShowInterstitials(AdPlacementNames placement)
    {
        // The connection is tested before IsEligible because a yes there can set the count of
        // matches back to 0.
        if (!InternetReachabilityVerifier.IsVerified || !IsEligible() || !AdMediationManager.Instance.isInterstitialAvailable($"{placement}"))
            return;
        // Set before the advert is shown, since the closing callback reads it.
        _CurrentAdPlacement = placement;
        AdMediationManager.Instance.ShowInterstitial(InterstitialAdClosedEvent);
        SoundManager.Instance?.PauseAllAudio();
        AnalyticsEvent.OnInterstitialDisplayEvent($"{placement}");
    }

    /// <summary>A yes uses up the matches that were counted.</summary>
    public bool IsEligible() => userInterstitialRelatedData is { } rules && !HasDoneIAP && AdvertDiary.TakeTurn(rules, Player.GetUserLevel());

    /// <summary>
    /// With stopforNoOfMatches at 3, TakeTurn first agrees at 4 matches, as 4 % 3 is 1, and then
    /// sets the count to 0.
    /// </summary>
    public void IncreaseTotalMatchCount() => AdvertDiary.PlayedMatches++;

    public void SetTimeAfterVideoAds() => AdvertDiary.Stamp(AdvertDiary.LastVideo);

    /// <summary>Notes with the account that the player has paid for something.</summary>
    public void OnIAPPurchaseDone()
    {
        // Without rules or a loaded profile nothing is stored.
        if (userInterstitialRelatedData is not { } rules || Player.mUserProfile?._UserData is not { } stored)
            return;
        stored.AddOrUpdateUserData("KEY_ADS_RELATED_GW_DATA", new System.Text.Json.Nodes.JsonObject { ["stopInterstitialsForIAPUser"] = rules.stopForPaidUsers }.ToJsonString());
        stored.Save();
    }

    public static void ShowAdFreePopup()
    {
        if (!HasDoneIAP && StaticGameData.Instance.TryGetStoreProductInfo(StaticGameData.noAdsIAPStoreId, out var product))
            OnAdFreeOffer.Raise(product);
    }

    private IEnumerator<Wait> ChooseRules()
    {
        var tables = StaticGameData.Instance;
        // The tables give the rows, the profile gives the country, and the timer gives the time
        // that NoteLaunch stamps.
        yield return Wait.For(() => tables.FetchInitiaLaunchDataSuccess() && Player.mIsInitUserProfileResult && GlobalTimer.Instance.Ready);
        var rows = tables.mList_InterstitialRelatedData;
        // The first row naming the country wins; a country in no row gets the first row of the
        // table.
        userInterstitialRelatedData = rows.Find(static row => row.countryTiers.Contains(Player.GetCountryNameFromGW())) ?? rows.FirstOrDefault();
        AdvertDiary.NoteLaunch();
    }

    private void InterstitialAdClosedEvent()
    {
        AdvertDiary.Stamp(AdvertDiary.LastInterstitial);
        GameSocialAdapter.Instance.OnInterstitialWatched();
        SoundManager.Instance?.ResumeAllAudio();
        // After these placements the store offer follows, put on the main thread's queue and not
        // raised inside the callback.
        if (_CurrentAdPlacement is QM_InningsEnd or QM_MatchEnd or TM_InningsEnd or TM_MatchEnd or Event_InningsEnd)
            MainThreadDispatcher.QueueOnMainThread(ShowAdFreePopup);
    }
}
