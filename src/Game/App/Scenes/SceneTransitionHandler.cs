using Framework.Graphics;
using Framework.Ui;

namespace Game.App.Scenes;

/// <summary>Darkens the whole picture before a change of scene and clears it after.</summary>
public sealed class SceneTransitionHandler : Component
{
    /// <summary>Fades a second.</summary>
    public float _FadeSpeed = 8;

    /// <summary>Lies over everything.</summary>
    public Widget _FullSceenRect = null!;

    private float mStartDarkness;
    private float mFinalDarkness;
    private float mTimer = 1;

    public bool IsFading => mTimer < 1;

    public void FadeOut() => FadeTo(darkness: 1);

    public void FadeIn() => FadeTo(darkness: 0);

    protected override void Tick()
    {
        if (!IsFading)
            return;
        mTimer = MathF.Min(1, mTimer + _FadeSpeed * Clocks.Screen.Delta);
        Show(float.Lerp(mStartDarkness, mFinalDarkness, mTimer));
    }

    // A fade in the middle of another starts from what is seen, so nothing flickers.
    private void FadeTo(float darkness)
    {
        mStartDarkness = _FullSceenRect.IsVisible ? _FullSceenRect.Tint.A : 0;
        mFinalDarkness = darkness;
        mTimer = 0;

        // What is left behind takes no more presses: a second one would choose another mode for the match that is loading.
        _FullSceenRect.BlocksPointer = darkness > 0;
        Show(mStartDarkness);
    }

    private void Show(float darkness)
    {
        _FullSceenRect.Tint = Rgba.White.WithAlpha(darkness);
        _FullSceenRect.IsVisible = darkness > 0 || _FullSceenRect.BlocksPointer;
    }
}
