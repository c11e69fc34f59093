/*
 * Drives the season by moving a clock: points are scored in a round, time passes, and the next
 * arrival of the player shows what came of it. PlayRound, Score and Arrive do this without
 * screens, while the tests about pages, popups and lessons open a Hub on the same server. The game
 * is reached through static instances, which Arrive fetches anew, so a test reads them again after
 * it instead of keeping an old one. Clock and server are shared by the helpers, and xUnit gives
 * each test a fresh pair.
 */
using Framework;
using Framework.Input;
using Game.App.Content;
using Game.App.Screens;
using Game.App.Timers;
using Game.Backend;
using Game.Data;
using Game.Data.Stores;
using Game.Economy;
using Game.Home;
using Game.Hud;
using Game.Launch;
using Game.Pvp;
using Game.Tests.Account;
using Game.Tests.Home;

namespace Game.Tests.Pvp;

/// <summary>What hangs on the season's home: news of a round, prizes by rank, and the entry to a match with a wager.</summary>
public sealed class SeasonHomeTests : IDisposable
{
    /// <summary>
    /// Time stands until a test sets it. Server and game are both judged by it, so a step forward
    /// or back here is what ends a round or a season.
    /// </summary>
    private readonly StandingClock clock = new() { Now = new(2026, 3, 3, 9, 0, 0, TimeSpan.Zero) };
    private readonly OwnServer server;

    public SeasonHomeTests() => server = new(clock);

    private static PvpModeData Keeper => StaticGameData.Instance.GetPvpModeData();

    private static ProfileManager Player => ProfileManager.Instance;

    public void Dispose() => server.Dispose();

    [Fact]
    public void A_promotion_waits_until_he_has_been_told_also_through_a_restart()
    {
        PlayRound(points: 600);
        // A second arrival with the news still untold: it must be there again, as after a restart.
        Arrive();
        var news = RoundNews.Waiting!;
        Assert.Equal((true, 1, 2, "Town", 1, true), (news.IsPromotion, news.OldLeague, news.NewLeague, news.LeagueName, news.Rank, news.HasPrize));
        // The three wins live on in the news, while the record already counts from 0 for the new
        // round.
        Assert.Equal((3, 0), (news.Streak, Keeper.GetPvpModeGwData()._CurrentWinStreak));
        RoundNews.Forget();
        // One tick between forgetting and arriving lets the world act on it before the next run
        // begins; that run must find no news.
        World.Current.Tick();
        Arrive();
        Assert.Null(RoundNews.Waiting);
    }

    [Fact]
    public void Who_has_won_no_prize_is_not_sent_to_his_inbox()
    {
        PlayRound(points: 1);
        Assert.Equal((false, 1L, false), (RoundNews.Waiting!.IsPromotion, RoundNews.Waiting.Points, RoundNews.Waiting.HasPrize));
    }

    [Theory]
    [InlineData(600, true)]
    [InlineData(1, false)]
    public void After_the_last_round_nobody_goes_up_and_only_who_has_won_a_prize_is_sent_to_his_inbox(int points, bool hasPrize)
    {
        // This first arrival is needed to learn when the season ends. With the clock a day before
        // that end, the second one lands in the last round.
        Arrive();
        var season = PvpSeasonFrameworkManager.Instance;
        clock.Now = new(season.mPlayingSeason!.mGWSeason.end_time.AddDays(-1), TimeSpan.Zero);
        Arrive();
        // Arrive has started a new run, so the manager is fetched again before its league and
        // season are read.
        season = PvpSeasonFrameworkManager.Instance;
        var rules = string.Join('\n', LeagueRules.Of(season.League!, season.mPlayingSeason!).Select(static rule => rule.Text));
        Assert.Equal((true, false), (rules.Contains("The season ends with this round."), rules.Contains("go up")));
        // PlayRound goes two days on from a day before the end, which is a day after it. So the
        // news is about the season, not merely about a round.
        PlayRound(points);
        Assert.Equal((true, (long)points, hasPrize), (RoundNews.Waiting!.IsSeasonOver, RoundNews.Waiting.Points, RoundNews.Waiting.HasPrize));
    }

