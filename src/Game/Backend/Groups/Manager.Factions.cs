/*
 * Offers the requests about factions, nearly all of them handed to one shared GroupModule. Joining
 * has an operation of its own, since GroupModule covers leaving but not joining. Callers hear of
 * success through the Done signals.
 */
using Game.Backend.ActivityFeed;
using static Game.Backend.Endpoint;
using Attributes = System.Collections.Generic.IReadOnlyDictionary<string, object?>;

namespace Game.Backend.Groups;

/// <content>Factions.</content>
public static partial class Manager
{
    internal static readonly GroupModule<GWFaction> Factions = new("groups/faction/", "faction");
    internal static readonly Operation<Signal<GWUser, GWFaction, string?>> JoiningFaction = new(Post("groups/faction/{0}/user/{1}/{2}/join"));

    public static void ListFactions(string? TAG = null) => Factions.List(TAG);

    /// <summary>In this one path the id has hyphens.</summary>
    public static void GetFactionDetails(GWFaction faction, string? TAG = null) => Factions.FetchDetails(faction, faction.id.ToString(), TAG);

    /// <summary>
    /// The record is new and reaches the caller only by the signal; an empty or malformed id throws
    /// before anything is sent.
    /// </summary>
    public static void GetFactionDetails(string faction_id, string? TAG = null) => GetFactionDetails(new GWFaction(faction_id), TAG);

    /// <summary>
    /// The reply's content is not read, so the faction's record stays as it was and the signal only
    /// tells that the request succeeded.
    /// </summary>
    public static void JoinFaction(GWFaction faction, GWUser user, string? TAG = null) =>
        JoiningFaction.Row.Ask(TAG, faction, user).Execute(_ => JoiningFaction.Done.Raise(user, faction, TAG));

    public static void LeaveFaction(GWFaction faction, GWUser user, string? TAG = null) => Factions.Leave(faction, user, TAG);

    /// <summary>
    /// Offers no start in time: since is fixed at 0, which GroupModule leaves out of the request.
    /// </summary>
    public static void FetchFactionActivities(GWFaction faction, uint start = 0, uint limit = 100, string? TAG = null) =>
        Factions.FetchActivities(faction, since: 0, start, limit, TAG);

    public static void PostFactionActivity(
        GWFaction faction, GWUser user, string activity_type, GWActivityRecord.Scopes[]? scopes = null, Attributes? extra_data = null, string? TAG = null) =>
        Factions.PostActivity(faction, user, activity_type, scopes, extra_data, TAG);

    public static void PostFactionMessage(GWFaction faction, GWUser user, Attributes msg, string? TAG = null) => Factions.PostMessage(faction, user, msg, TAG);
}
