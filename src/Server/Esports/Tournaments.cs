/*
 * Runs the weekly tournament for each player: his entry and energy, the points he wins, the boards
 * he sees and the prize letter after the end. An entrants row per player and tournament holds the
 * energy and the registered and settled marks, while the points lie in Standings under names built
 * by Tournament. SpendEnergy begins a match, then either AddPoints counts its result or
 * ReturnEnergy gives the energy back. Settle runs from Modules.SettleWhatIsDue and pays through
 * Inbox once points are no longer taken. Enter must have made the row before EnergyOf reads it.
 */
using Server.Boards;
using Server.Mail;

namespace Server.Esports;

/// <summary>
/// The tournament of the week: anybody may play for its two boards, and the best of those who have signed up go on to
/// the knock-out lists.
/// </summary>
internal static class Tournaments
{
    /// <summary>
    /// The later statements fill begun_matches, so the module that owns that table has to stand
    /// before this one in Modules.All. The literal 'ES_' must equal Tournament.ScorePrefix, under
    /// which BegunMatches is called below. A player may have rows for several tournaments, and
    /// grouping or distinct reduces them to one begun match.
    /// </summary>
    public static readonly Module Module = new("tournaments",
        """
        create table entrants (
            player text not null references players on delete cascade, tournament text not null, ends bigint not null, name text,
            is_registered integer not null default 0, code_hash text, code_ends bigint not null default 0, tries integer not null default 0,
            energy integer not null, refill bigint not null default 0, is_settled integer not null default 0, primary key (player, tournament))
        """,
        "alter table entrants add column is_playing integer not null default 0",
        """
        insert into begun_matches (player, boards, begun) select player, 'ES_', 1 from entrants where is_playing = 1 group by player;
        alter table entrants drop column is_playing
        """,
        "insert into begun_matches (player, boards, begun) select distinct player, 'ES_', 1 from entrants where is_settled = 0 on conflict do nothing")
    {
        Routes =
        [
            Route.Get(Route.Game + "custom/tournament/user/get", Show),
            Route.Get(Route.Game + "custom/tournament/user/leaderboard/{board}", ShowBoard),
            Route.Get(Route.Game + "custom/tournament/admin/qualifier/list/{stage}", ShowStage),
        ],
        Writes =
        [
            new("tournament energy", "PUT", Route.Game + "custom/tournament/user/energy", SpendEnergy, static (_, _, _) => null),
            new("returned energy", "PUT", Route.Game + "custom/tournament/user/energy/return", ReturnEnergy, static (_, _, _) => null),
        ],
        Boards = new(Tournament.ScorePrefix, static (_, _) => null, AddPoints, OpenScores),
        Settle = Settle,
    };

    private const int NotFoundCode = 5000016;
    private const int SecondsAnHour = 3600;
    /// <summary>
    /// Both the ceiling for a number of rows asked for and what Number falls back on when none can
    /// be read.
    /// </summary>
    private const int MostRows = 100;
    /// <summary>
    /// How many ranks before the caller's own the second part of a board starts.
    /// </summary>
    private const int RowsAhead = 6;

    /// <summary>
    /// The one that is on. Between two of them the game is told that the last is over, and when the next begins.
    /// </summary>
    public static Tournament Running(Call call)
    {
        // At gives the week's tournament on its closed days too, so whether it is on has to be
        // asked separately.
        var tournament = call.Calendar.Tournaments.At(call.Now);
        if (tournament.IsOpenAt(call.Now))
            return tournament;
        var next = new JsonObject
        {
            ["tournament_status"] = "PAST",
            ["next_start"] = Output.Date(tournament.Week.Later(1).Start),
        };
        throw new Refusal(404, NotFoundCode, "ERR_ACTIVE_TOURNAMENT_NOT_FOUND", "No tournament is on today.", next);
    }

    /// <summary>
    /// The caller takes part from his first look on; also again, if a clock that was ahead had settled it. His letter comes once.
    /// </summary>
    public static void Enter(Call call, Tournament tournament) => call.Db.Execute(
        "insert into entrants (player, tournament, ends, energy) "
        + "values (@Player, @Id, @End, @MostEnergy) on conflict (player, tournament) do update set is_settled = 0",
        new { call.Player, tournament.Id, tournament.End, call.Calendar.Tournaments.MostEnergy });

    /// <summary>
    /// The primary key allows one row at most, so the count is 0 or 1 and reads as a bool.
    /// </summary>
    public static bool IsRegistered(Call call, Tournament tournament) =>
        call.Db.ExecuteScalar<bool>(
            "select count(*) from entrants where player = @Player and tournament = @Id and is_registered = 1",
            new { call.Player, tournament.Id });

