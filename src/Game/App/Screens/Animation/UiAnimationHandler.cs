/*
 * Takes the button's click signal away in Created and listens on a fresh one instead, so a click
 * starts the animation and the held signal is raised only once that is over.
 */
using Framework.Ui;

namespace Game.App.Screens;

/// <summary>Animates a button when it is clicked.</summary>
public class UiAnimationHandler : ClickAnimation
{
    private Button mButton = null!;
    private Signal? OnAnimOver;

    protected override void Created()
    {
        mButton = GetComponent<Button>()!;
        mButton.ShowsStates = false;
        OnAnimOver = mButton.Clicked;
        // Whoever adds to Clicked after this joins the fresh signal and doesn't wait for the
        // animation.
        mButton.Clicked = null;
    }

    protected override void Enabled()
    {
        mButton.Clicked ??= new Signal();
        mButton.Clicked.Add(ClickEventListener);
    }

    protected override void Disabled()
    {
        mButton.Clicked?.Remove(ClickEventListener);
        base.Disabled();
    }

    protected override void RunOwnActions() => OnAnimOver?.Raise();

    private void ClickEventListener()
    {
        if (!isPlayingClickedAnimation)
            PlayAnimation();
    }
}
