/*
 * Names the kinds that figures, faces, beards and hair are sorted by, used elsewhere as cases and
 * dictionary keys.
 */
namespace Game.Presentation.Characters;

public partial class CharacterVariation
{
    public enum CharacterType
    {
        BATSMAN,
        FIELDER_BOWLER,
        WICKET_KEEPER,
        UMPIRE,
    }

    /// <summary>
    /// These names are also text in texture paths: DrawFace writes them there and HairColourOf
    /// searches for them, so renaming one breaks both.
    /// </summary>
    public enum Complexion
    {
        DEFAULT,
        FAIR,
        DARK,
        DUSKY,
        ASIAN,
    }

    public enum BeardStyle
    {
        STYLE_0,
        STYLE_1,
        STYLE_2,
        STYLE_3,
        STYLE_4,
        STYLE_5,
        STYLE_6,
        STYLE_7,
    }

    public enum HairStyle
    {
        STYLE_0,
        STYLE_1,
        STYLE_2,
        STYLE_3,
        STYLE_4,
        STYLE_5,
        STYLE_6,
        STYLE_7,
        STYLE_8,
        STYLE_9,
        STYLE_10,
    }
}
