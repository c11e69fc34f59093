/*
 * Follows requests from the call to the event that ends them. The constructor starts a player on a
 * server of its own, so the tests begin signed in, and two of them then set a transport: one
 * answers in the server's place, the other notes the addresses and passes the requests on. The
 * events heard, the addresses and the log lines are what is checked. The last test only compares
 * users and sends nothing itself.
 */
using System.Net;
using Framework;
using Game.Backend;
using Hub = Game.Backend.Events;

namespace Game.Tests.Account;

/// <summary>What a request puts on the wire, and how it ends whatever comes back.</summary>
public sealed class RequestTests : IDisposable
{
    private readonly OwnServer server = new();

    public RequestTests() => server.Play();

    public void Dispose() => server.Dispose();

    /// <summary>
    /// Status 0 stands for no connection at all. A body that can't be read ends as -20 even under
    /// HTTP 200, while a code given as the text "200" is accepted. The two E_PROFILE_LOCKED rows
    /// share their code_str and still raise different global events. A readable refusal under HTTP
    /// 400 raises none, only the request's own failure.
    /// </summary>
    [Theory]
    [InlineData(200, """{"data":{"timestamp":86400},"status":{"code":"200"}}""", "ok 86400")]
    [InlineData(200, "<html>", "server -20, failed Invalid JSON in output")]
    [InlineData(200, """{"status":{"code":200}}""", "server -20, failed Invalid JSON in output")]
    [InlineData(200, """{"data":{},"status":{"code":200}}""", "server -20, failed Invalid JSON in output")]
    [InlineData(404, "gone", "server -20, failed Server error: 404 Not Found")]
    [InlineData(200, """{"data":null,"status":{"code":7,"message":"MAINTENANCE","code_str":"E_PROFILE_LOCKED"}}""", "maintenance 7, failed MAINTENANCE")]
    [InlineData(200, """{"data":null,"status":{"code":8,"message":"locked","code_str":"E_PROFILE_LOCKED"}}""", "locked 8, failed locked")]
    [InlineData(400, """{"data":null,"status":{"code":9,"message":"no","code_str":"ERR"}}""", "failed no")]
    [InlineData(0, "", "network -10, failed No network connection available.")]
    public void Every_request_ends_once_and_a_global_event_comes_first(int status, string reply, string expected)
    {
        server.Transport = _ => status == 0 ? throw new HttpRequestException() : Task.FromResult(new HttpResponseMessage((HttpStatusCode)status) { Content = new StringContent(reply) });
        var heard = new List<string>();
        Hub.GWManager.OnServerError.Add((error, tag) => Hear($"server {error.err_code}", tag));
        Hub.GWManager.OnNetworkError.Add((error, tag) => Hear($"network {error.err_code}", tag));
        Hub.GWManager.OnServerMaintenanceError.Add((error, tag) => Hear($"maintenance {error.err_code}", tag));
        Hub.GWManager.OnProfileLockedError.Add((error, tag) => Hear($"locked {error.err_code}", tag));
        Hub.Timer.OnCurrentTimeRequestFailed.Add((error, tag) => Hear($"failed {error.err_msg}", tag));
        Hub.Timer.OnCurrentTimeRequestSuccess.Add((seconds, _, tag) => Hear($"ok {seconds}", tag));

        Game.Backend.Timer.GetCurrentTime("mine");
        // Nothing may be reported from inside the call itself; the handlers run during a later
        // tick.
        Assert.Empty(heard);
        // Half a minute is also long enough for a second ending to show up, if there were one.
        World.Current.Tick(30 * World.TicksPerSecond);
        Assert.Equal(expected, string.Join(", ", heard));

        // Requests that the game sends on its own meet the same transport, so whatever doesn't
        // carry this test's tag is left out.
        void Hear(string what, string? tag)
        {
            if (tag == "mine")
                heard.Add(what);
        }
    }

    [Fact]
    public void No_part_of_a_path_reaches_another_route_and_no_secret_stands_in_an_address_or_the_log()
    {
        List<string> addresses = [], lines = [];
        server.Transport = request =>
        {
            // Several requests may be under way at once on different threads, and a List can't
            // take additions from two of them.
            lock (addresses)
                addresses.Add(request.RequestUri!.PathAndQuery);
            return server.Deliver(request);
        };
        Log.Written += Note;
        // A machine without stored preferences, so the registration with its new secret is among
        // the requests watched.
        server.Play("new");
        // Unescaped, 'guest/a/../b?c' would shrink to 'guest/b' with the query 'c'. It has to
        // arrive as a single segment.
        GWUser.ProfileFind("a/../b?c", "guest", null);
        GWManager.User!.RefreshScores(null);
        GWManager.instance.WaitForReplies();
        // Log.Written doesn't belong to this test, so the handler is taken off again; left on, it
        // would go on collecting the lines of later tests.
        Log.Written -= Note;

        Assert.Contains(addresses, static address => address.EndsWith("profile/find/guest/a%2F..%2Fb%3Fc"));
        Assert.All([GWManager.instance.nimbo_user_token, Credentials.DeviceSecret], secret => Assert.DoesNotContain(addresses.Concat(lines), text => text.Contains(secret)));

        void Note(LogLevel level, string line) => lines.Add(line);
    }

    [Fact]
    public void Users_are_the_same_only_by_an_identity_that_both_have()
    {
        // The same id counts as the same user between guest and apple, but not between guest and
        // fb.
        Assert.True(new GWUser("guest", "a").Equals(new GWUser("apple", "a")));
        Assert.False(new GWUser("guest", "a").Equals(new GWUser("guest", "b")));
        Assert.False(new GWUser("guest", "a").Equals(new GWUser("fb", "a")));
    }
}
