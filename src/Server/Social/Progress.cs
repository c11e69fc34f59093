/*
 * Combines the quests, rewards and achievements of a content file with what the player has done.
 * Only the state of quests has a table here: SetStatus and SetProgress pass an edit to Change,
 * which loads the state as JSON, applies the edit and writes it back. Rewards are paid into the
 * wallet, guarded by a mark for each, and achievements are worked out from the player's scores at
 * each request.
 */
using Server.Economy;

namespace Server.Social;

/// <summary>Quests, rewards and achievements. What there is stands in content/server/Progress.json.</summary>
internal static class Progress
{
    /// <summary>
    /// A row appears with the first change to a quest. Until then Own supplies the starting values.
    /// </summary>
    public static readonly Module Module = new("progress",
        """
        create table user_quests (
            player text not null references players on delete cascade, quest text not null, status text not null, progress text not null, completions bigint not null,
            primary key (player, quest))
        """)
    {
        Routes =
        [
            Routes.Get("quests", ListQuests),
            Routes.Get("quests/{mode}/{id}", ListOwn),
            Routes.Post("quests/{quest}/{mode}/{id}", SetStatus),
            Routes.Post("quests/{quest}/{mode}/{id}/progress", SetProgress),
            Routes.Post("rewards/user/{mode}/{id}/activity", Reward),
            Routes.Get("achievements", DescribeAchievements),
            Routes.Get("achievements/user/{mode}/{id}", ListAchievements),
        ],
    };

    private const string Inactive = "inactive";
    private const string Complete = "complete";
    private const int MostNumbers = 50;

    private static JsonArray Content(Call call, string list) =>
        call.ReadContent("server/Progress.json")[list]!.AsArray();

    private static JsonObject ListQuests(Call call)
    {
        var wanted = Quests(call).Where(quest => IsWanted(call, quest));
        return new() { ["quests"] = wanted.ToList(static quest => quest.DeepClone()) };
    }

    private static JsonObject DescribeAchievements(Call call) =>
        new() { ["achievements"] = Content(call, "achievements").DeepClone() };

    private static IEnumerable<JsonObject> Quests(Call call) =>
        Content(call, "quests").Select(static quest => quest!.AsObject());

    /// <summary>
    /// Without the field every quest is wanted. "1" asks for the deleted ones only, and any other
    /// text, such as "0", for the rest.
    /// </summary>
    private static bool IsWanted(Call call, JsonObject quest) =>
        call.Field("deleted") is not { Length: > 0 } wanted || (wanted == "1") == (bool)quest["deleted"]!;

    private static JsonObject Own(Call call, JsonObject quest)
    {
        // With no row the tuple holds nulls and a zero, which become "inactive", an empty object
        // and no completions below.
        var (status, progress, completions) = call.Db.QuerySingleOrDefault<(string?, string, long)>(
            "select status, progress, completions from user_quests where player = @Player and quest = @id",
            new { call.Player, id = (string)quest["id"]! });
        return new()
        {
            ["quest"] = quest.DeepClone(),
            ["status"] = status ?? Inactive,
            ["progress"] = JsonNode.Parse(progress ?? "{}"),
            ["completion_count"] = completions,
        };
    }

    /// <summary>
    /// The status is compared after the defaults are filled in, so asking for "inactive" also finds
    /// quests the player has never touched.
    /// </summary>
    private static JsonObject ListOwn(Call call) => new()
    {
        ["user_quests"] = Quests(call).Where(static quest => !(bool)quest["deleted"]!).Select(quest => Own(call, quest))
            .Where(
                own => call.Field("status") is not { Length: > 0 } wanted
                || (string)own["status"]! == wanted).ToList(static own => own),
    };

    private static JsonObject SetStatus(Call call) => Change(call, own =>
    {
        var status = Input.Name(call.Field("status"));
        // Only the step into "complete" counts, so sending it twice adds one, while leaving it and
        // completing again adds another. The old status is needed for this and may be overwritten
        // only afterwards.
        if (status == Complete && (string)own["status"]! != Complete)
            own["completion_count"] = (long)own["completion_count"]! + 1;
        own["status"] = status;
    });

