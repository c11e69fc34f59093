using System.Globalization;

namespace Game.Match;

/// <summary>Complete overs and the balls of the next one, written "13.4".</summary>
[StoredRecord]
public record struct OverCount(int Complete, int Balls)
{
    public static OverCount Of(int balls) => new(balls / CurrentOver.BallsInOver, balls % CurrentOver.BallsInOver);

    public override readonly string ToString() => string.Create(CultureInfo.InvariantCulture, $"{Complete}.{Balls}");
}
