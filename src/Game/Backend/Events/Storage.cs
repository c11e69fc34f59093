namespace Game.Backend.Events;

/// <summary>The text after the user is the version that was asked for.</summary>
public static class Storage
{
    public static readonly Signal<GWUser, string, GWAppState, string?> OnStateRetrieved = new();
    public static readonly Signal<GWException, string?> OnStateRetrievalFailed = new();
    public static readonly Signal<GWUser, string, GWAppState, string?> OnStateUpdated = new();
    public static readonly Signal<GWException, string?> OnStateUpdateFailed = new();

    /// <summary>What was written has been left out, as another machine had written since: this is what stands.</summary>
    public static readonly Signal<GWUser, GWAppStateEntry> OnStateOvertaken = new();

    public static readonly Signal<GWUser, string, List<string>, string?> OnStateKeysRetrieved = new();
    public static readonly Signal<GWException, string?> OnStateKeyRetrievalFailed = new();
}
