/*
 * Checks how challenges between friends count matches, and when they pay. Ask installs a single
 * challenge with ID 1 and a reward of 30 SP; MatchBegins and MatchEnds then report what a match
 * brought. These helpers each create a new FriendlyPvpChallenges, so progress has to live outside
 * the instance and last from one to the next.
 */
using Game.Data;
using Game.Lobby;
using Game.Tests.Home;
using static Game.Data.ConditionsEnum;

namespace Game.Tests.Pvp;

/// <summary>The challenges of matches between friends. The player has joined: nobody has made him a host.</summary>
public sealed class FriendsChallengeTests : IDisposable
{
    private readonly Hub hub = new(level: 3);

    public FriendsChallengeTests() => StaticGameData.Instance.FetchLobbyRelatedData();

    /// <summary>
    /// Single throws unless there is exactly one challenge, so this holds after Ask and before the
    /// set is renewed.
    /// </summary>
    private static SocialChallange_ChallangesFetch Only => new FriendlyPvpChallenges().GetChallengesFromServer().Single();

    public void Dispose() => hub.Dispose();

    // Two matches with 2 and 3 sixes; the first is lost, the second won.
    [Theory]
    [InlineData("0/3", "2/3", "3/3", SIX, 3)]
    [InlineData("0/2", "0/2", "1/2", WIN, 2)]
    [InlineData("0/1", "0/1", "1/1", SIX, 3, MATCH, 1)]
    [InlineData("1/3", "1/3", "2/3", MATCH_JOIN_SUCCESS, 3)]
    [InlineData("0/1", "0/1", "0/1", MATCH_HOST_SUCCESS, 1)]
    [InlineData("0/2", "0/2", "0/2", MATCH, 2, PLAYED_WITH_TEAM, 3)]
    public void Each_counts_what_it_asks_for(string begun, string afterFirst, string afterSecond, params object[] asked)
    {
        // Sixes add up and stop at the total: 2, then 2 + 3 shown as 3/3. With SIX 3 and MATCH 1
        // they must fall in one match, so 2 leave 0/1 and 3 make 1/1.
        Ask(asked);
        MatchBegins();
        Assert.Equal(begun, Only.progressText);
        MatchEnds(sixes: 2, wins: 0);
        Assert.Equal(afterFirst, Only.progressText);
        MatchBegins();
        MatchEnds(sixes: 3, wins: 1);
        Assert.Equal(afterSecond, Only.progressText);
    }

    [Fact]
    public void One_is_paid_once_and_only_when_it_is_complete()
    {
        Ask(MATCH, 1);
        var (store, before) = (new FriendlyPvpChallenges(), hub.Player.GetCurrSoicalPointsCnt());
        Assert.Equal(0, store.Claim(1));
        MatchEnds(sixes: 0, wins: 0);
        // Tuple items are evaluated from left to right: the first claim pays 30, the second 0.
        Assert.Equal((30, 0), (store.Claim(1), store.Claim(1)));
        Assert.Equal(before + 30, hub.Player.GetCurrSoicalPointsCnt());
    }

    [Fact]
    public void One_that_is_complete_when_its_day_ends_is_paid_with_the_next_set()
    {
        Ask(MATCH, 1);
        var (store, before) = (new FriendlyPvpChallenges(), hub.Player.GetCurrSoicalPointsCnt());
        MatchEnds(sixes: 0, wins: 0);
        Assert.Equal((30, 0), (store.RenewWhenDue(), store.RenewWhenDue()));
        Assert.Equal((before + 30, 4), (hub.Player.GetCurrSoicalPointsCnt(), store.GetChallengesFromServer().Count));
    }

    private static void Ask(params object[] asked)
    {
        var challenge = new SocialChallange_ChallangesFetch { Challange_ID = 1, reward = new() { SP = 30 } };
        // The flat list alternates condition and number, so it needs an even length.
        foreach (var pair in asked.Chunk(2))
            challenge.AddCondition((ConditionsEnum)pair[0], (int)pair[1]);
        new FriendlyPvpChallenges().InitializeNewChallengeData([challenge]);
    }

    private static void MatchBegins() => new FriendlyPvpChallenges().UpdateChallengeIfExist(MATCH_JOIN_SUCCESS, 1);

    private static void MatchEnds(int sixes, int wins)
    {
        var judge = new FriendlyPvpChallenges();
        // The figures belong to this one judge and must be set before the update counts them.
        judge.SetStatsData(SIX, sixes);
        judge.SetStatsData(MATCH, 1);
        judge.SetStatsData(WIN, wins);
        judge.UpdateChallengesData([], 0, updateOnServer: true);
    }
}
