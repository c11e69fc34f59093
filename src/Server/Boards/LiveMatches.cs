/*
 * Lets a player back one of two clubs in a running match and adds the scores he reports to that
 * club, to his standing in the match and to his standing for the round. TakeSide and AddPoints
 * both go through Support, which binds him to his first choice. The sides table holds only what
 * players brought; Sides adds an invented crowd worked out from the match's name and the clock.
 * Show, Table and TellResult read through Sides, so they agree on points and winner. All of it
 * needs the call's transaction, since call.Db throws outside one.
 */
using System.Globalization;

namespace Server.Boards;

/// <summary>
/// The match of two clubs on every day. Whoever takes a side wins points for it, and the clubs have a table.
/// </summary>
internal static class LiveMatches
{
    /// <summary>
    /// Rows in supporters go when their player is deleted, but sides has no link to players, so the
    /// points and fans he brought stay with the club.
    /// </summary>
    public static readonly Module Module = new("live matches",
        """
        create table sides (event text not null, team integer not null, points bigint not null, fans bigint not null, primary key (event, team));
        create table supporters (
            player text not null references players on delete cascade, event text not null, team integer not null, primary key (player, event))
        """,
        "insert into begun_matches (player, boards, begun) select player, 'LIVE_', 1 from supporters where true group by player")
    {
        Routes = [Route.Get(Route.Game + "leaderboard/leaguelb", Show)],
        Writes =
        [
            new("live points", "POST", Route.Game + "leaderboard/set/leaguedata", AddPoints, static (_, _, _) => null)
            {
                Unnumbered = TakeSide,
            },
        ],
        Boards = new(RoundPrefix, FindPlayers, static (_, _, _) => { }, static _ => []),
    };

    private const string RoundPrefix = "LIVE_";

    /// <summary>The ids by which the game asks for the players and the clubs of the running round.</summary>
    private const string PlayersId = "live-players";
    private const string ClubsId = "live-clubs";

    private const int TakenCode = 4000007;

    // So far the invented crowd brings either side: enough that a few matches of one player decide the day.
    private const int LeastFromCrowd = 150;
    /// <summary>
    /// With LargestLead this keeps either crowd between 150 and 248: the first draws from 179 to
    /// 219, and the second lies 1 to 29 above or below it.
    /// </summary>
    private const int RangeOfCrowd = 70;
    private const int LargestLead = 29;
    private const int PointsPerFan = 3;

    /// <summary>Adds to the news of a match that is over which club has won, and by what.</summary>
    public static void TellResult(Call call, Event match, JsonObject news)
    {
        // Call this only once the match has ended: before that, Sides counts just a part of the
        // crowd and the winner may still change.
        var sides = Sides(call, match);
        var winner = WinnerOf(sides);
        (news["winner"], news["winner_points"]) = (winner.Team, winner.Points);
        // Sides are compared as whole records, team included, so exactly one differs from the
        // winner even if both have equal points.
        news["loser_points"] = sides.Single(side => side != winner).Points;
    }

    private static Board? FindPlayers(Call call, string id)
    {
        if (id != PlayersId)
            return null;
        // The board's name must be built just as AddPoints builds it, or the players' scores would
        // not be found. It also seeds the rivals, so each round draws its own.
        var round = call.Calendar.Rounds.At(call.Now);
        return new(
            RoundPrefix + round.Id,
            call.Calendar.Rivals.On(
                RoundPrefix + round.Id, call.Calendar.RoundCrowd, round.Start, round.End, call.Now));
    }

    // The first choice stands. Whoever sends it again is told the same.
    private static JsonNode? TakeSide(Call call)
    {
        var team = TeamIn(call.Json["selected_team"]);
        if (Running(call, call.Json["event_id"].Text("The event")) is not { } match || !TeamsOf(match).Contains(team))
            throw Refusal.NotFound("side in a running match");
        // Support returns the side already held. A repeat of the same choice passes, and the other
        // side is refused with nothing written.
        if (Support(call, match, team) != team)
            throw new Refusal(409, TakenCode, "ERR_SIDE_TAKEN", "The player has taken the other side.");
        return null;
    }

