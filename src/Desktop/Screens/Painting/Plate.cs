using SkiaSharp;

namespace Desktop.Screens;

/// <summary>Makes something to draw on, in pixels, where the pictures are kept.</summary>
internal delegate SKSurface SurfaceMaker(int width, int height);

/// <summary>One picture of what lies at the back of the screens and stands still.</summary>
internal sealed class Plate : IDisposable
{
    private static readonly SKPaint Replacing = new() { BlendMode = SKBlendMode.Src };

    private readonly List<Piece> pieces = [];
    private readonly SKSurface surface;
    private SKImage? ground;
    private SKImage? picture;

    public Plate(SurfaceMaker make, SKSizeI pixels)
    {
        surface = make(pixels.Width, pixels.Height);
        surface.Canvas.Clear(SKColors.Transparent);
    }

    /// <summary>How many pieces it shows, from the back on.</summary>
    public int Count => pieces.Count;

    public bool IsEmpty => pieces.Count == 0 && ground == null;

    /// <summary>Everything on it still looks the same and lies at the back.</summary>
    public bool Holds(List<Piece> now, SKImage? behind)
    {
        if (pieces.Count > now.Count || ground != behind)
            return false;
        for (var index = 0; index < pieces.Count; index++)
            if (pieces[index] != now[index])
                return false;
        return true;
    }

    /// <summary>Takes in what follows, up to a number of pieces.</summary>
    public void Add(List<Piece> now, int count, ScreenPainter painter, float scale)
    {
        if (count <= pieces.Count)
            return;
        var canvas = Open();
        canvas.Save();
        canvas.Scale(scale);
        for (var index = pieces.Count; index < count; index++)
        {
            painter.DrawPiece(canvas, now[index]);
            pieces.Add(now[index]);
        }
        canvas.Restore();
    }

    /// <param name="behind">Lies under all pieces to come.</param>
    public void Clear(SKImage? behind)
    {
        if (IsEmpty && behind == null)
            return;
        pieces.Clear();
        ground = behind;
        var canvas = Open();
        if (ground == null)
            canvas.Clear(SKColors.Transparent);
        else
            canvas.DrawImage(ground, 0, 0, SKSamplingOptions.Default, Replacing);
    }

    /// <summary>Shows what another plate shows, and nothing else.</summary>
    public void StartFrom(Plate other)
    {
        pieces.Clear();
        pieces.AddRange(other.pieces);
        ground = other.ground;
        other.Show(Open(), Replacing);
    }

    public void Show(SKCanvas canvas, SKPaint paint)
    {
        picture ??= surface.Snapshot();
        canvas.DrawImage(picture, 0, 0, SKSamplingOptions.Default, paint);
    }

    public void Dispose()
    {
        picture?.Dispose();
        surface.Dispose();
    }

    /// <summary>While a picture of the surface is alive, drawing on would copy the whole surface first.</summary>
    private SKCanvas Open()
    {
        picture?.Dispose();
        picture = null;
        return surface.Canvas;
    }
}
