using Game.Backend;
using Game.Services;

namespace Game.Data;

/// <summary>
/// The player, and the match he has chosen to play. One sits in the game from start to end; while nobody is
/// signed in, what it keeps on this machine works all the same.
/// </summary>
public sealed partial class ProfileManager : Component
{
    /// <summary>The account is banned.</summary>
    public bool pIsUserBlock;

    /// <summary>Nothing while offline.</summary>
    public UserProfile? mUserProfile;

    /// <summary>The sign-in has ended, with or without a player.</summary>
    public bool mIsInitUserProfileResult;

    /// <summary>Every part of the signed-in player's profile has arrived.</summary>
    public bool mIsFullUserProfileInitialized;

    /// <summary>
    /// At the start nobody could be signed in, and so it stays until the next one. Whether the server answers at the moment tells
    /// <see cref="InternetReachabilityVerifier.IsVerified"/>.
    /// </summary>
    public bool isGameOffline;

    /// <summary>The server has answered then, but with a fault or a refusal.</summary>
    public bool isServerErrorOffline;

    private static readonly PerWorld<ProfileManager> OfWorld = new();

    public static ProfileManager Instance => OfWorld.Value;

    public bool IsGameOffline => isGameOffline;

    public bool IsInitizlized() => mIsFullUserProfileInitialized;

    /// <summary>Takes the player whom the gateway has signed in, or goes on without one.</summary>
    public void InitUserProfile()
    {
        var gateway = GWHelper.Instance;
        mUserProfile?.UnRegisterUserProfileEvents();
        mUserProfile = gateway is { _IsLoggedIn: true, _CurrUser: { } user } ? CreateProfile(user) : null;
        isGameOffline = mUserProfile == null;
        isServerErrorOffline = isGameOffline && gateway.HasServerError;
        mIsFullUserProfileInitialized = !isGameOffline;
        mIsInitUserProfileResult = true;
        AnalyticsEvent.GameInstallEvent();
        AnalyticsEvent.GameLaunchEvent();
        AnalyticsEvent.DeviceDetails();
    }

    /// <summary>
    /// Gives a reward once in the life of the account. All that the action credits, spends, scores and saves is stored together
    /// with the mark or not at all, here and on the server; so is every preference that it sets.
    /// </summary>
    /// <param name="mark">Names this very reward, as in "season-3-match-12".</param>
    /// <returns>False when it was paid before, and offline: then the action isn't run.</returns>
    public bool PayOnce(string mark, Action pay)
    {
        if (mUserProfile is not { pUser: var user } || IsPaid(mark))
            return false;
        Together(() =>
        {
            pay();
            user.PaidMarks.Add(mark);
        });
        return true;
    }

    /// <summary>All that the action credits, spends, scores and saves is stored together or not at all.</summary>
    public void Together(Action book)
    {
        if (mUserProfile is not { pUser: var user } profile)
        {
            book();
            return;
        }
        user.Writes.Together(() =>
        {
            book();
            profile._UserData.CacheServerData();
            user.UpdateProfile(null);
        });
    }

    public bool IsPaid(string mark) => mUserProfile?.pUser.PaidMarks.Contains(mark) == true;

    protected override void Created()
    {
        OfWorld.Value = this;
        GWHelper.Instance.SignInEnded.Add(InitUserProfile);
        Backend.Events.Storage.OnStateOvertaken.Add(JoinLegendaryRecord);
        if (GWHelper.Instance._LoginResultReceived)
            InitUserProfile();
    }

    protected override void Destroyed() => mUserProfile?.UnRegisterUserProfileEvents();

    // Energy and offers can't be worked out before the server's time is known.
    private static UserProfile CreateProfile(GWUser user)
    {
        if (user.timeStamp >= 0)
            GlobalTimer.Instance.OnGetTimeSuccess(user.timeStamp);
        return new(user);
    }

    private string Attribute(string name) => mUserProfile?._ProfilData.GetAttrib(name) ?? "";
}
