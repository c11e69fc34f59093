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

    /// <summary>Where the privacy policy is found.</summary>
    public string _PrivacyAddress { get; set; } = "";

    public void OnPrivacy() => Browser.Open(_PrivacyAddress);
}
