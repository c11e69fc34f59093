/*
 * Checks the geometry behind the stadium drawing without opening a window. One test reads each
 * stadium plan, builds its stands and looks for overlaps, broken numbers and pieces on the field.
 * The others test LightBaker against a single wall and View against a few points around one
 * camera.
 */
using System.Numerics;
using Desktop.Drawing;
using Desktop.Drawing.Stadium;
using Framework.Stores;

namespace Desktop.Tests;

public class StadiumTests
{
    /// <summary>
    /// Each plan in the content folder becomes a case, so a new one is tested without a change
    /// here.
    /// </summary>
    public static TheoryData<string> Names =>
        [.. Directory.EnumerateFiles(ContentFolder.PathOf("stadiums"), "*.json").Select(static path => Path.GetFileNameWithoutExtension(path)!)];

    [Theory]
    [MemberData(nameof(Names))]
    public void Stands_share_no_place_and_nothing_is_built_on_the_field(string name)
    {
        var plan = StadiumPlan.Read(name);
        Assert.True(plan.Eyes.ContainsKey("first"), "Nobody can look at it");
        // Once sorted, only neighbours need comparing. After a stand that ends at 60°, the next
        // may begin at 60° but not at 59°.
        var ends = plan.Stands.OrderBy(static stand => stand.From).ToArray();
        for (var stand = 1; stand < ends.Length; stand++)
            Assert.True(ends[stand].From >= ends[stand - 1].To, $"Two stands share the place at {ends[stand].From}°");

        var structure = new Structure();
        var seats = new List<Seat>();
        StadiumModel.BuildStands(plan, structure, seats);
        // The length is not finite as soon as one coordinate is NaN or infinite.
        Assert.All(seats, static seat => Assert.True(float.IsFinite(seat.Place.Length())));

        var field = plan.HasRope ? FieldEdge.Boards : 30;
        foreach (var corner in structure.Parts.Values.SelectMany(static part => part.Vertices))
        {
            Assert.False(float.IsNaN(corner.Normal.X), "A piece without a side");
            // Only the distance along the ground counts, so a roof that reaches over the field
            // fails too.
            Assert.True(new Vector2(corner.Position.X, corner.Position.Z).Length() > field, $"Something stands on the field at {corner.Position}");
        }
    }

    [Fact]
    public void Light_stops_at_a_wall_and_bends_round_nothing_else()
    {
        var wall = new MeshBuilder();
        wall.Quad(new(-5, 0, 10), new(5, 0, 10), new(5, 20, 10), new(-5, 20, 10), Framework.Graphics.Rgba.White);
        var light = new SceneLight { Lamps = [new SceneLight.Lamp { Yaw = 0, Height = 45 }] };
        var baker = new LightBaker(light, [wall]);
        // The wall stands at z 10, is 20 high and reaches from x -5 to 5. From z 2, light at 45°
        // meets it 8 up and is stopped. At x 12 it passes beside the wall, and z 14 lies on the
        // lamp's side of it.
        Assert.Equal(0, baker.Sun(new Vector3(0, 0, 2), softness: 0.5f));
        Assert.Equal(1, baker.Sun(new Vector3(12, 0, 2), softness: 0.5f));
        Assert.Equal(1, baker.Sun(new Vector3(0, 0, 14), softness: 0.5f));
        // One step from the wall, much of the sky is hidden; 70 steps away, hardly any.
        Assert.True(baker.Sky(new Vector3(0, 0, 9), Vector3.UnitY) < baker.Sky(new Vector3(0, 0, -60), Vector3.UnitY));
    }

    [Fact]
    public void What_stands_where_the_camera_looks_is_seen_and_nothing_behind_it()
    {
        var view = new View();
        var pose = Matrix4x4.CreateFromQuaternion(Framework.Transform.Turn(10, 180, 0));
        pose.Translation = new Vector3(0, 8, 50);
        view.Set(pose, Matrix4x4.CreatePerspectiveFieldOfView(0.3f, 16 / 9f, 0.3f, 1500), 720);
        Assert.True(view.Sees(new Vector3(0, 1, 5), 1));
        Assert.False(view.Sees(new Vector3(0, 1, 80), 1));
        // At 45 away, the view reaches about 12 to either side, so 30 lies well outside.
        Assert.False(view.Sees(new Vector3(30, 1, 5), 1));
        // The camera looks down by 10° and sees about 8.6° above its middle line, so the upper
        // edge stays below the horizon.
        Assert.False(view.SeesSky);

        // The world's right hand is on the right of the picture.
        var seen = Vector4.Transform(new Vector4(-2, 1, 5, 1), view.WorldToScreen);
        // W is positive only in front of the camera, and X divided by W is positive right of the
        // middle.
        Assert.True(seen.X / seen.W > 0 && seen.W > 0);
    }
}
