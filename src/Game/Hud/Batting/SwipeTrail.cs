using System.Numerics;
using Framework.Graphics;
using Framework.Tweens;
using Framework.Ui;

namespace Game.Hud;

/// <summary>The swipe is drawn under the mouse, so that the player sees what he asks for.</summary>
public sealed class SwipeTrail : Component
{
    private const float Fades = 0.25f;

    /// <summary>A streak that points to the right, as long as it was made.</summary>
    public Widget _SwipeTrail = null!;

    internal bool IsHeld { get; private set; }

    /// <param name="swipe">None once it is let go.</param>
    internal void Draw(Vector2? swipe)
    {
        if (swipe is { } way)
            Stretch(way);
        else if (IsHeld)
            Tween.Start(_SwipeTrail.Object, Fades, _SwipeTrail, static (trail, t) => trail.Tint = Rgba.White.WithAlpha(1 - t), Clocks.Screen)
                .Then(static trail => trail.Object.IsActive = false).Replacing("fade");
        IsHeld = swipe != null;
    }

    private void Stretch(Vector2 way)
    {
        Tween.Stop(_SwipeTrail.Object, "fade");
        _SwipeTrail.Object.IsActive = true;
        _SwipeTrail.Tint = Rgba.White;
        _SwipeTrail.Scale = new Vector2(way.Length() / _SwipeTrail.Width.Value, 1);
        _SwipeTrail.Angle = float.RadiansToDegrees(MathF.Atan2(way.Y, way.X));
        _SwipeTrail.ScreenPosition = World.Current.Input.Pointer - way / 2;
    }
}
