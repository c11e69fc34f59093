/*
 * Builds studio scenes from a request written as text, which FigureRequest reads. The three Show
 * methods share the same steps: Make creates and dresses a figure on its own backdrop, Hold
 * freezes it at a moment of a clip, or Play lets it run, and AddCamera frames it. A sheet repeats
 * this for each moment, with the figures far apart in one world and a camera for each part of the
 * screen.
 */
using System.Numerics;
using Framework;
using Framework.Animation;
using Framework.Graphics;
using Game.Data;
using Game.Presentation.Characters;

namespace Desktop.Drawing.Figures;

/// <summary>Figures in a photographer's studio: one alone, one in movement, or moments of a movement side by side.</summary>
internal static class FigureExhibit
{
    private const int Moments = 6;
    private const float FieldOfView = 22;

    /// <summary>Far enough apart that no figure stands behind another.</summary>
    private const float Apart = 60;

    /// <summary>One figure, dressed as somebody: "fielder", "batsman/costume_india/close", "hero/behind".</summary>
    public static void ShowFigure(World world, string name)
    {
        var wanted = FigureRequest.Read(name);
        var animator = Make(wanted, Vector3.Zero);
        if (wanted.Clips.Length > 0)
            Hold(animator, wanted.Clips[0], wanted.Span?.From ?? 0);
        AddCamera(wanted, animator, ViewRectangle.WholeScreen, Facing(animator));
    }

    /// <summary>
    /// Plays the first clip named, or "idle" if there is none, and lets it run on. The camera
    /// doesn't allow for the way the figure faces.
    /// </summary>
    public static void ShowClip(World world, string name)
    {
        var wanted = FigureRequest.Read(name);
        var animator = Make(wanted, Vector3.Zero);
        animator.Play(wanted.Clips.FirstOrDefault("idle"));
        AddCamera(wanted, animator, ViewRectangle.WholeScreen);
    }

    /// <summary>Six moments of one clip, or one moment of several: "sheet:pull+hook+cut/30". Bareheaded, each is another man.</summary>
    public static void ShowSheet(World world, string name)
    {
        var wanted = FigureRequest.Read(name);
        var clips = wanted.Clips.Length > 0 ? wanted.Clips : ["idle"];
        // Several clips get one picture each; a single clip gets six. Six make 3 across and 2
        // down; seven make 4 across and (7 + 3) / 4 = 2 down.
        var count = clips.Length > 1 ? clips.Length : Moments;
        var across = count <= Moments ? 3 : 4;
        var down = (count + across - 1) / across;
        var (from, to) = wanted.Span ?? (0, 1);
        for (var moment = 0; moment < count; moment++)
        {
            var animator = Make(wanted.IsBare ? wanted with { Man = wanted.Man + moment } : wanted, new Vector3(moment * Apart, 0, 0));
            // One clip is spread over the span with both ends included: from 0 to 1 the six
            // moments are 0, 0.2, 0.4, 0.6, 0.8 and 1. The count is 6 whenever this division runs,
            // so it can't be by zero.
            Hold(animator, clips[moment % clips.Length], clips.Length > 1 ? from : float.Lerp(from, to, moment / (count - 1f)));
            // The first row gets the largest Y: with two rows it starts at 0.5 and the second at
            // 0.
            AddCamera(wanted, animator, new ViewRectangle(moment % across / (float)across, 1 - (1 + moment / across) / (float)down, 1f / across, 1f / down));
        }
    }

    private static Animator Make(FigureRequest wanted, Vector3 place)
    {
        // A sheet calls this once for each figure, but the scenery is added just the first time.
        if (World.Current.Drawn.Of<Scenery>().Count == 0)
            new SceneObject("studio").AddComponent(new Scenery { Name = "studio" });
        var figure = CharacterTemplates.Create(wanted.Template);
        figure.Transform.Place(place, Quaternion.Identity);
        var star = figure.GetComponent<HeroCricketerCharacter>();
        // Without a kit the figure stays as its template made it. A hero has his own way of being
        // dressed.
        if (wanted.Kit.Length > 0)
        {
            var tailor = figure.AddComponent<CharacterVariation>();
            tailor.StartTask(star != null
                ? tailor.ApplyOnlyForHero(figure, wanted.Kit, "#FFFFFF")
                : tailor.Apply(isToss: wanted.IsBare, figure, wanted.Kit, Somebody(wanted.Man), "#FFFFFF"));
        }
        if (wanted.IsBare)
            star?.DeactivateHelmet();
        var paper = new SceneObject("paper");
        paper.Transform.Place(place, Quaternion.Identity);
        paper.AddComponent(new Model { Mesh = "studio", CastsShadow = false, Material = { Tint = Rgba.Parse("#46556E") } });
        return figure.GetComponent<Animator>()!;
    }

    /// <summary>
    /// No fading time means the clip is there at once. DrawnFace also takes a speed of 0 as a sign
    /// to show the full expression and keep the eyes open.
    /// </summary>
    private static void Hold(Animator animator, string clip, float at)
    {
        animator.CrossFade(clip, seconds: 0, at);
        animator.Speed = 0;
    }

    /// <summary>
    /// 3 shares no factor with 8, nor 5 with 11, so men with consecutive numbers go through all the
    /// styles before one returns.
    /// </summary>
    private static Cricketer Somebody(int number) => new()
    {
        _CricketerId = number,
        _JerseyName = "R.Somebody",
        _JerseyNumber = number * 7 % 99,
        _Complexion = (CharacterVariation.Complexion)(number % 4 + 1),
        _BeardStyle = (CharacterVariation.BeardStyle)(number * 3 % 8),
        _HairStyle = (CharacterVariation.HairStyle)(number * 5 % 11),
    };

    /// <summary>Which way the head looks, in degrees: a portrait is taken from in front of it.</summary>
    private static float Facing(Animator animator)
    {
        // Only the turn about the upright axis counts: looking along +Z gives 0 degrees, along +X
        // 90.
        var ahead = Vector3.Transform(Vector3.UnitZ, animator.Marker("Spine_J")!.Rotation);
        return MathF.Atan2(ahead.X, ahead.Z) * 180 / MathF.PI;
    }

    private static void AddCamera(FigureRequest wanted, Animator animator, ViewRectangle part, float facing = 0)
    {
        var cut = wanted.Cut;
        // A cut that names a marker needs a figure that has it; otherwise the figure's own
        // position is the starting point.
        var middle = (cut.Marker == null ? animator.Transform.Position : animator.Marker(cut.Marker)!.Position) + new Vector3(0, cut.Above, 0);
        // Batting happens in front of the batsman's feet.
        if (cut.Marker == null && wanted.Clips.Length > 0 && wanted.Who == "batsman")
            middle += new Vector3(0.1f, 0.05f, 0.35f);
        // The half turn makes the camera look back at a figure that faces +Z; without it the
        // picture would show his back.
        var turn = Transform.Turn(wanted.View.Height, wanted.View.Yaw + facing + 180, 0);
        // FieldOfView * PI / 360 is half the angle in radians, so the cut's height just fills the
        // view: a height of 2 needs 1 / tan(11°), about 5.14 units.
        var distance = cut.Height / 2 / MathF.Tan(FieldOfView * MathF.PI / 360);
        var eye = new SceneObject("camera");
        eye.AddComponent(new Camera { FieldOfView = FieldOfView, Viewport = part });
        eye.Transform.Place(middle - Vector3.Transform(Vector3.UnitZ, turn) * distance, turn);
    }
}
