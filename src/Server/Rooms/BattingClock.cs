namespace Server.Rooms;

/// <summary>
/// How long a batsman may keep the other one waiting. As on a chess clock, each ball gives him some time back, and it
/// stands while nobody waits for him.
/// </summary>
internal sealed class BattingClock(TimeProvider time)
{
    /// <summary>The match has to be loaded.</summary>
    public const double SecondsToFirstBall = 120;
    public const double SecondsABall = 20;

    /// <summary>About what a wide or a no-ball takes: on a slow machine a few of them would cost him the match.</summary>
    public const double SecondsAnExtra = 10;

    /// <summary>More give nothing: nobody wins time by bowling himself wides.</summary>
    public const int MostExtras = 4;
    public const double MostSecondsLeft = 60;

    private double left = SecondsToFirstBall;
    private long? since;
    private int extras;

    public bool IsUp => Left <= 0;

    private double Left => left - (since is { } start ? time.GetElapsedTime(start).TotalSeconds : 0);

    public void BallIsBowled() => Set(Math.Min(Math.Max(Left, 0) + SecondsABall, MostSecondsLeft), runs: since != null);

    /// <summary>A delivery that doesn't count.</summary>
    public void ExtraIsBowled()
    {
        if (++extras <= MostExtras)
            Set(Math.Max(Left, Math.Min(Left + SecondsAnExtra, MostSecondsLeft)), runs: since != null);
    }

    public void Run(bool runs) => Set(Left, runs);

    /// <summary>Nobody could bat meanwhile.</summary>
    public void Excuse(long timestamps) => since += timestamps;

    private void Set(double seconds, bool runs) => (left, since) = (seconds, runs ? time.GetTimestamp() : null);
}
