using Game.App.Screens;

namespace Game.Economy;

/// <summary>A popup of the store. Its cross and the back key close it, and never buy.</summary>
public abstract class StoreDialog : UiDialog
{
    public void Close() => ButtonClick(BTN_BACK);

    protected virtual void OnResult(int button)
    {
        if (button == BTN_BACK)
            HideImmediately();
    }

    protected override void Created()
    {
        base.Created();
        OnButtonPress.Add(OnResult);
    }
}
