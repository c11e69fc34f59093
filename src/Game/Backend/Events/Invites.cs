namespace Game.Backend.Events;

public static class Invites
{
    /// <summary>Who is newly invited, who was before, and who plays already: each by "mode" and "id".</summary>
    public static readonly Signal<List<Dictionary<string, string?>>, List<Dictionary<string, string?>>, List<Dictionary<string, string?>>, string?> OnInviteUsersSuccess = new();
    public static readonly Signal<GWException, string?> OnInviteUsersFailed = new();
    public static readonly Signal<GWUser, string, string?> OnInviteTrackbackSuccess = new();
    public static readonly Signal<GWException, string?> OnInviteTrackbackFailed = new();
}
