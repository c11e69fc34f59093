namespace Game.Events;

/// <summary>
/// Milestones that he has reached and not collected, kept with his account until he has: the server tells of an event only for a
/// day or two after its end.
/// </summary>
public sealed class OwedMilestones
{
    private static readonly AccountRecord<OwedMilestones> Kept = new("KEY_OWED_MILESTONES");

    public List<MilestoneLadder> Ladders = [];

    /// <summary>In an event that is over, if there is one.</summary>
    public static MilestoneLadder? Due => Kept.Get().Ladders.Find(static ladder => ladder.Ends <= GlobalTimer.Instance.GetCurrentDateTime() && ladder.HasRewardToCollect);

    /// <summary>After each match, and after each reward that he has collected.</summary>
    public static void Keep(MilestoneLadder changed)
    {
        var record = Kept.Get();
        if (record.Ladders.RemoveAll(ladder => ladder.EventId == changed.EventId) == 0 && !changed.HasRewardToCollect)
            return;
        if (changed.HasRewardToCollect)
            record.Ladders.Add(changed with { KeptProgress = changed.Progress });
        Kept.Save(record, send: true);
    }
}
