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

    /// <summary>More than two sides and their umpires wear. A career meets a thousand names, and each takes megabytes.</summary>
    private const int MostPainted = 96;

    private readonly Dictionary<string, (uint Texture, long LastUse)> painted = [];
    private readonly Dictionary<string, uint> reliefs = [];
    private readonly KitPainter kits = new();
    private long uses;

    public uint Find(string name)
    {
        if (!painted.TryGetValue(name, out var known))
        {
            if (painted.Count >= MostPainted && painted.Remove(painted.MinBy(static worn => worn.Value.LastUse).Key, out var oldest))
                Raylib_cs.Rlgl.UnloadTexture(oldest.Texture);
            using var picture = Paint(name);
            known.Texture = PictureUpload.Load(picture);
        }
        painted[name] = (known.Texture, ++uses);
        return known.Texture;
    }

    /// <summary>The folds and creases of everything that shares that relief.</summary>
    public uint FindRelief(string name)
    {
        if (!reliefs.TryGetValue(name, out var texture))
        {
            using var codec = SKCodec.Create(ContentFolder.PathOf($"figures/{name}.png"));
            using var picture = SKBitmap.Decode(codec, codec.Info.WithColorType(SKColorType.Rgba8888).WithAlphaType(SKAlphaType.Unpremul));
            reliefs[name] = texture = PictureUpload.Load(picture);
        }
        return texture;
    }

    public void Dispose()
    {
        foreach (var texture in painted.Values.Select(static worn => worn.Texture).Concat(reliefs.Values))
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
