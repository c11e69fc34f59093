/*
 * Follows the score card through several balls or a whole innings: wickets and replacements,
 * partnerships, dismissal texts, statistics and averages. Scorer supplies a card with line-ups;
 * Enter takes balls in order, while tests that choose the next batsman themselves call the card
 * directly. Some tests compare figures worked out by hand. Others let RandomInnings make the balls
 * and check that totals kept in different places agree.
 */
using Framework;
using Game.Match;
using static Game.Match.BallResultParameterStruct;
using Kind = Game.Match.BatsMan.OutResult;
using Stat = Game.Match.MatchStats.EStatType;

namespace Game.Tests.Match;

public class InningsTests
{
    private static readonly BallResultParameterStruct Single = FromScorebook(bat: 1);
    private static readonly BallResultParameterStruct Bowled = FromScorebook().Out(Kind.BOWLED);

    /// <summary>
    /// With 11 men the innings ends at ten wickets and with 10 at nine, as the last man has no
    /// partner. A twelfth man changes nothing, since ten wickets remain the limit.
    /// </summary>
    [Theory]
    [InlineData(11)]
    [InlineData(10)]
    [InlineData(12)]
    public void A_side_is_all_out_when_nobody_is_left_to_bat_on(int players)
    {
        var innings = new Scorer(players);
        var wickets = Math.Min(players - 1, 10);
        for (var wicket = 1; wicket <= wickets; wicket++)
        {
            // Asked before each wicket, so that an innings closed one wicket too early fails as
            // well.
            Assert.False(innings.Card.GetGameRuleStruct()._IsLastWicket);
            innings.Enter(Bowled);
        }
        Assert.True(innings.Card.GetGameRuleStruct()._IsLastWicket);
        Assert.Equal(wickets, innings.Score.mWicket);
    }

    [Fact]
    public void Who_retired_hurt_is_not_out_and_may_come_back()
    {
        // The two singles bring batsman 1 back to face, so it is he who retires and number 3 who
        // takes his place. The retirement is no wicket.
        var innings = new Scorer().Enter(Single, Single, BetweenBalls.Out(Kind.RETIRED_HURT));
        Assert.Equal((3, 0, "retired hurt"), (innings.Striker, innings.Score.mWicket, innings.Batsman(1).mOutStatus));

        innings.Card.UpdateScore(Bowled);
        // Goes to the card rather than through Enter so that the test can name who comes in.
        // Batsman 3 has just been bowled, and the hurt batsman 1 resumes, "not out" again.
        innings.Card.SetBatsmanOutLogic(1);
        Assert.Equal((1, 1, "not out"), (innings.Striker, innings.Score.mWicket, innings.Batsman(1).mOutStatus));
    }

    [Fact]
    public void A_historical_innings_goes_on_from_where_the_star_takes_over_also_when_resumed()
    {
        var played = TakenOver();
        for (var ball = 0; ball < 4; ball++)
            played.UpdateScore(Single);
        // The start at 200 for 3 is not among the saved balls, so the same start has to be set up
        // before the four balls are replayed.
        var resumed = TakenOver();
        resumed.ResumeSavedMatch(played.mSavedBallList);

        foreach (var card in new[] { played, resumed })
        {
            var star = card.mBattingLineup._BatsManOnStrike;
            // The start is 243 balls, or 40.3 overs. Four more make 247, which is 41 overs and one
            // ball.
            Assert.Equal((204, "41.1", 41), (card.mScore.mRun, card.mScore.Overs, card.GetCurrentOverNo()));
            // All four singles belong to the star. Under the usual change of ends his partner
            // would have faced some of them.
            Assert.Equal(("Batter 5", 4, 4), (star.mAssignedCricketer._Name, star._IndexTeam, star.mRun));
            // The star has used four balls and made 4 of the 20 he needs. With five balls allowed
            // the match is still open, with four it is lost.
            Assert.Equal(GameResult.IN_PROGRESS, ResultWith(ballsToPlay: 5, card));
            Assert.Equal(GameResult.LOST, ResultWith(ballsToPlay: 4, card));
        }

        static GameResult ResultWith(int ballsToPlay, ScoreCard card) =>
            new LegendaryModeMatchData { _MatchStartScore = 200, _TargetScore = 20, _BallsPlayed = 243, _BallsToPlay = ballsToPlay }.ResultAfter(card.GetGameRuleStruct());

        static ScoreCard TakenOver()
        {
            // The figures are written straight into the score, with no balls entered, so the saved
            // list later holds only what the star has faced.
            var card = new Scorer(mode: GameMode.LEGEND).Card;
            (card.mScore.mRun, card.mScore.mBall, card.mScore.mWicket) = (200, 243, 3);
            for (var wicket = 0; wicket < 3; wicket++)
            {
                // Marks the striker out and brings in the next man three times. Batters 1, 3 and 4
                // go this way, which leaves Batter 5 on strike with Batter 2 as partner.
                card.mBattingLineup._BatsManOnStrike.mIsOut = true;
                card.mBattingLineup.GetNextBatsman();
            }
            return card;
        }
    }

