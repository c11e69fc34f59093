using Game.Backend;
using Hub = Game.Backend.Events.UserProfile;

namespace Game.Services;

/// <summary>
/// The gateway to the player's account. As soon as it exists it signs him in: with the club account of this machine, or
/// as its guest. It goes with him at a restart.
/// </summary>
public sealed partial class GWHelper : PlayerSingleton<GWHelper>
{
    public const string GuestMode = "guest";
    public const string ClubMode = "fb";
    public const string ClubAccountKey = "KEY_CLUB_ACCOUNT_ID";

    private const string LoginTag = "Login";
    private const string LookUpTag = "fb_login";

    /// <summary>Comes once, with or without a player.</summary>
    public readonly Signal SignInEnded = new();

    /// <summary>The sign-in for achievements has ended: whether it worked, and the id.</summary>
    public readonly Signal<bool, string> _SocialLogInTried = new();

    public readonly GWData _GwData = new();

    private readonly SignInNotices notices = new();
    private bool hadPlayer;

    /// <summary>No answer came that would have told what the player has now, or that the server has paid him a prize.</summary>
    private bool isCountOwed;

    /// <summary>Tells what holds the sign-in up.</summary>
    private Action? notice;

    /// <summary>The guest's id.</summary>
    public static string DeviceId => PlayerPrefsPlus.GetString("UDID") is { Length: > 0 } stored ? stored : GWManager.GetDeviceUniqueID();

    /// <summary>Empty for a guest.</summary>
    public static string ClubAccountId => PlayerPrefsPlus.GetString(ClubAccountKey);

    /// <summary>What events have brought him.</summary>
    public AutomaticRewardHandler mAutomaticRewardHandler { get; private set; } = null!;

    /// <summary>Who signs in or has signed in; nobody when the game runs offline.</summary>
    public GWUser? _CurrUser { get; private set; }

    public bool _IsLoggedIn { get; private set; }

    /// <summary>The attempt to sign in has ended, one way or the other.</summary>
    public bool _LoginResultReceived { get; private set; }

    /// <summary>Why he isn't signed in.</summary>
    public GWException? Failure { get; private set; }

    /// <summary>The server itself failed, not the way to it.</summary>
    public bool HasServerError => Failure is { err_code: not GWException.NoNetworkCode };

    public string nimboPlayerID => _IsLoggedIn ? GWUser.GetNimboPlayerId() : GWUser.NoPlayerId;

    /// <summary>A sign-in is under way.</summary>
    public bool isBusy { get; private set; }

    /// <summary>May be shown and sent. The id of the device may not: a guest signs in with it.</summary>
    public static string GetLoggedInModeId() => ClubAccountId.Length > 0 ? $"FID: {ClubAccountId}" : $"UID: {GWUser.GetNimboPlayerId()}";

    public static void ProfileFind(string mode, string id, string? tag) => GWUser.ProfileFind(id, mode, tag);

    public static void EmailUs() => SupportMail.Open(GetLoggedInModeId());

    public void TryGuestLogin()
    {
        PlayerPrefsPlus.SetString("UDID", DeviceId);
        Login(new(GuestMode, DeviceId));
    }

    /// <summary>Without a club account he is a guest.</summary>
    public void TryClubAccountLogin()
    {
        if (ClubAccountId.Length == 0)
            TryGuestLogin();
        else if (GWUser.GetNimboPlayerId() == GWUser.NoPlayerId)
            ProfileFind(ClubMode, ClubAccountId, LookUpTag);
        else
            Login(new(ClubMode, ClubAccountId));
    }

