/*
 * Drives quick matches from the home screen through team choice, elevens, toss, play, result and
 * rank-up, using HomePlayer to press through screens and DictatedMatch to decide the balls.
 * Progress is read from the Profile singleton and from QuickMatchPrefs, which holds the waiting
 * match for each game mode. A restart is staged by building a second HomePlayer on the data folder
 * of the first, so what it finds must have been saved. Reaching the team selection instead of the
 * resume screen is the sign that no match is waiting.
 */
using Framework.Input;
using Framework.Stores;
using Game.App.Screens;
using Game.Data;
using Game.Data.Stores;
using Game.Home;
using Game.Match;
using Game.MatchScreens;
using Game.Services;
using Game.Tests.Modes;
using Game.Tournaments;

namespace Game.Tests.Tournaments;

/// <summary>From the home screen through a quick match and home again.</summary>
public class QuickMatchJourneyTests
{
    private static ProfileManager Profile => ProfileManager.Instance;

    /// <summary>
    /// The balance is the 2000 tickets of a new player plus the tickets shown: 2000 + 250 after a
    /// win, 2000 + 60 after a defeat. The last row is a tie at nought and pays the same as the
    /// defeat.
    /// </summary>
    [Theory]
    [InlineData("6", ".", "+100", "+250", 2250)]
    [InlineData(".", "6", "+45", "+60", 2060)]
    [InlineData(".", ".", "+45", "+60", 2060)]
    public void A_new_player_is_paid_for_his_first_match_and_reaches_rank_one(string own, string opponents, string xp, string tickets, int balance)
    {
        using var player = new HomePlayer();
        Assert.Equal(2000, Profile.GetTournamentTickets());
        player.EnterTo<UIQuickMatchTeamSelectionScreen>();
        player.EnterTo<UIPlayingXIManagementScreen>();
        var match = player.WalkOut();
        var prefs = QuickMatchPrefs.Load(GameMode.QUICK_MATCH)!;
        // Nothing was chosen on the way, so these are the defaults that the screens stored when
        // the match began.
        Assert.Equal((2, 5, 5, (int)GameDifficulty.MEDIUM), (prefs.UserTeamId, prefs.OpponentTeamId, prefs.Overs, prefs.GameDifficulty));

        // One call plays one innings. Both scripts go into each call, so the test need not know
        // who won the toss and bats.
        HomePlayer.PlayInnings(match, own, opponents);
        HomePlayer.PlayInnings(match, own, opponents);
        var result = player.AwaitResult(match);
        Assert.Equal((xp, tickets, "India"), (result._Rewards._TextXP.Text, result._Rewards._TextTickets.Text, result._Sides[0]._TeamName.Text));
        result.Show();
        player.Press(Key.Escape);

        var rankUp = player.EnterTo<QMTLevelUpPopup>();
        Assert.Equal(("1", "Three Nations Series"), (rankUp._TextLevelNo.Text, rankUp._TextTournamentMode.Text));
        // The popup exists before it is ready. Enter is pressed on only once syncing has ended and
        // the popup is the current screen.
        player.Until(() => !SyncPoint.pInstance.IsBusy() && UiScreenManager.pInstance!.pCurrentScreen == rankUp);
        player.EnterTo<UiHome>();
        Assert.Equal((balance, false), (Profile.GetTournamentTickets(), Profile.IsRankUpPending));
        Assert.Equal([TournamentType.TRI_SERIES], Profile.GetRecentlyUnlockedTournaments());
        // The finished match must be gone from the prefs by now, or the resume screen would come
        // up here instead.
        player.EnterTo<UIQuickMatchTeamSelectionScreen>();
    }

