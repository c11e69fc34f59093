/*
 * Checks the career's challenges against their own texts. Check reads a number and the kind of
 * feat from the text, Write puts that feat on a score card, and the game's PlayoffChallenges
 * judges it. Each challenge has to pass with exactly what it asks and, if it names a number, fail
 * when it is missed by one. The wording is thus the only source of what is expected: a text in a
 * new form must be understood by NumberIn, Players and Write, or the test fails.
 */
using System.Text.RegularExpressions;
using Game.App.Texts;
using Game.Data;
using Game.Match;

namespace Game.Tests.Career;

/// <summary>Reads each challenge as a player does, and writes the card of a match that does just that, or just fails to.</summary>
public sealed class FixtureChallengeTests
{
    /// <summary>
    /// Given to players who don't fit the text. It is far above what is asked, so a judge that
    /// counts the wrong player passes a card that should fail.
    /// </summary>
    private const int Plenty = 300;

    /// <summary>
    /// The place in the array is the number: "without" is 0, "a" and "one" are 1, "ten" is 10.
    /// </summary>
    private static readonly string[] Numbers = ["without", "a|one", "two", "three", "four", "five", "six", "seven", "eight", "nine", "ten"];

    /// <summary>
    /// The first pattern found in the text decides, so "with one" stays last: it takes any player
    /// and would otherwise win over a closer description that follows those words.
    /// </summary>
    private static readonly (string Words, Func<Cricketer, bool> Is)[] Players =
    [
        ("Ravlo", static player => player._Name.StartsWith("Ravlo", StringComparison.Ordinal)),
        ("left-hander", static player => $"{player._BattingHand}" == "LEFT"),
        ("fast bowler", static player => player._BowlingType == Cricketer.BOWLING_TYPE.FAST),
        ("leg.spin", static player => player._BowlingType == Cricketer.BOWLING_TYPE.LEG_SPIN),
        ("with one", static _ => true),
    ];

    [Fact]
    public void Every_challenge_is_met_by_what_its_text_asks_and_by_nothing_less()
    {
        using var player = CareerPlayer.AtDoor(level: 3);
        var tables = StaticGameData.Instance;
        foreach (var season in tables.mSeasonModeData)
            foreach (var club in season.GetTeamIds().Take(season.IsTimeBase ? int.MaxValue : 1))
                foreach (var (index, fixture) in season.FixtureDetails.Index())
                {
                    var challenges = PlayoffChallenges.OfFixture(season, index);
                    Assert.Equal([10, 20, 30], challenges.Select(static challenge => challenge.reward.playoffChallangeRewards.ChallengePoints));
                    Assert.All(challenges, challenge => Check(challenge, fixture, tables.GetTeamInfo(club, GameMode.SEASON)!));
                }
    }

    [Theory]
    [InlineData(12, true)]
    [InlineData(11, false)]
    public void Who_has_won_his_chase_has_made_all_the_runs_that_a_challenge_may_ask(int runs, bool isMet)
    {
        // The chase has a target of 12. With 12 runs it is won and the challenge is met, whatever
        // number it names. With 11 it must fail, which also shows that the challenge asks for more
        // than 11.
        using var player = CareerPlayer.AtDoor(level: 3);
        var (tables, profile) = (StaticGameData.Instance, ProfileManager.Instance);
        List<SocialChallange_ChallangesFetch> judged =
        [
            tables.mSeasonModeData.SelectMany(static season => season.FixtureDetails.SelectMany((_, index) => PlayoffChallenges.OfFixture(season, index)))
                .First(static challenge => I2Utility.GetTermValue(challenge.TextID).EndsWith("as a team", StringComparison.Ordinal)),
        ];
        profile.mCurrPlayingMatchData = new SeasonModeMatchData { _matchInning = Inning.SECOND, _TargetScore = 12 };
        var club = tables.GetTeamInfo(tables.mSeasonModeData[0].GetTeamIds()[0], GameMode.SEASON)!;
        var card = new ScoreCard(new BattingLineup(aTeam: club), new BowlingLineup(GameMode.SEASON, club), GameMode.SEASON);
        (card.mScore.mRun, card.mScore.mBall) = (runs, 6);

        new PlayoffChallenges().EvaluateInnings(ref judged, card, GamePlayMode.BATTING);

        Assert.Equal(isMet, judged[0].isChallangeComplete);
    }

