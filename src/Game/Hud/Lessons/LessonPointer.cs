using System.Numerics;
using Framework.Ui;

namespace Game.Hud;

/// <summary>The hand of a lesson: it rings a control and points at it, or shows how something is dragged. It takes no input and darkens nothing.</summary>
public sealed class LessonPointer : Component
{
    private const float BobsPerSecond = 1.3f;

    public Widget _Ring = null!;
    public Widget _Hand = null!;
    public Widget _Caption = null!;
    public Label _CaptionText = null!;

    /// <summary>Points: between the control and its ring, and that the hand bobs.</summary>
    public float _Halo;
    public float _Bob;

    /// <summary>From the middle of the hand to the tip of its finger: x right, y up.</summary>
    public Vector2 _Fingertip;

    private Widget? target;
    private bool isFromLeft;

    public static LessonPointer Create(SceneObject parent) => World.Current.Ui.Templates.Get("LessonHand").Create<LessonPointer>(parent);

    /// <param name="term">What stands over the hand.</param>
    /// <param name="fromLeft">The hand would cover other controls if it came from above.</param>
    public void PointAt(Widget control, string? term = null, bool fromLeft = false)
    {
        (target, isFromLeft) = (control, fromLeft);
        Object.IsActive = _Ring.Object.IsActive = true;
        _Caption.Object.IsActive = term != null;
        if (term != null)
            _CaptionText.Term = term;
        AfterTick();
    }

    /// <summary>Puts the finger on that place of the screen.</summary>
    public void Touch(Vector2 place)
    {
        target = null;
        Object.IsActive = true;
        _Ring.Object.IsActive = _Caption.Object.IsActive = false;
        _Hand.Angle = 0;
        _Hand.ScreenPosition = place - _Fingertip;
    }

    public void Hide() => Object.IsActive = false;

    protected override void AfterTick()
    {
        if (target == null)
            return;
        var (middle, ring) = (target.ScreenPosition, target.Size + new Vector2(2 * _Halo));
        var bob = _Bob * MathF.Sin(MathF.Tau * BobsPerSecond * World.Current.TickCount / World.TicksPerSecond);
        (_Ring.Width, _Ring.Height) = (ring.X, ring.Y);
        _Ring.ScreenPosition = middle;
        _Hand.Angle = isFromLeft ? -90 : 180;
        _Hand.ScreenPosition = middle + (isFromLeft ? -Vector2.UnitX : Vector2.UnitY) * ((isFromLeft ? ring.X : ring.Y) / 2 + _Fingertip.Y + bob);
        var rim = _Caption.Size.X / 2 + _Halo;
        _Caption.ScreenPosition = new Vector2(
            MathF.Min(MathF.Max(middle.X, rim), World.Current.Ui.Size.X - rim), middle.Y + (ring.Y + _Caption.Size.Y) / 2 + _Hand.Size.Y + _Bob);
    }
}