    [Fact]
    public void A_game_that_is_killed_right_after_the_winning_ball_has_paid_for_the_match_once()
    {
        var folder = Directory.CreateTempSubdirectory("ravlo-test-").FullName;
        // This player is left without a using on purpose of the scenario: a killed game gets no
        // orderly end, and the next world starts from what already lies in the folder.
        var killed = new HomePlayer(folder);
        killed.EnterTo<UIQuickMatchTeamSelectionScreen>();
        killed.EnterTo<UIPlayingXIManagementScreen>();
        var match = killed.WalkOut();
        HomePlayer.PlayInnings(match, "6", ".");
        HomePlayer.PlayInnings(match, "6", ".");
        // A single tick after the last ball is too short for the result screen to appear, so
        // payment cannot depend on that screen being shown.
        killed.World.Tick();
        Assert.Null(killed.Find<MatchResultScreen>());

        using (var again = new HomePlayer(Launch.Startup.CreateWorld(seed: 3, folder)))
        {
            Launch.GameScenes.Open("own-home");
            StaticGameData.Instance.OfPlayer.pIsDailyRewardShown = true;
            var rankUp = again.Await<QMTLevelUpPopup>();
            again.Until(() => !SyncPoint.pInstance.IsBusy() && UiScreenManager.pInstance!.pCurrentScreen == rankUp);
            again.Press(Key.Enter);
            again.Until(() => !rankUp.IsAlive);
            // 2250 is 2000 plus one win of 250; a second payment at the restart would give 2500.
            // The prefs are null because the match is over and must not be offered again.
            Assert.Equal((2250, null), (Profile.GetTournamentTickets(), QuickMatchPrefs.Load(GameMode.QUICK_MATCH)));
        }
        // Writes still under way would otherwise meet a folder that is being deleted.
        BackgroundWriter.Finish();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void The_bonus_is_paid_once_and_only_for_an_advert_seen_to_its_end()
    {
        using var player = new HomePlayer();
        player.EnterTo<UIQuickMatchTeamSelectionScreen>();
        player.EnterTo<UIPlayingXIManagementScreen>();
        var match = player.WalkOut();
        HomePlayer.PlayInnings(match, "6", ".");
        HomePlayer.PlayInnings(match, "6", ".");
        var result = player.AwaitResult(match);
        var bonus = result._RVDoubleRewadBtn;
        Assert.Equal((true, "250"), (bonus.IsActive, result._TextTournamentDoubleReward.Text));

        // The advert is closed at once here, so it earns nothing: the button becomes usable again
        // and the balance stays at 2250.
        result.OnRVDoubleRewadBtnClicked();
        player.Await<AdvertCard>().Close();
        player.Until(() => bonus.IsInteractable);
        Assert.Equal(2250, Profile.GetTournamentTickets());

        // This time the advert is left to run until the rank-up popup follows. The bonus of 250
        // makes 2500, and the button stays disabled so that it cannot be claimed again.
        result.OnRVDoubleRewadBtnClicked();
        player.Await<QMTLevelUpPopup>();
        Assert.Equal((2500, false), (Profile.GetTournamentTickets(), bonus.IsInteractable));
    }

    [Fact]
    public void A_match_left_in_its_second_innings_is_resumed_with_its_elevens_and_a_forfeit_ends_it()
    {
        string folder;
        (int Runs, int Target, string Batsmen, string Bowlers) left;
        using (var player = new HomePlayer())
        {
            folder = DataFolder.Root;
            player.EnterTo<UIQuickMatchTeamSelectionScreen>();
            var column = player.EnterTo<UIPlayingXIManagementScreen>()._xiPlayersView;
            // Two selections change the eleven from its default, so a resumed match that merely
            // rebuilt the default team would be noticed.
            column.OnSelectPlayer(1);
            column.OnSelectPlayer(9);
            var picked = Names(column.Eleven);
            var match = player.WalkOut();
            HomePlayer.PlayInnings(match, "4", "4");
            // Seven balls make 1 + 4 + 6 + 1 + 4 = 16 runs against the 120 that thirty fours bring
            // in five overs, so the chase is still open when the game is left.
            match.Enter("1 4 . 6 1 . 4");
            // The last ball must be finished before the state is read, or the two snapshots could
            // differ by its runs.
            match.Game.AwaitBall();
            left = StateOf(match);
            // The toss decides which side bats, so the picked eleven may be found on either side.
            Assert.Contains(picked, (string[])[left.Batsmen, left.Bowlers]);
        }

        using var again = new HomePlayer(folder);
        // An unfinished match has paid nothing yet.
        Assert.Equal(2000, Profile.GetTournamentTickets());
        again.EnterTo<UIQuickMatchResumeScreen>();
        var resumed = again.EnterMatch();
        Assert.Equal(left, StateOf(resumed));

        resumed.Game.Player.Destroy();
        resumed.Game.Match.TriggerScoreBoard(static () => { });
        again.Await<ScoreBoardScreen>().OnForfiet();
        again.Await<UiDialog>().ButtonClick(UiDialog.BTN_YES);
        again.World.Tick(60);
        var result = again.EnterTo<UiQMTModeLose>();
        again.Until(() => result._BtnContinue.IsActive);
        // Giving up in the second innings pays 40, less than the 60 of a defeat played to its end.
        Assert.Equal(2040, Profile.GetTournamentTickets());
        var rankUp = again.EnterTo<QMTLevelUpPopup>();
        again.Until(() => UiScreenManager.pInstance!.pCurrentScreen == rankUp);
        again.EnterTo<UiHome>();
        // After the forfeit a new match can be set up, so the abandoned one is no longer waiting.
        again.EnterTo<UIQuickMatchTeamSelectionScreen>();
    }

    [Fact]
    public void Who_leaves_over_the_toss_finds_it_as_it_fell_and_giving_up_at_once_pays_nothing()
    {
        string folder, fell;
        using (var player = new HomePlayer())
        {
            folder = DataFolder.Root;
            player.EnterTo<UIQuickMatchTeamSelectionScreen>();
            player.EnterTo<UIPlayingXIManagementScreen>();
            player.EnterTo<UIOpponentPlayingXIManagementScreen>();
            player.EnterTo<TossScreen>();
            fell = player.EnterTo<BatOrBowlScreen>()._textToss.Text;
        }

        using var again = new HomePlayer(folder);
        again.EnterTo<UIQuickMatchResumeScreen>();
        // The text is compared after the restart while pTossFace is still NONE, so it comes from
        // what was saved and not from a coin thrown in this session.
        Assert.Equal((fell, TossFace.NONE), (again.EnterTo<BatOrBowlScreen>()._textToss.Text, StaticGameData.Instance.pTossFace));
        var match = new DictatedMatch(new ModelMatch(again.World));
        match.Game.AwaitBall();
        match.Game.Player.Destroy();
        match.Game.Match.TriggerScoreBoard(static () => { });
        again.Await<ScoreBoardScreen>().OnForfiet();
        again.Await<UiDialog>().ButtonClick(UiDialog.BTN_YES);
        again.World.Tick(60);
        var result = again.EnterTo<UiQMTModeLose>();
        again.Until(() => result._BtnContinue.IsActive);
        // Given up in the first innings, the match brings neither XP nor tickets, and with nothing
        // earned the button for doubling is hidden.
        Assert.Equal((0, 2000, false), (Profile.GetTournamentXp(), Profile.GetTournamentTickets(), result._RVDoubleRewadBtn.IsActive));
    }

    [Theory]
    [InlineData(UiDialog.BTN_YES)]
    [InlineData(UiDialog.BTN_NO)]
    [InlineData(UiDialog.BTN_BACK)]
    public void Only_a_yes_throws_the_waiting_match_away(int answer)
    {
        using var player = new HomePlayer();
        var waiting = new QuickMatchPrefs { UserTeamId = 9, OpponentTeamId = 16, Overs = 2, IsMatchActive = true };
        waiting.Save(GameMode.QUICK_MATCH);
        // The same match is also stored under a second mode. It must outlive even a yes, since
        // throwing away concerns the quick match alone.
        waiting.Save(GameMode.LIVETOURNAMENT_EVENT);
        player.EnterTo<UIQuickMatchResumeScreen>().OnButtonClick(ResumeScreen.Button_Tag.NewMatch);
        player.Await<UiDialog>().ButtonClick(answer);

        var isThrownAway = answer == UiDialog.BTN_YES;
        // Both halves must agree with the answer: the match is gone and the team selection opens
        // after a yes, and neither happens after a no or a back.
        Assert.Equal((isThrownAway, isThrownAway), (QuickMatchPrefs.Load(GameMode.QUICK_MATCH) == null, player.Find<UIQuickMatchTeamSelectionScreen>() != null));
        Assert.NotNull(QuickMatchPrefs.Load(GameMode.LIVETOURNAMENT_EVENT));
    }

    [Fact]
    public void A_team_does_not_play_itself_and_Escape_leads_back_step_by_step()
    {
        using var player = new HomePlayer();
        var sides = player.EnterTo<UIQuickMatchTeamSelectionScreen>();
        // Page 5 puts the same team on both sides. The refusal comes before anything is saved,
        // which the null prefs show.
        sides.m_TeamContents[1].ScrollView.JumpTo(5);
        Assert.Equal("The same team twice", player.EnterTo<UiDialog>()._TextTitle!.Text);
        Assert.Null(QuickMatchPrefs.Load(GameMode.QUICK_MATCH));
        player.Press(Key.Enter);

        sides.m_TeamContents[1].ScrollView.JumpTo(0);
        // Chosen is a position in the list of overs, not a number of overs: position 3 stands for
        // 20.
        sides._ItemOverSelection.Chosen = 3;
        player.EnterTo<UIPlayingXIManagementScreen>();
        Assert.Equal(20, QuickMatchPrefs.Load(GameMode.QUICK_MATCH)!.Overs);
        Assert.Equal("AFG XI", player.EnterTo<UIOpponentPlayingXIManagementScreen>()._ScreenTitle.Text);
        // The three presses leave the opponent's eleven, the own eleven and the team selection, in
        // that order, and end at home.
        for (var step = 0; step < 3; step++)
            player.Press(Key.Escape);
        // The flag works once: the next team selection starts at position 1 of the overs and
        // clears it.
        PlayerPrefsPlus.SetBool("KEY_QM_RAVLO_ADDED", true);
        Assert.Equal(1, player.EnterTo<UIQuickMatchTeamSelectionScreen>()._ItemOverSelection.Chosen);
        Assert.False(PlayerPrefsPlus.GetBool("KEY_QM_RAVLO_ADDED"));
    }

    [Fact]
    public void A_club_match_is_paid_once_and_not_begun_without_the_gems()
    {
        using var player = new HomePlayer();
        var price = Profile.GetCurrPremiumCurrencyCnt();
        // The price is set one gem above what the player owns, so the dialog has to name exactly 1
        // missing gem.
        RemoteConfigHandler.Values["KEY_DEDUCT_GEMS_COUNT_LEAGUE_IN_QM"] = $"{price + 1}";
        player.EnterTo<UIQuickMatchTeamSelectionScreen>()._Pools.Chosen = 1;
        Assert.Contains(" 1 ", player.EnterTo<UiDialog>()._TextBody!.Text);
        player.Press(Key.Enter);

        RemoteConfigHandler.Values["KEY_DEDUCT_GEMS_COUNT_LEAGUE_IN_QM"] = $"{price}";
        PlayerPrefsPlus.SetBool("KEY_FTUE_QMTM_PLAYER_CHANGE", true);
        player.EnterTo<UIPlayingXIManagementScreen>();
        player.Press(Key.Escape);
        player.Until(() => player.Find<UIAddRavloPopUp>() == null);
        var last = player.EnterTo<UIOpponentPlayingXIManagementScreen>();
        // At the lowered price the club choice was affordable. Spending a gem afterwards shows
        // that the price is checked again at the last step, before the match becomes active.
        Profile.ConsumePremiumCurrency(1);
        player.EnterTo<UiDialog>();
        Assert.False(QuickMatchPrefs.Load(GameMode.QUICK_MATCH)!.IsMatchActive);
        player.Press(Key.Enter);

        // The player had price - 1 left and now has twice the price. Two clicks must take it once
        // and leave price; a second charge would leave 0.
        Profile.AddPremiumCurrency(price + 1);
        last.OnContinueBtnClick();
        last.OnContinueBtnClick();
        Assert.Equal((price, true), (Profile.GetCurrPremiumCurrencyCnt(), QuickMatchPrefs.Load(GameMode.QUICK_MATCH)!.IsMatchActive));
    }

    private static string Names(IEnumerable<Cricketer> eleven) => string.Join(", ", eleven.Select(static one => one._Name));

    /// <summary>
    /// Takes what a resumed match has to bring back: runs, target and both elevens. The names are
    /// joined in list order, so a changed order counts as a difference too.
    /// </summary>
    private static (int, int, string, string) StateOf(DictatedMatch match) => (
        match.Game.Score.mRun, match.Game.Match.pCurrMatchData._TargetScore,
        Names(match.Game.Match.pBattingTeam.GetCricketerList()), Names(match.Game.Match.pBowlingTeam.GetCricketerList()));
}
