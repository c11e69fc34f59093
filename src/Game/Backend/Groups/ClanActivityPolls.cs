using Game.Backend.ActivityFeed;

namespace Game.Backend.Groups;

/// <summary>How the feeds of clans are followed. Looked up anew each time.</summary>
public sealed class ClanActivityPollConfig
{
    /// <summary>Seconds between two requests.</summary>
    public int pollInterval { get; set; } = 30;

    /// <summary>The most activities that one request brings.</summary>
    public int pollSize { get; set; } = 100;
}

/// <summary>Follows the feed of one clan. What is new comes as the feed's own events, each activity once.</summary>
internal sealed class ClanActivityPoll
{
    private readonly Poller poller = new();
    private readonly HashSet<string?> newest = [];
    private GWClan? clan;
    private string? tag;
    private ulong last_seen;

    public void Start(GWClan clan, DateTime? since, bool onetime, string? TAG)
    {
        (this.clan, tag, last_seen) = (clan, TAG, since is { } from ? (ulong)Timer.ConvertToUnixTime(from) : 0);
        newest.Clear();
        if (poller.IsRunning)
            throw new InvalidOperationException("The poll was started already. It goes on with the new clan.");
        poller.Start(static () => GWManager.instance.clanActivityPollConfig.pollInterval, Ask, onetime);
    }

    public void Stop() => poller.Stop();

    private void Ask() => clan!.Module.FetchActivities(clan, last_seen, 0, (uint)GWManager.instance.clanActivityPollConfig.pollSize, tag, TakeNew);

    // The server's times are in whole seconds: what came in the last one may come again.
    private List<GWActivityRecord> TakeNew(List<GWActivityRecord> activities)
    {
        var unseen = activities.FindAll(activity => !newest.Contains(activity.id));
        foreach (var activity in unseen)
        {
            if ((ulong)activity.creation_ts > last_seen)
            {
                last_seen = (ulong)activity.creation_ts;
                newest.Clear();
            }
            if ((ulong)activity.creation_ts == last_seen)
                newest.Add(activity.id);
        }
        return unseen;
    }
}

public static class ClanActivityManager
{
    private static readonly PerWorld<ClanActivityPoll?> OfWorld = new();

    /// <param name="since">Without one it begins with the newest.</param>
    public static void StartActivityPoll(GWClan clan, DateTime? since = null, bool onetime = false, string? TAG = null) =>
        (OfWorld.Value ??= new()).Start(clan, since, onetime, TAG);

    public static void StopActivityPoll() => OfWorld.Value?.Stop();
}

/// <summary>The same for a clan of the second kind. The two can run side by side.</summary>
public static class ClanZActivityManager
{
    private static readonly PerWorld<ClanActivityPoll?> OfWorld = new();

    public static void StartActivityPoll(GWClanZ clan, DateTime? since = null, bool onetime = false, string? TAG = null) =>
        (OfWorld.Value ??= new()).Start(clan, since, onetime, TAG);

    public static void StopActivityPoll() => OfWorld.Value?.Stop();
}
