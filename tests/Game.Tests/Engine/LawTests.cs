/*
 * Sets up balls whose verdict turns on a few tenths of a unit and checks how the game rules on
 * them. Some run through the engine with Batsman or BowlingNet, while leg before and the charging
 * of wides are also asked directly of Dismissals and Scorer. Places across the pitch are written
 * for the off side and multiplied by 1 or -1, which mirrors a case for a left-hander. Aim bends a
 * delivery until it passes the wanted spot.
 */
using System.Numerics;
using Game.Data;
using Game.Engine;
using Game.Match;
using Game.Presentation.Characters;
using Game.Tests.Match;
using static Game.Engine.CoreEngineInterfaceScript;
using static Game.Match.BallResultParameterStruct;

namespace Game.Tests.Engine;

/// <summary>Balls put onto the very spot that a law is about, and bowled through the whole engine.</summary>
public class LawTests
{
    /// <summary>
    /// Slightly to the leg side of the middle stump, so a straight ball passes him and reaches the
    /// stumps; at 0 the same ball meets his pad.
    /// </summary>
    private const float Guard = -0.3f;

    public enum Call
    {
        Nothing,
        Bowled,
        /// <summary>
        /// The ball led to the leg-before state; whether he is given out is not part of it.
        /// </summary>
        Pad,
        Wide,
    }

    /// <summary>Places across the pitch count towards the off side: each case is played by a right-hander and by a left-hander.</summary>
    [Theory]
    [InlineData("straight", 0, 0, Guard, false, Call.Bowled)]
    [InlineData("straight, on a free hit", 0, 0, Guard, true, Call.Nothing)]
    [InlineData("straight, he is in front", 0, 0, 0, false, Call.Pad)]
    [InlineData("pitched outside leg, he is in front", -0.5f, 0, 0, false, Call.Bowled)]
    [InlineData("outside off", 0.9f, 1, Guard, false, Call.Nothing)]
    [InlineData("far outside off", 1.5f, 1.6f, Guard, false, Call.Wide)]
    [InlineData("far outside off, he has gone after it", 1.5f, 1.5f, 2.2f, false, Call.Nothing)]
    [InlineData("down the leg side", -1, -1.1f, Guard, false, Call.Wide)]
    [InlineData("down the leg side, he has backed away beyond it", -0.9f, -0.9f, -1.6f, false, Call.Nothing)]
    public void A_ball_that_is_let_go(string ball, float pitched, float passes, float stands, bool isFreeHit, Call expected)
    {
        // For the left-hander every place changes sign: pitched at 0.9 becomes -0.9, still outside
        // his off stump.
        foreach (var offSide in (int[])[1, -1])
        {
            var batsman = new Batsman(Cricketer.BOWLING_DELIVERY_TYPE.LEG_BREAK, Cricketer.BOWLING_TYPE.LEG_SPIN) { IsLefty = offSide < 0 };
            var (path, engine, call) = (batsman.Path, batsman.Engine, Call.Nothing);
            // Guard, free hit and aim are fixed before the release. During the flight the last
            // verdict seen is kept, because a state may have passed by the end; if several hold at
            // once, bowled goes before pad and pad before wide.
            batsman.LetGo(
                beforeRelease: () =>
                {
                    engine.freeHitOn = isFreeHit;
                    path.GetCurrentBatsmanObj().Transform.Position = new Vector3(stands * offSide, 0, Pitch.StrikerZ);
                    Aim(path, pitched * offSide, passes * offSide);
                },
                whileFlying: () => call = engine.currOutState == CEI_OUTSTATE.OUTBOWLED ? Call.Bowled
                    : engine.currGameState == CEI_GAMESTATE.LBWSTATE ? Call.Pad
                    : path.GetLastBallWideStatus() ? Call.Wide
                    : call);
            // One row covers two batsmen, so the message says which side failed.
            Assert.True(call == expected, $"{ball}, off side {offSide}: {call}");
        }
    }

    [Theory]
    [InlineData(Cricketer.HAND.RIGHT)]
    [InlineData(Cricketer.HAND.LEFT)]
    public void No_ball_gets_through_the_front_pad(Cricketer.HAND hand)
    {
        var net = new BowlingNet(playerDoes: GamePlayMode.BOWLING);
        net.Engine.CEI_GetGamePlayBase()!.mBattingLineup._BatsManOnStrike.mAssignedCricketer._BattingHand = hand;
        // The test supplies the figure itself, so that it can look up the pads of the very one the
        // ball meets.
        var figure = net.Engine.mCoreBattingScript.battingTeam[0] = CharacterTemplates.Create(CharacterTemplates.Batsman);
        var stopped = 0;
        for (var ball = 0; ball < 60; ball++)
        {
            // Both describe the tick before: whether the ball was still free, and its Z.
            var (wasFree, before) = (true, float.MaxValue);
            net.BowlAsPlayer(dialTicks: 0, speedTicks: 30, () =>
            {
                if (wasFree && net.Ball.bodyCollided)
                {
                    stopped++;
                    // The ball travels towards smaller Z. In the tick before the stop it must
                    // still have been in front of the pad with the larger Z; a smaller value would
                    // mean that it had already gone through that one.
                    Assert.True(before > MathF.Max(PadZ("LeftLegPad"), PadZ("RightLegPad")), $"Ball {ball} was stopped only at {before}");
                }
                (wasFree, before) = (!net.Ball.bodyCollided, net.Ball.Transform.Position.Z);
            });
        }
        // Without at least two stops in 60 balls the check above would have proved next to
        // nothing.
        Assert.True(stopped > 1);

        float PadZ(string name) => figure.FindChild(name)!.Transform.Position.Z;
    }