    private static JsonObject SetProgress(Call call) => Change(call, own =>
    {
        // New numbers join the stored ones, and a name sent again replaces its old value.
        var progress = own["progress"]!.AsObject();
        foreach (var (name, value) in call.Form)
            progress[Input.Name(name)] = Input.Number(value, name);
        // Counts stored and new names together: 48 stored and 3 new ones make 51 and are refused.
        // Throwing here keeps Change from writing any of them.
        if (progress.Count > MostNumbers)
            throw Refusal.TooLarge($"A quest has at most {MostNumbers} numbers.");
    });

    private static JsonObject Change(Call call, Action<JsonObject> change)
    {
        // Compared as Guids, so capitals and hyphens in the path don't matter. The row is stored
        // under the content's spelling of the id, which is also what Own looks for.
        var quest = Quests(call).FirstOrDefault(
            quest => Guid.TryParse(call.Part("quest"), out var id)
            && id == Guid.Parse((string)quest["id"]!)) ?? throw Refusal.NotFound("quest");
        var own = Own(call, quest);
        change(own);
        // Writes all three values, whichever of them the edit touched, and creates the row if it
        // is the first change.
        call.Db.Execute(
            """
            insert into user_quests values (@Player, @id, @status, @progress, @completions)
            on conflict (player, quest) do update set status = @status, progress = @progress, completions = @completions
            """,
            new
            {
                call.Player,
                id = (string)quest["id"]!,
                status = (string)own["status"]!,
                progress = own["progress"]!.ToJsonString(),
                completions = (long)own["completion_count"]!,
            });
        return new() { ["user_quest"] = own };
    }

    // A reply that got lost isn't paid again: the balance tells of it.
    private static JsonObject Reward(Call call)
    {
        // The mark comes last in the condition, so a reward that doesn't match isn't marked as
        // paid. A reward whose mark can't be added drops out, and ToList settles the marks once,
        // before anything is paid.
        var earned = Content(call, "rewards").Where(reward =>
            ((string[])["activity", "field", "value"]).All(field => (string?)reward![field] == call.Field(field))
                && PaidMarks.TryAdd(call, $"reward-{reward!["id"]}")).ToList();
        return new()
        {
            ["rewards"] = earned.ToList(reward =>
            {
                var items = reward!["reward_items"]!.AsObject();
                // The item's key has two parts around a colon, and the second names what the
                // wallet changes: "x:coins" with 50 adds 50 coins.
                foreach (var (item, count) in items)
                    Wallets.Change(call, item.Split(':')[1], (long)count!);
                return new JsonObject
                {
                    ["id"] = (string?)reward["id"],
                    ["name"] = (string?)reward["name"],
                    ["status"] = "given",
                    ["reward_items"] = items.DeepClone(),
                    ["processed"] = items.Select(static item => (item.Key, true)).ToObject(),
                };
            }),
        };
    }

    private static JsonObject ListAchievements(Call call)
    {
        var scores = People.Describe(call, call.Player)["profile_scores"]!;
        return new()
        {
            ["achievements"] = Content(call, "achievements").ToList(achievement =>
            {
                var (own, goals) = (achievement!.DeepClone().AsObject(), achievement["goals"]!.AsArray());
                // Counting stops at the first goal not reached, so the content must list goals
                // from easiest to hardest. Goals of 10, 50 and 100 with a score of 60 give two
                // completed, 100 as the next and a completion of about 66.7.
                var reached = goals.TakeWhile(goal => IsReached(goal!["requirements"]!, scores)).ToList();
                // Only the copy loses its goals; the list used below is the content's own.
                own.Remove("goals");
                own["completed_goals"] = reached.ToList(static goal => goal!.DeepClone());
                // Null once all goals are reached.
                own["next_goal"] = goals.Skip(reached.Count).FirstOrDefault()?.DeepClone();
                own["completion"] = 100.0 * reached.Count / goals.Count;
                return own;
            }),
        };
    }

    /// <summary>
    /// A score the player doesn't have yet counts as 0, and a score equal to the goal is enough.
    /// The goal stands as text in the content, so it is parsed here.
    /// </summary>
    private static bool IsReached(JsonNode requirement, JsonNode scores) =>
        ((double?)scores[(string)requirement["field"]!] ?? 0) >= Input.Number(
            (string)requirement["value"]!, "The goal");
}
