/*
 * Runs the end of a match in two steps. Show fills the screen with the result and the reward,
 * hides both buttons and starts a sync; OnSyncCompleted then reveals them, reports the reward and
 * schedules an interstitial. From there the player either continues home or watches a video, which
 * credits the bonus and then goes home as well. The two sealed classes at the end only fix IsWon,
 * which selects the screen id and the wording of the breakdown.
 */
using Framework.Tweens;
using Framework.Ui;
using Game.App.Screens;
using Game.Match;
using Game.MatchScreens;
using Game.Modes;
using Game.Presentation.Sound;
using Game.Services;
using static Game.Services.AdsManager;

namespace Game.Tournaments;

/// <summary>Closes a quick match or a tournament's match: shows what it has paid, announces a new rank and leads home.</summary>
public abstract class MatchResultScreen : UiOverlayScreen
{
    private const float SoundAfterSeconds = 1;
    private const float InterstitialAfterSeconds = 1.5f;

    public ResultStageView _Stage = null!;
    public Label _TextTitle = null!;
    public Label _TextInfo = null!;
    public RewardView _Rewards = null!;

    /// <summary>The player's side, then the other.</summary>
    public UITeamDataWidget[] _Sides = [];

    /// <summary>Theirs in the same order; empty for a side that never batted.</summary>
    public Label[] _Scores = [];
    public Button _BtnContinue = null!;
    public Button _RVDoubleRewadBtn = null!;
    public Panel _BonusXp = null!;
    public Label _TextXPDoubleReward = null!;
    public Label _TextTournamentDoubleReward = null!;

    /// <summary>
    /// Set by the first Show and not cleared here, so the sync, the report and the interstitial
    /// aren't started again when the screen is shown once more.
    /// </summary>
    private bool isShown;

    protected abstract bool IsWon { get; }

    protected override int Id => IsWon ? UiScreenID.SCREEN_QMT_MATCH_WIN : UiScreenID.SCREEN_QMT_MATCH_LOSE;

    /// <summary>The video that doubles the reward.</summary>
    protected virtual AdsPlacementName Doubler => IsOfTournament ? AdsPlacementName.TM_Reward_Double : AdsPlacementName.QM_Reward_Double;

    protected GamePlayQuickPlayMode Mode => (GamePlayQuickPlayMode)_RefGamePlayAdapter!;

    private static ProfileManager Player => ProfileManager.Instance;

    private static TwoInningsMatchData Played => (TwoInningsMatchData)Player.mCurrPlayingMatchData!;

    private static bool IsOfTournament => Player.mCurrGameMode == GameMode.TOURNAMENTS;

    /// <summary>
    /// The mode must have set its reward before this screen is shown; reading it earlier throws.
    /// </summary>
    private MatchReward Reward => Mode.Reward!.Value;

    public override void Show()
    {
        Hide();
        base.Show();
        // Hide and the base Show above run on each call; what follows runs once.
        if (isShown)
            return;
        isShown = true;
        ShowReward(Reward);
        SyncPoint.pInstance.ShowSyncPopup(OnSyncCompleted, aForceRetry: true);
    }

    public override void OnBack() => Notices.RefuseBackKey();

    public void OnContinue()
    {
        // Both buttons are blocked first, so a second press can't start another scene switch while
        // this one is under way.
        AcceptPresses(false);
        LoadHomeScene();
    }

    public void OnRVDoubleRewadBtnClicked()
    {
        AcceptPresses(false);
        AnalyticsEvent.ADClicksEvent($"{Doubler}");
        // The buttons stay blocked while the video runs. GiveAdsRewardToUser frees them if it
        // wasn't watched; otherwise they stay blocked until the scene changes.
        RewardedAd.Watch(this, Doubler, wasWatched => GiveAdsRewardToUser(wasWatched, $"{Doubler}"));
    }

    protected virtual void Report(Earnings earned)
    {
        // A quick match sends XP and tickets in one event. A tournament match sends two, one for
        // each, and an amount of 0 is sent too.
        if (!IsOfTournament)
        {
            AnalyticsEvent.QMEndRewardEvent(Played._MatchIndexInFixture, earned.Xp, earned.Tickets);
            return;
        }
        var (type, journey) = ModeFacts.Now.Tournament();
        foreach (var (name, amount) in new[] { ("Tournament_XP", earned.Xp), ("Tournament_Ticket", earned.Tickets) })
            AnalyticsEvent.QMTournamentSetRewardEvent(journey, "", $"{type}", Played._MatchIndexInFixture, name, name, amount);
    }

