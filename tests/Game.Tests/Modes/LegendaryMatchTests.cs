/*
 * Plays legendary matches ball by ball and checks score, payment, revives, restarts and what is
 * saved. Start builds a match over the test's temporary folder and switches its model player off,
 * so that the balls come from DictatedMatch.Enter; Follow and the Await helpers then run the game
 * on until the next ball, a popup or a result. Games begun by Start in one test share the folder,
 * so a second one without Dispose stands for an app that was killed and opened again. A test that
 * leaves its last world to something else sets game to null, which keeps Dispose away from it.
 */
using Framework;
using Framework.Input;
using Framework.Ui;
using Game.App.Screens;
using Game.Career;
using Game.Data;
using Game.Hud;
using Game.Match;
using Game.MatchScreens;
using Game.Modes;
using Game.Services;
using Tests;
using static Game.Match.GamePlayEventBroadcasting;

namespace Game.Tests.Modes;

/// <summary>The first match asks for 8 from 12 balls at 71 for 6. It is worth 20 reputation, 20 XP and 100 coins, and has two revives.</summary>
public sealed class LegendaryMatchTests : IDisposable
{
    /// <summary>
    /// The arguments are the set and the item within it; Start falls back on this place when none
    /// is given.
    /// </summary>
    private static readonly LegendaryPlace First = new(0, 0);

    /// <summary>
    /// xUnit builds a new instance for each case, so no case finds the saved match or profile of
    /// another here.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory("ravlo-test-").FullName;
    private DictatedMatch? game;

    /// <summary>
    /// Looked up at each use and not kept, as one test may build several worlds.
    /// </summary>
    private static ProfileManager Player => ProfileManager.Instance;

    /// <summary>
    /// A tuple of plain numbers, so one that is kept as "before" stays as it was while the profile
    /// is paid or charged.
    /// </summary>
    private static (int Xp, int Rp, int Coins) Purse => (Player.GetCurrUserXP(), Player.GetCurrUserRP(), Player.GetCurrGrindCurrencyCnt());

    private GamePlayLegendaryMode Match => game!.Game.Legendary;

    /// <summary>
    /// Read from the running match at each call; 8 from 12 becomes (3, 10) after "1 4".
    /// </summary>
    private (int Runs, int Balls) Needed => (Match.RemainingRuns, Match.RemainingBalls);

