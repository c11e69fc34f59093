using Framework;
using Framework.Stores;
using SkiaSharp;

namespace Desktop.Drawing.Figures;

/// <summary>Kits, faces and lettering, painted when somebody first wears them.</summary>
internal sealed class FigurePictures : IDisposable
{
    private const string Kits = "TeamCostume/International/";
    private const string Faces = "FaceTexture/";
    private const string Jerseys = "Lettering/";

    private readonly Dictionary<string, uint> painted = [];
    private readonly KitPainter kits = new();

    public uint Find(string name)
    {
        if (!painted.TryGetValue(name, out var texture))
        {
            using var picture = Paint(name);
            painted[name] = texture = PictureUpload.Load(picture);
        }
        return texture;
    }

    /// <summary>The folds and creases of everything that shares that relief.</summary>
    public uint FindRelief(string name)
    {
        if (!painted.TryGetValue(name, out var texture))
        {
            using var codec = SKCodec.Create(ContentFolder.PathOf($"figures/{name}.png"));
            using var picture = SKBitmap.Decode(codec, codec.Info.WithColorType(SKColorType.Rgba8888).WithAlphaType(SKAlphaType.Unpremul));
            painted[name] = texture = PictureUpload.Load(picture);
        }
        return texture;
    }

    public void Dispose()
    {
        foreach (var texture in painted.Values)
            Raylib_cs.Rlgl.UnloadTexture(texture);
    }

    private SKBitmap Paint(string name)
    {
        if (name.StartsWith(Kits, StringComparison.Ordinal))
            return kits.Paint(name[Kits.Length..]);
        if (name.StartsWith(Faces, StringComparison.Ordinal))
            return FacePainter.Paint(name[Faces.Length..]);
        if (name.StartsWith(Jerseys, StringComparison.Ordinal))
            return JerseyPainter.Paint(name[Jerseys.Length..]);
        if (name.Length > 0)
            Log.Warning($"No figure wears a picture called {name}");
        var plain = new SKBitmap(4, 4);
        plain.Erase(SKColors.White);
        return plain;
    }
}
