/*
 * Presents the rewards of a reached milestone and passes the press on to the caller. Nothing is
 * paid here: the callback gets the popup and has to pay, let the rewards fly and hide it.
 */
using Framework.Ui;
using Game.App.Screens;
using Game.Home;
using static Game.App.Content.RewardTypeEnum;

namespace Game.Events;

/// <summary>A milestone is reached: its reward, to be collected with a press.</summary>
public sealed class MilestoneRewardPopup : UiDialog
{
    public RewardBlockPanel _Rewards = null!;

    /// <summary>Says where he can use a booster: not in the events.</summary>
    public SceneObject _ForRivals = null!;
    public Button _ClaimButton = null!;

    public static void Open(int number, List<RewardBlock> rewards, Action<MilestoneRewardPopup> collected)
    {
        // Declared before the popup opens because Answered, which is passed to Open, captures it.
        MilestoneRewardPopup popup = null!;
        popup = UiDialog.Open<MilestoneRewardPopup>("MilesStoneRewardPopup", Answered);
        popup.SetBodyText(I2Utility.Format("KEY_MILESTONE_NUMBER", number));
        popup._Rewards.SetRewards(rewards);
        popup._ForRivals.IsActive = rewards.Exists(static reward => reward._Type is eBoosterFreeHit or eBoosterDoubleScore or eBoosterBonusBall);

        void Answered(int button)
        {
            if (button == BTN_BACK)
            {
                Notices.RefuseBackKey();
                return;
            }
            if (!popup._ClaimButton.IsInteractable)
                return;
            // Locked before the callback runs, so a second press while the rewards fly doesn't
            // collect again.
            popup._ClaimButton.IsInteractable = false;
            collected(popup);
        }
    }
}
