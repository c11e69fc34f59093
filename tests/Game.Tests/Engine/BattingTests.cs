/*
 * Checks batting from the swipe that picks a region to the ball that comes off the bat. The first
 * test asks ShotChoice alone. The others set up a Batsman for one delivery and one type of bowler,
 * let him play or leave many balls, and look at timing, result, direction and edges. As the balls
 * vary, most counts and averages are held to ranges, not to exact values. Timing is given as
 * "early": above zero the bat comes too soon, below zero too late.
 */
using System.Numerics;
using Framework;
using Game.Data;
using Game.Engine;
using static Game.Data.Cricketer.BOWLING_DELIVERY_TYPE;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Tests.Engine;

public class BattingTests
{
    [Theory]
    [InlineData(0, 0, 0)]
    [InlineData(17, 1, 1)]
    [InlineData(18, 10, 2)]
    [InlineData(72, 9, 3)]
    [InlineData(108, 8, 4)]
    [InlineData(161, 7, 5)]
    [InlineData(162, 6, 6)]
    [InlineData(180, 6, 6)]
    public void A_swipe_to_the_left_plays_to_a_right_handers_off_side_and_a_left_handers_leg_side(float fromUp, int rightHander, int leftHander)
    {
        // The angle is measured from straight up, so the sine is x and the cosine is y. The nudge
        // of 1e-4 radians moves an angle that sits on a border just past it, so that rounding
        // can't drop it into the neighbouring region: 17 degrees gives region 1, 18 gives region
        // 10. 0 and 180 get no nudge and stay on the vertical.
        var (x, y) = MathF.SinCos(fromUp * MathF.PI / 180 + 1e-4f * MathF.Sign(fromUp) * (fromUp < 180 ? 1 : 0));
        Assert.Equal(rightHander, ShotChoice.RegionOf(new Vector2(-x, y), isLefty: false));
        Assert.Equal(leftHander, ShotChoice.RegionOf(new Vector2(-x, y), isLefty: true));
        // Mirroring both the swipe and the batsman cancels out, so a left-hander who swipes right
        // gets the right-hander's region.
        Assert.Equal(rightHander, ShotChoice.RegionOf(new Vector2(x, y), isLefty: true));
    }

    [Fact]
    public void A_well_timed_stroke_runs_over_the_rope_where_it_was_meant_to()
    {
        var batsman = new Batsman(STRAIGHT, Cricketer.BOWLING_TYPE.MEDIUM);
        // Region 6 is straight, 7 and 5 lie 30 degrees to either side. With 20 degrees of play a
        // ball for region 7 may go anywhere from 10 to 50. Edges are skipped, as they needn't
        // follow the aim.
        foreach (var (region, direction) in new[] { (6, 0), (7, 30), (5, -30) })
            foreach (var hit in batsman.Play(20, ShotType.STROKE, region, early: 0).Where(hit => hit.Edge == Edge.None))
            {
                Assert.Equal(TimingStatus.ePerfact, hit.Timing);
                Assert.Equal(BatResult.Four, hit.Result);
                Assert.InRange(hit.Direction, direction - 20, direction + 20);
            }
    }

    [Fact]
    public void An_early_bat_has_turned_too_far_and_a_late_one_not_far_enough()
    {
        var batsman = new Batsman(STRAIGHT, Cricketer.BOWLING_TYPE.MEDIUM);
        var early = batsman.Play(40, ShotType.STROKE, region: 6, early: 0.3f);
        var late = batsman.Play(40, ShotType.STROKE, region: 6, early: -0.15f);
        Assert.All(early, hit => Assert.Equal(TimingStatus.eEarly, hit.Timing));
        Assert.All(late, hit => Assert.Equal(TimingStatus.eLate, hit.Timing));
        // Straight is 0, and a right-hander's leg side lies below it.
        Assert.InRange(early.Where(hit => hit.Edge == Edge.None).Average(hit => hit.Direction), -25, -5);
        // The average is taken because single balls scatter; a bat that comes late sends them to
        // the off side, above zero.
        Assert.InRange(late.Where(hit => hit.Edge == Edge.None).Average(hit => hit.Direction), 5, 25);
    }

