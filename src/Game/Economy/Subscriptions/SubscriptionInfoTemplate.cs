/*
 * Shows one reward row as a picture with its caption, and keeps the reward's type so that
 * SubscriptionDetailsInfoPopup can find the picture to start at.
 */
using Framework.Ui;

namespace Game.Economy;

/// <summary>The picture of one benefit.</summary>
public sealed class SubscriptionInfoTemplate : Component
{
    public Picture _FeaturePicture = null!;
    public Label _FeatureCaption = null!;

    public ESubscriptionRewards pSubscriptionFeature { get; private set; } = ESubscriptionRewards.NONE;

    /// <summary>
    /// Derived from the row: any number of days above 0 makes it recurring.
    /// </summary>
    public bool pIsRecurringReward { get; private set; }

    public void SetData(SubscripionRewardsData row)
    {
        (pSubscriptionFeature, pIsRecurringReward) = (StaticGameData.Instance.GetSubscriptionRewardType(row.rewardId), row.rewardDays > 0);
        _FeaturePicture.Source = ContentFiles.FindPicture("Store", row.rewardImage);
        _FeatureCaption.Text = I2Utility.GetTermValue(row.statusDescription);
    }
}
