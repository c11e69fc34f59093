/*
 * Plays tournaments from their tiles to their trophies and checks tickets, standings, resuming and
 * the way back through the screens. The helpers build on each other: WithRank prepares a player,
 * Tile finds a tournament from home, Enter starts it, WalkOut fixes the toss and begins a match,
 * and Play scripts both innings and presses on to the tournament menu. TournamentScheduler and
 * ProfileManager are singletons that follow the current HomePlayer, so a helper acts on whichever
 * tournament was entered last. Tile needs the home screen, and WalkOut needs a tournament that is
 * already entered.
 */
using Framework;
using Framework.Graphics;
using Framework.Input;
using Framework.Stores;
using Framework.Ui;
using Game.App.Scenes;
using Game.App.Screens;
using Game.Data;
using Game.Data.Stores;
using Game.Home;
using Game.Launch;
using Game.Match;
using Game.MatchScreens;
using Game.Services;
using Game.Tests.Modes;
using Game.Tournaments;
using static Game.Data.TournamentType;

namespace Game.Tests.Tournaments;

/// <summary>From the home screen into a tournament, through its matches and to its trophy.</summary>
public class TournamentJourneyTests
{
    private static ProfileManager Profile => ProfileManager.Instance;

    private static TournamentScheduler Scheduler => TournamentScheduler.Instance;

    [Fact]
    public void The_series_of_three_is_entered_won_and_paid_once()
    {
        string folder;
        int tickets;
        using (var player = WithRank(1))
        {
            folder = DataFolder.Root;
            tickets = Profile.GetTournamentTickets();
            var menu = Enter(player, TRI_SERIES, overs: 1, GameDifficulty.MEDIUM);
            // Entering costs 500 tickets at once. The first fixture is already decided because it
            // is not one of the player's own.
            Assert.Equal((tickets - 500, true), (Profile.GetTournamentTickets(), Scheduler.data.fixtures[0].IsDecided));

            // He makes 20 + 30 = 50 in five overs. The other side is all out for 30 after 20
            // balls, but counts with its full five overs: 50/5 - 30/5 = 4.00.
            menu = Play(player, TossDecision.BAT, Balls("4", 5) + Balls("6", 5) + Balls(".", 20), Balls("6", 5) + Balls(".", 5) + Balls("W", 10));
            Assert.Equal(("4.00", "2"), OwnRow(menu));
            // The others make 44 in five overs, and he reaches 45 with his 27th ball, in 4.5
            // overs: 45/4.5 - 44/5 = 1.20. The table adds the rates of the matches, 4.00 + 1.20 =
            // 5.20, instead of pooling runs and overs.
            menu = Play(player, TossDecision.BOWL, Balls("4", 11) + Balls(".", 19), Balls("4", 11) + Balls(".", 15) + "1");
            Assert.Equal(("5.20", "4"), OwnRow(menu));
            Assert.True(menu._UITournamentFixture._KnockOutPanel.IsActive);

            // The sum is fixed before the final is played: 250 for winning the match and 1000 for
            // winning the series.
            tickets = Profile.GetTournamentTickets() + 250 + 1000;
            // Clearing the key lets the popup that is shown once become due again, so its absence
            // beside the trophy below means something.
            PlayerPrefsPlus.DeleteKey("KEY_COMMENTARY_ONCE_POPUP_SHOWN");
            menu = Play(player, TossDecision.BOWL, Balls("W", 10), "1");
            Assert.Equal(("YOU HAVE WON THE TOURNAMENT", "+200", "+1,000"), (menu._Prize._TextInfo.Text, menu._Prize._Rewards._TextXP.Text, menu._Prize._Rewards._TextTickets.Text));
            Assert.Equal(tickets, Profile.GetTournamentTickets());

            // He may look at his trophy for as long as he likes: what else there is to say waits at home.
            player.World.Tick(300);
            // The rank-up stays pending and no dialog has covered the trophy.
            Assert.Equal((true, null), (Profile.IsRankUpPending, player.Find<UiDialog>()));
        }

        using var again = new HomePlayer(folder);
        Assert.DoesNotContain(TRI_SERIES, Profile.GetRecentlyUnlockedTournaments());
        // A finished series opens on its menu and not on the team selection, so the trophy can be
        // seen again after a restart. The unchanged tickets show that this pays no second prize.
        Tile(again, TRI_SERIES).Press();
        again.Await<UITournamentMainMenuScreen>();
        Assert.Equal(tickets, Profile.GetTournamentTickets());
        PressOnTo<UITournamentInternationalScreen>(again);
        // The way here was made by pressing Enter. With the focus on Back, one press too many does
        // not enter a tournament and spend tickets.
        Assert.Equal("Back", World.Current.Ui.Focused?.Object.Name);
        var tile = Tile(again, TRI_SERIES);
        Assert.Equal((true, "500"), (tile._EntryTicketPanel.IsActive, tile._TxtEntryTicket.Text));
        // Leaves 499 tickets, one fewer than the price of 500.
        Profile.ConsumeTournamentTickets(Profile.GetTournamentTickets() - 499);
        tile.Press();
        Assert.Equal("NOT ENOUGH TICKETS", again.Await<UiDialog>()._TextTitle!.Text);
    }

