using Game.App.Screens;

namespace Game.Events;

/// <summary>Gives the player what a milestone brings, while its event runs and after it.</summary>
internal static class MilestoneClaims
{
    private static ProfileManager Player => ProfileManager.Instance;

    public static IEnumerable<RewardBlock> Describe(List<MilestoneRewards> rewards) =>
        rewards.Select(static reward => Gifts.Describe(reward.milestoneRewards, reward.rewardCounts));

    /// <summary>Opens the next one that he has reached and not collected.</summary>
    /// <param name="collected">Is called when it is his and has been shown.</param>
    public static void Offer(MilestoneLadder of, Action collected)
    {
        var index = of.Progress._milestoneRewardCollectedIndex;
        var rewards = of.Milestones.MileStoneSegmentData[index].milesStoneSegmentRewards;
        var due = rewards.Select(static reward => Gifts.Describe(Gifts.Due(new(reward.milestoneRewards, reward.rewardCounts))));
        EventReports.MilestoneReached(of);
        MilestoneRewardPopup.Open(index + 1, [.. due], popup =>
        {
            if (!Pay(of, index, rewards))
            {
                popup.Hide();
                Notices.NoInternet();
                return;
            }
            EventReports.MilestoneRewarded(of, rewards);
            popup._Rewards.Fly(() =>
            {
                popup.Hide();
                collected();
            });
        });
    }

    // Reward and count are one booking: whatever happens next, it is paid once. Another machine may have paid it already.
    private static bool Pay(MilestoneLadder of, int index, List<MilestoneRewards> rewards)
    {
        var mark = $"event-{of.EventId}-milestone-{index + 1}";
        if (Player.IsPaid(mark))
        {
            Count();
            return true;
        }
        return Player.PayOnce(mark, () =>
        {
            rewards.ForEach(static reward => Gifts.Give(reward.milestoneRewards, reward.rewardCounts));
            Count();
        });

        void Count()
        {
            Player.SaveEventProgression(of.Progress with { _milestoneRewardCollectedIndex = index + 1 }, updateOnServer: true);
            OwedMilestones.Keep(of);
        }
    }
}
