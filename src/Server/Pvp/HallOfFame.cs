/*
 * Keeps a board of points for each season, named by ScorePrefix and the season's id, without a
 * table of its own. ChangeScore passes points to the running season's board through Standings. The
 * two routes build their boards with BoardOf, which takes the rivals from the calendar, and
 * Describe turns them into answers; only DescribeOne adds the caller's own rank and score.
 */
using System.Globalization;
using Server.Boards;

namespace Server.Pvp;

/// <summary>The best of each season: the points that were won in the highest league.</summary>
internal static class HallOfFame
{
    public static readonly Module Module = new("hall of fame")
    {
        Routes =
        [
            Route.Get(Route.Game + "event/hof", DescribePast),
            Route.Get(Route.Game + "event/hof/{season}", DescribeOne),
        ],
        Boards = new(
            ScorePrefix, static (_, _) => null, ChangeScore,
            static call => [(ScorePrefix + Seasons.Running(call).Id, ScorePrefix + Seasons.Running(call).Id)]),
    };

    public const string ScorePrefix = "HOF_";
    private const int MostSeasons = 3;
    private const int MostRows = 50;
    private const int MostPoints = 1_000_000;
    private const int MostPointsAMatch = 150;

    /// <summary>By so large a part the best of a weak season stay behind those of a strong one.</summary>
    private const double SeasonsDiffer = 0.25;

    private static void ChangeScore(Call call, string name, Func<double, double> change)
    {
        // Tiers are numbered from 1, so the number equal to the length is the last one: with 5
        // tiers, tier 5. Points under another season's name, from a lower tier or from a caller
        // without a place are dropped without an error.
        if (name == ScorePrefix + Seasons.Running(call).Id
            && Seasons.PlaceOf(call)?.Tier == call.Calendar.Season.Tiers.Length)
            Standings.Change(call, name, Standings.OfOneMatch(change, MostPointsAMatch), MostPoints);
    }

    /// <summary>
    /// Only plain digits are read. With a most of 50, "0" gives 1 and "80" gives 50, as do "-1", a
    /// missing field and a number too large for an int.
    /// </summary>
    private static int Number(Call call, string field, int most) =>
        int.TryParse(call.Field(field), NumberStyles.None, CultureInfo.InvariantCulture, out var number)
            ? Math.Clamp(number, 1, most)
            : most;

    private static JsonObject DescribePast(Call call)
    {
        var running = Seasons.Running(call);
        var rows = Number(call, "lb-limit", MostRows);
        // Counting starts at 1, so the running season is left out: a limit of 2 gives the last
        // season and the one before it.
        var past = Enumerable.Range(1, Number(call, "limit", MostSeasons)).Select(ago => running.Later(-ago));
        return new() { ["results"] = past.ToList(season => Describe(call, season, rows)) };
    }

    private static JsonObject DescribeOne(Call call)
    {
        var season = Seasons.Find(call, call.Part("season")) ?? throw Refusal.NotFound("season");
        var hall = Describe(call, season, MostRows);
        var (rank, score) = Standings.Own(call, BoardOf(call, season));
        hall["local"] = new JsonObject { ["rank"] = rank, ["score"] = score };
        return hall;
    }

    private static Board BoardOf(Call call, Happening season)
    {
        var (name, crowd) = (ScorePrefix + season.Id, call.Calendar.Season.Best);
        // A best of 1000 and a draw of 0.5 give 1000 * (1 - 0.25 * 0.5) = 875; the cast cuts off
        // any fraction. The draw goes by the board's name, so it differs from season to season.
        var best = (int)(crowd.Best * (1 - SeasonsDiffer * Rivals.Draw(name)));
        return new(name, call.Calendar.Rivals.On(name, crowd with { Best = best }, season.Start, season.End, call.Now));
    }

    private static JsonObject Describe(Call call, Happening season, int rows) => new()
    {
        ["id"] = season.Id,
        ["name"] = call.Calendar.Season.NameOf(season),
        ["status"] = season.StatusAt(call.Now),
        ["end_time"] = Output.Date(season.End),
        ["hall_of_fame"] = Leaderboards.Describe(call, Standings.Rows(call, BoardOf(call, season), 1, rows), 1),
    };
}
