/*
 * Asks the server for players comparable to a user and hands the answer to the events in Hub. Each
 * search starts from its endpoint row, which also names the failure event, adds the criteria as
 * fields and raises its success event from the reply. Nothing is compared or filtered here; the
 * criteria are only passed on.
 */
using Game.Backend.Social;
using static Game.Backend.Endpoint;
using Hub = Game.Backend.Events.Lobby;

namespace Game.Backend.Lobby;

/// <summary>By which of their scores players are compared.</summary>
public enum LobbyFilter
{
    /// <summary>
    /// The names go to the server in lower case, LEVEL as "level", so renaming one changes the
    /// request.
    /// </summary>
    LEVEL,
    RP,
    XP,
}

/// <summary>Looks for opponents who are about as good.</summary>
public static class Manager
{
    /// <summary>
    /// The reply to this one has two lists, "all" and "friends", and both must be there.
    /// </summary>
    private static readonly Endpoint Search = Get("lobby/{0}/{1}", Hub.OnOppnSearchFailed);
    /// <summary>
    /// The reply to this one has the single list "random".
    /// </summary>
    private static readonly Endpoint Draw = Get("lobby/{0}/{1}/random", Hub.OnRandomOppnSearchFailed);

    /// <param name="delta">By how much they may differ.</param>
    public static void FindOpponents(GWUser user, LobbyFilter filter = LobbyFilter.LEVEL, float delta = 3, int start = 0, int limit = 10, string? TAG = null) =>
        Search.Ask(TAG, user).AddField("compare", filter.ToString().ToLowerInvariant()).AddField("delta", delta).AddPage(start, limit).Execute(data =>
            Hub.OnOppnsFound.Raise(
                [.. data.Need("all").Need("data").Elements().Select(UserReader.Opponent)],
                [.. data.Need("friends").Need("data").Elements().Select(entry => GWFriend.Read(entry, user) with { user = null, src = null })],
                TAG));

    /// <summary>
    /// exclude_friends is always sent, as 1 or 0, while online_only goes through AddIfSet.
    /// </summary>
    public static void FindRandomOpponents(
        GWUser user, LobbyFilter filter = LobbyFilter.LEVEL, float delta = 3, float epsilon = 5, int limit = 5, bool exclude_friends = false, bool online_only = false,
        IReadOnlyDictionary<string, string>? custom_queries = null, string? TAG = null) =>
        Draw.Ask(TAG, user).AddField("compare", filter.ToString().ToLowerInvariant()).AddField("delta", delta).AddField("epsilon", epsilon).AddField("limit", limit)
            .AddField("exclude_friends", exclude_friends ? 1 : 0).AddIfSet("online_only", online_only).AddEach("", custom_queries)
            .Execute(data => Hub.OnRandomOppnsFound.Raise([.. data.Need("random").Need("data").Elements().Select(UserReader.Opponent)], TAG));
}
