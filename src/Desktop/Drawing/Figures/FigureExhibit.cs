using System.Numerics;
using Framework;
using Framework.Animation;
using Framework.Graphics;
using Game.Economy;
using Game.Presentation.Characters;

namespace Desktop.Drawing.Figures;

/// <summary>
/// Figures to look at: one of them alone, one in movement, or six moments of a movement side by side.
/// A clip may say who plays it and from where he is seen: "cover_drive", "cover_drive/behind", "run/fielder/front".
/// </summary>
internal static class FigureExhibit
{
    private const int Moments = 6;

    private static readonly Dictionary<string, string> Templates = new()
    {
        ["batsman"] = CharacterTemplates.Batsman,
        ["fielder"] = CharacterTemplates.Fielder,
        ["keeper"] = CharacterTemplates.WicketKeeper,
        ["umpire"] = CharacterTemplates.Umpire,
        ["hero"] = CharacterTemplates.SeniorHero,
    };

    private static readonly Dictionary<string, (float Yaw, float Height)> Views = new()
    {
        ["front"] = (0, 8),
        ["side"] = (90, 6),
        ["behind"] = (190, 16),
        ["off"] = (60, 10),
        ["leg"] = (-60, 10),
        ["above"] = (20, 60),
    };

    /// <summary>One figure, dressed as somebody: "fielder", "batsman/zr_costume_india", "hero/behind".</summary>
    public static void ShowFigure(World world, string name)
    {
        var wanted = new Wanted(name);
        var figure = Make(wanted.Who(name.Split('/')[0]), Vector3.Zero);
        var tailor = figure.AddComponent<CharacterVariation>();
        var kit = name.Split('/').FirstOrDefault(word => word.Contains('_'));
        if (kit != null)
            tailor.StartTask(tailor.Apply(isToss: false, figure, kit, new Cricketer { _CricketerId = kit.Length, _JerseyName = "R.Somebody", _JerseyNumber = 18, _Complexion = CharacterVariation.Complexion.ASIAN, _BeardStyle = CharacterVariation.BeardStyle.STYLE_2 }, "#FFFFFF"));
        AddCamera(wanted, figure.Transform.Position, ViewRectangle.WholeScreen, wanted.IsClose ? 0.9f + (2.2f - wanted.Height) * 0.6f : 4.2f, wanted.IsClose ? wanted.Height : 1.25f);
    }

    public static void ShowClip(World world, string name)
    {
        var wanted = new Wanted(name);
        var figure = Make(wanted.Who("batsman"), Vector3.Zero);
        figure.GetComponent<Animator>()!.Play(wanted.Clip);
        AddCamera(wanted, Vector3.Zero, ViewRectangle.WholeScreen, 4.6f, 1.2f);
    }

    /// <summary>Six moments of one clip, or one moment of several: "sheet:pull+hook+cut/30".</summary>
    public static void ShowSheet(World world, string name)
    {
        var wanted = new Wanted(name);
        var clips = wanted.Clip.Split('+');
        var count = clips.Length > 1 ? clips.Length : Moments;
        var across = count <= Moments ? 3 : 4;
        var down = (count + across - 1) / across;
        for (var moment = 0; moment < count; moment++)
        {
            var place = new Vector3(moment * 60, 0, 0);
            var figure = Make(wanted.Who("batsman"), place);
            var animator = figure.GetComponent<Animator>()!;
            animator.CrossFade(clips[moment % clips.Length], seconds: 0, clips.Length > 1 ? wanted.From : float.Lerp(wanted.From, wanted.To, moment / (count - 1f)));
            animator.Speed = 0;
            var cell = new ViewRectangle(moment % across / (float)across, 1 - (1 + moment / across) / (float)down, 1f / across, 1f / down);
            AddCamera(wanted, place + wanted.Middle, cell, 4.8f, 1.3f, wanted.Who("batsman") == CharacterTemplates.Batsman ? 33 : 37);
        }
    }

    private static SceneObject Make(string template, Vector3 place)
    {
        var figure = CharacterTemplates.Create(template);
        figure.Transform.Place(place, Quaternion.Identity);
        var floor = new SceneObject("floor");
        floor.Transform.Place(place, Quaternion.Identity);
        floor.AddComponent(new Model { Mesh = "floor", CastsShadow = false, Material = { Tint = Rgba.Parse("#B9A67C") } });
        return figure;
    }

    private static void AddCamera(Wanted wanted, Vector3 place, ViewRectangle part, float distance, float height, float fieldOfView = 40)
    {
        var (yaw, above) = wanted.View;
        var eye = new SceneObject("camera");
        eye.AddComponent(new Camera { FieldOfView = fieldOfView, Viewport = part });
        var turn = Transform.Turn(above, yaw + 180, 0);
        eye.Transform.Place(place + new Vector3(0, height, 0) - Vector3.Transform(Vector3.UnitZ, turn) * distance, turn);
    }

    /// <summary>What the words after the colon ask for.</summary>
    private sealed class Wanted
    {
        private readonly string[] words;

        public Wanted(string name)
        {
            words = name.Split('/');
            View = words.Where(Views.ContainsKey).Select(word => Views[word]).FirstOrDefault((35, 8));
            var span = words.FirstOrDefault(word => char.IsDigit(word[0]))?.Split('-');
            (From, To) = span == null ? (0, 1) : (int.Parse(span[0]) / 100f, int.Parse(span[^1]) / 100f);
        }

        public string Clip => words[0];

        public (float Yaw, float Height) View { get; }

        /// <summary>Part of the clip to show: "cover_drive/20-50" is from 20 to 50 percent.</summary>
        public float From { get; }

        public float To { get; }

        /// <summary>Batting happens in front of the batsman's feet.</summary>
        public Vector3 Middle => Who("batsman") == CharacterTemplates.Batsman ? new Vector3(0.1f, 0, 0.35f) : Vector3.Zero;

        /// <summary>What to look at from near by: "close" is the face, "waist" and "feet" are below it.</summary>
        public float Height => words.Contains("waist") ? 1.35f : words.Contains("feet") ? 0.4f : 2.2f;

        public bool IsClose => words.Contains("close") || Height < 2;

        public string Who(string otherwise) => Templates[words.FirstOrDefault(Templates.ContainsKey) ?? otherwise];
    }
}
