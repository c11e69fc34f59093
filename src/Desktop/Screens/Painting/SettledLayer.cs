using Framework.Ui;
using SkiaSharp;

namespace Desktop.Screens;

/// <summary>
/// Keeps a picture of what lies at the back and stands still, so that a popup or a lit button in front of it costs
/// only itself. The screens are taken in pieces: the outermost widgets and their children.
/// </summary>
internal sealed class SettledLayer(GRContext context, ScreenPainter painter) : IDisposable
{
    private readonly SKPaint paint = new();
    private readonly List<Piece> settled = [];
    private List<Piece> now = [];
    private List<Piece> before = [];
    private SKSurface? surface;
    private SKImage? picture;
    private SKSizeI size;

    private readonly record struct Piece(Widget Root, Widget? Child, long RootRevision, long Revision);

    /// <summary>Everything that was drawn last is in the picture.</summary>
    public bool IsComplete => settled.Count == before.Count;

    /// <param name="scale">Pixels per point.</param>
    /// <param name="covers">Nothing lies behind the screens, so the picture needn't be blended.</param>
    public void Draw(SKCanvas canvas, UiSystem ui, SKSizeI pixels, float scale, bool covers)
    {
        Resize(pixels);
        Collect(ui);
        if (!StartsWithSettled())
            Forget();
        else
            Settle(scale);

        if (settled.Count > 0)
            Show(canvas, covers);
        canvas.Save();
        canvas.Scale(scale);
        for (var index = settled.Count; index < now.Count; index++)
            painter.DrawPiece(canvas, now[index].Root, now[index].Child);
        canvas.Restore();
        (now, before) = (before, now);
    }

    public void Dispose()
    {
        picture?.Dispose();
        surface?.Dispose();
        paint.Dispose();
    }

    private void Resize(SKSizeI pixels)
    {
        if (size == pixels)
            return;
        size = pixels;
        Forget();
        surface?.Dispose();
        surface = SKSurface.Create(context, budgeted: true, new SKImageInfo(pixels.Width, pixels.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
    }

    private void Collect(UiSystem ui)
    {
        now.Clear();
        for (var index = 0; index < ui.Roots.Count; index++)
        {
            var root = ui.Roots[index];
            now.Add(new Piece(root, null, root.OwnRevision, root.OwnRevision));
            for (var child = 0; child < root.Children.Count; child++)
                now.Add(new Piece(root, root.Children[child], root.OwnRevision, root.Children[child].Revision));
        }
    }

    private bool StartsWithSettled()
    {
        if (settled.Count > now.Count)
            return false;
        for (var index = 0; index < settled.Count; index++)
            if (settled[index] != now[index])
                return false;
        return true;
    }

    /// <summary>Takes in what follows and looks as it did in the last frame.</summary>
    private void Settle(float scale)
    {
        var count = settled.Count;
        while (count < now.Count && count < before.Count && now[count] == before[count])
            count++;
        if (count == settled.Count || surface == null)
            return;
        // While a picture of the surface is alive, drawing on would copy the whole surface first.
        picture?.Dispose();
        picture = null;
        var canvas = surface.Canvas;
        canvas.Save();
        canvas.Scale(scale);
        for (var index = settled.Count; index < count; index++)
        {
            painter.DrawPiece(canvas, now[index].Root, now[index].Child);
            settled.Add(now[index]);
        }
        canvas.Restore();
    }

    private void Show(SKCanvas canvas, bool covers)
    {
        picture ??= surface!.Snapshot();
        paint.BlendMode = covers ? SKBlendMode.Src : SKBlendMode.SrcOver;
        canvas.DrawImage(picture, 0, 0, SKSamplingOptions.Default, paint);
    }

    private void Forget()
    {
        settled.Clear();
        picture?.Dispose();
        picture = null;
        surface?.Canvas.Clear(SKColors.Transparent);
    }
}
