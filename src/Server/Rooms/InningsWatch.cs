using Wire;

namespace Server.Rooms;

/// <summary>
/// What no innings holds, though each of its balls could be true. It allows more than a lucky and quick player needs: who is
/// refused one ball can't go on.
/// </summary>
internal sealed class InningsWatch(TimeProvider time, int boosters)
{
    /// <summary>The quickest take six. Those that have waited for a lost line come together.</summary>
    public const double SecondsADelivery = 3;

    /// <summary>Wides, no-balls and bonus balls.</summary>
    public const int MostUncounted = 12;

    /// <summary>A six off a no-ball.</summary>
    private const int MostRunsWithoutBooster = 7;

    private readonly long start = time.GetTimestamp();
    private int deliveries;
    private int uncounted;
    private int boosted;

    public bool Admits(Score said, Score before)
    {
        var isUncounted = said.Balls == before.Balls;
        var isBoosted = said.Runs - before.Runs > MostRunsWithoutBooster;
        if ((deliveries + 1) * SecondsADelivery > time.GetElapsedTime(start).TotalSeconds
            || (isUncounted && uncounted == MostUncounted) || (isBoosted && boosted == boosters))
            return false;
        deliveries++;
        uncounted += isUncounted ? 1 : 0;
        boosted += isBoosted ? 1 : 0;
        return true;
    }
}
