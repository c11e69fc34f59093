/*
 * Fills one block of the reward ladder by comparing its slot, counted from 0, with the number of
 * steps claimed.
 */
using Framework.Ui;

namespace Game.Home;

/// <summary>One step of the rewards for videos: claimed, next, or still to come.</summary>
public sealed class HomeUIRewardsBlock : Component
{
    public Label indexTxt = null!;
    public RewardBlockPanel rewards = null!;
    public SceneObject claimedObj = null!;
    public SceneObject nextObj = null!;
    public SceneObject claimBtn = null!;
    public SceneObject lockedObj = null!;

    public void SetHomeRewardBlockData(IEnumerable<PvpSingleReward> gifts, int claimed, int slot)
    {
        indexTxt.Text = $"{slot + 1}";
        rewards.SetRewards(gifts.Select(Gifts.Describe));
        // Exactly one state holds: with 2 claimed, slots 0 and 1 are claimed, slot 2 is next and
        // slot 3 is locked.
        claimedObj.IsActive = slot < claimed;
        claimBtn.IsActive = nextObj.IsActive = slot == claimed;
        lockedObj.IsActive = slot > claimed;
    }
}
