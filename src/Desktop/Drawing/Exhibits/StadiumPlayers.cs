/*
 * Fills a stadium with posed figures and a ball. Stand places the striker by the given moment,
 * then each row of the table for a match or for the nets, and sets the ball where the moment has
 * it. Dress gives the others made-up cricketers whose looks follow from where they stand, so the
 * same table yields the same people each time. The Cast, given or default, supplies the star and
 * the kits.
 */
using System.Numerics;
using Desktop.Drawing.Stadium;
using Framework;
using Framework.Animation;
using Framework.Graphics;
using Game.Data;
using Game.Presentation.Characters;

namespace Desktop.Drawing;

/// <summary>Two sides and their umpires, caught in the moment of a stroke, so that a stadium is seen as in a match.</summary>
internal static class StadiumPlayers
{
    /// <summary>
    /// Rows read figure, x, z, yaw, clip and progress. The striker is absent, since StandStriker
    /// places him; the batsman here is his partner at the other end.
    /// </summary>
    private static readonly Standing[] Match =
    [
        new(CharacterTemplates.Batsman, -1.9f, 12.4f, 180, "backing_up", 0.5f),
        new(CharacterTemplates.Fielder, 1.9f, 7.6f, 180, "idleinbowling", 0),
        new(CharacterTemplates.WicketKeeper, 0.8f, -21.5f, 0, "crowch_for_faster", 0.6f),
        new(CharacterTemplates.Fielder, 3.4f, -22.3f, null, "alertSlip", 0.5f),
        new(CharacterTemplates.Fielder, 30, 2, null, "alert", 0.2f),
        new(CharacterTemplates.Fielder, 20, 22, null, "alert", 0.7f),
        new(CharacterTemplates.Fielder, -19, 24, null, "alert", 0.4f),
        new(CharacterTemplates.Fielder, -31, -2, null, "alert", 0.9f),
        new(CharacterTemplates.Fielder, -24, -28, null, "alert", 0.1f),
        new(CharacterTemplates.Fielder, 62, 18, null, "Standing_Idle", 0.3f),
        new(CharacterTemplates.Fielder, -66, -22, null, "Standing_Idle", 0.6f),
        new(CharacterTemplates.Fielder, 38, -48, null, "Standing_Idle", 0.8f),
        new(CharacterTemplates.Umpire, 0.2f, 17.6f, 180, "alert", 0.4f),
        new(CharacterTemplates.Umpire, -28, -13, 90, "alert", 0.1f),
    ];

    private static readonly Standing[] Nets =
    [
        new(CharacterTemplates.Fielder, 0.9f, 8.4f, 180, "alert", 0.3f),
        new(CharacterTemplates.Batsman, -6.4f, 10.6f, 120, "waitidle", 0.4f),
        new(CharacterTemplates.Fielder, 1.5f, 24.5f, 180, "Standing_Idle", 0.2f),
    ];

    public static void Stand(bool inNets, MomentPlan moment, Cast? cast = null)
    {
        // Callers without a cast of their own, such as StadiumExhibit.Open, get this one.
        cast ??= new(CharacterTemplates.PrimeHero, "costume_india", "costume_australia", "#0B3D2E");
        StandStriker(moment, cast);
        foreach (var (template, x, z, yaw, clip, at) in inNets ? Nets : Match)
        {
            var place = new Vector3(x, 0, z);
            var figure = CharacterTemplates.Create(template);
            // A row without a yaw is turned towards (0, 0, -12), close to the striker: from (30,
            // 0, 2) that is the direction (-30, 0, -14).
            figure.Transform.Place(place, yaw is { } turn ? Transform.Turn(0, turn, 0) : Transform.Look(new Vector3(0, 0, -12) - place));
            figure.GetComponent<Animator>()!.Play(clip, at);
            // The place makes the number: (30, 2) gives 212 and (-19, 24) gives -109. Moving a
            // figure in the table may therefore change his looks.
            Dress(figure, template, (int)(x * 7 + z), cast);
        }
        var ball = new SceneObject("ball");
        ball.Transform.Position = new Vector3(moment.Ball);
        ball.AddComponent(new Model { Mesh = "ball", Material = { Tint = Rgba.Parse("#B01E28"), Gloss = 0.7f } });
    }

    private static void StandStriker(MomentPlan moment, Cast cast)
    {
        var star = CharacterTemplates.Create(cast.Star);
        star.Transform.Place(new Vector3(-0.3f, 0, -12.1f), Quaternion.Identity);
        var animator = star.GetComponent<Animator>()!;
        // Without a blend the stroke stands at once at the moment's progress, and speed 0 then
        // holds it there, in keeping with the ball's fixed place.
        animator.CrossFade(moment.Stroke, seconds: 0, moment.At);
        animator.Speed = 0;
        var tailor = star.AddComponent<CharacterVariation>();
        tailor.StartTask(tailor.ApplyOnlyForHero(star, cast.BattingKit, "#FFFFFF"));
    }

    private static void Dress(SceneObject figure, string template, int number, Cast cast)
    {
        // Umpires belong to neither side and keep what their template wears.
        if (template == CharacterTemplates.Umpire)
            return;
        var isBatsman = template == CharacterTemplates.Batsman;
        // Abs comes first because a remainder of a negative number would be negative. From 212
        // come id 213, shirt number 33, complexion 0 and beard 2; shirt numbers stay within 1 to
        // 90.
        var player = new Cricketer
        {
            _CricketerId = Math.Abs(number) + 1,
            _JerseyName = isBatsman ? "A.RANE" : "J.HOLT",
            _JerseyNumber = Math.Abs(number) % 90 + 1,
            _Complexion = (CharacterVariation.Complexion)(Math.Abs(number) % 4),
            _BeardStyle = (CharacterVariation.BeardStyle)(Math.Abs(number) % 5),
        };
        var tailor = figure.AddComponent<CharacterVariation>();
        // Whoever isn't a batsman, the wicket-keeper included, wears the fielding kit and its
        // number colour.
        tailor.StartTask(tailor.Apply(isToss: false, figure, isBatsman ? cast.BattingKit : cast.FieldingKit, player, isBatsman ? "#FFFFFF" : cast.FieldingNumbers));
    }

    /// <summary>The figure of the star, the kits of the two sides and the colour of the fielders' numbers.</summary>
    public sealed record Cast(string Star, string BattingKit, string FieldingKit, string FieldingNumbers);

    /// <param name="Figure">Who it is.</param>
    /// <param name="X">Where.</param>
    /// <param name="Z">Where along the pitch.</param>
    /// <param name="Yaw">Which way he looks; at the striker when not told.</param>
    /// <param name="Clip">What he does.</param>
    /// <param name="At">How far that has got, 0 to 1.</param>
    private readonly record struct Standing(string Figure, float X, float Z, float? Yaw, string Clip, float At);
}
