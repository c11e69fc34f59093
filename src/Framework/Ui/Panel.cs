using System.Numerics;

namespace Framework.Ui;

/// <summary>Holds other widgets and arranges them in rows, columns, grids or freely.</summary>
public class Panel : Widget
{
    private Arrangement arrangement;
    private Edges padding;
    private float gap;
    private int columns = 1;
    private Align contentX;
    private Align contentY;
    private bool clips;

    public Arrangement Arrangement
    {
        get => arrangement;
        set => ChangeLayout(ref arrangement, value);
    }

    /// <summary>Room between its rim and what is in it.</summary>
    public Edges Padding
    {
        get => padding;
        set => ChangeLayout(ref padding, value);
    }

    /// <summary>Room between neighbours in a row, column or grid.</summary>
    public float Gap
    {
        get => gap;
        set => ChangeLayout(ref gap, value);
    }

    /// <summary>How many cells a grid has side by side.</summary>
    public int Columns
    {
        get => columns;
        set => ChangeLayout(ref columns, Math.Max(1, value));
    }

    /// <summary>Where the children lie across, unless they say otherwise.</summary>
    public Align ContentX
    {
        get => contentX;
        set => ChangeLayout(ref contentX, value);
    }

    /// <summary>Where the children lie up and down, unless they say otherwise.</summary>
    public Align ContentY
    {
        get => contentY;
        set => ChangeLayout(ref contentY, value);
    }

    /// <summary>What reaches over its rim is cut off, for the eye and for the pointer.</summary>
    public bool Clips
    {
        get => clips;
        set => Change(ref clips, value);
    }

    protected override Vector2 MeasureContent(Vector2 room)
    {
        var inner = Vector2.Max(Vector2.Zero, room - new Vector2(padding.Across, padding.Down));
        var size = arrangement switch
        {
            Arrangement.Row => LinearLayout.Measure(this, inner, vertical: false),
            Arrangement.Column => LinearLayout.Measure(this, inner, vertical: true),
            Arrangement.Grid => GridLayout.Measure(this, inner),
            _ => FreeLayout.Measure(this, inner),
        };
        return size + new Vector2(padding.Across, padding.Down);
    }

    protected override void ArrangeContent(Vector2 size)
    {
        var inner = new Rect(padding.Left, padding.Top, Math.Max(0, size.X - padding.Across), Math.Max(0, size.Y - padding.Down));
        switch (arrangement)
        {
            case Arrangement.Row:
                LinearLayout.Arrange(this, inner, vertical: false);
                break;
            case Arrangement.Column:
                LinearLayout.Arrange(this, inner, vertical: true);
                break;
            case Arrangement.Grid:
                GridLayout.Arrange(this, inner);
                break;
            default:
                FreeLayout.Arrange(this, inner);
                break;
        }
    }
}
