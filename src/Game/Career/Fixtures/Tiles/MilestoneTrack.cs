using Framework.Tweens;
using Framework.Ui;

namespace Game.Career;

/// <summary>The rewards of a milestone along one bar, which challenge points fill.</summary>
public sealed class MilestoneTrack : Component
{
    private const float SecondsPerBar = 1.2f;

    public Rows _Steps = null!;

    private int goal;

    public IReadOnlyList<PlayoffMilestoneRewardTemplate> Steps { get; private set; } = [];

    public bool IsFilling { get; private set; }

    /// <param name="entries">In the order of the points that they ask.</param>
    /// <param name="points">What he has.</param>
    /// <param name="left">What the challenges before the milestone can still bring him.</param>
    public void Show(IReadOnlyList<PlayoffMilestoneRewardUISingleEntry> entries, int points, int left)
    {
        Steps = _Steps.Show(entries.Index(), (PlayoffMilestoneRewardTemplate step, (int Index, PlayoffMilestoneRewardUISingleEntry Item) each) =>
        {
            step.SetData(new(each.Item.rewardId, each.Item.rewardCount), each.Index == 0 ? 0 : entries[each.Index - 1].requiredCPPoints, each.Item.requiredCPPoints);
            step.ShowReach(points + left);
        });
        ShowPoints(points);
    }

    /// <summary>Each stretch takes the same time, and hands over to the next.</summary>
    public void Fill(int from, int to)
    {
        goal = to;
        if (from >= to || Steps.FirstOrDefault(step => step.HasBar && step.highCP > from) is not { } next)
        {
            Finish();
            return;
        }
        var end = Math.Min(to, next.highCP);
        IsFilling = true;
        Tween.Start(Object, SecondsPerBar, part => ShowPoints(float.Lerp(from, end, part)), Clocks.Screen).Replacing(this).Then(() => Fill(end, to));
    }

    public void Finish()
    {
        Tween.Stop(Object, this);
        IsFilling = false;
        ShowPoints(goal);
    }

    private void ShowPoints(float points)
    {
        foreach (var step in Steps)
            step.ShowPoints(points);
    }
}
