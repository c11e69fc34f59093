using Framework.Ui;

namespace Game.Events;

/// <summary>The ladder of milestones. After a match its bar rises; what has been reached is collected one by one.</summary>
public sealed class EventMilestones : Component
{
    private const float RiseSeconds = 0.8f;

    public Rows _Steps = null!;
    public ProgressBar _Bar = null!;
    public Label _Percent = null!;

    private EventData shown = null!;

    private static ProfileManager Player => ProfileManager.Instance;

    public void Show(EventData of)
    {
        shown = of;
        var milestones = of.Milestones;
        var (before, points) = (Player.mPrevMileStonePoints, of.Progress._mileStonePoints);
        Refresh();
        _Percent.Text = FormattableString.Invariant($"{MathF.Ceiling(milestones.Progress(points))}%");
        Player.mPrevMileStonePoints = 0;
        _Bar.Amount = milestones.Progress(before == 0 ? points : before) / 100;
        _Bar.GlideTo(milestones.Progress(points) / 100, RiseSeconds);
        if (of.HasRewardToCollect)
            OfferNext();
    }

    private void Refresh()
    {
        var progress = shown.Progress;
        _Steps.Show(shown.Milestones.MileStoneSegmentData.Index(), (MilestoneUITemplate step, (int Index, MileStoneSegment Segment) row) =>
            step.SetData(row.Index + 1, row.Segment, progress._mileStonePoints >= row.Segment.pointsToBeAchieved, row.Index < progress._milestoneRewardCollectedIndex));
    }

    private void OfferNext() => MilestoneClaims.Offer(shown, () =>
    {
        if (!IsAlive || !Object.IsActive)
            return;
        Refresh();
        if (shown.HasRewardToCollect)
            OfferNext();
    });
}
