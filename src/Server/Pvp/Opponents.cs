using System.Globalization;
using Server.Boards;

namespace Server.Pvp;

/// <summary>
/// Finds five to bat against. First come real players whose newest innings he hasn't met; then invented ones of his board and
/// bots take turns. Of a player others learn his name, his country, his eleven and how fast he scored.
/// </summary>
internal static class Opponents
{
    public static readonly Module Module = new("opponents",
        """
        create table innings (player text primary key references players on delete cascade, number bigint not null, played bigint not null);
        create index newest_innings on innings (played);
        create table met_innings (
            player text not null references players on delete cascade, opponent text not null references players on delete cascade,
            number bigint not null, is_played integer not null, primary key (player, opponent))
        """,
        "alter table met_innings add column place integer not null default -1",
        "alter table innings add column address text not null default ''",
        "update innings set address = ''")
    {
        Routes = [Route.Post(Route.Game + "match/rule/apply/{rule}", Find)],
    };

    /// <summary>
    /// What the names of the match-making rules begin with. The rest is the length of the caller's winning streak.
    /// </summary>
    public const string RulePrefix = "streak-";
    public const int Streaks = 7;

    private const int Offered = 5;
    private const int MostPages = 1000;
    private const int MostConsidered = 50;

    /// <summary>One household can't be everybody's only opponents.</summary>
    private const int MostOfAnAddress = 3;
    private const int Faces = 24;
    private const int BallsAnOver = 6;
    private const int MostWickets = 3;
    private const double UsualRate = 8;
    private const double LargestLead = 4;
    private const double HighestRate = 36;

    /// <summary>Only the report of a match tells how many balls were faced.</summary>
    private const string BallsFaced = "BALL_PLAY";

    /// <summary>Whom he has met there: the place among those who were offered last, counted from 0.</summary>
    private const string PlaceOfOpponent = "OPPONENT";

    /// <summary>What others learn of an innings, and the most that each can be: their games play it again.</summary>
    private static readonly Dictionary<string, double> Figures = new()
    {
        ["RUN_RATE"] = HighestRate,
        ["TEAM_RATING"] = 5000,
        ["BAT_STRENGTH"] = 5000,
        ["BALL_STRENGTH"] = 5000,
        [BallsFaced] = 120,
        ["WICKET"] = 9,
        ["WIN_STREAK"] = 1000,
    };

    /// <summary>The caller has played: others may meet him as he is now, and he has met his opponent.</summary>
    public static void NoteInnings(Call call, JsonNode figures)
    {
        if (figures[BallsFaced] == null)
            return;
        call.Db.Execute(
            """
            insert into innings values (@Player, 1, @Now, @Address)
                on conflict (player) do update set number = innings.number + 1, played = @Now, address = @Address;
            update met_innings set is_played = 1 where player = @Player and place = @place
            """,
            new { call.Player, call.Now, call.Address, place = (int)(figures[PlaceOfOpponent]?.GetValue<double>() ?? 0) });
        Seasons.NoteMatch(call);
    }

    private static JsonArray Find(Call call)
    {
        var rule = call.Part("rule");
        if (!rule.StartsWith(RulePrefix, StringComparison.Ordinal)
            || !int.TryParse(
                rule.AsSpan(RulePrefix.Length), NumberStyles.None, CultureInfo.InvariantCulture, out var streak))
            streak = 0;
        var played = call.Db.ExecuteScalar<long>(
            "select number from innings where player = @Player", new { call.Player });
        var page = (int)Math.Clamp(call.Json["page"]?.Whole("The page") ?? 0, 0, MostPages);
        var (rivals, bots) = (RivalsNear(call, Math.Min(streak, Streaks - 1), page), Bots(call, played, page));
        var invented = (played % 2 == 0 ? rivals.Zip(bots) : bots.Zip(rivals)).SelectMany(
            static pair => new[] { pair.First, pair.Second });
        return new([.. Players(call).Concat(invented).Concat(bots.Skip(rivals.Count)).Take(Offered)]);
    }

    private static List<JsonObject> Players(Call call)
    {
        var fastest = (FiguresOf(call, call.Player)["RUN_RATE"]?.GetValue<double>() ?? UsualRate) + LargestLead;
        var found = new List<JsonObject>();
        call.Db.Execute("update met_innings set place = -1 where player = @Player", new { call.Player });
        // Who was offered before comes after the others: whoever asks on and on sees all of them.
        foreach (var (player, number) in call.Db.Query<(string, long)>(
            """
            select player, number
            from (select innings.*, met.player is not null as is_known,
                    row_number() over (partition by address order by met.player is not null, played desc) as of_address
                from innings
                left join met_innings met on met.player = @Player and met.opponent = innings.player
                    and met.number = innings.number
                where innings.player <> @Player and coalesce(met.is_played, 0) = 0)
            where address = '' or of_address <= @MostOfAnAddress
            order by is_known, played desc limit @MostConsidered
            """,
            new { call.Player, MostConsidered, MostOfAnAddress }).ToList())
        {
            if (found.Count == Offered || Describe(call, player, fastest) is not { } opponent)
                continue;
            call.Db.Execute(
                "insert into met_innings values (@Player, @player, @number, 0, @place) "
                + "on conflict (player, opponent) do update set number = @number, is_played = 0, place = @place",
                new { call.Player, player, number, place = found.Count });
            found.Add(opponent);
        }
        return found;
    }

