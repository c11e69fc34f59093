using Server.Economy;

namespace Server.Surveys;

/// <summary>
/// A few questions a day, paid in gems. It keeps the day on which a player last answered, and none of his answers.
/// </summary>
internal static class Survey
{
    public static readonly Module Module = new("survey",
        "create table survey_days (player text primary key references players on delete cascade, day bigint not null)")
    {
        Routes = [Route.Get(Route.Game + "survey", Ask), Route.Post(Route.Game + "survey/answer", Answer)],
    };

    private const string File = "server/Survey.json";
    private const int QuestionsARound = 3;
    private const int SecondsPerDay = 86400;

    private static JsonObject Ask(Call call) => new()
    {
        ["gems"] = Gems(call),
        ["questions"] = new JsonArray(HasAnswered(call) ? [] : [.. QuestionsOfToday(call)]),
    };

    // The reply to an answer may get lost, so a second one is no error: it only pays nothing.
    private static JsonNode? Answer(Call call)
    {
        if (call.Json["answers"].List("The answers").Count != QuestionsARound)
            throw Refusal.Malformed($"A round has {QuestionsARound} answers.");
        if (HasAnswered(call))
            return null;
        call.Db.Execute(
            "insert into survey_days values (@Player, @day) on conflict (player) do update set day = @day",
            new { call.Player, day = Today(call) });
        Wallets.Change(call, Wallets.Gems, Gems(call));
        return null;
    }

    private static long Today(Call call) => call.Now / SecondsPerDay;

    private static long Gems(Call call) => call.ReadContent(File)["gems"].Whole("The reward");

    private static bool HasAnswered(Call call) =>
        call.Db.ExecuteScalar<bool>(
            "select count(*) from survey_days where player = @Player and day = @day",
            new { call.Player, day = Today(call) });

    private static IEnumerable<JsonNode> QuestionsOfToday(Call call)
    {
        var all = call.ReadContent(File)["questions"]!.AsArray();
        return Enumerable.Range(0, QuestionsARound).Select(
            place => all[(int)((Today(call) * QuestionsARound + place) % all.Count)]!.DeepClone());
    }
}
