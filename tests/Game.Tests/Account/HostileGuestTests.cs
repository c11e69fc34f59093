/*
 * Starts a game server over HTTP with a database of its own and a clock the tests can set, and
 * checks that one player cannot spoil it for the others. From makes a client with a chosen
 * loopback address, Player also registers it and attaches its token, and Ask sends a request and
 * returns the status with the data of the reply. Limits are counted by address or by player, so
 * the tests choose addresses to decide who shares a limit.
 */
using System.Net.Http.Json;
using System.Text.Json.Nodes;
using Framework.Stores;
using Server.Accounts;
using Server.Core;
using Tests;

namespace Game.Tests.Account;

/// <summary>A server for several players, and one among them who wants it for himself.</summary>
public sealed class HostileGuestTests : IDisposable
{
    private const string Game = "v2/play/1/";

    private readonly string folder = Directory.CreateTempSubdirectory("ravlo-test-").FullName;
    private readonly StandingClock clock = new() { Now = DateTimeOffset.UtcNow };
    private readonly Server.GameServer server;
    /// <summary>
    /// Grows with each call of Ask, whichever client sends, so no two requests of a test carry the
    /// same write-number.
    /// </summary>
    private int number;

    /// <summary>
    /// Port 0 lets the system pick a free one, which the clients learn from server.Address.
    /// </summary>
    public HostileGuestTests() => server = Server.GameServer.Listen(new(DatabasePath, ContentFolder.Root) { Time = clock }, "http://127.0.0.1:0");

    private string DatabasePath => Path.Combine(folder, "server.db");

    /// <summary>
    /// The server goes first, as it works on the database in the folder that is deleted next.
    /// </summary>
    public void Dispose()
    {
        server.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public async Task Players_are_made_slowly_from_one_address_and_the_others_still_get_in()
    {
        var hostile = From("127.0.3.1");
        var made = 0;
        // Registers until the first refusal. The bound of 100 makes the test fail instead of
        // running on when no refusal comes.
        while (await Register(hostile) == 200)
            Assert.True(++made < 100);
        Assert.Equal(429, await Register(hostile));
        Assert.Equal(200, await Register(From("127.0.3.2")));
    }

    [Fact]
    public async Task Guessing_locks_out_the_one_who_guesses_and_signing_out_ends_the_token()
    {
        var (member, hostile) = (await Player("127.0.3.3"), await Player("127.0.3.4"));
        var right = new { name = "Opener", password = "straight bat" };
        var account = await Ask(member, HttpMethod.Post, "club/create", right);
        for (var tries = 0; tries < Clubs.MostTries; tries++)
            Assert.Equal(403, (await Ask(hostile, HttpMethod.Post, "club/sign-in", new { right.name, password = "crooked bat" })).Status);
        // After MostTries wrong guesses even the right password is refused from there, while the
        // member still gets in from elsewhere: the lock is on the one who guesses and not on the
        // account.
        Assert.Equal(429, (await Ask(hostile, HttpMethod.Post, "club/sign-in", right)).Status);
        Assert.Equal(200, (await Ask(member, HttpMethod.Post, "club/sign-in", right)).Status);

        member.DefaultRequestHeaders.Add("account-token", (string)account.Data!["token"]!);
        var profile = $"profile/find/fb/{account.Data["user_id"]}";
        Assert.Equal(200, (await Ask(member, HttpMethod.Get, profile)).Status);
        Assert.Equal(200, (await Ask(member, HttpMethod.Post, "club/sign-out", new { })).Status);
        // The same request with the same token header went through before the sign-out, so only
        // the sign-out can have ended it.
        Assert.Equal(403, (await Ask(member, HttpMethod.Get, profile)).Status);
    }

    [Fact]
    public async Task A_large_body_is_read_only_from_a_player_and_what_he_stores_has_an_end()
    {
        var large = new Dictionary<string, object> { ["a"] = new { data = new string('x', 200_000) } };
        // The refusal is for who he is (401) and not for the size, though the body holds 200,000
        // characters.
        Assert.Equal(401, (await Ask(From("127.0.3.5"), HttpMethod.Post, "storage/user-state/set-many", large)).Status);
        // Registering is open to strangers, so here the size counts: the device alone is as long
        // as the limit, and the JSON around it goes beyond.
        Assert.Equal(413, (await Ask(From("127.0.3.5"), HttpMethod.Post, "profile/register", new { mode = "guest", device = new string('x', FrontDesk.LargestBodyOfStranger) })).Status);

        var player = await Player("127.0.3.6");
        var stored = 0;
        // A new key each round, 0, 1, 2 and so on, until the server refuses. The bound of 100
        // rounds ends the test at about 20 million characters if it never does.
        for (var status = 200; status == 200; stored++)
        {
            Assert.True(stored < 100);
            status = (await Ask(player, HttpMethod.Post, "storage/user-state/set-many", new Dictionary<string, object> { [$"{stored}"] = large["a"] })).Status;
        }
        var together = Enumerable.Repeat(new { kind = "state", target = "", body = new Dictionary<string, object> { ["0"] = new { data = "short" } } }, 1000);
        var replies = (await Ask(player, HttpMethod.Put, "writes", new { writes = together })).Data!["replies"]!.AsArray();
        // Each write has its place among the replies, but for a thousand writes of one key only
        // one place is filled.
        Assert.Equal((1000, 1), (replies.Count, replies.Count(static reply => reply != null)));
        // Only the owner may read and write the database; Windows has no such file modes to ask
        // for.
        if (!OperatingSystem.IsWindows())
            Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(DatabasePath));
    }

