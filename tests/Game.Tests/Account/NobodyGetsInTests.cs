/*
 * Meets the server with hand-made requests, to show what it refuses and that a refusal gives
 * nothing away. Each test gets a server of its own and one registered player, held in me, whose
 * device is "mine". Two tests walk the server's whole route table, so a new route is tested as
 * soon as it is listed; PathOf turns its pattern into a real path. The others try bad writes, ids
 * without secrets, wrong passwords and ended sessions. The last ones stop that server to read its
 * database file, or to listen again on the same one with other settings.
 */
using System.Text;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;
using Server.Accounts;
using Server.Core;

namespace Game.Tests.Account;

/// <summary>The server as a stranger meets it, past the game's own client.</summary>
public sealed class NobodyGetsInTests : IDisposable
{
    private const string Api = "v2/play/1/";
    private const string Login = """{"name":"Opener","password":"straight bat"}""";

    /// <summary>A route that isn't here needs a token.</summary>
    private static readonly string[] WithoutToken =
    [
        "profile/register", "profile/login", "profile/find/{mode}/{id}", "currentTime", "nimbo-admin/name", "knows/{device}/{question}", "getTimestamp.php", "remote-values", "switch/{name}",
    ];

    private readonly OwnServer server = new();
    private readonly Stranger me;
    /// <summary>
    /// Counts the players registered within a test, so that each gets a device name not used before
    /// it.
    /// </summary>
    private int number;

    public NobodyGetsInTests() => me = server.Register("mine");

    /// <summary>
    /// Method, path, body and expected status. The 409 rows ask for one more than a new player
    /// owns: 21 PREMIUM where he has 20, and 4 of an item of which he has 3. The row for "writes"
    /// puts a good wallet change before an unknown kind, and the whole batch must fail.
    /// </summary>
    public static TheoryData<string, string, string, int> BadWrites => new()
    {
        { "PUT", "wallet/update", "{\"GRIND\":", 400 },
        { "PUT", "wallet/update", "[1]", 400 },
        { "PUT", "wallet/update", """{"GRIND":5,"GRIND":6}""", 400 },
        { "PUT", "wallet/update", """{"GRIND":5,"PREMIUM":1.5}""", 400 },
        { "PUT", "wallet/update", """{"GRIND":5,"PREMIUM":1e400}""", 400 },
        { "PUT", "wallet/update", """{"GRIND":5,"PREMIUM":-21}""", 409 },
        { "PUT", "wallet/update", """{"GRIND":5,"gold":1}""", 404 },
        { "PUT", "inventory/user/credit/item/item_5006", """{"units":-1}""", 400 },
        { "PUT", "inventory/user/debit/item/item_5006", """{"units":4}""", 409 },
        { "PUT", "inventory/user/credit/bundle/nothing", "{}", 404 },
        { "PUT", "scores/set", """{"XP":5,"override":7}""", 400 },
        { "PUT", "profile/update", """{"displayname":"Opener7","fbid":"somebody"}""", 403 },
        { "PUT", "profile/update", """{"displayname":"Twat99"}""", 400 },
        { "PUT", "profile/update", """{"displayname":"<color=red>"}""", 400 },
        { "PUT", "profile/update", """{"displayname":"\ud800"}""", 400 },
        { "PUT", "profile/update", """{"country":"<color=red>"}""", 400 },
        { "PUT", "profile/update", """{"\ud800":"A"}""", 400 },
        { "POST", "storage/user-state/set-many", """{"season":"bare"}""", 400 },
        { "POST", "storage/user-state/set-many", "LARGE", 413 },
        { "PUT", "writes", """{"writes":[{"kind":"wallet","target":"","body":{"GRIND":5}},{"kind":"theft","target":"","body":{}}]}""", 404 },
        { "GET", "wallet/update", "{}", 404 },
    };

    public void Dispose() => server.Dispose();

