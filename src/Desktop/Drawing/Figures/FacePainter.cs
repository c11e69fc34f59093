/*
 * Turns a face name into a square skin picture, painted in code from the complexion, the number
 * and the hair colour. For looks up the hair colour and returns a function; running that calls
 * Paint, which lays down skin, scalp, stubble and brows in turn through one FaceBrush, each over
 * the last. The number picks tone, stubble and brow shape and seeds the random spots and hairs, so
 * the same name gives the same face again.
 */
using System.Globalization;
using Game.Presentation.Characters;
using SkiaSharp;

namespace Desktop.Drawing.Figures;

/// <summary>Paints skin, stubble and brows. Eyes and lips move, so the shader draws them (face.glsl).</summary>
internal static class FacePainter
{
    private const int Size = 1024;

    private static readonly Dictionary<string, string[]> Skins = new()
    {
        ["FAIR"] = ["#C48E70", "#BD8465", "#C8987C", "#B57C5E"],
        ["ASIAN"] = ["#A57354", "#99684A", "#AE7E5E", "#8F5F44"],
        ["DUSKY"] = ["#87593F", "#784E38", "#916347"],
        ["DARK"] = ["#61402F", "#543728", "#6D4936"],
    };

    /// <summary>Straight and heavy, high and fine, and what lies between. The gap is half of that between them, in world units.</summary>
    private static readonly (float Thickness, float Arch, float Gap)[] Brows =
        [(0.0122f, 0.0012f, 0.0135f), (0.0066f, 0.0064f, 0.0185f), (0.0092f, 0.0040f, 0.0155f), (0.0108f, 0.0052f, 0.0175f), (0.0076f, 0.0016f, 0.0150f)];

    /// <param name="name">Complexion and number, such as "DUSKY/Face_Texture_3".</param>
    /// <returns>The painting itself, which any thread can do.</returns>
    public static Func<SKBitmap> For(string name)
    {
        // Looked up at the call and captured, so the returned function needs no more than the name
        // and the colour.
        var tint = CharacterVariationDB.HairColourOf(name);
        return () => Paint(name, new SKColor((byte)(tint.R * 255), (byte)(tint.G * 255), (byte)(tint.B * 255)));
    }

