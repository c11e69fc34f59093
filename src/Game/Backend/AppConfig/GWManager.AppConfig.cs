/*
 * Fetches the whole configuration or a single key of it; both ways end in Fetch, which raises the
 * same event with a dictionary.
 */
using static Game.Backend.Endpoint;
using Hub = Game.Backend.Events.AppConfig;

namespace Game.Backend;

/// <content>The values by which the game is tuned from afar, as they stand at the server.</content>
public sealed partial class GWManager
{
    public static void FetchAppConfig(string? TAG = null) => Fetch(ConfigRows.All.Ask(TAG));

    /// <summary>
    /// Chosen when two arguments are given; a lone string goes to the other overload and is taken
    /// as the tag.
    /// </summary>
    public static void FetchAppConfig(string? key, string? TAG)
    {
        ModuleRequest.Need(key, "config key cannot be empty");
        Fetch(ConfigRows.One.Ask(TAG, key!));
    }

    /// <summary>
    /// A cfg_key may occur once in a reply, since ToDictionary throws on a repeated one.
    /// </summary>
    private static void Fetch(BaseRequest request) => request.Execute(data =>
        Hub.OnAppConfigFetched.Raise(
            new((data?["configs"]).Elements().ToDictionary(static entry => entry.Need("cfg_key").Text(), static entry => entry.NeedOrNull("cfg_data"))),
            request.TAG));

    private static class ConfigRows
    {
        public static readonly Endpoint All = Get("config", Hub.OnAppConfigFetchFailed);
        public static readonly Endpoint One = Get("config/{0}", Hub.OnAppConfigFetchFailed);
    }
}
