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
    public const double MostSecondsLeft = 60;

    private double left = SecondsToFirstBall;
    private long? since = time.GetTimestamp();

    public bool IsUp => Left <= 0;

    private double Left => left - (since is { } start ? time.GetElapsedTime(start).TotalSeconds : 0);

    public void BallIsBowled() => Set(Math.Min(Math.Max(Left, 0) + SecondsABall, MostSecondsLeft), runs: since != null);

    public void Run(bool runs) => Set(Left, runs);

    private void Set(double seconds, bool runs) => (left, since) = (seconds, runs ? time.GetTimestamp() : null);
}