    [Fact]
    public async Task What_he_forgets_again_and_again_fills_no_disk_either()
    {
        var player = await Player("127.0.3.14");
        // Six rounds of 1000 different keys make 6000 in all, with empty data, so their size alone
        // would never reach a limit.
        for (var round = 0; round < 6; round++)
            Assert.Equal(200, (await Ask(player, HttpMethod.Post, "storage/user-state/set-many", Enumerable.Range(0, 1000).ToDictionary(key => $"{round} {key}", static _ => new { data = "" }))).Status);
        // Without pooling the file is released on disposal, so that the folder can be deleted
        // afterwards.
        using var file = new Microsoft.Data.Sqlite.SqliteConnection($"Data Source={DatabasePath};Pooling=False");
        file.Open();
        using var command = file.CreateCommand();
        command.CommandText = "select count(*) from newest_words";
        // At most 5000 of the 6000 keys may have left a row, so older ones have been dropped, but
        // no fewer than 1000 are kept.
        Assert.InRange((long)command.ExecuteScalar()!, 1000, 5000);
    }

    /// <summary>What others meet of an innings is played again by their games.</summary>
    [Fact]
    public async Task One_household_does_not_fill_the_opponents_and_its_figures_have_bounds()
    {
        // Asha has an address of her own, and the four others share one.
        foreach (var (name, address) in ((string, string)[])[("Asha", "127.0.3.7"), ("Gulley1", "127.0.3.8"), ("Gulley2", "127.0.3.8"), ("Gulley3", "127.0.3.8"), ("Gulley4", "127.0.3.8")])
        {
            var player = await Player(address);
            await Ask(player, HttpMethod.Put, "profile/update", new Dictionary<string, string> { ["displayname"] = name, ["GHOST_TEAM_ID"] = "1", ["GHOST_TEAM_LINE_UP"] = "1,2,3,4,5,6,7,8,9,10,11" });
            await Ask(player, HttpMethod.Put, "scores/set", new { @override = new Dictionary<string, double> { ["RUN_RATE"] = 9, ["BALL_PLAY"] = 1e15, ["WICKET"] = -1e15 } });
        }
        var seeker = await Player("127.0.3.9");
        var offered = (await Ask(seeker, HttpMethod.Post, "match/rule/apply/streak-0", new { })).Data!.AsArray();
        var met = offered.Where(static opponent => (string?)opponent!["displayname"] is "Asha" or ['G', 'u', ..]).ToList();
        // Asha and three of the four from the shared address; the fourth is held back.
        Assert.Equal(4, met.Count);
        Assert.Contains(met, static opponent => (string?)opponent!["displayname"] == "Asha");
        // The figures sent were 1e15 and -1e15; what others meet is brought within bounds, to 120
        // and 0.
        Assert.All(met, static opponent => Assert.Equal((120.0, 0.0), ((double)opponent!["scores"]!["BALL_PLAY"]!, (double)opponent["scores"]!["WICKET"]!)));

        // Once he has played all of them, the fourth of that household is still there for him.
        for (var place = 0; place < met.Count; place++)
            await Ask(seeker, HttpMethod.Put, "scores/set", new { @override = new Dictionary<string, double> { ["BALL_PLAY"] = 12, ["OPPONENT"] = place } });
        // Having played the four he met, he is offered the one left over first.
        offered = (await Ask(seeker, HttpMethod.Post, "match/rule/apply/streak-0", new { })).Data!.AsArray();
        Assert.StartsWith("Gulley", (string?)offered[0]!["displayname"]);
        Assert.DoesNotContain(met, opponent => (string?)opponent!["displayname"] == (string?)offered[0]!["displayname"]);
    }

