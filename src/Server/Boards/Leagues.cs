/*
 * Keeps in the table entries who takes part in which timed event, and turns an entry into a prize
 * once the event has ended. An entry comes from a join request or from a change of score, both
 * through Enter. No timer closes an event: Settle picks up the caller's entries whose end has
 * passed, Pay works out rank and prize, and the entry is marked. Forget then drops settled entries
 * that no list reaches any more.
 */
using System.Security.Cryptography;
using System.Text;
using Server.Accounts;
using Server.Mail;
using Server.Pvp;
using Server.Social;
using Gifts = Server.Economy.Gifts;

namespace Server.Boards;

/// <summary>The timed events: which there are, who takes part, and what he has won.</summary>
internal static class Leagues
{
    public static readonly Module Module = new("leagues",
        """
        create table entries (
            player text not null references players on delete cascade, event text not null, ends bigint not null,
            is_settled integer not null default 0, primary key (player, event))
        """,
        "insert into begun_matches (player, boards, begun) select player, 'EV_', 1 from entries where is_settled = 0 group by player")
    {
        Routes =
        [
            Route.Get(Route.Game + "event/admin/config/league/list", List),
            Route.Get(Route.V1 + "leagues/{event}", static call => new JsonObject
            {
                ["league"] = Find(call, call.Part("event")).DescribeAt(call.Now),
            }),
            Route.Post(Route.Game + "event/join/{event}", Join),

            // Only the game's own server has groups.
            Route.Post(Route.V1 + "leagues/{event}/join", JoinWithGroup) with { IsV1 = false, IsOnlyForOwner = true },
        ],
        Boards = new(
            Event.ScorePrefix,
            static (call, id) => call.Calendar.FindEvent(id)?.BoardAt(call.Calendar.Rivals, call.Now),
            ChangeScore,
            static call => Running(call).Select(static running => (running.ScoreName, running.ScoreName))),
        Settle = Settle,
    };

    /// <summary>Of those that are over, or still to come.</summary>
    private const int MostListed = 10;

    private const string GroupPrefix = "groups:";
    private const int NotRunningCode = 2800014;

    /// <summary>How an entry was settled. One that brought nothing is open again if a clock that was ahead is put right.</summary>
    private const int WithoutPrize = 1;
    /// <summary>
    /// Final: Enter reopens an entry marked WithoutPrize but leaves this one as it is, so a prize
    /// isn't paid twice.
    /// </summary>
    private const int WithPrize = 2;

    /// <summary>
    /// May be repeated at will. A new entry starts at 0, an open one stays as it is, one settled
    /// without a prize goes back to 0, and one settled with a prize stays at 2.
    /// </summary>
    public static void Enter(Call call, Event entered) => call.Db.Execute(
        "insert into entries (player, event, ends) values (@Player, @Id, @End) "
        + "on conflict (player, event) do update set is_settled = 0 where entries.is_settled = @WithoutPrize",
        new { call.Player, entered.Id, entered.Happening.End, WithoutPrize });

    private static Event Find(Call call, string id) => call.Calendar.FindEvent(id) ?? throw Refusal.NotFound("event");

    private static JsonObject List(Call call)
    {
        Modules.SettleWhatIsDue(call);
        // Near chooses by closeness within each series, and only then are the chosen sorted by
        // date. With three series and a limit of 4 it takes the next event of all three and the
        // second next of the first series.
        var listed = call.Field("status") switch
        {
            "running" => Running(call),
            "future" => Near(call, 1, Limit(call)).OrderBy(static coming => coming.Happening.Start),
            "past" => Near(call, -1, Limit(call)).OrderByDescending(static over => over.Happening.End),
            _ => throw Refusal.Malformed("The status is \"running\", \"future\" or \"past\"."),
        };
        var results = new JsonArray([.. listed.Select(each => each.DescribeAt(call.Now))]);
        return new() { ["count"] = results.Count, ["results"] = results };
    }

    private static IEnumerable<Event> Running(Call call) => call.Calendar.Events.Select(series => series.At(call.Now));

    // The nearest of each series first, so that no daily event hides the weekly one.
    private static IEnumerable<Event> Near(Call call, int direction, int count) =>
        Enumerable.Range(1, count).SelectMany(
            by => Running(call).Select(running => running.Later(direction * by))).Take(count);

    /// <summary>
    /// A missing or unreadable limit counts as 10 and isn't refused; 0 becomes 1, and 50 becomes
    /// 10.
    /// </summary>
    private static int Limit(Call call) =>
        int.TryParse(call.Field("limit"), out var limit) ? Math.Clamp(limit, 1, MostListed) : MostListed;

    // Whoever enters again is told the same.
    private static JsonNode? Join(Call call)
    {
        // The same route serves seasons. They must be tried first, since the Find of this class
        // refuses an id that belongs to no event.
        if (Seasons.Find(call, call.Part("event")) is { } season)
            return Seasons.Join(call, season);
        return EnterSegment(call, "user", new() { ["id"] = call.Player });
    }