    [Fact]
    public void Every_route_needs_a_token_and_leaves_other_players_alone()
    {
        // Taken before the first request, to be compared as text with the profile after the last.
        var before = server.Profile(me.Token).ToJsonString();
        // Compares by the end of the path, as the listed names lack the prefix that a route
        // carries. A route added without a token fails here until it is named in that list.
        foreach (var route in Server.Modules.Routes.Where(static route => !WithoutToken.Any(route.Path.EndsWith)))
        {
            var path = PathOf(route);
            (string, string)[] claims = [("user", me.Id), ("player-id", me.Id), ("writer", "w"), ("write-number", "1")];
            // No token, the player's public id, and the hash of his real token: knowing a hash
            // must not be as good as knowing the token.
            foreach (var token in (string[])["", me.Id, Secrets.Hash(me.Token)])
                Assert.True(server.Ask(route.Method, path, "{}", [.. claims, ("Authorization", token)]).Status == 401, $"{route.Path} lets a stranger in.");

            // A new stranger for each route, since some routes end the session or the player that
            // calls them.
            var stranger = server.Register($"stranger {++number}");
            foreach (var body in (string[])["""{"GRIND":-1}""", """{"units":1}""", """{"key":{"data":"x"}}""", """{"mark":"x"}""", "attribs={}"])
            {
                // The headers still claim to be the first player while the token is the
                // stranger's, so a route that believed the headers would show or change the wrong
                // profile.
                var (status, reply) = server.Ask(route.Method, path, body, [.. claims, ("Authorization", stranger.Token)]);
                Assert.True(status < 500 && !reply.ToJsonString().Contains(me.Id), $"{route.Path} answers {reply}");
            }
        }
        Assert.Equal(before, server.Profile(me.Token).ToJsonString());
    }

    [Fact]
    public void No_route_is_upset_by_rubbish_and_each_refuses_too_much_in_its_own_envelope()
    {
        // Two characters over the limit, yet valid JSON once the spaces are skipped, so that size
        // alone can be the reason for the refusal.
        var tooMuch = new string(' ', FrontDesk.LargestBody) + "{}";
        string[] rubbish = ["", "null", "[", "\0", "%zz=%&msg=&attribs=[", new string('[', 500), """{"units":{},"writes":[null],"mark":1,"name":[],"order":{},"value":"x","answers":3}"""];
        foreach (var route in Server.Modules.Routes)
        {
            var (status, reply) = Send(route, tooMuch);
            // Routes of the first version report under "error", the others under "status"; a
            // client that looks in the wrong one finds no code.
            Assert.Equal((413, "ERR_TOO_LARGE"), (status, (string?)reply[route.IsV1 ? "error" : "status"]!["code_str"]));
            // A route may put up with rubbish or refuse it, but a status of 500 or more means that
            // it broke.
            Assert.All(rubbish, body => Assert.InRange(Send(route, body).Status, 200, 499));
        }
        Assert.Empty(server.Complaints);

        // Some routes end the session or the player.
        (int Status, JsonNode Reply) Send(Route route, string body) =>
            server.Ask(route.Method, PathOf(route), body, ("Authorization", server.Register($"vandal {++number}").Token), ("writer", "w"), ("write-number", "1"));
    }

    [Theory]
    [InlineData("")]
    [InlineData("another secret that is long enough to be one")]
    public void An_id_alone_opens_nothing(string secret)
    {
        (string, string)[] headers = [("user", me.Id), ("device-secret", secret), ("account-token", secret)];
        // The account must exist before the requests below, or they could be refused merely
        // because nobody is found.
        var account = (string)me.Ask("POST", "club/create", Login).Reply["data"]!["user_id"]!;
        foreach (var (status, reply) in new[]
        {
            server.Ask("GET", Api + "profile/login", null, headers),
            server.Ask("GET", Api + "profile/find/guest/mine", null, headers),
            server.Ask("GET", Api + $"profile/find/fb/{account}", null, headers),
            server.Ask("POST", Api + "profile/register", """{"mode":"guest","device":"mine"}""", headers),
            server.Ask("POST", Api + "profile/register", $$"""{"mode":"fb","device":"{{account}}"}""", headers),
        })
            Assert.True(status == 403 && !reply.ToJsonString().Contains(me.Id), reply.ToJsonString());
    }

