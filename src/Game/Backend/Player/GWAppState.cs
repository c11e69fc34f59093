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
            // What is made from something that an earlier start has left is dated when that is booked.
            ["since"] = FirstOf(state.Key) is { IsLeftOver: true } ? null : TimeOf(state.Key),
        })));
        owner.Writes.Add(new(WriteKind.State, body, tag, asked), send);
    }

    /// <summary>
    /// The changes as they are sent: with the time of what they were made from, so that nothing newer is lost to them. What an earlier
    /// start has left may be made from an older text than is known by now; of several of one tick only the first is dated.
    /// </summary>
    internal JsonObject WithWhatIsKnown(Write write) => new(write.Body.Select(state => KeyValuePair.Create(state.Key, (JsonNode?)new JsonObject
    {
        ["data"] = state.Value!["data"].Text(),
        ["since"] = (write.IsLeftOver ? (state.Value["since"] ?? FirstOf(state.Key)?.Body[state.Key]!["since"])?.Text() : null) ?? TimeOf(state.Key),
    })));

    /// <summary>The records of this game know it now.</summary>
    internal void Know(GWAppStateEntry entry)
    {
        byKey[entry.key] = entry;
        tooLate.Remove(entry.key);
    }

    /// <summary>
    /// These wait no longer. A change that was made from them is dated now, and stored so, because perhaps only a later start sends it.
    /// </summary>
    internal void DateWhatFollows(IEnumerable<Write> gone)
    {
        foreach (var (key, _) in gone.Where(static write => write.Kind == WriteKind.State).SelectMany(static write => write.Body))
            if (FirstOf(key) is { } next && next.Body[key]!["since"] == null)
            {
                next.Body[key]!["since"] = TimeOf(key);
                owner.Writes.StoreAgain(next);
            }
    }

    /// <summary>The profile that has just come tells how it went with changes to which no answer came.</summary>
    /// <returns>Announces what has overtaken them.</returns>
    internal Action TakeUnanswered(IReadOnlyCollection<Write> booked)
    {
        // Of one text the last change decides: if it stands there, they were in time.
        foreach (var write in booked.Where(static write => write.Kind == WriteKind.State))
            foreach (var (key, state) in write.Body)
                if (state!["data"].Text() == (byKey.GetValueOrDefault(key)?.value ?? ""))
                    tooLate.Remove(key);
                else
                    NoteTooLate(write, key);
        DateWhatFollows(booked);
        var others = tooLate.Keys.Select(byKey.GetValueOrDefault).OfType<GWAppStateEntry>().ToList();

        // Records of which nothing waits any more are read anew.
        foreach (var key in tooLate.Keys.Where(key => FirstOf(key) == null).ToList())
            tooLate.Remove(key);
        return () => others.ForEach(entry => Events.Storage.OnStateOvertaken.Raise(owner, entry));
    }

    internal Action TakeUpdate(Write write, JsonNode? list)
    {
        var written = Read(write.Target, list);
        var others = written.entries.Where(entry => !IsOwn(entry)).ToList();
        foreach (var entry in written.entries.Except(others))
            Know(entry);
        IsOutdated |= others.Count > 0;
        foreach (var entry in others)
            NoteTooLate(write, entry.key);
        return () =>
        {
            // The reply tells of all that was booked together.
            foreach (var entry in others.Where(entry => write.Body.ContainsKey(entry.key)))
                Events.Storage.OnStateOvertaken.Raise(owner, entry);
            Events.Storage.OnStateUpdated.Raise(owner, write.Target, written, write.Tag);
        };
    }

    private void NoteTooLate(Write write, string key)
    {
        if (write.Body[key]?["since"] is { } since)
            tooLate[key] = since.Text();
    }

    // Of what the record in this game was made from.
    private string TimeOf(string key) => tooLate.GetValueOrDefault(key) ?? byKey.GetValueOrDefault(key)?.last_modified ?? "";

    // The oldest change of that text that waits.
    private Write? FirstOf(string key) => owner.Writes.Pending.FirstOrDefault(write => write.Kind == WriteKind.State && write.Body.ContainsKey(key));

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
                byKey[entry.key] = entry;
            else if (old != null)
                byKey[entry.key] = old;
        }
        isRead = true;
    }
}