    [Theory]
    [InlineData(IN_SWING, Cricketer.BOWLING_TYPE.FAST, false)]
    [InlineData(OUT_SWING, Cricketer.BOWLING_TYPE.FAST, true)]
    [InlineData(OFF_BREAK, Cricketer.BOWLING_TYPE.OFF_SPIN, false)]
    [InlineData(LEG_BREAK, Cricketer.BOWLING_TYPE.LEG_SPIN, false)]
    [InlineData(LEG_BREAK, Cricketer.BOWLING_TYPE.LEG_SPIN, true)]
    [InlineData(STRAIGHT, Cricketer.BOWLING_TYPE.MEDIUM, false)]
    public void A_perfectly_timed_shot_meets_every_ball_that_is_not_wide_and_edges_come_of_bad_timing(
        Cricketer.BOWLING_DELIVERY_TYPE ball, Cricketer.BOWLING_TYPE bowler, bool isLefty)
    {
        var batsman = new Batsman(ball, bowler) { IsLefty = isLefty };
        var meter = batsman.Path.TimingMeter;
        // Y is the late end of the perfect window and X the early end, hence the order. The timing
        // is drawn anew for every shot, and the few that aren't judged perfect are dropped, which
        // is why the length may fall below 330.
        var perfect = EveryShot(() => RandomSource.Play.Range(meter.PerfactTimeRegionY, meter.PerfactTimeRegionX)).Where(hit => hit.Timing == TimingStatus.ePerfact).ToArray();
        Assert.InRange(perfect.Length, 250, 330);
        // A miss is excused when the ball was wide, and the next line makes sure that wides do
        // occur but stay rare.
        Assert.DoesNotContain(perfect, hit => hit is { Result: BatResult.Miss, IsWide: false });
        Assert.InRange(perfect.Count(hit => hit.IsWide), 1, 30);
        Assert.InRange(perfect.Count(hit => hit.Edge != Edge.None), 0, 5);
        Assert.InRange(EveryShot(() => 0.25f).Count(hit => hit.Edge != Edge.None), 2, 30);

        // 3 and 11 share no factor, so 330 shots go ten times through all 33 pairs of shot type
        // and region. Taking a function lets the caller give a new timing per shot or the same one
        // for all.
        Hit[] EveryShot(Func<float> early) => [.. Enumerable.Range(0, 330).Select(shot => batsman.Play((ShotType)(shot % 3), region: shot % 11, early()))];
    }

    [Theory]
    [InlineData(ShotType.PUSH, 0, 12)]
    [InlineData(ShotType.STROKE, 30, 60)]
    [InlineData(ShotType.LOFT, 30, 60)]
    public void Swung_blindly_a_bat_mostly_misses_and_pushed_it_hardly_does(ShotType action, int least, int most)
    {
        var batsman = new Batsman(STRAIGHT, Cricketer.BOWLING_TYPE.MEDIUM);
        // Asked for a number of balls, Play returns fewer hits than balls, and the shortfall
        // counts as misses: 25 hits of 60 are 35 misses, within the 30 to 60 allowed for a stroke.
        Assert.InRange(60 - batsman.Play(60, action, region: 6, early: 0.25f).Length, least, most);
    }

    [Fact]
    public void Only_a_well_timed_loft_is_a_six()
    {
        var batsman = new Batsman(OFF_BREAK, Cricketer.BOWLING_TYPE.OFF_SPIN);
        // Even a perfect loft needn't be a six, so 45 to 80 of 100 will do; with the timing spoilt
        // either way at most 10 may be.
        Assert.InRange(batsman.Play(100, ShotType.LOFT, region: 5, early: 0).Count(hit => hit.Result == BatResult.Six), 45, 80);
        foreach (var early in (float[])[0.3f, -0.15f])
            Assert.InRange(batsman.Play(100, ShotType.LOFT, region: 5, early).Count(hit => hit.Result == BatResult.Six), 0, 10);
    }

    [Fact]
    public void Who_plays_no_shot_at_a_ball_on_the_stumps_is_out()
    {
        var batsman = new Batsman(STRAIGHT, Cricketer.BOWLING_TYPE.FAST);
        var (hitting, bowled) = (0, 0);
        for (var ball = 0; ball < 200; ball++)
        {
            var outs = new HashSet<CEI_OUTSTATE>();
            // The out state is collected while the ball is in play, so one that shows up for just
            // part of that time is seen too.
            batsman.LetGo(() => outs.Add(batsman.Engine.currOutState));
            if (batsman.Path.mIsBowledOutPossible)
                hitting++;
            if (outs.Contains(CEI_OUTSTATE.OUTBOWLED))
                bowled++;
            // With no shot played the timing ends as too late, whether or not the ball hits the
            // stumps.
            Assert.Equal(TimingStatus.eTooLate, batsman.Path.mCurrentTimingStatus);
        }
        Assert.InRange(hitting, 10, 150);
        // Nobody can be bowled by a ball that couldn't hit the stumps, so the first count caps the
        // second.
        Assert.InRange(bowled, 1, hitting);
    }
}
