using Game.Engine;
using Game.Match;

namespace Game.App.Screens;

/// <summary>
/// A screen of the game. It enters the stack of shown screens by itself when it first starts, and again each time
/// it is shown.
/// </summary>
public partial class UiScreen : Component
{
    /// <summary>Hides itself at its first start; it enters the stack only when somebody shows it.</summary>
    public bool _StartDeActive;

    /// <summary>Whether the back key acts on it. For a dialog: whether the back key may dismiss it.</summary>
    public bool _HideOnBack = true;

    /// <summary>The match under a screen of the match scene; its root gets these when it is made.</summary>
    public GamePlayBase? _RefGamePlayAdapter;
    public GameManager? _RefGameManager;
    public BallPathController? _RefBallPathController;

    /// <summary>Its <see cref="Id"/>, unless its root gives it another.</summary>
    protected int mID;

    protected UiScreenManager? mUIManager;
    protected UiScreen? mParent;
    protected List<UiScreen>? mChildScreens;

    public int pID => mID;

    /// <summary>One of the numbers in <see cref="UiScreenID"/>, for a screen that others ask for by it.</summary>
    protected virtual int Id => 0;

    /// <summary>No popup and no other screen lies over it.</summary>
    public bool IsOnTop => UiScreenManager.pInstance?.pCurrentScreen == this;

    public UiScreen? GetParentUIScreen() => mParent;

    public void SetParent(UiScreen parentScreen)
    {
        mParent = parentScreen;
        parentScreen.AddChildScreen(this);
    }

    /// <summary>Takes the match from the manager that its template was given.</summary>
    public void SetGameManagerObj() => _RefGamePlayAdapter = _RefGameManager?.mGamePlay;

    public virtual void OnExit() => Log.Info($"Screen Exit... : {Object.Name}");

    /// <summary>Whether taking it off the stack destroys it.</summary>
    public virtual bool DestroyOnBack() => false;

    /// <summary>Whether it may be taken off the stack and hidden.</summary>
    public virtual bool DeActivateOnBack() => true;

    /// <summary>The back key was pressed on it.</summary>
    public virtual void OnBack()
    {
    }

    /// <summary>The back key itself, where it does or sounds like more than the screen's own way back.</summary>
    internal virtual void OnBackKey() => OnBack();

    public virtual void Show()
    {
        Object.IsActive = true;
        UiScreenManager.pInstance?.ShowScreen(this);
    }

    public virtual void Hide()
    {
    }

    public virtual void AddChildScreen(UiScreen screen) => (mChildScreens ??= []).Add(screen);

    /// <summary>Roots of modes hide the child that is shown and show the one with that number.</summary>
    public virtual void ShowChildScreen(int SCREEN_ID)
    {
    }

    protected override void Created() => (mUIManager, mID) = (UiScreenManager.pInstance, Id);

    protected override void Started()
    {
        mUIManager ??= UiScreenManager.pInstance;
        if (_StartDeActive)
            Object.IsActive = false;
        else if (mUIManager == null)
            Log.Warning($"{Object.Name} : UIManager not instantiated.");
        else if (mUIManager.pCurrentScreen != this)
            mUIManager.ShowScreen(this);
    }
}
