/*
 * Decides whether a pause may begin, stops the engine, shows the popup and acts on the number that
 * the popup reports. Open and OpenSettings lead in, Resume leads out, and ResultPausePopup stands
 * between them, handing exits to LeavingTheMatch and simulated overs to AutoPlay. Statistics are a
 * detour: the popup is hidden and a card is shown while the engine stays paused. Listen and
 * StopListening belong together, as they hook into the loss of focus and the closing of adverts.
 * Tick must keep running, because only there is the end of the settings popup noticed.
 */
using Game.App.Screens;
using Game.Engine;
using Game.Match;
using Game.Modes;
using Game.Presentation.Sound;
using Game.Services;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Hud;

/// <summary>A pause stops the match clock, and with it everything on the field, and opens the popup of the mode.</summary>
internal sealed class PauseMenu(MatchHud hud)
{
    private readonly LeavingTheMatch leaving = new(hud);

    private UiDialog? mRefPausePopup;
    private UiDialog? mRefSettingPopup;
    /// <summary>
    /// Tells a pause that the player tapped for from one that came about otherwise; a closing
    /// advert may only end the latter.
    /// </summary>
    private bool mIsButtonPressed;

    /// <summary>The button whose card he looks at: the keys are there again when he comes back from it.</summary>
    private int? buttonOfCard;

    public AutoPlay AutoPlay { get; } = new(hud);

    /// <summary>
    /// Null once the popup is gone, and also when the mode's dialog isn't a PausePopup, so callers
    /// have to allow for null.
    /// </summary>
    public PausePopup? Popup => mRefPausePopup is PausePopup { IsAlive: true } popup ? popup : null;

    private static UiScreenManager Screens => UiScreenManager.pInstance!;

    private CoreEngineInterfaceScript Engine => hud.Engine;

    /// <summary>
    /// The button is only active where the mode can pause, so its state already answers for the
    /// mode.
    /// </summary>
    private bool MayPause => hud._PauseButtons._ButtonPause.IsActive && IsLive;

    /// <summary>The player watches the match itself, and not a replay, a scene, an umpire's screen or a popup.</summary>
    private bool IsLive => !hud.IsCovered && !Engine.isPaused && !Engine.thirdUmpireOn && !Engine.isReplayOn
        && !Engine._TimeLineManager._IsInGameCinematic && !Screens.GetDialog()
        && !hud.TeachesBowling && (!hud.HoldsBall || hud.BattingLesson.LightsPause) && Engine.currGameState != CEI_GAMESTATE.THIRD_UMPIRE_STATE;

    public void Listen()
    {
        InterruptHandler.OnApplicationPauseEvent.Add(OnFocusLost);
        AdsManager._OnInterstitialClosed.Add(OnInterstitialClosed);
    }

    public void StopListening()
    {
        InterruptHandler.OnApplicationPauseEvent.Remove(OnFocusLost);
        AdsManager._OnInterstitialClosed.Remove(OnInterstitialClosed);
        AutoPlay.Abandon();
    }

    public void Open(bool isButtonTapped)
    {
        // A popup that is on its way out doesn't count as open, so a new pause can begin while the
        // old one closes.
        if (!hud.Mode.CanPause || mRefPausePopup is { IsAlive: true, IsClosing: false } || hud.TeachesBowling)
            return;
        mIsButtonPressed = isButtonTapped;
        // A notice that one can't pause here would contradict the popup, so it is taken back.
        ShowToast.Instance.Withdraw(I2Utility.GetTermValue(HudMode.CannotPauseHere));
        Stop();
        mRefPausePopup = Screens.ShowPopup(hud.Mode.PausePopup, ResultPausePopup, aCanDissmissFromOutSide: true);
        if (Popup is { } popup)
        {
            popup.SetInfo(hud);
            if (buttonOfCard is { } place)
                popup.GiveKeysTo(place);
            // The place serves once. Left standing, it would move the keys in a later pause that
            // doesn't come from a card.
            buttonOfCard = null;
            hud.BattingLesson.GoOnIn(popup);
        }
        if (hud.Mode.Has(HudFeatures.Match))
            AnalyticsEvent.FBScreenEvents("GamePauseScreen", ScreenName(GameManager.pGameMode));
    }

