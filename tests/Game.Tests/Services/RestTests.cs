/*
 * Checks how RestManager shapes a request from its proof and data, and which listener hears the
 * outcome. The constructor starts the play on the test server; each test then sends one request
 * and lets time or waiting bring the answer. Answered and Failed write into the shared list, which
 * is compared whole, so a second call would show up as an extra entry.
 */
using Framework;
using Game.Backend;
using Game.Services;
using Game.Tests.Account;

namespace Game.Tests.Services;

public sealed class RestTests : IDisposable
{
    private readonly OwnServer server = new();
    private readonly List<string> heard = [];

    public RestTests() => server.Play();

    public void Dispose() => server.Dispose();

    [Theory]
    [InlineData("none", false, "GET||")]
    [InlineData("none", true, "POST||over=a+b%26c")]
    [InlineData("client", false, "POST||client_id=id&client_secret=secret")]
    [InlineData("client", true, "POST||over=a+b%26c&client_id=id&client_secret=secret")]
    [InlineData("bearer", false, "GET|Bearer token|")]
    public void The_proof_and_the_data_decide_how_it_is_sent(string proof, bool hasData, string expected)
    {
        // The transport answers with what it was sent, so the reply's text shows method,
        // authorization and body.
        server.Transport = async sent =>
            new() { Content = new StringContent($"{sent.Method}|{sent.Headers.Authorization}|{(sent.Content == null ? "" : await sent.Content.ReadAsStringAsync().ConfigureAwait(false))}") };
        var request = RestManager.Instance.ConfigClientAuth("id", "secret").ConfigBearerAuth("token").ResourceAt("echo");
        request = proof switch { "client" => request.WithClientAuth(), "bearer" => request.WithBearerAuth(), _ => request };
        // Even Post goes out as GET when there is neither data nor a client proof to carry. In the
        // body "a b&c" is form-encoded to "a+b%26c".
        request.Post(hasData ? new() { ["over"] = "a b&c" } : null, reply => heard.Add(reply.textData));
        GWManager.instance.WaitForReplies();
        Assert.Equal([expected], heard);
    }

    /// <summary>
    /// A 404 is still a reply and goes to the callback. Without a connection the handler hears of
    /// it, and only if there is none does the callback get status 0 with HasError set.
    /// </summary>
    [Theory]
    [InlineData("getTimestamp.php", true, true, "reply 200 False")]
    [InlineData("nowhere", true, true, "reply 404 False")]
    [InlineData("getTimestamp.php", false, true, "error UnknownError")]
    [InlineData("getTimestamp.php", false, false, "reply 0 True")]
    public void Either_the_callback_or_the_error_handler_hears_and_only_once(string path, bool isServerThere, bool hasHandler, string expected)
    {
        if (!isServerThere)
            server.Stop();
        RestManager.Instance.ResourceAt(path, hasHandler ? Failed : null).Get(Answered);
        World.Current.Tick(30 * World.TicksPerSecond);
        Assert.Equal([expected], heard);
    }

    [Fact]
    public void Silence_is_an_error_after_twenty_seconds()
    {
        // This task never completes, so only the time limit can end the request.
        server.Transport = static _ => new TaskCompletionSource<HttpResponseMessage>().Task;
        ServerLink.Current = new(server.Client, IsAwaited: false);
        RestManager.Instance.ResourceAt("getTimestamp.php", Failed).Get(Answered);
        World.Current.Tick(19 * World.TicksPerSecond);
        Assert.Empty(heard);
        World.Current.Tick(2 * World.TicksPerSecond);
        Assert.Equal(["error UnknownError"], heard);
    }

    private void Answered(RestResponse reply) => heard.Add($"reply {reply.Status} {reply.HasError}");

    private void Failed(RestStatus status) => heard.Add($"error {status.Status}");
}
