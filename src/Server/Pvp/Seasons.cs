/*
 * Keeps one row for each player and season in season_players and leads him through the rounds with
 * it. Join gives the row a bucket, and season, round, league and bucket together name the board
 * that takes his points. A round is closed late: Settle looks for the caller's rows whose time is
 * up, has Close work out league and prize, and empties the bucket. Join, ChangeScore and
 * TellOfAdvancement therefore settle before they look for his place or result. A row without a
 * bucket waits for the next Join, and may collect late points until then.
 */
using System.Globalization;
using Server.Boards;
using Server.Mail;

namespace Server.Pvp;

/// <summary>
/// The season of play against others. Who joins gets a place on a board of his league until the round ends; at his next visit
/// he is promoted, demoted or left where he is, finds his prize in the inbox, and joins again.
/// </summary>
internal static class Seasons
{
    /// <summary>
    /// The scripts build on one another, so their order matters: the third carries the two flags of
    /// the second over into begun_matches and then drops them. The last one skips rows that are
    /// there already, since the third may have written them.
    /// </summary>
    public static readonly Module Module = new("seasons",
        """
        create table season_players (
            player text not null references players on delete cascade, season text not null, tier integer not null, round bigint not null,
            bucket bigint, ends bigint not null, has_played integer not null default 0, late_points bigint not null default 0,
            primary key (player, season));
        create index places_in_buckets on season_players (season, round, tier, bucket);
        create table advancements (
            player text not null references players on delete cascade, season text not null, old_tier integer not null, new_tier integer not null,
            rank bigint not null, score bigint not null, primary key (player, season))
        """,
        """
        alter table season_players add column owes_points integer not null default 0;
        alter table season_players add column owes_fame integer not null default 0
        """,
        """
        insert into begun_matches (player, boards, begun) select player, 'PVP_', 1 from season_players where owes_points = 1 group by player;
        insert into begun_matches (player, boards, begun) select player, 'HOF_', 1 from season_players where owes_fame = 1 group by player;
        alter table season_players drop column owes_points;
        alter table season_players drop column owes_fame
        """,
        """
        insert into begun_matches (player, boards, begun) select distinct player, 'PVP_', 1 from season_players where has_played = 1 on conflict do nothing;
        insert into begun_matches (player, boards, begun) select distinct player, 'HOF_', 1 from season_players where has_played = 1 on conflict do nothing
        """)
    {
        Routes =
        [
            Route.Get(Route.Game + "event/user-state/{season}", TellOfAdvancement),
            Route.Get(Route.Game + "season/profile-id/{mode}/{id}", TellOwnId) with { IsV1 = true },
        ],
        Boards = new(ScorePrefix, FindBoard, ChangeScore, OpenScores),
        Settle = Settle,
    };

    /// <summary>
    /// Starts both the name the game uses and the names of the single boards. The scripts above
    /// spell it out, so a change here doesn't reach them.
    /// </summary>
    public const string ScorePrefix = "PVP_";

    private const int AlreadyAddedCode = 2800016;
    private const int NotOnBoardCode = 1400008;
    private const int NotRunningCode = 2800014;
    /// <summary>
    /// Limits the score on a board as well as the points that wait for the next round.
    /// </summary>
    private const int MostPoints = 100_000;

    /// <summary>The best victory in the highest league, with what was taken from him when it began.</summary>
    private const int MostPointsAMatch = 150;

    public static Happening Running(Call call) => call.Calendar.Season.Series.At(call.Now);

    public static Happening? Find(Call call, string id) => call.Calendar.Season.Series.Find(id);

    /// <summary>
    /// The caller's league and place in the running season; none when he has joined none or the round is over.
    /// </summary>
    public static Place? PlaceOf(Call call) =>
        Read(
            call, "season = @season and bucket is not null and round = @round and ends > @Now",
            new
            {
                call.Player,
                season = Running(call).Id,
                round = call.Calendar.Season.RoundAt(Running(call), call.Now).Number,
                call.Now,
            }).FirstOrDefault();

