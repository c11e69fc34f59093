/*
 * Shows the points and rungs of an event's milestones and leads the player through the rewards he
 * can collect. Show and Enabled both start the climb, a task that fills the next rung, offers its
 * reward, waits until it is collected and goes on to the rung above. It ends when the ladder has
 * nothing more to collect. The points from before the match come from the player's profile;
 * without them the rungs are drawn at their present state and only the offers remain.
 */
using Framework.Ui;
using Game.App.Screens;
using Game.Home;
using static Game.Data.UserProfileDataContainer;

namespace Game.Events;

/// <summary>The ladder of milestones. After a match it fills rung by rung, and what has been reached is collected on the way.</summary>
public sealed class EventMilestones : Component
{
    private const float SecondsBeforeReward = 0.4f;

    public Rows _Steps = null!;
    public Label _Points = null!;
    public Label _Percent = null!;

    private EventData? shown;
    private IReadOnlyList<MilestoneUITemplate> rungs = [];
    private RunningTask? climbing;

    private static ProfileManager Player => ProfileManager.Instance;

    private List<MileStoneSegment> Segments => shown!.Milestones.MileStoneSegmentData;

    private EventProgressionData Progress => shown!.Progress;

    public void Show(EventData of)
    {
        shown = of;
        _Points.Text = I2Utility.Format("KEY_MILESTONE_PTS", Progress._mileStonePoints);
        _Percent.Text = FormattableString.Invariant($"{MathF.Ceiling(of.Milestones.Progress(Progress._mileStonePoints))}%");
        Climb();
    }

    // He may have looked at the board before all was collected.
    protected override void Enabled()
    {
        if (shown != null)
            Climb();
    }

    /// <summary>
    /// True when no dialog, reward flight or fade covers the ladder.
    /// </summary>
    private static bool IsLookedAt() => !UiScreenManager.pInstance!.GetDialog() && !RewardFlight.IsPlaying && !MainContoller.pInstance.IsFading;

    private void Climb()
    {
        // Two climbs at once would both offer the same reward, so the old one is stopped first.
        climbing?.Stop();
        climbing = StartTask(Steps());
    }

    private IEnumerator<Wait> Steps()
    {
        var from = Player.mPrevMileStonePoints;
        // Taken once and cleared, so a climb started later shows the points at once instead of
        // filling the same rungs again.
        Player.mPrevMileStonePoints = null;
        ShowRungs();

        // A new level is told first, in the tick after this one.
        yield return Wait.NextTick;
        while (true)
        {
            yield return Wait.For(IsLookedAt);
            var next = Progress._milestoneRewardCollectedIndex;
            if (from is { } previous && next < rungs.Count)
            {
                var isFilled = false;
                rungs[next].UpdateMilestoneProgress(previous, Progress._mileStonePoints, _ => isFilled = true);
                yield return Wait.For(() => isFilled);
            }
            if (!shown!.Ladder.HasRewardToCollect)
                yield break;
            yield return Wait.Seconds(SecondsBeforeReward, Clocks.Screen);
            // Asked again, because something may have opened during the pause.
            yield return Wait.For(IsLookedAt);
            var isCollected = false;
            MilestoneClaims.Offer(shown.Ladder, () => isCollected = true);
            yield return Wait.For(() => isCollected);
            ShowRungs();
            // The rung above begins where this one ended. With rungs at 100 and 250 and points
            // going from 80 to 300, the first fills from 80, then from becomes 100 and the second
            // fills from empty.
            if (from != null)
                from = Segments[next].pointsToBeAchieved;
        }

        // Above the rung that fills there is nothing yet.
        void ShowRungs()
        {
            var (collected, points) = (Progress._milestoneRewardCollectedIndex, Progress._mileStonePoints);
            rungs = _Steps.Show(Segments.Index(), (MilestoneUITemplate rung, (int Index, MileStoneSegment Segment) row) =>
            {
                rung.SetData(row.Index + 1, row.Index == 0 ? 0 : Segments[row.Index - 1].pointsToBeAchieved, row.Segment, row.Index < collected);
                // While there is filling to do, rungs not yet collected start empty; otherwise
                // each shows his real points.
                rung.UpdateMilestoneProgress(0, from == null || row.Index < collected ? points : 0);
            });
        }
    }
}