    [Fact]
    public void A_match_waits_with_its_own_settings_beside_another_tournament_and_a_forfeit_is_one_loss()
    {
        using var player = WithRank(3);
        Enter(player, CHAMPIONS_CUP, overs: 3, GameDifficulty.HARD);
        var match = WalkOut(player, TossDecision.BAT);
        // The three balls make 4 + 1 + 6 = 11 runs, the score looked for after the match is
        // resumed.
        match.Enter("4 1 6");
        match.Game.AwaitBall();
        match.Game.Player.Destroy();
        MainContoller.pInstance.SwitchScene(SceneNames.Home);
        Assert.Equal("CONTINUE", player.Await<UITournamentMainMenuScreen>()._PlayText.Text);
        // No camera of the match that was left may go on drawing behind the menu.
        Assert.Empty(World.Current.Drawn.Of<Camera>());

        // The second tournament is entered with other overs and another difficulty, so settings
        // kept in one common place would be overwritten before the first is resumed.
        Enter(player, TRI_SERIES, overs: 0, GameDifficulty.EASY);
        player.EnterTo<UIPlayingXIManagementScreen>();
        Tile(player, CHAMPIONS_CUP).Press();
        player.Await<UITournamentResumeScreen>();
        player.EnterTo<UITournamentMainMenuScreen>();
        var resumed = player.EnterMatch();
        // The 120 balls are the 20 overs of position 3. The profile must again hold the settings
        // of this cup, not those of the series entered in between.
        Assert.Equal(
            (11, 120, GameDifficulty.HARD, 3),
            (resumed.Game.Score.mRun, resumed.Game.Match.pCurrMatchData._BallsToPlay, Profile.GetGameDifficulty(GameMode.TOURNAMENTS), Profile.GetQMTGameOvers(GameMode.TOURNAMENTS)));

        resumed.Game.Player.Destroy();
        var tickets = Profile.GetTournamentTickets();
        player.World.Tick(60);
        player.Press(Key.Escape);
        player.Await<Game.Hud.PausePopup>().ButtonClick((int)Game.Hud.PauseChoice.ScoreBoard);
        player.Await<ScoreBoardScreen>().OnForfiet();
        player.Await<UiDialog>().ButtonClick(UiDialog.BTN_YES);
        var menu = PressOnTo<UITournamentMainMenuScreen>(player);
        // The first three figures are matches played, won and lost: the forfeit counts as one
        // match and one loss.
        Assert.Equal(["1", "0", "1", "0", "0"], menu.m_UserTeamStatistics._Figures[..5].Select(label => label.Text));
        // The rate stays at 0.00, so the 11 runs of the forfeited match are left out of the table,
        // and the button offers a new match instead of the old one.
        Assert.Equal(("PLAY", ("0.00", "0")), (menu._PlayText.Text, OwnRow(menu)));
        Assert.Equal(tickets, Profile.GetTournamentTickets());
        // The next match can still be played to its end, so the forfeit has not blocked the
        // tournament.
        Assert.NotNull(Play(player, TossDecision.BOWL, Balls("W", 10), "1"));
    }

    [Fact]
    public void A_locked_tournament_is_bought_and_then_entered_without_tickets()
    {
        using var player = WithRank(0);
        var tickets = Profile.GetTournamentTickets();
        var tile = Tile(player, WORLD_CUP);
        Assert.Equal((true, "RANK 6"), (tile.lockBtn.IsActive, tile._TxtUnlockAtLevel.Text));
        tile.Press();
        player.Await<TournamentPurchasePopup>().ButtonClick(UiDialog.BTN_OK);
        player.Await<TillSheet>().ButtonClick(UiDialog.BTN_OK);
        // The purchase completes over several frames: the tile has to turn to owned and the popup
        // has to go before the tile can be pressed again.
        player.Until(() => tile._Owned.IsActive && player.Find<TournamentPurchasePopup>() == null);
        player.World.Tick(300);
        Enter(player, WORLD_CUP, overs: 0, GameDifficulty.EASY);
        // Ownership replaces the entry fee, so tickets are untouched although the rank is still 0.
        Assert.Equal(tickets, Profile.GetTournamentTickets());
    }

