/*
 * Checks that sectors, measured in degrees, mean the same direction on the screen, on the pitch
 * and in the choice of a shot. The first test builds a small world with a camera and a wedge and
 * measures where the wedge has come to lie. The second needs no world and compares regions by
 * angle alone.
 */
using System.Numerics;
using Framework;
using Framework.Graphics;
using Game.Engine;
using Game.Hud;

namespace Game.Tests.Engine;

public class ShotRegionTests
{
    /// <summary>Seen from the bowler's end, up is behind the striker and left is +x.</summary>
    [Theory]
    [InlineData(350, 10, 0, -1)]
    [InlineData(80, 100, 1, 0)]
    [InlineData(190, 170, 0, 1)]
    public void A_sector_of_the_screen_lies_on_the_ground_where_it_is_seen(float start, float end, int x, int z)
    {
        var world = new World();
        var camera = new SceneObject("camera").AddComponent<Camera>();
        camera.Transform.Position = new Vector3(0, 30, 10);
        camera.Transform.LookAt(new Vector3(0, 0, -12));
        var wedge = new SceneObject("wedge").AddComponent<SelectedRegionOnGround>();
        wedge.Camera = camera;
        // The expected direction belongs to the middle of the shorter arc: 350 and 10 give 0 (-z),
        // 80 and 100 give 90 (+x), 190 and 170 give 180 (+z).
        wedge.Reset(new Sector(start, end));
        world.Tick(2);

        // Both vectors have length one, so a dot product of 0.99 allows the wedge to stray by
        // about 8 degrees.
        var way = Vector3.Normalize(wedge.Transform.Position - new Vector3(0, 0, -12.1f));
        Assert.InRange(Vector3.Dot(way, new Vector3(x, 0, z)), 0.99f, 1.01f);
        var size = wedge.GetComponent<Decal>()!.Size;
        Assert.InRange(size.X / size.Y, 0.2f, 0.6f);
    }

    [Fact]
    public void The_sector_of_an_aim_is_the_region_that_its_shot_is_played_to()
    {
        // Angles run from 1 to 357 in steps of 4, which makes 90 aims around the circle.
        for (var angle = 1; angle < 360; angle += 4)
            Assert.Equal(ShotChoice.RegionOf(Way(angle), isLefty: false), ShotChoice.RegionOf(Way(Sector.OfAim(Way(angle)).Middle + 1), isLefty: false));

        static Vector2 Way(float angle) => new(-MathF.Sin(float.DegreesToRadians(angle)), MathF.Cos(float.DegreesToRadians(angle)));
    }
}
