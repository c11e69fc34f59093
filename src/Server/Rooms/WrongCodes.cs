namespace Server.Rooms;

/// <summary>Codes can't be guessed: who has tried too many waits until the minute is over.</summary>
internal sealed class WrongCodes(TimeProvider time)
{
    public const int MostPerMinute = 10;

    private readonly Lock gate = new();
    private readonly Dictionary<string, int> tries = [];
    private long minute;

    /// <param name="names">The player, and the network that he comes from.</param>
    public bool AreTooMany(string[] names)
    {
        lock (gate)
        {
            BeginMinute();
            return names.Any(name => tries.GetValueOrDefault(name) >= MostPerMinute);
        }
    }

    public void Count(string[] names)
    {
        lock (gate)
        {
            BeginMinute();
            foreach (var name in names)
                tries[name] = tries.GetValueOrDefault(name) + 1;
        }
    }

    private void BeginMinute()
    {
        var now = (long)(time.GetTimestamp() / (double)time.TimestampFrequency / 60);
        if (now != minute)
            tries.Clear();
        minute = now;
    }
}
