/*
 * Holds the pair of signals that tell whether the app's configuration was fetched.
 */
using Game.Backend.AppConfig;

namespace Game.Backend.Events;

public static class AppConfig
{
    public static readonly Signal<GWAppConfig, string?> OnAppConfigFetched = new();
    public static readonly Signal<GWException, string?> OnAppConfigFetchFailed = new();
}
