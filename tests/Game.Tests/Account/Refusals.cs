namespace Game.Tests.Account;

internal static class Refusals
{
    /// <summary>The server answers with that status, in its envelope, and holds of him what it held before.</summary>
    public static void IsRefused(this Stranger player, int status, string method, string path, string body = "{}")
    {
        var before = player.Server.Profile(player.Token).ToJsonString();
        var (answered, reply) = player.Ask(method, path, body);
        Assert.True(answered == status, $"{method} {path} {body}: {answered} {reply}");
        Assert.True(reply["status"]!["code_str"] != null && reply.AsObject().ContainsKey("data"));
        Assert.Equal(before, player.Server.Profile(player.Token).ToJsonString());
    }
}
