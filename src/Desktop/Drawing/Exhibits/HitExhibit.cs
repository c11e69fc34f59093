using System.Globalization;
using System.Numerics;
using Framework;
using Framework.Graphics;
using Game.Engine;
using Game.Launch;
using Game.Match;
using Game.Modes;

namespace Desktop.Drawing;

/// <summary>
/// One hit against the field of a match, from the bat on: "70/24/2" goes to cover at 24 units a second and 2 upwards.
/// More words: "catch", "drop", "bowling" for the player's side in the field, "near" to stay beside whoever goes for
/// it, "above" for the whole ground. The seed chooses the field and the kind of catch.
/// </summary>
internal static class HitExhibit
{
    public static void Open(World world, string name)
    {
        var words = name.Split('/');
        var numbers = words.Take(3).Select(static word => float.TryParse(word, CultureInfo.InvariantCulture, out var number) ? number : float.NaN).ToArray();
        if (numbers.Length < 3 || !numbers.All(float.IsFinite))
            throw new ArgumentException("it begins with direction, speed along the ground and speed upwards, such as 70/24/2.");
        var hit = new StagedHit(numbers[0], numbers[1], numbers[2]) { IsChance = words.Contains("catch"), IsDropped = words.Contains("drop") };
        GameScenes.Open(new Friendly { First = words.Contains("bowling") ? TossDecision.BOWL : TossDecision.BAT });
        new ModelPlayer { TimingError = 0, IsInAHurry = false }.TakeControls();
        CoreEngineInterfaceScript? engine = null;
        while (engine == null || !hit.Stage(engine))
        {
            world.Tick();
            engine ??= world.Scenes.FindFirst<CoreEngineInterfaceScript>();
        }
        world.Tick();
        if (words.Contains("near"))
            AddCamera(40).Object.AddComponent(new Beside(Chaser(engine)));
        else if (words.Contains("above"))
            AddCamera(62).Transform.Place(new Vector3(0, 62, 62), Transform.Turn(48, 180, 0));
    }

    private static Camera AddCamera(float fieldOfView)
    {
        var camera = new Camera { FieldOfView = fieldOfView, Order = 100 };
        new SceneObject("camera").AddComponent(camera);
        return camera;
    }

    /// <summary>Who fields it; of a boundary, who stands nearest to its line.</summary>
    private static Transform Chaser(CoreEngineInterfaceScript engine)
    {
        var field = engine.coreFieldingScriptRef;
        var men = field.fielders.Where((_, id) => field.fielderId >= 0 ? id == field.fielderId : id != engine.bowlerId && id != engine.wicketKeeperId);
        return men.MaxBy(man => Vector3.Dot(Vector3.Normalize(man.Transform.Position - field.ballInitialPos), field.ballDirection))!.Transform;
    }

    private sealed class Beside(Transform man) : Component
    {
        private readonly Vector3 away = Vector3.Transform(new Vector3(5.5f, 1.6f, 5.5f), man.Rotation);

        protected override void AfterTick() => Transform.Place(man.Position + Vector3.UnitY * 0.7f + away, Transform.Look(-away));
    }
}
