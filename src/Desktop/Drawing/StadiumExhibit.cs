/*
 * Sets up a scene for viewing a stadium: the scenery, which gets the whole name, a camera, and a
 * ball with three stumps near the origin.
 */
using System.Numerics;
using Framework;
using Framework.Graphics;

namespace Desktop.Drawing;

/// <summary>A stadium to look at: "Tarnwick_stadium", or with the name of one of its cameras, "Tarnwick_stadium/pitch".</summary>
internal static class StadiumExhibit
{
    public static void Open(World world, string name)
    {
        new SceneObject("scenery").AddComponent(new Scenery { Name = name });
        var eye = new SceneObject("camera");
        eye.AddComponent(new Camera { FieldOfView = 40 });
        // A turn of 192 degrees looks back towards −z and slightly to −x, past the ball at the
        // origin to the stumps at z = −1.
        eye.Transform.Place(new Vector3(0.6f, 0.7f, 2.5f), Transform.Turn(12, 192, 0));

        new SceneObject("ball").AddComponent(new Model { Mesh = "ball", Material = { Tint = Rgba.Parse("#B01E28"), Gloss = 0.7f } });
        for (var stump = -1; stump <= 1; stump++)
        {
            var place = new SceneObject("stump");
            place.Transform.Position = new Vector3(stump * 0.15f, 0, -1);
            place.AddComponent(new Model { Mesh = "stump", Material = { Tint = Rgba.Parse("#E8C98A"), Gloss = 0.4f } });
        }
    }
}
