using Game.Backend;

namespace Game.Home;

/// <summary>Fetches the player's letters and tells the server what he does with them. It credits nothing: the server does.</summary>
public sealed class UserInbox : PlayerSingleton<UserInbox>
{
    /// <summary>The letters were fetched, or one of them was read or claimed.</summary>
    public static readonly Signal Changed = new();

    private static readonly Endpoint Fetch = new("InboxRequest", REQ_TYPE.HTTP_GET, "inbox/");
    private static readonly Endpoint Read = new("InboxReadRequest", REQ_TYPE.HTTP_PUT, "inbox/read/{0}");
    private static readonly Endpoint Claim = new("ClaimMessageReward", REQ_TYPE.HTTP_PUT, "inbox/claim/{0}");
    private static readonly Endpoint Delete = new("DeleteMessage", REQ_TYPE.HTTP_DELETE, "inbox/delete/{0}");

    /// <summary>Nothing before the first fetch has succeeded; one that fails leaves what was there.</summary>
    public InboxData? mInboxData { get; private set; }

    public bool HasNews => mInboxData is { } letters && (letters.HasGifts || letters.HasUnreadNews);

    /// <summary>At home a letter shows its mark at the latest after so long.</summary>
    private const int SecondsBetweenLooks = 60;

    private double nextLook;

    private static UserProfile? Profile => ProfileManager.Instance.mUserProfile;

    public void FetchInboxData(Action<bool>? done = null)
    {
        nextLook = Clocks.Screen.Now + SecondsBetweenLooks;
        var request = new BaseRequest(Fetch, null).AddField("delete_status", "not_deleted").AddField("expand-reward", "true");
        Ask(request, reply => mInboxData = new InboxData(reply), done);
    }

    public void ChangeMessageStatus(Message message, Action<bool>? done = null) => Ask(new BaseRequest(Read, null, message.id), _ => Note(message, static letter => letter.is_read = true), done);

    /// <param name="done">Is told when the player's balances show the gift.</param>
    public void ClaimReward(Message message, Action<bool> done) => Ask(new BaseRequest(Claim, null, message.id), _ => Note(message, static letter => letter.is_claimed = true), isClaimed =>
    {
        if (isClaimed)
            Ask(new BaseRequest(Delete, null, message.id).AddField("delete_type", "hard"), static _ => { }, null);

        // Also after a failure: it may be only the reply that was lost.
        Profile?.RefetchAll(null, null);
        Profile?.pUser.RefreshScores(null);
        // Requests take their turns, so when the next one is answered those are too. After a failure nobody waits for that.
        if (isClaimed)
            Ask(new BaseRequest(Endpoints.CurrentTime, null), static _ => { }, _ => done(true));
        else
            done(false);
    });

    protected override void Tick()
    {
        if (Clocks.Screen.Now >= nextLook && UiHome.IsQuiet && InternetReachabilityVerifier.IsVerified)
            FetchInboxData();
    }

    // The letters may have been fetched again since the player chose one.
    private void Note(Message message, Action<Message> note)
    {
        note(message);
        if (mInboxData?.Find(message.id) is { } fetched)
            note(fetched);
    }

    private static void Ask(BaseRequest request, Action<System.Text.Json.Nodes.JsonNode?> read, Action<bool>? done)
    {
        if (Profile is not { pUser: var user })
        {
            done?.Invoke(false);
            return;
        }
        user.Writes.Ask(request, reply =>
        {
            read(reply);
            Changed.Raise();
            done?.Invoke(true);
        }, (_, _) => done?.Invoke(false));
    }
}
