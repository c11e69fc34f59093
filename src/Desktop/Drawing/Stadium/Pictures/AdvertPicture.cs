using Framework;
using SkiaSharp;

namespace Desktop.Drawing.Stadium;

/// <summary>The picture of an advert slot, from its file.</summary>
internal static class AdvertPicture
{
    /// <summary>The surface of a slot is named so, with the slot behind it; the shared material of that name tells the file.</summary>
    public const string Slot = "advert ";

    private const int Width = 1024;
    private const int Height = 384;

    /// <summary>A board without a picture is dark.</summary>
    public static Painting Paint(string path)
    {
        using var picture = File.Exists(path) ? SKImage.FromEncodedData(path) : null;
        using var bitmap = new SKBitmap(new SKImageInfo(Width, Math.Min(Height, picture?.Height ?? 1), SKColorType.Rgba8888, SKAlphaType.Opaque));
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear(SKColors.Black);
            // Pictures on walls begin at the bottom.
            canvas.Scale(1, -1, 0, bitmap.Height / 2f);
            if (picture != null)
                canvas.DrawImage(picture, new SKRect(0, 0, Width, bitmap.Height), new SKSamplingOptions(SKFilterMode.Linear));
            else
                Log.Warning($"The advert {path} can't be shown");
        }
        return Painting.Load(bitmap);
    }
}
