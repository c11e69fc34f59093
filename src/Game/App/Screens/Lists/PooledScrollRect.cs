using System.Numerics;
using Framework.Ui;

namespace Game.App.Screens;

/// <summary>A row of a long list: it is reused for other data while the list is scrolled.</summary>
public abstract class PooledScrollRectElement<TData> : Component
{
    public abstract void Setup(int index, List<TData> data);
}

/// <summary>
/// A list of any length that keeps only the rows alive that are seen. It sits on a scroll view whose content is a
/// row or a column.
/// </summary>
public abstract class PooledScrollRect<TData, TElement> : Component
    where TElement : PooledScrollRectElement<TData>
{
    /// <summary>Size of a row along the list, in points.</summary>
    public float ElementSize;

    public UiTemplate Template = null!;

    protected readonly List<TData> _scrollListData = [];

    private readonly List<TElement> _activeElements = [];
    private ScrollView _scrollRect = null!;

    /// <summary>Stands in for the rows that were scrolled out in front.</summary>
    private Panel _spacer = null!;

    private int _lastCulledAbove = -1;

    public int totalNumElements => _scrollListData.Count;

    /// <summary>Shows the data again after it changed.</summary>
    public void Refresh()
    {
        foreach (var row in _activeElements)
            row.Object.Destroy();
        _activeElements.Clear();
        _lastCulledAbove = -1;
        Update();
    }

    protected override void Created()
    {
        _scrollRect = GetComponent<ScrollView>()!;
        _spacer = new SceneObject("Spacer", _scrollRect.Content!.Object).AddComponent<Panel>();
    }

    protected override void Enabled() => _scrollRect.ValueChanged.Add(Scrolled);

    protected override void Started() => Update();

    protected override void Disabled() => _scrollRect.ValueChanged.Remove(Scrolled);

    private void Scrolled(Vector2 position) => Update();

    private void Update()
    {
        var content = _scrollRect.Content!;
        SetLength(content, ElementSize * totalNumElements);
        var view = _scrollRect.Size;
        var seen = (int)MathF.Ceiling((_scrollRect.IsVertical ? view.Y : view.X) / ElementSize);
        var position = _scrollRect.NormalizedPosition;
        var along = Math.Clamp(_scrollRect.IsVertical ? 1 - position.Y : position.X, 0, 1);
        // One row more than fits, because the first and the last one are seen in part.
        var live = Math.Min(seen + 1, totalNumElements);
        var above = Math.Clamp((int)(along * (totalNumElements - seen)), 0, totalNumElements - live);
        if (above == _lastCulledAbove && live == _activeElements.Count)
            return;
        SetLength(_spacer, ElementSize * above);
        SetRowCount(live);
        ShowRows(above);
        _lastCulledAbove = above;
    }

    private void SetRowCount(int count)
    {
        if (count == _activeElements.Count)
            return;
        _lastCulledAbove = -1;
        while (_activeElements.Count > count)
        {
            _activeElements[^1].Object.Destroy();
            _activeElements.RemoveAt(_activeElements.Count - 1);
        }
        while (_activeElements.Count < count)
            _activeElements.Add(Template.Create<TElement>(_scrollRect.Content!.Object));
    }

    /// <summary>Rows that stay seen keep their data; only those that left at one end come in at the other.</summary>
    private void ShowRows(int above)
    {
        var moved = _lastCulledAbove < 0 ? int.MaxValue : above - _lastCulledAbove;
        if (Math.Abs((long)moved) >= _activeElements.Count)
        {
            for (var row = 0; row < _activeElements.Count; row++)
                _activeElements[row].Setup(above + row, _scrollListData);
            return;
        }
        for (; moved > 0; moved--)
            Recycle(0, _activeElements.Count - 1, above + _activeElements.Count - moved);
        for (; moved < 0; moved++)
            Recycle(_activeElements.Count - 1, 0, above - moved - 1);
    }

    private void Recycle(int from, int to, int shows)
    {
        var row = _activeElements[from];
        _activeElements.RemoveAt(from);
        _activeElements.Insert(to, row);
        // The spacer is the first child of the content.
        row.Transform.SiblingIndex = to + 1;
        row.Setup(shows, _scrollListData);
    }

    private void SetLength(Widget widget, float length)
    {
        if (_scrollRect.IsVertical)
            widget.Height = length;
        else
            widget.Width = length;
    }
}
