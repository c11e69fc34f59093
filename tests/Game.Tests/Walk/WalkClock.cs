using Framework;

namespace Game.Tests.Walk;

/// <summary>The time of game and server on a walk: it passes with the ticks, so a seed gives the same walk on any day.</summary>
internal sealed class WalkClock : TimeProvider
{
    private static readonly DateTimeOffset FirstDay = new(2040, 3, 5, 9, 0, 0, TimeSpan.Zero);

    private long ticks;

    public override long TimestampFrequency => World.TicksPerSecond;

    public override long GetTimestamp() => ticks;

    public override DateTimeOffset GetUtcNow() => FirstDay.AddSeconds(ticks / World.TicksPerSecond);

    public void Tick() => ticks++;

    public void PassHours(int hours) => ticks += hours * 3600L * World.TicksPerSecond;
}