    [Fact]
    public void A_clock_that_is_set_back_lets_nobody_wait_for_days()
    {
        server.Play();
        StagedPvp.Join();
        PvpEntry.Pay();
        Assert.True(PvpHiring.FreeAgainIn > TimeSpan.Zero && PvpEntry.UntilFree > TimeSpan.Zero);
        // Both waits were begun at a moment that now lies a day ahead. Measured naively they would
        // last more than a day; instead hiring is free and the entry has no wait left.
        clock.Now -= TimeSpan.FromDays(1);
        Arrive();
        Assert.Equal((true, TimeSpan.Zero), (PvpHiring.IsFree, PvpEntry.UntilFree));
    }

    [Fact]
    public void When_the_season_ends_nothing_of_it_stays_over_the_home_screen()
    {
        using var hub = new Hub(server.CreateWorld(), level: 3);
        StagedPvp.JoinWithoutSide();
        Player.SetPvpModeFTUE(true, updateOnServer: false);
        // A finished introduction and a ready eleven take him past the welcome and the choice of a
        // side, straight to the pages of the season.
        PvpTeam.TakeReadyEleven(PvpSeasonFrameworkManager.Instance.mPlayingSeason!.mTeam_id[0]);
        hub.Home.OnClickPvp();
        hub.Until(static () => Spotlight.IsShown);
        UiPvpHOF.Open();
        hub.Await<UiPvpHOF>();

        // Only the game's own timer jumps, by an answer forty days later than its running time;
        // the server's clock stays where it is. The end thus strikes while a spotlight and the
        // hall's screen are open.
        GlobalTimer.Instance.OnGetTimeSuccess(GlobalTimer.Instance.mRunningTime + (long)TimeSpan.FromDays(40).TotalSeconds);
        hub.Await<UiPvpRewardPopup>();
        hub.Press(Key.Enter);
        hub.Until(hub.Home.IsHomeMiddlebarActive);
        // One more tick after home is back, so that anything that would still open or linger shows
        // up in the check.
        hub.World.Tick();
        Assert.Equal((hub.Home, false), (hub.Top, Spotlight.IsShown));
    }

    /// <summary>
    /// With the server there he is told once, with rank and prize. Without it he is told his points
    /// first, and the rank and prize follow when the line is back.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_is_on_its_pages_when_the_season_ends_hears_his_rank_and_his_prize_once(bool isServerThere)
    {
        Arrive();
        var end = new DateTimeOffset(PvpSeasonFrameworkManager.Instance.mPlayingSeason!.mGWSeason.end_time, TimeSpan.Zero);
        // The hub has to start within the season, and the points must be scored before it ends; a
        // day earlier leaves room for both.
        clock.Now = end.AddDays(-1);
        using var hub = new Hub(server.CreateWorld(), level: 3);
        StagedPvp.Join();
        Score(points: 600);
        hub.Home.OnClickPvp();
        hub.Until(() => hub.Find<UiPvpMainScreen>() is { _Play.IsInteractable: true });

        clock.Now = end.AddSeconds(1);
        // Unplugged before the timer learns that the season is over, so that not even the first
        // question about the result gets an answer.
        GWManager.instance.IsUnplugged = !isServerThere;
        GlobalTimer.Instance.OnGetTimeSuccess(clock.Now.ToUnixTimeSeconds());
        if (!isServerThere)
        {
            // Without an answer there is no rank and no prize to name, but the points and the
            // streak of three are known to the game itself.
            Assert.Equal(("600 league points", true, false), Told());
            GWManager.instance.IsUnplugged = false;
            // Plugging in alone is not enough for this test: the check of the connection is
            // forced, the replies are awaited, and he is brought home, where the second popup
            // opens.
            InternetReachabilityVerifier.Instance.forceReverification();
            GWManager.instance.WaitForReplies();
            hub.ComeHome();
        }
        Assert.Equal(("Rank 1 with 600 league points", true, true), Told());
        // Ten seconds at home in which the same news could come a second time.
        hub.World.Tick(10 * World.TicksPerSecond);
        Assert.Equal((hub.Home, null), (hub.Top, RoundNews.Waiting));

        (string Result, bool IsStreakNamed, bool HasPrize) Told()
        {
            var popup = hub.Await<UiPvpRewardPopup>();
            // Replies are awaited before the texts are read, and the texts are read before Enter
            // closes the popup.
            GWManager.instance.WaitForReplies();
            var told = (popup._Result.Text, popup._Streak.Text.Contains("3 wins"), popup._TextRewardTips.IsActive);
            hub.Press(Key.Enter);
            hub.Until(hub.Home.IsHomeMiddlebarActive);
            return told;
        }
    }

