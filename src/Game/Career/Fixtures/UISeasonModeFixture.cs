/*
 * Runs the season's fixture screen, from filling the timeline to paying for a match and leaving
 * for the next screen. Fill builds the season, run and lesson that all other methods use, then
 * starts Welcome, which hands out pending rewards before it shows the trophy or the lesson. The
 * play and change-of-team buttons go through the same steps: idle check, MayGoOn, cover for the
 * fee, then PayAndGo. Welcome and PayAndGo share the field busy, which keeps the player's orders
 * out while either is at work.
 */
using Framework.Ui;
using Game.Backend;
using Game.App.Screens;
using Game.Economy;
using Game.Home;
using Game.Match;
using Game.Presentation.Sound;
using Game.Services;

namespace Game.Career;

/// <summary>The fixtures of the current season. It starts the next match, and hands out what the last one has won.</summary>
public sealed class UISeasonModeFixture : ModeScreen
{
    /// <summary>For the fee to be seen leaving the top bar.</summary>
    private const float FeeSeconds = 0.7f;

    public Label _ScreenTitle = null!;
    public Countdown _TimeLeft = null!;
    public Choices _ItemGameDiff = null!;

    /// <summary>
    /// Fill sets season, run and lesson, so no method that reads them may be called before it.
    /// </summary>
    private SeasonModeData season = null!;
    private SeasonRun run = null!;
    private FixtureLesson lesson = null!;
    /// <summary>
    /// The task of Welcome or PayAndGo. Null before the first one, which counts as idle just like a
    /// finished task.
    /// </summary>
    private RunningTask? busy;

    public FixtureTimeline Timeline => GetComponent<FixtureTimeline>()!;

    /// <summary>No reward is being handed out and no fee taken: it takes the player's orders.</summary>
    public bool IsIdle => IsReady && busy is not { IsDone: false };

    protected override int Id => UiScreenID.SCREEN_SEASON_MODE_FIXTURE;

    private static ProfileManager Player => ProfileManager.Instance;

    private bool IsSeasonOpen => season.GetUserCurrentSeasonStatus() == SeasonModeData.UserSeasonStatus.ePlayingSeasonMode;

    private int ScreenBefore => season.IsTimeBase ? UiScreenID.SCREEN_SEASON_MODE_MAIN_SCREEN : UiScreenID.SCREEN_SEASON_MODE_ALL_SEASON;

    public override void OnBack()
    {
        if (!IsIdle)
            return;
        // During the lesson the back key is refused with a notice, where a busy screen ignores it
        // silently.
        if (lesson.IsRunning)
        {
            Notices.RefuseBackKey();
            return;
        }
        mUiHome.ShowChildScreen(ScreenBefore);
        AnalyticsEvent.FBScreenEvents("Game_HomeScreen", "HOMESCREEN");
    }

    /// <param name="index">Below 0 explains them.</param>
    public void BtnGameDifficulty(int index)
    {
        // A choice is stored even while the screen is busy; only the explanation waits until it is
        // idle.
        if (index >= 0)
            Player.SetGameDifficulty((GameDifficulty)index, GameMode.SEASON);
        else if (IsIdle)
            Dialogs.Tell("KEY_DIFFICULTY_POPUP_TITLE", new("KEY_DIFFICULTY_POPUP_BODY_SEASON", Timeline.Current?._Sides[1]._TeamName.Text ?? ""));
    }

    public void OnGoldPassClicked()
    {
        if (IsIdle)
            InGameStoreManager.pInstance.ShowGoldPassPopup(visit: GoldPassVisit.Fixtures);
    }

    public void OnClickPlayButton()
    {
        if (!IsIdle || !MayGoOn())
            return;
        // A match under way costs nothing more: the default cost has amount 0, which skips the
        // offer below and the wait in PayAndGo.
        var fee = run.IsUnderWay ? default : run.FeeOf(run.NextFixture);
        if (fee.Amount > 0 && !fee.IsCovered)
        {
            new PackOffer(mUiHome, run, Timeline.mCurrentFocusedIndex).ForMatch(fee);
            return;
        }
        busy = StartTask(PayAndGo(fee, () => run.StartMatch(fee), UiScreenID.SCREEN_SEASON_MODE_TARGET_SCREEN));
    }

    public void OnClickChangeTeam()
    {
        if (!IsIdle || !MayGoOn())
            return;
        // The fee is read once here, so the amount that the question shows is the one that
        // ChangeTeam goes on to charge.
        var fee = run.FeeToChangeTeam;
        PfChangeTeamConfirmationPopup question = null!;
        question = UiDialog.Open<PfChangeTeamConfirmationPopup>("PfChangeTeamConfirmationPopup", button =>
        {
            question.HideImmediately();
            if (button == UiDialog.BTN_OK)
                ChangeTeam(fee);
        }, aCanDissmissFromOutSide: true);
        // Product 0 goes with a free change.
        question.SetData(fee.Amount > 0 ? StaticGameData.Instance.GetStoreProductId(fee.Kind) : 0, fee.Amount);
    }

    protected override void Fill()
    {
        season = StaticGameData.Instance.GetSeasonModeData()!;
        (run, _ScreenTitle.Text) = (new(season), season.SeasonName);
        lesson = new(run);
        season.UpdateUserSeasonStatus();
        mUiHome._RefUiTopBar.EnablePlayoffMode(aIsActive: true, aIsSetting: false);
        AnalyticsEvent.FBScreenEvents("PlayOff_HomeScreen", "PLAYOFFMODE");
        Timeline.Build(season);
        InitFixtureScreen();
        // Only one task may hold busy. An older one left running would go on beside the new
        // Welcome and could still switch screens.
        busy?.Stop();
        busy = StartTask(Welcome());
    }

