using System.Text.Json.Nodes;
using Game.Backend.Groups;

namespace Game.Backend;

/// <summary>A player as the server knows him: the one who is signed in, or another from a table of leaders.</summary>
public sealed partial class GWUser
{
    public const string KEY_NIMBO_ID = "KEY_NIMBO_ID";

    /// <summary>Stands for the player id while there is none.</summary>
    public const string NoPlayerId = "404";

    public static readonly string[] ID_ATTRS = ["fbid", "googleid", "twitterid", "email", "deviceid", "username"];

    private readonly ProfileAttributes attributes = new();
    private string nimboPlayerId = NoPlayerId;

    /// <param name="mode">How he signs in: "guest" or "fb"; empty for somebody else.</param>
    /// <param name="id">Who he is in that mode.</param>
    public GWUser(string mode = "", string id = "")
    {
        (this.mode, this.id) = (mode, id);
        if (mode.Length > 0 && id.Length > 0)
            attributes.Know(getModeForService(mode), id);
        (Writes, PaidMarks) = (new(this), new(this));
        (wallet, profile_scores, inventory, storage) = (new(this), new(this), new(this), new(this));
    }

    public string mode { get; }

    public string id { get; private set; }

    /// <summary>With the changes that the server hasn't booked yet.</summary>
    public IReadOnlyDictionary<string, string> attribs => attributes.All;

    public GWProfileScores profile_scores { get; }

    public GWWallet wallet { get; }

    public GWUserInventory inventory { get; }

    public GWAppState storage { get; }

    public WriteQueue Writes { get; }

    public PaidMarks PaidMarks { get; }

    /// <summary>His clans and his faction; none until a reply has told of them.</summary>
    public List<GWUserGroup> groups { get; } = [];

    public string? joined => attribs.GetValueOrDefault("joined_date");

    public string? login_status => attribs.GetValueOrDefault("online_status");

    public bool? is_bot => attribs.GetValueOrDefault("is_bot") is { Length: > 0 } text ? text.Equals("true", StringComparison.OrdinalIgnoreCase) : null;

    public string? picture_url => new[] { "picture_url", "image_url" }.Select(attribs.GetValueOrDefault).FirstOrDefault(static address => address?.Length > 0);

    /// <summary>The server's time when it last sent the profile, in seconds since 1970; -1 without one.</summary>
    public long timeStamp { get; private set; } = -1;

    /// <summary>The attribute that holds a user's id at that service.</summary>
    public static string getModeForService(string? service) => service switch
    {
        "g+" or "google" or "googleplus" or "google+" => "googleid",
        "tw" or "twitter" => "twitterid",
        "fb" or "clubaccount" => "fbid",
        "email" or "emailid" => "email",
        "username" => "username",
        _ => "deviceid",
    };

    public static string getServiceForMode(string? mode) => mode switch
    {
        "fbid" => "fb",
        "googleid" => "google",
        "twitterid" => "twitter",
        "email" or "username" => mode,
        _ => "guest",
    };

    /// <summary>The player of this machine, whoever is asked.</summary>
    public static string GetNimboPlayerId() => Preferences.Store.Get(KEY_NIMBO_ID, NoPlayerId);

    /// <summary>Makes that player the one of this machine. A user takes only the first id that he is given.</summary>
    public void SetNimboPlayerId(string playerId)
    {
        if (nimboPlayerId != NoPlayerId || playerId == NoPlayerId)
            return;
        nimboPlayerId = playerId;
        Preferences.Store.Set(KEY_NIMBO_ID, playerId);
    }

    /// <summary>The same player: the two have an identity in common, and none in which they differ.</summary>
    public bool Equals(GWUser? other)
    {
        var common = ID_ATTRS.Append("id").Where(name => attribs.ContainsKey(name) && other?.attribs.ContainsKey(name) == true).ToList();
        return common.Count > 0 && common.TrueForAll(name => attribs[name] == other!.attribs[name]);
    }

    /// <summary>Takes in a whole profile.</summary>
    public void update(JsonNode? data)
    {
        update_scores(data);
        wallet.update(data!["wallet"]);
        inventory.update(data["inventory"]);
        storage.update(GWAppState.Latest, data["storage"]);
        PaidMarks.Read(data["paid"]);
        timeStamp = data["time"]?["timestamp"]?.Whole() ?? -1;
        if (timeStamp > 0)
            Writes.NoteTime(timeStamp);
        update_groups(data);
        update_attribs(data);
    }

    /// <summary>Replaces all, if the reply tells of any.</summary>
    public void update_groups(JsonNode? data)
    {
        if (data?["groups"] is not { } told)
            return;
        groups.Clear();
        foreach (var (kind, group) in told.Members())
            if (GWUserGroup.Named(kind, member: this) is { } known)
            {
                known.update(group!);
                groups.Add(known);
            }
    }

