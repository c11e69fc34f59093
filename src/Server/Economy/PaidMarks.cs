namespace Server.Economy;

/// <summary>
/// The rewards that a player has had. A booking that brings a mark again is refused whole, so two machines can't both
/// be paid.
/// </summary>
internal static class PaidMarks
{
    public static readonly Module Module = new("paid marks",
        "create table marks (player text not null references players on delete cascade, mark text not null, primary key (player, mark))")
    {
        Writes = [new("paid", "PUT", Route.Game + "paid", Add, static (_, _, _) => null)],
        Describe = static (call, profile) =>
            profile["paid"] = call.Db.Query<string>(
                "select mark from marks where player = @Player", new { call.Player }).ToList(static mark => mark),
    };

    private const int MostMarks = 50_000;

    /// <summary>False when the player has had it.</summary>
    public static bool TryAdd(Call call, string mark) =>
        call.Db.Execute(
            "insert into marks values (@Player, @mark) on conflict do nothing", new { call.Player, mark }) == 1;

    private static void Add(Call call, string target, JsonObject body)
    {
        var mark = Input.Name(body["mark"].Text("The mark"));
        if (!TryAdd(call, mark))
            throw new Refusal(409, 4000006, "ERR_ALREADY_PAID", "This reward was paid before.", mark);
        call.LimitRows("marks", MostMarks);
    }
}
