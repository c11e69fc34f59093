using Framework;
using Framework.Tasks;
using Game.Services;

namespace Game.Data;

/// <summary>
/// The player, and the match he has chosen to play. One sits in the game from start to end; while nobody is
/// signed in, what it keeps on this machine works all the same.
/// </summary>
public sealed partial class ProfileManager : Component
{
    // A sign-in that gives no answer must not hold up the game.
    private const float LongestSignIn = 20;
    private const float LongestLoading = 40;

    /// <summary>The account is banned.</summary>
    public bool pIsUserBlock;

    /// <summary>Nothing while offline.</summary>
    public UserProfile? mUserProfile;

    /// <summary>The sign-in has ended, with or without a player.</summary>
    public bool mIsInitUserProfileResult;

    /// <summary>Every part of the signed-in player's profile has arrived.</summary>
    public bool mIsFullUserProfileInitialized;
    public bool isGameOffline;
    public bool isServerErrorOffline;

    public static ProfileManager Instance { get; private set; } = null!;

    public bool IsGameOffline => isGameOffline;

    // Energy and offers can't be worked out before the server's time is known.
    private bool HasEverythingArrived => mUserProfile is { Initialized: true } && GlobalTimer.Instance.Ready;

    public bool IsInitizlized() => mIsFullUserProfileInitialized;

    /// <summary>Takes the player whom the gateway has signed in, or goes on without one.</summary>
    public void InitUserProfile()
    {
        isGameOffline = !GWHelper.Instance.IsLoggedIn;
        mUserProfile = isGameOffline ? null : Object.AddComponent<UserProfile>();
        mIsInitUserProfileResult = true;
    }

    protected override void Created()
    {
        Instance = this;
        StartTask(SignIn());
    }

    // After a restart the next player's profile comes to the same object.
    protected override void Destroyed() => mUserProfile?.Destroy();

    // Only the gateway's own result counts: other requests may fail before it without ending the sign-in.
    private IEnumerator<Wait> SignIn()
    {
        var latest = Clocks.Screen.Now + LongestSignIn;
        yield return Wait.For(() => GWHelper.Instance._LoginResultReceived || Clocks.Screen.Now > latest);
        isServerErrorOffline = GWHelper.Instance.HasServerError;
        InitUserProfile();
        if (mUserProfile is not { } profile)
            yield break;

        latest = Clocks.Screen.Now + LongestLoading;
        yield return Wait.For(() => HasEverythingArrived || Clocks.Screen.Now > latest);
        mIsFullUserProfileInitialized = HasEverythingArrived;
        if (mIsFullUserProfileInitialized)
            yield break;
        Log.Warning("The player's profile doesn't arrive, so the game goes on offline.");
        profile.Destroy();
        mUserProfile = null;
        isGameOffline = true;
    }

    private string Attribute(string name) => mUserProfile?.ProfilData.GetAttrib(name) ?? "";
}