    /// <summary>
    /// Rivals get only the places that players leave free: with 50 places and 3 rows in the
    /// standings there is room for 47. The time is a parameter because Close needs the board as it
    /// stood when the round ended, however late the player comes back. The season must still be in
    /// the series.
    /// </summary>
    public static Board BoardOf(Call call, Place place, long time)
    {
        var plan = call.Calendar.Season;
        var (round, name) = (plan.RoundOf(plan.Series.Find(place.Season)!, place.Round), NameOf(place));
        var players = call.Db.ExecuteScalar<int>("select count(*) from standings where board = @name", new { name });
        return new(
            name,
            call.Calendar.Rivals.On(
                name, plan.Tiers[place.Tier - 1].Crowd, round.Start, round.End, time, room: plan.Bucket - players))
        {
            IsWhole = true,
            Group = string.Create(CultureInfo.InvariantCulture, $"{place.Tier}:{place.Bucket}"),
        };
    }

    public static JsonNode? Join(Call call, Happening season)
    {
        // Has to come first: it frees the row of an ended round and stores the league that is read
        // below.
        Settle(call);
        // The season comes from outside and may be over or not yet begun, while PlaceOf below
        // looks only at the running one.
        if (!season.IsOnAt(call.Now))
            throw new Refusal(409, NotRunningCode, "ERR_EVENT_NOT_RUNNING", "This season isn't open.");
        if (PlaceOf(call) != null)
            throw new Refusal(409, AlreadyAddedCode, "ERR_ALREADY_ADDED", "The player has joined already.");
        var round = call.Calendar.Season.RoundAt(season, call.Now);
        // Without a row he is new to this season and begins in league 1 with no points. As rows
        // are kept by season, each new season starts him there again.
        var (tier, latePoints) = call.Db.QuerySingleOrDefault<(int, long)?>(
            "select tier, late_points from season_players where player = @Player and season = @Id",
            new { call.Player, season.Id }) ?? (1, 0);
        var place = new Place(
            season.Id, tier, round.Number, FirstBucketWithRoom(call, season.Id, round.Number, tier), HasPlayed: false);
        // On a conflict the league is left alone, as it was just read from the same row. The
        // right-hand sides see the row as it was before the update, so late_points still counts
        // for has_played though it is set to 0 in the same statement. Late points mean that he has
        // played, and may be promoted or paid for them.
        call.Db.Execute(
            """
            insert into season_players (player, season, tier, round, bucket, ends)
                values (@Player, @Season, @Tier, @Round, @Bucket, @End)
                on conflict (player, season) do update set
                    round = @Round, bucket = @Bucket, ends = @End, has_played = late_points > 0, late_points = 0
            """,
            new { call.Player, place.Season, place.Tier, place.Round, place.Bucket, round.End });
        // The old score is ignored: he starts the board with his late points, or with 0.
        Standings.Change(call, NameOf(place), _ => latePoints, MostPoints);
        return null;
    }

    /// <summary>He has begun a match, and perhaps finished it. Only who has is promoted, demoted or paid.</summary>
    public static void NoteMatch(Call call) =>
        call.Db.Execute(
            "update season_players set has_played = 1 where player = @Player and season = @Id",
            new { call.Player, Running(call).Id });

    /// <summary>
    /// Fills the boards of a round and league in order. With 50 places, counts of 50 and 49 give
    /// bucket 2, and counts of 50 and 50 give 3.
    /// </summary>
    private static long FirstBucketWithRoom(Call call, string season, long round, int tier)
    {
        var buckets = call.Db.Query<(long Bucket, long Count)>(
            "select bucket, count(*) from season_players where season = @season and round = @round "
            + "and tier = @tier and bucket is not null group by bucket order by bucket",
            new { season, round, tier }).ToList();
        // When none has room, Find returns a pair of zeros; a bucket from the query holds at least
        // one player, so the count tells the two apart. The same default makes an empty list give
        // 0 + 1, the first bucket.
        return buckets.Find(bucket => bucket.Count < call.Calendar.Season.Bucket) is { Count: > 0 } open
            ? open.Bucket
            : buckets.LastOrDefault().Bucket + 1;
    }

