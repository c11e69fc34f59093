using System.Globalization;
using System.Text.Json.Nodes;

namespace Game.Backend;

public enum SortOrder
{
    SORT_ASC,
    SORT_DESC,
}

/// <summary>A user's named numbers: experience, level, how often he took part.</summary>
public sealed class GWProfileScores(GWUser parent)
{
    private const string Override = "override";

    /// <summary>As the server last told them.</summary>
    public Dictionary<string, double> scores { get; } = [];

    /// <summary>The score as it will be when all changes are booked; 0 when there is none.</summary>
    public double WithPending(string name)
    {
        var (pending, score) = (parent.Writes.Pending, scores.GetValueOrDefault(name));
        for (var index = 0; index < pending.Count; index++)
            if (pending[index] is var write && write.Kind.Name == WriteKind.Scores.Name)
                score = write.Body[Override]?[name]?.Number() ?? score + (write.Body[name]?.Number() ?? 0);
        return score;
    }

    /// <summary>Replaces all.</summary>
    public void set(JsonNode data) => scores.ReplaceWith(data);

    /// <param name="changes">A number with a sign in front is added, a bare one takes the score's place, anything else is left out.</param>
    public void UpdateScores(IEnumerable<KeyValuePair<string, string>> changes, string? leagueId, string? tag, bool send = true)
    {
        JsonObject body = [], absolute = [];
        foreach (var (name, text) in changes)
            if (double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) && double.IsFinite(number))
                (text[0] is '+' or '-' ? body : absolute)[name] = number;
        if (absolute.Count > 0)
            body[Override] = absolute;
        parent.Writes.Add(new(WriteKind.Scores, body, tag, leagueId ?? ""), send);
    }

    internal void Refresh(string? tag) => parent.Writes.Ask(
        new BaseRequest(Endpoints.FetchScores, tag, parent.mode, parent.id),
        data =>
        {
            set(data.Need("profile_scores"));
            Events.Scores.OnProfileScoresRetrieved.Raise(parent, this, tag);
        },
        Events.Scores.OnProfileScoresRetrievalFailed.Raise);

    internal Action TakeUpdate(Write write, JsonNode? data)
    {
        set(data.Need("data"));
        return () => Events.Scores.OnProfileScoresUpdated.Raise(parent, this, write.Tag);
    }
}
