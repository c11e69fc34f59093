using Framework.Ui;

namespace Game.App.Screens;

/// <summary>Animates a toggle when it is switched on. Its own actions never hear that it was switched off.</summary>
public sealed class UiAnimationHandlerToggle : ClickAnimation
{
    private Toggle mToggle = null!;
    private Signal<bool>? OnAnimOver;

    protected override void Created()
    {
        mToggle = GetComponent<Toggle>()!;
        mToggle.ShowsStates = false;
        OnAnimOver = mToggle.ValueChanged;
        mToggle.ValueChanged = null;
    }

    protected override void Enabled()
    {
        mToggle.ValueChanged ??= new Signal<bool>();
        mToggle.ValueChanged.Add(ClickEventListener);
    }

    protected override void Disabled()
    {
        mToggle.ValueChanged?.Remove(ClickEventListener);
        base.Disabled();
    }

    protected override void RunOwnActions() => OnAnimOver?.Raise(true);

    private void ClickEventListener(bool isOn)
    {
        if (isOn)
            PlayAnimation();
    }
}
