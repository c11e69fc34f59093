using Framework.Tweens;
using Framework.Ui;

namespace Game.Launch;

/// <summary>Shows how far the start of the game is: a bar, and a ball that rolls at its head into the stumps.</summary>
public sealed class LoadingBar : Component
{
    public float progressSpeed = 0.2f;

    /// <summary>The whole way, and the part of it that is done.</summary>
    public Widget _Track = null!;
    public Widget progressBar = null!;
    public Widget goBall = null!;
    public StumpBurst stumpAnim = null!;

    private float shown;

    /// <summary>Rolls on to a part of the way, 0 to 1.</summary>
    public void PlayProgressiveLoadingAnimation(float value)
    {
        var from = shown;
        Tween.Start(Object, progressSpeed, t => Show(float.Lerp(from, value, t)), Clocks.Screen).Replacing("progress");
    }

    private void Show(float progress)
    {
        const float radiansToDegrees = 180 / MathF.PI;
        shown = progress;
        var way = progress * _Track.Size.X;
        progressBar.Width = way;
        goBall.Offset = goBall.Offset with { X = way };
        goBall.Angle = -way / (goBall.Size.X / 2) * radiansToDegrees;
        if (way + goBall.Size.X / 2 > _Track.Size.X - stumpAnim.GetComponent<Widget>()!.Size.X && way > 0)
            stumpAnim.Break();
    }
}
