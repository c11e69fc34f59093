/*
 * Lets the player set up a practice session and carries the choices into the match data, the
 * stored preferences and the batsman on view. Show lights the toggles from what was stored and
 * then runs TakeChoices once; later each toggle that is switched on runs it again. OnContinue
 * closes the set-up and brings the HUD, while OnSelectHome shows the loading panel and leaves for
 * the home scene.
 */
using Framework.Tweens;
using Framework.Ui;
using Game.App.Screens;
using Game.Engine;
using Game.Hud;
using Game.Match;
using Game.Modes;
using Game.Services;

namespace Game.MatchScreens;

/// <summary>Before practice: the player's hand, who bowls, and how the bat is steered. The choices are kept.</summary>
public sealed class UIPracticeModeConfiguration : UiOverlayScreen
{
    private const string HandKey = "KEY_SELECTED_BATTING_HAND";
    private const string BowlerKey = "KEY_SELECTED_BOWLING_TYPE";
    private const float LeavesAfter = 1;

    /// <summary>
    /// The keys are the names of the toggle objects in the template. A toggle with another name is
    /// passed over by Light, and Chosen falls back to the earlier value.
    /// </summary>
    private static readonly Dictionary<string, Cricketer.HAND> Hands = new()
    {
        ["RHB"] = Cricketer.HAND.RIGHT,
        ["LHB"] = Cricketer.HAND.LEFT,
    };

    private static readonly Dictionary<string, Cricketer.BOWLING_TYPE> Bowlers = new()
    {
        ["FAST"] = Cricketer.BOWLING_TYPE.FAST,
        ["MEDIUM"] = Cricketer.BOWLING_TYPE.MEDIUM,
        ["LEGSPIN"] = Cricketer.BOWLING_TYPE.LEG_SPIN,
        ["OFFSPIN"] = Cricketer.BOWLING_TYPE.OFF_SPIN,
    };

    public ToggleGroup _BatsmanGroup = null!;
    public ToggleGroup _BowlerGroup = null!;
    public Panel _MainPanel = null!;
    public Panel _LoadingPanel = null!;
    public Widget _Spinner = null!;
    public Label _ControlHint = null!;

    /// <summary>One for each way to steer, in the order of their numbers.</summary>
    public Toggle[] _ControlButtons = [];

    protected override int Id => UiScreenID.SCREEN_PRACTICE_CONFIGURE;

    private PracticeModeMatchData MatchData => (PracticeModeMatchData)ProfileManager.Instance.mCurrPlayingMatchData!;

    private GamePlayPracticeMode Practice => (GamePlayPracticeMode)_RefGamePlayAdapter!;

    public override void Show()
    {
        base.Show();
        SetLoadingStatus(false);
        // With nothing stored, the defaults are the right hand and, below, the medium bowler.
        Light(_BatsmanGroup, Hands, (Cricketer.HAND)PlayerPrefsPlus.GetInt(HandKey, (int)Cricketer.HAND.RIGHT));
        Light(_BowlerGroup, Bowlers, (Cricketer.BOWLING_TYPE)PlayerPrefsPlus.GetInt(BowlerKey, (int)Cricketer.BOWLING_TYPE.MEDIUM));
        OnControlSelected(ProfileManager.Instance.GetInputType());
        // Light sets the toggles without telling anyone, so the match data and the batsman get the
        // restored choices only through this call.
        TakeChoices(switchedOn: true);
        AnalyticsEvent.FBScreenEvents("Practice_HomeScreen", "PRACTICEMODE");
    }

    public void OnSelectRHB(bool on) => TakeChoices(on);

    public void OnSelectLHB(bool on) => TakeChoices(on);

    public void OnToggleFastBowler(bool on) => TakeChoices(on);

    public void OnToggleMediumBowler(bool on) => TakeChoices(on);

    public void OnToggleLegspinBowler(bool on) => TakeChoices(on);

    public void OnToggleOffspinBowler(bool on) => TakeChoices(on);

