using System.Numerics;
using Framework.Ui;

namespace Game.App.Screens;

/// <summary>Lets clicks outside the outline of an irregular button through to what lies behind.</summary>
public sealed class IrragularShapeRaycastMask : Component, IHitMask
{
    /// <summary>Corners of the outline, each from 0 (left, top) to 1.</summary>
    public Vector2[] _Outline = [];

    public bool Accepts(Vector2 point)
    {
        var size = GetComponent<Widget>()!.Bounds.Size;
        var inside = false;
        for (int index = 0, before = _Outline.Length - 1; index < _Outline.Length; before = index++)
        {
            var (one, two) = (_Outline[index] * size, _Outline[before] * size);
            // Each side that lies to the right of the point at its height changes between inside and outside.
            if (one.Y > point.Y != two.Y > point.Y && point.X < one.X + (two.X - one.X) * (point.Y - one.Y) / (two.Y - one.Y))
                inside = !inside;
        }
        return inside;
    }
}
