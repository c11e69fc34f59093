/*
 * Passes listing, reading and writing of a group's stored texts on to GroupResources, adding only
 * default arguments. The methods of the same names on GWUserGroup come through here, and answers
 * arrive by events raised in GroupResources, not as return values.
 */
using Game.Backend.Groups;

namespace Game.Backend;

/// <content>Texts that a group keeps.</content>
public sealed partial class GWManager
{
    public static void ListGroupStateKeys(GWUserGroup group, string version = GWAppState.Latest, string? TAG = null) => GroupResources.ListKeys(group, version, TAG);

    public static void FetchGroupState(
        GWUserGroup group, GWUser? user = null, string version = GWAppState.Latest, IEnumerable<string>? keys = null, string? TAG = null) =>
        GroupResources.Fetch(group, user, version, keys, TAG);

    public static void UpdateGroupState(
        GWUserGroup group, GWUser? user, IReadOnlyDictionary<string, string> states, string version = GWAppState.Latest, string? TAG = null) =>
        GroupResources.Store(group, user, states, version, TAG);
}
