/*
 * Sweeps a ball of radius 0.1 against boxes, once with the ball moving and once with the box
 * moving, to show that contact within a tick is found. The Box helper places each box in the
 * current world.
 */
using System.Numerics;
using Framework.Physics;

namespace Framework.Tests;

public class BoxColliderTests
{
    private readonly World world = new();

    [Theory]
    [InlineData(0, true)]
    [InlineData(0.55f, true)]
    [InlineData(0.65f, false)]
    public void A_ball_that_jumps_over_a_thin_box_within_a_tick_still_touches_it(float beside, bool touches)
    {
        var box = Box(new Vector3(0, 1, 0), new Vector3(1, 1, 0.02f));

        var touched = box.Sweep(new Vector3(beside, 1, 3), new Vector3(beside, 1, -1), 0.1f, out var hit);

        Assert.Equal(touches, touched);
        if (!touches)
            return;
        // The front face at 0.01 plus the radius gives 0.11. At 0.55 the ball's centre is already
        // past the edge at 0.5, yet the depth is the same, so the box grows by the radius with
        // square edges.
        Assert.Equal(0.11f, hit.Position.Z, 3);
        Assert.Equal(beside, hit.Within.X, 3);
        Assert.Equal(Vector3.UnitZ, hit.Normal);
    }

    [Fact]
    public void A_box_that_swings_past_a_slow_ball_meets_it_on_the_way()
    {
        var box = Box(new Vector3(-2, 1, 0), new Vector3(0.1f, 1, 1));
        world.Tick();
        world.Tick();
        box.Transform.Position = new Vector3(2, 1, 0);

        Assert.True(box.Sweep(new Vector3(0, 1, 0), new Vector3(0, 1, 0), 0.1f, out var hit));

        // The leading face touches when the box's centre reaches -0.15, which is 1.85 of its way
        // of 4, a share of 0.46.
        Assert.InRange(hit.Share, 0.4f, 0.5f);
        Assert.False(box.Sweep(new Vector3(0, 3, 0), new Vector3(0, 3, 0), 0.1f, out _));
    }

    private static BoxCollider Box(Vector3 position, Vector3 size)
    {
        var place = new SceneObject("box");
        place.Transform.Position = position;
        var box = place.AddComponent<BoxCollider>();
        box.Size = size;
        return box;
    }
}