    [Fact]
    public void The_lesson_about_the_board_opens_its_page()
    {
        using var hub = new Hub(server.CreateWorld(), level: 3);
        StagedPvp.JoinWithoutSide();
        Player.SetPvpModeFTUE(true, updateOnServer: false);
        PvpTeam.TakeReadyEleven(PvpSeasonFrameworkManager.Instance.mPlayingSeason!.mTeam_id[0]);
        // Sets how far the lessons have come, so that the next one due is that about the board.
        Player.SavePvpModeFtue(2);
        hub.Home.OnClickPvp();
        hub.Until(static () => Spotlight.IsShown);
        Assert.Equal(0, hub.Await<UiPvpMainScreen>()._Pages.Chosen);
    }

    [Fact]
    public void From_the_store_nobody_is_torn_into_a_match()
    {
        using var hub = new Hub(server.CreateWorld(), level: 3);
        StagedPvp.Join();
        hub.Home.OnClickPvpMatchMaking();
        var screen = hub.Await<UiPvpMatchMaking>();
        // The countdown is caught with two seconds left. The ten seconds spent in the store would
        // be more than enough to start the match, yet afterwards it begins again at 5.
        hub.Until(() => screen._Seconds.Text == "2");
        UiTopBar.ShowPvpStorePopUp(StoreCategory.Gems);
        hub.World.Tick(10 * World.TicksPerSecond);
        hub.Await<PvpStorePopUp>().HideImmediately();
        hub.Until(() => screen._Seconds.Text == "5");
    }

    [Fact]
    public void Another_opponent_is_paid_for_when_he_is_there_and_stays_until_the_match()
    {
        using var hub = new Hub(server.CreateWorld(), level: 3);
        StagedPvp.Join();
        Player.AddPremiumCurrency(100);
        // Read after the gift of 100 gems, so that the sums below need only take off the price.
        var (gems, opponents) = (Player.GetCurrPremiumCurrencyCnt(), PvpSeasonFrameworkManager.Instance.Opponents);
        hub.Home.OnClickPvpMatchMaking();
        var screen = hub.Await<UiPvpMatchMaking>();
        // A countdown at 5 is the sign that an opponent has been found; before that there is
        // nobody to remember or compare.
        hub.Until(() => screen._Seconds.Text == "5");
        var (first, price) = (opponents.Opponent, int.Parse(screen._Refresh._PriceText.Text));
        screen.OnRefresh();
        hub.Until(() => screen._Seconds.Text == "5");
        var second = opponents.Opponent;
        Assert.Equal((false, gems - price), (first == second, Player.GetCurrPremiumCurrencyCnt()));

        // Going home and coming back must neither draw a new opponent nor cost anything, so the
        // very same object is expected.
        hub.Home.OnClickHome();
        hub.Home.OnClickPvpMatchMaking();
        hub.Until(() => screen._Seconds.Text == "5");
        Assert.Same(second, opponents.Opponent);

        // Uses up the opponents already at hand, so that the next one has to come from the server,
        // which is then cut off. The purse must still be short of one price, not two.
        while (opponents.HasMore)
            opponents.FinalOpponent();
        screen.OnRefresh();
        GWManager.instance.IsUnplugged = true;
        hub.Await<UiDialog>();
        Assert.Equal(gems - price, Player.GetCurrPremiumCurrencyCnt());
    }

