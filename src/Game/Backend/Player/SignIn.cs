/*
 * Runs one sign-in as a chain of callbacks. Begin goes to Register when no player id is stored and
 * otherwise to Login; Registered stores the id it gets and goes on to Login, and a successful
 * login leads to FetchProfile. Only when the profile has been read does the user become the
 * manager's current one. A failed login may lead back to Register, but hasRegistered allows that
 * only once.
 */
using System.Globalization;
using System.Runtime.InteropServices;
using System.Text.Json.Nodes;
using Wire;

namespace Game.Backend;

/// <summary>The steps of one sign-in: registration where needed, login, profile. It ends in OnLoginSucceeded or OnLoginFailed.</summary>
internal sealed class SignIn(GWUser user, string? tag)
{
    /// <summary>
    /// Set by Register and not reset, so a login that fails after registering ends the sign-in
    /// instead of looping between the two.
    /// </summary>
    private bool hasRegistered;

    /// <summary>
    /// The current user is cleared first, so there is none while the steps run or after they fail.
    /// </summary>
    public void Begin()
    {
        GWManager.instance.ChangeUser(null);
        if (GWUser.GetNimboPlayerId() == GWUser.NoPlayerId)
            Register();
        else
            Login();
    }

    /// <summary>Asks the server for a new player; the one of this machine stays who he is.</summary>
    public static BaseRequest Registration(GWUser user, string? tag) => new(Endpoints.Register, tag)
    {
        Body = new JsonObject
        {
            ["mode"] = user.mode,
            ["device"] = user.id,
            ["os_platform"] = GWManager.Platform,
            ["os_version"] = RuntimeInformation.OSDescription,
        },
    };

    /// <summary>Proves who the player is; the reply has his token.</summary>
    public static BaseRequest LoginOf(string playerId, string? tag) => new BaseRequest(Endpoints.Login, tag)
        .AddHeader("user", playerId).AddHeader(GameVersion.Header, GameVersion.Current.ToString(CultureInfo.InvariantCulture));

    /// <summary>
    /// An error saying that the user exists counts as success when its extra_data brings the known
    /// player id. Any other error ends the sign-in with two events.
    /// </summary>
    private void Register()
    {
        hasRegistered = true;
        Registration(user, tag).Execute(data => Registered(data.Need("id").Text()), (error, _) =>
        {
            if (error is { err_code: GWException.UserExistsCode, extra_data: { } known })
            {
                Registered(known.Text());
                return;
            }
            Events.UserProfile.OnProfileCreationFailed.Raise(error, tag);
            Events.UserProfile.OnLoginFailed.Raise(error, tag);
        });
    }

    /// <summary>
    /// Reached for new and for already known players alike, so OnProfileCreated is raised for both.
    /// </summary>
    private void Registered(string playerId)
    {
        user.ForgetPlayerId();
        user.SetNimboPlayerId(playerId);
        Events.UserProfile.OnProfileCreated.Raise(user, tag);
        Login();
    }

    private void Login() => LoginOf(GWUser.GetNimboPlayerId(), tag).Execute(FetchProfile, (error, _) =>
    {
        // The stored id is of no use; registering finds the own player again, or makes one.
        if ((error.err_code == GWException.NoProfileCode || error.IsFinal) && !hasRegistered)
            Register();
        else
            Events.UserProfile.OnLoginFailed.Raise(error, tag);
    });

    /// <summary>
    /// The order matters: the token is stored and the writes are opened for this player before the
    /// request, whose "writer" header is read from them.
    /// </summary>
    private void FetchProfile(JsonNode? login)
    {
        GWManager.instance.nimbo_user_token = login.Need("token").Text();
        user.Writes.Open(GWUser.GetNimboPlayerId());
        new BaseRequest(Endpoints.MasterProfile, tag).AddHeader("writer", user.Writes.Writer).Execute(
            profile =>
            {
                // Resume gets the server's "booked" number before the profile is applied. The
                // answers found by TakeUnanswered are announced last, so listeners hear of the
                // login first and find the user in place.
                var booked = user.Writes.Resume(profile.Need("writes").Need("booked").Whole());
                user.update(profile);
                var announce = user.storage.TakeUnanswered(booked);
                GWManager.instance.ChangeUser(user);
                Events.UserProfile.OnLoginSucceeded.Raise(user, tag);
                announce();
            },
            (error, _) =>
            {
                // Undoes the Open above, since without a profile this user doesn't become the
                // current one.
                user.Writes.Close();
                Events.UserProfile.OnProfileRetrievalFailed.Raise(error, tag);
                Events.UserProfile.OnLoginFailed.Raise(error, tag);
            });
    }
}
