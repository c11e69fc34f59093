namespace Game.Backend.Events;

/// <summary>Failures that any request may meet. The failure event of its module follows, with the same tag.</summary>
public static class GWManager
{
    public static readonly Signal<GWException, string?> OnNetworkError = new();
    public static readonly Signal<GWException, string?> OnServerError = new();
    public static readonly Signal<GWException, string?> OnProfileLockedError = new();
    public static readonly Signal<GWException, string?> OnServerMaintenanceError = new();

    internal static Signal<GWException, string?>? For(GWException error) => error switch
    {
        { IsMaintenance: true } => OnServerMaintenanceError,
        { err_code: GWException.NoNetworkCode } => OnNetworkError,
        { err_code: GWException.ServerErrorCode } => OnServerError,
        { err_str: "E_PROFILE_LOCKED" } => OnProfileLockedError,
        _ => null,
    };
}