    [Fact]
    public void The_hand_at_the_wager_is_gone_when_he_comes_back()
    {
        using var hub = new Hub(server.CreateWorld(), level: 3);
        StagedPvp.JoinWithoutSide();
        Player.SetPvpModeFTUE(true, updateOnServer: false);
        PvpTeam.TakeReadyEleven(PvpSeasonFrameworkManager.Instance.mPlayingSeason!.mTeam_id[0]);
        PvpTutorial.FinishBoard();
        hub.Home.OnClickPvpChampions();
        hub.Until(static () => Spotlight.IsShown);
        // The lesson needs some time on the screen before Enter moves it on to the pointer.
        hub.World.Tick(60);
        hub.Press(Key.Enter);
        hub.Until(() => hub.Find<LessonPointer>() != null);
        hub.Home.OnClickHome();
        hub.Home.OnClickPvpChampions();
        // The same time passes again, so that a pointer which comes back late would be noticed
        // too.
        hub.World.Tick(60);
        Assert.Null(hub.Find<LessonPointer>());
    }

    [Fact]
    public void Who_closes_the_welcome_unread_goes_on_into_the_season()
    {
        using var hub = new Hub(server.CreateWorld(), level: 3);
        StagedPvp.JoinWithoutSide();
        hub.Home.OnClickPvp();
        hub.Await<UiPvpFTUE>();
        // Escape closes the welcome without its text having been followed, and this still counts
        // as the introduction done.
        hub.Press(Key.Escape);
        hub.Await<UIPvpModeTeamSelection>();
        Assert.True(Player.GetPvpModeFTUE());
    }

    [Fact]
    public void An_answer_that_finds_him_elsewhere_opens_nothing_there()
    {
        using var hub = new Hub(server.CreateWorld(), level: 3);
        StagedPvp.JoinWithoutSide();
        hub.Home.OnClickPvp();
        hub.Await<UiPvpFTUE>().HideImmediately();
        hub.Home.OnClickHome();

        hub.Home.OnClickPvp();
        // The loading bar shows that the answer is still on its way. He goes home before it comes,
        // and the second that follows gives it time to arrive.
        Assert.True(hub.Find<UiPvpMainScreen>()!._LoadingBar.IsActive);
        hub.Home.OnClickHome();
        hub.World.Tick(World.TicksPerSecond);
        Assert.Same(hub.Home, hub.Top);
    }

    /// <summary>
    /// The wager is 100 coins and 2 tickets. With 99 coins or with 1 ticket one half could be paid,
    /// but then both balances must stay untouched.
    /// </summary>
    [Theory]
    [InlineData(100, 2, true)]
    [InlineData(99, 2, false)]
    [InlineData(100, 1, false)]
    public void A_wager_takes_coins_and_tickets_or_neither_and_only_once(int coins, int tickets, bool isPaid)
    {
        Arrive();
        // Empties the purse first, so that he has exactly the coins of the case and not those he
        // began with as well.
        Player.ConsumeGrindCurrency(Player.GetCurrGrindCurrencyCnt());
        Player.AddGrindCurrency(coins);
        Player.AddItemToInventory(StoreItems.IdOf(RewardTypeEnum.eChampionTicket), tickets);

        Assert.Equal(isPaid, ChampionsEntry.TryPay(isPremium: false));
        // The cost of 0 takes nothing; it serves to read how many tickets he has.
        Assert.Equal(isPaid ? (0, 0) : (coins, tickets), (Player.GetCurrGrindCurrencyCnt(), new Cost(RewardTypeEnum.eChampionTicket, 0).Balance));
        // A wager that has been paid outlives the change of season: he is still let in, and both
        // prices are then 0. Unpaid, the prices stand.
        Keeper.BeginSeason("the next one");
        Assert.Equal(isPaid, ChampionsEntry.IsPaid);
        Assert.Equal(isPaid, ChampionsEntry.Wager.Amount == 0 && ChampionsEntry.Tickets(isPremium: false).Amount == 0);
    }

    [Theory]
    [InlineData(1, null)]
    [InlineData(2, "× 1.2")]
    public void A_champions_match_names_the_factor_of_the_league_points_only_where_it_changes_them(int league, string? factor)
    {
        using var hub = new Hub(server.CreateWorld(), level: 3);
        StagedPvp.Join();
        // Set before the lobby opens, which reads the league for its text.
        Keeper.GetPvpModeGwData()._CurrentLeague = league;
        hub.Home.OnClickPvpChampions();
        var lobby = hub.Await<UiChampPvpLobby>();
        // A hidden label may still hold a text, so it is read only if it is active in the scene;
        // otherwise null stands for no factor.
        Assert.Equal(factor, lobby._PointsFactor.Object.IsActiveInScene ? lobby._PointsFactor.Text : null);
    }