    /// <summary>A few may end together: of an honest player whose line was down, or who has two machines.</summary>
    [Fact]
    public async Task Nobody_brings_more_matches_to_a_board_than_he_has_time_for()
    {
        var player = await Player("127.0.3.12");
        // Ten matches at 30 points would make 300, but only three of them count without time
        // passing: 3 * 30 = 90.
        Assert.Equal(90, await PlayTen());

        // Nor fewer, after a clock that was ahead has been put right.
        clock.Now -= TimeSpan.FromDays(10);
        Assert.Equal(90, await PlayTen());

        // Asks for the board each time, since another league may be running once the clock has
        // moved. A match is a 0 followed by its 30 points, and the last, empty write only serves
        // to read the sum.
        async Task<int> PlayTen()
        {
            var board = (string)(await Ask(player, HttpMethod.Get, "event/admin/config/league/list?status=running")).Data!["results"]![0]!["lb_scoring_field"]!;
            for (var match = 0; match < 10; match++)
                foreach (var points in (int[])[0, 30])
                    await Ask(player, HttpMethod.Put, "scores/set", new Dictionary<string, int> { [board] = points });
            return (int)(await Ask(player, HttpMethod.Put, "scores/set", new { })).Data!["data"]![board]!;
        }
    }

    [Fact]
    public async Task A_game_of_another_version_than_the_server_is_told_who_has_to_update()
    {
        var client = From("127.0.3.13");
        var id = (string)(await Ask(client, HttpMethod.Post, "profile/register", new { mode = "guest", device = Secrets.NewId() })).Data!["id"]!;
        client.DefaultRequestHeaders.Add("user", id);
        // An empty version counts as too old, one above the current as too new, and only the
        // current one gets a token.
        Assert.Contains("ERR_TOO_OLD", await LogIn(""));
        Assert.Contains("ERR_TOO_NEW", await LogIn($"{Wire.GameVersion.Current + 1}"));
        Assert.Contains("token", await LogIn($"{Wire.GameVersion.Current}"));

        async Task<string> LogIn(string version)
        {
            // Adding alone would append a second value to the header from the call before.
            client.DefaultRequestHeaders.Remove(Wire.GameVersion.Header);
            client.DefaultRequestHeaders.Add(Wire.GameVersion.Header, version);
            using var reply = await client.GetAsync(Game + "profile/login");
            return await reply.Content.ReadAsStringAsync();
        }
    }

    [Fact]
    public async Task Who_is_deleted_leaves_the_name_of_his_account_to_others()
    {
        var (guest, next) = (await Player("127.0.3.10"), await Player("127.0.3.11"));
        var account = new { name = "Night watchman", password = "straight bat" };
        Assert.Equal(200, (await Ask(guest, HttpMethod.Post, "club/create", account)).Status);
        // The name is taken as long as its owner exists (409); the same request succeeds once he
        // is deleted.
        Assert.Equal(409, (await Ask(next, HttpMethod.Post, "club/create", account)).Status);
        Assert.Equal(200, (await Ask(guest, HttpMethod.Put, "profile/delete", new { })).Status);
        Assert.Equal(200, (await Ask(next, HttpMethod.Post, "club/create", account)).Status);
    }

    /// <summary>
    /// Returns the bare status without reading the body, since the callers only want to know
    /// whether they were refused.
    /// </summary>
    private static async Task<int> Register(HttpClient client) =>
        (int)(await client.PostAsJsonAsync(Game + "profile/register", new { mode = "guest", device = Secrets.NewId() })).StatusCode;

    /// <summary>
    /// Each client gets a device secret of its own, so two clients from one address still count as
    /// different devices.
    /// </summary>
    private HttpClient From(string address) => new(Loopback.From(address)) { BaseAddress = server.Address, DefaultRequestHeaders = { { "device-secret", Secrets.NewToken() } } };

    private async Task<HttpClient> Player(string address)
    {
        var client = From(address);
        var (_, data) = await Ask(client, HttpMethod.Post, "profile/register", new { mode = "guest", device = Secrets.NewId() });
        // The token stands alone in the header, without a scheme before it, so it is added without
        // validation.
        client.DefaultRequestHeaders.TryAddWithoutValidation("Authorization", (string)data!["token"]!);
        client.DefaultRequestHeaders.Add("writer", "w");
        return client;
    }

    /// <summary>
    /// Expects JSON in each reply, refusals included, and gives its data member, which is null if
    /// there is none. Without a body the request has no content, as for GET.
    /// </summary>
    private async Task<(int Status, JsonNode? Data)> Ask(HttpClient client, HttpMethod method, string path, object? body = null)
    {
        using var request = new HttpRequestMessage(method, Game + path) { Content = body == null ? null : JsonContent.Create(body), Headers = { { "write-number", $"{++number}" } } };
        using var reply = await client.SendAsync(request);
        return ((int)reply.StatusCode, JsonNode.Parse(await reply.Content.ReadAsStringAsync())!["data"]);
    }
}