    private static JsonObject Show(Call call)
    {
        Modules.SettleWhatIsDue(call);
        var (plan, tournament) = (call.Calendar.Tournaments, Running(call));
        // EnergyOf uses QuerySingle, which throws when there is no row, so the entry comes first.
        Enter(call, tournament);
        var (units, refill) = EnergyOf(call, tournament);
        return new()
        {
            ["id"] = tournament.Id,
            ["is_registered_user"] = IsRegistered(call, tournament),
            ["tournament_energy"] = new JsonObject { ["units"] = units, ["next_update"] = Output.Date(refill) },
            ["start_time"] = Output.Date(tournament.Week.Start),
            ["end_time"] = Output.Date(tournament.End),
            ["user_registration_expiry"] = Output.Date(tournament.End),
            ["unregister_days"] = 0,
            ["auto_refill_time"] = plan.RefillHours,
            ["refill_units"] = plan.MostEnergy,
            ["max_refill"] = plan.MostEnergy,
            ["daily_leaderboard_scoring_field"] = tournament.DayScoreName(call.Now),
            ["global_leaderboard_scoring_field"] = tournament.ScoreName,
            ["daily_lb_level"] = 1,
        };
    }

    /// <summary>
    /// The stored energy counts only while its refill time lies ahead by no more than one refill
    /// span. Otherwise the reserve is full and the time returned is now, which SpendEnergy takes as
    /// its sign of a full reserve. With 8 hours, a refill up to 28800 seconds ahead is waited for;
    /// one further off, as a clock set back would leave, is dropped, and so is the 0 of a new row.
    /// Nothing is written here.
    /// </summary>
    private static (int Units, long Refill) EnergyOf(Call call, Tournament tournament)
    {
        var (units, refill) = call.Db.QuerySingle<(int, long)>(
            "select energy, refill from entrants where player = @Player and tournament = @Id",
            new { call.Player, tournament.Id });
        var isWaiting = refill > call.Now && refill <= call.Now + SecondsToRefill(call);
        return isWaiting ? (units, refill) : (call.Calendar.Tournaments.MostEnergy, call.Now);
    }

    private static int SecondsToRefill(Call call) => call.Calendar.Tournaments.RefillHours * SecondsAnHour;

    // A match begins. One that a video has opened spends none, so having none left is no reason to refuse. Who was waiting for an
    // opponent when the last day ended still plays.
    private static void SpendEnergy(Call call, string target, JsonObject body)
    {
        var tournament = call.Calendar.Tournaments.At(call.Now);
        // This allows SecondsToFinish more than IsOpenAt does. Later than that the call does
        // nothing: no energy is spent and no match is begun.
        if (!tournament.TakesPointsAt(call.Now))
            return;
        Enter(call, tournament);
        var (units, refill) = EnergyOf(call, tournament);
        // Only the first match from a full reserve starts the wait; later ones keep its time. With
        // 5 units and 8 hours, a match at T stores 4 and T + 28800, and one an hour later stores 3
        // and the same T + 28800.
        if (refill == call.Now)
            refill += SecondsToRefill(call);
        call.Db.Execute(
            "update entrants set energy = @left, refill = @refill where player = @Player and tournament = @Id",
            new { left = Math.Max(0, units - 1), refill, call.Player, tournament.Id });
        BegunMatches.Begin(call, Tournament.ScorePrefix);
    }

    // The match ended without a result, so it brings no points either.
    private static void ReturnEnergy(Call call, string target, JsonObject body)
    {
        var tournament = call.Calendar.Tournaments.At(call.Now);
        // The order matters: once the tournament has closed, End is not called and the begun match
        // stays as it is. Energy comes back only when End returns true, and the condition in the
        // update keeps it from rising above MostEnergy.
        if (tournament.IsOpenAt(call.Now) && BegunMatches.End(call, Tournament.ScorePrefix))
            call.Db.Execute(
                "update entrants set energy = energy + 1 where player = @Player and tournament = @Id and energy < @MostEnergy",
                new { call.Player, tournament.Id, call.Calendar.Tournaments.MostEnergy });
    }

    // What was won before midnight counts for the day on which it arrives.
    private static void AddPoints(Call call, string name, Func<double, double> change)
    {
        var tournament = call.Calendar.Tournaments.At(call.Now);
        // OpenScores offers the day's name and the week's, but only a name with "_" after the
        // week's gets past here. One change of the day's score therefore feeds all the boards, and
        // a change of the week's own name adds nothing.
        if (!tournament.TakesPointsAt(call.Now) || !name.StartsWith(tournament.ScoreName + "_", StringComparison.Ordinal))
            return;
        // Applying the change to 0 yields what it adds: one that adds 700 gives 700. A negative
        // result becomes 0, and a larger one is cut to MostPointsAMatch.
        var points = Math.Clamp(change(0), 0, call.Calendar.Tournaments.MostPointsAMatch);
        string[] boards = [tournament.DayScoreName(call.Now), tournament.ScoreName, tournament.NameOfRegistered];
        // The board of the registered must stay last in the array, because the range drops the
        // last name for everybody else.
        foreach (var board in IsRegistered(call, tournament) ? boards : boards[..^1])
            Standings.Change(call, board, held => held + points, long.MaxValue);
    }

    private static IEnumerable<(string, string)> OpenScores(Call call)
    {
        var tournament = call.Calendar.Tournaments.At(call.Now);
        // No names are offered after the end, though AddPoints still takes the points of matches
        // that are being finished.
        if (!tournament.IsOpenAt(call.Now))
            return [];
        string[] names = [tournament.DayScoreName(call.Now), tournament.ScoreName];
        return names.Select(static name => (name, name));
    }

