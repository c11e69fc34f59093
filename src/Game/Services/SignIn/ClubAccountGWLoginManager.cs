using Game.App.Screens;
using Game.Backend;
using Wire;
using Hub = Game.Backend.Events.UserProfile;

namespace Game.Services;

/// <summary>
/// Decides who plays after a sign-in or a sign-out: a new club account takes over the profile of this machine if that is his
/// who signs in, one that has a profile brings it along. Nothing is changed before the server has answered.
/// </summary>
public sealed class ClubAccountGWLoginManager : PlayerSingleton<ClubAccountGWLoginManager>
{
    /// <summary>Another player is stored as the one of this machine: the game has to begin anew.</summary>
    public static readonly Signal OnRestartAsked = new();

    private const string AccountTag = "check_fb";
    private const string GuestTag = "check_guest_fb";
    private const string LinkAttribute = "fbid";

    /// <summary>Is called when a sign-in or sign-out has ended without a restart, well or badly.</summary>
    public Action? fbButtonEnableCallBack;

    /// <summary>The player here, who stays when the club account is signed out.</summary>
    public static bool IsGuestOfThisComputer => Preferences.Store.Get(PlayerPrefsPlus.AccountKey, "").Length == 0;

    /// <summary>The player here has an account for good: another one begins a new player.</summary>
    public static bool IsLinked => LinkedAccount.Length > 0;

    private static string LinkedAccount => GWManager.User?.attribs.GetValueOrDefault(LinkAttribute) ?? "";

    private static ClubAccountWrapper Account => ClubAccountWrapper.Instance;

    public void FBBtnEnable(Action callback) => fbButtonEnableCallBack = callback;

    public void OnFBLoginSuccess()
    {
        if (IsLinked && LinkedAccount == Account.userId)
            Connected(needsRestart: false, takesName: false);
        else
            LookUp(GWHelper.ClubMode, Account.userId, AccountTag);
    }

    public void OnFBLoginError() => TellScreen();

    public void DoLogOut() => LookUp(GWHelper.GuestMode, GWHelper.DeviceId, GuestTag);

    public void RestartGame() => OnRestartAsked.Raise();

    /// <summary>Removes from this machine what belonged to a deleted player, and nothing of the others. The guest plays next.</summary>
    internal static void ForgetDeleted(string playerId)
    {
        Account.Forget();
        ObjectExtension.DestroyAllSavedObjects();
        FileOperations.DeleteRecords();
        Preferences.Store.DeleteWhere(key => WriteJournal.IsKeyOf(playerId, key) ?? PlayerPrefsPlus.IsOfAccount(key));
        PlayerPrefsPlus.DeleteKey(GWHelper.ClubAccountKey);
        Seat(playerId: "", suffix: "");
    }

    protected override void Created()
    {
        base.Created();
        Hub.OnProfileFind.Add(OnProfileFind);
        Hub.OnProfileFindFailed.Add(OnProfileFindFailed);
        Hub.OnProfileCreated.Add(OnProfileCreated);
        Hub.OnProfileCreationFailed.Add(OnProfileFindFailed);
    }

    /// <param name="playerId">Empty for one who is still to be registered.</param>
    /// <param name="suffix">Keeps his preferences apart from the others'.</param>
    private static void Seat(string playerId, string suffix)
    {
        // What goes with the last player saves itself as it goes, and must do so under his name.
        ObjectExtension.DestroyAllSavedObjects();
        Preferences.Store.Set(GWUser.KEY_NIMBO_ID, playerId.Length > 0 ? playerId : GWUser.NoPlayerId);
        PlayerPrefsPlus.UseAccount(suffix);
    }

    // Who leaves may go on at another computer: first the server gets all that he has here.
    private void LookUp(string mode, string id, string tag)
    {
        if (ProfileManager.Instance.mUserProfile is not { } leaving)
        {
            GWHelper.ProfileFind(mode, id, tag);
            return;
        }
        leaving.SaveAll();
        leaving.pUser.Writes.Ask(new(Endpoints.CurrentTime, null), _ => GWHelper.ProfileFind(mode, id, tag), (error, _) => OnProfileFindFailed(error, tag));
    }

