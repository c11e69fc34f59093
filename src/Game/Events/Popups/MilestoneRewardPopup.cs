using Framework.Ui;
using Game.App.Screens;
using Game.Home;

namespace Game.Events;

/// <summary>A milestone is reached: its reward, to be collected with a press.</summary>
public sealed class MilestoneRewardPopup : UiDialog
{
    public RewardBlockPanel _Rewards = null!;
    public Button _ClaimButton = null!;

    public static void Open(int number, IEnumerable<RewardBlock> rewards, Action<MilestoneRewardPopup> collected)
    {
        MilestoneRewardPopup popup = null!;
        popup = UiDialog.Open<MilestoneRewardPopup>("MilesStoneRewardPopup", Answered);
        popup.SetBodyText(I2Utility.Format("KEY_MILESTONE_NUMBER", number));
        popup._Rewards.SetRewards(rewards);

        void Answered(int button)
        {
            if (button == BTN_BACK)
            {
                Notices.RefuseBackKey();
                return;
            }
            if (!popup._ClaimButton.IsInteractable)
                return;
            popup._ClaimButton.IsInteractable = false;
            collected(popup);
        }
    }
}