    private static JsonObject ShowBoard(Call call)
    {
        // Running comes before the board's name is looked at, so between tournaments even an
        // unknown board gets the answer that none is on.
        var tournament = Running(call);
        var board = call.Part("board") switch
        {
            "daily" => tournament.DayBoard(call),
            "global" => tournament.WeekBoard(call),
            _ => throw Refusal.NotFound("board"),
        };
        return new() { ["overall"] = FirstAndNear(call, board, Number(call, "top_users"), Number(call, "limit")) };
    }

    /// <summary>The first few, and then those around him.</summary>
    private static JsonArray FirstAndNear(Call call, Board board, int top, int limit)
    {
        var around = Standings.Own(call, board).Rank - RowsAhead;
        // One page from rank 1 is enough when the caller's surroundings would touch or overlap the
        // first rows, or when the whole board fits. With top 3 and limit 20, rank 10 starts at 4
        // and gets ranks 1 to 20; rank 50 starts at 44 and gets 1 to 3, then 44 to 60.
        if (around <= top + 1 || Standings.Total(call, board) <= limit)
            return Page(1, limit);
        var rows = Page(1, top);
        // A JsonNode can have only one parent, so each row is cloned before it joins the other
        // array. When top exceeds limit, the second page asks for 0 rows, not a negative number.
        foreach (var near in Page(around, Math.Max(0, limit - top)))
            rows.Add(near!.DeepClone());
        return rows;

        JsonArray Page(long first, int count) =>
            Leaderboards.Describe(call, Standings.Rows(call, board, first, count), first);
    }

    /// <summary>
    /// A missing or unreadable number becomes 100, as does 250; -5 becomes 0.
    /// </summary>
    private static int Number(Call call, string field) =>
        int.TryParse(call.Field(field), out var number) ? Math.Clamp(number, 0, MostRows) : MostRows;

    // As long as anybody plays nobody has got there.
    private static JsonArray ShowStage(Call call)
    {
        var stages = call.Calendar.Tournaments.Stages;
        // Stages are counted from 1 in the path and from 0 in the array.
        if (!int.TryParse(call.Part("stage"), out var stage) || stage < 1 || stage > stages.Length)
            throw Refusal.NotFound("stage");
        var tournament = call.Calendar.Tournaments.At(call.Now);
        // The list is cut from the board of the registered at each call, not stored. In the
        // SecondsToFinish after the end, late points can still change it.
        var rows = tournament.IsOpenAt(call.Now)
            ? []
            : Standings.Rows(call, tournament.BoardOfRegistered(call), 1, stages[stage - 1].Players);
        return new(
            [.. rows.Select(static (row, index) => new JsonObject
            {
                ["rank"] = index + 1,
                ["score"] = row.Score,
                ["displayname"] = row.Name,
            })]);
    }

    private static void Settle(Call call)
    {
        // This is the exact counterpart of TakesPointsAt: with an end at 1000000, points count
        // until 1000899 and settling starts at 1000900, so the rank is final. The ids are read
        // into a list before the loop updates the same table.
        foreach (var id in call.Db.Query<string>(
                "select tournament from entrants where player = @Player and is_settled = 0 and ends <= @latest",
                new { call.Player, latest = call.Now - Tournament.SecondsToFinish }).ToList())
        {
            // The mark is set before the prize is looked for, so a tournament that brings none is
            // not examined again at each call.
            call.Db.Execute(
                "update entrants set is_settled = 1 where player = @Player and tournament = @id",
                new { call.Player, id });
            // Nothing is sent for a tournament the plan no longer finds, nor to a player without
            // points on the board of the registered.
            if (call.Calendar.Tournaments.Find(id) is not { } over
                || Standings.Own(call, over.BoardOfRegistered(call)) is not { Score: > 0 } own)
                continue;
            // The stages run from the widest list to the final, so the last one that holds the
            // rank is the furthest he got. With lists of 64, 16 and 4, rank 10 gets the gifts of
            // the 16. Rank 70 fits none, the default tuple has null gifts, and no letter goes out.
            // The id made from the tournament's lets Inbox drop a second letter if Enter has
            // reopened the row.
            if (call.Calendar.Tournaments.Stages.LastOrDefault(stage => own.Rank <= stage.Players).Gives is { } gifts)
                Inbox.Send(
                    call,
                    $"esports-{id}",
                    $"E-sports: you finished {Ordinal(own.Rank)}",
                    "Your points of the week have taken you into the knock-out lists. Well played, and here is your prize.",
                    gifts,
                    new() { ["priority"] = 1, ["img_name"] = "welcome" });
        }
    }

    /// <summary>
    /// The tens digit decides about 11 to 13: 21 gives "st", but 11 and 112 give "th".
    /// </summary>
    private static string Ordinal(long rank) =>
        rank + (rank % 10, rank / 10 % 10) switch { (1, not 1) => "st", (2, not 1) => "nd", (3, not 1) => "rd", _ => "th" };
}
