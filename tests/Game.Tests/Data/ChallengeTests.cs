/*
 * Holds challenges, written as short texts of NAME=value pairs, against the figures of players and
 * match results, and compares the progress shown. Asking builds a challenge from such a text and
 * Read splits it. The judge is first given the challenges; then each pass resets its figures, sets
 * new ones and evaluates, while the progress itself stays in the challenges. Two further tests
 * cover stored challenges and the turn of the sets.
 */
using Game.Data;
using Game.Launch;
using static Game.Data.ConditionsEnum;

namespace Game.Tests.Data;

public sealed class ChallengeTests : IDisposable
{
    /// <summary>
    /// Field initialisers run from top to bottom before the constructor's body, so the world exists
    /// before the judge is made and the scene is opened.
    /// </summary>
    private readonly Framework.World world = Startup.CreateWorld(seed: 1);
    private readonly PlayoffChallenges judge = new() { pSeasonId = "S_0" };

    public ChallengeTests()
    {
        GameScenes.Open("own-home");
        ReturningPlayer.Arrive();
    }

    public void Dispose() => Startup.End(world);

    /// <param name="asks">The conditions; the first is the one that is counted.</param>
    /// <param name="passes">The figures of one player after the other, and of the result.</param>
    /// <param name="shown">The progress at the end, with a star when it is complete.</param>
    [Theory]
    [InlineData("SIX=3 CHALLENGE_TYPE=0", "SIX=1 | SIX=1", "2/3")]
    [InlineData("SIX=3 CHALLENGE_TYPE=0", "SIX=1 | SIX=1 | WIN=1", "0/3")]
    [InlineData("SIX=3 CHALLENGE_TYPE=0", "SIX=1 | SIX=4 | WIN=0", "3/3*")]
    [InlineData("SIX=3 CHALLENGE_TYPE=0", "CHALLENGE_TYPE=1 SIX=3", "0/3")]
    [InlineData("SIX=3 CHALLENGE_TYPE=0 WIN=1", "SIX=2 | SIX=1 | SIX=0 | WIN=1", "3/3*")]
    [InlineData("SIX=3 CHALLENGE_TYPE=0 WIN=1", "SIX=2 | SIX=1 | WIN=0", "0/3")]
    [InlineData("SIX=3 CHALLENGE_TYPE=0 BATSMEN_TYPE=1", "BATSMEN_TYPE=1 SIX=2 | BATSMEN_TYPE=1 SIX=2 | BATSMEN_TYPE=2 SIX=3", "0/3")]
    [InlineData("FOUR=2 CHALLENGE_TYPE=0 CRICKETER_RARITY=6", "CRICKETER_RARITY=4 CRICKETER_MODE=6 FOUR=2", "2/2*")]
    [InlineData("FOUR=2 CHALLENGE_TYPE=0 CRICKETER_RARITY=6", "CRICKETER_RARITY=4 CRICKETER_MODE=5 FOUR=2", "0/2")]
    [InlineData("RUNS_SCORED=30 CHALLENGE_TYPE=0", "RUNS_SCORED=30 BATSMAN_SCORE=2", "30/30*")]
    [InlineData("RUNS_SCORED=30 CHALLENGE_TYPE=0", "RUNS_SCORED=20 | RUNS_SCORED=20", "0/30")]
    [InlineData("RUNS_SCORED=30 CHALLENGE_TYPE=0 BATSMEN_TYPE=0", "RUNS_SCORED=50 BATSMAN_SCORE=29", "0/30")]
    [InlineData("RUNS_SCORED=30 CHALLENGE_TYPE=0 OVERS=5", "RUNS_SCORED=30 OVERS_PLAYED=5", "30/30*")]
    [InlineData("RUNS_SCORED=30 CHALLENGE_TYPE=0 OVERS=5", "RUNS_SCORED=30 OVERS_PLAYED=6", "0/30")]
    [InlineData("RUNS_SCORED=30 CHALLENGE_TYPE=0 WICKETS_SAVED=9", "RUNS_SCORED=30 WICKETS_SAVED=8", "0/30")]
    [InlineData("WICKETS_SAVED=9 CHALLENGE_TYPE=0", "WICKETS_SAVED=8 | WICKETS_SAVED=8", "0/9")]
    [InlineData("WICKETS_SAVED=9 CHALLENGE_TYPE=0", "WICKETS_SAVED=9", "9/9*")]
    [InlineData("WICKETS_TAKEN=2 CHALLENGE_TYPE=1", "WICKETS_TAKEN=1 | WICKETS_TAKEN=1", "2/2*")]
    [InlineData("WICKETS_TAKEN=2 CHALLENGE_TYPE=1 BOWLER_TYPE=3", "BOWLER_TYPE=3 WICKETS_TAKEN=1 | BOWLER_TYPE=1 WICKETS_TAKEN=2", "0/2")]
    [InlineData("WICKETS_TAKEN=2 CHALLENGE_TYPE=1 DELIVERIES=12", "WICKETS_TAKEN=2 BALLS_PLAYED=13", "0/2")]
    [InlineData("DELIVERIES=12 CHALLENGE_TYPE=1", "BALLS_PLAYED=9", "12/12*")]
    [InlineData("WIN=1 CHALLENGE_TYPE=0", "SIX=9 | WIN=1", "1/1*")]
    [InlineData("WIN=1 CHALLENGE_TYPE=0", "WIN=0", "0/1")]
    [InlineData("SIX=1", "SIX=9", "0/1")]
    public void A_challenge_is_held_against_each_player_and_then_the_result(string asks, string passes, string shown)
    {
        // How the rows work for SIX=3: two players with one six each reach 2/3, but a result that
        // follows sets unfinished progress back to 0/3. With 1 and then 4 sixes the count stops at
        // 3/3 and is complete, so even a lost match leaves it. Where WIN=1 is asked as well, a
        // lost match brings 3/3 down to 0/3.
        List<SocialChallange_ChallangesFetch> challenges = [Asking(asks)];
        judge.InitializeNewChallengeData(challenges);

        foreach (var pass in passes.Split(" | "))
        {
            // Without this, one player's figures would count again for the next. Sixes and wickets
            // add up over the passes, but runs must come from a single one: 20 and 20 give 0/30.
            judge.ResetStats();
            foreach (var (figure, value) in Read(pass))
                judge.SetStatsData(figure, value);
            // The list goes in by reference, so it is read again from the variable afterwards and
            // not through an earlier copy of the row.
            judge.EvaluateChallengeConditions(ref challenges);
        }

        // Some figures are limits to stay within: 9 balls fulfil DELIVERIES=12 and show 12/12, 13
        // balls spoil it. Runs are the total unless a batsman type is named; then BATSMAN_SCORE
        // counts, and 29 fails although RUNS_SCORED is 50.
        Assert.Equal(shown, challenges[0].progressText + (challenges[0].isChallangeComplete ? "*" : ""));
    }

