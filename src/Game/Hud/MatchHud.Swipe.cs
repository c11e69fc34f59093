using System.Numerics;
using Framework;
using Framework.Graphics;
using Framework.Tweens;
using Framework.Ui;
using static Game.Engine.BallPathController;

namespace Game.Hud;

// The swipe is drawn under the player's finger or mouse, so that he sees what he asks for.
public abstract partial class MatchHud
{
    private const float TrailFades = 0.25f;

    /// <summary>A streak that points to the right, as long as it was made.</summary>
    public Widget _SwipeTrail = null!;

    private void DrawSwipe()
    {
        var input = World.Current.Input;
        var way = input.Pointer - tapBeganAt.GetValueOrDefault();
        var isSeen = input.IsPointerHeld && tapBeganAt != null && _ButtonBatsmanMovement.IsActive
            && Scheme is UserInputControlType.Swipe or UserInputControlType.Swipe2 && way.Length() > TapMovesUpTo;
        if (!isSeen)
        {
            if (input.PointerWentUp)
                Tween.Start(_SwipeTrail.Object, TrailFades, _SwipeTrail, static (trail, t) => trail.Tint = Rgba.White.WithAlpha(1 - t), Clocks.Screen)
                    .Then(static trail => trail.Object.IsActive = false).Replacing("fade");
            return;
        }
        Tween.Stop(_SwipeTrail.Object, "fade");
        _SwipeTrail.Object.IsActive = true;
        _SwipeTrail.Tint = Rgba.White;
        _SwipeTrail.Scale = new Vector2(way.Length() / _SwipeTrail.Width.Value, 1);
        _SwipeTrail.Angle = MathF.Atan2(way.Y, way.X) * 180 / MathF.PI;
        _SwipeTrail.ScreenPosition = input.Pointer - way / 2;
    }
}
