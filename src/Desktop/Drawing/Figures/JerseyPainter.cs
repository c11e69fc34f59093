using SkiaSharp;

namespace Desktop.Drawing.Figures;

/// <summary>Paints a name and a number in white; the jersey's own colour tints them.</summary>
internal static class JerseyPainter
{
    private const int Width = 512;
    private const int Height = 768;
    private const float NameSize = 96;
    private const float NumberSize = 470;
    private const float Widest = 470;

    private static readonly Lazy<SKTypeface> Letters = new(static () => SKTypeface.FromFile(Path.Combine(AppContext.BaseDirectory, "fonts", "OpenSans_Condensed-ExtraBold.ttf")));

    /// <param name="text">Name and number, such as "KOLVANE/21".</param>
    public static SKBitmap Paint(string text)
    {
        var words = text.Split('/');
        var picture = new SKBitmap(Width, Height, SKColorType.Rgba8888, SKAlphaType.Unpremul);
        using var premultiplied = new SKBitmap(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using (var canvas = new SKCanvas(premultiplied))
        {
            canvas.Clear(SKColors.Transparent);
            Write(canvas, words[0], NameSize, 150);
            Write(canvas, words[^1], NumberSize, 560);
        }
        premultiplied.CopyTo(picture, SKColorType.Rgba8888);
        Whiten(picture);
        return picture;
    }

    private static void Write(SKCanvas canvas, string text, float size, float baseline)
    {
        using var font = new SKFont(Letters.Value, size);
        using var paint = new SKPaint { Color = SKColors.White, IsAntialias = true };
        var width = font.MeasureText(text);
        if (width > Widest)
            font.ScaleX = Widest / width;
        canvas.DrawText(text, Width / 2f, baseline, SKTextAlign.Center, font, paint);
    }

    // Clear places are white too, or dark rims would creep in from them when the picture is made smaller.
    private static void Whiten(SKBitmap picture)
    {
        var pixels = picture.GetPixelSpan();
        unsafe
        {
            var bytes = new Span<byte>((void*)picture.GetPixels(), pixels.Length);
            for (var index = 0; index < bytes.Length; index += 4)
                bytes[index] = bytes[index + 1] = bytes[index + 2] = 255;
        }
    }
}
