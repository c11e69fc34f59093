namespace Server.Till;

/// <summary>A player's play money, in cents. It grows a little on each day on which he plays.</summary>
internal static class Purses
{
    public const long SecondsPerDay = 24 * 60 * 60;

    private const int AtFirst = 500;
    private const int EachDay = 50;
    private const int AtMost = 5000;

    public static void TopUp(Call call)
    {
        var today = new { call.Player, day = call.Now / SecondsPerDay };
        call.Db.Execute($"insert into purses values (@Player, {AtFirst}, @day) on conflict do nothing", today);
        call.Db.Execute(
            $"update purses set cents = case when cents + {EachDay} > {AtMost} then {AtMost} else cents + {EachDay} end, "
            + "day = @day where player = @Player and day <> @day",
            today);
    }

    public static long Cents(Call call) =>
        call.Db.ExecuteScalar<long>("select cents from purses where player = @Player", new { call.Player });

    /// <summary>False, and nothing is taken, when the purse is short.</summary>
    public static bool Take(Call call, int cents) =>
        call.Db.Execute(
            "update purses set cents = cents - @cents where player = @Player and cents >= @cents",
            new { call.Player, cents }) == 1;
}