    private void OnProfileFind(string id, string mode, string playerId, string? tag)
    {
        if (tag == GuestTag)
        {
            Disconnect(playerId);
        }
        else if (tag == AccountTag && playerId.Length > 0)
        {
            Play(playerId, isNew: false);
        }
        else if (tag == AccountTag && World.Current.Scenes.FindFirst<LoginPopup>() != null)
        {
            // He has only just begun, and nobody else has played here.
            LinkGuest();
        }
        else if (tag == AccountTag)
        {
            AskWhoseGameItIs();
        }
    }

    // Who shares a computer isn't to take the guest's game with him unasked, nor to delete it later with his own account.
    private static void AskWhoseGameItIs()
    {
        var guest = ProfileManager.Instance;
        Dialogs.Ask(
            "KEY_CLUB_WHOSE_GAME_TITLE",
            new("KEY_CLUB_WHOSE_GAME_INFO", guest.GetUserName(), guest.GetUserLevel()),
            ("KEY_YES", Instance.LinkGuest),
            ("KEY_NO", static () => GWUser.Create(GWHelper.ClubMode, Account.userId, attributes: null, AccountTag)),
            suggested: 1, backKey: BackKey.IsRefused);
    }

    private void LinkGuest()
    {
        var isNameless = string.IsNullOrEmpty(ProfileManager.Instance.GetDisplayName());
        GWHelper.Instance.AddOrUpdateAttribs(LinkAttribute, Account.userId);
        GWHelper.Instance.SyncAttribs("fb_id_update");

        // A profile without a name has taken that of the account.
        GWHelper.Instance.ReFetchProfile("fb_id_update");
        Connected(needsRestart: false, takesName: isNameless);
    }

    private void OnProfileCreated(GWUser player, string? tag)
    {
        if (tag == AccountTag)
            Play(player.attribs["id"], isNew: true);
    }

    private void Play(string playerId, bool isNew)
    {
        Seat(playerId, suffix: Account.userId);
        Connected(needsRestart: true, takesName: isNew);
    }

    private void OnProfileFindFailed(GWException error, string? tag)
    {
        if (tag is not (AccountTag or GuestTag))
            return;
        if (tag == AccountTag)
            Account.Forget();
        Notices.NoInternet();
        TellScreen();
    }

    /// <param name="takesName">The player has had none, and goes by that of the account.</param>
    private void Connected(bool needsRestart, bool takesName)
    {
        PlayerPrefsPlus.SetString(GWHelper.ClubAccountKey, Account.userId);
        PlayerPrefsPlus.SetBool(ClubAccountWrapper.StatusKey, true);
        AnalyticsEvent.FBLoginEvent("Sync_Successful");
        var name = PlainLetters.NameFrom(Account.userFullName);
        End(I2Utility.Format(takesName && name.Length > 0 && name != Account.userFullName ? "KEY_CLUB_CONNECTED_AS" : "KEY_FB_CONNECTED_MESSAGE", name), needsRestart);
    }

    private void Disconnect(string guest)
    {
        var needsRestart = guest != GWUser.GetNimboPlayerId();
        Account.FBLogOut();
        if (needsRestart)
            Seat(guest, suffix: "");
        PlayerPrefsPlus.DeleteKey(GWHelper.ClubAccountKey);
        End(I2Utility.GetTermValue("KEY_FB_DISCONNECTED_MESSAGE"), needsRestart);
    }

    // A toast, because it outlasts the change of scene.
    private void End(string message, bool needsRestart)
    {
        ShowToast.Instance.ShowToastOnUiThread(message);
        if (needsRestart)
            RestartGame();
        else
            TellScreen();
    }

    private void TellScreen()
    {
        if (fbButtonEnableCallBack is { Target: not Component { IsAlive: false } } tell)
            tell();
    }
}