    protected override void Created()
    {
        base.Created();
        mAutomaticRewardHandler = Object.AddComponent<AutomaticRewardHandler>();
        Hub.OnLoginSucceeded.Add(Succeeded);
        Hub.OnLoginFailed.Add(Failed);
        Hub.OnProfileFind.Add(Found);
        Hub.OnProfileFindFailed.Add(NotFound);
        Hub.OnProfileCreated.Add(Registered);
        InternetReachabilityVerifier.Instance.statusChangedDelegate.Add(ReachabilityChanged);
        Backend.Events.Wallet.OnWalletUpdateFailed.Add(NotCounted);
        Backend.Events.Inventory.OnUserInventoryListFailed.Add(NotCounted);
        Backend.Events.Notifications.OnNotificationReqFailed.Add(NotCounted);
        hadPlayer = GWUser.GetNimboPlayerId() != GWUser.NoPlayerId;
        TryClubAccountLogin();
    }

    private void Login(GWUser user)
    {
        if (isBusy || _IsLoggedIn)
            return;
        (_CurrUser, isBusy) = (user, true);
        user.Login(GWUser.GetNimboPlayerId(), LoginTag);
    }

    private void NotCounted(GWException error, string? tag) => isCountOwed = true;

    // A sign-in that fails on the server's side has dialogs of its own.
    private void ReachabilityChanged(InternetReachabilityVerifier.Status status)
    {
        if (status == InternetReachabilityVerifier.Status.NetVerified && isCountOwed)
        {
            isCountOwed = false;
            GWManager.User?.wallet.Refresh(null);
            GWManager.User?.inventory.Refresh(null);
        }
        if (status == InternetReachabilityVerifier.Status.Offline || (status == InternetReachabilityVerifier.Status.Error && _IsLoggedIn))
            notices.TellOfOffline();
    }

    private void Registered(GWUser user, string? tag)
    {
        if (hadPlayer && user == _CurrUser)
            SignInNotices.TellOfNewAccount();
    }

    private void Found(string id, string mode, string playerId, string? tag)
    {
        if (tag != LookUpTag)
            return;
        if (playerId.Length == 0)
        {
            FallBackToGuest();
            return;
        }
        var user = new GWUser(ClubMode, id);
        user.SetNimboPlayerId(playerId);
        Login(user);
    }

    // Only the server's own word takes the account from this machine; a lost connection doesn't.
    private void NotFound(GWException error, string? tag)
    {
        if (tag == LookUpTag && error.IsFinal)
            FallBackToGuest();
        else if (tag == LookUpTag)
            Failed(error, LoginTag);
    }

    private void FallBackToGuest()
    {
        SignInNotices.TellOfLostMember();
        PlayerPrefsPlus.DeleteKey(ClubAccountKey);
        ClubAccountWrapper.Instance.Forget();
        Preferences.Store.Delete(PlayerPrefsPlus.AccountKey);
        Preferences.Store.Delete(GWUser.KEY_NIMBO_ID);
        TryGuestLogin();
    }

    private void Succeeded(GWUser user, string? tag)
    {
        if (tag != LoginTag)
            return;
        if (!user.attribs.ContainsKey(ProfileAttributes.Timestamp))
            user.SetAttribute(ProfileAttributes.Timestamp, "");
        (notice, _IsLoggedIn) = (null, true);
        End();
    }

    /// <summary>A scene that comes in closes whatever dialog is open; what holds the sign-in up is told again.</summary>
    public void TellAgain() => notice?.Invoke();

    private void Tell(Action told)
    {
        notice = told;
        told();
    }

    private void Failed(GWException error, string? tag)
    {
        if (tag != LoginTag)
            return;
        (_CurrUser, isBusy, notice) = (null, false, null);
        if (error.IsMaintenance)
        {
            Tell(() => SignInNotices.ShowMaintenance(retry: TryClubAccountLogin));
            return;
        }
        if (error.IsFinal && ClubAccountId.Length > 0)
        {
            FallBackToGuest();
            return;
        }
        if (error.err_code == GWException.BannedCode)
        {
            ProfileManager.Instance.pIsUserBlock = true;
            Tell(SignInNotices.ShowBan);
        }
        Failure = error;
        End();
    }

    private void End()
    {
        (isBusy, _LoginResultReceived) = (false, true);
        SignInEnded.Raise();
    }
}