    public void update_attribs(JsonNode? data)
    {
        foreach (var (name, value) in data.Members())
            if (value is null or JsonValue)
                attributes.Know(name, value.Text());
        RecountAttributes();
    }

    public void update_scores(JsonNode? data) => profile_scores.set(data.Need("scores"));

    /// <summary>Holds at once, and goes to the server with the next <see cref="UpdateProfile"/>.</summary>
    public void SetAttribute(string name, string value) => attributes.Change(name, value);

    public void UpdateProfile(string? tag)
    {
        if (tag != null || attributes.HasNews)
            Writes.Add(new(WriteKind.Attributes, attributes.TakeChanges(), tag));
    }

    /// <summary>Registers first when this machine has no player yet, and ends with the whole profile.</summary>
    public void Login(string playerId, string? tag)
    {
        SetNimboPlayerId(playerId);
        new SignIn(this, tag).Begin();
    }

    /// <summary>Makes a further player. Who plays here doesn't change.</summary>
    public static void Create(string mode, string id, IReadOnlyDictionary<string, string>? attributes, string? tag)
    {
        var user = new GWUser(mode, id);
        user.update_attribs(Json.From(attributes ?? new Dictionary<string, string>()));
        var request = SignIn.Registration(user, tag);
        request.Body!["attributes"] = Json.From(attributes ?? new Dictionary<string, string>());
        request.Execute(
            data =>
            {
                user.update_attribs(new JsonObject { ["id"] = data.Need("id").Text() });
                Events.UserProfile.OnProfileCreated.Raise(user, tag);
            },
            Events.UserProfile.OnProfileCreationFailed.Raise);
    }

    public static void CreateGuestWithRandomID(IReadOnlyDictionary<string, string>? attributes, string? tag) =>
        Create("guest", Credentials.Draw(digits: 32), attributes, tag);

    public void RefreshProfile(string? tag) => Writes.Ask(
        new BaseRequest(Endpoints.Profile, tag).AddField("with_inventory", "true"),
        data =>
        {
            update(data);
            Events.UserProfile.OnProfileRetrieved.Raise(this, tag);
        },
        Events.UserProfile.OnProfileRetrievalFailed.Raise);

    /// <summary>Asks for the player behind this machine or its club account; the server tells of no others.</summary>
    public static void ProfileFind(string deviceId, string mode, string? tag) => new BaseRequest(Endpoints.FindProfile, tag, mode, deviceId).Execute(
        data => Events.UserProfile.OnProfileFind.Raise(deviceId, mode, data?["user_id"].Text() ?? "", tag),
        Events.UserProfile.OnProfileFindFailed.Raise);

    public void Logout(string? tag) => new BaseRequest(Endpoints.Logout, tag, mode, id)
        .Execute(_ => Events.UserProfile.OnLogoutSucceeded.Raise(this, tag), Events.UserProfile.OnLogoutFailed.Raise);

    /// <summary>Has the server forget him for good, with his club account.</summary>
    public void DeleteUserProfile(Action<ResponseStatus> done) => new BaseRequest(Endpoints.DeleteProfile, null).Execute(
        _ =>
        {
            GWManager.instance.ChangeUser(null);
            ForgetPlayerId();
            done(ResponseStatus.OK);
            Events.UserProfile.OnLogoutSucceeded.Raise(this, null);
        },
        (error, tag) =>
        {
            done(ResponseStatus.ERR);
            Events.UserProfile.OnLogoutFailed.Raise(error, tag);
        });

    public void RefreshScores(string? tag) => profile_scores.Refresh(tag);

    public void FetchAppState(string version, IEnumerable<string>? keys, string? tag) => storage.Fetch(version, keys, tag);

    public void UpdateAppState(IReadOnlyDictionary<string, string> states, string version, string? tag) => storage.Store(states, version, tag);

    public void ListAppStateKeys(string version, string? tag) => storage.ListKeys(version, tag);

    internal void ForgetPlayerId()
    {
        nimboPlayerId = NoPlayerId;
        Preferences.Store.Delete(KEY_NIMBO_ID);
    }

    internal void RecountAttributes() => attributes.Recount(Writes.Pending);

    /// <param name="data">How they stand now: another machine may have had a newer word.</param>
    internal Action TakeAttributes(Write write, JsonNode? data)
    {
        foreach (var (name, value) in write.Body)
            attributes.Book(name, data?[name]?.Text() ?? value.Text());
        if (write.Body[getModeForService(mode)].Text() is { Length: > 0 } changed)
            id = changed;
        return () => Events.UserProfile.OnProfileUpdated.Raise(this, write.Tag);
    }
}