    /// <summary>Volumes and picture. The match waits for as long as they are open.</summary>
    public void OpenSettings()
    {
        // A mode that can't pause gets the settings over the running match, unless something
        // covers the HUD.
        if (!hud.Mode.CanPause)
        {
            if (!hud.IsCovered)
                OpenSettingsBesideMatch();
            return;
        }
        if (!MayPause)
            return;
        Stop();
        // There is no result callback here; Tick sees that the popup has died and resumes the
        // match.
        mRefSettingPopup = Screens.ShowPopup("PfSettingPopup", null, aCanDissmissFromOutSide: true);
    }

    public void OnBack()
    {
        if (MayPause)
            Open(isButtonTapped: false);
        else
            Notices.RefuseBackKey(HudMode.CannotPauseHere);
    }

    /// <summary>
    /// Also called after the settings popup and after a confirmed exit, so there may be no pause
    /// popup to hide.
    /// </summary>
    public void Resume()
    {
        mRefPausePopup?.HideImmediately();
        AutoPlay.Abandon();
        hud._Batting.FollowScheme();
        Engine.CEI_setPauseStatus(false);
        SoundManager.Instance?.ResumeAllAudio();
    }

    // The settings may be closed in several ways, and after each of them the match goes on as he has set it.
    public void Tick()
    {
        // The pattern returns for null as well as for a popup that still lives. Only a reference
        // to a dead popup gets past it, and clearing that reference makes the rest run once for
        // each popup.
        if (mRefSettingPopup is not { IsAlive: false })
            return;
        mRefSettingPopup = null;
        // Where the mode can't pause, the clock was never stopped for the settings, so only the
        // batting controls are brought up to date.
        if (hud.Mode.CanPause)
            Resume();
        else
            hud._Batting.FollowScheme();
    }

    private static string ScreenName(GameMode mode) => mode switch
    {
        GameMode.SEASON => "SEASONMODE",
        GameMode.QUICK_MATCH => "QUICKMODE",
        GameMode.TOURNAMENTS => "TOURNAMENT",
        GameMode.LIVETOURNAMENT_EVENT => "LIVETOURNAMENT_EVENT",
        GameMode.LEGEND => "LEGENDRYMODE",
        GameMode.EVENT => "EVENTMODE",
        _ => "PRACTICEMODE",
    };

    // The next ball doesn't wait until somebody has sorted his shots.
    private void OpenSettingsBesideMatch()
    {
        mRefSettingPopup = Screens.ShowPopup("PfSettingPopup", null, aCanDissmissFromOutSide: true);
        mRefSettingPopup?.Object.GetComponentInChildren<PauseSettings>()?.goBattingSettings.IsActive = false;
    }

    // In the nets the evening goes on.
    private void Stop()
    {
        Engine.CEI_setPauseStatus(true);
        if (hud.Mode.Has(HudFeatures.Match))
            SoundManager.Instance?.PauseAllAudio();
    }

