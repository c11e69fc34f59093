using Server.Accounts;

namespace Server.Social;

/// <summary>
/// The routes of what players have with each other. Only the game's own server has them: no screen uses them yet.
/// </summary>
internal static class Routes
{
    public static Route Get(string path, Func<Call, JsonNode?> handle) =>
        Guard(Route.Get(Route.V1 + path, Checked(handle)));

    public static Route Post(string path, Func<Call, JsonNode?> handle) =>
        Guard(Route.Post(Route.V1 + path, Checked(handle)));

    private static Route Guard(Route route) => route with { IsOnlyForOwner = true };

    // Whoever is named as the one who acts, in the path or among the fields, can only be the caller.
    private static Func<Call, JsonNode?> Checked(Func<Call, JsonNode?> handle) => call =>
    {
        (string, string)[] named =
        [
            (call.Part("mode"), call.Part("id")),
            (call.Field("mode"), call.Field("id")),
            (call.Field("sender:mode"), call.Field("sender:id")),
        ];
        foreach (var (mode, id) in named)
            if ((mode.Length > 0 || id.Length > 0) && !Players.IsCaller(call, mode, id))
                throw Refusal.NotYours();
        return handle(call);
    };
}
