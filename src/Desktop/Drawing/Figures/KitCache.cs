using Framework;
using Framework.Animation;
using Framework.Stores;
using Game.Presentation.Characters;
using SkiaSharp;

namespace Desktop.Drawing.Figures;

/// <summary>Keeps painted kits as files. A kit whose colours, size or painter has changed has another name, so none goes stale.</summary>
internal static class KitCache
{
    private const int Quality = 97;

    /// <summary>More than all kits of the table: what goes is what earlier builds have left.</summary>
    private const int MostKept = 120;

    /// <summary>Changes with the code that paints, and with that which says where on a figure the paint goes.</summary>
    private static readonly string Painter = $"{typeof(KitPainter).Module.ModuleVersionId} {typeof(FigureMap).Module.ModuleVersionId}";

    /// <summary>Nothing where the file is missing or damaged.</summary>
    public static SKBitmap? Find(string path, int side)
    {
        using var codec = SKCodec.Create(path);
        if (codec?.Info is not { } info || info.Width != side)
            return null;
        var picture = new SKBitmap(side, side, SKColorType.Rgba8888, SKAlphaType.Premul);
        if (codec.GetPixels(picture.Info, picture.GetPixels()) == SKCodecResult.Success)
            return picture;
        picture.Dispose();
        return null;
    }

    public static SKBitmap Keep(string path, SKBitmap picture)
    {
        var copy = picture.Copy();
        BackgroundWriter.Write(() => Write(path, copy));
        return picture;
    }

    public static string PathOf(KitDesign kit, int side) => CostumeLoader.GetTexturePath($"{kit} {side} {Painter}");

    private static void Write(string path, SKBitmap picture)
    {
        using var written = picture;
        using var pixels = picture.PeekPixels();
        using var file = pixels.Encode(new SKJpegEncoderOptions(Quality, SKJpegEncoderDownsample.Downsample444, SKJpegEncoderAlphaOption.Ignore));
        try
        {
            SafeFile.Write(path, file!.ToArray());
            foreach (var oldest in new FileInfo(path).Directory!.GetFiles("*.jpg").OrderByDescending(static kit => kit.LastWriteTimeUtc).Skip(MostKept))
                oldest.Delete();
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Info($"A kit isn't kept: {fault.Message}");
        }
    }
}
