using System.Numerics;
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

    private readonly Dictionary<string, Source> sources = [];
    private readonly Dictionary<(string Name, int Width, int Height), SKImage> drawn = [];

    public Vector2 SizeOf(string? picture) => picture == null ? Vector2.Zero : Find(picture).Size;

    /// <summary>The picture as an image of so many pixels; none when there is no such picture.</summary>
    public SKImage? Get(string name, int width, int height)
    {
        var source = Find(name);
        if (source.Image != null || source.Drawing == null)
            return source.Image;
        if (drawn.TryGetValue((name, width, height), out var image))
            return image;
        using var surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));
        surface.Canvas.Scale(width / source.Size.X, height / source.Size.Y);
        surface.Canvas.DrawPicture(source.Drawing);
        return drawn[(name, width, height)] = surface.Snapshot();
    }

    public void Dispose()
    {
        foreach (var image in drawn.Values)
            image.Dispose();
        foreach (var source in sources.Values)
            source.Dispose();
    }

    private Source Find(string name)
    {
        if (sources.TryGetValue(name, out var source))
            return source;
        source = Read(name);
        if (source.Size == Vector2.Zero)
            Log.Warning($"There is no picture named {name}");
        return sources[name] = source;
    }

    private static Source Read(string name)
    {
        if (PathOf(name) is not { } path)
            return new Source(null, null, Vector2.Zero);
        if (path.EndsWith(".svg", StringComparison.Ordinal))
        {
            var svg = new SKSvg();
            var drawing = svg.Load(path)!;
            return new Source(drawing, null, new Vector2(drawing.CullRect.Width, drawing.CullRect.Height));
        }
        var image = SKImage.FromEncodedData(path);
        return image == null ? new Source(null, null, Vector2.Zero) : new Source(null, image, new Vector2(image.Width, image.Height));
    }

    /// <summary>An icon by its name alone; any other picture by its path in the content folder or from the root.</summary>
    private static string? PathOf(string name)
    {
        var path = name.Contains('/') ? ContentFolder.PathOf(name) : ContentFolder.PathOf($"icons/{name}");
        return File.Exists(path) ? path : Endings.Select(ending => path + ending).FirstOrDefault(File.Exists);
    }

    private sealed record Source(SKPicture? Drawing, SKImage? Image, Vector2 Size) : IDisposable
    {
        public void Dispose()
        {
            Drawing?.Dispose();
            Image?.Dispose();
        }
    }
}