    [Fact]
    public void Entering_balls_asks_for_no_memory()
    {
        var chance = new RandomSource(1);
        // The balls are made in advance, so that making them is not counted as memory asked for by
        // the card.
        var balls = Enumerable.Range(0, 60).Select(_ => RandomInnings.Ball(chance)).ToArray();
        // A first innings with the same balls does the work that happens only once, such as
        // compiling the methods. The range also shows that the sample has wickets in it and does
        // not bowl the side out.
        Assert.InRange(new Scorer().Enter(balls).Score.mWicket, 2, 9);

        var innings = new Scorer();
        var asked = 0L;
        foreach (var ball in balls)
        {
            // Only UpdateScore lies between the two readings; bringing in the next batsman stays
            // outside. The counter belongs to this thread, so work on other threads does not
            // disturb it.
            var before = GC.GetAllocatedBytesForCurrentThread();
            innings.Card.UpdateScore(ball);
            asked += GC.GetAllocatedBytesForCurrentThread() - before;
            innings.Card.mBattingLineup.GetNextBatsman();
        }
        Assert.Equal(0, asked);
    }

    /// <summary>
    /// Fielders count from 0, so fielder 3 is "Fielder 4". Fielder 0 is the bowler himself, hence
    /// "c &amp; b", and a catch without a fielder goes to "sub".
    /// </summary>
    [Fact]
    public void The_scorecard_names_bowler_and_fielder()
    {
        (BallResultParameterStruct Ball, string Text)[] dismissals =
        [
            (Bowled, "b Fielder 1"),
            (FromScorebook().Out(Kind.CATCH, fielder: 0), "c & b Fielder 1"),
            (FromScorebook().Out(Kind.CATCH, fielder: 3), "c Fielder 4 b Fielder 1"),
            (FromScorebook().Out(Kind.CATCH), "c sub b Fielder 1"),
            (FromScorebook().Out(Kind.LBW), "lbw b Fielder 1"),
            (FromScorebook(wides: 1).Out(Kind.STUMPING, fielder: 6), "st Fielder 7 b Fielder 1"),
            (FromScorebook().Out(Kind.RUNOUT, DismissedBatsman.Striker, fielder: 2), "run out (Fielder 3)"),
        ];
        foreach (var (ball, text) in dismissals)
            Assert.Equal(text, new Scorer().Enter(ball).Batsman(1).mOutStatus);
    }

    [Fact]
    public void Partnerships_hold_every_run_of_the_innings()
    {
        // First pair: 1 + 4 off the bat and 5 + 1 extras make 11. The wide is not a legal ball, so
        // the wicket falls at 0.4. In the second, batsman 3 makes 2 and 1, batsman 2 then hits the
        // single, and it is his partner who is run out.
        var innings = new Scorer().Enter(
            Single, FromScorebook(bat: 4), FromScorebook(wides: 5), FromScorebook(legByes: 1), Bowled, // 1 is out, 2 stays
            FromScorebook(bat: 2), FromScorebook(noBalls: 1, bat: 1), Single.Out(Kind.RUNOUT, DismissedBatsman.NonStriker, atBowlerEnd: true));

        var first = innings.Card.Partnerships[0];
        Assert.Equal((1, 1, 2, 4, 6), (first.firstBatsmanId, first.firstBatsmanRun, first.secondBatsmanId, first.secondBatsmanRun, first.extra));
        Assert.Equal((2, 2, "0.4", "11 - 1"), (first.firstBatsmanBall, first.secondBatsmanBall, first.over, first.run));
        var second = innings.Card.Partnerships[1];
        Assert.Equal((3, 3, 2, 1, 1), (second.firstBatsmanId, second.firstBatsmanRun, second.secondBatsmanId, second.secondBatsmanRun, second.extra));
        // Each run must lie in exactly one partnership, either under a batsman or under extras.
        Assert.Equal(
            innings.Score.mRun,
            innings.Card.Partnerships.Sum(pair => pair.firstBatsmanRun + pair.secondBatsmanRun + pair.extra));
    }

