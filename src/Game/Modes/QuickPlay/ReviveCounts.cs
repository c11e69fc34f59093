/*
 * Keeps a slot's revives as one total and two lists, where the same index means the same
 * cricketer. Allow only reads them. Add changes the lists through AddOne and stores all three,
 * which the next Allow relies on.
 */
using Game.Services;

namespace Game.Modes;

/// <summary>How often batsmen were revived in a match, and how often they may be.</summary>
internal sealed class ReviveCounts(string slot)
{
    private static OfflineModeProfileData Store => OfflineModeProfileData.Instance;

    /// <summary>Counts a revive in two lists that run side by side.</summary>
    public static void AddOne(List<int> revived, List<int> counts, int cricketerId)
    {
        if (!revived.Contains(cricketerId))
            revived.Add(cricketerId);
        // A count list that is too short is filled up first: revived [7, 9] with counts [2]
        // becomes [2, 0], then [2, 1] for cricketer 9.
        while (counts.Count < revived.Count)
            counts.Add(0);
        counts[revived.IndexOf(cricketerId)]++;
    }

    public bool Allow(int cricketerId)
    {
        // This is -1 for a cricketer not revived yet, which ElementAtOrDefault below turns into a
        // count of 0.
        var place = Store.GetQMTCricketersRevivedList(slot).IndexOf(cricketerId);
        return Store.GetQMTReviveCount(slot) < RemoteConfigHandler.GetInt("KEY_QMT_MAX_REVIVES_INMATCH")
            && Store.GetQMTIndividualCricketerReviveCountList(slot).ElementAtOrDefault(place) < RemoteConfigHandler.GetInt("KEY_QMT_MAX_REVIVES_PER_CRICKETER");
    }

    public void Add(int cricketerId)
    {
        var (revived, counts) = (Store.GetQMTCricketersRevivedList(slot), Store.GetQMTIndividualCricketerReviveCountList(slot));
        AddOne(revived, counts, cricketerId);
        Store.SetQMTCricketersRevivedList(revived, slot);
        Store.SetQMTIndividualCricketerReviveCountList(counts, slot);
        Store.SetQMTReviveCount(Store.GetQMTReviveCount(slot) + 1, slot);
    }
}
