namespace Game.Data;

/// <summary>Picks a side for whoever hasn't picked his own.</summary>
public static class CricketersDataHelper
{
    public const int Eleven = 11;

    private const int Bowlers = 5;

    /// <summary>The first keeper, the five best bowlers and the best batsmen of the rest, in batting order. Equals keep the squad's order.</summary>
    public static List<Cricketer> GetDefaultPlayingXIFromAllCricketers(IReadOnlyList<Cricketer> cricketers)
    {
        var keeper = cricketers.Where(static one => one._PlayingMode == Cricketer.Mode.WICKET_KEEPER).Take(1).ToList();
        var bowlers = cricketers.Except(keeper).Where(static one => one._BaseBowlingPower != 0).OrderByDescending(static one => one._BaseBowlingPower).Take(Bowlers);
        var picked = keeper.Union(bowlers).Union(cricketers.OrderByDescending(BattingRank)).Take(Eleven).ToHashSet();
        return [.. cricketers.Where(picked.Contains).OrderByDescending(BattingRank)];
    }

    /// <summary>One point of batting power makes nobody the better batsman.</summary>
    public static int BattingRank(Cricketer cricketer) => cricketer._BaseBattingPower / 2;
}