    [Theory]
    [MemberData(nameof(BadWrites))]
    public void A_bad_write_is_refused_in_its_envelope_and_changes_nothing(string method, string path, string body, int expected)
    {
        // LARGE is only a mark in the table; the body is built here, two characters over the
        // limit.
        me.IsRefused(expected, method, path, body == "LARGE" ? new string(' ', FrontDesk.LargestBody) + "{}" : body);
    }

    [Fact]
    public void Balances_stop_at_the_top_and_no_attribute_passes_for_what_the_server_knows()
    {
        // Comes on top of the 500 that a new player has, so the plain sum would not fit an int;
        // the balance must stay at int.MaxValue and not turn negative.
        me.Ask("PUT", "wallet/update", $$"""{"GRIND":{{int.MaxValue}}}""");
        // Both names are also fields of the profile that the server fills itself, so the reply
        // must still show its own values.
        me.Ask("PUT", "profile/update", """{"id":"other","wallet":"full"}""");
        var profile = server.Profile(me.Token);
        Assert.Equal((int.MaxValue, me.Id), ((int)profile["wallet"]!["GRIND"]!, (string)profile["id"]!));
    }

    [Fact]
    public void Wrong_passwords_lock_the_account_for_a_while()
    {
        me.Ask("POST", "club/create", Login);
        // A name that differs only in case is taken already.
        Assert.Equal(409, me.Ask("POST", "club/create", Login.Replace("Opener", "OPENER")).Status);
        for (var tries = 0; tries < Clubs.MostTries; tries++)
            Assert.Equal(403, me.Ask("POST", "club/sign-in", Login.Replace("straight", "crooked")).Status);
        // The password is right this time, and is refused all the same because the tries are used
        // up.
        Assert.Equal(429, me.Ask("POST", "club/sign-in", Login).Status);
        // Moves the server's clock on by the length of the lock, so that the test needn't wait for
        // it.
        server.Ask("PUT", "v2/play/nimbo-admin/switch/clock", $$"""{"value":{{Clubs.SecondsLocked}}}""");
        Assert.Equal(200, me.Ask("POST", "club/sign-in", Login).Status);
    }

    [Fact]
    public void A_token_ends_with_its_session_and_no_other_does()
    {
        // A second session of the same player, beside the one that me holds.
        var here = (string)server.Ask("GET", Api + "profile/login", null, ("user", me.Id), ("device-secret", me.Secret)).Reply["data"]!["token"]!;
        Assert.Equal(200, server.Ask("GET", "v1/app/1/profile/guest/mine/logout", null, ("Authorization", here)).Status);
        Assert.Equal(401, server.Ask("GET", Api + "wallet/get", null, ("Authorization", here)).Status);
        Assert.Equal(200, me.Ask("GET", "wallet/get").Status);
    }

    [Fact]
    public void The_database_holds_no_secret()
    {
        var accountToken = (string)me.Ask("POST", "club/create", Login).Reply["data"]!["token"]!;
        server.Stop();
        // Latin-1 makes one character of each byte, so plain text can be found anywhere in a
        // binary file.
        var stored = Encoding.Latin1.GetString(File.ReadAllBytes(server.DatabasePath));
        // Shows that the search does find text that is stored; without it the absences below would
        // prove nothing.
        Assert.Contains(me.Id, stored);
        Assert.All([me.Token, me.Secret, accountToken, "straight bat"], secret => Assert.DoesNotContain(secret, stored));
    }

