using Framework;

namespace Game.Services;

/// <summary>What the game would tell its makers. Nobody collects it, so it goes to the log.</summary>
public static partial class AnalyticsEvent
{
    /// <summary>The game was left on that screen.</summary>
    public static void OnAppKillEvent(string screenName) => Log.Info($"App_Kill {screenName}");

    public static void FBScreenEvents(string screen, string mode) => Log.Info($"Screen {screen} {mode}");

    public static void PracticeMatchStartEvent(string hand, string bowler, string region) => Log.Info($"Practice_start {hand} {bowler} {region}");

    public static void PlayerOutEvent(string ballName, string outType) => Log.Info($"Player_out {ballName} {outType}");
}
