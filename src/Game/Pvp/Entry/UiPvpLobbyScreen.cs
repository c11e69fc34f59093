/*
 * Shows what the next match costs and what the streak pays, and takes the entry before the search
 * for an opponent. Fill sets everything up, or goes back when season, league or team is missing;
 * ShowPrices runs again when a countdown or a video may have changed the price. The play button
 * leads through WhenMatchesBegin to Enter, where PvpEntry takes the tickets, and GoOn changes the
 * screen. A video goes from OnFreeTicketBtnClicked to Watched.
 */
using Framework.Ui;
using Game.App.Screens;
using Game.Home;
using Game.Services;

namespace Game.Pvp;

/// <summary>Before each match: what it costs, what the streak pays, and which boosters he has with him.</summary>
public sealed class UiPvpLobbyScreen : PvpScreen
{
    public Label _ScreenTitle = null!;
    public Countdown _Round = null!;
    public Label _StreakTitle = null!;
    public StreakStrip _Streak = null!;
    public Label _MatchInfo = null!;
    public Label _TeamInfo = null!;
    public Picture _TeamFlag = null!;
    public SceneObject _UpdateTeam = null!;
    public PriceButton _Play = null!;
    public Countdown _NextFree = null!;
    public Button _Video = null!;
    public Label _VideoText = null!;
    public Countdown _NextVideo = null!;

    /// <summary>
    /// Set once the entry is taken and cleared by Fill. In between, play can't be pressed again and
    /// back doesn't leave.
    /// </summary>
    private bool isPaying;

    protected override int Id => UiScreenID.SCREEN_PVP_LOBBY;

    public override void OnBack()
    {
        if (Spotlight.IsShown)
            Notices.RefuseBackKey();
        else if (!isPaying)
            mUiHome.OnClickPvp();
    }

    public void OnEditTeamBtnClicked() => mUiHome.OnClickPvpCricketerSelection();

    /// <summary>On to the opponent, as soon as round, server, team and tickets are ready for it.</summary>
    public void OnMatchMaingBtnClicked()
    {
        if (!isPaying && IsReady)
            WhenMatchesBegin(Enter);
    }

    public void OnFreeTicketBtnClicked()
    {
        AnalyticsEvent.ADClicksEvent("League_Ticket");
        // Keeps a second press from asking for another video. ShowPrices, which Watched calls,
        // decides anew whether it can be pressed.
        _Video.IsInteractable = false;
        RewardedAd.Watch(this, AdsManager.AdsPlacementName.Free_PvP_Ticket, Watched);
    }

    protected override void Fill()
    {
        (isPaying, ProfileManager.Instance.mCurrPVPGameMode) = (false, GamePVPMode.NORMAL_PVP);
        if (Season.mPlayingSeason is not { } season || Season.League is not { } league || !PvpSquad.IsTeamChosen)
        {
            mUiHome.OnClickPvp();
            return;
        }
        _ScreenTitle.Text = league.tier_name;
        FollowRound(_Round, season);
        _MatchInfo.Text = I2Utility.Format(league.mMatchOver == 1 ? "KEY_PVP_MATCH_INFO_ONE" : "KEY_PVP_MATCH_INFO", league.mMatchOver, league.booster_par_match);
        _TeamFlag.Source = "pictures/teams/" + PvpSquad.Team!._FlagId;
        _TeamInfo.Text = $"{PvpSquad.Team._DisplayName}  ·  {I2Utility.GetTermValue("KEY_TEAM_STRENGTH")} {PvpTeam.Rating.InFigures()}";
        _UpdateTeam.IsActive = !PvpTeam.IsReady;
        ShowStreak();
        ShowPrices();
        // Without a complete team the press would end in a dialog, so the lesson waits until the
        // team is ready.
        if (PvpTutorial.IsMatchDue && PvpTeam.IsReady)
            Spotlight.Show(_Play.Button, "");
    }

