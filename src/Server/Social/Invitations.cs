/*
 * Records whom a player has invited and who brought a player in, and serves tuning values from a
 * content file. Send sorts the people named into those who play, those newly invited and those
 * invited before. Track ties the caller to an inviter, and both config routes go through Configs,
 * which doesn't touch the database.
 */
using Server.Accounts;

namespace Server.Social;

/// <summary>
/// Who invited whom into the game, and the values by which the game is tuned from afar. An invitation's code is the
/// inviter's id.
/// </summary>
internal static class Invitations
{
    /// <summary>
    /// A player has one inviter at most, as the player alone is the key of invited_by.
    /// </summary>
    public static readonly Module Module = new("invitations",
        """
        create table invitations (player text not null references players on delete cascade, invitee_hash text not null, primary key (player, invitee_hash));
        create table invited_by (player text primary key references players on delete cascade, inviter text not null references players on delete cascade)
        """)
    {
        Routes =
        [
            Routes.Post("invites/{mode}/{id}/send", Send),
            Routes.Get("invites/trackback/{code}", Track),
            Routes.Get("config", static call => Configs(call, null)),
            Routes.Get("config/{key}", static call => Configs(call, call.Part("key"))),
        ],
    };

    private const int MostPerPlayer = 500;
    private const int MostAtOnce = 50;

    // Those who don't play haven't agreed to be stored, so only a hash tells that they were invited.
    private static JsonObject Send(Call call)
    {
        JsonArray invited = [], known = [], playing = [];
        // Entries after the fiftieth are passed over without an error and appear in none of the
        // three lists.
        foreach (var entry in call.JsonField("to").List("The invited").Take(MostAtOnce))
        {
            var (mode, id) = (entry.Object("Somebody")["mode"].Text("The mode"), entry!["id"].Text("The id"));
            // The insert reports one row for a new invitation and none for a known one, so a
            // person named twice in one request lands first in "invited", then in "known". For
            // somebody who plays already, nothing is stored.
            var list = People.Find(call, mode, id) != null ? playing
                : call.Db.Execute(
                    "insert into invitations values (@Player, @hash) on conflict do nothing",
                    new { call.Player, hash = Secrets.Hash($"{mode}:{id}") }) == 1 ? invited
                : known;
            list.Add(new JsonObject { ["mode"] = mode, ["id"] = id });
        }
        call.LimitRows("invitations", MostPerPlayer);
        return new() { ["new_invites"] = invited, ["already_invited"] = known, ["existing_users"] = playing };
    }

    private static JsonNode? Track(Call call)
    {
        // A player's own code finds nobody and is refused like an unknown one.
        var inviter = call.Db.ExecuteScalar<string?>(
            "select id from players where id = @code and id <> @Player", new { code = call.Part("code"), call.Player })
            ?? throw Refusal.NotFound("invitation");
        // The first inviter stays; following another invitation later changes nothing and raises
        // no error.
        call.Db.Execute(
            "insert into invited_by values (@Player, @inviter) on conflict do nothing", new { call.Player, inviter });
        return null;
    }

    /// <summary>
    /// An unknown key gives an empty list, not a refusal.
    /// </summary>
    private static JsonObject Configs(Call call, string? key) => new()
    {
        ["configs"] = call.ReadContent("server/RemoteValues.json").AsObject().Where(
            entry => key == null || entry.Key == key)
            .ToList(static entry => new JsonObject
            {
                ["cfg_key"] = entry.Key,
                ["cfg_data"] = entry.Value?.DeepClone(),
            }),
    };
}
