namespace Server.Rooms;

/// <summary>
/// How long a batsman may keep the other one waiting. As on a chess clock, each ball gives him some time back.
/// </summary>
internal sealed class BattingClock(TimeProvider time)
{
    /// <summary>The match has to be loaded.</summary>
    public const double SecondsToFirstBall = 120;
    public const double SecondsABall = 20;
    public const double MostSecondsLeft = 60;

    private readonly long start = time.GetTimestamp();
    private double end = SecondsToFirstBall;

    public bool IsUp => Now >= end;

    private double Now => time.GetElapsedTime(start).TotalSeconds;

    public void BallIsBowled() => end = Math.Min(end + SecondsABall, Now + MostSecondsLeft);
}
