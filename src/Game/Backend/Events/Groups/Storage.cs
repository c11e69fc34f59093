using Game.Backend.Groups;

namespace Game.Backend.Events.Groups;

/// <summary>The text after the group is the version that was asked for; of the keys, the one that the server named.</summary>
public static class Storage
{
    public static readonly Signal<GWUserGroup, string, GWGroupState, string?> OnGroupStateRetrieved = new();
    public static readonly Signal<GWException, string?> OnGroupStateRetrievalFailed = new();
    public static readonly Signal<GWUserGroup, string, GWGroupState, string?> OnGroupStateUpdated = new();
    public static readonly Signal<GWException, string?> OnGroupStateUpdateFailed = new();
    public static readonly Signal<GWUserGroup, string, List<string>?, string?> OnGroupStateKeysRetrieved = new();
    public static readonly Signal<GWException, string?> OnGroupStateKeyRetrievalFailed = new();
}
