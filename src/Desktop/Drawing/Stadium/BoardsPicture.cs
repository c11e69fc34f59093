/*
 * Draws the adverts into one tall bitmap and hands its pixels to Painting.Load. Paint gives each
 * entry of Adverts a strip of its own and flips the canvas for it, so that Draw and DrawSign can
 * work as if upright, with y pointing down. Draw sets out sign, name and line as one centred
 * group; DrawSign relies on the shift and scale that Draw has put on the canvas.
 */
using Desktop.Screens;
using SkiaSharp;

namespace Desktop.Drawing.Stadium;

/// <summary>The adverts of the boards round the rope, eight above each other, all of them for things nobody can buy.</summary>
internal static class BoardsPicture
{
    private const int Width = 2048;
    private const int Height = 192;

    /// <summary>
    /// The order here is the order of the strips, and the count sets the height of the bitmap:
    /// eight strips of 192 make 1536. FieldEdge counts on eight when it shares out the picture
    /// among the boards.
    /// </summary>
    private static readonly Advert[] Adverts =
    [
        new("PELLIMOOR", "BISCUITS SINCE THE FIRST TEA BREAK", "#8E1B2B", "#FFF3DC", Sign.Ring),
        new("NORVANDA ENERGY", "LIGHT FOR LONG EVENINGS", "#10151C", "#8BF04B", Sign.Bolt),
        new("QUISTREL", "CALLS THAT CARRY", "#43217C", "#FFFFFF", Sign.Waves),
        new("TARNWICK TEA", "ONE MORE CUP", "#14503A", "#F7E7B8", Sign.Leaf),
        new("ZUMMEL", "FIZZ! AND FOUR", "#FF7A1A", "#FFFFFF", Sign.Drops),
        new("HALDERBY BANK", "SAFE HANDS", "#0B2A5B", "#F2C14E", Sign.Arch),
        new("BRINDLEFOX", "MADE TO RUN TWO", "#F4F2EC", "#C4281B", Sign.Bars),
        new("OSKAFONE", "SEE IT AGAIN", "#0A8FB5", "#FFFFFF", Sign.Ring),
    ];

    private enum Sign
    {
        Ring,
        Bolt,
        Waves,
        Leaf,
        Drops,
        Arch,
        Bars,
    }

    public static Painting Paint()
    {
        using var bitmap = new SKBitmap(new SKImageInfo(Width, Height * Adverts.Length, SKColorType.Rgba8888, SKAlphaType.Premul));
        using (var canvas = new SKCanvas(bitmap))
        {
            for (var row = 0; row < Adverts.Length; row++)
            {
                // Shift, flip and clip hold for one strip; without the matching Restore the next
                // row would start from this row's flipped canvas.
                canvas.Save();
                // Pictures on walls begin at the bottom.
                canvas.Translate(0, (row + 1) * Height);
                // For row 0 a local y of 0 lands on bitmap row 192 and a local 192 on row 0, so
                // each advert is stored upside down within its strip.
                canvas.Scale(1, -1);
                // Keeps long texts and tall letters out of the neighbouring strips.
                canvas.ClipRect(new SKRect(0, 0, Width, Height));
                Draw(canvas, Adverts[row]);
                canvas.Restore();
            }
        }
        // The span points into the bitmap's own memory, so it must be read before the bitmap is
        // disposed at the end of this method.
        return Painting.Load(bitmap.GetPixelSpan(), bitmap.Width, bitmap.Height);
    }

