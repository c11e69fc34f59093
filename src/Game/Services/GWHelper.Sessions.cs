/*
 * Creates, closes and plays match sessions on behalf of the signed-in player, whom the GWSession
 * calls need as an argument. Without one, creating, posting and closing a single session do
 * nothing, and no failure is reported to the caller.
 */
using Game.Backend;
using Game.Backend.Sessions;

namespace Game.Services;

/// <content>Matches in turns, for the signed-in player.</content>
public sealed partial class GWHelper
{
    public void CreateSession(string? leagueId, string? tag) => CreateSession(null, turnBase: false, autoSwitchTurn: false, leagueId, tag);

    /// <param name="turnBase">Nobody waits for the other here: this and the next are never used.</param>
    public void CreateSession(IReadOnlyDictionary<string, string>? attributes, bool turnBase, bool autoSwitchTurn, string? leagueId, string? tag)
    {
        if (Player is { } player)
            GWSession.Create(player, attributes, turn_based: false, auto_switch_turn: false, leagueId, tag);
    }

    public void CloseSession(GWSession session, string? tag)
    {
        if (Player is { } player)
            session.Close(player, tag);
    }

    public void CloseAllActiveSessions(GWUser user)
    {
        // Works on a copy of the list, since closing a session may change active_sessions during
        // the loop. The sessions are those of the given user, signed in or not.
        foreach (var session in user.active_sessions.Values.ToList())
            session.Close(user);
    }

    /// <summary>
    /// Empty, not null, when nobody is signed in.
    /// </summary>
    public IReadOnlyDictionary<string, GWSession> GetActiveSesions() => Player?.active_sessions ?? [];

    public void PostAction(
        GWSession session, string action, IReadOnlyDictionary<string, string>? customData, double score, string? result, bool switchTurn, bool sendNotification, string? tag)
    {
        if (Player is { } player)
            session.PostAction(player, action, customData, score, result, switchTurn, sendNotification, tag);
    }
}
