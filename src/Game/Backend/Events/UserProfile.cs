namespace Game.Backend.Events;

public static class UserProfile
{
    public static readonly Signal<GWUser, string?> OnProfileCreated = new();
    public static readonly Signal<GWException, string?> OnProfileCreationFailed = new();

    /// <summary>The id that was looked for, its mode, the player id (empty when there is none) and the tag.</summary>
    public static readonly Signal<string, string, string, string?> OnProfileFind = new();
    public static readonly Signal<GWException, string?> OnProfileFindFailed = new();
    public static readonly Signal<GWUser, string?> OnLoginSucceeded = new();

    /// <summary>Whichever step of it failed: registration, login or profile.</summary>
    public static readonly Signal<GWException, string?> OnLoginFailed = new();
    public static readonly Signal<GWUser, string?> OnLogoutSucceeded = new();
    public static readonly Signal<GWException, string?> OnLogoutFailed = new();
    public static readonly Signal<GWUser, string?> OnProfileRetrieved = new();
    public static readonly Signal<GWException, string?> OnProfileRetrievalFailed = new();
    public static readonly Signal<GWUser, string?> OnProfileUpdated = new();
    public static readonly Signal<GWException, string?> OnProfileUpdateFailed = new();
    public static readonly Signal<List<GWUser>, string?> OnProfileSearchCompleted = new();
    public static readonly Signal<GWException, string?> OnProfileSearchFailed = new();

    /// <summary>The number is where the next page starts; 0 when there is none.</summary>
    public static readonly Signal<GWUser, List<GWHistoryRecord>, long, string?> OnHistoryRetrieved = new();
    public static readonly Signal<GWException, string?> OnHistoryRequestFailed = new();
}
