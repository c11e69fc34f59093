namespace Server.Rooms;

/// <summary>Strangers who sat together for long without a match: for a while they don't meet again.</summary>
internal sealed class VainMeetings(TimeProvider time)
{
    public const double SecondsApart = 3600;

    private readonly Dictionary<(string, string), long> meetings = [];

    public void Note(string one, string other) => meetings[PairOf(one, other)] = time.GetTimestamp();

    public bool Include(string one, string other) => meetings.ContainsKey(PairOf(one, other));

    public void ForgetOld()
    {
        foreach (var (pair, since) in meetings)
            if (time.GetElapsedTime(since).TotalSeconds >= SecondsApart)
                meetings.Remove(pair);
    }

    private static (string, string) PairOf(string one, string other) =>
        string.CompareOrdinal(one, other) < 0 ? (one, other) : (other, one);
}
