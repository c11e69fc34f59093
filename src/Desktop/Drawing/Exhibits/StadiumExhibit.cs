/*
 * Loads a stadium beside the present scenes and sets up a camera, two wickets and the players.
 * Open picks the camera from the stadium's plan; Show does the building and also serves
 * StoryExhibit, which brings its own camera and cast.
 */
using System.Numerics;
using Desktop.Drawing.Stadium;
using Framework;
using Framework.Graphics;
using Game.Engine;

namespace Desktop.Drawing;

/// <summary>A stadium to look at: "Tarnwick_stadium", or with the name of one of its cameras, "Tarnwick_stadium/pitch".</summary>
internal static class StadiumExhibit
{
    public static void Open(World world, string name)
    {
        var parts = name.Split('/');
        // Without a camera name it looks for "first"; a name the plan lacks gives this view from
        // 72 units down the pitch.
        var eye = StadiumPlan.Read(parts[0]).Eyes.GetValueOrDefault(parts.Length > 1 ? parts[1] : "first") ?? new EyePlan([0, 14.5f, 72], [0, 0, 0], 14);
        Show(world, parts[0], eye);
    }

    public static void Show(World world, string stadium, EyePlan eye, StadiumPlayers.Cast? cast = null)
    {
        world.Scenes.Load(stadium, additive: true);
        var camera = new SceneObject("camera");
        camera.AddComponent(new Camera { FieldOfView = eye.FieldOfView });
        camera.Transform.Place(eye.Position, Transform.Look(eye.Target - eye.Position));

        StandStumps(-13.6f);
        StandStumps(13.6f);
        // A ground without a rope counts as nets and gets the smaller group.
        StadiumPlayers.Stand(inNets: !StadiumPlan.Read(stadium).HasRope, eye.Moment, cast);
    }

    private static void StandStumps(float z)
    {
        var place = new SceneObject("wicket");
        place.Transform.Place(new Vector3(0, 0, z), Quaternion.Identity);
        place.AddComponent<Wicket>();
    }
}