    private static void Check(SocialChallange_ChallangesFetch challenge, FixtureDetails fixture, TeamDataContainer club)
    {
        var text = I2Utility.GetTermValue(challenge.TextID);
        var (asked, needsWin) = (NumberIn(text), text.StartsWith("Win", StringComparison.Ordinal));

        // The text stands on both sides only so that a failure names the challenge. A text that
        // begins with "Win" must fail in a lost match, and any other must not care about the
        // result.
        Assert.Equal((text, true, !needsWin), (text, IsMet(asked, hasWon: true), IsMet(asked, hasWon: false)));
        // After "Win" the number is an upper limit, of balls or wickets, so one more fails: asked
        // for 0 wickets, 1 is too many. Elsewhere it is a minimum and one less fails. "Win the
        // match" has no number to miss.
        if (text != "Win the match")
            Assert.False(IsMet(needsWin ? asked + 1 : asked - 1, hasWon: true), text);

        bool IsMet(int count, bool hasWon)
        {
            var card = new ScoreCard(new BattingLineup(aTeam: club), new BowlingLineup(GameMode.SEASON, club), GameMode.SEASON);
            (card.mScore.mRun, card.mScore.mBall) = (fixture.MinScore, fixture.OverCount * CurrentOver.BallsInOver);
            Write(card, text, count);
            List<SocialChallange_ChallangesFetch> judged = [challenge];
            var judge = new PlayoffChallenges();
            // Only the sides that the fixture lets him play are judged, both for BOTH, and the
            // result comes last. The verdict is read from the list, which the judge takes by
            // reference.
            foreach (var side in (GamePlayMode[])[GamePlayMode.BATTING, GamePlayMode.BOWLING])
                if (fixture.GetMatchGamePlayMode() == side || fixture.GetMatchGamePlayMode() == GamePlayMode.BOTH)
                    judge.EvaluateInnings(ref judged, card, side);
            judge.EvaluateResult(ref judged, hasWon);
            return judged[0].isChallangeComplete;
        }
    }

    /// <summary>
    /// Takes the first word that is a number in digits or in the table: in "Hit two sixes", "Hit"
    /// gives -1 and "two" gives 2. A text without any gives 0.
    /// </summary>
    private static int NumberIn(string text) => text.Split(' ')
        .Select(static word => int.TryParse(word, out var number) ? number : Array.FindIndex(Numbers, words => words.Split('|').Contains(word)))
        .FirstOrDefault(static number => number >= 0);

    private static void Write(ScoreCard card, string text, int count)
    {
        var (batsmen, bowlers) = (card.mBattingLineup._ListBatsMan, card.mBowlingLineup._ListBowler);
        // Must be tested before "Win with", which also matches the beginning of "Win within" and
        // would set wickets instead of balls.
        if (Says("^Win within"))
        {
            Assert.True(count <= card.mScore.mBall, text);
            card.mScore.mBall = count;
        }
        else if (Says("^Win with"))
            card.mScore.mWicket = count;
        else if (Says("as a team"))
            card.mScore.mRun = count;
        else if (Says("^Score"))
            Bat(static (batsman, runs) => batsman.mRun = runs);
        else if (Says(@"^Hit \w+ six"))
            Bat(static (batsman, sixes) => batsman.m6s = sixes);
        else if (Says(@"^Hit \w+ four"))
            Bat(static (batsman, fours) => batsman.m4s = fours);
        else if (Says("^Take"))
            Bowl(static (bowler, wickets) => bowler.mWicket = wickets);
        else if (Says("caught$"))
            Bowl(static (bowler, catches) => bowler.mCatchOuts = catches);
        else if (Says("^Bowl .* out$"))
            Bowl(static (bowler, bowled) => bowler.mBowledOuts = bowled);
        else
            Assert.Equal("Win the match", text);

        bool Says(string words) => Regex.IsMatch(text, words);

        void Bat(Action<BatsMan, int> set) => Share(batsmen, static batsman => batsman.mAssignedCricketer, set);

        void Bowl(Action<Bowler, int> set) => Share(bowlers, static bowler => bowler.mAssignedCricketer, set);

        // A feat of the side is spread over it. For that of one player, each who could do it gets as far, and all others do far more.
        void Share<T>(T[] side, Func<T, Cricketer> who, Action<T, int> set)
        {
            // Find returns an empty tuple when no pattern fits, so a null predicate means that the
            // feat belongs to the whole side.
            var counts = Array.Find(Players, kind => Says(kind.Words)).Is;
            foreach (var (place, one) in side.Index())
                set(one, counts == null ? (count + place) / side.Length : counts(who(one)) ? count : Plenty);
        }
    }
}