    private static void Draw(SKCanvas canvas, Advert advert)
    {
        var (ground, ink) = (SKColor.Parse(advert.Ground), SKColor.Parse(advert.Ink));
        using var paint = new SKPaint { IsAntialias = true, Color = ground };
        canvas.DrawRect(0, 0, Width, Height, paint);
        using var large = new SKFont(Fonts.Load("OpenSans_Condensed-ExtraBold"), Height * 0.92f);
        using var small = new SKFont(Fonts.Load("OpenSans_Condensed-Bold") ?? Fonts.Load("OpenSans_Condensed-ExtraBold"), Height * 0.36f);

        // A square as wide as the strip is high for the sign, a gap of 30, the name, a gap of 50,
        // the line. A group wider than the strip makes x negative and is cut equally at both ends.
        var width = Height + 30 + large.MeasureText(advert.Name) + 50 + small.MeasureText(advert.Line);
        var x = (Width - width) / 2;
        paint.Color = ink;
        canvas.Save();
        canvas.Translate(x + Height / 2f, Height / 2f);
        // One unit becomes 69.12 pixels, which leaves about 27 pixels between a circle of radius 1
        // and the edge of its 192 square.
        canvas.Scale(Height * 0.36f);
        DrawSign(canvas, advert.Sign, ground, ink);
        canvas.Restore();
        canvas.DrawText(advert.Name, x + Height + 30, Height * 0.82f, SKTextAlign.Left, large, paint);
        canvas.DrawText(advert.Line, x + width, Height * 0.62f, SKTextAlign.Right, small, paint);
    }

    /// <summary>Within a circle of radius 1.</summary>
    private static void DrawSign(SKCanvas canvas, Sign sign, SKColor ground, SKColor ink)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = ink, StrokeWidth = 0.22f, StrokeCap = SKStrokeCap.Round };
        switch (sign)
        {
            case Sign.Ring:
                // Three discs over each other: the middle one, in the ground colour, leaves a ring
                // from 0.62 to 1 with a dot inside.
                canvas.DrawCircle(0, 0, 1, paint);
                paint.Color = ground;
                canvas.DrawCircle(0, 0, 0.62f, paint);
                paint.Color = ink;
                canvas.DrawCircle(0, 0, 0.3f, paint);
                break;
            case Sign.Bolt:
                using (var bolt = SKPath.ParseSvgPathData("M0.25 -1 L-0.6 0.15 L-0.05 0.15 L-0.25 1 L0.6 -0.2 L0.05 -0.2 Z"))
                    canvas.DrawPath(bolt, paint);
                break;
            case Sign.Waves:
                paint.IsStroke = true;
                // Arcs of radius 0.36, 0.72 and 1.08 round the same point (-0.7, 0), each open
                // from -50 to 50 degrees, so they spread to the right.
                for (var ring = 1; ring <= 3; ring++)
                    canvas.DrawArc(new SKRect(-0.7f - ring * 0.36f, -ring * 0.36f, -0.7f + ring * 0.36f, ring * 0.36f), -50, 100, false, paint);
                break;
            case Sign.Leaf:
                using (var leaf = SKPath.ParseSvgPathData("M-0.8 0.8 C-1 -0.5 0 -1 0.95 -0.9 C1 0.1 0.4 1 -0.8 0.8 Z"))
                    canvas.DrawPath(leaf, paint);
                paint.Color = ground;
                paint.StrokeWidth = 0.1f;
                canvas.DrawLine(-0.75f, 0.75f, 0.5f, -0.5f, paint);
                break;
            case Sign.Drops:
                canvas.DrawCircle(-0.3f, 0.25f, 0.6f, paint);
                canvas.DrawCircle(0.55f, -0.1f, 0.34f, paint);
                canvas.DrawCircle(0.05f, -0.75f, 0.22f, paint);
                break;
            case Sign.Arch:
                // The outer arc runs left to right and the inner one back again, which makes one
                // closed band 0.45 thick.
                using (var arch = SKPath.ParseSvgPathData("M-1 0.9 L-1 -0.1 A1 1 0 0 1 1 -0.1 L1 0.9 L0.55 0.9 L0.55 0 A0.55 0.55 0 0 0 -0.55 0 L-0.55 0.9 Z"))
                    canvas.DrawPath(arch, paint);
                break;
            case Sign.Bars:
                for (var bar = 0; bar < 3; bar++)
                    canvas.DrawLine(-0.75f + bar * 0.5f, 0.8f, -0.25f + bar * 0.5f, -0.8f, paint);
                break;
        }
    }

    private sealed record Advert(string Name, string Line, string Ground, string Ink, Sign Sign);
}
