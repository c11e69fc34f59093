using Game.Backend.Groups;

namespace Game.Backend.Events.Groups;

public static class Lock
{
    /// <summary>With the times of the lock, in seconds since 1970.</summary>
    public static readonly Signal<GWUserGroup, GWUser, Dictionary<string, long>, string?> OnGroupLockSuccess = new();
    public static readonly Signal<GWException, string?> OnGroupLockFailed = new();
    public static readonly Signal<GWUserGroup, GWUser, string?> OnGroupUnlockSuccess = new();
    public static readonly Signal<GWException, string?> OnGroupUnlockFailed = new();
}
