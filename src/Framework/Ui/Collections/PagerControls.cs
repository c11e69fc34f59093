/*
 * Compares the pager's page and count with those shown last in each tick, and updates arrows and
 * dots only after a change. Arrows and dots may be missing.
 */
namespace Framework.Ui;

/// <summary>Keeps the arrows beside a pager and the dots under it in step with it.</summary>
public sealed class PagerControls : Component
{
    public Pager _PagerWindow = null!;
    public Button? _PagerBefore;
    public Button? _PagerAfter;
    public Rows? _PagerDots;

    /// <summary>
    /// No pager has a count of -1, so the first tick fills everything in.
    /// </summary>
    private (int Page, int Count) shown = (-1, -1);

    public void TurnPage(int by) => _PagerWindow.Turn(by);

    public void GoToPage(int page) => _PagerWindow.GoTo(page);

    protected internal override void Tick()
    {
        var now = (_PagerWindow.Page, _PagerWindow.Count);
        if (now == shown)
            return;
        shown = now;
        _PagerBefore?.IsInteractable = _PagerWindow.CanTurn(-1);
        _PagerAfter?.IsInteractable = _PagerWindow.CanTurn(1);
        // A single page gets no dots; three pages get three, with the current one on.
        _PagerDots?.Show(Enumerable.Range(0, now.Count > 1 ? now.Count : 0), (Toggle dot, int page) => dot.SetWithoutTelling(page == now.Page));
    }
}
