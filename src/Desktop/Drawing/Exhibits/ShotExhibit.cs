using System.Numerics;
using Framework;
using Framework.Graphics;
using Game.Engine;
using Game.Launch;
using Game.Modes;

namespace Desktop.Drawing;

/// <summary>
/// A shot in the nets, seen from four sides, from a fifth of a second before the bat meets the ball: "stroke/8" is a
/// well-timed stroke into that region of the field, "loft/6/-10" a loft that comes ten hundredths of a second too late.
/// </summary>
internal static class ShotExhibit
{
    private const float Before = 0.2f;
    private const float Distance = 4.4f;

    private static readonly (float Yaw, float Height)[] Sides = [(180, 4), (90, 4), (270, 4), (215, 60)];

    public static void Open(World world, string name)
    {
        var words = name.Split('/');
        GameScenes.Open("nets");
        new SceneObject("batsman", scene: world.Scenes.Persistent).AddComponent(new ModelBatsman
        {
            Strokes = [(Enum.Parse<ShotType>(words[0], ignoreCase: true), int.Parse(words[1]))],
            Early = words.Length > 2 ? int.Parse(words[2]) / 100f : 0,
        });
        CoreEngineInterfaceScript? engine = null;
        while (engine?.ballPhysicsScriptRef.mBallPathController is not { mInputTackenSuccess: true, SecondsToContact: <= Before })
        {
            world.Tick();
            engine ??= world.Scenes.FindFirst<CoreEngineInterfaceScript>();
        }
        for (var side = 0; side < Sides.Length; side++)
            AddCamera(engine.mCoreBattingScript.GetStrikerBatsman().Transform.Position, side);
    }

    private static void AddCamera(Vector3 batsman, int side)
    {
        var eye = new SceneObject("camera");
        eye.AddComponent(new Camera { FieldOfView = 40, Order = 100, Viewport = new ViewRectangle(side % 2 / 2f, side / 2 / 2f, 0.5f, 0.5f) });
        var turn = Transform.Turn(Sides[side].Height, Sides[side].Yaw, 0);
        eye.Transform.Place(batsman + new Vector3(0, 1, 0.5f) - Vector3.Transform(Vector3.UnitZ, turn) * Distance, turn);
    }
}
