/*
 * Announces the results of a search for opponents and of a random pick; the search hands over two
 * lists, the random one a single list of players.
 */
using Game.Backend.Social;

namespace Game.Backend.Events;

public static class Lobby
{
    /// <summary>Players, and friends among them.</summary>
    public static readonly Signal<List<GWUser>, List<GWFriend>, string?> OnOppnsFound = new();
    public static readonly Signal<GWException, string?> OnOppnSearchFailed = new();
    public static readonly Signal<List<GWUser>, string?> OnRandomOppnsFound = new();
    public static readonly Signal<GWException, string?> OnRandomOppnSearchFailed = new();
}
