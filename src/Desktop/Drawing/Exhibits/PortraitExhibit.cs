/*
 * Builds a sheet of portraits, each a live booth with one dressed, motionless figure before its
 * camera. Open loads the launch data, takes a run of cricketers from the common list and passes
 * them to Photograph, whose render textures then go to the pictures of the sheet.
 */
using System.Globalization;
using System.Numerics;
using Framework;
using Framework.Animation;
using Framework.Graphics;
using Framework.Ui;
using Game.Data;
using Game.Launch;
using Game.Presentation.Characters;

namespace Desktop.Drawing;

/// <summary>Head and shoulders of thirty cricketers in their countries' shirts, from an id on: "portraits:31".</summary>
internal static class PortraitExhibit
{
    private const int Count = 30;
    private const int Pixels = 360;

    /// <summary>World units: from the picture's lower edge to the upper, and its middle above the joint of the head.</summary>
    private const float Cut = 0.62f;
    private const float AboveHead = 0.085f;

    private static readonly float[] Yaws = [14, -12, 8, -16, 18];

    public static void Open(World world, string firstId)
    {
        LastingObjects.Create();
        StaticGameData.Instance.FetchInitiaLaunchData();
        // This counts places in the list from 1: "31" skips 30 entries and takes the next thirty,
        // or fewer at the list's end.
        var first = int.Parse(firstId, CultureInfo.InvariantCulture);
        var views = StaticGameData.Instance.mList_CommonCricketerData.Skip(first - 1).Take(Count).Select(Photograph).ToList();
        foreach (var half in world.Ui.Templates.Get("PortraitSheet").Create().GetComponentsInChildren<Rows>().ToList())
            half.Show(views, static (Picture picture, RenderTexture view) => picture.View = view);
    }

    private static RenderTexture Photograph(Cricketer man)
    {
        var figure = CharacterTemplates.Create(CharacterTemplates.Fielder);
        // Each figure gets a place from the booths. The turn follows the id: 31 % 5 is 1, so -12
        // degrees.
        figure.Transform.Place(Booth.NextPlace(), Transform.Turn(0, Yaws[man._CricketerId % Yaws.Length], 0));
        var tailor = figure.AddComponent<CharacterVariation>();
        tailor.StartTask(tailor.Apply(isToss: true, figure, "costume_" + man._Nationality.Replace(" ", "").ToLowerInvariant(), man, "#FFFFFF"));
        var animator = figure.GetComponent<Animator>()!;
        animator.CrossFade("portrait", seconds: 0);
        // With no blend and no speed the pose stays at the clip's start.
        animator.Speed = 0;

        var booth = new SceneObject("Eye").AddComponent<Booth>();
        var turn = Transform.Turn(0, 180, 0);
        // Half the picture's height over the tangent of half the angle, which is why it divides by
        // 360: at 30 degrees, 0.31 / 0.268 is about 1.16 units.
        var distance = Cut / 2 / MathF.Tan(booth.FieldOfView * MathF.PI / 360);
        booth.Transform.Place(animator.Marker("Head_J")!.Position + new Vector3(0, AboveHead, distance), turn);
        return booth.Target = new RenderTexture(Pixels, Pixels);
    }
}