    /// <summary>
    /// An unknown season gives null, a known one without a place in it a refusal. PlaceOf knows
    /// only the running season, so an earlier one is refused too.
    /// </summary>
    private static Board? FindBoard(Call call, string id) => Find(call, id) == null ? null
        : PlaceOf(call) is { } place && place.Season == id ? BoardOf(call, place, call.Now)
        : throw new Refusal(
            409, NotOnBoardCode, "ERR_NOT_ON_BOARD", "The player has no place on a board of this season.");

    // Points of a match that outlasted its round wait for the next one.
    private static void ChangeScore(Call call, string name, Func<double, double> change)
    {
        // Points for a season that isn't running are dropped without an error.
        if (name != ScorePrefix + Running(call).Id)
            return;
        // Closes a round that ended during the match, so that its league and prize are settled
        // before these points are put aside.
        Settle(call);
        // Tries the change on 0 only to see what kind it is; nothing is written by that. A match
        // begun here is begun for the hall of fame too.
        if (BegunMatches.IsBegunBy(change(0)))
            BegunMatches.Begin(call, HallOfFame.ScorePrefix);
        // Wrapped before the branches, so that late points pass the same limit for one match as
        // those on a board.
        change = Standings.OfOneMatch(change, MostPointsAMatch);
        // Without an open place the points go to late_points, kept between 0 and MostPoints: a
        // result of -20 is stored as 0. Who has no row in this season never joined it, and his
        // points are dropped.
        if (PlaceOf(call) is { } place)
            Standings.Change(call, NameOf(place), change, MostPoints);
        else if (call.Db.ExecuteScalar<long?>(
                "select late_points from season_players where player = @Player and season = @Id",
                new { call.Player, Running(call).Id }) is { } late)
            call.Db.Execute(
                "update season_players set late_points = @points where player = @Player and season = @Id",
                new { points = (long)Math.Clamp(change(late), 0, MostPoints), call.Player, Running(call).Id });
    }

    /// <summary>
    /// Pairs the name the game uses, which ChangeScore also expects, with the board that stands
    /// behind it at the moment.
    /// </summary>
    private static IEnumerable<(string, string)> OpenScores(Call call)
    {
        if (PlaceOf(call) is { } place)
            yield return (ScorePrefix + place.Season, NameOf(place));
    }

    /// <summary>
    /// May be called any number of times: the emptied bucket takes a row out of the query, so a
    /// round is closed and paid once.
    /// </summary>
    private static void Settle(Call call)
    {
        // Looks through all seasons, since his last round may belong to one that is over. The list
        // is complete before the loop changes the same table.
        foreach (var place in Read(call, "bucket is not null and ends <= @Now", new { call.Player, call.Now }).ToList())
        {
            // What an earlier round has brought him is no news any more.
            call.Db.Execute(
                "delete from advancements where player = @Player and season = @Season",
                new { call.Player, place.Season });
            // Who hasn't played, or whose season is no longer in the series, keeps his league and
            // gets neither a prize nor an advancement.
            var tier = place.HasPlayed && Find(call, place.Season) is { } season
                ? Close(call, place, season)
                : place.Tier;
            call.Db.Execute(
                "update season_players set bucket = null, tier = @tier where player = @Player and season = @Season",
                new { tier, call.Player, place.Season });
        }
    }

    /// <summary>Returns the league in which he goes on.</summary>
    private static int Close(Call call, Place place, Happening season)
    {
        // The round is rebuilt from its stored number, as by now another one may be running.
        var (plan, round) = (call.Calendar.Season, call.Calendar.Season.RoundOf(season, place.Round));
        var tier = plan.Tiers[place.Tier - 1];
        var (rank, score) = Standings.Own(call, BoardOf(call, place, round.End));
        // With 50 places, 10 promoted and 5 demoted, ranks 1 to 10 go up and 46 to 50 go down.
        // Rank 5 without points stays. Nothing here stops at the ends of the ladder: the settings
        // must promote nobody from the highest league and demote nobody from the lowest.
        var next = score > 0 && rank <= tier.Promoted(plan.Bucket)
            ? place.Tier + 1
            : rank > plan.Bucket - tier.Demoted(plan.Bucket)
            ? place.Tier - 1
            : place.Tier;
        call.Db.Execute(
            """
            insert into advancements values (@Player, @Season, @Tier, @next, @rank, @score)
            on conflict (player, season) do update set old_tier = @Tier, new_tier = @next, rank = @rank, score = @score
            """,
            new { call.Player, place.Season, place.Tier, next, rank, score });
        // The prize is that of the league he played in, not of the one he goes on to. The last
        // round pays the season's prizes in place of a round's.
        if (score > 0 && (round.IsLast ? tier.SeasonPrizes : tier.RoundPrizes).Of(rank, plan.Bucket) is { } prize)
            SendPrize(call, prize["gives"]!, tier, rank, round, plan.NameOf(season));
        return next;
    }