    private void ShowStreak()
    {
        var (slot, reached) = (Record.GetWinStreakSlot(), Record.GetWinStreakModulus(false));
        // Fresh is a win whose step hasn't been shown here yet. At 0 there is no step to grow, and
        // the strip would be asked for -1.
        var isFresh = reached > 0 && PlayerPrefsPlus.GetBool(PvpMatchResult.FreshStreakKey);
        _StreakTitle.Text = I2Utility.Format("KEY_PVP_WINSTREAK_TITLE", slot);
        // With 3 reached and the last win fresh, the strip starts at 2 and then grows to 3.
        _Streak.Show(PvpSeasonData.GetPvPTierWinstreakData(Record._CurrentLeague, slot), isFresh ? reached - 1 : reached);
        if (!isFresh)
            return;
        _Streak.Grow(reached);
        // Without the key the step doesn't grow a second time; the next Fill shows it as already
        // reached.
        PlayerPrefsPlus.DeleteKey(PvpMatchResult.FreshStreakKey);
    }

    private void ShowPrices()
    {
        var fee = PvpEntry.Fee;
        // A paid entry and a free one both cost 0; only the words on the button differ.
        if (fee.Amount == 0)
            _Play.Show(null, I2Utility.GetTermValue(PvpEntry.IsPaid ? "KEY_PVP_ENTRY_PAID" : "KEY_FREE_ENTRY"));
        else
            _Play.Show(fee.Icon, fee.Amount);
        // Shown only while there is a fee. When the wait is over, ShowPrices finds a fee of 0 and
        // turns the button to free entry.
        Follow(_NextFree, fee.Amount > 0, static () => PvpEntry.UntilFree);
        var canWatch = RewardedAd.CanBeOffered && PvpEntry.UntilVideo == TimeSpan.Zero;
        // Stays visible through the wait for the next video, but can be pressed only when that is
        // over.
        _Video.Object.IsActive = RewardedAd.CanBeOffered;
        _Video.IsInteractable = canWatch;
        _VideoText.Text = I2Utility.Format("KEY_PVP_FREE_TICKET", PvpEntry.TicketsForVideo);
        Follow(_NextVideo, !canWatch && RewardedAd.CanBeOffered, static () => PvpEntry.UntilVideo);

        // A hidden countdown is stopped as well, so that one started earlier doesn't go on unseen
        // and call ShowPrices.
        void Follow(Countdown countdown, bool isShown, Func<TimeSpan> left)
        {
            countdown.Object.IsActive = isShown;
            if (isShown)
                countdown.Follow(left, ShowPrices);
            else
                countdown.Stop();
        }
    }

    private void Enter()
    {
        // Comes before paying, so that no tickets go for a team that can't play yet.
        if (!PvpTeam.IsReady)
        {
            Dialogs.Tell("KEY_NO_ALL_PLAYER_SELECTED_TITLE", "KEY_NO_ALL_PLAYER_SELECTED", OnEditTeamBtnClicked, "KEY_EDIT_TEAM");
            return;
        }
        // Null means too few tickets. A free or already paid entry gives 0, which is a success and
        // goes on below.
        if (PvpEntry.Pay() is not { } paid)
        {
            UiTopBar.ShowPvpStorePopUp(StoreCategory.LeagueTickets);
            return;
        }
        isPaying = true;
        if (paid > 0)
        {
            PvpReports.TicketsSpent(Season.mPlayingSeason!, paid);
            mUiHome._RefUiTopBar.AnimateCurrencyDeduction(RewardTypeEnum.eLeagueTicket, paid);
        }
        // Pauses only when there is a deduction to watch.
        StartTask(GoOn(paid > 0 ? SecondsOfPaying : 0));
    }

    private IEnumerator<Wait> GoOn(float seconds)
    {
        yield return Wait.Seconds(seconds, Clocks.Screen);
        mUiHome.OnClickPvpMatchMaking();
    }

    private void Watched(bool wasWatched)
    {
        if (wasWatched)
        {
            // Has to come before ShowPrices, which reads the wait that this starts anew.
            PvpEntry.GiveTickets();
            // The season may have ended during the video.
            if (Season.mPlayingSeason is { } season)
                PvpReports.TicketsWatched(season, PvpEntry.TicketsForVideo);
            RewardFlight.Play([RewardFlight.Of(RewardTypeEnum.eLeagueTicket, _Video.Object, PvpEntry.TicketsForVideo)]);
        }
        // Needed also when the video wasn't watched to its end, because the button was switched
        // off when it was asked for.
        ShowPrices();
    }
}