    /// <summary>
    /// The order of the checks matters. A pending batting lesson refuses the back key, then a paid
    /// auto-play swallows every choice, then the HUD may take the number for itself. Only what is
    /// left is translated by the mode into a PauseChoice.
    /// </summary>
    private void ResultPausePopup(int aResult)
    {
        if (aResult == UiDialog.BTN_BACK && hud.BattingLesson.IsPending)
        {
            Notices.RefuseBackKey();
            return;
        }
        if (AutoPlay.IsPaid || hud.OnPauseChoice(aResult))
            return;
        switch (hud.Mode.ChoiceOf(aResult))
        {
            case PauseChoice.Back or PauseChoice.Resume or PauseChoice.ResumeToo:
                Resume();
                break;
            case PauseChoice.Help:
                Screens.ShowPopup("PfHelpPopup", null, aCanDissmissFromOutSide: true);
                break;
            case PauseChoice.Forfeit:
                leaving.AskToForfeit();
                break;
            case PauseChoice.Exit:
                leaving.AskToExit();
                break;
            case PauseChoice.Restart:
                // The cast holds because PausePopup shows the restart button only in the LEGEND
                // mode. Resume is handed over and not called here, so the match stays paused
                // behind the offer.
                LegendaryRestart.Offer((GamePlayLegendaryMode)hud.GamePlay, Resume);
                break;
            case PauseChoice.AutoPlayPage:
                Popup?.ActivateSimulationPanel();
                break;
            case PauseChoice.SettingsPage:
                Popup?.ShowSettingsPanel();
                break;
            // Both lead to the same page; a popup without statistics opens its settings page
            // instead.
            case PauseChoice.LeaveSettings or PauseChoice.StatisticsPage:
                Popup?.ActivateStatsPanel();
                break;
            case >= PauseChoice.FirstAutoPlay and <= PauseChoice.LastAutoPlay:
                // The reported number itself is passed on, not the translated choice.
                AutoPlay.Choose(aResult);
                break;
            case var choice:
                ShowStatistics(choice);
                break;
        }
    }

    /// <summary>The match stays paused behind each of these, and the popup comes back after it.</summary>
    private void ShowStatistics(PauseChoice choice)
    {
        var match = hud.GamePlay;
        Action<Action>? show = choice switch
        {
            PauseChoice.ScoreBoard => _ => hud.Root.ShowChildScreen(hud.Mode.ScoreBoard),
            PauseChoice.WagonWheel => _ => hud.Root.ShowChildScreen(hud.Mode.WagonWheel),
            PauseChoice.HawkEye => hud.Path.TriggerHawkEye,
            PauseChoice.Partnerships => match.TriggerPartnerShipScreen,
            PauseChoice.Manhattan => match.TriggerManhattanScreen,
            PauseChoice.BattingCard => match.TriggerBattingScoreBoard,
            PauseChoice.BowlingCard => match.TriggerBowlingScoreCard,
            _ => null,
        };
        // A choice that means nothing here ends before the popup is hidden, so the player isn't
        // left in a paused match without a menu.
        if (show == null)
            return;
        // The place has to be read while the popup is still up and one of its buttons may hold the
        // focus.
        buttonOfCard = Popup?.PlaceOf(World.Current.Ui.Focused);
        mRefPausePopup!.HideImmediately();
        // The score board and the wagon wheel are shown as child screens and ignore this callback;
        // the other cards receive it as their way back.
        show(PauseOptionOverReceiver);
    }

    private void PauseOptionOverReceiver()
    {
        // The HUD becomes the child screen again first, and then the popup is opened over it.
        hud.Root.ShowChildScreen(hud.pID);
        Open(isButtonTapped: false);
    }

    /// <summary>
    /// Only the loss of focus counts, not its return. If the match is live but the pause button
    /// isn't active, the player gets a notice instead of a pause, and not even that while the ball
    /// is being tracked.
    /// </summary>
    private void OnFocusLost(bool isAway)
    {
        if (!hud.Mode.CanPause || !isAway || !IsLive || hud.WaitsForPlayer)
            return;
        if (MayPause)
            Open(isButtonTapped: false);
        else if (hud.Mode.Has(HudFeatures.Match) && !hud.Path.IsTracking)
            Notices.RefuseBackKey(HudMode.CannotPauseHere);
    }

    /// <summary>
    /// An advert can take the focus and so cause a pause that nobody asked for. That one ends with
    /// the advert, while a pause from the button stays.
    /// </summary>
    private void OnInterstitialClosed()
    {
        if (hud.Mode.Has(HudFeatures.ResumesAfterAdverts) && mRefPausePopup is { IsAlive: true } && !mIsButtonPressed)
            Resume();
    }
}
