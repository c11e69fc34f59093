/*
 * Gives listeners the signals of faction requests, as properties that store nothing and hand out
 * the Done or Failed signal of an operation. These come from Factions, except for joining. The
 * success signals end with the tag, and the failure signals share one type.
 */
using Game.Backend.ActivityFeed;
using Game.Backend.Groups;
using static Game.Backend.Groups.Manager;

namespace Game.Backend.Events.Groups;

public static class Faction
{
    public static Signal<List<GWFaction>, string?> OnFactionListRetrieved => Factions.Listing.Done;
    public static Signal<GWException, string?> OnFactionListFailed => Factions.Listing.Failed;
    public static Signal<GWFaction, string?> OnFactionDetailsRetrieved => Factions.Details.Done;
    public static Signal<GWException, string?> OnFactionDetailsFailed => Factions.Details.Failed;
    /// <summary>
    /// Joining has its own operation, JoiningFaction, instead of one in Factions. Its success
    /// signal has one string, the tag, where a clan's has two, so a handler takes three arguments
    /// rather than four.
    /// </summary>
    public static Signal<GWUser, GWFaction, string?> OnFactionJoined => JoiningFaction.Done;
    public static Signal<GWException, string?> OnFactionJoinFailed => JoiningFaction.Failed;
    public static Signal<GWUser, GWFaction, string?> OnFactionLeft => Factions.Leaving.Done;
    public static Signal<GWException, string?> OnFactionLeaveFailed => Factions.Leaving.Failed;
    public static Signal<GWUser, GWFaction, string?> OnFactionMsgPosted => Factions.Message.Done;
    public static Signal<GWException, string?> OnFactionMsgPostFailed => Factions.Message.Failed;
    public static Signal<GWFaction, List<GWActivityRecord>, string?> OnFactionActivityFeedRetrieved => Factions.Feed.Done;
    public static Signal<GWException, string?> OnFactionActivityFeedFailed => Factions.Feed.Failed;
    public static Signal<GWUser, GWFaction, string?> OnFactionActivityPosted => Factions.Activity.Done;
    public static Signal<GWException, string?> OnFactionActivityPostFailed => Factions.Activity.Failed;
}
