using System.Globalization;
using Framework.Ui;
using Game.Home;

namespace Game.Events;

/// <summary>One milestone: what it asks for, what it gives, and whether he has it.</summary>
public sealed class MilestoneUITemplate : Component
{
    public Panel _Card = null!;
    public Label txtMilestoneNo = null!;
    public Label mileStonePoints = null!;
    public RewardBlockPanel _Rewards = null!;
    public SceneObject completionSpriteObj = null!;

    public void SetData(int number, MileStoneSegment segment, bool isReached, bool isCollected)
    {
        txtMilestoneNo.Text = number.ToString(CultureInfo.InvariantCulture);
        mileStonePoints.Text = I2Utility.Format("KEY_MILESTONE_PTS", segment.pointsToBeAchieved);
        _Rewards.SetRewards(MilestoneClaims.Describe(segment.milesStoneSegmentRewards));
        _Card.Box = World.Current.Ui.Theme.Box(isReached ? "card-on" : "card");
        completionSpriteObj.IsActive = isCollected;
    }
}
