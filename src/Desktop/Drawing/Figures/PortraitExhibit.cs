using System.Globalization;
using System.Numerics;
using Framework;
using Framework.Animation;
using Framework.Graphics;
using Game.Presentation.Characters;

namespace Desktop.Drawing.Figures;

/// <summary>
/// A batsman in one moment of a movement against one plain colour, for pictures of him on screens:
/// "cover_drive/45/#FFFFFF" is 45 percent into the drive; a further number turns the camera around him.
/// </summary>
internal static class PortraitExhibit
{
    public static void Open(World world, string name)
    {
        var words = name.Split('/');
        var figure = CharacterTemplates.Create(CharacterTemplates.Batsman);
        var animator = figure.GetComponent<Animator>()!;
        animator.CrossFade(words[0], seconds: 0, Number(words, 1, 0) / 100);
        animator.Speed = 0;

        var eye = new SceneObject("camera");
        eye.AddComponent(new Camera { FieldOfView = 20, Background = words.Length > 2 ? Rgba.Parse(words[2]) : Rgba.Clear });
        var turn = Transform.Turn(Number(words, 4, 2), Number(words, 3, 30) + 180, 0);
        var middle = new Vector3(Number(words, 5, 0.1f), Number(words, 6, 1.35f), 0.2f);
        eye.Transform.Place(middle - Vector3.Transform(Vector3.UnitZ, turn) * Number(words, 7, 8.6f), turn);
    }

    private static float Number(string[] words, int index, float otherwise) =>
        index < words.Length ? float.Parse(words[index], CultureInfo.InvariantCulture) : otherwise;
}
