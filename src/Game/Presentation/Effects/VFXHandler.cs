using System.Numerics;
using Framework.Tweens;
using Framework.Ui;

namespace Game.Presentation.Effects;

/// <summary>One graphic: it shoots in from the left, rests while it is read, and leaves to the right.</summary>
public sealed class VFXHandler : Component
{
    private const float Seconds = 1.7f;
    private const float SecondsToPass = 0.22f;

    public Widget _Band = null!;
    public CanvasGroup _Fade = null!;

    /// <summary>Points from where it comes to where it rests.</summary>
    public float _Way;

    private float shownFor;

    public bool IsOver => shownFor >= Seconds;

    public void Play()
    {
        shownFor = 0;
        Object.IsActive = true;
        Place();
    }

    protected override void Tick()
    {
        shownFor += Clocks.Screen.Delta;
        Place();
    }

    private void Place()
    {
        var coming = MathF.Min(1, shownFor / SecondsToPass);
        var going = Math.Clamp((shownFor - Seconds) / SecondsToPass + 1, 0, 1);
        _Band.Offset = new Vector2(_Way * (Ease.OutBack(coming) - 1 + Ease.InQuad(going)), 0);
        _Fade.Alpha = coming - going;
    }
}
