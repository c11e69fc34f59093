using System.Text.Json.Nodes;

namespace Game.Backend;

/// <summary>A user's named texts, in three layers: what the server has, what is on its way there, what is changed since.</summary>
internal sealed class ProfileAttributes
{
    /// <summary>Every profile has it, mostly empty: alone it isn't worth a request.</summary>
    public const string Timestamp = "KEY_TIMESTAMP";

    private readonly Dictionary<string, string> booked = [];
    private readonly Dictionary<string, string> changed = [];

    public Dictionary<string, string> All { get; } = [];

    public bool HasNews => changed.Any(static change => change is not { Key: Timestamp, Value: "" });

    public void Know(string name, string value) => All[name] = booked[name] = value;

    public void Book(string name, string value) => booked[name] = value;

    public void Change(string name, string value) => All[name] = changed[name] = value;

    public JsonObject TakeChanges()
    {
        var changes = Json.From(changed);
        changed.Clear();
        return changes;
    }

    public void Recount(IEnumerable<Write> pending)
    {
        var onTheirWay = pending.Where(static write => write.Kind == WriteKind.Attributes)
            .SelectMany(static write => write.Body)
            .Select(static member => KeyValuePair.Create(member.Key, member.Value.Text()));
        All.Clear();
        foreach (var (name, value) in booked.Concat(onTheirWay).Concat(changed))
            All[name] = value;
    }
}