    [Fact]
    public void The_same_team_twice_starts_no_series()
    {
        using var player = WithRank(1);
        Tile(player, TRI_SERIES).Press();
        var pickers = player.Await<UITournamentTeamSelectionScreen>().m_TeamContents;
        pickers[3].ScrollView.JumpTo(pickers[1].ScrollView.Page);
        Assert.Equal(("The same team twice", false), (player.EnterTo<UiDialog>()._TextTitle!.Text, Scheduler.HasTournamentStarted()));
    }

    [Fact]
    public void The_resume_screen_counts_groups_from_one_and_only_a_yes_with_the_tickets_starts_anew()
    {
        using var player = WithRank(3);
        Enter(player, CHAMPIONS_CUP, overs: 0, GameDifficulty.EASY);
        Tile(player, CHAMPIONS_CUP).Press();
        var resume = player.Await<UITournamentResumeScreen>();
        // GetGroupOfTeam counts from zero, while the screen shows the first group as 1.
        Assert.Equal($"{Scheduler.Tables.GetGroupOfTeam(Scheduler.data.userTeam) + 1}", resume._Record._Figures[5].Text);

        Ask();
        // Escape counts as a no: the resume screen stays and the tournament is kept.
        player.Press(Key.Escape);
        player.World.Tick(30);
        Assert.Same(resume, UiScreenManager.pInstance!.pCurrentScreen);

        // Entry had cost 1000 of the 2000 tickets. With 999 left the yes is refused, and the old
        // tournament must survive the refusal.
        Profile.ConsumeTournamentTickets(1);
        Ask().ButtonClick(UiDialog.BTN_YES);
        Assert.Equal(("NOT ENOUGH TICKETS", true), (player.Await<UiDialog>()._TextTitle!.Text, Scheduler.HasTournamentStarted()));
        player.Press(Key.Escape);

        Profile.AddTournamentTickets(1);
        Ask().ButtonClick(UiDialog.BTN_YES);
        player.Await<UITournamentTeamSelectionScreen>();
        // The yes discards the old tournament, but the fee is not taken yet: all 1000 tickets
        // remain while the teams are being chosen.
        Assert.Equal((false, 0, 1000), (Scheduler.HasTournamentStarted(), ActiveTournaments.All.Count, Profile.GetTournamentTickets()));

        UiDialog Ask()
        {
            resume.OnButtonClick(ResumeScreen.Button_Tag.NewMatch);
            return player.Await<UiDialog>();
        }
    }

