using Framework;
using Framework.Stores;
using SkiaSharp;

namespace Desktop.Drawing.Figures;

/// <summary>Kits, faces and lettering, painted side by side on other threads when somebody first wears them.</summary>
internal sealed class FigurePictures : IDisposable
{
    private const string Kits = "TeamCostume/International/";
    private const string Faces = "FaceTexture/";
    private const string Jerseys = "Lettering/";

    /// <summary>More than two sides and their umpires wear. A career meets a thousand names, and each takes megabytes.</summary>
    private const int MostPainted = 96;

    private readonly Dictionary<string, Entry> painted = [];
    private readonly Dictionary<string, Entry> reliefs = [];
    private readonly KitPainter kits = new();

    /// <summary>Has both made without waiting for them, and brings onto the card what is finished.</summary>
    public void Order(string picture, string relief)
    {
        Painted(picture).LoadIfFinished();
        Relief(relief).LoadIfFinished();
    }

    /// <summary>Has a relief read without waiting for it, and tells whether it is on the card by now.</summary>
    public bool OrderRelief(string name) => Relief(name).LoadIfFinished();

    /// <summary>Waits for the painter if it must.</summary>
    public uint Find(string name) => Painted(name).Load();

    /// <summary>The folds and creases of everything that shares that relief.</summary>
    public uint FindRelief(string name) => Relief(name).Load();

    /// <summary>Frees what nobody wore in the last frame.</summary>
    public void ForgetUnworn()
    {
        foreach (var (name, entry) in painted)
            if (entry.LastFrame < World.Current.Drawn.FrameCount - 1 && painted.Remove(name))
                entry.Dispose();
    }

    public void ForgetPainted()
    {
        foreach (var entry in painted.Values)
            entry.Dispose();
        painted.Clear();
    }

    public void Dispose()
    {
        ForgetPainted();
        foreach (var entry in reliefs.Values)
            entry.Dispose();
    }

    private Entry Painted(string name)
    {
        if (!painted.TryGetValue(name, out var entry))
        {
            if (painted.Count >= MostPainted && painted.Remove(painted.MinBy(static worn => worn.Value.LastFrame).Key, out var oldest))
                oldest.Dispose();
            painted[name] = entry = new Entry(PainterOf(name));
        }
        entry.LastFrame = World.Current.Drawn.FrameCount;
        return entry;
    }

    private Entry Relief(string name)
    {
        if (!reliefs.TryGetValue(name, out var entry))
            reliefs[name] = entry = new Entry(ReaderOf(ContentFolder.PathOf($"figures/{name}.png")));
        return entry;
    }

    private static Func<SKBitmap> ReaderOf(string path) => () =>
    {
        using var codec = SKCodec.Create(path);
        return SKBitmap.Decode(codec, codec.Info.WithColorType(SKColorType.Rgba8888).WithAlphaType(SKAlphaType.Unpremul));
    };

    /// <summary>Whatever a painter must know of the game is asked here, on the game's own thread.</summary>
    private Func<SKBitmap> PainterOf(string name)
    {
        if (name.StartsWith(Kits, StringComparison.Ordinal))
            return kits.For(name[Kits.Length..]);
        if (name.StartsWith(Faces, StringComparison.Ordinal))
            return FacePainter.For(name[Faces.Length..]);
        if (name.StartsWith(Jerseys, StringComparison.Ordinal))
            return () => JerseyPainter.Paint(name[Jerseys.Length..]);
        if (name.Length > 0)
            Log.Warning($"No figure wears a picture called {name}");
        return static () =>
        {
            var plain = new SKBitmap(4, 4);
            plain.Erase(SKColors.White);
            return plain;
        };
    }

    private sealed class Entry(Func<SKBitmap> paint) : IDisposable
    {
        private Task<PictureUpload>? painting = Task.Run(() =>
        {
            using var picture = paint();
            return new PictureUpload(picture);
        });

        private uint texture;

        public long LastFrame { get; set; }

        public bool LoadIfFinished()
        {
            if (painting is { IsCompleted: true })
                Load();
            return painting == null;
        }

        public uint Load()
        {
            if (painting != null)
            {
                using var upload = painting.GetAwaiter().GetResult();
                (texture, painting) = (upload.Load(), null);
            }
            return texture;
        }

        public void Dispose()
        {
            if (painting == null)
                Raylib_cs.Rlgl.UnloadTexture(texture);
            else
                painting.ContinueWith(static late => late.Result.Dispose(), TaskContinuationOptions.OnlyOnRanToCompletion);
        }
    }
}
