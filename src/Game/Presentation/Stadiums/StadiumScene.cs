/*
 * Fills the scene of a stadium with its scenery and what moves in it. Build gives each scene a
 * Scenery and then splits: net practice gets only the nets, any other the crowd, boards, adverts,
 * fireworks and a broadcast camera. The Scenery is added first because CrowdAnimManager looks for
 * it on the same object when enabled.
 */
using System.Numerics;
using Framework.Graphics;
using Game.Presentation.Cameras;

namespace Game.Presentation.Stadiums;

/// <summary>A stadium as a scene: it is loaded beside the match that is played in it.</summary>
public static class StadiumScene
{
    /// <summary>The broadcast camera hangs from a crane over the boards, clear of every roof.</summary>
    private static readonly Vector3 Crane = new(8, 17, 82);

    private const string NetPractice = "NetPractice";

    /// <summary>Every stadium that content/stadiums describes.</summary>
    public static readonly string[] Names =
        [.. Directory.EnumerateFiles(ContentFolder.PathOf("stadiums"), "*.json").Select(static path => Path.GetFileNameWithoutExtension(path)!)];

    public static void Build(Scene scene)
    {
        var scenery = new SceneObject("Scenery");
        scenery.AddComponent(new Scenery { Name = scene.Name });
        if (scene.Name == NetPractice)
        {
            PracticeNets.Build();
            return;
        }

        scenery.AddComponent<CrowdAnimManager>();
        new SceneObject("Crowd").AddComponent<CrowdAnimationController>();
        new SceneObject("Boards").AddComponent<GGMaterialRenderer>();
        AddAdvert("ground");
        AddAdvert("sight-screen");
        // Goes on the loader's own object, since that is where it looks for the material to roll.
        // At this speed a third of the picture passes in about 0.56 s, then rests for 6 s.
        AddAdvert("stand").AddComponent(new AdBanerAnimationScript { _Wait = 6, _Speed = 0.6f });
        Fireworks.Build();

        var broadcast = new SceneObject("BroadcastCamera");
        // The negated position is the direction from the crane to the origin, so the camera looks
        // down at it.
        broadcast.Transform.Place(Crane, Transform.Look(-Crane));
        broadcast.AddComponent(new Camera { FieldOfView = 20 });
        broadcast.AddComponent<BroadcastCamera>();
        broadcast.IsActive = false;
    }

    private static SceneObject AddAdvert(string slot)
    {
        var board = new SceneObject($"Advert {slot}");
        board.AddComponent(new AdTextureLoader { advertId = slot, _DefaultTexture = $"pictures/adverts/{slot}.png" });
        return board;
    }
}