    [Fact]
    public void Challenges_get_their_figures_as_they_stood_until_they_ask_anew()
    {
        // Five deliveries for 10 runs. Only the four that reached the boundary counts as FOURRUNS,
        // while the wide does count in BALLS_PLAYED.
        var innings = new Scorer().Enter(FromScorebook(bat: 4), FromScorebook(bat: 4, boundary: false), FromScorebook(wides: 1), Single, Bowled);
        var stats = new MatchStats(innings.Card);
        Stat[] asked = [Stat.FOURRUNS, Stat.ONERUN, Stat.WIDE_BALLS, Stat.BALLS_PLAYED, Stat.WICKETS_SAVED, Stat.TOTAL_RUNS, Stat.MAN_OF_THE_MATCH];
        Assert.Equal([1, 1, 1, 5, 9, 10, 0], asked.Select(stats.GetMatchStat));

        innings.Enter(FromScorebook(bat: 6), FromScorebook(bat: 4));
        // Ten more runs are on the card by now, but the statistics keep their earlier reading
        // until FlushData is called.
        Assert.Equal(10, stats.GetMatchStat(Stat.TOTAL_RUNS));
        stats.FlushData();
        // MAN_OF_THE_MATCH gives a place counted from 0. Batsman 1 led with 9 runs, and batsman 3,
        // at place 2, has passed him with 6 + 4 = 10.
        Assert.Equal([2, 1, 1, 7, 9, 20, 2], asked.Select(stats.GetMatchStat));
        // Place 11 lies beyond the eleven batsmen and gives 0 rather than an exception.
        Assert.Equal((1, 0), (stats.GetBowlerStat(Stat.WICKET_HIT, 0), stats.GetBatsManStat(Stat.TOTAL_RUNS, 11)));
    }

    [Fact]
    public void The_books_balance_after_any_innings()
    {
        for (ulong seed = 1; seed <= 100; seed++)
        {
            var innings = new Scorer();
            var chance = new RandomSource(seed);
            // Stops at the last wicket or after 120 legal balls, whichever comes first. The bowler
            // is taken from the number of completed overs, so seven men take turns.
            while (!innings.Card.GetGameRuleStruct()._IsLastWicket && innings.Score.mBall < 120)
                innings.Play(RandomInnings.Ball(chance), Scorer.FirstBowler + (innings.Card.GetCurrentOverCount() % 7), cameIn: 0);

            var score = innings.Score;
            var batsmen = innings.Card.mBattingLineup._ListBatsMan;
            var bowlers = innings.Card.mBowlingLineup._ListBowler;
            Assert.Equal(score.mRun, batsmen.Sum(batsman => batsman.mRun) + score.mExtra);
            // Byes, leg-byes and penalty runs are in the total but not charged to a bowler, so
            // they are added back.
            Assert.Equal(score.mRun, bowlers.Sum(bowler => bowler.mRun) + score.mByeRun + score.mLegByeRun + score.mPenaltyRun);
            Assert.Equal(score.mRun, innings.Card.Partnerships.Sum(pair => pair.firstBatsmanRun + pair.secondBatsmanRun + pair.extra));
            Assert.Equal(score.mExtra, score.mWideRun + score.mNoBallRun + score.mByeRun + score.mLegByeRun + score.mPenaltyRun);
            Assert.Equal(score.mBall, bowlers.Sum(bowler => bowler.mBall));
            // A no-ball counts as faced by the batsman but not as a ball of the innings, hence the
            // subtraction. Wides count in neither.
            Assert.Equal(score.mBall, batsmen.Sum(batsman => batsman.mBall) - bowlers.Sum(bowler => bowler.mNoBall));
            Assert.Equal(score.mWicket, batsmen.Count(batsman => batsman.mIsOut));
            Assert.Equal(score.mWicket, score.mFallOfWicketList.Count);
        }
    }

    /// <summary>
    /// The middle rows lie exactly between two values: 1 off 32 is 3.125 and goes down to 3.12,
    /// while 3 off 32 is 9.375 and goes up to 9.38.
    /// </summary>
    [Theory]
    [InlineData(33, 21, 157.14f)]
    [InlineData(1, 32, 3.12f)]
    [InlineData(3, 32, 9.38f)]
    [InlineData(0, 5, 0f)]
    public void Strike_rates_have_two_decimals_and_ties_go_to_the_even_one(int runs, int balls, float rate) =>
        Assert.Equal(rate, new BatsMan { mRun = runs, mBall = balls }.GetStrikeRate());

    /// <summary>
    /// 26 balls are 4.2 overs. 35 * 6 / 26 gives 8.08, whereas dividing by 4.2 as if it were a
    /// decimal would give 8.33.
    /// </summary>
    [Fact]
    public void A_bowlers_economy_counts_his_balls_not_his_overs() =>
        Assert.Equal(8.08f, new Bowler(0, new()) { mRun = 35, mBall = 26 }.GetEconomyRate(), precision: 2);
}
