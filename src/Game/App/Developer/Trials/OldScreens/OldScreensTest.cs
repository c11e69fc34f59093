/*
 * Builds four cards, each with its buttons and a screen component, under one ScreenController. A
 * press runs a static method of the screen, which goes through GoTo to the controller, and that
 * finds the target by name. Home leads to the confirmation popup, its Yes to the alert, and the
 * alert's Yes to the offline screen, which leads home again.
 */
using static Game.App.Developer.Trials.ScreenName;
using static Game.App.Developer.Trials.ScreenType;

namespace Game.App.Developer.Trials;

/// <summary>Four screens whose buttons lead to one another.</summary>
internal sealed class OldScreensTest : Trial
{
    protected override void Started()
    {
        // Has to come before the screens, since each looks the controller up to register as it is
        // created.
        Object.AddComponent<ScreenController>();
        Add<OldHomeScreen>(("Offline", OldHomeScreen.OnClickOfflineButton));
        Add<OldOfflineScreen>(("Home", OldOfflineScreen.OnClickHomeButton));
        Add<OldAlertScreen>(("Yes", OldAlertScreen.OnClickYesButton), ("No", OldAlertScreen.OnClickNoButton));
        Add<OldConfirmationScreen>(("Yes", OldConfirmationScreen.OnClickYesButton), ("No", OldConfirmationScreen.OnClickNoButton));
    }

    private void Add<T>(params (string Text, Action Press)[] buttons)
        where T : UIScreen, new()
    {
        var card = Panel.AddCard();
        Panel.AddLine(typeof(T).Name, card);
        foreach (var (text, press) in buttons)
            Panel.AddButton(text, press, card);
        // Creating the screen hides its card, but the home screen's is shown again at once,
        // because registering it begins a branch.
        card.AddComponent<T>();
    }
}

internal sealed class OldHomeScreen() : UIScreen(eHomeScreen, eCompletateUI)
{
    public static void OnClickOfflineButton() => GoTo(eConfirmationScreen);
}

internal sealed class OldOfflineScreen() : UIScreen(eOfflineScreen, eCompletateUI)
{
    public static void OnClickHomeButton() => GoTo(eHomeScreen);
}

internal sealed class OldAlertScreen() : UIScreen(eAlertScreen, ePopUp)
{
    public static void OnClickYesButton() => GoTo(eOfflineScreen);

    /// <summary>
    /// The confirmation popup still lies open under the alert, so this goes back to it.
    /// </summary>
    public static void OnClickNoButton() => GoTo(eConfirmationScreen);
}

internal sealed class OldConfirmationScreen() : UIScreen(eConfirmationScreen, ePopUp)
{
    public static void OnClickYesButton() => GoTo(eAlertScreen);

    public static void OnClickNoButton() => GoTo(eHomeScreen);
}
