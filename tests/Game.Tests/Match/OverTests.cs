/*
 * Checks what completes an over and what follows from it: the change of strike, the maiden, the
 * free hit still due and the hat-trick in sight. Each test enters balls in order on a fresh Scorer
 * and then reads the striker, the score or a bowler's line. The result hangs on the balls before
 * it, so their order is part of each case.
 */
using Game.Match;
using static Game.Match.BallResultParameterStruct;
using Kind = Game.Match.BatsMan.OutResult;

namespace Game.Tests.Match;

public class OverTests
{
    private static readonly BallResultParameterStruct Dot = FromScorebook();
    private static readonly BallResultParameterStruct Single = FromScorebook(bat: 1);
    private static readonly BallResultParameterStruct Wide = FromScorebook(wides: 1);

    [Fact]
    public void Strike_changes_after_six_balls_that_count()
    {
        // The wide is kept in the over but isn't counted, so six entries make 0.5 and the strike
        // hasn't changed yet.
        var innings = new Scorer().Enter(Dot, Dot, Wide, Dot, Dot, Dot);
        Assert.Equal(1, innings.Striker);
        Assert.Equal("0.5", innings.Score.Overs);

        innings.Enter(Dot);
        Assert.Equal(2, innings.Striker);
        Assert.Equal("1.0", innings.Score.Overs);

        // The next over begins with the wide; the one before stays complete.
        innings.Enter(Wide, Single);
        Assert.Equal(1, innings.Striker);
        Assert.Equal([7, 2], innings.Score.mOverDataList.Select(over => over._ListBall.Count));
    }

    [Fact]
    public void A_single_or_a_wicket_with_the_last_ball_leaves_the_right_man_facing()
    {
        // The openers are 1 and 2, the next man in is 3. The single swaps the ends and the end of
        // the over swaps them back.
        Assert.Equal(1, new Scorer().Enter(Dot, Dot, Dot, Dot, Dot, Single).Striker);
        Assert.Equal(2, new Scorer().Enter(Dot, Dot, Dot, Dot, Dot, Dot.Out(Kind.CATCH)).Striker);
        // The batsmen crossed, so 3 comes in at the other end, and the change of ends puts him on
        // strike.
        Assert.Equal(3, new Scorer().Enter(Dot, Dot, Dot, Dot, Dot, Dot.Out(Kind.CATCH, crossed: true)).Striker);
        Assert.Equal(3, new Scorer().Enter(Dot, Dot, Dot, Dot, Dot, Dot.Out(Kind.RUNOUT, atBowlerEnd: true)).Striker);
    }

    /// <summary>A bowler's over: what it held, and whether it was a maiden.</summary>
    [Theory]
    [InlineData("......", 1)]
    [InlineData("..b.l.", 1)]
    [InlineData("..W...", 1)]
    [InlineData(".....1", 0)]
    [InlineData("...w...", 0)]
    [InlineData("n......", 0)]
    [InlineData("..p....", 1)]
    public void A_maiden_is_an_over_that_costs_the_bowler_nothing(string balls, int maidens)
    {
        // Byes, leg-byes and penalty runs are not charged to the bowler, wides and no-balls are:
        // "..b.l." gives away three runs and stays a maiden. A 'p' is no ball of the over, so its
        // string has six dots besides.
        var innings = new Scorer();
        foreach (var ball in balls)
            innings.Enter(ball switch
            {
                '1' => Single,
                'w' => Wide,
                'n' => FromScorebook(noBalls: 1),
                'b' => FromScorebook(byes: 2),
                'l' => FromScorebook(legByes: 1),
                'p' => BetweenBalls with { _PenaltyRun = 5 },
                'W' => Dot.Out(Kind.BOWLED),
                _ => Dot,
            });
        Assert.Equal(maidens, innings.Bowler(Scorer.FirstBowler).mMadenOver);
    }

    [Theory]
    [InlineData("n", true)]
    [InlineData("nww", true)]
    [InlineData("n.", false)]
    [InlineData("n.w", false)]
    [InlineData("w", false)]
    public void A_free_hit_waits_for_a_ball_that_can_be_hit(string balls, bool isDue)
    {
        var innings = new Scorer();
        foreach (var ball in balls)
            innings.Enter(ball == 'n' ? FromScorebook(noBalls: 1) : ball == 'w' ? Wide : Dot);
        Assert.Equal(isDue, innings.Score.IsFreeHitDue);
    }

    [Fact]
    public void Two_bowlers_who_share_an_over_share_no_maiden()
    {
        var innings = new Scorer().Enter(Dot, Dot);
        innings.Card.mBowlingLineup.SetBowler(22);
        innings.Enter(Dot, Dot, Dot, Dot);
        innings.Card.mBowlingLineup.SetBowler(23);
        innings.Enter(Single, Dot, Dot, Dot, Dot, Dot);
        innings.Card.mBowlingLineup.SetBowler(22);
        innings.Enter(Dot, Dot);
        // By now 22 has bowled six dots, but four in one over and two in another, so they make no
        // maiden; the next four complete an over of his own.
        Assert.Equal(0, innings.Bowler(22).mMadenOver);
        innings.Enter(Dot, Dot, Dot, Dot);
        Assert.Equal(1, innings.Bowler(22).mMadenOver);
        // The tuple is evaluated from left to right, so balls is set before it is read: 4 + 6
        // balls are 1 over and 4.
        Assert.Equal((1, 4), (innings.Bowler(22).GetTotalOver(out var balls), balls));
    }

    [Theory]
    [InlineData(5)]
    [InlineData(7)]
    public void The_umpires_count_of_an_over_stands(int length)
    {
        var innings = new Scorer();
        for (var ball = 0; ball < length; ball++)
        {
            Assert.Equal(1, innings.Striker);
            innings.Enter(Dot with { _BallsInOver = length });
        }
        Assert.Equal(2, innings.Striker);
        Assert.Equal("1.0", innings.Score.Overs);
        Assert.Equal(1, innings.Bowler(Scorer.FirstBowler).GetTotalOver(out _));
        Assert.Equal(1, innings.Bowler(Scorer.FirstBowler).mMadenOver);
    }

    [Fact]
    public void A_hat_trick_takes_three_wickets_of_the_bowler_in_a_row()
    {
        var bowled = Dot.Out(Kind.BOWLED);
        Assert.True(new Scorer().Enter(bowled, bowled).Score.GetCurrentOver().OnHattrick());
        // A run-out is not credited to the bowler and ends his row.
        Assert.False(new Scorer().Enter(bowled, Dot.Out(Kind.RUNOUT)).Score.GetCurrentOver().OnHattrick());
        Assert.False(new Scorer().Enter(bowled, bowled, Dot).Score.GetCurrentOver().OnHattrick());

        // The next ball is another man's.
        Assert.False(new Scorer().Enter(Dot, Dot, Dot, Dot, bowled, bowled).Score.GetCurrentOver().OnHattrick());
    }
}
