/*
 * Sends a point on the ground through the camera to a pixel and back along a ray, with a viewport
 * that fills only part of the screen, so that its offset and size count in both directions.
 */
using System.Numerics;
using Framework.Graphics;

namespace Framework.Tests;

public class CameraTests
{
    [Fact]
    public void A_point_is_found_again_where_the_camera_shows_it()
    {
        var world = new World();
        world.Drawn.ScreenSize = new Vector2(1920, 1080);
        var place = new SceneObject("camera");
        place.Transform.Place(new Vector3(3, 8, 40), Transform.Turn(12, 188, 0));
        var camera = place.AddComponent<Camera>();
        camera.FieldOfView = 30;
        camera.Viewport = new ViewRectangle(0.25f, 0.2f, 0.75f, 0.8f);

        // The height must be 0, since the way back cuts the ray with that plane.
        var point = new Vector3(-2, 0, 9);
        var pixel = camera.WorldToScreen(point);
        var found = camera.ScreenToRay(new Vector2(pixel.X, pixel.Y)).AtHeight(0)!.Value;
        Assert.Equal(0, Vector3.Distance(point, found), 0.01f);
        // Pixels count downwards, so a higher point has a smaller Y. The point at z 50 lies behind
        // a camera that stands at 40 and looks towards lower z, hence the negative depth.
        Assert.True(camera.WorldToScreen(point + Vector3.UnitY).Y < pixel.Y);
        Assert.True(camera.WorldToViewport(new Vector3(3, 8, 50)).Z < 0);
    }
}
