/*
 * Fills the home screen of the season and leads on to matches, the team and the season's other
 * screens. Fill locks the buttons and asks Season.Visit for the board; the answer reaches Took,
 * which either offers a retry or passes season, league and rows to ShowLeague and unlocks the
 * buttons. Only then come the news of an ended round and, after it, the welcome. While the screen
 * is enabled, the start of an advancement runs Fill again, provided the screen is ready.
 */
using Framework.Ui;
using Game.App.Screens;
using Game.Backend;
using Game.Services;

namespace Game.Pvp;

/// <summary>The home of the season: his league and its board, the time left in the round, the best of all, and the way to the next match.</summary>
public sealed class UiPvpMainScreen : PvpScreen
{
    public Label _ScreenTitle = null!;
    public Countdown _SeasonEnds = null!;
    public Picture _LeagueLogo = null!;
    public Label _LeagueTitle = null!;
    public Label _LeagueGround = null!;
    public Countdown _PromotionIn = null!;
    public Label _Rank = null!;
    public Label _Points = null!;
    public Label _WinStreak = null!;
    public Choices _Pages = null!;
    public SeasonBoard _Board = null!;
    public RulesPanel _LeagueRules = null!;
    public UiPvpPromotionReward _Rewards = null!;
    public UiPvpLeagueProgression _Leagues = null!;
    public HallOfFameTiles _HallOfFame = null!;
    public Button _Play = null!;

    /// <summary>All others that lead on from here.</summary>
    public Button[] _NeedBoard = [];

    private const int BoardPage = 0;
    private const int RulesPage = 1;

    // A round has ended: he hears at once what it has brought him.
    private Action Reload => field ??= () =>
    {
        if (IsReady)
            Fill();
    };

    protected override int Id => UiScreenID.SCREEN_PVP_MODE_MAIN_SCREEN;

    public override void OnBack()
    {
        // While a spotlight is shown the back key is refused, so he can't leave in the middle of
        // it.
        if (Spotlight.IsShown)
            Notices.RefuseBackKey();
        else
            mUiHome.OnClickPvpLobby();
    }

    /// <summary>To a match of the winning streak.</summary>
    public void BtnPvp() => Play("Super_Streak_PVP_Clicked", mUiHome.OnClickPvpEntry);

    /// <summary>To a match with a wager.</summary>
    public void BtnChampPvp() => Play("FTUE_CPVP_Clicked", mUiHome.OnClickPvpChampions);

    public void BtnEditTeam()
    {
        // From no entry in particular: he comes back here.
        ProfileManager.Instance.mCurrPVPGameMode = GamePVPMode.NONE;
        mUiHome.OnClickPvpCricketerSelection();
    }

    public void ChooseTeam() => mUiHome.OnClickPvpMode();

    public SeasonBoard TurnToBoard()
    {
        _Pages.Chosen = BoardPage;
        return _Board;
    }

    public void BtnSeasons() => mUiHome.OnClickPvpSeasons();

    public void BtnWhatIsLeague() => UiPvpFTUE.Open();

    public void BtnHOFInfo() => UiPvpHOF.Open();

    protected override void Fill()
    {
        _LoadingBar.IsActive = true;
        // Stays locked until Took succeeds. After a failure only the dialog leads on: its retry
        // runs Fill again.
        Allow(false);
        SeasonWelcome.ProvideRewardsData();
        Season.Visit(this, Took);
    }

    protected override void Enabled()
    {
        base.Enabled();
        // Reload is built once and kept, so Disabled removes the very delegate that was added
        // here. A new lambda at each access would never be found again.
        Season.AdvancementStarted.Add(Reload);
    }

    protected override void Disabled()
    {
        base.Disabled();
        Season.AdvancementStarted.Remove(Reload);
    }

    private void Took(ResponseTypeEnum outcome, List<GWPvpSeasonLB> rows)
    {
        _LoadingBar.IsActive = false;
        // Success alone isn't enough: without a playing season and a league there is nothing to
        // show, so that counts as a failure too.
        if (outcome != ResponseTypeEnum.eSuccess || Season is not { mPlayingSeason: { } season, League: { } league })
        {
            Dialogs.AskToRetry(Fill, mUiHome.OnClickHome);
            return;
        }
        _ScreenTitle.Text = season.mSeasonName;
        _SeasonEnds.Follow(() => season.TimeLeft);
        ShowLeague(season, league, rows);
        _HallOfFame.Show(isTopLeague: league.tier_id == season.mMaxTier);
        Allow(true);
        World.Current.Ui.SetFocus(_Play);
        // Without news the welcome starts at once; otherwise it waits until the popup is closed,
        // so the two don't overlap.
        UiPvpRewardPopup.TellThen(() => SeasonWelcome.Lead(this));
    }

    /// <summary>Until his board is there no button leads anywhere.</summary>
    private void Allow(bool isAllowed)
    {
        _Play.IsInteractable = isAllowed;
        Array.ForEach(_NeedBoard, button => button.IsInteractable = isAllowed);
    }

    private void ShowLeague(PvpSeasonData season, PvpSeasonDetailData league, List<GWPvpSeasonLB> rows)
    {
        // The count grows when a match begins, not when it ends, so a match that he left counts as
        // played.
        var hasPlayed = Record._CurrentMatchCount > 0;
        _LeagueLogo.Source = LeagueBadge.Of(league.tier_id);
        (_LeagueTitle.Text, _LeagueGround.Text) = (league.tier_name, league.division_name);
        FollowRound(_PromotionIn, season);
        // Comes before the rewards and the rank label, since both read _Board.Rank.
        _Board.Show(rows, league, season.IsLastRound);
        _LeagueRules.Show(I2Utility.Format("KEY_LEAGUE_RULE_TITLE", league.tier_name), LeagueRules.Of(league, season));
        // With null no row is marked as his own, even if the board gives him a rank.
        _Rewards.Init(league, hasPlayed ? _Board.Rank : null);
        _Leagues.SetData(Season.mSeasonDetailList, league.tier_id);
        _Rank.Text = _Board.Rank is { } rank ? $"{rank}" : "–";
        _Points.Text = Record._CurrentTrophy.InFigures();
        _WinStreak.Text = $"{Record.GetWinStreakModulus(isUi: false)}/{StaticGameData.mPVPWinstreakModulus}";
        // A newcomer learns the rules before he looks at the others.
        _Pages.SetWithoutTelling(hasPlayed ? BoardPage : RulesPage);
    }

    /// <summary>
    /// The step is reported only until the tutorial is over, and both report and navigation wait
    /// for WhenMatchesBegin to run them.
    /// </summary>
    private void Play(string step, Action go) => WhenMatchesBegin(() =>
    {
        if (!PvpTutorial.IsOver)
            AnalyticsEvent.PVP_FTUE_event(step);
        go();
    });
}
