/*
 * Keeps the local copy of a match: its members with their states, its attributes, and its session
 * and round scores. A full description goes through update; AddMember, TakeBoth and MoveTurn apply
 * the smaller pieces that replies and notifications bring. The members come first: the keys of
 * users are also the keys of both score dictionaries, so a person is matched to a member there
 * before a score is stored.
 */
using System.Text.Json.Nodes;

namespace Game.Backend.Sessions;

/// <summary>A match that several play in turns, as replies and messages have told it.</summary>
/// <param name="user">For whom it is kept: he stands among the members as this very object.</param>
public sealed partial class GWSession(string? sess_id, GWUser? user = null)
{
    /// <summary>
    /// MoveTurn writes only this state and the waiting one, and other states pass through as they
    /// were told.
    /// </summary>
    private const string Playing = "play";
    private const string Waiting = "waiting";
    private const string Unknown = "unknown";

    private static readonly string[] Times = ["start_time", "start_time_timestamp", "end_time", "end_time_timestamp"];

    public GWUser? user { get; } = user;

    public string sess_id { get; } = sess_id ?? "";

    public string? start_time { get; internal set; }

    public long start_time_timestamp { get; internal set; }

    public string? end_time { get; internal set; }

    public long end_time_timestamp { get; internal set; }

    public bool has_rounds { get; private set; }

    public bool is_turn_based { get; private set; } = true;

    /// <summary>The state of each member. Look a member up with <see cref="find_user_with_id"/>: the keys are objects, not identities.</summary>
    public Dictionary<GWUser, string> users { get; } = [];

    public Dictionary<string, string> attribs { get; } = [];

    public Dictionary<GWUser, SessionScore> session_scores { get; } = [];

    public Dictionary<GWUser, RoundScore> round_scores { get; } = [];

    /// <summary>Who began the round.</summary>
    public GWUser? current_initiator { get; internal set; }

    public string? league_id { get; internal set; }

    public void update(JsonNode data)
    {
        has_rounds = data["has_rounds"]?.Flag() ?? has_rounds;
        is_turn_based = data["is_turn_based"]?.Flag() ?? is_turn_based;
        // A missing or empty league keeps the one that is known.
        if (data["league_id"].Text() is { Length: > 0 } league)
            league_id = league;
        // The values are dropped; the calls are made for the check on each key, which update_times
        // doesn't make.
        foreach (var name in Times)
            data.NeedOrNull(name);
        update_times(data);
        update_attribs(data.NeedOrNull("attribs").Texts());
        // Members are added or get a new state, but one who is missing from the list isn't
        // removed.
        foreach (var told in data.NeedOrNull("users").Elements())
        {
            var member = UserReader.Person(told);
            member.update_scores(told);
            // Known swaps the person just read for the object already held, so the score
            // dictionaries go on matching.
            users[Known(member)] = told.NeedTextOrNull("state") ?? Unknown;
        }
        // Without members no score could be matched to anybody.
        if (users.Count == 0)
            return;
        TakeScores(session_scores, data.NeedOrNull("session_scores"), static person => person);
        // Here a person's identity lies one level deeper than in the session scores, under
        // "attribs".
        TakeScores(round_scores, data.NeedOrNull("round_scores"), static person => person.Need("attribs"));
        // If no round is marked as the creator's, the former initiator stays.
        foreach (var (member, round) in round_scores)
            if (round.creator)
                current_initiator = member;
    }

    /// <summary>
    /// A key that is absent sets null or 0 instead of keeping the old value, so this is only for
    /// data that carries all four times.
    /// </summary>
    public void update_times(JsonNode data)
    {
        (start_time, start_time_timestamp) = (data["start_time"]?.Text(), data["start_time_timestamp"]?.Whole() ?? 0);
        (end_time, end_time_timestamp) = (data["end_time"]?.Text(), data["end_time_timestamp"]?.Whole() ?? 0);
    }

    public void update_attribs(IEnumerable<KeyValuePair<string, string>> changes)
    {
        foreach (var (name, value) in changes)
            attribs[name] = value;
    }

    /// <summary>The member who has an identity in common with these attributes, and none in which they differ.</summary>
    public GWUser? find_user_with_attribs(IEnumerable<KeyValuePair<string, string>> attrs)
    {
        // The attributes are made into a person so that GWUser's own Equals decides.
        var person = UserReader.Person(Json.From(attrs));
        return users.Keys.FirstOrDefault(person.Equals);
    }

