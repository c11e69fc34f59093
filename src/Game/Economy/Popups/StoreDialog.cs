using Game.App.Screens;

namespace Game.Economy;

/// <summary>A popup of the store. Its cross and the back key close it, and never buy; whoever buys stays until it is his.</summary>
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
        OnButtonPress.Add(button =>
        {
            if (button == BTN_BACK && InGameStoreManager.pInstance.IsBuying)
                Notices.RefuseBackKeyWhileWaiting();
            else
                OnResult(button);
        });
    }
}