    private static void SendPrize(Call call, JsonNode gifts, Tier tier, long rank, Round round, string season) => Inbox.Send(
        call,
        $"season-{round.Season.Id}-{round.Number}",
        round.IsLast ? $"{season}: the final table" : "The round is over.",
        round.IsLast
            ? "The last round of the season is played. Here is your share of the prizes; the next season begins in the lowest league for everybody."
            : "The secretary has counted the points of the last round, and your name stands among those who are paid.",
        gifts,
        new()
        {
            ["priority"] = 1,
            ["img_name"] = "welcome",
            ["rewardTye"] = round.IsLast ? 1 : 0,
            ["seasonId"] = round.Season.Id,
            ["rank"] = rank,
            ["event_details"] = new JsonObject { ["type"] = "season", ["tier_name"] = tier.Name },
        });

    /// <summary>
    /// Settles first, so that the first question after a round already finds its result. No row
    /// means that no round he played has been closed, or that a later one without a match has
    /// cleared the result.
    /// </summary>
    private static JsonObject TellOfAdvancement(Call call)
    {
        Settle(call);
        var (oldTier, newTier, rank, score) = call.Db.QuerySingleOrDefault<(int, int, long, long)?>(
            "select old_tier, new_tier, rank, score from advancements where player = @Player and season = @season",
            new { call.Player, season = call.Part("season") })
            ?? throw Refusal.NotFound("round that the player has finished");
        return new() { ["old_tier"] = oldTier, ["new_tier"] = newTier, ["rank"] = rank, ["score"] = score };
    }

    /// <summary>
    /// The route says "fbid" where the accounts say "fb"; other modes are passed on unchanged. The
    /// answer is the caller's own id, and only when the account asked for is his.
    /// </summary>
    private static JsonObject TellOwnId(Call call) =>
        Accounts.Players.IsCaller(call, call.Part("mode") == "fbid" ? "fb" : call.Part("mode"), call.Part("id"))
        ? new() { ["data"] = new JsonObject { ["season_profile_id"] = call.Player } }
        : throw Refusal.NotYours();

    /// <summary>
    /// The condition becomes part of the SQL text, so it must be a fixed text with its values in
    /// the parameters, which must include Player. Columns are matched to the tuple by position:
    /// keep both in the same order.
    /// </summary>
    private static IEnumerable<Place> Read(Call call, string which, object parameters) => call.Db
        .Query<(string Season, int Tier, long Round, long Bucket, bool HasPlayed)>(
            $"select season, tier, round, bucket, has_played from season_players where player = @Player and {which}",
            parameters)
        .Select(static row => new Place(row.Season, row.Tier, row.Round, row.Bucket, row.HasPlayed));

    /// <summary>
    /// Season s1, round 3, league 2, bucket 7 give PVP_s1/3/2/7. Standings are stored under this
    /// name, so another format would lose the boards in play.
    /// </summary>
    private static string NameOf(Place place) =>
        string.Create(
            CultureInfo.InvariantCulture, $"{ScorePrefix}{place.Season}/{place.Round}/{place.Tier}/{place.Bucket}");
}

/// <summary>Where a player stands in a season.</summary>
/// <param name="Bucket">The boards of a league and round are counted from 1.</param>
internal sealed record Place(string Season, int Tier, long Round, long Bucket, bool HasPlayed);