    /// <summary>None when he has no eleven to show, or scores too fast for the caller.</summary>
    private static JsonObject? Describe(Call call, string player, double fastest)
    {
        var attributes = call.Db.Query<(string Name, string Value)>(
            "select name, value from attributes where player = @player "
            + "and name in ('displayname', 'country', 'GHOST_TEAM_ID', 'GHOST_TEAM_LINE_UP')",
            new { player })
            .ToDictionary(static attribute => attribute.Name, static attribute => attribute.Value);
        var team = attributes.GetValueOrDefault("GHOST_TEAM_ID");
        if (call.Squads.Read(team, attributes.GetValueOrDefault("GHOST_TEAM_LINE_UP")) is not { } eleven)
            return null;
        var figures = FiguresOf(call, player);
        if (figures["RUN_RATE"]?.GetValue<double>() is not { } rate || rate > Math.Min(fastest, HighestRate))
            return null;
        return Recorded(
            attributes.GetValueOrDefault("displayname") ?? "Guest",
            attributes.GetValueOrDefault("country") ?? "",
            int.Parse(team!, CultureInfo.InvariantCulture),
            eleven,
            figures);
    }

    private static JsonObject FiguresOf(Call call, string player) =>
        call.Db.Query<(string Name, double Value)>(
            "select name, value from scores where player = @player and name in @Keys", new { player, Figures.Keys })
            .Select(static figure => (figure.Name, Math.Clamp(figure.Value, 0, Figures[figure.Name]))).ToObject();

    // The longer his streak, the better they bat. Once he has seen all of them, only bots are left.
    private static List<JsonObject> RivalsNear(Call call, int streak, int page)
    {
        if (Seasons.PlaceOf(call) is not { } place)
            return [];
        var (plan, board) = (call.Calendar.Season, Seasons.BoardOf(call, place, call.Now));
        var (tier, ahead) = (plan.Tiers[place.Tier - 1], Standings.Own(call, board).Rank - 1);
        var own = call.Db.ExecuteScalar<string>(
            "select value from attributes where player = @Player and name = 'GHOST_TEAM_ID'", new { call.Player });
        var near = board.Rivals.Index().OrderBy(rival => Math.Abs(rival.Index - ahead)).Skip(page * Offered).Take(Offered);
        return [.. near.Select(rival => DescribeRival(call, rival.Item, $"{board.Name}/{rival.Item.Name}", tier, streak, own))];
    }

    /// <param name="draw">What his form is drawn by.</param>
    /// <param name="own">The caller's team.</param>
    private static JsonObject DescribeRival(Call call, Standing rival, string draw, Tier tier, int streak, string? own)
    {
        var (name, luck) = (rival.Name!, Rivals.Draw(draw + "/rate"));
        var (least, best) = ((double)tier.Settings["leastRate"]!, (double)tier.Settings["bestRate"]!);
        var rate = least + (best - least) * (streak + luck) / Streaks;

        // Two sides of one country might be the same eleven men.
        var teams = call.Calendar.Season.Settings["teams"]!.AsArray();
        var home = (int)(Rivals.Draw(name) * teams.Count);
        var team = (int)teams[$"{teams[home]}" == own ? (home + 1) % teams.Count : home]!;
        var eleven = call.Squads.ElevenOf(team);
        var (bat, bowl) = call.Squads.StrengthOf(eleven);
        return Recorded(name, rival.Country!, team, eleven, new()
        {
            ["RUN_RATE"] = Math.Round(rate, 2),
            ["TEAM_RATING"] = Math.Round(0.4 * bat + 0.6 * bowl, 2),
            ["BAT_STRENGTH"] = bat,
            ["BALL_STRENGTH"] = bowl,
            [BallsFaced] = tier.Overs * BallsAnOver,
            ["WICKET"] = (int)(luck * (MostWickets + 1)),
            ["WIN_STREAK"] = streak,
        });
    }

    private static JsonObject Recorded(string name, string country, int team, int[] eleven, JsonObject figures) => new()
    {
        ["is_bot"] = false,
        ["displayname"] = name,
        ["country"] = country,
        ["image"] = FaceOf(name),
        ["GHOST_TEAM_ID"] = team,
        ["GHOST_TEAM_LINE_UP"] = string.Join(',', eleven),
        ["scores"] = figures,
    };

    // Others each time, and none of those on his board. The game gives them their side and their innings, by the caller's own form.
    private static List<JsonObject> Bots(Call call, long played, int page)
    {
        var onBoard = Seasons.PlaceOf(call) is { } place ? Seasons.BoardOf(call, place, call.Now).Rivals : [];
        var others = call.Calendar.Rivals.People.ExceptBy(onBoard.Select(static rival => rival.Name), static person => person.Name)
            .OrderBy(person => Rivals.Draw($"{call.Player}/{played}/{person.Name}")).ToList();
        var offered = others.Skip(page % (others.Count / Offered) * Offered).Take(Offered);
        return
        [
            .. offered.Select(static person => new JsonObject
            {
                ["is_bot"] = true,
                ["username"] = person.Name,
                ["country"] = person.Country,
                ["image"] = FaceOf(person.Name),
            }),
        ];
    }

    private static string FaceOf(string name) =>
        string.Create(CultureInfo.InvariantCulture, $"face{1 + (int)(Rivals.Draw(name + "/face") * Faces)}");
}