    private static SKBitmap Paint(string name, SKColor hair)
    {
        // "DUSKY/Face_Texture_3" gives the complexion "DUSKY" and the number 3; 3 % 3 is 0, so the
        // first of its three tones is used. A name without a slash counts as "ASIAN". A complexion
        // that isn't in Skins, or an ending that isn't a number, throws.
        var slash = name.IndexOf('/');
        var number = int.Parse(name.AsSpan(name.LastIndexOf('_') + 1), CultureInfo.InvariantCulture);
        var skins = Skins[slash > 0 ? name[..slash] : "ASIAN"];
        var skin = SKColor.Parse(skins[number % skins.Length]);

        var picture = new SKBitmap(Size, Size, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(picture);
        canvas.Clear(skin);
        using var face = new FaceBrush(canvas, Size);
        PaintSkin(face, skin, number);
        PaintScalp(face, hair);
        // A remainder of 0 gives strong stubble, 2 gives faint, and 1 leaves the chin bare: face 3
        // gets 62, face 4 none, face 5 34.
        if (number % 3 != 1)
            PaintStubble(face, hair, (byte)(number % 3 == 0 ? 62 : 34));
        PaintBrows(face, Mix(hair, new SKColor(28, 20, 16), 0.45f), number);
        return picture;
    }

    private static void PaintSkin(FaceBrush face, SKColor skin, int number)
    {
        var warm = Mix(skin, new SKColor(205, 70, 45), 0.40f);
        var deep = Mix(skin, new SKColor(70, 25, 15), 0.45f);
        var light = Mix(skin, new SKColor(255, 225, 190), 0.35f);
        // FaceBrush repeats whatever lies at x above 0 on the other side, so just one half is
        // given here. Patches at x = 0 are painted once; twice would double their cover.
        face.Blob(warm.WithAlpha(70), 0.060f, 2.248f, 0.024f, 0.022f);
        face.Blob(warm.WithAlpha(80), 0, 2.246f, 0.015f, 0.012f);
        face.Blob(light.WithAlpha(40), 0, 2.350f, 0.040f, 0.030f);
        // Round the eyes the skin is thin, and the brow shades it.
        face.Blob(deep.WithAlpha(105), 0.041f, 2.2940f, 0.024f, 0.010f, flatness: 0.55f);
        face.Line(deep.WithAlpha(110), 0.0022f, 0.0025f, (0.0210f, 2.2500f), (0.0275f, 2.2410f), (0.0210f, 2.2325f));
        face.Blob(deep.WithAlpha(110), 0, 2.2320f, 0.016f, 0.004f, flatness: 0.22f);
        face.Blob(Mix(deep, SKColors.Black, 0.5f), 0.0115f, 2.2345f, 0.0052f, 0.0018f, flatness: 0.42f);
        face.Blob(deep.WithAlpha(60), 0, 2.1845f, 0.016f, 0.005f, flatness: 0.2f);
        // No skin is of one colour.
        var chance = new Random(number);
        // Even spots are warm and odd ones deep, each so thin that only overlaps show. They are
        // mirrored too, so both cheeks carry the same pattern.
        for (var spot = 0; spot < 260; spot++)
            face.Blob((spot % 2 == 0 ? warm : deep).WithAlpha(11), chance.NextSingle() * 0.095f, 2.14f + chance.NextSingle() * 0.24f, 0.002f + chance.NextSingle() * 0.005f, 0.003f);
    }

    // From afar the meshes are coarse and the scalp may come through the hair.
    private static void PaintScalp(FaceBrush face, SKColor hair) =>
        face.Shape(hair, 0.008f, (0, 2.70f), (0, 2.396f), (0, 2.396f), (0.055f, 2.398f), (0.1095f, 2.386f), (0.1095f, 2.386f), (0.1095f, 2.70f));

    /// <summary>
    /// The brush rounds corners off by curving between the middles of the sides. A corner given
    /// twice has its middle on itself, so the outline really touches it: that way the two mirrored
    /// halves meet at x = 0 without a notch.
    /// </summary>
    private static void PaintStubble(FaceBrush face, SKColor hair, byte strength)
    {
        (float, float)[] beard =
        [
            (0, 2.2280f), (0, 2.2280f), (0.024f, 2.2290f), (0.042f, 2.2130f), (0.056f, 2.2120f), (0.078f, 2.2320f), (0.092f, 2.2680f), (0.108f, 2.2600f), (0.104f, 2.1850f),
            (0.070f, 2.1460f), (0.030f, 2.1240f), (0, 2.1200f), (0, 2.1200f),
        ];
        face.Shape(Mix(hair, new SKColor(40, 44, 50), 0.5f).WithAlpha(strength), 0.012f, beard);
    }

    // Hair by hair: upright near the nose, lying flat further out.
    private static void PaintBrows(FaceBrush face, SKColor hair, int number)
    {
        // Starts again from the same seed, so the strands don't depend on how many numbers the
        // skin has used.
        var chance = new Random(number);
        var (thickness, arch, gap) = Brows[number % Brows.Length];
        // Climbs to the full arch at 0.66 of the way out, then falls five times as steeply per
        // step: at the end the factor is 1 - 0.34 * 5 = -0.7, below where the brow began.
        float Middle(float along) => 2.3095f + arch * (along < 0.66f ? along / 0.66f : 1 - (along - 0.66f) * 5);
        face.Shape(hair.WithAlpha(190), 0.003f, (gap + 0.0010f, Middle(0) - thickness * 0.5f), (gap, Middle(0) + thickness * 0.6f), (0.0560f, Middle(0.66f) + thickness * 0.7f), (0.0790f, Middle(1) - 0.002f), (0.0540f, Middle(0.66f) - thickness * 0.4f));
        for (var strand = 0; strand < 130; strand++)
        {
            var along = chance.NextSingle();
            var x = float.Lerp(gap, 0.0680f, along);
            // Strands scatter from 0.55 of the thickness below the middle line to 0.45 above it,
            // and the band narrows to 0.35 of that at the outer end.
            var y = Middle(along) + (chance.NextSingle() - 0.55f) * thickness * (1 - 0.65f * along * along);
            var (reach, rise) = (0.0045f + 0.0035f * along, float.Lerp(0.0032f, -0.0020f, along));
            face.Line(hair.WithAlpha(170), 0.0010f, 0, (x, y), (x + reach / 2, y + rise * 0.6f), (x + reach, y + rise));
        }
    }

    /// <summary>
    /// Alpha isn't carried over: the result is opaque, so callers set WithAlpha after mixing.
    /// </summary>
    private static SKColor Mix(SKColor from, SKColor to, float amount) => new(
        (byte)float.Lerp(from.Red, to.Red, amount), (byte)float.Lerp(from.Green, to.Green, amount), (byte)float.Lerp(from.Blue, to.Blue, amount));
}