    protected override void Disabled()
    {
        base.Disabled();
        // Keeps a task that is still waiting from opening a screen after this one has been left.
        busy?.Stop();
    }

    private void InitFixtureScreen()
    {
        // Comes first, because the timeline and the difficulty toggles below are drawn from the
        // run as this leaves it.
        run.DropMatchThatNoLongerFits();
        Timeline.Show(run);
        _TimeLeft.Object.IsActive = season.IsTimeBase && IsSeasonOpen;
        // When it ends, the season's own timer goes on to the next.
        _TimeLeft.Follow(() => IsSeasonOpen ? season.pSeasonTimer.Left : TimeSpan.Zero, () => _TimeLeft.Object.IsActive = false);
        _ItemGameDiff.SetWithoutTelling((int)Player.GetGameDifficulty(GameMode.SEASON));
        // The difficulty can't be switched while a match is under way.
        foreach (var toggle in _ItemGameDiff.Toggles)
            toggle.IsInteractable = !run.IsUnderWay;
    }

    /// <summary>First what the last match has left, then the trophy or the lesson.</summary>
    private IEnumerator<Wait> Welcome()
    {
        // Holds back until the loading scene is gone and an earlier reward chain has ended, so
        // that two chains don't run at once.
        yield return Wait.For(static () => World.Current.Scenes.Find(SceneNames.Loading) == null && !SeasonRewardChain.IsRunning);
        new SeasonRewardChain(this, season, new(GoldPassVisit.FixtureReward, InitFixtureScreen)).Resume();
        yield return Wait.For(static () => !SeasonRewardChain.IsRunning);
        // A won season ends here with its trophy; the lesson is only for a run that still goes on.
        if (run.IsWon)
        {
            yield return Wait.For(StartTask(ShowCongratulationsPopup()));
            yield break;
        }
        lesson.BeginIfDue(Timeline.Current!);
    }

    private IEnumerator<Wait> ShowCongratulationsPopup()
    {
        if (mUiHome.ShowLevelUpPopup())
            yield return Wait.For(() => !mUiHome.pIsLevelUpInProgress);
        var asked = new AskedPopup<SeriesModeCongratulationsPopup>("PfUiSeriesModeCongratulationPopup");
        // The popup is filled before the run is reset, and the reset doesn't wait for the player's
        // answer.
        asked.Popup.SetData(season);
        var isFirstTrophy = run.ResetSeries();
        yield return asked.Answer();
        asked.Popup.HideImmediately();
        var list = (UiSeasonAllSeasonList)mUiHome.GetScren(UiScreenID.SCREEN_SEASON_MODE_ALL_SEASON);
        list.ComesFromTrophy = true;
        mUiHome.ShowChildScreen(ScreenBefore);
        if (!isFirstTrophy)
            yield break;
        list.PlaySeriesCompleteAnimation();
        SoundManager.Instance?.PlayUISound(SoundManager.UISOUND.SERIES_TOUR_FINISHED, false, 1);
    }

    /// <summary>The season still runs and the server can be reached; otherwise the player is told.</summary>
    private bool MayGoOn()
    {
        // The status is brought up to date first, since time may have run out while the screen
        // stood open.
        season.UpdateUserSeasonStatus();
        if (!IsSeasonOpen)
            Dialogs.Tell("KEY_SEASON_TIME_EXPIRE_TITLE", "KEY_SEASON_TIME_EXPIRE_DIS", OnBack);
        else if (!InternetReachabilityVerifier.IsVerified || Player.isGameOffline)
            Notices.NoInternet();
        else
            return true;
        return false;
    }

    private void ChangeTeam(Cost fee)
    {
        // Checked again although OnClickChangeTeam has done so: the season may have ended or the
        // connection gone while the question was open.
        if (!IsIdle || !MayGoOn())
            return;
        if (fee.Amount > 0 && !fee.IsCovered)
        {
            new PackOffer(mUiHome, run, Timeline.mCurrentFocusedIndex).ForChangeOfTeam(fee);
            return;
        }
        if (fee.Amount > 0)
            AnalyticsEvent.FBSpendIngameCurrencyEvent("playoff_change_team", season.SeasonId, fee.Amount);
        busy = StartTask(PayAndGo(fee, run.LeaveTeam, UiScreenID.SCREEN_SEASON_MODE_TEAM_SELECTION_SCREEN));
    }

    // What the fee buys is stored with it, so a game that is killed in the wait has lost nothing.
    private IEnumerator<Wait> PayAndGo(Cost fee, Action bought, int screen)
    {
        // The result of TryPay isn't read here. Both callers have already turned away a fee that
        // isn't covered, and a new caller must do the same.
        Player.Together(() =>
        {
            fee.TryPay();
            bought();
        });
        // With nothing to pay there is no animation and no wait, and the next screen opens at
        // once.
        if (fee.Amount > 0)
        {
            mUiHome._RefUiTopBar.AnimateCurrencyDeduction(fee.Kind, fee.Amount);
            yield return Wait.Seconds(FeeSeconds, Clocks.Screen);
        }
        mUiHome.ShowChildScreen(screen);
    }
}
