/*
 * Steps a BallMotion by itself, without engine or world, and checks where it bounces, rolls and
 * stops. Both tests run far more ticks than the motion needs, so they also show that a ball at
 * rest stays there.
 */
using System.Numerics;
using Framework;
using Game.Engine;

namespace Game.Tests.Engine;

public class BallMotionTests
{
    private const float Damping = 4;

    [Fact]
    public void A_dropped_ball_bounces_ever_lower_and_comes_to_rest_on_the_grass()
    {
        var ball = new BallMotion(new Vector3(0, 3, 0), default, Damping);
        var peaks = new List<float>();
        var before = ball;
        for (var tick = 0; tick < 600; tick++)
        {
            var rises = ball.Velocity.Y > 0;
            before = ball;
            ball.Step(World.TickSeconds, BallMotion.Gravity);
            // A peak is the tick on which rising turns to falling. Heights up to 0.1 are left out,
            // so the last tiny hops don't count.
            if (rises && ball.Velocity.Y <= 0 && ball.Position.Y > 0.1f)
                peaks.Add(ball.Position.Y);
        }

        Assert.InRange(peaks[0], 0.3f, 0.5f);
        Assert.Equal(peaks.OrderDescending(), peaks);
        Assert.InRange(ball.Position.Y, 0, 2 * BallMotion.Radius);
        Assert.Equal(before.Position.Y, ball.Position.Y, 4);
    }

    [Theory]
    [InlineData(10, 12.5f)]
    [InlineData(20, 50)]
    public void A_rolling_ball_stops_where_its_speed_carries_it_and_stays_there(float speed, float expected)
    {
        var ball = new BallMotion(new Vector3(0, BallMotion.Radius, 0), new Vector3(speed, 0, 0), Damping);
        for (var tick = 0; tick < 1200; tick++)
            ball.Step(World.TickSeconds, BallMotion.Gravity);

        Assert.Equal(expected, ball.Position.X, 0.3f);
        Assert.Equal(0, ball.Velocity.X);
        Assert.Equal(0, ball.Position.Z);
    }
}
