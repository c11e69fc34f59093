using Framework.Ui;

namespace Desktop.Screens;

/// <summary>The pictures of what moves over the screens.</summary>
internal sealed class CelStore(SurfaceMaker make, ScreenPainter painter) : IDisposable
{
    private readonly Dictionary<Widget, Cel> cels = [];

    /// <summary>The picture of a piece; none while it still changes in itself, because then it would be drawn twice.</summary>
    /// <param name="piece">A part of the screens.</param>
    /// <param name="drawn">What was last drawn piece by piece: who stood still until now may do so again at once.</param>
    /// <param name="scale">Pixels per point.</param>
    public Cel? Of(in Piece piece, ReadOnlySpan<Piece> drawn, float scale)
    {
        if (piece.Child is not { } widget)
            return null;
        if (cels.TryGetValue(widget, out var cel))
        {
            if (cel.IsGood(scale))
                return cel;
            cels.Remove(widget);
            cel.Dispose();
        }
        foreach (var earlier in drawn)
            if (earlier.Child == widget && earlier.Look == piece.Look)
                return cels[widget] = new Cel(make, widget, painter, scale);
        return null;
    }

    public void ForgetUnused()
    {
        foreach (var (widget, cel) in cels)
        {
            if (!cel.IsUsed)
            {
                cels.Remove(widget);
                cel.Dispose();
            }
            cel.IsUsed = false;
        }
    }

    public void Dispose()
    {
        foreach (var cel in cels.Values)
            cel.Dispose();
    }
}
