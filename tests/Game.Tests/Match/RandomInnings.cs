/*
 * Draws a single ball at random, sometimes with a wicket. Ball picks the kind of ball from
 * weighted bands and may pass it to WithWicket, which picks a dismissal to suit it. The draws come
 * from the given RandomSource, so a seed repeats an innings, and a draw added or moved changes
 * what follows.
 */
using Framework;
using Game.Match;
using static Game.Match.BallResultParameterStruct;
using Kind = Game.Match.BatsMan.OutResult;

namespace Game.Tests.Match;

/// <summary>Balls as they come in real matches, only with more oddities among them.</summary>
internal static class RandomInnings
{
    public static BallResultParameterStruct Ball(RandomSource chance)
    {
        // The arms are tried from the top, so each bound closes a band that the one before opened:
        // 62 gives a four, 71 gives runs from the bat that were not a boundary.
        var ball = chance.Range(0, 100) switch
        {
            < 30 => FromScorebook(),
            < 55 => FromScorebook(bat: chance.Range(1, 4)),
            < 65 => FromScorebook(bat: 4),
            < 70 => FromScorebook(bat: 6),
            < 72 => FromScorebook(bat: chance.Range(4, 8), boundary: false),
            < 80 => FromScorebook(wides: chance.Range(1, 6)),
            < 85 => FromScorebook(bat: chance.Range(0, 5), noBalls: chance.Range(1, 3)),
            < 87 => FromScorebook(noBalls: 1, legByes: chance.Range(0, 5)),
            < 91 => FromScorebook(byes: chance.Range(1, 5)),
            < 96 => FromScorebook(legByes: chance.Range(1, 5)),
            < 97 => FromScorebook(bat: 1, ran: 2, penalty: 5),
            < 98 => BetweenBalls with { _PenaltyRun = 5 },
            _ => FromScorebook(bat: chance.Range(0, 3)) with { _IsFreeHit = true },
        };
        return chance.Range(0, 12) == 0 ? WithWicket(ball, chance) : ball;
    }

    private static BallResultParameterStruct WithWicket(BallResultParameterStruct ball, RandomSource chance)
    {
        // Between balls nobody can be bowled or caught, so only the retirements are drawn.
        if (!ball.IsDelivery)
            return ball.Out(chance.Pick([Kind.RETIRED_HURT, Kind.RETIRED_OUT]), (DismissedBatsman)chance.Range(1, 3));
        if (ball._Run == 0 && ball._IsValidBall)
            return ball.Out((Kind)chance.Range(1, 7), fielder: chance.Range(0, 11), crossed: chance.Range(0, 2) == 0);
        // With runs on the ball, or a ball that isn't valid, the wicket is a run-out.
        return ball.Out(Kind.RUNOUT, (DismissedBatsman)chance.Range(0, 3), chance.Range(0, 11), atBowlerEnd: chance.Range(0, 2) == 0);
    }
}