    private static void AddPoints(Call call, string target, JsonObject body)
    {
        var (id, team, score) =
            (body["event_id"].Text("The event"), TeamIn(body["team_id"]), body["score"].Whole("The score"));
        // A score for a match that isn't running, or for a club not in it, is dropped without an
        // error, unlike in TakeSide.
        if (Running(call, id) is not { } match || !TeamsOf(match).Contains(team))
            return;
        // From here on the side taken earlier counts, whatever the body names. This comes before
        // the score is judged, so a score that brings nothing still makes the player a supporter.
        team = Support(call, match, team);
        if (!BegunMatches.Admits(call, RoundPrefix, score) || score <= 0)
            return;

        // One player can't decide a day alone.
        var room = match.Series.MostPoints - (Standings.Score(call, match.ScoreName) ?? 0);
        // With a most of 100, 90 held and 20 for a win, a score of 20 brings only 10. Clamp throws
        // if its upper bound is below 0; room doesn't fall that low because Change below caps the
        // standing at the same MostPoints.
        var points = Math.Clamp(score, 0, Math.Min((long)Rules(match)["matchWinPoint"]!, room));
        // A plain update is enough, as Support has made the row for this side, now or when the
        // player first took it.
        call.Db.Execute(
            "update sides set points = points + @points where event = @id and team = @team", new { points, id, team });
        Leagues.Enter(call, match);
        Standings.Change(call, match.ScoreName, held => held + points, match.Series.MostPoints);
        // The round's standing has no cap of its own; the limit for each match already holds it
        // down.
        Standings.Change(
            call, RoundPrefix + call.Calendar.Rounds.At(call.Now).Id, held => held + points, long.MaxValue);
    }

    /// <summary>Returns the side that he had taken, or takes this one.</summary>
    private static long Support(Call call, Event match, long team)
    {
        if (call.Db.ExecuteScalar<long?>(
                "select team from supporters where player = @Player and event = @Id",
                new { call.Player, match.Id }) is { } taken)
            return taken;
        // The first supporter creates the side's row with 0 points and 1 fan, and later ones only
        // raise fans. This runs once for a player and match, so nobody is counted twice.
        call.Db.Execute(
            """
            insert into supporters values (@Player, @Id, @team);
            insert into sides values (@Id, @team, 0, 1) on conflict (event, team) do update set fans = sides.fans + 1
            """,
            new { call.Player, match.Id, team });
        return team;
    }

    /// <summary>
    /// An empty global_event_id asks for the two sides of one match, which may be past or still to
    /// come. Ids other than the clubs' table are refused here.
    /// </summary>
    private static JsonArray Show(Call call) => call.Field("global_event_id") switch
    {
        ClubsId => new([.. Table(call).Select(static (club, place) => new JsonObject
        {
            ["team_id"] = club.Team.ToString(CultureInfo.InvariantCulture),
            ["global_score"] = club.Score,
            ["globally_selected_by"] = club.Fans,
            ["matches_played"] = club.Won + club.Lost,
            ["win"] = club.Won,
            ["loose"] = club.Lost,
            ["rank"] = place + 1,
            ["fpRank"] = place + 1,
        })]),
        "" when call.Calendar.FindEvent(call.Field("event_id")) is { Series.IsLive: true } match =>
            new([.. Sides(call, match).Select(static side => new JsonObject
            {
                ["team_id"] = side.Team.ToString(CultureInfo.InvariantCulture),
                ["score"] = side.Points,
                ["selected_by"] = side.Fans,
            })]),
        "" => throw Refusal.NotFound("match"),
        _ => throw Refusal.NotFound("table"),
    };