    public void OnControlSelected(int inputType)
    {
        // Exactly the button whose index equals the input type is lit; a number outside the array
        // lights none of them.
        for (var index = 0; index < _ControlButtons.Length; index++)
            _ControlButtons[index].SetWithoutTelling(index == inputType);
        _ControlHint.Term = BattingHints.HowToHit((BallPathController.UserInputControlType)inputType);
        ProfileManager.Instance.SetInputType(inputType);
    }

    public void OnContinue()
    {
        // The set-up is closed before the event is sent and the HUD asked for. With UIGamePM as
        // parent, showing the HUD also hides the overlay that was open.
        Practice.OnConfigurationScreenClose();
        AnalyticsEvent.PracticeMatchStartEvent(MatchData._SelectedBattingHand.ToString(), MatchData._SelectedBowlingType.ToString(), MatchData._SelectedRegion);
        mParent!.ShowChildScreen(UiScreenID.SCREEN_PRACTICE_HUD);
    }

    public void ShowBattingPresetsPopup() => mUIManager!.ShowPopup("BattingShotsPresetSelectionPopup", null);

    public void OnSelectHome() => StartTask(GoHome());

    public override void OnBack()
    {
        // The main panel and the loading panel are never shown together, so this tells whether the
        // player is choosing or already leaving.
        if (_MainPanel.IsActive)
            Notices.RefuseBackKey("KEY_BACK_KEY_IN_NETS");
        else
            Notices.RefuseBackKeyWhileWaiting();
    }

    private static void Light<T>(ToggleGroup group, Dictionary<string, T> names, T chosen)
    {
        foreach (var toggle in group.Object.GetComponentsInChildren<Toggle>())
            if (names.TryGetValue(toggle.Object.Name, out var value))
                toggle.SetWithoutTelling(Equals(value, chosen));
    }

    /// <summary>
    /// Without a lit toggle, or with one whose name is unknown, the value from before is kept.
    /// </summary>
    private static T Chosen<T>(ToggleGroup group, Dictionary<string, T> names, T before) =>
        group.On is { } on && names.TryGetValue(on.Object.Name, out var chosen) ? chosen : before;

    /// <summary>Takes over which hand and bowler are lit. The batsman behind the screen changes hands at once.</summary>
    private void TakeChoices(bool switchedOn)
    {
        // A change of choice can report twice, once for the toggle that goes off and once for the
        // one that goes on. Going from RHB to LHB, only the call with true is acted on.
        if (!switchedOn)
            return;
        // Both groups are read at each change, whichever toggle was pressed, so the handlers need
        // not say which choice they stand for.
        MatchData._SelectedBattingHand = Chosen(_BatsmanGroup, Hands, MatchData._SelectedBattingHand);
        MatchData._SelectedBowlingType = Chosen(_BowlerGroup, Bowlers, MatchData._SelectedBowlingType);
        PlayerPrefsPlus.SetInt(HandKey, (int)MatchData._SelectedBattingHand);
        PlayerPrefsPlus.SetInt(BowlerKey, (int)MatchData._SelectedBowlingType);
        // Comes last, when the match data already holds the new hand.
        Practice.ShowBatsman();
    }

    private IEnumerator<Wait> GoHome()
    {
        SetLoadingStatus(true);
        // Waits on the screen's clock for as long as the spinner takes to turn once, then changes
        // the scene.
        yield return Wait.Seconds(LeavesAfter, Clocks.Screen);
        MainContoller.pInstance.SwitchScene(SceneNames.Home);
    }

    private void SetLoadingStatus(bool on)
    {
        // Exactly one of the two panels is active after each call; the spinner is started only
        // with the loading panel.
        _MainPanel.Object.IsActive = !on;
        _LoadingPanel.Object.IsActive = on;
        if (on)
            LoadingAnimation();
    }

    /// <summary>
    /// The angle runs from 0 to -360 in LeavesAfter seconds: a quarter of the way through it stands
    /// at -90. Linear easing keeps the turn even.
    /// </summary>
    private void LoadingAnimation() =>
        Tween.Start(_Spinner.Object, LeavesAfter, t => _Spinner.Angle = -360 * t, Clocks.Screen).Ease(Ease.Linear).Replacing("angle");
}
