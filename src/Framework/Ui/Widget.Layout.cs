using System.Numerics;

namespace Framework.Ui;

/// <content>Where a widget lies in its parent.</content>
public abstract partial class Widget
{
    private Length width = Length.Fit;
    private Length height = Length.Fit;
    private Edges margin;
    private Align? anchorX;
    private Align? anchorY;
    private Vector2 pivot = new(0.5f, 0.5f);
    private Rect bounds;
    private bool layoutIsStale = true;
    private (long Pass, Vector2 Room, Vector2 Size) measured;

    public Length Width
    {
        get => width;
        set => ChangeLayout(ref width, value);
    }

    public Length Height
    {
        get => height;
        set => ChangeLayout(ref height, value);
    }

    /// <summary>Room kept free around it. In a free panel it is also the distance from the anchored side.</summary>
    public Edges Margin
    {
        get => margin;
        set => ChangeLayout(ref margin, value);
    }

    /// <summary>Where it lies across; none leaves it to the panel.</summary>
    public Align? AnchorX
    {
        get => anchorX;
        set => ChangeLayout(ref anchorX, value);
    }

    /// <summary>Where it lies up and down; none leaves it to the panel.</summary>
    public Align? AnchorY
    {
        get => anchorY;
        set => ChangeLayout(ref anchorY, value);
    }

    /// <summary>The point about which it turns and grows, each part from 0 (left, top) to 1.</summary>
    public Vector2 Pivot
    {
        get => pivot;
        set => Change(ref pivot, value);
    }

    /// <summary>Its size as laid out now, in points.</summary>
    public Vector2 Size
    {
        get
        {
            World.Current.Ui.UpdateLayout();
            return bounds.Size;
        }
    }

    /// <summary>Its place in its parent, before the object's own position, rotation and scale.</summary>
    public Rect Bounds => bounds;

    /// <summary>The size of a widget or of what is in it changed, so everything around it is laid out again.</summary>
    public void MarkLayoutStale()
    {
        MarkChanged();
        for (var widget = this; widget is { layoutIsStale: false }; widget = widget.Parent)
            widget.layoutIsStale = true;
        World.Current.Ui.MarkLayoutStale();
    }

    /// <summary>The size it asks for when it is offered so much room, margins not included.</summary>
    internal Vector2 Measure(Vector2 room)
    {
        var pass = World.Current.Ui.LayoutPass;
        if (measured.Pass == pass && measured.Room == room)
            return measured.Size;

        var offered = new Vector2(Offered(width, room.X), Offered(height, room.Y));
        var fits = width.Kind is LengthKind.Fit or LengthKind.Fill || height.Kind is LengthKind.Fit or LengthKind.Fill;
        var content = fits ? MeasureContent(offered) : Vector2.Zero;
        var size = new Vector2(Wanted(width, offered.X, content.X), Wanted(height, offered.Y, content.Y));
        measured = (pass, room, size);
        return size;
    }

    internal void Arrange(Rect place)
    {
        PlaceAt(place);
        ArrangeContent(place.Size);
    }

    /// <summary>Gives it its place and leaves what is in it to the caller.</summary>
    internal void PlaceAt(Rect place)
    {
        if (bounds != place)
        {
            bounds = place;
            MarkChanged();
        }
        layoutIsStale = false;
    }

    protected virtual Vector2 MeasureContent(Vector2 room) => Vector2.Zero;

    protected virtual void ArrangeContent(Vector2 size)
    {
    }

    protected void ChangeLayout<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        MarkLayoutStale();
    }

    private static float Offered(Length length, float room) => length.Kind switch
    {
        LengthKind.Fixed => length.Value,
        LengthKind.Part => room * length.Value,
        _ => room,
    };

    private static float Wanted(Length length, float offered, float content) =>
        length.Kind is LengthKind.Fixed or LengthKind.Part ? offered : content;
}
