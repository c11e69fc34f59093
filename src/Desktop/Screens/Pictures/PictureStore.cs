using System.Collections.Concurrent;
using System.Numerics;
using System.Xml;
using Framework;
using Framework.Stores;
using Framework.Ui;
using SkiaSharp;
using Svg.Skia;

namespace Desktop.Screens;

/// <summary>Every icon and picture that screens show, each read once and drawn once for each size.</summary>
internal sealed class PictureStore : IPictureSizes, IDisposable
{
    private static readonly string[] Endings = [".svg", ".png", ".jpg", ".webp"];

    private readonly ConcurrentDictionary<string, Lazy<Source>> files = new();
    private readonly Dictionary<string, Source> named = [];
    private readonly List<Task> readers = [];
    private readonly CancellationTokenSource ended = new();
    private readonly Dictionary<(string Name, int Width, int Height), SKImage> drawn = [];

    public Vector2 SizeOf(string? picture) => picture == null ? Vector2.Zero : Find(picture).Size;

    /// <summary>The picture as an image of so many pixels; none when there is no such picture.</summary>
    public SKImage? Get(string name, int width, int height)
    {
        var source = Find(name);
        if (source.Drawing == null)
            return source.Of(width);
        if (drawn.TryGetValue((name, width, height), out var image))
            return image;
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        surface.Canvas.Scale(width / source.Size.X, height / source.Size.Y);
        surface.Canvas.DrawPicture(source.Drawing);
        return drawn[(name, width, height)] = surface.Snapshot();
    }

    /// <summary>Reads pictures, and all in a folder of the content, one after the other beside whatever else goes on.</summary>
    public void ReadAhead(params string[] names) => readers.Add(Task.Run(() =>
    {
        foreach (var path in names.SelectMany(FilesOf))
            if (!ended.IsCancellationRequested)
                _ = Open(path).Image?.Value;
    }));

    /// <summary>Forgets all pixels. Whatever is shown next is unpacked or drawn again: an icon that has grown into its place was drawn in many sizes.</summary>
    public void PackUp()
    {
        foreach (var image in drawn.Values)
            image.Dispose();
        drawn.Clear();
        foreach (var source in files.Values)
            if (source.IsValueCreated)
                source.Value.PackUp();
    }

    public void Dispose()
    {
        ended.Cancel();
        Task.WaitAll(readers);
        ended.Dispose();
        PackUp();
        foreach (var source in files.Values)
            source.Value.Dispose();
    }

    private Source Find(string name)
    {
        if (named.TryGetValue(name, out var source))
            return source;
        if (PathOf(name) is { } path)
            return named[name] = Open(path);
        Log.Warning($"There is no picture named {name}");
        return named[name] = Source.None;
    }

    // One file has several paths where both kinds of slash count.
    private Source Open(string path) => files.GetOrAdd(Path.GetFullPath(path), static path => new Lazy<Source>(() => Read(path))).Value;

    private static Source Read(string path)
    {
        if (path.EndsWith(".svg", StringComparison.Ordinal))
            return ReadDrawing(path);
        using var packed = SKImage.FromEncodedData(path);
        return packed != null ? new Source(path, packed) : Unreadable(path, "it is no picture");
    }

    private static Source ReadDrawing(string path)
    {
        try
        {
            return new SKSvg().Load(path) is { } drawing
                ? new Source(drawing)
                : Unreadable(path, "it is no drawing");
        }
        catch (XmlException fault)
        {
            return Unreadable(path, fault.Message);
        }
    }

    private static string[] FilesOf(string name) =>
        ContentFolder.PathOf(name) is var folder && Directory.Exists(folder) ? Directory.GetFiles(folder, "*", SearchOption.AllDirectories)
        : PathOf(name) is { } path ? [path] : [];

    private static Source Unreadable(string path, string reason)
    {
        Log.Warning($"{path} can't be shown: {reason}");
        return Source.None;
    }

    /// <summary>An icon by its name alone; any other picture by its path in the content folder or from the root.</summary>
    private static string? PathOf(string name)
    {
        var path = ContentFolder.PathOf(Picture.IsIcon(name) ? $"icons/{name}" : name);
        return File.Exists(path) ? path : Endings.Select(ending => path + ending).FirstOrDefault(File.Exists);
    }

    private sealed class Source : IDisposable
    {
        public static readonly Source None = new();

        private readonly string path = "";
        private readonly List<SKImage> smaller = [];

        public Source(SKPicture drawing) => (Drawing, Size) = (drawing, new Vector2(drawing.CullRect.Width, drawing.CullRect.Height));

        public Source(string path, SKImage packed)
        {
            (this.path, Size) = (path, new Vector2(packed.Width, packed.Height));
            Image = new Lazy<SKImage?>(Unpack);
        }

        private Source()
        {
        }

        public SKPicture? Drawing { get; }

        /// <summary>A layout asks for the size of many pictures that are never seen: they stay packed.</summary>
        public Lazy<SKImage?>? Image { get; private set; }

        public Vector2 Size { get; }

        /// <summary>
        /// The picture itself, or its half, its quarter, whatever is still wide enough: that takes far less time and room
        /// on the graphics card.
        /// </summary>
        public SKImage? Of(int width)
        {
            var image = Image?.Value;
            for (var halvings = 0; image != null && image.Width >= 2 * width; image = smaller[halvings++])
                if (halvings == smaller.Count)
                    smaller.Add(Halve(image));
            return image;
        }

        public void PackUp()
        {
            if (Image is not { IsValueCreated: true })
                return;
            Image.Value?.Dispose();
            smaller.ForEach(static image => image.Dispose());
            smaller.Clear();
            Image = new Lazy<SKImage?>(Unpack);
        }

        public void Dispose()
        {
            Drawing?.Dispose();
            PackUp();
        }

        private static SKImage Halve(SKImage image)
        {
            using var half = new SKBitmap(image.Info.WithSize((image.Width + 1) / 2, (image.Height + 1) / 2));
            image.ScalePixels(half.PeekPixels(), new SKSamplingOptions(SKFilterMode.Linear));
            half.SetImmutable();
            return SKImage.FromBitmap(half);
        }

        private SKImage? Unpack()
        {
            using var packed = SKImage.FromEncodedData(path);
            return packed?.ToRasterImage(true);
        }
    }
}
