using System.Numerics;

namespace Framework.Ui;

/// <content>From the widget's own points to those of its parent and of the screen.</content>
public abstract partial class Widget
{
    /// <summary>
    /// Where its middle is seen, in the points that <see cref="Input.PlayerInput.Pointer"/> uses. Setting it moves the
    /// widget there: this is how a name tag follows a player on the field.
    /// </summary>
    public Vector2 ScreenPosition
    {
        get
        {
            var ui = World.Current.Ui;
            ui.UpdateLayout();
            return ui.Flip(Vector2.Transform(bounds.Size / 2, ToScreen()));
        }
        set
        {
            var ui = World.Current.Ui;
            ui.UpdateLayout();
            var parent = Parent?.ToScreen() ?? Matrix3x2.Identity;
            if (!Matrix3x2.Invert(parent, out var fromScreen))
                return;
            var away = Vector2.Transform(ui.Flip(value), fromScreen) - bounds.Center;
            Offset = away with { Y = -away.Y };
        }
    }

    /// <summary>Where it is seen, in points from the top left corner of the screen.</summary>
    public Rect ScreenBounds
    {
        get
        {
            var size = Size;
            var (corner, end) = (Vector2.Transform(Vector2.Zero, ToScreen()), Vector2.Transform(size, ToScreen()));
            return new Rect(corner.X, corner.Y, end.X - corner.X, end.Y - corner.Y);
        }
    }

    /// <summary>From its own points (top left corner, y down) to its parent's.</summary>
    public Matrix3x2 ToParent()
    {
        var offset = Offset;
        var corner = new Vector2(bounds.X + offset.X, bounds.Y - offset.Y);
        if (Transform.LocalRotation.IsIdentity && Transform.LocalScale == Vector3.One)
            return Matrix3x2.CreateTranslation(corner);
        var center = bounds.Size * pivot;
        return Matrix3x2.CreateTranslation(-center)
            * Matrix3x2.CreateScale(Scale)
            * Matrix3x2.CreateRotation(-Angle / RadiansToDegrees)
            * Matrix3x2.CreateTranslation(corner + center);
    }

    /// <summary>From its own points to those of the screen, both with y down.</summary>
    public Matrix3x2 ToScreen()
    {
        var matrix = ToParent();
        for (var above = Parent; above != null; above = above.Parent)
            matrix *= above.ToParent();
        return matrix;
    }

    /// <summary>Its place in the points of a widget above it.</summary>
    internal Rect PlaceIn(Widget above)
    {
        var corner = new Vector2(bounds.X, bounds.Y);
        for (var widget = Parent; widget != null && widget != above; widget = widget.Parent)
            corner += new Vector2(widget.bounds.X, widget.bounds.Y);
        return new Rect(corner.X, corner.Y, bounds.Width, bounds.Height);
    }
}