    /// <summary>
    /// Compares a single identity, the one of the service that the user's mode stands for.
    /// </summary>
    public GWUser? find_user_with_id(GWUser user) =>
        users.Keys.FirstOrDefault(member => member.attribs.GetValueOrDefault(GWUser.getModeForService(user.mode)) == user.id);

    public string? getStateForUser(GWUser user) => find_user_with_id(user) is { } member ? users[member] : null;

    /// <summary>
    /// Null means either that he is no member or that he has no score yet.
    /// </summary>
    public SessionScore? getSessScoreForUser(GWUser user) => find_user_with_id(user) is { } member ? session_scores.GetValueOrDefault(member) : null;

    public RoundScore? getRoundScoreForUser(GWUser user) => find_user_with_id(user) is { } member ? round_scores.GetValueOrDefault(member) : null;

    /// <summary>Whoever plays now waits, and the next one plays.</summary>
    internal void MoveTurn(GWUser next)
    {
        // Goes over a copy, as the loop writes to the dictionary. With A "play", B "waiting" and C
        // "game_over", moving to B gives "waiting", "play" and "game_over". If next is no member,
        // nobody is left playing.
        foreach (var (member, state) in users.ToList())
            users[member] = next.Equals(member) ? Playing : state == Playing ? Waiting : state;
    }

    /// <summary>
    /// Puts the same object as key into all three dictionaries. For somebody already in them, it
    /// replaces his scores with empty ones.
    /// </summary>
    internal void AddMember(GWUser member, string state, SessionResult result = SessionResult.TIE)
    {
        users[member] = state;
        session_scores[member] = new() { user = member };
        round_scores[member] = new() { user = member, result = result };
    }

    /// <summary>Of two members: what stands under "you" and "oppn" of each list.</summary>
    internal void TakeBoth(GWUser you, GWUser oppn, JsonNode? states, JsonNode? scores)
    {
        foreach (var (side, somebody) in new[] { ("you", you), ("oppn", oppn) })
        {
            var score = ScoreOf(session_scores, somebody);
            score.update(scores?[side]);
            // The state is stored under score.user, the member held here, because somebody may be
            // another object for the same person. With no new state the old one is written back.
            users[score.user!] = states?[side]?.Text() ?? users[score.user!];
        }
    }

    /// <summary>A member who has no entry yet gets one.</summary>
    internal TScore ScoreOf<TScore>(Dictionary<GWUser, TScore> scores, GWUser somebody)
        where TScore : SessionScore, new()
    {
        // Tries the object itself first, then its id.
        var member = users.ContainsKey(somebody) ? somebody : find_user_with_id(somebody) ?? throw new FormatException("One of the two is no member of the session.");
        return scores.TryGetValue(member, out var held) ? held : scores[member] = new() { user = member };
    }

    private void TakeScores<TScore>(Dictionary<GWUser, TScore> scores, JsonNode? list, Func<JsonNode, JsonNode> identityOf)
        where TScore : SessionScore, new()
    {
        // No list leaves the scores alone, while an empty one clears them.
        if (list == null)
            return;
        scores.Clear();
        foreach (var told in list.Elements())
        {
            var score = new TScore();
            score.update(told);
            if (score is RoundScore round)
            {
                // Case doesn't matter, so "win" is read as WIN. A missing or empty result is a
                // tie, and a text that names no result throws.
                round.result = told["result"].Text() is { Length: > 0 } result ? Enum.Parse<SessionResult>(result, ignoreCase: true) : SessionResult.TIE;
                round.creator = told["user"]?["creator"]?.Flag() ?? false;
            }

            // An entry of somebody who isn't there is nobody's.
            if (find_user_with_attribs(identityOf(told.Need("user")).Texts()) is { } member)
                (score.user, scores[member]) = (member, score);
        }
    }

    /// <summary>
    /// The session's own user comes first, then a member already held; only a stranger is used as
    /// he was read.
    /// </summary>
    private GWUser Known(GWUser somebody) => user?.Equals(somebody) == true ? user : users.Keys.FirstOrDefault(somebody.Equals) ?? somebody;
}
