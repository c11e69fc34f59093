/*
 * Keeps the registered screens in one list and the open ones in another, used as a stack.
 * SwitchToScreen takes one of three ways: from a popup back to a screen that is still open, to a
 * full screen with a new branch, or to a popup on top of the rest. Registering the home screen
 * begins the first branch.
 */
namespace Game.App.Developer.Trials;

internal enum ScreenName
{
    /// <summary>
    /// What myBranch holds until a screen is first entered.
    /// </summary>
    eNone,
    eHomeScreen,
    eOfflineScreen,
    eAlertScreen,
    eConfirmationScreen,
}

internal enum ScreenType
{
    eCompletateUI,
    ePopUp,
}

/// <summary>A simpler way between screens than the game's stack: each popup belongs to the branch of the full screen under it.</summary>
internal sealed class ScreenController : Component
{
    private readonly List<UIScreen> UIScreenList = [];

    /// <summary>The open ones, the top last.</summary>
    private readonly List<UIScreen> screenHolder = [];

    public UIScreen? currentScreen => screenHolder.LastOrDefault();

    public static ScreenController SharedInstance() => World.Current.Scenes.FindFirst<ScreenController>()!;

    /// <summary>Nothing is shown until the home screen has come.</summary>
    public void RegisterScreen(UIScreen screen)
    {
        if (!UIScreenList.Contains(screen))
            UIScreenList.Add(screen);
        if (screen.myName == ScreenName.eHomeScreen)
            BeginBranch(screen, null);
    }

    public void SwitchToScreen(ScreenName newScreenType, Dictionary<string, object>? inData = null, bool isFourceLoad = false)
    {
        // With nothing open, or a target that isn't registered, the call does nothing.
        if (currentScreen is not { } current || UIScreenList.Find(screen => screen.myName == newScreenType) is not { } next)
            return;
        // With home, confirmation and alert open, going home closes just the two popups, while
        // going offline begins a new branch.
        if (current.myType == ScreenType.ePopUp && screenHolder.Contains(next))
        {
            GoBackTo(next, inData, isFourceLoad);
        }
        else if (next.myType == ScreenType.eCompletateUI)
        {
            BeginBranch(next, inData);
        }
        else
        {
            // The screen below stays visible, and the popup takes over its branch.
            current.OnExit(isUnload: false);
            screenHolder.Add(next);
            next.OnEnter(current.myBranch, isLoad: true, inData);
        }
    }

    private void BeginBranch(UIScreen screen, Dictionary<string, object>? inData)
    {
        // Closing comes first because the target may be open itself, and would otherwise be hidden
        // again after its entry.
        screenHolder.ForEach(static open => open.OnExit(isUnload: true));
        screenHolder.Clear();
        screenHolder.Add(screen);
        screen.OnEnter(screen.myName, isLoad: true, inData);
    }

    private void GoBackTo(UIScreen screen, Dictionary<string, object>? inData, bool isForced)
    {
        // The screen must be on the stack, or the loop would empty it and the index would throw.
        for (; screenHolder[^1] != screen; screenHolder.RemoveAt(screenHolder.Count - 1))
            screenHolder[^1].OnExit(isUnload: true);
        if (isForced)
            screen.OnExit(isUnload: true);
        screen.OnEnter(screen.myBranch, isForced, inData);
    }
}