    /// <summary>
    /// Of 60 straight shots, a loft played 0.12 early must go to hand 8 to 40 times, so chance has
    /// a part in it. A well-timed loft and an equally early ground stroke never do.
    /// </summary>
    [Theory]
    [InlineData(ShotType.LOFT, 0, 0, 0)]
    [InlineData(ShotType.LOFT, 0.12f, 8, 40)]
    [InlineData(ShotType.STROKE, 0.12f, 0, 0)]
    public void Only_a_mistimed_loft_is_sent_to_hand(ShotType action, float early, int least, int most)
    {
        var batsman = new Batsman(Cricketer.BOWLING_DELIVERY_TYPE.STRAIGHT, Cricketer.BOWLING_TYPE.MEDIUM);
        Assert.InRange(batsman.Play(60, action, ShotChoice.Straight, early).Count(hit => hit.IsSentToHand), least, most);
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, -1)]
    public void A_cover_drive_goes_to_the_batsmans_own_off_side(bool isLefty, int offSide)
    {
        var batsman = new Batsman(Cricketer.BOWLING_DELIVERY_TYPE.STRAIGHT, Cricketer.BOWLING_TYPE.MEDIUM) { IsLefty = isLefty };
        var hits = batsman.Play(8, ShotType.STROKE, region: 8, early: 0);
        // Assert.All passes on an empty list, so there must be hits to judge.
        Assert.NotEmpty(hits);
        // The sign is turned for the left-hander: a direction of -60 times -1 is 60, within 45 to
        // 90.
        Assert.All(hits, hit => Assert.InRange(hit.Direction * offSide, 45, 90));
    }

    /// <summary>
    /// Met at 0.2, he is spared only if he plays at the ball; at 0.1 playing at it no longer helps
    /// him.
    /// </summary>
    [Theory]
    [InlineData(0.2f, true, false)]
    [InlineData(0.2f, false, true)]
    [InlineData(0.1f, true, true)]
    public void Who_plays_at_the_ball_is_not_leg_before_outside_off(float meetsPadAt, bool playsAtIt, bool mayBeOut)
    {
        // The world isn't used by name; it is made before the static rules are asked for a
        // verdict.
        _ = new Framework.World();
        var ball = new BallAtStumps(Hits: true, PitchedAt: 0.3f, PassesAt: 0, meetsPadAt);
        // The verdict may vary from draw to draw, so 40 are taken: one leg before is enough where
        // it is possible, and none may occur where it isn't.
        var verdicts = Enumerable.Range(0, 40).Select(_ => Dismissals.OfMiss(ball, Dismissals.MayBeLegBefore(ball, standsBeforeStumps: true, playsAtIt)));
        Assert.Equal(mayBeOut, verdicts.Contains(OutThroughResult.eOutThroughLBW));
    }

    [Fact]
    public void A_wide_is_charged_to_its_bowler_and_is_no_ball_of_his_over()
    {
        var bowler = new Scorer().Enter(FromScorebook(wides: 1), FromScorebook(bat: 1), FromScorebook(wides: 5)).Bowler(Scorer.FirstBowler);
        // Two wides cost 1 + 5 = 6 runs, the single off the bat makes 7, and only that ball counts
        // towards the over.
        Assert.Equal((2, 6, 7, 1), (bowler.mWide, bowler.mWideRun, bowler.mRun, bowler.mBall));
    }

    /// <summary>Works the delivery out again: a full leg break that pitches here and turns to there.</summary>
    private static void Aim(BallPathController path, float pitched, float passes)
    {
        path.P3.Position = new Vector3(pitched, 0, -10);
        // Each round computes the path and shifts the spin by the miss at the stumps: passing at
        // 0.2 where 0 is wanted lowers SpineValue by 0.2. Repeating it closes in on the spot even
        // if spin and shift aren't one to one.
        for (var attempt = 0; attempt < 10; attempt++)
        {
            path.OnClickGoButton();
            path.SpineValue += (passes - path.mStumpPoint.X);
        }
    }
}
