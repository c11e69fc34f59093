using System.Text.Json.Nodes;

namespace Game.Backend.Social;

public enum GWFriendStatus
{
    REGISTERED,
    UNREGISTERED,
}

/// <summary>A friend, as a list tells of him.</summary>
/// <param name="mode">How he signs in, or the service that knows him.</param>
/// <param name="user">None unless the list told his attributes.</param>
/// <param name="src">That service, if it is one.</param>
public sealed record GWFriend(string mode, string? id, GWFriendStatus status, GWUser? user, string? src)
{
    private const string Picture = "picture_url";

    private static readonly string[] Services = ["fb", "clubaccount", "google", "g+", "tw", "twitter"];
    private static readonly string[] NoAttributes = ["id", "mode", "status", "picture", "attribs", "profile_scores"];

    /// <summary>His picture's address, and whatever else stood there.</summary>
    public Dictionary<string, string> attrs { get; } = [];

    /// <param name="asker">Whose mode he has when he comes without one.</param>
    internal static GWFriend Read(JsonNode entry, GWUser asker)
    {
        var (src, id) = (entry["src"]?.Text(), entry["id"]?.Text());
        var mode = Services.Contains(src) ? src! : entry["mode"]?.Text() ?? asker.mode;
        var status = entry.Need("status").Text().Equals(nameof(GWFriendStatus.UNREGISTERED), StringComparison.OrdinalIgnoreCase);
        var user = entry["attribs"] is { } attributes ? UserReader.Describe(new(mode, id ?? ""), attributes) : null;
        if (entry["profile_scores"] is { } scores)
            user?.profile_scores.set(scores);
        var friend = new GWFriend(mode, id, status ? GWFriendStatus.UNREGISTERED : GWFriendStatus.REGISTERED, user, src);
        friend.attrs[Picture] = entry.Need("picture").Need("data").NeedTextOrNull("url") ?? "";
        foreach (var (name, value) in entry.Members().Where(static member => !NoAttributes.Contains(member.Key)))
            friend.attrs[name] = value.Text();
        return friend;
    }
}

/// <param name="expiry">None when it stays until it is answered.</param>
public readonly record struct GWFriendRequest(string req_id, GWUser? sender, DateTime? expiry = null)
{
    internal static GWFriendRequest Read(JsonNode request) =>
        new(request.Need("id").Text(), request["sender"] is { } sender ? UserReader.WithIdentity(sender) : null, request["expiry"].Date());
}
