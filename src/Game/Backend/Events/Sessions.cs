using Game.Backend.Sessions;

namespace Game.Backend.Events;

public static class Sessions
{
    public static readonly Signal<GWUser, string, GWSession, string?> OnNewSessionCreated = new();
    public static readonly Signal<GWException, string?> OnNewSessionFailed = new();
    public static readonly Signal<GWSession, string?> OnSessionAttribsUpdated = new();
    public static readonly Signal<GWException, string?> OnSessionAttribsUpdateFailed = new();
    public static readonly Signal<string?> OnSessionJoined = new();
    public static readonly Signal<GWException, string?> OnSessionJoinFailed = new();
    public static readonly Signal<string?> OnSessionLeft = new();
    public static readonly Signal<GWException, string?> OnSessionLeaveFailed = new();

    /// <summary>The action, who is next (none when the turn stays), and the data that went with it.</summary>
    public static readonly Signal<string, GWUser?, IReadOnlyDictionary<string, string>?, string?> OnUserActionSubmitted = new();
    public static readonly Signal<GWException, string?> OnUserActionFailed = new();
    public static readonly Signal<GWSession, GWUser, string?> OnSwitchTurnSuccess = new();
    public static readonly Signal<GWException, string?> OnSwitchTurnFailed = new();
    public static readonly Signal<GWSession, string?> OnSessionClosed = new();
    public static readonly Signal<GWException, string?> OnSessionCloseFailed = new();

    /// <summary>The ids of those that are closed, and why the others aren't.</summary>
    public static readonly Signal<List<string>, Dictionary<string, GWException>, string?> OnBulkSessionsClosed = new();
    public static readonly Signal<GWException, string?> OnBulkSessionsCloseFailed = new();
    public static readonly Signal<GWSession, GWUser, string?> OnNewChallengeSent = new();
    public static readonly Signal<GWException, string?> OnNewChallengeFailed = new();

    /// <summary>The text is the result for the one who replied.</summary>
    public static readonly Signal<GWSession, GWUser, string?, string?> OnChallengeReplied = new();
    public static readonly Signal<GWException, string?> OnChallengeReplyFailed = new();

    /// <summary>The result is the sender's; the flag says that it was a reply.</summary>
    public static readonly Signal<GWSession, GWUser, SessionResult, bool, string?> OnNewCompletedSessionSent = new();
    public static readonly Signal<GWException, string?> OnNewCompletedSessionFailed = new();
}
