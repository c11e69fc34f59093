/*
 * Shows one day as UiDailyReward hands it over: SetInfo writes the content and SetAsActivedDay
 * picks the backgrounds. The tile works out only whether its day is a wheel day.
 */
using Framework.Ui;

namespace Game.Home;

/// <summary>One day of the week's rewards.</summary>
public sealed class UiDailyRewardDayTile : Component
{
    public Label _dayNumberText = null!;
    public Picture _rewardIcon = null!;
    public Label _rewardCount = null!;
    public Label _rewardName = null!;
    public SceneObject _activeBG = null!;
    public SceneObject _claimedDayBG = null!;
    public SceneObject _missedDayBG = null!;

    public void SetInfo(int day, KeyValueData reward)
    {
        var kind = StaticGameData.Instance.GetRewardType(reward.Id);
        // Days 7, 14, 21 and 28. Their entry need not name a store item, so picture, count and
        // name are fixed below.
        var isWheel = day % DailyRewardSaveData.DaysAWeek == 0;
        _dayNumberText.Text = I2Utility.Format("KEY_DAILYREWARD_DAY", day);
        _rewardIcon.Source = isWheel ? "icons/gifts/wheel" : SpriteManager.GetSprite(kind);
        _rewardCount.Text = isWheel ? "1" : reward.value.InFigures();
        _rewardName.Text = isWheel ? I2Utility.GetTermValue("KEY_DAILYREWARD_WHEEL") : StoreItems.Name(reward.Id, reward.value);
    }

    /// <summary>
    /// The three flags are independent: a missed day has two backgrounds on.
    /// </summary>
    public void SetAsActivedDay(bool activeStatus, bool claimStatus, bool missStatus) =>
        (_activeBG.IsActive, _claimedDayBG.IsActive, _missedDayBG.IsActive) = (activeStatus, claimStatus, missStatus);
}
