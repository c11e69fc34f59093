/*
 * Holds the tables behind reminders, adverts and subscriptions, and turns two of them into the
 * sets of video rewards that the home screen's adverts give.
 */
using Game.Services;

namespace Game.Data;

/// <summary>Reminders, adverts, analytics and subscriptions.</summary>
public sealed partial class StaticGameData
{
    public List<NotificationsInfo> mList_NotificationData = [];
    public List<AdsPriority> mList_AdsPriority = [];
    public List<InterstitialRelatedData> mList_InterstitialRelatedData = [];
    public List<SubscripionRewardsData> mList_SubscriptionsRewardData = [];
    public List<HomeAdWatchReward> mList_HomeAdsRewardJsonData = [];
    public List<HomeAdWatchSets> mList_HomeAdsSetsJsonData = [];

    public List<AppServicesEvents> pAppServicesEventsData { get; private set; } = [];

    /// <summary>
    /// Derived from mList_HomeAdsRewardJsonData and mList_HomeAdsSetsJsonData. When either changes,
    /// UpdateHomeAdsRewardsData must run again, as a list that has sets isn't rebuilt by itself.
    /// </summary>
    public List<HomeSingleAdRewardsData> mList_HomeAdsRewards { get; private set; } = [];

    /// <summary>Where the privacy policy is found.</summary>
    public string _PrivacyAddress { get; set; } = "";

    public void UpdateHomeAdsRewardsData() => mList_HomeAdsRewards = HomeSingleAdRewardsData.From(mList_HomeAdsRewardJsonData, mList_HomeAdsSetsJsonData);

    /// <summary>
    /// Doesn't build the sets: it gives 0 until UpdateHomeAdsRewardsData or GetHomeAdRewards has
    /// done so.
    /// </summary>
    public int GetHomeRewardsSetCount() => mList_HomeAdsRewards.Count;

    /// <param name="aSetNo">From 0.</param>
    public HomeSingleAdRewardsData? GetHomeAdRewards(int aSetNo)
    {
        if (mList_HomeAdsRewards.Count == 0)
            UpdateHomeAdsRewardsData();
        // A position outside the list gives null and a warning, which counts from 1: position 2 is
        // reported as set 3.
        var set = mList_HomeAdsRewards.ElementAtOrDefault(aSetNo);
        if (set == null)
            Log.Warning($"There is no set {aSetNo + 1} of video rewards.");
        return set;
    }

    /// <summary>Without an address the game shows its own.</summary>
    public void OnPrivacy()
    {
        if (_PrivacyAddress.Length > 0)
            Browser.Open(_PrivacyAddress);
        else
            TermsAndConditionPopup.Open().SetPrivacyPolicy();
    }
}
