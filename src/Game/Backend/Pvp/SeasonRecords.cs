/*
 * Turns JSON replies about seasons into immutable records: leagues, board rows, opponents, round
 * results and halls of fame. Each record has a static Read, which the season fetches and
 * MatchMaking call for a reply or for each of its elements. Members fetched with Need have to be
 * there, while those read with the indexer or Count may be missing and then leave null, 0 or a
 * stand-by value. Adding a required member therefore makes replies without it unreadable.
 */
using System.Globalization;
using System.Text.Json.Nodes;

namespace Game.Backend;

/// <summary>A league of a season.</summary>
public readonly record struct GWPvpSeasonDetail
{
    /// <summary>
    /// Used when a league's settings name no stadium, so stadium_name is filled for each league
    /// that Read makes.
    /// </summary>
    private const string UsualStadium = "Tarnwick_stadium";

    /// <summary>1 is the lowest.</summary>
    public int tier_id { get; init; }

    public string tier_name { get; init; }

    public string division_name { get; init; }

    /// <summary>Places on a board.</summary>
    public int tier_player_bucket_limit { get; init; }

    public int free_match { get; init; }

    public int advancement_currency_reset { get; init; }

    public int booster_par_match { get; init; }

    /// <summary>
    /// Comes as a text with commas: "1,6" becomes 1 and 6. Null when the settings have none.
    /// </summary>
    public int[]? power_play { get; init; }

    /// <summary>Overs of a match.</summary>
    public int over { get; init; }

    public string stadium_name { get; init; }

    /// <summary>
    /// Passed on as unparsed JSON; null when the league has no promotion threshold.
    /// </summary>
    public JsonNode? promotionData { get; init; }

    public JsonNode? demotionData { get; init; }

    /// <summary>
    /// Also unparsed, but required, unlike the two thresholds.
    /// </summary>
    public JsonNode rewardData { get; init; }

    /// <summary>
    /// The league's identity, size and rewards stand in the entry itself and are required. The
    /// rules of play stand in its "attrib", which must exist, though its members may be missing.
    /// </summary>
    internal static GWPvpSeasonDetail Read(JsonNode tier)
    {
        var settings = tier.Need("attrib");
        return new()
        {
            tier_id = (int)tier.Need("tier_no").Whole(),
            tier_name = tier.Need("tier_name").Text(),
            division_name = tier.Need("division_name").Text(),
            tier_player_bucket_limit = (int)tier.Need("bucket_limit").Whole(),
            free_match = settings.Count("free_match"),
            advancement_currency_reset = settings.Count("advancement_currency_reset"),
            booster_par_match = settings.Count("booster_par_match"),
            power_play = GWPvpSeasonMatchMaking.Numbers(settings["power_play"]),
            over = settings.Count("match_over"),
            stadium_name = settings["stadium_name"]?.Text() ?? UsualStadium,
            rewardData = tier.Need("rewards"),
            promotionData = tier["promotion_threshold"],
            demotionData = tier["demotion_threshold"],
        };
    }
}

/// <summary>A row of a season's board.</summary>
/// <param name="tier_id">Only of the player's own row; 0 of all others.</param>
public readonly record struct GWPvpSeasonLB(int tier_id, bool local_user, int rank, long trophy, string profile_id, string? displayname, string? country, bool isBot)
{
    /// <summary>
    /// A row is the player's own when its profile id equals the id stored on this machine. Bots
    /// have their name under "username", people under "displayname"; a row without "is_bot" counts
    /// as a person.
    /// </summary>
    internal static GWPvpSeasonLB Read(JsonNode row, int tier)
    {
        var (person, id) = (row.Need("attrib"), row.Need("profile_id").Text());
        var (isLocal, isBot) = (id == GWUser.GetNimboPlayerId(), person["is_bot"]?.Flag() == true);
        return new(
            isLocal ? tier : 0, isLocal, (int)row.Need("rank").Whole(), row.Need("score").Whole(), id, person[isBot ? "username" : "displayname"]?.Text(), person["country"]?.Text(), isBot);
    }
}

