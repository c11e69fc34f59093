using Framework.Input;
using Game.Services;

namespace Game.App.Screens;

/// <summary>Keeps the stack of shown screens for the whole run, gives them the back key and opens popups.</summary>
public sealed partial class UiScreenManager : Component
{
    private static UiScreenManager? mInstance;

    private readonly List<UiScreen> mScreenStack = [];

    public static UiScreenManager? pInstance => mInstance is { IsAlive: true } ? mInstance : null;

    /// <summary>The screen shown last, or the new top after one was taken off.</summary>
    public UiScreen? pCurrentScreen
    {
        get;
        private set
        {
            field = value;
            World.Current.Ui.Screen = value?.Object;
        }
    }

    /// <summary>How many screens are on the stack.</summary>
    public int Count => mScreenStack.Count;

    private UiScreen? Top => mScreenStack.Count > 0 ? mScreenStack[^1] : null;

    /// <summary>Puts it on top. Only an open dialog stays over a screen that comes by itself, and keeps the back key.</summary>
    public void ShowScreen(UiScreen aScreen)
    {
        mScreenStack.Remove(aScreen);
        var place = mScreenStack.Count;
        while (aScreen is not UiDialog && place > 0 && mScreenStack[place - 1] is UiDialog { IsAlive: true, IsClosing: false })
            place--;
        mScreenStack.Insert(place, aScreen);
        pCurrentScreen = Top;
        Log.Info($" Stack size = {aScreen.Object.Name} {mScreenStack.Count}");
    }

    /// <summary>
    /// Takes the top screen off: a dialog is destroyed, another screen hidden. With the back key an ordinary screen
    /// stays and is only told.
    /// </summary>
    /// <returns>False when nothing on top can be taken off.</returns>
    public bool PopScreen(bool aEscape = false)
    {
        if (Top is not { } top)
            return false;
        if (top.DestroyOnBack())
        {
            Remove(top);
            return true;
        }
        if (!top.DeActivateOnBack())
            return false;
        if (aEscape)
        {
            top.OnBackKey();
            return true;
        }
        mScreenStack.RemoveAt(mScreenStack.Count - 1);
        top.Object.IsActive = false;
        TopChanged();
        return true;
    }

    /// <summary>Whether a dialog is on top.</summary>
    public bool GetDialog() => Top is UiDialog;

    /// <summary>Whether a dialog has just been opened: it enters the stack in the next tick.</summary>
    public bool IsOpeningDialog => mCurrentDialog is { IsAlive: true } opened && !mScreenStack.Contains(opened);

    /// <summary>Whether the object of the top screen has that name; a dialog's ends with "(Clone)".</summary>
    public bool GetDialogAvailable(string aPopupName) => Top?.Object.Name == aPopupName;

    /// <summary>Destroys every dialog and forgets the other screens, which leave with their scenes.</summary>
    public void ClearStack(bool aIsHomeScreen)
    {
        foreach (var screen in mScreenStack)
            if (screen is UiDialog)
                screen.Object.Destroy();
        if (mCurrentDialog is { IsAlive: true })
            mCurrentDialog.Object.Destroy();
        mScreenStack.Clear();
        pCurrentScreen = null;
        mCurrentDialog = null;
    }

    /// <summary>Takes one screen off the stack, wherever it is, and destroys it.</summary>
    internal void Remove(UiScreen screen)
    {
        screen.OnExit();
        var wasShown = mScreenStack.RemoveAll(shown => shown == screen) > 0;
        screen.Object.Destroy();
        if (wasShown)
            TopChanged();
    }

    /// <summary>Takes one screen off the stack, wherever it is, and hides it.</summary>
    internal void Withdraw(UiScreen screen)
    {
        var wasShown = mScreenStack.RemoveAll(shown => shown == screen) > 0;
        screen.Object.IsActive = false;
        if (wasShown)
            TopChanged();
    }

    protected override void Created()
    {
        if (pInstance != null)
        {
            Object.Destroy();
            return;
        }
        World.Current.Scenes.KeepAcrossScenes(Object);
        mInstance = this;
        _DialogPrefab ??= World.Current.Ui.Templates.Get("PfGenericDialog");
    }

    // It is there for the whole run: only the end of the game disables it.
    protected override void Disabled()
    {
        if (pCurrentScreen != null)
            AnalyticsEvent.OnAppKillEvent(pCurrentScreen.Object.Name);
    }

    protected override void Tick()
    {
        if (pCurrentScreen == null || !World.Current.Input.WentDown(Key.Escape))
            return;
        if (MainContoller.IsIntanceCreated() && MainContoller.pInstance.IsLeaving)
            return;
        if (World.Current.Scenes.FindFirst<HoldsBackKey>() != null)
            return;
        if (Top is UiDialog dialog)
        {
            // Nobody has read it yet. Pages are left as fast as he likes.
            if (World.Current.Ui.IsJustComing)
                return;
            var mayDismiss = dialog._HideOnBack;
            dialog.ButtonClick(UiDialog.BTN_BACK);
            // Whoever was told may have closed it already: then nothing else may be taken off in its place.
            if (mayDismiss && Top == dialog && !dialog.IsClosing)
                PopScreen(aEscape: true);
            return;
        }
        var screen = pCurrentScreen;
        if (!screen._HideOnBack || PopScreen(aEscape: true))
            return;
        screen.OnExit();
        screen.OnBack();
    }

    private void TopChanged()
    {
        Log.Info($" Stack size = {mScreenStack.Count}");
        if (Top is { } top)
            pCurrentScreen = top;
    }
}
