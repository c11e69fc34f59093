/*
 * Sends invitations and reports whose invite brought a player in. Both methods check their
 * arguments first and throw at once, then build a request from an endpoint row; what the server
 * answers arrives later through the events in Hub, success from the callback here and failure
 * through the event named in the row. TAG goes along unchanged, so that a listener can match an
 * answer to its call.
 */
using System.Text.Json.Nodes;
using static Game.Backend.Endpoint;
using static Game.Backend.ModuleRequest;
using Hub = Game.Backend.Events.Invites;

namespace Game.Backend;

/// <content>Inviting people into the game, and telling who has invited oneself.</content>
public sealed partial class GWManager
{
    /// <param name="invitees">Each with what is known of him, a "mode" and an "id" at least.</param>
    public static void InviteUsers(GWUser inviter, IReadOnlyList<IReadOnlyDictionary<string, string>>? invitees, string? TAG = null)
    {
        NeedLogin(inviter, "inviter");
        // Null and an empty list both fail here, before a request is made.
        if (invitees is not { Count: > 0 })
            throw new ArgumentException("invitees list cannot be empty");
        InviteRows.Send.Ask(TAG, inviter).AddIfGiven("to", ListOf(invitees)).Execute(data =>
            Hub.OnInviteUsersSuccess.Raise(Read(data, "new_invites"), Read(data, "already_invited"), Read(data, "existing_users"), TAG));

        static List<Dictionary<string, string?>> Read(JsonNode? reply, string list) =>
        [
            .. (reply?[list]).Elements().Select(static entry => new Dictionary<string, string?> { ["mode"] = entry.NeedTextOrNull("mode"), ["id"] = entry.NeedTextOrNull("id") }),
        ];
    }

    public static void TrackInvite(GWUser user, string? tracking_code, string? TAG = null)
    {
        NeedLogin(user, "user");
        ModuleRequest.Need(tracking_code, "invite tracking code cannot be empty");
        // The reply isn't read: the event repeats the user and code that were passed in.
        InviteRows.Track.Ask(TAG, tracking_code!).AddUser(user).Execute(_ => Hub.OnInviteTrackbackSuccess.Raise(user, tracking_code!, TAG));
    }

    private static class InviteRows
    {
        /// <summary>
        /// The inviter given to Ask fills both slots; Track has one slot, for the code, and its
        /// user is added separately.
        /// </summary>
        public static readonly Endpoint Send = Post("invites/{0}/{1}/send", Hub.OnInviteUsersFailed);
        public static readonly Endpoint Track = Get("invites/trackback/{0}", Hub.OnInviteTrackbackFailed);
    }
}