    // A clan or a faction takes part through one of its members.
    private static JsonObject JoinWithGroup(Call call)
    {
        var caller = call.JsonField("caller").Object("The caller");
        if (!Players.IsCaller(call, caller["mode"].Text("The mode"), caller["id"].Text("The id")))
            throw Refusal.NotYours();
        // Both "groups:clan" and "clan" name the kind "clan" here, but the reply repeats the mode
        // as it was sent.
        var kind = call.Field("mode");
        var group = Groups.Known(
            call, call.Field("id"), kind.StartsWith(GroupPrefix, StringComparison.Ordinal)
                ? kind[GroupPrefix.Length..]
                : kind);
        // Membership is needed because the entry is written for the calling player; the group
        // appears only in the reply and isn't stored with the entry.
        Groups.NeedMember(call, group);
        return EnterSegment(call, kind, Groups.Describe(call, group));
    }

    /// <summary>
    /// Enters the caller, and describes a segment in which he, or his group, is the one member
    /// shown. Outside the event's time it refuses with 409 and writes nothing.
    /// </summary>
    private static JsonObject EnterSegment(Call call, string kindOfMember, JsonObject member)
    {
        var joined = Find(call, call.Part("event"));
        if (!joined.Happening.IsOnAt(call.Now))
            throw new Refusal(409, NotRunningCode, "ERR_EVENT_NOT_RUNNING", "This event isn't open.");
        Enter(call, joined);
        // The segment's id is made from the first 16 of the 32 bytes of a hash of the score's
        // name, as a Guid takes 16. Thus all who join an event, and those who repeat the request,
        // get the same id without it being stored.
        return new()
        {
            ["segment"] = new JsonObject
            {
                ["segment_id"] = new Guid(
                    SHA256.HashData(Encoding.UTF8.GetBytes(joined.ScoreName)).AsSpan(0, 16)).ToString(),
                ["evt_id"] = joined.Id,
                ["segment_hint"] = joined.Id,
                ["is_full"] = false,
                ["created_at"] = Output.Date(joined.Happening.Start),
                ["member_type"] = kindOfMember,
                ["members"] = new JsonArray(member),
            },
        };
    }

    // The request by which he entered may have been lost; a score tells as well that he takes part. Live matches have
    // their own points.
    private static void ChangeScore(Call call, string name, Func<double, double> change)
    {
        // What follows the prefix is the event's id. An unknown event, a live one and one that
        // isn't on are passed over silently, as a BoardKind's Change must never refuse.
        if (call.Calendar.FindEvent(name[Event.ScorePrefix.Length..]) is not { Series.IsLive: false } scored
            || !scored.Happening.IsOnAt(call.Now))
            return;
        Enter(call, scored);
        // The change is a function from the old score to the new one, so trying it on 0 shows
        // whether it brings points. Adding 50 gives 50 and counts; taking 10 gives -10, which
        // enters the player but leaves his score alone.
        if (change(0) > 0)
            Standings.Change(
                call, name, Standings.OfOneMatch(change, scored.Series.MostPointsAMatch), scored.Series.MostPoints);
    }

    private static void Settle(Call call)
    {
        // The list is complete before the loop begins, because the loop updates the very rows that
        // this query selects.
        foreach (var id in call.Db.Query<string>(
                "select event from entries where player = @Player and is_settled = 0 and ends <= @Now",
                new { call.Player, call.Now }).ToList())
        {
            // An event that the calendar no longer knows is settled without a prize, so it doesn't
            // come up again at each settling.
            var isPaid = call.Calendar.FindEvent(id) is { } over && Pay(call, over);
            call.Db.Execute(
                "update entries set is_settled = @settled where player = @Player and event = @id",
                new { settled = isPaid ? WithPrize : WithoutPrize, call.Player, id });
        }
        // Comes last, since it removes only settled entries, among them those just marked.
        Forget(call);
    }

    /// <returns>Whether there was a prize.</returns>
    private static bool Pay(Call call, Event over)
    {
        // The board is taken as of the event's end and not of now, so the rivals don't depend on
        // how late the player returns.
        var board = over.BoardAt(call.Calendar.Rivals, over.Happening.End);
        var (rank, score) = Standings.Own(call, board);
        // A score of 0 wins nothing, even where its rank would fall within a bracket.
        if (score == 0 || over.Prizes.Of(rank, Standings.Total(call, board)) is not { } prize)
            return false;
        Gifts.Pay(call, prize["gives"]!);
        var news = new JsonObject
        {
            ["league_id"] = over.Id,
            ["name"] = (string)over.Settings["name"]!,
            ["rank"] = rank,
            ["rewards"] = new JsonArray(new JsonObject
            {
                ["id"] = Guid.NewGuid().ToString(),
                ["name"] = (string?)prize["name"],
                ["reward_items"] = Gifts.Describe(call, prize["gives"]!),
            }),
        };
        // Has to come before Send, which passes on the same news object.
        if (over.Series.IsLive)
            LiveMatches.TellResult(call, over, news);
        Notifications.Send(call, new() { ["msg"] = "rewards_received", ["custom"] = news });
        return true;
    }

    // The game keeps a state for each event that he has entered. No list shows these any more.
    private static void Forget(Call call)
    {
        // Looks back over as many past events as the longest list can show. The earliest end among
        // them holds for all series, so entries of a daily event stay as long as those of a weekly
        // one in that list.
        var oldest = Near(call, -1, MostListed).Min(static over => over.Happening.End);
        // States go first, because their names are looked up in the entries that the second
        // statement deletes. Entries not yet settled are kept however old they are.
        call.Db.Execute(
            """
            delete from states where player = @Player
                and name in (select event from entries where player = @Player and is_settled > 0 and ends < @oldest);
            delete from entries where player = @Player and is_settled > 0 and ends < @oldest
            """,
            new { call.Player, oldest });
    }
}