/// <summary>Somebody to play against: another's newest innings, or a bot, which the game makes up itself.</summary>
public readonly record struct GWPvpSeasonMatchMaking
{
    /// <summary>
    /// Compared with the tag that the caller gave to MatchMaking, not with anything in the reply.
    /// </summary>
    private const string ChampionsTag = "CHAMP";

    public bool is_bot { get; init; }

    public string? display_name { get; init; }

    public string? country { get; init; }

    public string? profilePic { get; init; }

    /// <summary>
    /// Null for a bot, as for a person whose line-up is missing.
    /// </summary>
    public int[]? teamLineUp { get; init; }

    /// <summary>
    /// This and the figures below stay 0 for a bot, so check is_bot before using them.
    /// </summary>
    public int teamId { get; init; }

    public int run { get; init; }

    public int ballplay { get; init; }

    public int wicket { get; init; }

    /// <summary>How strong his bowling is.</summary>
    public int ballingStrength { get; init; }

    public int battingStrength { get; init; }

    public int win_streak { get; init; }

    public double team_rating { get; init; }

    public double run_rate { get; init; }

    public bool isChampPvp { get; init; }

    /// <summary>
    /// "is_bot" must be a JSON boolean here: GetValue throws for a text such as "true".
    /// </summary>
    internal static GWPvpSeasonMatchMaking Read(JsonNode opponent, string? tag)
    {
        var isBot = opponent.Need("is_bot").GetValue<bool>();
        var common = new GWPvpSeasonMatchMaking
        {
            is_bot = isBot,
            isChampPvp = tag == ChampionsTag,
            display_name = opponent[isBot ? "username" : "displayname"]?.Text(),
            country = opponent["country"]?.Text(),
            profilePic = opponent["image"]?.Text(),
        };
        // Bots leave before "scores" is required, so their entries may come without it.
        if (isBot)
            return common;
        // The team and its line-up are read from the opponent himself, the figures of his innings
        // from "scores". A person without "scores" can't be read, but single figures may be
        // missing.
        var figures = opponent.Need("scores");
        return common with
        {
            teamId = opponent.Count("GHOST_TEAM_ID"),
            teamLineUp = Numbers(opponent["GHOST_TEAM_LINE_UP"]),
            run = figures.Count("RUN"),
            ballplay = figures.Count("BALL_PLAY"),
            wicket = figures.Count("WICKET"),
            ballingStrength = figures.Count("BALL_STRENGTH"),
            battingStrength = figures.Count("BAT_STRENGTH"),
            win_streak = figures.Count("WIN_STREAK"),
            team_rating = figures["TEAM_RATING"]?.Number() ?? 0,
            run_rate = figures["RUN_RATE"]?.Number() ?? 0,
        };
    }

    /// <summary>Out of a text with commas; none when it is missing.</summary>
    internal static int[]? Numbers(JsonNode? text) => text == null ? null : [.. text.Text().Split(',').Select(static number => int.Parse(number, CultureInfo.InvariantCulture))];
}

/// <summary>What the end of the last round has brought the player.</summary>
public readonly record struct GWPvpSeasonUserStatus(int old_tier, int new_tier, int rank, long score)
{
    /// <summary>
    /// All four members are required; there is no half-filled status.
    /// </summary>
    internal static GWPvpSeasonUserStatus Read(JsonNode? status) => new(
        (int)status.Need("old_tier").Whole(), (int)status.Need("new_tier").Whole(), (int)status.Need("rank").Whole(), status.Need("score").Whole());
}

public readonly record struct GWPvpHOF(string displayname, string userId, string deviceId, string country, int rank, long score, string profilePic)
{
    /// <summary>
    /// profilePic gets the "fbid" itself, not an image, or the text "NO" when there is none. Code
    /// that shows pictures has to check for "NO" first.
    /// </summary>
    internal static GWPvpHOF Read(JsonNode row)
    {
        var person = row.Need("attrib");
        return new(
            person["displayname"].Text(), row.Need("profile_id").Text(), person["device"].Text(), person["country"].Text(), (int)row.Need("rank").Whole(), row.Need("score").Whole(),
            person["fbid"]?.Text() ?? "NO");
    }
}

/// <summary>The best players of a season.</summary>
/// <param name="localRank">The player's own; 0 when he has none, or it wasn't asked for.</param>
public readonly record struct GWPvpSeasonHOF(string seasonId, string seasonName, string status, int localRank, long localScore, DateTime endTime, List<GWPvpHOF> hof)
{
    /// <summary>
    /// The player's own place is read from "local" only if isLocal is set. Without it rank and
    /// score are both 0, so a rank of 0 means no place, not the first. The end time is required:
    /// where Date finds none, Value throws.
    /// </summary>
    internal static GWPvpSeasonHOF Read(JsonNode? hall, bool isLocal)
    {
        var own = isLocal ? hall?["local"] : null;
        return new(
            hall.Need("id").Text(), hall.Need("name").Text(), hall.Need("status").Text(), own.Count("rank"), own?["score"]?.Whole() ?? 0, hall.Need("end_time").Date()!.Value,
            [.. hall.Need("hall_of_fame").Elements().Select(GWPvpHOF.Read)]);
    }
}
