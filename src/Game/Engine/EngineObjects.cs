/*
 * Builds the objects a match scene runs on, each a new scene object carrying its script, and hands
 * back the engine component. The ball is put together in two levels: an outer object with trail
 * and physics script, and a child model of leather and seam that is scaled and dyed separately. No
 * state is kept here, so each call of Add makes a whole new set.
 */
using System.Numerics;
using Framework.Graphics;
using Game.Fielding;
using Game.Presentation.Cameras;
using Game.Presentation.CutScenes;

namespace Game.Engine;

/// <summary>What every match scene needs so that a ball can be bowled: the engine's front, the players' scripts and the ball.</summary>
public static class EngineObjects
{
    /// <summary>The ball's mesh is modelled with this radius.</summary>
    private const float MeshRadius = 0.12f;

    public static CoreEngineInterfaceScript Add()
    {
        var engine = Make<CoreEngineInterfaceScript>("CoreEngineInterfaceObj");
        Make<TimeLineManager>("TimeLineManager");
        MatchCameras.Build();
        Make<CoreBallModuleScript>("CoreBallModuleObj");
        Make<CoreBowlingScript>("CoreBowlingObj");
        Make<CoreBattingScript>("CoreBattingObj").Object.Tag = "CoreBattingObj";
        Make<CoreFieldingScript>("CoreFieldingObj").Object.Tag = "CoreFieldingObj";
        Make<RunScript>("runningScript");
        Make<WicketKeeperScript>("CoreWKObj");
        Make<Umpire>("umpire");
        Make<wicketScript>("wickets");
        AddBall();
        Make<BallPathController>("BallPathController");
        return engine;
    }

    /// <summary>Gives the ball its leather and seam: white for short matches and at night, else red.</summary>
    public static void DyeBall(SceneObject ball, bool isWhite)
    {
        // A model is told apart by its mesh name: "ball" gets the leather colour, anything else
        // the seam's.
        var (leather, seam) = isWhite ? (Rgba.Parse("#F2EFE6"), Rgba.Parse("#2F4A3A")) : (Rgba.Parse("#B01E28"), Rgba.Parse("#EADFC8"));
        foreach (var model in ball.GetComponentsInChildren<Model>())
            model.Material.Tint = model.Mesh == "ball" ? leather : seam;
    }

    /// <summary>Gives a ball the leather and seam of another.</summary>
    internal static void DyeLike(SceneObject ball, SceneObject other)
    {
        // Models are paired by their order, so both balls must list leather and seam alike, as
        // those from BallModel do. The whole material is taken over, gloss included.
        foreach (var (own, original) in ball.GetComponentsInChildren<Model>().Zip(other.GetComponentsInChildren<Model>()))
            own.Material = original.Material;
    }

    internal static SceneObject BallModel(SceneObject parent)
    {
        var model = new SceneObject("ball model", parent);
        // Brings the mesh to the radius the ball moves with; a radius of 0.06 would give a scale
        // of 0.5.
        model.Transform.LocalScale = new Vector3(BallMotion.Radius / MeshRadius);
        model.AddComponent(new Model { Mesh = "ball", LeastPixels = 16, Material = { Gloss = 0.7f } });
        model.AddComponent(new Model { Mesh = "ball seam", CastsShadow = false });
        return model;
    }

    private static void AddBall()
    {
        var ball = new SceneObject("ballPhysicsObj") { Tag = "ball" };
        ball.AddComponent(new Trail { Width = 1.6f * BallMotion.Radius, LeastPixels = 10, IsEmitting = false });
        ball.AddComponent<BallTrailColor>();
        ball.AddComponent<ballphysicsScript>();
        // Without match data the comparison with true yields false, and the ball is red.
        var isNight = ProfileManager.Instance.mCurrPlayingMatchData?._StadiumSceneName.Contains("_Night", StringComparison.Ordinal) == true;
        BallModel(ball).AddComponent<ballrotateScript>();
        // Has to follow BallModel, because the dye goes onto the models found among the children.
        DyeBall(ball, isNight);
    }

    private static T Make<T>(string name)
        where T : Component, new() => new SceneObject(name).AddComponent<T>();
}