    [Fact]
    public void In_the_super_series_his_record_has_the_points_and_the_place_of_its_table()
    {
        using var player = new HomePlayer(Startup.CreateWorld(seed: 3));
        // The cup is staged with five wins and one defeat, which brings the player into the super
        // series without playing six matches.
        GameScenes.Open(new StagedCup(WORLD_CUP, "WWWWWL"));
        var menu = player.Await<UITournamentMainMenuScreen>();
        player.Until(() => menu.IsReady);
        var table = Scheduler.Tables.GetSuperSeriesStandings();
        // FindIndex counts from zero, hence the + 1 in the expected place.
        var place = table.FindIndex(static row => row.Team == Scheduler.data.userTeam);
        Assert.Equal(["6", "5", "1", "0", $"{table[place].points}", "-", $"{place + 1}"], menu.m_UserTeamStatistics._Figures.Select(static figure => figure.Text));
        // Five wins at two points each would make 10. A different number in the table proves that
        // the record shows the points of the super series and not those of the whole cup.
        Assert.NotEqual(10, table[place].points);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Of_a_tied_semi_final_the_side_that_went_out_is_named(bool firstGoesOn)
    {
        using var player = WithRank(3);
        var menu = Enter(player, CHAMPIONS_CUP, overs: 0, GameDifficulty.EASY);
        // Each round closes the player's next match without playing it and lets the scheduler go
        // on, until no fixture is left for him.
        while (Scheduler.GetMatchDataToPlay() != null)
        {
            Scheduler.data.isMatchActive = true;
            Game.Modes.GamePlayQuickPlayMode.OnTournamentMatchClosed.Raise();
            Scheduler.StartTournament();
        }
        // The fixture before the last is rewritten as a tie. Winner then names no team, so the
        // beaten side can be told only from WinningSide; both directions are tried.
        var semi = Scheduler.data.fixtures[^2];
        (semi.Winner, semi.WinningSide) = (TournamentScheduler.MATCH_TIE, firstGoesOn ? semi.Team1 : semi.Team2);

        menu.m_TournamentResult.UpdateTournamentResult();

        var beaten = StaticGameData.Instance.GetTeamInfo(firstGoesOn ? semi.Team2 : semi.Team1, GameMode.TOURNAMENTS)!;
        Assert.Equal(beaten._CountryShortName, menu.m_TournamentResult._OtherSides[0]._ShortName.Text);
    }

    [Fact]
    public void A_cup_entered_from_its_tile_at_home_returns_to_its_own_menu_also_after_a_visit_to_the_leagues()
    {
        using var player = WithRank(1);
        // The leagues are visited first so that a remembered way back to them would show up once
        // the cup's match is over.
        UiHome.Current!.OnClickTournamentPremier();
        player.Await<UITournamentPremierScreen>().OnBack();
        UiHome.Current.mUiHomeMiddleBar.ButtonOf(HomeEntries.FeaturedCup)!.Submit();
        player.Await<UITournamentInternationalScreen>().Object.GetComponentsInChildren<UITournamentProduct>().First().Press();
        player.Await<UITournamentTeamSelectionScreen>();
        var menu = player.EnterTo<UITournamentMainMenuScreen>();
        player.Until(() => UiScreenManager.pInstance!.pCurrentScreen == menu);

        // Play presses Enter until the tournament menu is found and gives up after 30 presses, so
        // a return to the wrong screen fails here.
        Assert.NotNull(Play(player, TossDecision.BOWL, Balls("W", 10), "1"));
    }

    [Fact]
    public void The_premier_tile_leads_to_its_cups_and_back_and_home_forgets_the_mode()
    {
        using var player = WithRank(1);
        Profile.SetTournamentCurrRank(PREMIER2022.OpeningRank, true, null);
        // A different mode is set beforehand, so the later checks prove that entering sets
        // TOURNAMENTS and that going home resets it to NONE.
        Profile.mCurrGameMode = GameMode.SEASON;
        UiHome.Current!.OnClickTournamentPremier();
        player.Await<UITournamentPremierScreen>().Object.GetComponentsInChildren<UITournamentProduct>().Single(static tile => tile.TournamentType == PREMIER2022).Press();
        var entry = player.Await<UITournamentTeamSelectionScreen>();
        Assert.Equal(GameMode.TOURNAMENTS, Profile.mCurrGameMode);
        entry.OnBack();

        // One of them stands in the list of the past seasons too.
        player.Await<UITournamentPremierScreen>().OnButtonClick();
        Profile.AddTournamentToInventory(PREMIER2020);
        player.Await<UITournamentRoadToPremierLeaguesScreen>().Object.GetComponentsInChildren<UITournamentProduct>().Single(static tile => tile.TournamentType == PREMIER2020).Press();
        player.Await<UITournamentTeamSelectionScreen>().OnBack();
        player.Await<UITournamentRoadToPremierLeaguesScreen>().OnBack();
        player.Await<UITournamentPremierScreen>().OnBack();
        Assert.Equal(GameMode.NONE, Profile.mCurrGameMode);
    }

    [Fact]
    public void One_rank_at_a_time_tells_all_that_it_brings()
    {
        using var player = WithRank(1);
        UiHome.Current!.OnClickTournament();
        var cells = player.Await<UITournamentSelectionScreen>().Object.GetComponentsInChildren<ProgressionCellEnhancedWidget>().ToList();

        // The two buttons are pressed with no frame in between. Opening the second panel must
        // close the first, which is seen by its scale once the ticks have let the movement finish.
        cells[1]._RewardsInfoButton.Submit();
        cells[2]._RewardsInfoButton.Submit();
        player.World.Tick(30);

        Assert.Same(cells[2], cells.Single(static cell => cell._RewardsInfoPanel.LocalScale.X > 0));
        // The cells are ordered by rank from 0. Rank 2 lists both tournaments it opens, and rank
        // 0, which has nothing to tell, shows no button.
        Assert.Equal(("OPENS: Monsoon Cup\nOPENS: Premier League 2020", false), (cells[2]._AllRewards.Text, cells[0]._RewardsInfoButton.IsActive));
    }

    /// <summary>
    /// Previous and current rank are set alike, so no rank-up is pending and no popup of that kind
    /// interrupts the journey.
    /// </summary>
    private static HomePlayer WithRank(int rank)
    {
        var player = new HomePlayer();
        Profile.SetTournamentCurrRank(rank, true, null);
        Profile.SetTournamentPrevRank(rank, true, null);
        PlayerPrefsPlus.SetBool("KEY_FTUE_QMTM_PLAYER_CHANGE", true);
        return player;
    }

    /// <summary>
    /// Each ball is followed by a space, so the parts of an innings can be joined directly:
    /// Balls("4", 2) + "1" gives "4 4 1".
    /// </summary>
    private static string Balls(string ball, int count) => string.Concat(Enumerable.Repeat(ball + " ", count));

    /// <summary>
    /// Walks from home to the international tournaments each time, so the tile belongs to the
    /// screen now shown. Single throws if the type has no tile there or more than one.
    /// </summary>
    private static UITournamentProduct Tile(HomePlayer player, TournamentType type)
    {
        UiHome.Current!.OnClickTournament();
        player.Await<UITournamentSelectionScreen>().OnClickInternational();
        return player.Await<UITournamentInternationalScreen>().Object.GetComponentsInChildren<UITournamentProduct>().Single(tile => tile.TournamentType == type);
    }

    /// <summary>
    /// The argument overs is a position in the list, not a number of overs: 1 gives five overs and
    /// 3 gives twenty. The tile must lead to the team selection, so this fits a tournament that has
    /// not been started.
    /// </summary>
    private static UITournamentMainMenuScreen Enter(HomePlayer player, TournamentType type, int overs, GameDifficulty difficulty)
    {
        Tile(player, type).Press();
        var entry = player.Await<UITournamentTeamSelectionScreen>();
        (entry._ItemOverSelection.Chosen, entry._ItemGameDiff.Chosen) = (overs, (int)difficulty);
        var menu = player.EnterTo<UITournamentMainMenuScreen>();
        // The menu can be found before it has become the current screen; keys pressed earlier
        // could reach the screen beneath.
        player.Until(() => UiScreenManager.pInstance!.pCurrentScreen == menu);
        return menu;
    }

    private static DictatedMatch WalkOut(HomePlayer player, TossDecision first)
    {
        player.EnterTo<UIPlayingXIManagementScreen>();
        // The decision is written both to the tournament's saved slot and to the running game,
        // which must agree. For bowling, the match data already prepared has to be turned round as
        // well, before the walk out.
        Scheduler.Slot.Toss = StaticGameData.Instance.pIsTossDecision = first;
        if (first == TossDecision.BOWL)
            ((TwoInningsMatchData)Profile.mCurrPlayingMatchData!).BowlFirst();
        return player.WalkOut();
    }

    /// <summary>
    /// The two scripts are given in the order of play: with BOWL the first one belongs to the other
    /// side. The trailing space left by Balls is trimmed before the balls are entered.
    /// </summary>
    private static UITournamentMainMenuScreen Play(HomePlayer player, TossDecision first, string firstInnings, string secondInnings)
    {
        var match = WalkOut(player, first);
        match.Enter((firstInnings + secondInnings).Trim());
        player.AwaitResult(match);
        return PressOnTo<UITournamentMainMenuScreen>(player);
    }

    /// <summary>Presses Enter through results and popups.</summary>
    private static T PressOnTo<T>(HomePlayer player)
        where T : UiScreen
    {
        // Presses nothing if the screen is already there. Otherwise each Enter is followed by 120
        // ticks for the next screen to appear, and after 30 presses the assertion names the screen
        // where it got stuck instead of looping forever.
        for (var presses = 0; player.Find<T>() == null; presses++)
        {
            Assert.True(presses < 30, $"Enter leads nowhere on {UiScreenManager.pInstance!.pCurrentScreen?.Object.Name}.");
            player.Press(Key.Enter);
            player.World.Tick(120);
        }
        return player.Await<T>();
    }

    /// <summary>
    /// Turns the menu to its standings page, which stays open afterwards, and finds the one marked
    /// row. Rate and points are its last two cells, so they are counted from the end.
    /// </summary>
    private static (string Rate, string Points) OwnRow(UITournamentMainMenuScreen menu)
    {
        menu._Pages.Chosen = (int)UITournamentMainMenuScreen.Page.Standings;
        var cells = menu._UITournamentStanding._Small.Object.GetComponentsInChildren<TableRow>().Single(row => row.IsMarked)._Cells;
        return (((Label)cells[^2]).Text, ((Label)cells[^1]).Text);
    }
}