    public void Dispose()
    {
        game?.Dispose();
        // Waits for writes that are still under way, which could otherwise meet the folder while
        // it is being deleted. The game is disposed first, so that what it still hands over is
        // waited for too.
        Framework.Stores.BackgroundWriter.Finish();
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void The_model_player_plays_the_first_match_of_every_set_to_its_end()
    {
        Start();
        // The list is complete before the loop builds its first match, so the places are not
        // enumerated while worlds come and go.
        foreach (var place in LegendaryPlace.All.Where(static place => place.Item == 0).ToList())
        {
            using var played = new ModelMatch(place);
            var (match, start) = (played.Legendary, place.Match);
            // The star with id 1 must be at the crease, and the wickets gone and the first bowler
            // must be those of the place's data, before a ball is bowled.
            Assert.Equal((1, start._WicketGone, start._FirstBowlerId), (match.Star.Id, played.Score.mWicket, match.mBowlingLineup.GetAssignedCricketerForCurrBowler()._CricketerId));
            // Either result will do, as the model player may lose; it only has to agree with the
            // runs that are left.
            Assert.Equal(played.PlayMatch() == GameResult.WON, match.RemainingRuns <= 0);
        }
        // Later matches have taken the place of the one from Start, so Dispose must not end it.
        game = null;
    }

    /// <summary>
    /// Ten dots and two fours make 8 from 12. In the losing case the wide adds a run but no ball,
    /// so 6 + 1 = 7 runs come from the 12 that count, one short of 8.
    /// </summary>
    [Theory]
    [InlineData(". . . . . . . . . . 4 4", GameResult.WON, "Not Defined", "Ravlo_Victory_Gesture replay")]
    [InlineData("6 wide . . . . . . . . . . .", GameResult.LOST, "No delivery left", "Ravlo_Out")]
    public void The_last_ball_wins_and_one_run_short_loses(string balls, GameResult result, string reason, string shown)
    {
        Start().Enter(balls);
        // The tuple is built from left to right: Follow first runs the match to its end, and only
        // then are result and reason read.
        Assert.Equal((shown, result, reason), (game!.Follow(), Match.pResult, Match.loseReason));
    }

    [Fact]
    public void A_win_is_paid_once_even_when_the_game_ends_in_its_cut_scene_and_a_second_pays_a_share()
    {
        Start();
        var before = Purse;
        // Two fours reach 8 with ten balls left. After a single tick the next Start cuts the game
        // off within its closing scene, so the payment must already be stored by then.
        game!.Enter("4 4");
        game.Game.World.Tick();

        Start();
        // Nothing more may be paid when the profile is loaded again, and the won match begins
        // afresh at 8 from 12 instead of being resumed.
        Assert.Equal((before.Xp + 30, before.Rp + 34, before.Coins + 100), Purse);
        Assert.Equal(((8, 12), new LegendaryPlace(0, 2)), (Needed, Player.LastUnlockedPlace));

        // 6 + 6 = 12 runs from 11 balls. The 12 reputation on the screen is 4 for the repeated win
        // and 8 for the sixes.
        game.Enter("6 . . . . . . . . . 6");
        var screen = AwaitResult<UiLegendaryModeWin>();
        Assert.Equal(("12(11)", "+12", "+4", "+8"), (screen._TextScore.Text, screen._TextRP.Text, screen._TextInfoRPTotal.Text, screen._TextInfo6sRP.Text));
        // Measured from before the first win: 30 + 7 XP, 34 + 12 reputation and 100 + 25 coins, a
        // quarter of the coins of the first time.
        Assert.Equal((before.Xp + 37, before.Rp + 46, before.Coins + 125), Purse);
    }

    [Fact]
    public void A_match_that_is_left_goes_on_and_lends_its_balls_to_no_other()
    {
        Start().Enter("1 4");
        game!.Follow();
        // The game is left in order here, not killed. The new one reads the same folder and goes
        // on at 8 - 5 = 3 runs from 12 - 2 = 10 balls, with the star on 5.
        game.Dispose();
        Start();
        Assert.Equal(((3, 10), 5), (Needed, Match.Star.mRun));

        // As after a write of the balls that failed.
        var other = new LegendaryPlace(0, 2);
        // The saved id now names another match while the stored balls are still those of the
        // first, so the balls must be matched by more than this id.
        SavedLegendMatch.Id = other.Key;
        Assert.Empty(SavedLegendMatch.BallsOf(other.Key));
    }

    [Fact]
    public void Revives_take_the_wicket_back_until_none_is_left()
    {
        Start().Enter("4 W");
        var gems = Player.GetCurrPremiumCurrencyCnt();
        // This press leaves the gems as they were, and the offer can still be answered by video
        // afterwards.
        Answer<RevivePopup>(RevivePopup.ByGems);
        Assert.Equal(gems, Player.GetCurrPremiumCurrencyCnt());
        Answer<RevivePopup>(RevivePopup.ByVideo);
        game!.Game.AwaitBall();
        // The four still counts and the wicket ball does not: 8 - 4 = 4 runs from 11 balls, with
        // the star back in and six wickets gone as at the start.
        Assert.Equal(((4, 11), 1, 6), (Needed, Match.Star.Id, game.Game.Score.mWicket));
        // Dictate switches the replay on for a wicket; left on, it would carry over into the ball
        // that is bowled again.
        Assert.False(game.Game.Engine.isReplayOn);

        // The single stays and the run-out is taken back with the run made on it, hence 3 from 10
        // and not 2 from 9. This revive costs 10 gems.
        game.Enter("1 runout");
        Answer<RevivePopup>(RevivePopup.ByGems);
        Assert.Equal(((3, 10), gems - 10), (Needed, Player.GetCurrPremiumCurrencyCnt()));

        // Both revives are used up, so no popup is awaited: the match is followed straight to its
        // defeat.
        game.Enter("W");
        Assert.Equal(("Ravlo_Out FilerderCelebration replay", "No revive left"), (game.Follow(), Match.loseReason));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_game_that_is_killed_at_the_offer_of_a_revive_comes_back_to_it(bool isRevived)
    {
        Start().Enter("4 W");
        var before = Purse;
        Await<RevivePopup>();

        // The first game is not disposed. The new world opens the same folder and has only what
        // was stored by the time of the offer.
        var world = Launch.Startup.CreateWorld(seed: 1, folder);
        Launch.GameScenes.Open(new Launch.StagedLegend(First));
        world.Tick(2 * World.TicksPerSecond);
        world.Scenes.FindFirst<UIPreMatchInfo>()!.OnPlay();
        world.Tick(2 * World.TicksPerSecond);
        var offer = world.Scenes.FindFirst<RevivePopup>()!;
        // The innings on the offer includes the wicket ball, 4 from 2, although a revive would
        // take that ball back. The attempt is already counted as a defeat.
        Assert.Equal(("4 (2)", 1), (offer._Innings.Text, Player.GetReAttemptCountForLegendaryMode()));
        offer.ButtonClick(isRevived ? RevivePopup.ByVideo : RevivePopup.GiveUp);
        world.Tick(World.TicksPerSecond);
        if (isRevived)
        {
            // Wraps the world that is already running, so that Needed and Match look at the
            // resumed match and Dispose ends it.
            game = new DictatedMatch(new ModelMatch(world));
            Assert.Equal(((4, 11), 1, before), (Needed, Match.Star.Id, Purse));
            game.Game.PlayBall();
            return;
        }
        ((UiDialog)UiScreenManager.pInstance!.pCurrentScreen!).ButtonClick(UiDialog.BTN_NO);
        world.Tick(5 * World.TicksPerSecond);
        // Nothing was charged while the offer was open; the loss is booked on giving up, and the
        // saved match is gone with it. After a four it costs 6, where a wicket on the first ball
        // costs 8.
        Assert.Equal(("-6", before.Rp - 6, null), (world.Scenes.FindFirst<UiLegendaryModeLose>()!._TextRP.Text, Purse.Rp, SavedLegendMatch.Find()));
        Launch.Startup.End(world);
        game = null;
    }

    [Fact]
    public void A_member_is_revived_for_nothing()
    {
        Start().Enter("4 W");
        var offer = Await<RevivePopup>();
        // Without a subscription this button leads to the purchase and not to a revive, so it has
        // to be pressed again once the purchase is through.
        offer.ButtonClick(RevivePopup.BySubscription);
        Await<Game.Economy.SubscriptionDetailsInfoPopup>().mUIStoreSingleProduct.OnClickReceiver();
        Answer<TillSheet>(UiDialog.BTN_OK);
        game!.Game.Until(static () => Player.IsUserSubscribedForFeature(ESubscriptionRewards.LEGENDARY_FREE_REVIVE));
        game.Game.World.Tick(3 * World.TicksPerSecond);
        // The purchase may leave popups above the offer. At most three are closed with Escape, and
        // none once the offer is on top, as a further press would go to the offer itself.
        for (var popup = 0; popup < 3 && UiScreenManager.pInstance!.pCurrentScreen != offer; popup++)
        {
            Account.Visitor.Press(Framework.Input.Key.Escape);
            game.Game.World.Tick(World.TicksPerSecond);
        }
        Assert.Same(offer, UiScreenManager.pInstance!.pCurrentScreen);
        // Counted after the purchase, so that the comparison covers the revive alone.
        var gems = Player.GetCurrPremiumCurrencyCnt();

        offer.ButtonClick(RevivePopup.BySubscription);
        game.Game.AwaitBall();
        // The revive costs no gems but still counts as one used.
        Assert.Equal(((4, 11), gems, 1), (Needed, Player.GetCurrPremiumCurrencyCnt(), Player.mUserData.pReviveCount));
    }

    [Fact]
    public void A_win_that_the_server_does_not_confirm_can_be_read_leads_home_and_is_kept()
    {
        using var server = new Account.OwnServer();
        var world = server.CreateWorld();
        Launch.GameScenes.Open(new Launch.StagedLegend(First));
        game = new DictatedMatch(new ModelMatch(world));
        var before = Purse;
        game.Enter("4");
        // Plays the first four out while the server still answers; only the winning ball falls
        // into the time without it.
        game.Game.AwaitBall();
        server.Stop();
        game.Enter("4");
        game.Follow();
        game.Game.Player.Destroy();
        // The rest of the test drives the world itself, so Dispose has no game to end.
        game = null;
        world.Tick(3 * World.TicksPerSecond);
        Assert.Equal("+34", world.Scenes.FindFirst<UiLegendaryModeWin>()?._TextRP.Text);
        world.Tick(5 * World.TicksPerSecond);
        // The player must get home within five seconds even though no reply comes.
        Assert.NotNull(Game.Home.UiHome.Current);

        server.Start();
        server.Play();
        Backend.GWManager.instance.WaitForReplies();
        // The purse was read before the win, so this shows that it is booked exactly once after
        // the server is back.
        Assert.Equal((before.Xp + 30, before.Rp + 34, before.Coins + 100), Purse);
    }

    [Fact]
    public void Giving_up_works_without_a_connection()
    {
        Start().Enter("W");
        // A 503 reply stands for the lost connection. Giving up must still end the match as a
        // defeat.
        Backend.InternetReachabilityVerifier.Instance.Note(new(503, "", null));
        GiveUp();
        Assert.Equal((GameResult.LOST, "Give up"), (Match.pResult, Match.loseReason));
    }

    [Fact]
    public void A_defeat_costs_reputation_and_a_retry_energy()
    {
        Start().Enter("W");
        var before = Purse;
        GiveUp();
        var screen = AwaitResult<UiLegendaryModeLose>();
        // Only reputation may change; XP and coins are carried over from the earlier purse by the
        // with expression.
        Assert.Equal(("-8", before with { Rp = before.Rp - 8 }), (screen._TextRP.Text, Purse));

        // Uses up all energy, so that the first retry leads to the popup and not to a new match.
        Player.ConsumeEnergy(Player.GetCurrEnergyCnt());
        screen.RetryButtonClickEvent();
        Await<NoEnergyPopup>().BuyEnergyWithGems();
        // Buying energy does not start the match by itself: the result stands until retry is
        // pressed again.
        Assert.Equal(GameResult.LOST, Match.pResult);
        game!.Game.World.Tick(30);
        screen.RetryButtonClickEvent();
        game.Game.AwaitBall();
        // The purchase fills the energy to its maximum and the retry takes one. The result screen
        // has to be gone by the time the first ball is awaited.
        Assert.Equal(((8, 12), Player.GetMaxEnergy() - 1, false), (Needed, Player.GetCurrEnergyCnt(), screen.IsActive));
        Assert.False(game.Game.Engine.isReplayOn);
        // Start had switched the player off. A whole ball is played to show that the restarted
        // match really runs on.
        game.Game.Player.IsEnabled = true;
        game.Game.PlayBall();
    }

    /// <summary>
    /// The second press may call the ball only if it is another key or comes late enough. After 5
    /// ticks the same key is taken for a double press; after 22 ticks for Enter and 32 for the
    /// mouse it counts.
    /// </summary>
    [Theory]
    [InlineData("new", Key.MouseLeft, Key.MouseLeft, 5, false)]
    [InlineData("new", Key.Enter, Key.Enter, 5, false)]
    [InlineData("new", Key.Space, Key.Space, 5, false)]
    [InlineData("taken up again", Key.Enter, Key.Enter, 5, false)]
    [InlineData("tried again", Key.MouseLeft, Key.MouseLeft, 5, false)]
    [InlineData("tried again", Key.Enter, Key.Enter, 5, false)]
    [InlineData("new", Key.Enter, Key.Space, 5, true)]
    [InlineData("new", Key.MouseLeft, Key.Space, 5, true)]
    [InlineData("new", Key.Enter, Key.Enter, 22, true)]
    [InlineData("new", Key.MouseLeft, Key.MouseLeft, 32, true)]
    public void A_double_press_on_the_way_to_the_field_calls_no_ball_but_the_next_press_does(string match, Key key, Key next, int ticksBetween, bool isCalled)
    {
        // A new match needs no game beforehand. Otherwise "W" leads to the lose screen, and "1 4"
        // leaves a match to be taken up again.
        if (match != "new")
            Start().Enter(match == "tried again" ? "W" : "1 4");
        UiScreen screen;
        if (match == "tried again")
        {
            GiveUp();
            screen = AwaitResult<UiLegendaryModeLose>();
        }
        else
        {
            // Runs the match on to its next ball before the new world opens its folder; there is
            // nothing to follow when the match is new.
            game?.Follow();
            Launch.Startup.CreateWorld(seed: 1, folder);
            Launch.GameScenes.Open(new Launch.StagedLegend(First));
            World.Current.Tick(2 * World.TicksPerSecond);
            screen = World.Current.Scenes.FindFirst<UIPreMatchInfo>()!;
        }
        var world = World.Current;
        world.Tick(World.TicksPerSecond);
        // Single also demands that the screen has exactly one default button, the one that Enter
        // and the pointer are meant to hit.
        var button = screen.Object.GetComponentsInChildren<Button>().Single(static button => button.IsDefault);
        world.Input.MovePointer(button.ScreenPosition);
        // Space presses only what the ring is on.
        if (key == Key.Space)
            world.Strike(Key.Right, after: World.TicksPerSecond);

        // The first press leaves the screen; the gap before the second decides whether that one
        // still belongs to it.
        world.Strike(key, held: 5, after: ticksBetween);
        world.Strike(next, held: 5, after: World.TicksPerSecond);

        // The prompt waits for the player to call the ball, so it is still shown exactly when the
        // second press was ignored.
        var prompt = world.Scenes.FindFirst<UILegendaryModeHUD>()!._Prompt;
        Assert.Equal(!isCalled, prompt.IsShown);
        // A press a second later must work in either case, so ignoring the double press does not
        // block the field.
        world.Strike(Key.Space);
        Assert.False(prompt.IsShown);
        Launch.Startup.End(world);
        game = null;
    }

    [Theory]
    [InlineData("with the ball in the air")]
    [InlineData("at the offer of a revive")]
    public void A_restart_is_a_defeat_and_a_new_beginning(string when)
    {
        Start().Enter("4");
        var (before, energy) = (Purse, Player.GetCurrEnergyCnt());
        if (when == "at the offer of a revive")
        {
            game!.Enter("W");
            Answer<RevivePopup>(RevivePopup.Restart);
        }
        else
        {
            game!.Game.Player.IsEnabled = true;
            // The four has switched a replay on, in which the ball is released as well; the wait
            // is for a live ball.
            game.Game.Until(() => game.Game.Engine.currGameState == Game.Engine.CoreEngineInterfaceScript.CEI_GAMESTATE.BALLRELEASE && !game.Game.Engine.isReplayOn);
            game.Game.Player.IsEnabled = false;
            UILegendaryModeHUD.Instance!.OnPause(true);
            Answer<PausePopup>(2);
        }
        // The popup names the price beforehand. It is 6 in both cases, as the four has been scored
        // in each.
        Assert.Equal("-6", Await<RestartPopup>()._TextRP.Text);
        Answer<RestartPopup>(UiDialog.BTN_YES);
        game.Game.World.Tick(5 * World.TicksPerSecond);

        // The old match is booked as lost and costs reputation, and the new one costs an energy
        // like any other start.
        Assert.Equal(((8, 12), before.Rp - 6, energy - 1, true), (Needed, Purse.Rp, Player.GetCurrEnergyCnt(), Player.WasLegendaryMatchLost(0)));
        Assert.False(UiScreenManager.pInstance!.GetDialog() || game.Game.Engine.isReplayOn);
        game.Game.Player.IsEnabled = true;
        game.Game.PlayBall();
        // One ball on the card proves that the four, and the wicket or the ball in the air, did
        // not come along.
        Assert.Single(game.Game.Card.mSavedBallList);
    }

    [Fact]
    public void The_cost_of_a_restart_reaches_a_server_that_was_away()
    {
        using var server = new Account.OwnServer();
        var world = server.CreateWorld();
        Launch.GameScenes.Open(new Launch.StagedLegend(First));
        game = new DictatedMatch(new ModelMatch(world));
        game.Game.Player.IsEnabled = false;
        var reputation = Purse.Rp;
        server.Stop();
        // Offered directly and with no ball bowled, so the defeat costs the full 8.
        LegendaryRestart.Offer(Match, static () => { });
        Answer<RestartPopup>(UiDialog.BTN_YES);
        world.Tick(5 * World.TicksPerSecond);
        server.Start();
        // Waits until the stored charge has been handed over; the balance is only compared after
        // the server's replies are in.
        game.Game.Until(static () => !SyncPoint.pInstance.IsBusy());
        game = null;

        server.Play();
        Backend.GWManager.instance.WaitForReplies();
        Assert.Equal((reputation - 8, false), (Purse.Rp, SyncPoint.pInstance.IsBusy()));
    }

    /// <summary>
    /// Three defeats ease the match and start the count again, with EASY as the lowest step. Two
    /// change nothing, except that an undefined difficulty becomes EASY.
    /// </summary>
    [Theory]
    [InlineData(3, GameDifficulty.MEDIUM, 0, GameDifficulty.EASY)]
    [InlineData(3, GameDifficulty.EASY, 0, GameDifficulty.EASY)]
    [InlineData(2, GameDifficulty.HARD, 2, GameDifficulty.HARD)]
    [InlineData(2, GameDifficulty.NOT_DEFINED, 2, GameDifficulty.EASY)]
    public void Defeats_make_it_easier(int defeats, GameDifficulty was, int counted, GameDifficulty becomes)
    {
        Start();
        Player.SetReAttemptCountForLegendaryMode(defeats);
        Player.SetGameDifficultyForLegendaryMode(was);
        Match.SetDifficultyWithNewLogic();
        Assert.Equal((counted, becomes), (Player.GetReAttemptCountForLegendaryMode(), Player.GetGameDifficultyForLegendaryMode()));
    }

    /// <summary>
    /// Opening the same item again keeps EASY and the two defeats; item 2 of the same set starts
    /// with its own HARD and a count of zero.
    /// </summary>
    [Theory]
    [InlineData(0, GameDifficulty.EASY, 2)]
    [InlineData(2, GameDifficulty.HARD, 0)]
    public void What_defeats_have_eased_holds_for_that_match_alone(int item, GameDifficulty difficulty, int counted)
    {
        Start(new LegendaryPlace(11, 0));
        Player.SetReAttemptCountForLegendaryMode(2);
        Player.SetGameDifficultyForLegendaryMode(GameDifficulty.EASY);
        game!.Dispose();

        Start(new LegendaryPlace(11, item));
        Assert.Equal((difficulty, counted), (Player.GetGameDifficultyForLegendaryMode(), Player.GetReAttemptCountForLegendaryMode()));
    }

    [Fact]
    public void Runs_that_the_star_brought_along_count_towards_his_fifty_and_not_towards_the_target()
    {
        Start(new LegendaryPlace(11, 0));
        var (start, told) = (Match.mLegendaryMatchData, new List<Event>());
        // Changed before the first ball, so that a single four takes the star from 48 to 52.
        start._RavloStartScore = 48;
        RegisterGamePlayEventCallback(told.Add);
        game!.Enter("4");
        Assert.StartsWith("Batsman_50_100_Celebration", game.Follow());
        // The celebration comes at once, but the event is told only as the next balls are played,
        // and then just once.
        Assert.DoesNotContain(Event.RUN_FIFTY, told);
        game.Enter(". .");
        Assert.Single(told, Event.RUN_FIFTY);
        // Only the four comes off the target; the 48 are the star's own and no runs of this chase.
        Assert.Equal(start._TargetScore - 4, Match.RemainingRuns);

        // The counters add up from row to row. With 24 runs, 48 becomes 72 and passes fifty, 84
        // becomes 108 and passes only the hundred, and 55 becomes 79 and passes neither, as its
        // fifty was brought along.
        foreach (var (broughtAlong, fifties, hundreds) in ((int, int, int)[])[(48, 1, 0), (84, 1, 1), (55, 1, 1)])
        {
            Match.mLegendaryMatchData._RavloStartScore = broughtAlong;
            Player.UpdateLegendaryModeProgression(11, 0, aIsWon: false, aStar: 0, aTotal4s: 4, aTotal6s: 0, aTotalScore: 24, aRemainingRun: 1, aRemainingBall: 0);
            Assert.Equal((fifties, hundreds), (Player.mUserProfile!._ProfilData.GetScore("KEY_TOTAL_50S"), Player.mUserProfile._ProfilData.GetScore("KEY_TOTAL_100S")));
        }
    }

    [Fact]
    public void A_video_before_the_match_pays_only_so_often_a_day()
    {
        for (var match = 0; match < 4; match++)
        {
            var world = Launch.Startup.CreateWorld(seed: 1, folder);
            Launch.GameScenes.Open(new Launch.StagedLegend(First));
            world.Tick(120);
            var (screen, gems) = (world.Scenes.FindFirst<UIPreMatchInfo>()!, Player.GetCurrPremiumCurrencyCnt());
            // The first match offers the video switched off. The next two remember that it was on,
            // and the fourth no longer offers it, as three have been paid.
            Assert.Equal(("8(12)", "71/6", match < 3, match is 1 or 2), (screen.TextTargetScore.Text, screen.TextCurrentScore.Text, screen._ObjWatchAdPanel.IsActive, screen._WatchAd.IsOn));
            screen._WatchAd.IsOn = match < 3;
            screen.OnPlay();
            // Long enough for the video to run and the match to open; the gem must have arrived by
            // then.
            world.Tick(40 * World.TicksPerSecond);
            Assert.Equal((false, match < 3 ? gems + 1 : gems), (screen.IsActive, Player.GetCurrPremiumCurrencyCnt()));
            Launch.Startup.End(world);
        }
    }

    /// <summary>
    /// The pairs stand on either side of each change: 1991 to 1992 and 2003 to 2004.
    /// </summary>
    [Theory]
    [InlineData(1991, "LegendaryHud1")]
    [InlineData(1992, "LegendaryHud2")]
    [InlineData(2003, "LegendaryHud2")]
    [InlineData(2004, "LegendaryHud3")]
    public void The_year_picks_the_score_bar(int year, string template) => Assert.Equal(template, UiGame.HudOf(year));

    /// <summary>A game that is still running is killed.</summary>
    private DictatedMatch Start(LegendaryPlace? place = null)
    {
        // Reuses the test's folder, so a match stored there for the same place is resumed.
        game = new DictatedMatch(new ModelMatch(place ?? First, dataFolder: folder));
        game.Game.Player.IsEnabled = false;
        return game;
    }

    /// <summary>
    /// Waits for the component to appear, gives it a second to settle, and then looks it up again
    /// in case it was replaced meanwhile. It needs a game from Start or one set by the test.
    /// </summary>
    private T Await<T>()
        where T : Component
    {
        var world = game!.Game.World;
        game.Game.Until(() => world.Scenes.FindFirst<T>() != null);
        world.Tick(World.TicksPerSecond);
        return world.Scenes.FindFirst<T>()!;
    }

    private T AwaitResult<T>()
        where T : LegendaryResultScreen
    {
        var screen = Await<T>();
        // The screen exists before its buttons do their work, so pressing or reading it at once
        // would be too early.
        game!.Game.Until(() => screen._Buttons.IsActive);
        return screen;
    }

    private void Answer<T>(int button)
        where T : UiDialog => Await<T>().ButtonClick(button);

    private void GiveUp()
    {
        Answer<RevivePopup>(RevivePopup.GiveUp);
        // Giving up brings up a second dialog, which needs these ticks to become the current
        // screen before it is answered with no.
        game!.Game.World.Tick(30);
        ((UiDialog)UiScreenManager.pInstance!.pCurrentScreen!).ButtonClick(UiDialog.BTN_NO);
    }
}
