using Game.Backend;
using Hub = Game.Backend.Events.Storage;

namespace Game.Data;

/// <summary>Texts under keys that follow the player to any machine: mostly the records of the modes, as JSON.</summary>
public sealed class UserData
{
    public const string TAG_FETCH = "UDATA_FETCH";

    /// <summary>After a fetch or a save; LOCAL when the server can't be reached and the save waits on this machine.</summary>
    public readonly Signal<CallBacktype, string?> AppStateUpdated = new();
    public readonly Signal<string, string?> AppStateUpdationFailed = new();

    /// <summary>In this run.</summary>
    public int noOfRewardedAdsWatched;

    private readonly Dictionary<string, string> unsaved = [];
    private readonly GWUser user;

    public UserData(GWUser user, Subscriptions listening)
    {
        this.user = user;
        listening.To(Hub.OnStateRetrieved, Confirmed);
        listening.To(Hub.OnStateUpdated, Confirmed);
        listening.To(Hub.OnStateRetrievalFailed, Failed);
        listening.To(Hub.OnStateUpdateFailed, Failed);
    }

    /// <summary>The newest text, saved or not; empty when there is none.</summary>
    public string GetData(string key) => unsaved.GetValueOrDefault(key) ?? user.storage.WithPending(key) ?? "";

    /// <summary>Holds for this run; <see cref="Save"/> makes it last.</summary>
    public void AddOrUpdateUserData(string key, string value) => unsaved[key] = value;

    /// <summary>Keeps what has changed on this machine, and sends it.</summary>
    public void Save(string? tag = null)
    {
        Store(tag, send: true);
        if (!InternetReachabilityVerifier.IsVerified)
            AppStateUpdated.Raise(CallBacktype.LOCAL, tag);
    }

    /// <summary>Keeps what has changed on this machine; it travels with whatever is sent next.</summary>
    public void CacheServerData()
    {
        if (unsaved.Count > 0)
            Store(null, send: false);
    }

    public void FetchUserData(string? tag = null) => user.FetchAppState(GWAppState.Latest, null, tag ?? TAG_FETCH);

    private void Store(string? tag, bool send)
    {
        user.storage.Store(unsaved, GWAppState.Latest, tag, send);
        unsaved.Clear();
    }

    private void Confirmed(GWUser owner, string version, GWAppState state, string? tag) => AppStateUpdated.Raise(CallBacktype.SERVER, tag);

    private void Failed(GWException error, string? tag) => AppStateUpdationFailed.Raise(error.err_msg, tag);
}
