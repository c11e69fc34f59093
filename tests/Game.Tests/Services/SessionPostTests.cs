/*
 * Checks that a session start whose post fails is sent later, once, and that the next start sends
 * a different one. The transport is exchanged midway: at first it throws for these posts, then
 * Listen delivers them and collects their bodies in taken.
 */
using Game.Services;
using Game.Tests.Account;
using static Game.Tests.Account.Visitor;

namespace Game.Tests.Services;

public sealed class SessionPostTests : IDisposable
{
    private readonly OwnServer server = new();
    private readonly List<string> taken = [];

    public void Dispose() => server.Dispose();

    [Fact]
    public void A_start_that_could_not_be_told_is_told_later_and_only_once()
    {
        server.Transport = request => IsPost(request) ? throw new HttpRequestException() : server.Deliver(request);
        server.Play();
        Pass(9);

        server.Transport = Listen;
        // Two checks in a row must still lead to a single post.
        AnalyticsCheck.Instance.CheckForOfflineEntry();
        AnalyticsCheck.Instance.CheckForOfflineEntry();
        Pass(1);
        var late = Assert.Single(taken);
        Assert.DoesNotContain(GWHelper.DeviceId, late, StringComparison.Ordinal);

        server.Play();
        Pass(9);
        Assert.Equal(2, taken.Count);
        Assert.NotEqual(late, taken[1]);
    }

    private static bool IsPost(HttpRequestMessage request) => request.RequestUri!.AbsolutePath.EndsWith("/sessionstart", StringComparison.Ordinal);

    private async Task<HttpResponseMessage> Listen(HttpRequestMessage request)
    {
        // The body is read before delivery but kept only after a successful reply, so a refused
        // post does not count.
        var body = IsPost(request) ? await request.Content!.ReadAsStringAsync() : null;
        var reply = await server.Deliver(request);
        if (body != null && reply.IsSuccessStatusCode)
            taken.Add(body);
        return reply;
    }
}
