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

    /// <summary>By key, the time of what a text was made from that came too late.</summary>
    private readonly Dictionary<string, string> tooLate = [];

    private bool isRead;

    public string version { get; private set; } = Latest;

    /// <summary>As the server last told them.</summary>
    public IReadOnlyCollection<GWAppStateEntry> entries => byKey.Values;

    /// <summary>The text as it will be when all changes are booked.</summary>
    public string? WithPending(string key) =>
        owner.Writes.Pending.LastOrDefault(write => write.Kind == WriteKind.State && write.Body.ContainsKey(key)) is { } newest
            ? newest.Body[key]!["data"].Text()
            : byKey.GetValueOrDefault(key)?.value;

    /// <summary>Another machine has changed something since, of which the records in this game know nothing.</summary>
    public bool IsOutdated { get; private set; }

    /// <summary>Replaces all, but for what another machine has changed since.</summary>
    public void update(string version, JsonNode? list)
    {
        this.version = version;
        var known = byKey.ToDictionary();
        byKey.Clear();
        Merge(list, known);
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
        var body = new JsonObject(states.Select(state => KeyValuePair.Create(state.Key, (JsonNode?)new JsonObject
        {
            ["data"] = state.Value,
            ["since"] = IsMadeFromLeftOver(state.Key) ? null : TimeOf(state.Key),
        })));
        owner.Writes.Add(new(WriteKind.State, body, tag, asked), send);
    }

    /// <summary>The changes as they are sent: with the time of what they were made from, so that nothing newer is lost to them.</summary>
    internal JsonObject WithWhatIsKnown(Write write) => new(write.Body.Select(state => KeyValuePair.Create(state.Key, (JsonNode?)new JsonObject
    {
        ["data"] = state.Value!["data"].Text(),
        ["since"] = Since(write, state.Key),
    })));

    /// <summary>The records of this game know it now.</summary>
    internal void Know(GWAppStateEntry entry)
    {
        byKey[entry.key] = entry;
        tooLate.Remove(entry.key);
    }

    internal Action TakeUpdate(Write write, JsonNode? list)
    {
        var written = Read(write.Target, list);
        var others = written.entries.Where(entry => !IsOwn(entry)).ToList();
        foreach (var entry in written.entries.Except(others))
            Know(entry);
        IsOutdated |= others.Count > 0;
        foreach (var entry in others)
            if (write.Body[entry.key]?["since"] is { } since)
                tooLate[entry.key] = since.Text();
        return () =>
        {
            // The reply tells of all that was booked together.
            foreach (var entry in others.Where(entry => write.Body.ContainsKey(entry.key)))
                Events.Storage.OnStateOvertaken.Raise(owner, entry);
            Events.Storage.OnStateUpdated.Raise(owner, write.Target, written, write.Tag);
        };
    }

    private string TimeOf(string key) => byKey.GetValueOrDefault(key)?.last_modified ?? "";

    // What an earlier start has left may be made from an older text than is known by now, and so is whatever was made from it since.
    private string Since(Write write, string key) => write.Body[key]!["since"]?.Text() is { } since
        ? write.IsLeftOver ? since : TimeOf(key)
        : tooLate.GetValueOrDefault(key) ?? TimeOf(key);

    // Then its time is known only when that is booked.
    private bool IsMadeFromLeftOver(string key) =>
        owner.Writes.Pending.Any(write => write.IsLeftOver && write.Kind == WriteKind.State && write.Body.ContainsKey(key));

    private bool IsOwn(GWAppStateEntry entry) =>
        owner.Writes.Pending.Any(write => write.Kind == WriteKind.State && write.Body[entry.key]?["data"].Text() == entry.value);

    /// <returns>The entries of this reply alone.</returns>
    private GWAppState Take(string asked, JsonNode? list)
    {
        Merge(list, byKey.ToDictionary());
        return Read(asked, list);
    }

    private GWAppState Read(string asked, JsonNode? list)
    {
        var reply = new GWAppState(owner);
        reply.update(asked, list);
        return reply;
    }

    // The records in this game were read from what was known. They are to go on from there, or nobody could say later what they have missed.
    private void Merge(JsonNode? list, Dictionary<string, GWAppStateEntry> known)
    {
        foreach (var entry in list.Elements().Select(GWAppStateEntry.Read))
        {
            var old = known.GetValueOrDefault(entry.key);
            var isNews = isRead && entry.value != (old?.value ?? "");
            IsOutdated |= isNews;
            if (!isNews)
                Know(entry);
            else if (old != null)
                Know(old);
        }
        isRead = true;
    }
}
