/*
 * Checks ball by ball how one scorebook entry changes an innings. Two tables pair a ball, built by
 * FromScorebook or BetweenBalls, with the figures expected after it. Each theory enters that ball
 * in a new Scorer and reads the figures back from the score, the batsmen, the bowler and the saved
 * ball list. The arrays are matched by position only, so the table's rows, its summary and the
 * figures array in the theory must keep the same order.
 */
using Game.Match;
using static Game.Match.BallResultParameterStruct;
using Kind = Game.Match.BatsMan.OutResult;

namespace Game.Tests.Match;

/// <summary>What one ball does to every figure, combination by combination.</summary>
public class BallTests
{
    /// <summary>After a first ball: total, extras, the striker's runs and balls, the bowler's runs and balls, who faces next.</summary>
    public static TheoryData<string, BallResultParameterStruct, int[]> Balls => new()
    {
        { "dot", FromScorebook(), [0, 0, 0, 1, 0, 1, 1] },
        { "single", FromScorebook(bat: 1), [1, 0, 1, 1, 1, 1, 2] },
        { "four", FromScorebook(bat: 4), [4, 0, 4, 1, 4, 1, 1] },
        { "four run", FromScorebook(bat: 4, boundary: false), [4, 0, 4, 1, 4, 1, 1] },
        { "one and four overthrows", FromScorebook(bat: 5), [5, 0, 5, 1, 5, 1, 2] },
        { "three and four overthrows", FromScorebook(bat: 7), [7, 0, 7, 1, 7, 1, 2] },
        { "two run, one short", FromScorebook(bat: 1, ran: 2), [1, 0, 1, 1, 1, 1, 1] },
        { "wide", FromScorebook(wides: 1), [1, 1, 0, 0, 1, 0, 1] },
        { "wide, one run", FromScorebook(wides: 2), [2, 2, 0, 0, 2, 0, 2] },
        { "wide to the rope", FromScorebook(wides: 5), [5, 5, 0, 0, 5, 0, 1] },
        { "wide, four byes", FromScorebook(wides: 1, byes: 4), [5, 5, 0, 0, 5, 0, 1] },
        { "no-ball", FromScorebook(noBalls: 1), [1, 1, 0, 1, 1, 0, 1] },
        { "no-ball hit for four", FromScorebook(bat: 4, noBalls: 1), [5, 1, 4, 1, 5, 0, 1] },
        { "no-ball, one off the bat", FromScorebook(bat: 1, noBalls: 1), [2, 1, 1, 1, 2, 0, 2] },
        { "no-ball, two byes", FromScorebook(noBalls: 1, byes: 2), [3, 3, 0, 1, 1, 0, 1] },
        { "no-ball, one leg-bye", FromScorebook(noBalls: 1, legByes: 1), [2, 2, 0, 1, 1, 0, 2] },
        { "no-ball, a bye in old books", FromScorebook(noBalls: 2), [2, 2, 0, 1, 2, 0, 2] },
        { "no-ball that costs two", FromScorebook(bat: 4, noBalls: 2, ran: 4), [6, 2, 4, 1, 6, 0, 1] },
        { "byes to the rope", FromScorebook(byes: 4), [4, 4, 0, 1, 0, 1, 1] },
        { "leg-bye", FromScorebook(legByes: 1), [1, 1, 0, 1, 0, 1, 2] },
        { "penalty off a single", FromScorebook(bat: 1, penalty: 5), [6, 5, 1, 1, 1, 1, 2] },
        { "penalty between balls", BetweenBalls with { _PenaltyRun = 5 }, [5, 5, 0, 0, 0, 0, 1] },
    };

