namespace Server.Boards;

/// <summary>
/// The scores behind every board: those of the players are stored, those of their invented rivals come with the board.
/// </summary>
internal static class Standings
{
    public static readonly Module Module = new("standings",
        """
        create table standings (
            board text not null, player text not null references players on delete cascade, score bigint not null,
            reached bigint not null, primary key (board, player));
        create index standings_in_order on standings (board, score desc, reached, player);
        create index standings_of_player on standings (player)
        """);

    private const string InOrder = "order by score desc, reached, player";

    /// <summary>
    /// Keeps the score from 0 to the most that a board takes: a refusal would take back all that was booked with it.
    /// </summary>
    public static void Change(Call call, string board, Func<double, double> change, long most)
    {
        var held = Score(call, board);
        var score = (long)Math.Clamp(change(held ?? 0), 0, most);
        if (score != held)
            call.Db.Execute(
                "insert into standings values (@board, @Player, @score, @Now) "
                + "on conflict (board, player) do update set score = @score, reached = @Now",
                new { board, call.Player, score, call.Now });
    }

    /// <summary>Such a change, but no larger than one match can bring it.</summary>
    public static Func<double, double> OfOneMatch(Func<double, double> change, long most) =>
        held => Math.Min(change(held), held + most);

    /// <summary>The caller's; none when he isn't on the board.</summary>
    public static long? Score(Call call, string board) =>
        call.Db.ExecuteScalar<long?>(
            "select score from standings where board = @board and player = @Player", new { board, call.Player });

    /// <summary>The caller's rank, from 1, and his score; rank 0 when he isn't on the board.</summary>
    public static (long Rank, long Score) Own(Call call, Board board)
    {
        var (player, score, reached) = call.Db.QuerySingleOrDefault<(string?, long, long)>(
            "select player, score, reached from standings where board = @Name and player = @Player",
            new { board.Name, call.Player });
        if (player == null)
            return default;
        var ahead = call.Db.ExecuteScalar<long>(
            """
            select (select count(*) from standings where board = @Name and score > @score)
                 + (select count(*) from standings where board = @Name and score = @score
                     and (reached, player) < (@reached, @Player))
            """,
            new { board.Name, score, reached, call.Player });
        return (1 + ahead + board.Rivals.Count(new Standing(player, score, reached).IsBehind), score);
    }

    public static long Total(Call call, Board board) =>
        board.Rivals.Count + call.Db.ExecuteScalar<long>(
            "select count(*) from standings where board = @Name", new { board.Name });

    /// <param name="first">The rank of the first row that is wanted.</param>
    public static List<Standing> Rows(Call call, Board board, long first, int count)
    {
        // At most all rivals stand before the first player who is read, so from the wanted rank on nobody is missing.
        var skipped = Math.Max(0, first - 1 - board.Rivals.Count);
        var players = call.Db.Query<(string Id, long Score, long Reached, string? Name, string? Country)>(
            $"""
            select player, score, reached,
                (select value from attributes where attributes.player = standings.player and name = 'displayname'),
                (select value from attributes where attributes.player = standings.player and name = 'country')
            from standings where board = @Name {InOrder} limit @most offset @skipped
            """,
            new { board.Name, most = board.Rivals.Count + count, skipped });
        return
        [
            .. players.Select(
                static row => new Standing(row.Id, row.Score, row.Reached) { Name = row.Name, Country = row.Country })
                .Concat(board.Rivals).Order().Skip((int)(first - 1 - skipped)).Take(count),
        ];
    }
}
