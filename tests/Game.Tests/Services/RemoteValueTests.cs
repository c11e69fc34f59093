/*
 * Checks which numbers and texts RemoteConfigHandler gives out before a fetch, after one and at a
 * later start without a server, and what an unusable value or reply does to them. Serve answers
 * requests for the remote values and hands other requests to the test server, so it is called
 * before the world or the play begins. Heard then reads the three keys together.
 */
using Game.Launch;
using Game.Tests.Account;
using static Game.Services.RemoteConfigHandler;

namespace Game.Tests.Services;

public sealed class RemoteValueTests : IDisposable
{
    private const string Revives = "KEY_QMT_MAX_REVIVES_INMATCH";
    private const string LeaguePrice = "KEY_DEDUCT_GEMS_COUNT_LEAGUE_IN_QM";
    private const string Meter = "KEY_QMT_TIMING_METER";

    private readonly OwnServer server = new();

    public void Dispose() => server.Dispose();

    [Fact]
    public void A_start_begins_with_the_shipped_values_and_later_with_those_last_fetched()
    {
        Serve("{'" + Revives + "':7,'" + Meter + "':{'Items':[]}}");
        server.CreateWorld();
        LastingObjects.Create(waitForSignIn: false);
        // The world has not ticked yet, so the prepared reply has had no effect.
        Assert.Equal((2, 2, null), Heard());

        // What the server no longer names goes back to the default.
        Visitor.Pass(0.1);
        Assert.Equal((7, 10, """{"Items":[]}"""), Heard());

        server.Stop();
        server.Transport = null;
        server.Play();
        Assert.Equal((7, 10, """{"Items":[]}"""), Heard());
    }

    /// <summary>
    /// A word or null gives the revives 0, an empty text gives the price 10, and a real 0 stays 0.
    /// Replies that are no object leave both at the shipped 2.
    /// </summary>
    [Theory]
    [InlineData("{'" + Revives + "':'many','" + LeaguePrice + "':'','" + Meter + "':'NA'}", 0, 10)]
    [InlineData("{'" + Revives + "':null,'" + LeaguePrice + "':0}", 0, 0)]
    [InlineData("[1]", 2, 2)]
    [InlineData("null", 2, 2)]
    public void A_value_that_is_none_gives_the_default_and_a_reply_that_is_none_changes_nothing(string reply, int revives, int price)
    {
        Serve(reply);
        server.Play();
        Assert.Equal((revives, price, null), Heard());
    }

    private static (int, int, string?) Heard() => (GetInt(Revives), GetInt(LeaguePrice), GetValue(Meter));

    /// <summary>
    /// Single quotes become double ones throughout, so a served value cannot contain an apostrophe.
    /// </summary>
    private void Serve(string values) => server.Transport = request => request.RequestUri!.AbsolutePath.EndsWith("/remote-values")
        ? Task.FromResult(new HttpResponseMessage { Content = new StringContent($"{{'status':{{'code':200}},'data':{values}}}".Replace('\'', '"')) })
        : server.Deliver(request);
}
