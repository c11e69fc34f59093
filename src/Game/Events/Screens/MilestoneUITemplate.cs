using System.Globalization;
using Framework.Ui;
using Game.Home;

namespace Game.Events;

/// <summary>A rung of the ladder: what it asks for and gives, and how far the player is on it.</summary>
public sealed class MilestoneUITemplate : Component
{
    private const float FillSeconds = 0.8f;
    private const int NotReached = -1;

    public Panel _Card = null!;
    public Label txtMilestoneNo = null!;
    public Label mileStonePoints = null!;
    public Label txtUserPts = null!;
    public ProgressBar milestoneProgressBar = null!;
    public RewardBlockPanel _Rewards = null!;
    public SceneObject completionSpriteObj = null!;

    private ulong startMilestonePts;
    private ulong targetMilestonePts;

    public int MileStoneNo { get; private set; }

    /// <param name="start">Where the rung below ends.</param>
    public void SetData(int number, ulong start, MileStoneSegment segment, bool isCollected)
    {
        (MileStoneNo, startMilestonePts, targetMilestonePts) = (number, start, segment.pointsToBeAchieved);
        txtMilestoneNo.Text = number.ToString(CultureInfo.InvariantCulture);
        mileStonePoints.Text = I2Utility.Format("KEY_MILESTONE_PTS", targetMilestonePts);
        _Rewards.SetRewards(MilestoneClaims.Describe(segment.milesStoneSegmentRewards));
        completionSpriteObj.IsActive = isCollected;
    }

    /// <param name="completed">Without it his points are shown at once. With it the rung fills from the previous ones, and tells its number when it is full, or -1.</param>
    public void UpdateMilestoneProgress(ulong previous, ulong points, Action<int>? completed = null)
    {
        txtUserPts.Text = points > startMilestonePts && points < targetMilestonePts ? I2Utility.Format("KEY_MILESTONE_TO_GO", targetMilestonePts - points) : "";
        milestoneProgressBar.Amount = ShareOf(completed == null ? points : previous);
        if (completed == null)
        {
            ShowReached(points);
            return;
        }
        milestoneProgressBar.GlideTo(ShareOf(points), FillSeconds).Then(() =>
        {
            ShowReached(points);
            completed(points >= targetMilestonePts ? MileStoneNo : NotReached);
        });
    }

    private float ShareOf(ulong points) => points <= startMilestonePts ? 0 : Math.Min(1, (points - startMilestonePts) / (float)(targetMilestonePts - startMilestonePts));

    private void ShowReached(ulong points) => _Card.Box = World.Current.Ui.Theme.Box(points >= targetMilestonePts ? "card-on" : "card");
}
