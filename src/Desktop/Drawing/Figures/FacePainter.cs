using System.Globalization;
using Game.Presentation.Characters;
using SkiaSharp;

namespace Desktop.Drawing.Figures;

/// <summary>Paints skin and faces.</summary>
internal static class FacePainter
{
    private const int Size = 1024;

    private static readonly Dictionary<string, string[]> Skins = new()
    {
        ["FAIR"] = ["#D9A184", "#D39678", "#DDAD94", "#C98D70"],
        ["ASIAN"] = ["#B57D5F", "#A87051", "#C08A6C", "#9C6549"],
        ["DUSKY"] = ["#8D5A41", "#7D4E37", "#99644A"],
        ["DARK"] = ["#623D2C", "#523224", "#704735"],
    };

    private static readonly string[] Eyes = ["#3B2415", "#2E1B10", "#4A2E18", "#5B7285", "#5A6B45"];

    /// <param name="name">Complexion and number, such as "DUSKY/Face_Texture_3".</param>
    /// <returns>The painting itself, which any thread can do.</returns>
    public static Func<SKBitmap> For(string name)
    {
        var tint = CharacterVariationDB.HairColourOf(name);
        return () => Paint(name, new SKColor((byte)(tint.R * 255), (byte)(tint.G * 255), (byte)(tint.B * 255)));
    }

