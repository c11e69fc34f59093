/*
 * Sets up a stadium scene with players and umpires at fixed places. Open first lets StadiumExhibit
 * build the ground, then creates a figure for each row of Places, turns it, has one shared tailor
 * dress it unless it is an umpire, and starts its clip. The row's index also decides who is
 * striker or bowler and which made-up cricketer is worn.
 */
using System.Numerics;
using Framework;
using Framework.Animation;
using Game.Economy;
using Game.Presentation.Characters;

namespace Desktop.Drawing.Figures;

/// <summary>A stadium with a match in it: the bowler runs in, the striker drives, everybody else is at his place.</summary>
internal static class FieldExhibit
{
    private const string FieldingKit = "zr_costume_australia";
    private const string BattingKit = "zr_costume_india";

    /// <summary>
    /// Order matters: Open treats row 0 as the striker and row 2 as the bowler, and starts the
    /// first three rows' clips from the beginning.
    /// </summary>
    private static readonly (string Template, string State, float X, float Z)[] Places =
    [
        (CharacterTemplates.Batsman, "cover_drive", -0.3f, -12.1f),
        (CharacterTemplates.Batsman, "nonstrikeridle", -1.6f, 13.2f),
        (CharacterTemplates.Fielder, "r_fast_bowler_01", 1.23f, 28.6f),
        (CharacterTemplates.WicketKeeper, "crowch_for_faster", 0.4f, -22.3f),
        (CharacterTemplates.Fielder, "alertSlip", 2.6f, -22),
        (CharacterTemplates.Fielder, "alert", 24, -8),
        (CharacterTemplates.Fielder, "alert", 30, 14),
        (CharacterTemplates.Fielder, "idleinbowling", 14, 36),
        (CharacterTemplates.Fielder, "alert", -18, 30),
        (CharacterTemplates.Fielder, "alert", -28, -2),
        (CharacterTemplates.Fielder, "idleinbowling", -50, -46),
        (CharacterTemplates.Fielder, "idleinbowling", 40, -58),
        (CharacterTemplates.Fielder, "idleinbowling", -58, 34),
        (CharacterTemplates.Umpire, "alert", 0, 17),
        (CharacterTemplates.Umpire, "alert", -20, -13.6f),
    ];

    public static void Open(World world, string name)
    {
        StadiumExhibit.Open(world, name);
        var tailor = new SceneObject("tailor").AddComponent<CharacterVariation>();
        for (var index = 0; index < Places.Length; index++)
        {
            var (template, state, x, z) = Places[index];
            var figure = CharacterTemplates.Create(template);
            var place = new Vector3(x, 0, z);
            // The striker keeps the unturned pose. The bowler looks far down the pitch, so he runs
            // nearly straight; the others face the striker's end at z = -12.
            figure.Transform.Place(place, index == 0 ? Quaternion.Identity : Transform.Look(new Vector3(0, 0, index == 2 ? -100 : -12) - place));
            if (template != CharacterTemplates.Umpire)
                tailor.StartTask(tailor.Apply(isToss: false, figure, template == CharacterTemplates.Batsman ? BattingKit : FieldingKit, Somebody(index), "#FFFFFF"));
            var animator = figure.GetComponent<Animator>()!;
            animator.HasRootMotion = index == 2;
            // Later figures start up to 6/7 into their clips, so neighbours with the same clip
            // don't move in step: row 5 starts at 5/7, row 6 at 6/7, row 7 at 0.
            animator.CrossFade(state, seconds: 0, index % 7 / 7f * (index > 2 ? 1 : 0));
        }
    }

    /// <summary>
    /// The letters reach as far as number 15; a higher one throws.
    /// </summary>
    private static Cricketer Somebody(int number) => new()
    {
        _CricketerId = number,
        _JerseyName = "ABCDEFGHIJKLMNOP"[number..(number + 1)] + ".ORWELLIN",
        _JerseyNumber = number * 7,
        _Complexion = (CharacterVariation.Complexion)(1 + number % 4),
        _BeardStyle = (CharacterVariation.BeardStyle)(number % 8),
        _HairStyle = (CharacterVariation.HairStyle)(number % 11),
    };
}