    /// <summary>After a wicket with the first ball: who is out, who faces next, team wickets, the bowler's wickets.</summary>
    public static TheoryData<string, BallResultParameterStruct, int[]> Wickets => new()
    {
        { "bowled", FromScorebook().Out(Kind.BOWLED), [1, 3, 1, 1] },
        { "caught", FromScorebook().Out(Kind.CATCH, fielder: 4), [1, 3, 1, 1] },
        { "caught, they crossed", FromScorebook().Out(Kind.CATCH, fielder: 4, crossed: true), [1, 2, 1, 1] },
        { "stumped off a wide", FromScorebook(wides: 1).Out(Kind.STUMPING, fielder: 1), [1, 3, 1, 1] },
        { "hit wicket", FromScorebook().Out(Kind.HIT_WICKET), [1, 3, 1, 1] },
        { "striker run out, first run, far end", FromScorebook().Out(Kind.RUNOUT, atBowlerEnd: true), [1, 2, 1, 0] },
        { "striker sent back and run out", FromScorebook().Out(Kind.RUNOUT, DismissedBatsman.Striker), [1, 3, 1, 0] },
        { "non-striker backing up", FromScorebook().Out(Kind.RUNOUT, DismissedBatsman.NonStriker, atBowlerEnd: true), [2, 1, 1, 0] },
        { "striker run out on the second", FromScorebook(bat: 1).Out(Kind.RUNOUT, DismissedBatsman.Striker), [1, 3, 1, 0] },
        { "non-striker run out on the second", FromScorebook(bat: 1).Out(Kind.RUNOUT, DismissedBatsman.NonStriker, atBowlerEnd: true), [2, 1, 1, 0] },
        { "non-striker run out off a wide", FromScorebook(wides: 1).Out(Kind.RUNOUT, DismissedBatsman.NonStriker), [2, 3, 1, 0] },
        { "nobody says who: one run, keeper's end", FromScorebook(bat: 1).Out(Kind.RUNOUT), [1, 3, 1, 0] },
        { "nobody says who: no run, keeper's end", FromScorebook().Out(Kind.RUNOUT), [2, 3, 1, 0] },
        { "obstructing the field", FromScorebook().Out(Kind.OBSTRUCTING_FIELD), [1, 3, 1, 0] },
        { "retired out", BetweenBalls.Out(Kind.RETIRED_OUT, DismissedBatsman.NonStriker), [2, 1, 1, 0] },
    };

    /// <summary>
    /// Take "no-ball, two byes", [3, 3, 0, 1, 1, 0, 1]: one for the no-ball and two byes make 3,
    /// all of them extras. The striker has faced a ball but scored nothing. The bowler is charged
    /// with the no-ball alone and has no ball counted, and two runs leave batsman 1 facing.
    /// </summary>
    [Theory]
    [MemberData(nameof(Balls))]
    public void Every_ball_goes_into_the_right_columns(string what, BallResultParameterStruct ball, int[] expected)
    {
        // A new Scorer for each row starts all figures at zero, with batsman 1 facing and batsman
        // 2 as his partner.
        var innings = new Scorer().Enter(ball);
        var striker = innings.Batsman(1);
        var bowler = innings.Bowler(Scorer.FirstBowler);
        int[] figures = [innings.Score.mRun, innings.Score.mExtra, striker.mRun, striker.mBall, bowler.mRun, bowler.mBall, innings.Striker];
        // Compared by hand rather than with Assert.Equal, so that a failure prints the row's name
        // together with the whole row of actual figures.
        Assert.True(expected.SequenceEqual(figures), $"{what}: {string.Join(' ', figures)}");
        // The saved form of the ball must turn back into an equal ball. A field dropped on the way
        // into the saved list fails here, even when the figures above are right.
        Assert.Equal(ball, innings.Card.mSavedBallList[0].ToBall());
    }

    /// <summary>
    /// Who faces next depends on the end the newcomer takes. After a plain catch batsman 3 replaces
    /// 1 and faces, but if the two had crossed, 2 is already at the striker's end and faces
    /// instead. Run-outs, obstruction and retiring count as team wickets but leave the bowler's
    /// column at 0.
    /// </summary>
    [Theory]
    [MemberData(nameof(Wickets))]
    public void Every_wicket_falls_to_the_right_people(string what, BallResultParameterStruct ball, int[] expected)
    {
        var innings = new Scorer().Enter(ball);
        // Single throws unless exactly one batsman is out, so a wicket given to both or to neither
        // fails before the figures are compared.
        var isOut = innings.Card.mBattingLineup._ListBatsMan.Single(batsman => batsman.mIsOut);
        int[] figures = [isOut.mAssignedCricketer._CricketerId, innings.Striker, innings.Score.mWicket, innings.Bowler(Scorer.FirstBowler).mWicket];
        Assert.True(expected.SequenceEqual(figures), $"{what}: {string.Join(' ', figures)}");
        Assert.Equal(ball, innings.Card.mSavedBallList[0].ToBall());
    }

    /// <summary>
    /// The exception comes from building the ball, before any innings sees it. Bat runs may still
    /// go with a no-ball or a penalty, as rows of the first table show.
    /// </summary>
    [Fact]
    public void Runs_in_two_columns_are_refused() =>
        Assert.Throws<ArgumentException>(() => FromScorebook(bat: 1, byes: 1));
}
