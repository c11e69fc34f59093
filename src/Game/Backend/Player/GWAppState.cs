using System.Text.Json.Nodes;

namespace Game.Backend;

/// <param name="last_modified">In <see cref="GWManager.DEFAULT_DATE_FORMAT"/>.</param>
public sealed record GWAppStateEntry(string key, string value, string last_modified, string version)
{
    internal static GWAppStateEntry Read(JsonNode entry) =>
        new(entry["key"].Text(), entry["value"]?["data"].Text() ?? "", entry["last_modified"].Text(), entry["version"].Text());
}

/// <summary>Texts that the server keeps for a user without looking into them: mostly the records of the modes.</summary>
public sealed class GWAppState(GWUser owner)
{
    public const string Latest = "latest";

    private readonly Dictionary<string, GWAppStateEntry> byKey = [];

    public string version { get; private set; } = Latest;

    /// <summary>As the server last told them.</summary>
    public IReadOnlyCollection<GWAppStateEntry> entries => byKey.Values;

    /// <summary>The text as it will be when all changes are booked.</summary>
    public string? WithPending(string key) =>
        owner.Writes.Pending.LastOrDefault(write => write.Kind == WriteKind.State && write.Body.ContainsKey(key)) is { } newest
            ? newest.Body[key]!["data"].Text()
            : byKey.GetValueOrDefault(key)?.value;

    /// <summary>Replaces all.</summary>
    public void update(string version, JsonNode? list)
    {
        this.version = version;
        byKey.Clear();
        Merge(list);
    }

    internal void Fetch(string asked, IEnumerable<string>? keys, string? tag)
    {
        var request = new BaseRequest(Endpoints.FetchState, tag);
        if (keys != null)
            request.AddField("keys", new JsonArray([.. keys.Select(static key => (JsonNode)key)]).ToJsonString());
        owner.Writes.Ask(request, list => Events.Storage.OnStateRetrieved.Raise(owner, asked, Take(asked, list), tag), Events.Storage.OnStateRetrievalFailed.Raise);
    }

    internal void ListKeys(string asked, string? tag) => owner.Writes.Ask(
        new BaseRequest(Endpoints.ListStateKeys, tag, owner.mode, owner.id, asked),
        data => Events.Storage.OnStateKeysRetrieved.Raise(owner, data?["version"]?.Text() ?? asked, [.. (data?["keys"]).Elements().Select(Json.Text)], tag),
        Events.Storage.OnStateKeyRetrievalFailed.Raise);

    internal void Store(IEnumerable<KeyValuePair<string, string>> states, string asked, string? tag, bool send = true)
    {
        var body = new JsonObject(states.Select(static state => KeyValuePair.Create(state.Key, (JsonNode?)new JsonObject { ["data"] = state.Value })));
        owner.Writes.Add(new(WriteKind.State, body, tag, asked), send);
    }

    internal Action TakeUpdate(Write write, JsonNode? list)
    {
        var written = Take(write.Target, list);
        return () => Events.Storage.OnStateUpdated.Raise(owner, write.Target, written, write.Tag);
    }

    /// <returns>The entries of this reply alone.</returns>
    private GWAppState Take(string asked, JsonNode? list)
    {
        var reply = new GWAppState(owner);
        reply.update(asked, list);
        Merge(list);
        return reply;
    }

    private void Merge(JsonNode? list)
    {
        foreach (var entry in list.Elements().Select(GWAppStateEntry.Read))
            byKey[entry.key] = entry;
    }
}
