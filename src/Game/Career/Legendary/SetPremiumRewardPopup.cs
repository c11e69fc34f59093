using Framework.Ui;
using Game.App.Screens;

namespace Game.Career;

/// <summary>A set's reward: while it counts down, with the offer of a video (which reports 1), and after it is claimed.</summary>
public sealed class SetPremiumRewardPopup : UiDialog
{
    public SetRewardView _Reward = null!;
    public SceneObject _FanPointPanel = null!;
    public Label _FanPoints = null!;
    public Label _FanPointsOfSubscriber = null!;
    public SceneObject _Waiting = null!;
    public Countdown _Timer = null!;
    public Button _Done = null!;
    public SceneObject _ClaimedSection = null!;

    public static string FanPointText(int points) => I2Utility.Format("KEY_STORY_FAN_POINTS", points);

    public void SetRewardImage(SetReward reward)
    {
        SetTitleText(reward.What.Title);
        _Reward.Show(reward);
        _FanPointPanel.IsActive = reward.FanPoints > 0;
        (_FanPoints.Text, _FanPointsOfSubscriber.Text) = (FanPointText(reward.FanPoints), FanPointText(reward.FanPointsOfSubscriber));
    }

    /// <param name="wasClaimedEarlier">The player only looks at it again.</param>
    public void ShowClaimed(bool wasClaimedEarlier) => (_Waiting.IsActive, _Done.Object.IsActive, _ClaimedSection.IsActive) = (false, true, wasClaimedEarlier);
}
