using System.Globalization;
using System.Numerics;
using Framework.Animation;
using SkiaSharp;

namespace Desktop.Drawing.Figures;

/// <summary>Paints skin and faces. The picture holds one half of a head; the other half mirrors it.</summary>
internal static class FacePainter
{
    private const int Size = 1024;

    private static readonly Dictionary<string, string[]> Skins = new()
    {
        ["FAIR"] = ["#E6B29A", "#DFA68C", "#EAC0AC", "#D59C82"],
        ["ASIAN"] = ["#BE8468", "#B0765A", "#C99278", "#A56C50"],
        ["DUSKY"] = ["#945E46", "#85523B", "#A26A50"],
        ["DARK"] = ["#664030", "#553427", "#754B39"],
    };

    private static readonly string[] Eyes = ["#3B2415", "#2A1A10", "#4A2E18", "#5B7285", "#4F6B45"];
    private static readonly string[] Hairs = ["#1A1310", "#231812", "#2E1F15", "#4B3220", "#8A6238"];

    /// <param name="name">Complexion and number, such as "DUSKY/Face_Texture_3".</param>
    public static SKBitmap Paint(string name)
    {
        var slash = name.IndexOf('/');
        var number = int.Parse(name.AsSpan(name.LastIndexOf('_') + 1), CultureInfo.InvariantCulture);
        var skins = Skins[slash > 0 ? name[..slash] : "ASIAN"];
        var skin = SKColor.Parse(skins[number % skins.Length]);
        var isFair = name.StartsWith("FAIR", StringComparison.Ordinal);
        var hair = SKColor.Parse(Hairs[isFair ? number % Hairs.Length : number % 3]);
        var eye = SKColor.Parse(Eyes[isFair ? number % Eyes.Length : number % 3]);

        var picture = new SKBitmap(Size, Size, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(picture);
        canvas.Clear(skin);
        using var face = new FaceBrush(canvas, Size);
        PaintSkin(face, skin);
        PaintEye(face, skin, eye, hair, number);
        PaintMouth(face, skin);
        if (number % 3 != 1)
            PaintStubble(face, hair, (byte)(number % 3 == 0 ? 70 : 38));
        return picture;
    }

    private static void PaintSkin(FaceBrush face, SKColor skin)
    {
        var warm = Mix(skin, new SKColor(200, 70, 50), 0.35f);
        var dark = Mix(skin, new SKColor(60, 25, 15), 0.35f);
        face.Blob(warm.WithAlpha(90), new(0.058f, 2.250f, 0.095f), 0.026f, 0.010f);
        face.Blob(warm.WithAlpha(90), new(0, 2.243f, 0.145f), 0.014f, 0.006f);
        face.Blob(warm.WithAlpha(110), new(0.116f, 2.275f, -0.014f), 0.030f, 0.012f);
        face.Blob(dark.WithAlpha(130), new(0.042f, 2.292f, 0.105f), 0.026f, 0.006f);
        face.Blob(dark.WithAlpha(230), new(0.011f, 2.2325f, 0.135f), 0.0045f, 0.0015f);
        face.Blob(dark.WithAlpha(70), new(0, 2.178f, 0.112f), 0.012f, 0.004f);
    }

    private static void PaintEye(FaceBrush face, SKColor skin, SKColor iris, SKColor hair, int number)
    {
        var lid = Mix(skin, new SKColor(40, 15, 10), 0.65f);
        face.Shape(new SKColor(214, 206, 198), 0, (0.0215f, 2.2885f), (0.029f, 2.2960f), (0.040f, 2.2988f), (0.052f, 2.2965f), (0.0615f, 2.2895f), (0.052f, 2.2835f), (0.040f, 2.2815f), (0.029f, 2.2840f));
        face.Blob(iris, new(0.0415f, 2.2902f, 0.107f), 0.0086f, 0.0008f);
        face.Blob(new SKColor(10, 6, 5), new(0.0415f, 2.2902f, 0.107f), 0.0046f, 0);
        face.Blob(SKColors.White, new(0.0392f, 2.2932f, 0.107f), 0.0016f, 0);
        face.Line(lid, 0.0046f, (0.0205f, 2.2878f), (0.029f, 2.2966f), (0.040f, 2.2998f), (0.052f, 2.2976f), (0.064f, 2.2898f));
        face.Line(lid.WithAlpha(120), 0.0016f, (0.0245f, 2.2850f), (0.040f, 2.2808f), (0.058f, 2.2852f));
        var lift = number % 4 * 0.0012f;
        face.Shape(hair, 0.0008f, (0.0160f, 2.3105f), (0.0170f, 2.3215f), (0.040f, 2.3280f + lift), (0.058f, 2.3250f + lift), (0.0710f, 2.3115f), (0.056f, 2.3155f + lift), (0.038f, 2.3165f + lift));
    }

    private static void PaintMouth(FaceBrush face, SKColor skin)
    {
        var lips = Mix(skin, new SKColor(165, 60, 60), 0.42f);
        face.Shape(lips, 0.0012f, (0, 2.2095f), (0.006f, 2.2120f), (0.016f, 2.2090f), (0.0300f, 2.2000f), (0.018f, 2.1900f), (0, 2.1862f));
        face.Line(Mix(skin, new SKColor(50, 10, 10), 0.75f), 0.0024f, (0, 2.2012f), (0.010f, 2.2024f), (0.0310f, 2.1998f));
    }

    private static void PaintStubble(FaceBrush face, SKColor hair, byte strength) =>
        face.Shape(hair.WithAlpha(strength), 0.008f, (0, 2.2260f), (0.022f, 2.2210f), (0.040f, 2.2050f), (0.070f, 2.2260f), (0.100f, 2.2650f), (0.106f, 2.2300f), (0.070f, 2.1650f), (0.030f, 2.1380f), (0, 2.1330f));

    private static SKColor Mix(SKColor from, SKColor to, float amount) => new(
        (byte)float.Lerp(from.Red, to.Red, amount), (byte)float.Lerp(from.Green, to.Green, amount), (byte)float.Lerp(from.Blue, to.Blue, amount));
}
