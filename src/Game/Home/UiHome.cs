/*
 * Greets the player, opens the game modes over the home screen and asks before quitting.
 * ShowChildScreen hides _Middle under a mode's screen, and OnClickHome undoes both. The mode kept
 * in ProfileManager is set on the way in and cleared on the way out. Greet runs as a task from
 * Started, since it has to wait before it may show a popup.
 */
using Framework;
using Game.App.Scenes;
using Game.App.Screens;
using Game.App.Texts;
using Game.Match;
using Game.Modes;
using Game.Tournaments;

namespace Game.Home;

/// <summary>The screen from which every part of the game is reached.</summary>
public sealed partial class UiHome : UiScreen
{
    private UiDialog? mQuitQuestion;

    public void OnClickQuickMatch()
    {
        ProfileManager.Instance.mCurrGameMode = GameMode.QUICK_MATCH;
        // The pattern fails both for null and for a stored match that is no longer active, so
        // either leads to team selection.
        var isUnderWay = QuickMatchPrefs.Load(GameMode.QUICK_MATCH) is { IsMatchActive: true };
        ShowChildScreen(isUnderWay ? UiScreenID.SCREEN_QUICKMATCH_RESUME : UiScreenID.SCREEN_QUICKMATCH_TEAMSELECTION_SCREEN);
    }

    /// <summary>Leaves the mode and its screens.</summary>
    public void OnClickHome()
    {
        ProfileManager.Instance.mCurrGameMode = GameMode.NONE;
        HideChildScreen();
        // HideChildScreen takes away only the child, so without this the home screen would stay
        // empty.
        _Middle.IsActive = true;
    }

    public void OnClickPracticeMode()
    {
        Nets.Choose();
        MainContoller.pInstance._ShowLoadingTips = true;
        MainContoller.pInstance.SwitchScene(SceneNames.Match);
    }

    public void OnSetting() => mUIManager?.ShowPopup("PfSettingPopup", null, aCanDissmissFromOutSide: true);

    public void AskToQuit()
    {
        // The field keeps its reference after a question has gone, so IsAlive decides whether one
        // is still open.
        if (mQuitQuestion is { IsAlive: true } || mUIManager is not { } manager)
            return;
        var question = mQuitQuestion = manager.ShowPopup("PfGenericPopup2Btn", Answered, aCanDissmissFromOutSide: true)!;
        question.SetTitleText("KEY_QUIT_TITLE", aLocalizeFlag: true);
        question.SetBodyText("KEY_QUIT_BODY", aLocalizeFlag: true);
        question.SetButtonText(0, I2Utility.GetTermValue("KEY_STAY"));
        question.SetButtonText(1, I2Utility.GetTermValue("KEY_QUIT"));
        question.SuggestButton(1);
    }

    public override void OnBack() => AskToQuit();

    protected override void Created()
    {
        base.Created();
        mID = UiScreenID.SCREEN_HOME;
        Preferences.Store.Set("KEY_IS_HOME_SCREEN_LOADED", 1);
    }

    protected override void Started()
    {
        base.Started();
        StartTask(Greet());
    }

    private static IEnumerator<Wait> Greet()
    {
        // A null or dead ProfileManager fails the pattern too, so the wait goes on; offline, the
        // full profile isn't waited for.
        yield return Wait.For(static () => ProfileManager.Instance is { IsAlive: true } and ({ mIsFullUserProfileInitialized: true } or { isGameOffline: true }));
        yield return Wait.For(static () => World.Current.Scenes.Find(SceneNames.Loading) == null);
        QMTModeRewardPopup.WelcomeThen(static () => QMTLevelUpPopup.AnnounceThen(static () => { }));
    }

    private void Answered(int button)
    {
        if (button == UiDialog.BTN_NO)
            World.Current.Quit();
        else if (button == UiDialog.BTN_YES)
            mQuitQuestion!.Hide();
    }
}