    [Fact]
    public void Stored_challenges_stand_by_their_progress_and_a_reset_spares_the_complete()
    {
        List<SocialChallange_ChallangesFetch> challenges = [Asking("SIX=4 CHALLENGE_TYPE=0"), Asking("SIX=2 CHALLENGE_TYPE=0")];
        judge.InitializeNewChallengeData(challenges);
        // Three sixes leave the first challenge at 3/4 and complete the second, whose count stops
        // at 2/2.
        judge.SetStatsData(SIX, 3);
        judge.EvaluateChallengeConditions(ref challenges);

        judge.UpdateChallengesData(challenges, 0, updateOnServer: false);
        // The complete challenge comes back first although it was given second, so a caller can't
        // rely on the order it stored.
        Assert.Equal(["2/2", "3/4"], judge.GetChallengesFromServer().Select(static challenge => challenge.progressText));
        judge.ResetChallenges(updateOnServer: false);
        Assert.Equal(["2/2", "0/4"], judge.GetChallengesFromServer().Select(static challenge => challenge.progressText));
    }

    [Fact]
    public void Every_set_has_its_turn_before_one_comes_again()
    {
        var picks = Enumerable.Range(0, 12).Select(_ => judge.GetNextSetOfChallangeIndex(item: 0, count: 3)).ToArray();

        // Twelve picks from three sets make four rounds. Each is sorted before comparing, because
        // only the absence of repeats is asked for and not the order.
        Assert.All(picks.Chunk(3), static round => Assert.Equal([0, 1, 2], round.Order()));
    }

    private static SocialChallange_ChallangesFetch Asking(string conditions)
    {
        // The first pair names the condition whose count is shown, so the order in the text
        // matters; that pair is added as a condition too.
        var challenge = new SocialChallange_ChallangesFetch { progressionMatrixId = (int)Read(conditions)[0].Name };
        foreach (var (name, value) in Read(conditions))
            challenge.AddCondition(name, value);
        return challenge;
    }

    /// <summary>
    /// A misspelt name, a missing "=" or a bad number throws, so a mistake in a row fails its test
    /// instead of changing its meaning.
    /// </summary>
    private static (ConditionsEnum Name, int Value)[] Read(string pairs) =>
        [.. pairs.Split(' ').Select(static pair => pair.Split('=')).Select(static pair => (Enum.Parse<ConditionsEnum>(pair[0]), int.Parse(pair[1], null)))];
}
