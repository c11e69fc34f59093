using System.Text.Json.Nodes;

namespace Game.Backend;

/// <summary>A name and a password at the server, by which a player finds his profile from any machine.</summary>
/// <param name="UserId">The "fbid" of the profile that it is linked to.</param>
public sealed record ClubAccount(string UserId, string Name)
{
    /// <summary>Fails with "ERR_NAME_TAKEN", "ERR_BAD_NAME" or "ERR_BAD_PASSWORD".</summary>
    public static void Create(string name, string password, Action<ClubAccount> done, Action<GWException> failed) =>
        Ask(Endpoints.CreateClubAccount, name, password, done, failed);

    /// <summary>Fails with "ERR_WRONG_PASSWORD" or "ERR_TOO_MANY_TRIES".</summary>
    public static void SignIn(string name, string password, Action<ClubAccount> done, Action<GWException> failed) =>
        Ask(Endpoints.SignInToClubAccount, name, password, done, failed);

    /// <summary>Nobody gets in with this machine's token any more.</summary>
    public static void SignOut()
    {
        new BaseRequest(Endpoints.SignOutOfClubAccount, null).Execute(static _ => { }, static (_, _) => { });
        Credentials.AccountToken = "";
    }

    private static void Ask(Endpoint endpoint, string name, string password, Action<ClubAccount> done, Action<GWException> failed) =>
        new BaseRequest(endpoint, null) { Body = new JsonObject { ["name"] = name, ["password"] = password } }.Execute(
            data =>
            {
                var account = new ClubAccount(data.Need("user_id").Text(), data.Need("name").Text());
                Credentials.AccountToken = data.Need("token").Text();
                World.Current.Guard(account, () => done(account));
            },
            (error, _) => failed(error));
}
