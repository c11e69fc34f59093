/*
 * Fades in and slides its panel to the local origin whenever it is enabled; FadeOut only fades, so
 * ShowToast waits FadeSeconds and then destroys it.
 */
using System.Numerics;
using Framework.Tweens;
using Framework.Ui;

namespace Game.App.Screens;

/// <summary>One short message: it rises into the picture and fades away.</summary>
public sealed class Toast : Component
{
    public const float FadeSeconds = 0.25f;

    public Label _Text = null!;
    public CanvasGroup _Group = null!;
    public Transform _Panel = null!;

    public void FadeOut() => Fade(1, 0);

    protected override void Enabled()
    {
        Fade(0, 1);
        _Panel.MoveLocalTo(Vector3.Zero, FadeSeconds, Clocks.Screen);
    }

    /// <summary>
    /// Both directions share one name, so a new fade takes over from a running one.
    /// </summary>
    private void Fade(float from, float to) =>
        Tween.Start(Object, FadeSeconds, t => _Group.Alpha = float.Lerp(from, to, t), Clocks.Screen).Replacing("alpha");
}
