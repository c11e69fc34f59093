using System.Text.Json.Nodes;

namespace Game.Backend;

/// <summary>What a developer can do to the game's own server. It remembers them, so they can be seen at the next start. Any other server refuses.</summary>
public static class ServerSwitches
{
    /// <param name="seconds">So much further; 0 puts it right again.</param>
    public static void MoveClock(int seconds, Action<GWException?>? done = null) => Set("clock", seconds, failure =>
    {
        Timer.GetCurrentTime();
        done?.Invoke(failure);
    });

    public static void SetMaintenance(bool isOn, Action<GWException?>? done = null) => Set("maintenance", isOn ? 1 : 0, done);

    /// <summary>Of the player of this machine.</summary>
    public static void SetBan(bool isOn, Action<GWException?>? done = null) => Set("ban", isOn ? 1 : 0, done);

    private static void Set(string name, int value, Action<GWException?>? done) =>
        new BaseRequest(Endpoints.Switch, null, name) { Body = new JsonObject { ["value"] = value, ["player"] = GWUser.GetNimboPlayerId() } }
            .Execute(_ => done?.Invoke(null), (error, _) => done?.Invoke(error));
}
