using Framework;

namespace Game.Services;

/// <summary>What the game would tell its makers. Nobody collects it, so it goes to the log.</summary>
public static partial class AnalyticsEvent
{
    public static void PlayerOutEvent(string ballName, string outType) => Log.Info($"Player_out {ballName} {outType}");
}
