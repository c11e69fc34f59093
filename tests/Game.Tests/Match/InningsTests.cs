using Framework;
using Game.Match;
using static Game.Match.BallResultParameterStruct;
using Kind = Game.Match.BatsMan.OutResult;

namespace Game.Tests.Match;

public class InningsTests
{
    private static readonly BallResultParameterStruct Single = FromScorebook(bat: 1);
    private static readonly BallResultParameterStruct Bowled = FromScorebook().Out(Kind.BOWLED);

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
            Assert.False(innings.Card.GetGameRuleStruct()._IsLastWicket);
            innings.Enter(Bowled);
        }
        Assert.True(innings.Card.GetGameRuleStruct()._IsLastWicket);
        Assert.Equal(wickets, innings.Score.mWicket);
    }

    [Fact]
    public void Who_retired_hurt_is_not_out_and_may_come_back()
    {
        var innings = new Scorer().Enter(Single, Single, BetweenBalls.Out(Kind.RETIRED_HURT));
        Assert.Equal((3, 0, "retired hurt"), (innings.Striker, innings.Score.mWicket, innings.Batsman(1).mOutStatus));

        innings.Card.UpdateScore(Bowled);
        innings.Card.SetBatsmanOutLogic(1);
        Assert.Equal((1, 1, "not out"), (innings.Striker, innings.Score.mWicket, innings.Batsman(1).mOutStatus));
    }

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
        var innings = new Scorer().Enter(
            Single, FromScorebook(bat: 4), FromScorebook(wides: 5), FromScorebook(legByes: 1), Bowled, // 1 is out, 2 stays
            FromScorebook(bat: 2), FromScorebook(noBalls: 1, bat: 1), Single.Out(Kind.RUNOUT, DismissedBatsman.NonStriker, atBowlerEnd: true));

        var first = innings.Card.Partnerships[0];
        Assert.Equal((1, 1, 2, 4, 6), (first.firstBatsmanId, first.firstBatsmanRun, first.secondBatsmanId, first.secondBatsmanRun, first.extra));
        Assert.Equal((2, 2, "0.4", "11 - 1"), (first.firstBatsmanBall, first.secondBatsmanBall, first.over, first.run));
        var second = innings.Card.Partnerships[1];
        Assert.Equal((3, 3, 2, 1, 1), (second.firstBatsmanId, second.firstBatsmanRun, second.secondBatsmanId, second.secondBatsmanRun, second.extra));
        Assert.Equal(
            innings.Score.mRun,
            innings.Card.Partnerships.Sum(pair => pair.firstBatsmanRun + pair.secondBatsmanRun + pair.extra));
    }

    [Fact]
    public void The_books_balance_after_any_innings()
    {
        for (ulong seed = 1; seed <= 100; seed++)
        {
            var innings = new Scorer();
            var chance = new RandomSource(seed);
            while (!innings.Card.GetGameRuleStruct()._IsLastWicket && innings.Score.mBall < 120)
                innings.Play(RandomInnings.Ball(chance), Scorer.FirstBowler + (innings.Card.GetCurrentOverCount() % 7), cameIn: 0);

            var score = innings.Score;
            var batsmen = innings.Card.mBattingLineup._ListBatsMan;
            var bowlers = innings.Card.mBowlingLineup._ListBowler;
            Assert.Equal(score.mRun, batsmen.Sum(batsman => batsman.mRun) + score.mExtra);
            Assert.Equal(score.mRun, bowlers.Sum(bowler => bowler.mRun) + score.mByeRun + score.mLegByeRun + score.mPenaltyRun);
            Assert.Equal(score.mRun, innings.Card.Partnerships.Sum(pair => pair.firstBatsmanRun + pair.secondBatsmanRun + pair.extra));
            Assert.Equal(score.mExtra, score.mWideRun + score.mNoBallRun + score.mByeRun + score.mLegByeRun + score.mPenaltyRun);
            Assert.Equal(score.mBall, bowlers.Sum(bowler => bowler.mBall));
            Assert.Equal(score.mBall, batsmen.Sum(batsman => batsman.mBall) - bowlers.Sum(bowler => bowler.mNoBall));
            Assert.Equal(score.mWicket, batsmen.Count(batsman => batsman.mIsOut));
            Assert.Equal(score.mWicket, score.mFallOfWicketList.Count);
        }
    }

    [Theory]
    [InlineData(33, 21, 157.14f)]
    [InlineData(1, 32, 3.12f)]
    [InlineData(3, 32, 9.38f)]
    [InlineData(0, 5, 0f)]
    public void Strike_rates_have_two_decimals_and_ties_go_to_the_even_one(int runs, int balls, float rate) =>
        Assert.Equal(rate, new BatsMan { mRun = runs, mBall = balls }.GetStrikeRate());

    [Fact]
    public void A_bowlers_economy_counts_his_balls_not_his_overs() =>
        Assert.Equal(8.08f, new Bowler(0, new()) { mRun = 35, mBall = 26 }.GetEconomyRate(), precision: 2);
}
