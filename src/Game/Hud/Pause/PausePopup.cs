/*
 * Fits the pause popup to the match and switches between its pages. Created opens the first page,
 * then PauseMenu calls SetInfo to set buttons, scores and auto-play choices. A popup without a
 * simulation panel gets only the settings, forfeit and restart buttons set, so the team lines and
 * card buttons must be filled in wherever that panel is. The camera hidden in SetInfo is switched
 * on again in Destroyed.
 */
using Framework.Graphics;
using Framework.Ui;
using Game.App.Screens;
using Game.Match;
using static System.FormattableString;

namespace Game.Hud;

/// <summary>What the player sees in a pause. Its buttons report to the <see cref="PauseMenu"/>; of its pages one is open at a time.</summary>
public sealed class PausePopup : UiDialog
{
    public PauseSettings _SettingPanel = null!;
    public Button? _ForefitButton;
    public Button? _RestartButton;

    // Only a match of two innings has the rest.
    public Panel? _StatsPanel;
    public TeamLine? _BattingSide;
    public TeamLine? _BowlingSide;
    public Button? _ButtonWagonWheel;
    public Button? _ButtonHawkEye;
    public Button? _ButtonManhattan;
    public AutoPlayChoices? _SimulationPanel;

    /// <summary>The small picture of the running batsmen, which would lie in front of the popup.</summary>
    private Camera? hiddenCamera;

    public void ActivateStatsPanel() => Open(_StatsPanel ?? (Component)_SettingPanel);

    public void ActivateSimulationPanel() => Open(_SimulationPanel!);

    public void ShowSettingsPanel() => Open(_SettingPanel);

    /// <summary>Which of its buttons that is, also in the next pause.</summary>
    internal int PlaceOf(Control? button) => Array.IndexOf(mButtons, button);

    /// <summary>
    /// PlaceOf gives -1 for a control that isn't among the buttons. No element is found for it, and
    /// the focus is set to null.
    /// </summary>
    internal void GiveKeysTo(int place) => World.Current.Ui.SetFocus(mButtons.ElementAtOrDefault(place));

    internal void SetInfo(MatchHud hud)
    {
        var (match, mode) = (hud.GamePlay, hud.GamePlay.pGameMode);
        // The camera is remembered only if it was on, so closing the popup doesn't switch on one
        // that was off before.
        if (hud.Engine.coreCameraScriptRef.runCam is { Object.IsActive: true } camera)
            (hiddenCamera = camera).Object.IsActive = false;
        _SettingPanel.goBattingSettings.IsActive = hud.Mode.Has(HudFeatures.Presets);
        _ForefitButton?.Object.IsActive = !mode.IsQuickMatch();
        _RestartButton?.Object.IsActive = mode == GameMode.LEGEND;
        if (_SimulationPanel == null)
            return;
        var score = match.mScoreCard.mScore;
        _BattingSide!.Show(match.pBattingTeam, Invariant($"{score.mRun}/{score.mWicket}"));
        _BowlingSide!.Show(match.pBowlingTeam, OtherSidesScore(match));
        _ButtonWagonWheel!.Object.IsActive = hud.Root.HasScreen(hud.Mode.WagonWheel);
        _ButtonManhattan!.Object.IsActive = match.pCurrMatchData._gamePlayMode == GamePlayMode.BOTH;
        // Only for a player who fields, and only once the over has begun: at 0 balls or a full
        // multiple of BallsInOver the remainder is 0 and the button is hidden.
        _ButtonHawkEye!.Object.IsActive = !hud.UserBats && score.mBall % CurrentOver.BallsInOver != 0;

        // These need the ground to themselves.
        _ButtonHawkEye.IsInteractable = _ButtonWagonWheel.IsInteractable = !hud.IsBallUnderWay;
        _SimulationPanel.Offer(match, hud.IsBallUnderWay);
        if (hud.Root.pIsSimulationPanelVisible)
            ActivateSimulationPanel();
        // The request is used up here, so the next pause starts on its usual page.
        hud.Root.pIsSimulationPanelVisible = false;
    }

    protected override void Created()
    {
        base.Created();
        ActivateStatsPanel();
    }

    protected override void Destroyed()
    {
        // The camera may have gone with its scene before the popup does, hence the check.
        if (hiddenCamera is { IsAlive: true })
            hiddenCamera.Object.IsActive = true;
    }

    /// <summary>
    /// The arms are tried in order. With both innings played, the bowling side has no score in the
    /// first, and later its score is the first summary's text up to the bracket. Otherwise the runs
    /// are one less than the target: a target of 151 with 4 wickets gives "150/4". The last arm
    /// knows no wickets and gives the runs alone.
    /// </summary>
    private static string OtherSidesScore(GamePlayBase match) => match.pCurrMatchData switch
    {
        { _gamePlayMode: GamePlayMode.BOTH, _matchInning: Inning.FIRST } => I2Utility.GetTermValue("KEY_TO_BE_PLAYED"),
        { _gamePlayMode: GamePlayMode.BOTH } when match.mScoreCard.mMatchSummaryFirstInning is [var first, ..] => first.score.Split('(')[0].Trim(),
        TwoInningsMatchData { _gamePlayMode: not GamePlayMode.BOTH } data => Invariant($"{data._TargetScore - 1}/{data._AIWicket}"),
        var data => Invariant($"{data._TargetScore - 1}"),
    };

    private void Open(Component page)
    {
        // A popup may lack some of the pages, and those are passed over.
        foreach (var other in (Component?[])[_StatsPanel, _SimulationPanel, _SettingPanel])
            other?.Object.IsActive = other == page;
    }
}
