using System.Numerics;
using Framework.Tweens;
using Framework.Ui;

namespace Game.Hud;

/// <summary>A small ground on which a hand draws the wanted swipe again and again, with the keys that do the same.</summary>
public sealed class SwipeHint : Component
{
    private const float SecondsPerSwipe = 1.6f;

    /// <summary>The hand moves for this share of that time, and rests for the rest.</summary>
    private const float Moves = 0.6f;

    /// <summary>Turns around the batsman; the arrow lies in it, pointing right.</summary>
    public Widget _SwipeAnimObj = null!;
    public Widget _Arrow = null!;
    public Widget _HandObj = null!;
    public Label _FtueSwipeDirText = null!;

    private double shownAt;

    /// <summary>The direction of that many degrees, counted from the right towards the top.</summary>
    internal static Vector2 Way(float degrees) => new(MathF.Cos(float.DegreesToRadians(degrees)), MathF.Sin(float.DegreesToRadians(degrees)));

    internal void Show(float arrowRotation, float handRotation)
    {
        Object.IsActive = true;
        (_SwipeAnimObj.Angle, _HandObj.Angle, shownAt) = (arrowRotation, handRotation, Clocks.Screen.Now);
    }

    internal void AskAgain(bool withKeys)
    {
        _FtueSwipeDirText.Term = withKeys ? "KEY_FTUE_LM_SWIPE_AGAIN_KEYS" : "KEY_FTUE_LM_SWIPE_AGAIN";
        shownAt = Clocks.Screen.Now;
    }

    protected override void Tick()
    {
        var share = (float)((Clocks.Screen.Now - shownAt) / SecondsPerSwipe % 1);
        _HandObj.Offset = Way(_SwipeAnimObj.Angle) * _Arrow.Width.Value * Ease.InOutSine(MathF.Min(1, share / Moves));
    }
}
