namespace Game.App.Screens;

/// <summary>A screen that lies in another one, the root of its mode, which shows one such child at a time.</summary>
public class UiOverlayScreen : UiScreen
{
    /// <summary>Takes the overlay that is on top off the stack, as callers do before they show the next one.</summary>
    public override void Hide() => mUIManager?.PopScreen();

    protected override void Created()
    {
        base.Created();
        if (Object.Parent?.GetComponent<UiScreen>() is { } parent)
            SetParent(parent);
    }
}
