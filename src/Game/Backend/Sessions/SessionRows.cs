/*
 * Fixes the address and the failure signal of the requests about sessions. Post uses the path as
 * the log name too, and sets the V1 base address and envelope. A failed reply therefore needs no
 * handler from the caller: the one-argument Execute raises the signal that stands in the row.
 */
using static Game.Backend.Endpoint;
using Hub = Game.Backend.Events.Sessions;

namespace Game.Backend.Sessions;

internal static class SessionRows
{
    public static readonly Endpoint New = Post("session/{0}/{1}/new", Hub.OnNewSessionFailed);
    /// <summary>
    /// Wants three parts, in the order of the placeholders: string.Format throws when one is
    /// missing and silently drops one too many.
    /// </summary>
    public static readonly Endpoint Act = Post("session/{0}/{1}/{2}/action", Hub.OnUserActionFailed);
    public static readonly Endpoint Close = Post("session/{0}/{1}/{2}/delete", Hub.OnSessionCloseFailed);
    public static readonly Endpoint UpdateAttributes = Post("session/{0}/{1}/{2}/update", Hub.OnSessionAttribsUpdateFailed);
    public static readonly Endpoint Join = Post("session/{0}/{1}/{2}/join", Hub.OnSessionJoinFailed);
    public static readonly Endpoint Leave = Post("session/{0}/{1}/{2}/leave", Hub.OnSessionLeaveFailed);
    public static readonly Endpoint SwitchTurn = Post("session/{0}/{1}/{2}/switch_turn", Hub.OnSwitchTurnFailed);
    public static readonly Endpoint CloseSeveral = Post("session/{0}/{1}/bulk_delete", Hub.OnBulkSessionsCloseFailed);
    public static readonly Endpoint NewChallenge = Post("session/challenge/{0}/{1}/new", Hub.OnNewChallengeFailed);
    public static readonly Endpoint ReplyToChallenge = Post("session/challenge/{0}/{1}/{2}/reply", Hub.OnChallengeReplyFailed);
    public static readonly Endpoint NewCompleted = Post("session/{0}/{1}/new_completed", Hub.OnNewCompletedSessionFailed);
}
