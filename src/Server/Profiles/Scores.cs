/*
 * Keeps named numbers in the scores table, except those whose names BoardKind.OfScore claims,
 * which go to the boards. Add and the PUT route both end in Write, which chooses between the two
 * places, and All joins them again for the profile and the replies. A PUT adds its plain members
 * first, then sets those under "override", and last lets the Pvp code note an innings or a match.
 */
using Server.Boards;

namespace Server.Profiles;

/// <summary>A player's named numbers: experience, level, how often he took part.</summary>
internal static class Scores
{
    public static readonly Module Module = new("scores",
        "create table scores (player text not null references players on delete cascade, name text not null, value double precision not null, primary key (player, name))")
    {
        Routes =
            [Route.Get(Route.V1 + "scores/profile/{mode}/{id}", static call => new JsonObject { ["profile_scores"] = All(call) })],
        Writes = [new("scores", "PUT", Route.Game + "scores/set", Change, Reply)],
        Describe = static (call, profile) => profile["scores"] = All(call),
    };

    /// <summary>The member of a change whose numbers replace the scores; all others are added.</summary>
    private const string Override = "override";
    private const int MostScores = 1000;
    /// <summary>
    /// Bounds a single change or score, not the sum. Whole numbers of this size are still exact in
    /// a double, which holds them up to 2^53, about 9e15.
    /// </summary>
    private const double LargestChange = 1e15;

    /// <summary>That one booking may bring to boards. No game has played so many matches in one tick.</summary>
    private const int MostOnBoards = 20;

    public static void Add(Call call, string name, double change) => Write(call, name, change, isAdded: true);

    private static JsonObject All(Call call) =>
        call.Db.Query<(string, double)>("select name, value from scores where player = @Player", new { call.Player })
        .Concat(BoardKind.ScoresOf(call)).ToObject();

    private static void Change(Call call, string target, JsonObject changes)
    {
        // Additions go before the overrides, so a name in both ends at the override: 5 held, 2
        // added and 10 set leave 10, where the other order would leave 12.
        foreach (var (name, change) in changes.Where(static member => member.Key != Override))
            Add(call, name, change.Number("A change", LargestChange));
        foreach (var (name, value) in changes[Override]?.Object(Override) ?? [])
        {
            var score = value.Number("A score", LargestChange);
            // A board's score is written without being noted, since the first test already
            // decides.
            if (BoardKind.OfScore(name) != null || Writes.NewestWords.Note(call, "score", name))
                Write(call, name, score, isAdded: false);
        }
        call.LimitRows("scores", MostScores);
        // NoteInnings calls NoteMatch itself when the figures tell of balls faced, so the "else"
        // keeps one match from being noted twice.
        if (changes[Override] is { } figures && call.TimesSoFar("innings") <= MostOnBoards)
            Pvp.Opponents.NoteInnings(call, figures);
        else if (call.TimesSoFar("matches") <= MostOnBoards
            && changes.Any(static member => member.Key.StartsWith(Pvp.Seasons.ScorePrefix, StringComparison.Ordinal)))
            Pvp.Seasons.NoteMatch(call);
    }

    private static void Write(Call call, string name, double value, bool isAdded)
    {
        if (BoardKind.OfScore(name) is { } boards)
        {
            // The board gets a function of the held score, not a result: with 30 held, a value of
            // 5 makes 35 when added and 5 when set.
            if (call.TimesSoFar("scores on boards") <= MostOnBoards && BegunMatches.Admits(call, boards.Prefix, value))
                boards.Change(call, name, held => isAdded ? held + value : value);
        }
        else
        {
            // Without a row the value is inserted as it is, added or not; only an existing row
            // makes the difference.
            call.Db.Execute(
                "insert into scores values (@Player, @name, @value) "
                + $"on conflict (player, name) do update set value = {(isAdded ? "scores.value + " : "")}@value",
                new { call.Player, name = Input.Name(name), value });
        }
    }

    // The profile reads the table under "data", the boards read their score beside it.
    private static JsonObject Reply(Call call, string target, JsonObject changes)
    {
        var reply = All(call);
        // The copy is taken before "data" exists, so it holds the scores alone. A node can't be
        // its own child, hence the clone.
        reply["data"] = reply.DeepClone();
        return reply;
    }
}