    [Fact]
    public void On_another_machine_he_is_no_newcomer()
    {
        Arrive();
        Player.SavePvpModeFtue(3);
        Player.SynchPvpModeFtue();
        GWManager.instance.WaitForReplies();
        // The local key goes only after the server has answered. Whatever the next arrival knows
        // can then have come from the server alone.
        PlayerPrefsPlus.DeleteKey("KEY_PVP_FTUE_COMPLETE");
        Arrive();
        Assert.Equal(3, Player.IsPvpModeFtueCompleted());
    }

    [Fact]
    public void Shares_of_a_board_begin_after_its_single_ranks()
    {
        EventRewardData[] brackets =
        [
            new(RewardBracketTypeEnum.eRank, "", 0, 1, []), new(RewardBracketTypeEnum.eRank, "", 1, 2, []), new(RewardBracketTypeEnum.eRank, "", 2, 3, []),
            new(RewardBracketTypeEnum.ePercentage, "", 0, 10, []), new(RewardBracketTypeEnum.ePercentage, "", 10, 20, []),
        ];
        // Of 50 players the first 10 percent are ranks 1 to 5. The first three have brackets of
        // their own, so the share begins at 4, and the next one covers 6 to 10.
        Assert.Equal([(1, 1), (2, 2), (3, 3), (4, 5), (6, 10)], PvpSeasonRewardDetail.Read(brackets, 50).Select(static slot => (slot._minRank, slot._maxRank)));
        // Of 20 players the first 10 percent are 2, wholly within the single ranks, so that share
        // drops out. The next reaches to rank 4 and keeps just that one.
        Assert.Equal([(1, 1), (2, 2), (3, 3), (4, 4)], PvpSeasonRewardDetail.Read(brackets, 20).Select(static slot => (slot._minRank, slot._maxRank)));
    }

    private void PlayRound(int points)
    {
        Arrive();
        Score(points);
        // News that is there before the time has passed would come from an earlier round and spoil
        // the test.
        Assert.Null(RoundNews.Waiting);
        // Two days carry him beyond the end of the running round; the arrival after it brings the
        // news.
        clock.Now += TimeSpan.FromDays(2);
        Arrive();
    }

    // In a match of the running round.
    private static void Score(int points)
    {
        var board = PvpSeasonFrameworkManager.Instance.mPlayingSeason!.lb_scoring_field;
        var record = Keeper.GetPvpModeGwData();
        (record._CurrentMatchCount, record._CurrentWinStreak) = (1, 3);
        Keeper.SavePvpModeGwData(record, updateOnServer: true);
        // Points go up in portions of at most 150, each after a report of 0: 600 makes four
        // portions, 1 makes a single one of 1, and 0 would send nothing.
        for (; points > 0; points -= 150)
        {
            GWPvpSeason.UpdateScore(board, $$"""{"{{board}}":0}""", Player.mUserProfile!.pUser);
            // With two dollar signs a value stands in double braces. The space between the last
            // two braces is needed, because two closing braces side by side would not compile
            // here.
            GWPvpSeason.UpdateScore(board, $$"""{"{{board}}":{{Math.Min(150, points)}},"override":{"RUN_RATE":9,"BALL_PLAY":12} }""", Player.mUserProfile!.pUser);
        }
        GWManager.instance.WaitForReplies();
    }

    // A new run of the game on the same machine.
    private void Arrive()
    {
        // Play has to come first, since the instances below belong to the run it starts. The
        // tables are fetched before the visit, and the replies are awaited so that callers find
        // the season settled.
        server.Play();
        StaticGameData.Instance.FetchBeforeClickPvpLobbyTileRelatedData();
        StaticGameData.Instance.FetchPvPRelatedData();
        PvpSeasonFrameworkManager.Instance.Visit(PvpSeasonFrameworkManager.Instance, static (_, _) => { });
        GWManager.instance.WaitForReplies();
    }
}
