/*
 * Checks the wicketkeeper in two ways: which rows of takes he may choose for a given ball length,
 * and whether stumpings are given rightly. The second test plays seeded friendlies ball by ball.
 * On each tick a watcher makes the striker charge spinners and asks IsShortAsTheStumpsFall whether
 * he is out of his ground. After the ball, that answer is compared with the result the game
 * recorded.
 */
using Framework.Animation;
using Game.Engine;
using Game.Match;
using Game.Modes;
using Game.Tests.Modes;

namespace Game.Tests.Fielding;

public class KeeperTests
{
    /// <summary>
    /// 55 lies in the gap between the rows: 5 short of the second, which starts at 60, but 25 past
    /// the first, which ends at 30. So row 1 is nearest.
    /// </summary>
    [Theory]
    [InlineData(-20, 0)]
    [InlineData(55, 1)]
    [InlineData(130, 1)]
    public void A_length_that_no_take_is_meant_for_gets_the_nearest(float length, int row)
    {
        var takes = new WKDataHolder { _List_WK_Anim_Data = [new() { MaxFullPercentage = 30 }, new() { MinSortPercentage = 60, MaxFullPercentage = 100 }] };

        takes.SetPossibleWKCatchList(length);

        Assert.Equal([row], takes.mPossibleWKCatchIndexList);
    }

    [Fact]
    public void Who_charges_a_spinner_and_misses_is_stumped_unless_he_is_back_when_the_gloves_hit_the_stumps()
    {
        var (stumped, back) = (0, 0);
        // Further matches are played only until both outcomes have been seen, with 30 seeds as the
        // limit.
        for (ulong seed = 1; seed <= 30 && (stumped == 0 || back == 0); seed++)
        {
            using var game = new ModelMatch(new Friendly { Overs = 20 }, seed, new ModelPlayer { Seed = seed, TimingError = 0.2f });
            var (engine, scorer) = (game.Engine, new BoundaryScorer(game));
            bool? wasShort = null;
            game.Watch = () =>
            {
                scorer.Look();
                engine.ballPhysicsScriptRef.mBallPathController.mChargeStatusForBatting = engine.mWicketKeeperScript.isSpinBall;

                // Few get back in time, so whoever follows the first victim is nimbler.
                if (stumped > 0 && engine.mCoreBattingScript.GetStrikerBatsman().GetComponent<Animator>() is { } batsman && batsman.GetBool("backtocrease"))
                    batsman.Speed = 1.6f;
                // Only the first answer that isn't null is kept, so the moment the stumps fall
                // decides and later ticks can't change it.
                wasShort ??= IsShortAsTheStumpsFall(engine);
            };
            while (game.Match.pResult == GameResult.IN_PROGRESS)
            {
                wasShort = null;
                var ball = game.PlayBall();
                // Checked both ways: a short batsman must be stumped unless it is a free hit, and
                // nobody else may be.
                Assert.Equal(wasShort == true && !ball._IsFreeHit, ball._Outresult == BatsMan.OutResult.STUMPING);
                stumped += wasShort == true ? 1 : 0;
                back += wasShort == false ? 1 : 0;
            }
        }
        Assert.True(stumped > 0 && back > 0, $"{stumped} stumped, {back} back in time");
    }

    [Fact]
    public void A_wild_bowlers_wides_and_no_balls_are_called_and_scored()
    {
        using var game = new ModelMatch(new Friendly { Overs = 20, First = TossDecision.BOWL }, seed: 5, new ModelPlayer { Sprays = true });
        game.Watch = new BoundaryScorer(game).Look;
        var balls = new List<BallResultParameterStruct>();
        while (game.Match.pResult == GameResult.IN_PROGRESS)
            balls.Add(game.PlayBall());

        Assert.Contains(balls, ball => ball._IsWide);
        Assert.Contains(balls, ball => ball._IsNoBall);
    }

    /// <returns>Nothing unless a live stumping has broken the wicket.</returns>
    private static bool? IsShortAsTheStumpsFall(CoreEngineInterfaceScript engine)
    {
        var keeper = engine.coreFieldingScriptRef.fielders[engine.wicketKeeperId].GetComponent<Animator>()!;
        if (engine.isReplayOn || !keeper.IsIn("CollectballandStumping") || !engine.wicketsObj.IsBatsmanEndBroken)
            return null;
        var ball = engine.GetBallPos().Position;
        Assert.InRange(ball.Z, -Pitch.StumpsZ - 0.2f, -Pitch.StumpsZ + 0.2f);
        Assert.InRange(ball.X, -0.3f, 0.3f);
        var batsman = engine.mCoreBattingScript.GetStrikerBatsman();
        // He is back if one of the three parts is low and behind the line: a foot at height 0.1
        // and Z -12.1 saves him, at Z -11.9 it doesn't.
        return !((string[])["bottom", "LFoot_J", "RFoot_J"]).Any(part => batsman.FindChild(part)!.Transform.Position is { Y: < 0.2f, Z: < -12 });
    }
}
