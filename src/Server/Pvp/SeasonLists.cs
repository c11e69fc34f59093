/*
 * Answers from the calendar's plan and the running season, and stores nothing. The routes for
 * running, future and past seasons and ListAll go through List, which steps away from the running
 * season with Later and describes each one it reaches. DescribeTiers tells of the leagues, with
 * their settings, prizes and thresholds. One plan serves every season, so two of them differ only
 * in what is derived from the season itself, such as id, name, status and dates.
 */
using System.Globalization;
using Server.Boards;

namespace Server.Pvp;

/// <summary>Tells of the seasons and their leagues.</summary>
internal static class SeasonLists
{
    /// <summary>
    /// The number beside each name is the direction that List multiplies its steps by; the limit is
    /// read anew for each request.
    /// </summary>
    public static readonly Module Module = new("season lists")
    {
        Routes =
        [
            .. new[] { ("running", 0), ("future", 1), ("past", -1) }.Select(static list =>
                Route.Get(
                    Route.Game + "season/info/" + list.Item1,
                    call => new JsonObject { ["data"] = List(call, list.Item2, Limit(call)) }) with { IsV1 = true }),
            Route.Get(Route.Game + "event/admin/config/season/list", ListAll),
            Route.Get(Route.Game + "event/admin/config/detail/{season}", DescribeTiers),
        ],
    };

    private const int MostListed = 3;

    // The running one comes first: mostly only one is asked for.
    private static JsonObject ListAll(Call call)
    {
        // The order is running, next, previous, and the cut comes last: a limit of 1 leaves the
        // running season, 2 adds the next one.
        var shown = List(call, 0, 1).Concat(List(call, 1, 1)).Concat(List(call, -1, 1)).Take(Limit(call));
        // Each season already belongs to the array that List made, and a node can have only one
        // parent, so a clone goes into the new array.
        var seasons = shown.ToList(static season => season!.DeepClone());
        return new() { ["count"] = seasons.Count, ["results"] = seasons };
    }

    /// <summary>
    /// Only plain digits are read: "0" gives 1 and "10" gives 3, as do "-1", a missing field and a
    /// number too large for an int.
    /// </summary>
    private static int Limit(Call call) =>
        int.TryParse(call.Field("limit"), NumberStyles.None, CultureInfo.InvariantCulture, out var limit)
            ? Math.Clamp(limit, 1, MostListed)
            : MostListed;

    private static JsonArray List(Call call, int direction, int count)
    {
        var running = Seasons.Running(call);
        // Direction -1 with a count of 3 takes the steps -1, -2 and -3. For direction 0 each step
        // would be 0, so the range is cut to 1 lest the running season be listed count times.
        return new(
            [.. Enumerable.Range(1, direction == 0 ? 1 : count).Select(by => Describe(call, running.Later(direction * by)))]);
    }

    /// <summary>
    /// Other code reads these names back. Scores.Change knows a match by the prefix of the scoring
    /// field, and Opponents.Find takes the streak out of the rule: "streak-3" gives 3. The rules
    /// run from 0 to Streaks - 1. The team lists are cloned because they already have a parent in
    /// the plan's settings.
    /// </summary>
    private static JsonObject Describe(Call call, Happening season)
    {
        var plan = call.Calendar.Season;
        return new()
        {
            ["id"] = season.Id,
            ["name"] = plan.NameOf(season),
            ["description"] = "",
            ["status"] = season.StatusAt(call.Now),
            ["start_time"] = Output.Date(season.Start),
            ["end_time"] = Output.Date(season.End),
            ["lb_scoring_field"] = Seasons.ScorePrefix + season.Id,
            ["max_tier"] = plan.Tiers.Length,
            ["advancement_hours"] = plan.RoundHours,
            ["attribs"] = new JsonObject
            {
                ["team_id"] = plan.Settings["teams"]!.DeepClone(),
                ["premium_team_id"] = plan.Settings["premiumTeams"]!.DeepClone(),
                ["matchmaking"] = new JsonArray(new JsonObject
                {
                    ["min_rating"] = 0,
                    ["max_rating"] = 99999,
                    ["win_streak"] = Enumerable.Range(0, Opponents.Streaks).Select(
                        static streak => ($"{streak}", Opponents.RulePrefix + streak)).ToObject(),
                }),
            },
        };
    }

    /// <summary>
    /// The season is only checked for being known; the tiers come from the one plan, whichever
    /// season was asked for.
    /// </summary>
    private static JsonObject DescribeTiers(Call call) => Seasons.Find(call, call.Part("season")) == null
        ? throw Refusal.NotFound("season")
        : new()
        {
            ["tiers"] = new JsonArray(
                [.. call.Calendar.Season.Tiers.Select(tier => Describe(tier, call.Calendar.Season.Bucket))]),
        };

    /// <summary>
    /// The casts take plain values out of the settings, so no node has to change its parent. A
    /// missing number makes its cast throw, while a missing text comes out as null.
    /// </summary>
    private static JsonObject Describe(Tier tier, int bucket) => new()
    {
        ["tier_no"] = tier.Number,
        ["tier_name"] = tier.Name,
        ["division_name"] = (string)tier.Settings["division"]!,
        ["bucket_limit"] = bucket,
        ["attrib"] = new JsonObject
        {
            ["match_over"] = tier.Overs,
            ["power_play"] = (string)tier.Settings["powerPlay"]!,
            ["booster_par_match"] = (int)tier.Settings["boosters"]!,
            ["free_match"] = 0,
            ["stadium_name"] = (string)tier.Settings["stadium"]!,
        },
        ["rewards"] = new JsonObject
        {
            ["advancement_rewards"] = DescribePrizes(tier.RoundPrizes, "After each round"),
            ["season_end_rewards"] = DescribePrizes(tier.SeasonPrizes, "After the season"),
        },
        ["promotion_threshold"] = new JsonObject
        {
            ["type"] = "percentage",
            ["value"] = (double)tier.Settings["promoted"]!,
        },
        ["demotion_threshold"] = new JsonObject
        {
            ["type"] = "percentage",
            ["value"] = (double)tier.Settings["demoted"]!,
        },
    };

    private static JsonObject DescribePrizes(Brackets prizes, string name)
    {
        // Brackets.Describe has to give a new object each time: names are written into it here,
        // and it then gets a parent, which a node can have only once.
        var section = prizes.Describe();
        (section["name"], section["description"], section["category"], section["status"]) = (name, "", "", "active");
        return section;
    }
}