    private static void LoadHomeScene()
    {
        SoundManager.Instance?.StopAllAudio();
        AnalyticsEvent.PlayerRankUpEvent(false, "", 0);
        Player.SetMatchFinishedFlag();
        MainContoller.pInstance.SwitchScene(SceneNames.Home);
    }

    private string ScoreOf(TeamDataContainer team)
    {
        var isFirst = Played._matchInning == Inning.FIRST;
        if (isFirst && team != Mode.mBattingTeam)
            return "";
        var match = PlayedMatch.Of(Played, Mode.mScoreCard);
        var side = team == Mode.mBattingTeam ? match.BattedSecond : match.BattedFirst;
        return $"{side.Runs}/{side.Wickets} ({OverCount.Of(side.Balls)})";
    }

    private void ShowReward(MatchReward earned)
    {
        TeamDataContainer[] teams = [Played.GetUserTeamInfo()!, Played.GetOppoTeamInfo()!];
        foreach (var team in teams)
        {
            // The flag decides the slot, not the order of the array: the player's team goes to
            // index 0 in both lists, the other to 1.
            _Sides[team.mIsUserTeam ? 0 : 1].Show(team);
            _Scores[team.mIsUserTeam ? 0 : 1].Text = ScoreOf(team);
        }
        _Stage.Show(Mode.mGameResult, Played);
        // Only a tie replaces the title and the info here; a tournament has its own words for it.
        if (Mode.mGameResult == GameResult.TIE)
        {
            _TextTitle.Term = "KEY_EVENT_DRAW_TITLE";
            _TextInfo.Text = IsOfTournament ? CupWords.Tie(TournamentScheduler.Instance.data) : I2Utility.GetTermValue("KEY_TIE_INFO");
        }
        _Rewards.Show(earned, IsWon);
        // The panel depends on the bonus XP alone, so a bonus of tickets only leaves it hidden,
        // though both texts are filled.
        _BonusXp.Object.IsActive = earned.Bonus.Xp > 0;
        _TextXPDoubleReward.Text = earned.Bonus.Xp.InFigures();
        _TextTournamentDoubleReward.Text = earned.Bonus.Tickets.InFigures();
        // Hidden until the sync has answered, so the player can't leave or ask for the video
        // before then.
        _BtnContinue.Object.IsActive = _RVDoubleRewadBtn.Object.IsActive = false;
        // The result is handed over as an argument because the static lambda can't capture the
        // screen.
        Tween.Call(Object, SoundAfterSeconds, Mode.pResult, static result => SoundManager.Instance?.PlayResult(result), Clocks.Screen);
    }

    // What the server hasn't confirmed stays credited here and is sent again later, so the player goes on either way.
    private void OnSyncCompleted(bool isConfirmed)
    {
        _BtnContinue.Object.IsActive = true;
        // The video is offered only if there is something to double and an ad can be had.
        _RVDoubleRewadBtn.Object.IsActive = !Reward.IsForNothing && RewardedAd.CanBeOffered;
        // The total is only reported here. The one amount that this class credits itself is the
        // video's bonus.
        Report(Reward.Total);
        Tween.Call(Object, InterstitialAfterSeconds, AdsManager.Instance, static ads =>
        {
            // The ads manager may be null, and then both calls are skipped.
            ads?.IncreaseMatchPlayedCounter();
            ads?.ShowInterstitial(ShowInterstitialScript.AdPlacementNames.QM_MatchEnd);
        }, Clocks.Screen);
    }

    internal void GiveAdsRewardToUser(bool wasWatched, string placement)
    {
        if (!wasWatched)
        {
            AcceptPresses(true);
            return;
        }
        AnalyticsEvent.AdWatchedEvent(placement, gems: 0, coins: 0);
        var bonus = Reward.Bonus;
        // The answer is ignored, so the player goes home even if the server didn't confirm. The
        // bonus is reported separately from the total that was reported earlier, so a doubled
        // match yields two reports.
        bonus.Credit(_ =>
        {
            Report(bonus);
            OnContinue();
        });
    }

    private void AcceptPresses(bool accepts) => _BtnContinue.IsInteractable = _RVDoubleRewadBtn.IsInteractable = accepts;
}

/// <summary>
/// Selects the win screen id and, through RewardView, the win wording.
/// </summary>
public sealed class UiQMTModeWin : MatchResultScreen
{
    protected override bool IsWon => true;
}

/// <summary>Also after a tie and a forfeit.</summary>
public sealed class UiQMTModeLose : MatchResultScreen
{
    protected override bool IsWon => false;
}