    private static SKBitmap Paint(string name, SKColor hair)
    {
        var slash = name.IndexOf('/');
        var number = int.Parse(name.AsSpan(name.LastIndexOf('_') + 1), CultureInfo.InvariantCulture);
        var skins = Skins[slash > 0 ? name[..slash] : "ASIAN"];
        var skin = SKColor.Parse(skins[number % skins.Length]);
        var isFair = name.StartsWith("FAIR", StringComparison.Ordinal);
        var eye = SKColor.Parse(Eyes[isFair ? number % Eyes.Length : number % 3]);

        var picture = new SKBitmap(Size, Size, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(picture);
        canvas.Clear(skin);
        using var face = new FaceBrush(canvas, Size);
        PaintSkin(face, skin, number);
        PaintScalp(face, hair);
        if (number % 3 != 1)
            PaintStubble(face, hair, (byte)(number % 3 == 0 ? 90 : 45));
        PaintMouth(face, skin);
        PaintEyes(face, skin, eye);
        PaintBrows(face, hair, number);
        return picture;
    }

    private static void PaintSkin(FaceBrush face, SKColor skin, int number)
    {
        var warm = Mix(skin, new SKColor(205, 70, 45), 0.40f);
        var deep = Mix(skin, new SKColor(70, 25, 15), 0.45f);
        var light = Mix(skin, new SKColor(255, 225, 190), 0.35f);
        face.Blob(warm.WithAlpha(95), 0.060f, 2.246f, 0.024f, 0.016f);
        face.Blob(warm.WithAlpha(120), 0, 2.243f, 0.015f, 0.010f);
        face.Blob(warm.WithAlpha(70), 0, 2.156f, 0.016f, 0.012f);
        face.Blob(light.WithAlpha(90), 0, 2.360f, 0.040f, 0.030f);
        face.Blob(light.WithAlpha(70), 0, 2.275f, 0.005f, 0.006f, flatness: 4);
        // Round the eyes the skin is thin.
        face.Blob(deep.WithAlpha(90), 0.041f, 2.2900f, 0.022f, 0.010f, flatness: 0.7f);
        face.Blob(deep.WithAlpha(70), 0.036f, 2.2740f, 0.012f, 0.008f, flatness: 0.35f);
        face.Line(deep.WithAlpha(70), 0.0022f, 0.0025f, (0.0245f, 2.2370f), (0.0330f, 2.2250f), (0.0400f, 2.2060f));
        face.Blob(deep.WithAlpha(255), 0.0085f, 2.2305f, 0.0040f, 0.0012f, flatness: 0.7f);
        // No skin is of one colour.
        var chance = new Random(number);
        for (var spot = 0; spot < 260; spot++)
            face.Blob((spot % 2 == 0 ? warm : deep).WithAlpha(16), chance.NextSingle() * 0.095f, 2.14f + chance.NextSingle() * 0.24f, 0.002f + chance.NextSingle() * 0.005f, 0.003f);
    }

    // Cropped hair shows the skin, and under longer hair nothing shines through.
    private static void PaintScalp(FaceBrush face, SKColor hair)
    {
        (float, float)[] line =
        [
            (-0.001f, 2.70f), (-0.001f, 2.404f), (0.020f, 2.408f), (0.045f, 2.404f), (0.066f, 2.386f), (0.076f, 2.360f), (0.084f, 2.320f), (0.0895f, 2.285f), (0.0935f, 2.262f), (0.1060f, 2.262f), (0.1080f, 2.300f), (0.1095f, 2.70f),
        ];
        face.Shape(hair.WithAlpha(150), 0.010f, line);
        face.Shape(hair.WithAlpha(120), 0.004f, line);
    }

    private static void PaintStubble(FaceBrush face, SKColor hair, byte strength)
    {
        (float, float)[] beard = [(0, 2.2240f), (0.020f, 2.2250f), (0.036f, 2.2130f), (0.050f, 2.2060f), (0.072f, 2.2300f), (0.090f, 2.2680f), (0.104f, 2.2600f), (0.088f, 2.1950f), (0.060f, 2.1560f), (0.030f, 2.1300f), (0, 2.1200f)];
        face.Shape(hair.WithAlpha(strength), 0.012f, beard);
        face.Shape(hair.WithAlpha((byte)(strength / 3)), 0.004f, beard);
    }

    private static void PaintMouth(FaceBrush face, SKColor skin)
    {
        var lips = Mix(skin, new SKColor(165, 62, 58), 0.45f);
        face.Shape(lips.WithAlpha(230), 0.0016f, (0, 2.2155f), (0.0060f, 2.2175f), (0.0170f, 2.2130f), (0.0345f, 2.2020f), (0.0200f, 2.1890f), (0, 2.1840f));
        face.Shape(Mix(lips, new SKColor(255, 190, 170), 0.3f).WithAlpha(110), 0.0035f, (0, 2.1965f), (0.0130f, 2.1960f), (0.0120f, 2.1900f), (0, 2.1890f));
        face.Line(Mix(skin, new SKColor(45, 8, 8), 0.8f), 0.0020f, 0.0006f, (0, 2.2028f), (0.0110f, 2.2040f), (0.0330f, 2.2014f));
    }

    private static void PaintEyes(FaceBrush face, SKColor skin, SKColor iris)
    {
        var lid = Mix(skin, new SKColor(30, 10, 8), 0.78f);
        face.Shape(new SKColor(222, 214, 208), 0.0004f, (0.0200f, 2.2860f), (0.0260f, 2.2980f), (0.0420f, 2.3020f), (0.0570f, 2.2985f), (0.0650f, 2.2885f), (0.0560f, 2.2800f), (0.0420f, 2.2770f), (0.0280f, 2.2795f));
        face.Blob(new SKColor(190, 95, 85).WithAlpha(200), 0.0225f, 2.2858f, 0.0024f, 0.0010f);
        face.Blob(Mix(iris, SKColors.Black, 0.55f), 0.0420f, 2.2880f, 0.0094f, 0.0006f);
        face.Blob(iris, 0.0420f, 2.2876f, 0.0078f, 0.0014f);
        face.Blob(Mix(iris, new SKColor(255, 200, 140), 0.35f), 0.0420f, 2.2845f, 0.0045f, 0.0030f, flatness: 0.7f);
        face.Blob(new SKColor(8, 5, 4), 0.0420f, 2.2880f, 0.0040f, 0.0004f);
        // The upper lid throws its shadow on the ball.
        face.Line(new SKColor(30, 12, 8).WithAlpha(130), 0.0050f, 0.0030f, (0.0215f, 2.2890f), (0.0300f, 2.2945f), (0.0420f, 2.2968f), (0.0550f, 2.2945f), (0.0640f, 2.2895f));
        face.Blob(SKColors.White, 0.0388f, 2.2915f, 0.0019f, 0.0004f);
        face.Line(lid, 0.0036f, 0.0006f, (0.0205f, 2.2868f), (0.0290f, 2.2944f), (0.0420f, 2.2972f), (0.0560f, 2.2950f), (0.0665f, 2.2885f));
        face.Line(lid.WithAlpha(110), 0.0016f, 0.0008f, (0.0245f, 2.2830f), (0.0420f, 2.2792f), (0.0620f, 2.2855f));
    }

    // Hair by hair: upright near the nose, lying flat further out.
    private static void PaintBrows(FaceBrush face, SKColor hair, int number)
    {
        var chance = new Random(number);
        var (thickness, arch) = (0.0066f + number % 4 * 0.0011f, number % 3 * 0.0016f);
        face.Shape(hair.WithAlpha(150), 0.003f, (0.0150f, 2.3105f), (0.0160f, 2.3205f), (0.0420f, 2.3275f + arch), (0.0700f, 2.3150f), (0.0420f, 2.3175f + arch));
        for (var strand = 0; strand < 130; strand++)
        {
            var along = chance.NextSingle();
            var x = float.Lerp(0.0145f, 0.0700f, along);
            var y = 2.3135f + (0.0085f + arch) * MathF.Sin(MathF.PI * MathF.Pow(along, 0.85f) * 0.82f) + (chance.NextSingle() - 0.3f) * thickness * (1 - 0.6f * along);
            var (reach, rise) = (0.0045f + 0.0035f * along, float.Lerp(0.0048f, -0.0012f, along));
            face.Line(hair.WithAlpha(225), 0.0013f, 0, (x, y), (x + reach / 2, y + rise * 0.6f), (x + reach, y + rise));
        }
    }

    private static SKColor Mix(SKColor from, SKColor to, float amount) => new(
        (byte)float.Lerp(from.Red, to.Red, amount), (byte)float.Lerp(from.Green, to.Green, amount), (byte)float.Lerp(from.Blue, to.Blue, amount));
}
