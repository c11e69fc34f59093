using System.Text.Json.Nodes;

namespace Game.Backend;

/// <summary>The root of the backend client: it carries every request to the server and hands the reply back on a tick.</summary>
public sealed partial class GWManager : Singleton<GWManager>
{
    public const string BaseURL = "v1/app";
    public const string BaseURLNimbo = "v2/play";
    public const string app_id = "ravlo";
    public const string NimboAppId = "20417";

    /// <summary>Tells the server which game calls. Every copy of the game has it, so it opens nothing.</summary>
    public const string NimboAppSecretKey = "5d0c7be1a94f4e6c8b23f07a61c9d3e8";

    public const string DEFAULT_DATE_FORMAT = "yyyy-MM-dd HH:mm:ss zzz";
    public const string GUID_FORMAT_STRING = "N";
    public const string Platform = "desktop";

    public const string LBL_DAILY_LB = "daily";
    public const string LBL_GLOBAL_LB = "global";
    public const string LBL_QUALIFIER_LB = "qualifier";
    public const string LBL_QUARTER_FINAL_LB = "quarterfinal";
    public const string LBL_SEMI_FINAL_LB = "semifinal";
    public const string LBL_FINALS_LB = "final";

    public string nimbo_user_token = "";

    /// <summary>A developer has pulled the plug: every request fails as without a network.</summary>
    public bool IsUnplugged;

    public readonly Groups.ClanActivityPollConfig clanActivityPollConfig = new();

    private readonly OpenTransfers transfers = new();
    private GWUser? user;
    private bool isRenewing;

    public static GWManager instance => Instance;

    /// <summary>The server answers, but lets the player in only after a new start of the game, which also tells him why.</summary>
    public bool IsTurnedAway { get; private set; }

    /// <summary>Who has signed in.</summary>
    public static GWUser? User => instance.user;

    public static string GetDeviceUniqueID() => Credentials.DeviceId;

    public static void RegisterDeviceForPushNotifications(GWUser user, string device_token, string? TAG) =>
        new BaseRequest(Endpoints.RegisterDevice, TAG) { Body = JsonNode.Parse(device_token) }
            .Execute(_ => Events.Notifications.OnDeviceRegistrationSucceeded.Raise(TAG), Events.Notifications.OnDeviceRegistrationFailed.Raise);

    public static void UnregisterDeviceFromPushNotifications(GWUser user, string? TAG) =>
        new BaseRequest(Endpoints.UnregisterDevice, TAG, user.mode, user.id).AddField("os", Platform)
            .Execute(_ => Events.Notifications.OnDeviceUnregistrationSucceeded.Raise(TAG), Events.Notifications.OnDeviceUnregistrationFailed.Raise);

    public static void SearchProfiles(IReadOnlyDictionary<string, string> queries, string? TAG = null) => GWUser.Search(queries, TAG);

    /// <summary>Sends anything to the server, to an address relative to its own. The answer comes once, in a later tick.</summary>
    /// <param name="after">It waits for that.</param>
    public void Send(HttpRequestMessage request, Action<Transfer> done, Task? after = null) =>
        transfers.Start(IsUnplugged ? null : ServerLink.Current?.Client, request, after ?? Task.CompletedTask, outcome =>
        {
            InternetReachabilityVerifier.Instance.Note(outcome);
            done(outcome);
        });

    /// <summary>Stands still until every request is answered, also those that the answers lead to. Never while somebody plays.</summary>
    public void WaitForReplies()
    {
        for (user?.Writes.SendNext(); !transfers.IsEmpty; user?.Writes.SendNext())
            transfers.Deliver(wait: true);
    }

    /// <summary>What the one before hasn't sent yet stays stored until he signs in again.</summary>
    internal void ChangeUser(GWUser? next)
    {
        user?.Writes.Close();
        (user, IsTurnedAway) = (next, false);
        InternetReachabilityVerifier.Instance.NoteWrites(areBooked: true);
        if (next == null)
            nimbo_user_token = "";
    }

    /// <summary>The player goes on with a new token. What he has is counted anew: the server may have forgotten some of it.</summary>
    internal void RenewToken()
    {
        if (isRenewing || user is not { } player)
            return;
        isRenewing = true;
        SignIn.LoginOf(GWUser.GetNimboPlayerId(), null).Execute(
            login =>
            {
                (isRenewing, IsTurnedAway) = (false, false);
                if (user != player)
                    return;
                nimbo_user_token = login.Need("token").Text();
                player.Writes.TryAgain();
                player.wallet.Refresh(null);
                player.inventory.Refresh(null);
            },
            (error, _) => (isRenewing, IsTurnedAway) = (false, user == player && Events.GWManager.For(error) == null));
    }

    protected override void Created()
    {
        base.Created();

        // Here and not in each wallet: every row of a table of leaders has one.
        Events.Rewards.OnProcessRewards.Add(rewards =>
        {
            user?.wallet.HandleRewards(rewards);
            user?.inventory.HandleRewards(rewards);
        });
        Sessions.Manager.RegisterNotificationHandlers();
    }

    protected override void Destroyed() => Sessions.Manager.UnRegisterNotificationHandlers();

    protected override void Tick()
    {
        if (!transfers.IsEmpty)
            transfers.Deliver(wait: ServerLink.Current is { IsAwaited: true });
    }

    // By now the tick has written all that it will.
    protected override void AfterTick() => user?.Writes.SendNext();
}
