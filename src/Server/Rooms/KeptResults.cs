using System.Data;
using Wire;

namespace Server.Rooms;

/// <summary>
/// How matches ended whose players had gone home by then. Each game names its own, and asks for it by that name when its
/// player is back.
/// </summary>
internal static class KeptResults
{
    public static readonly Module Module = new("kept results",
        """
        create table kept_results (
            player text not null references players on delete cascade, match text not null, result integer not null,
            ended bigint not null, primary key (player, match))
        """)
    {
        Routes = [Route.Get(Route.Game + "custom/rooms/result/{match}", Tell)],
    };

    /// <summary>Of one player. He asks as soon as he is home.</summary>
    private const int MostKept = 20;

    public static int Keep(IDbConnection db, string player, string match, int result, long ended) => db.Execute(
        """
        insert into kept_results select id, @match, @result, @ended from players where id = @player
            on conflict (player, match) do nothing;
        delete from kept_results where player = @player and ended < (
            select ended from kept_results where player = @player order by ended desc limit 1 offset @oldest)
        """,
        new { player, match, result, ended, oldest = MostKept - 1 });

    // As long as nobody knows there is none.
    private static JsonObject Tell(Call call) => new()
    {
        ["result"] = call.Db.ExecuteScalar<int?>(
            "select result from kept_results where player = @Player and match = @match",
            new { call.Player, match = call.Part("match") }) ?? Outcome.None,
    };
}
