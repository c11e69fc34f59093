namespace Game.App.Screens;

/// <summary>A screen that lies in another one, the root of its mode, which shows one such child at a time.</summary>
public class UiOverlayScreen : UiScreen
{
    /// <summary>Takes this very screen off the stack, also when a popup lies on top of it.</summary>
    public override void Hide()
    {
        if (DestroyOnBack())
            mUIManager?.Remove(this);
        else if (DeActivateOnBack())
            mUIManager?.Withdraw(this);
    }

    protected override void Created()
    {
        base.Created();
        if (Object.Parent?.GetComponent<UiScreen>() is { } parent)
            SetParent(parent);
    }
}