    /// <summary>The one that a developer's machine makes by itself is trusted by none of the others.</summary>
    [Fact]
    public void Https_without_a_certificate_of_its_own_is_refused()
    {
        const string Key = "Kestrel__Certificates__Default__KeyPath";
        server.Stop();
        // Null removes the variable; the second round names a key but no certificate, which must
        // not count as having one.
        foreach (var key in (string?[])[null, "key.pem"])
        {
            Environment.SetEnvironmentVariable(Key, key);
            try
            {
                var refused = Assert.Throws<InvalidOperationException>(() => Server.GameServer.Listen(new(server.DatabasePath, Framework.Stores.ContentFolder.Root), "https://127.0.0.1:0"));
                Assert.Contains("needs a certificate", refused.Message);
            }
            finally
            {
                // The variable belongs to the whole process, so it has to go even when an
                // assertion fails.
                Environment.SetEnvironmentVariable(Key, null);
            }
        }
    }

    [Fact]
    public async Task A_server_for_others_answers_over_the_network_but_has_no_switches_and_gives_nothing_away()
    {
        server.Stop();
        // Opens the same database, so the player and his token from the constructor still hold.
        // Port 0 lets the system pick a free one, which hosted.Address then tells.
        using var hosted = Server.GameServer.Listen(new(server.DatabasePath, Framework.Stores.ContentFolder.Root), "http://127.0.0.1:0");
        using var client = new HttpClient { BaseAddress = hosted.Address };
        client.DefaultRequestHeaders.TryAddWithoutValidation("Authorization", me.Token);
        var cancel = TestContext.Current.CancellationToken;
        Assert.Equal(404, (int)(await client.PutAsync("v2/play/nimbo-admin/switch/maintenance", new StringContent("""{"value":1}"""), cancel)).StatusCode);
        // A ware that is really on offer, so that the 404 below can't come from an unknown id.
        var ware = JsonNode.Parse(await client.GetStringAsync(Api + "till", cancel))!["data"]!["wares"]![0]!["id"];
        Assert.Equal(404, (int)(await client.PutAsync(Api + $"till/redeem/{ware}", new StringContent("""{"order":"free"}"""), cancel)).StatusCode);

        // Whatever the game's queue may hold is booked here too, or all behind it would wait for ever.
        client.DefaultRequestHeaders.Add("writer", "w");
        const string ticket = "v1/app/1/inventory/user/guest/mine/item_5006/";
        // Index counts from 0 and the write numbers from 1, so these go out as 1 to 4 in the order
        // listed.
        foreach (var (number, (method, path, body)) in new[]
        {
            ("PUT", Api + "wallet/debit", """{"GRIND":100}"""), ("POST", ticket + "acquire", """{"units":1}"""), ("POST", ticket + "release", """{"units":1}"""),
            ("POST", "v1/app/1/inventory/user/guest/mine/clear", """{"item_ids":"all"}"""),
        }.Index())
        {
            var write = new HttpRequestMessage(new(method), path) { Content = new StringContent(body) };
            write.Headers.Add("write-number", $"{number + 1}");
            Assert.Equal(200, (int)(await client.SendAsync(write, cancel)).StatusCode);
        }
        // 500 at the start less the 100 debited; the three writes after it touch only items.
        Assert.Equal(400, (int)JsonNode.Parse(await client.GetStringAsync(Api + "wallet/get", cancel))!["data"]!["wallet_data"]!["GRIND"]!);
    }

    /// <summary>
    /// Fills in values that exist, so that a request gets past the lookup:
    /// "profile/find/{mode}/{id}" becomes "profile/find/guest/mine". Any other placeholder just
    /// loses its braces, as "{name}" becomes "name".
    /// </summary>
    private static string PathOf(Route route) =>
        Regex.Replace(route.Path.Replace("{id}", "mine").Replace("{mode}", "guest").Replace("{kind}", "clan"), @"\{(target|item)\}", "item_5006").Replace("{", "").Replace("}", "");
}
