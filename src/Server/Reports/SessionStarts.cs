/*
 * Stores the form of each start report as JSON under the player's next number, and drops his
 * oldest beyond MostPerPlayer. Both routes lead to Keep, so they share one numbering and one
 * limit.
 */
using System.Text.Json;

namespace Server.Reports;

/// <summary>What the game reports when it starts. Only a player's latest reports are kept.</summary>
internal static class SessionStarts
{
    public static readonly Module Module = new("session starts",
        """
        create table session_starts (
            player text not null references players on delete cascade, number bigint not null,
            at bigint not null, report text not null, primary key (player, number))
        """)
    {
        // The game turns to the second after a failure at the first.
        Routes = [Route.Post("/nimbo/analyticsapi/1.0/sessionstart", Keep), Route.Post("/rescuer/data/1.0", Keep)],
    };

    private const int MostPerPlayer = 100;
    private const int LongestReport = 16 * 1024;

    private static JsonNode? Keep(Call call)
    {
        // The limit holds for the JSON text, which is longer than the values sent.
        var report = JsonSerializer.Serialize(call.Form);
        if (report.Length > LongestReport)
            throw Refusal.TooLarge($"A report has at most {LongestReport} letters.");
        // max gives a row even when he has no reports, so his first gets 0 + 1. After number 101
        // the limit is 101 - 100, and number 1 goes.
        call.Db.Execute(
            """
            insert into session_starts select @Player, coalesce(max(number), 0) + 1, @Now, @report from session_starts
                where player = @Player;
            delete from session_starts where player = @Player
                and number <= (select max(number) from session_starts where player = @Player) - @MostPerPlayer
            """,
            new { call.Player, call.Now, report, MostPerPlayer });
        return null;
    }
}
