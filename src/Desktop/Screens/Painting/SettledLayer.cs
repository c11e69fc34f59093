using System.Runtime.InteropServices;
using Framework.Ui;
using SkiaSharp;

namespace Desktop.Screens;

/// <summary>
/// Keeps pictures of what lies at the back and stands still, so that a popup or a lit button in front of it costs
/// only itself: one of the scenery, and one that goes on with the rest. What moves in front is a picture too.
/// </summary>
internal sealed class SettledLayer(SurfaceMaker make, ScreenPainter painter) : IDisposable
{
    // Nothing else lies behind these screens, so their picture needn't be blended.
    private readonly SKPaint paint = new() { BlendMode = SKBlendMode.Src };
    private readonly CelStore cels = new(make, painter);
    private List<Piece> now = [];
    private List<Piece> before = [];
    private Plate? scenery;
    private Plate? settled;

    /// <summary>So many of the last pieces came from a picture.</summary>
    private int settledBefore;

    /// <summary>Everything that was drawn last is in a picture.</summary>
    public bool IsComplete => Math.Max(scenery?.Count ?? 0, settled?.Count ?? 0) == before.Count;

    /// <param name="canvas">The window.</param>
    /// <param name="ui">The screens.</param>
    /// <param name="ground">A picture that lies behind them all.</param>
    /// <param name="isNextTick">The game moved on since the last time: what looks the same stands still.</param>
    public void Draw(SKCanvas canvas, UiSystem ui, SKImage? ground, bool isNextTick)
    {
        var scale = ui.PixelsPerPoint;
        Collect(ui);
        var plate = Settle(ground, scale, isNextTick);
        if (!plate.IsEmpty)
            plate.Show(canvas, paint);
        var drawn = CollectionsMarshal.AsSpan(before)[settledBefore..];
        canvas.Save();
        canvas.Scale(scale);
        for (var index = plate.Count; index < now.Count; index++)
            painter.DrawPiece(canvas, now[index], cels.Of(now[index], drawn, scale));
        canvas.Restore();
        cels.ForgetUnused();
        (now, before, settledBefore) = (before, now, plate.Count);
    }

    public void Resize(SKSizeI pixels)
    {
        scenery?.Dispose();
        settled?.Dispose();
        (scenery, settled) = (new Plate(make, pixels), new Plate(make, pixels));
    }

    public void Dispose()
    {
        scenery?.Dispose();
        settled?.Dispose();
        cels.Dispose();
        paint.Dispose();
    }

    private void Collect(UiSystem ui)
    {
        now.Clear();
        for (var index = 0; index < ui.Roots.Count; index++)
        {
            var root = ui.Roots[index];
            if (root.IsVisible && root is not Panel { Box: null })
                now.Add(new Piece(root, null, root.OwnRevision, root.OwnRevision));
            for (var child = 0; child < root.Children.Count; child++)
                now.Add(new Piece(root, root.Children[child], root.OwnRevision, root.Children[child].Revision));
        }
    }

    /// <summary>Brings the pictures up to date and answers the one that shows most.</summary>
    private Plate Settle(SKImage? ground, float scale, bool isNextTick)
    {
        if (!scenery!.Holds(now, ground))
            scenery.Clear(ground);
        if (!settled!.Holds(now, ground))
            settled.Clear(null);
        if (isNextTick)
            TakeIn(CountStill(), scale);
        return settled.Count > scenery.Count ? settled : scenery;
    }

    /// <summary>How many pieces, from the back on, look as they did when they were last drawn.</summary>
    private int CountStill()
    {
        var still = 0;
        while (still < now.Count && still < before.Count && now[still] == before[still])
            still++;
        return still;
    }

    private void TakeIn(int still, float scale)
    {
        var back = scenery!.Count;
        while (back < still && now[back].IsScenery)
            back++;
        scenery.Add(now, back, painter, scale);
        if (still <= back)
            return;
        if (settled!.IsEmpty || settled.Count < back)
            settled.StartFrom(scenery);
        settled.Add(now, still, painter, scale);
    }
}
