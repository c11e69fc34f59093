namespace Server.Boards;

/// <summary>
/// Points for a board come with a match that was begun, once, and no faster than matches can be played. A few may end together:
/// one whose points had to wait for a line, and those of the player's other machines.
/// </summary>
internal static class BegunMatches
{
    public static readonly Module Module = new("begun matches",
        """
        create table begun_matches (
            player text not null references players on delete cascade, boards text not null, begun integer not null,
            played_until bigint not null default 0, primary key (player, boards))
        """);

    private const int MostTogether = 3;

    /// <summary>No match that brings points is over sooner.</summary>
    private const int SecondsOfShortest = 20;

    /// <summary>A match begins with what it would cost; only then can it bring something.</summary>
    public static bool IsBegunBy(double points) => points <= 0;

    /// <summary>Notes what a change of points tells of a match: that it has begun, or that it is over.</summary>
    /// <param name="boards">What the names of their scores begin with.</param>
    /// <returns>Whether the points count.</returns>
    public static bool Admits(Call call, string boards, double points)
    {
        if (!IsBegunBy(points))
            return End(call, boards);
        Begin(call, boards);
        return true;
    }

    public static void Begin(Call call, string boards) => call.Db.Execute(
        """
        insert into begun_matches (player, boards, begun) values (@Player, @boards, 1)
        on conflict (player, boards) do update set begun = begun_matches.begun + 1
            where begun_matches.begun < @MostTogether
        """,
        new { call.Player, boards, MostTogether });

    /// <returns>There was one, and it can be over.</returns>
    public static bool End(Call call, string boards) => call.Db.Execute(
        """
        update begun_matches set begun = begun - 1,
            played_until = case when played_until between @Now and @latest then played_until else @Now end + @SecondsOfShortest
        where player = @Player and boards = @boards and begun > 0
            and (not @IsShared or played_until <= @latest or played_until > @latest + @SecondsOfShortest)
        """,
        new
        {
            call.Player,
            boards,
            call.Now,
            call.IsShared,
            SecondsOfShortest,
            latest = call.Now + (MostTogether - 1) * SecondsOfShortest,
        }) == 1;
}
