/*
 * Gives the game an entry for unfriending and for finding opponents, and hands the arguments on
 * unchanged to Social.Manager and Lobby.Manager. Nothing is returned; for Unfriend the outcome
 * comes as an event that carries the TAG.
 */
using Game.Backend.Lobby;

namespace Game.Backend;

/// <content>Friends and opponents.</content>
public sealed partial class GWManager
{
    public static void Unfriend(GWUser actor, GWUser friend, bool confirm = false, string? TAG = null)
    {
        // Checks the friend before a request is built, because Social.Manager.Unfriend makes no
        // such call itself.
        ModuleRequest.NeedLogin(friend, "Friend's");
        Social.Manager.Unfriend(actor, friend, confirm, TAG);
    }

    public static void FindOpponents(GWUser user, LobbyFilter filter = LobbyFilter.LEVEL, float delta = 3, int start = 0, int limit = 10, string? TAG = null) =>
        Lobby.Manager.FindOpponents(user, filter, delta, start, limit, TAG);

    public static void FindRandomOpponents(
        GWUser user, LobbyFilter filter = LobbyFilter.LEVEL, float delta = 3, float epsilon = 5, int limit = 5, bool exclude_friends = false, bool online_only = false,
        IReadOnlyDictionary<string, string>? custom_queries = null, string? TAG = null) =>
        Lobby.Manager.FindRandomOpponents(user, filter, delta, epsilon, limit, exclude_friends, online_only, custom_queries, TAG);
}