    private static IEnumerable<Club> Table(Call call)
    {
        var clubs = new Dictionary<long, Club>();
        var round = call.Calendar.Rounds.At(call.Now);
        // Starts with the match going on when the round begins and takes in those that begin
        // before it ends, future ones included.
        for (var match = call.Calendar.Live.At(round.Start); match.Happening.Start < round.End; match = match.Later(1))
        {
            var isOver = match.Happening.End <= call.Now;
            var sides = Sides(call, match);
            foreach (var side in sides)
            {
                var club = clubs.GetValueOrDefault(side.Team, new(side.Team));
                var hasWon = side == WinnerOf(sides);
                // A match that isn't over adds nothing but still enters its clubs, so they appear
                // in the table with zeros.
                clubs[side.Team] = !isOver ? club : club with
                {
                    Score = club.Score + (hasWon ? (long)Rules(match)["eventWinPoint"]! : 0),
                    Points = club.Points + side.Points,
                    Fans = club.Fans + side.Fans,
                    Won = club.Won + (hasWon ? 1 : 0),
                    Lost = club.Lost + (hasWon ? 0 : 1),
                };
            }
        }
        // Score comes from won matches alone. Points gathered in matches break a tie, then the
        // lower team id, so the order is fixed.
        return clubs.Values
            .OrderByDescending(static club => club.Score)
            .ThenByDescending(static club => club.Points)
            .ThenBy(static club => club.Team);
    }

    /// <summary>
    /// On equal points the side listed first wins.
    /// </summary>
    private static Side WinnerOf(Side[] sides) => sides[1].Points > sides[0].Points ? sides[1] : sides[0];

    private static Side[] Sides(Call call, Event match)
    {
        // A side that nobody has taken has no row here, and gets zeros below.
        var held = call.Db.Query<(long Team, long Points, long Fans)>(
            "select team, points, fans from sides where event = @Id",
            new { match.Id }).ToDictionary(static side => side.Team);
        // The share of the match that has passed, from 0 before it to 1 after it. Halfway, a crowd
        // of 200 counts as 100 points and 33 fans.
        var dayGone = Math.Clamp(
            (call.Now - match.Happening.Start) / (double)(match.Happening.End - match.Happening.Start), 0, 1);
        var first = LeastFromCrowd + LargestLead + (int)(Rivals.Draw(match.ScoreName) * (RangeOfCrowd - LargestLead));

        // An odd lead, to which players add even points: no day ends level.
        var lead = (int)(Rivals.Draw(match.ScoreName + "/lead") * LargestLead) | 1;
        // If the first two draws are both 0.5, first is 199 and lead is 14 made odd, 15. The third
        // draw then puts second at 214 or 184.
        var second = Rivals.Draw(match.ScoreName + "/behind") < 0.5 ? first + lead : first - lead;
        return [.. TeamsOf(match).Zip([first, second], (team, crowd) =>
        {
            var (_, points, fans) = held.GetValueOrDefault(team);
            return new Side(team, points + (long)(crowd * dayGone), fans + (long)(crowd * dayGone / PointsPerFan));
        })];
    }

    /// <summary>
    /// The end itself is outside the match, so at that second scores and choices are no longer
    /// taken.
    /// </summary>
    private static Event? Running(Call call, string id) =>
        call.Calendar.FindEvent(id) is { Series.IsLive: true } match && match.Happening.IsOnAt(call.Now) ? match : null;

    private static JsonNode Rules(Event match) => match.Settings["config"]![Event.LiveSection]!;

    /// <summary>
    /// The order in the settings matters: it decides which club gets which crowd and who wins on
    /// equal points.
    /// </summary>
    private static IEnumerable<long> TeamsOf(Event match) =>
        match.Settings["config"]!["EVENT_DETAILS"]!["team_ids"]!.AsArray().Select(static team => (long)team!);

    /// <summary>
    /// Only plain digits pass; a sign, a space or a number too large for a long is refused as
    /// malformed.
    /// </summary>
    private static long TeamIn(JsonNode? text) =>
        long.TryParse(text.Text("The team"), NumberStyles.None, CultureInfo.InvariantCulture, out var team)
            ? team
            : throw Refusal.Malformed("A team's id is a number.");

    /// <summary>
    /// Points and Fans already include the crowd's share at the time of the call.
    /// </summary>
    private sealed record Side(long Team, long Points, long Fans);

    private sealed record Club(long Team, long Score = 0, long Points = 0, long Fans = 0, long Won = 0, long Lost = 0);
}
