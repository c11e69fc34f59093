/*
 * Checks how a season match is booked: as a defeat when it begins, and with its real result once
 * it is decided, even if the game closes or the server goes away in between. Begin opens a staged
 * match in a new world, Win plays one to victory with a six, and Play sets the result directly.
 * OnBoard asks the server for the player's points, after a fresh entry if wanted. Record and
 * Season read static state, so a value to compare with must be kept in a local before the next
 * world is created.
 */
using Framework;
using Game.App.Content;
using Game.App.Screens;
using Game.App.Timers;
using Game.Backend;
using Game.Data;
using Game.Home;
using Game.Launch;
using Game.Match;
using Game.Pvp;
using Game.Tests.Account;
using Game.Tests.Modes;
using Game.Tests.Tournaments;
using static Game.Match.GameResult;

namespace Game.Tests.Pvp;

/// <summary>A match of the season: lost when it begins, settled once when it is decided.</summary>
public sealed class PvpMatchTests : IDisposable
{
    private readonly StandingClock clock = new() { Now = new(2026, 3, 3, 9, 0, 0, TimeSpan.Zero) };
    private readonly OwnServer server;

    public PvpMatchTests() => server = new(clock);

    private static PvpModeGWData Record => StaticGameData.Instance.GetPvpModeData().GetPvpModeGwData();

    private static PvpSeasonFrameworkManager Season => PvpSeasonFrameworkManager.Instance;

    /// <summary>
    /// The Cost asks for nothing; it serves only to look up the balance of tickets.
    /// </summary>
    private static int LeagueTickets => new Cost(RewardTypeEnum.eLeagueTicket, 0).Balance;

    public void Dispose() => server.Dispose();

    [Fact]
    public void Points_streak_and_rewards_are_booked_once_whatever_happens_to_the_game()
    {
        Win(isPlugged: true);
        // The tuple is evaluated from left to right, so the record is read before OnBoard enters
        // anew and brings its own.
        Assert.Equal((33L, 1, 33L), (Record._CurrentTrophy, Record._CurrentWinStreak, OnBoard(isNew: true)));
        var tickets = LeagueTickets;

        // The game is closed while the match still loads.
        server.Play();
        StagedPvp.Join(streak: 1);
        // Choosing is enough to book the defeat: 33 falls to 22 and the streak from 1 to 0 before
        // a ball is bowled, on the server too.
        StagedPvp.Choose();
        Assert.Equal((22L, 0, 22L), (Record._CurrentTrophy, Record._CurrentWinStreak, OnBoard()));
        Assert.EndsWith("from 33 to 22.\nYour streak fell from 1 to 0.", HomePlayer.FirstWords(server.CreateWorld()));
        Assert.Equal(22, OnBoard(isNew: true));
        Assert.Equal((0, tickets), (Record._CurrentWinStreak, LeagueTickets));

        // The server stops before the winning ball, so the 54 points are at first known only to
        // the game.
        Win(isPlugged: false);
        Assert.Equal((54L, 1), (Record._CurrentTrophy, Record._CurrentWinStreak));
        server.Start();
        Assert.Equal(54, OnBoard(isNew: true));
        // The reward for the win made offline comes exactly once, after the server is back: one
        // ticket more than before.
        Assert.Equal((1, tickets + 1), (Record._CurrentWinStreak, LeagueTickets));
    }

    [Fact]
    public void Who_closes_the_game_in_a_match_with_a_wager_hears_that_it_is_gone()
    {
        server.Play();
        StagedPvp.Join();
        // Set between joining and choosing, because choosing begins the match and takes the wager.
        ProfileManager.Instance.mCurrPVPGameMode = GamePVPMode.CHAMP_PVP;
        StagedPvp.Choose();
        World.Current.Tick();
        Assert.EndsWith("100 coins is gone.", HomePlayer.FirstWords(server.CreateWorld()));
    }

    [Fact]
    public void Enter_alone_leads_from_the_season_through_a_match_and_back()
    {
        using var player = new HomePlayer(server.CreateWorld());
        GameScenes.Open(new StagedPvp(static home => home.OnClickPvp()));
        player.EnterUntil(() => player.Find<UiPvpLobbyScreen>() is { IsActive: true });
        player.EnterUntil(() => player.Find<UiPvpMatchMaking>() is { IsActive: true });
        Assert.True(Record._IsEntryPaid);

        using var match = new DictatedMatch(new ModelMatch(player.World));
        // The entry paid for during matchmaking is used up by the match, so a further match would
        // need a new one.
        Assert.False(Record._IsEntryPaid);
        match.Game.Race.Race.Rival.CatchUp(5, match.Game.Race.Race.LastBall, 0);
        match.Enter("6");
        match.Game.Player.Destroy();
        player.EnterUntil(() => player.Find<UiPvpResultScreen>() is { IsActive: true });
        player.EnterUntil(() => player.Find<UIPvpResultWinstreakScreen>() is { IsActive: true });
        player.EnterUntil(() => player.Find<UiPvpMainScreen>() is { IsActive: true });
        // Waits for the text instead of asserting it, so the screen may take some time to show the
        // new points.
        player.Until(() => player.Find<UiPvpMainScreen>()!._Points.Text == $"{Season.LastResult!.PointsAfter}");
    }

    [Fact]
    public void A_broken_streak_can_be_bought_back_and_a_tie_keeps_it()
    {
        Play(TIE, streak: 12);
        Assert.Equal((12, 0L), (Record._CurrentWinStreak, Record._CurrentTrophy));

        // Play passes a streak of 0, which leaves the stored one alone: the 12 kept by the tie
        // falls to 7. Its return value is the gems before the decision, so the 8 for saving can be
        // checked.
        var gems = Play(LOST);
        Assert.Equal((7, 8), (Record._CurrentWinStreak, Season.LastResult!.SecureCost));
        Assert.True(Season.LastResult.Secure());
        // The streak is back already, so a second call must refuse and take no more gems.
        Assert.False(Season.LastResult.Secure());
        Assert.Equal((12, gems - 8), (Record._CurrentWinStreak, ProfileManager.Instance.GetCurrPremiumCurrencyCnt()));

        // No further match begins in the round, and the next one ends every streak.
        Play(LOST, streak: 12);
        Assert.Equal(8, Season.LastResult!.SecureCost);
        // One second past the end of the round is too late to save the streak, so it stays at 7.
        GlobalTimer.Instance.OnGetTimeSuccess(GlobalTimer.Instance.mRunningTime + (long)Season.mPlayingSeason!.RoundLeft.TotalSeconds + 1);
        Assert.False(Season.LastResult.Secure());
        Assert.Equal(7, Record._CurrentWinStreak);

        var late = Begin(streak: 12);
        // This match began in one round and is decided in the next. The defeat counts, but no
        // price for saving is offered.
        GlobalTimer.Instance.OnGetTimeSuccess(GlobalTimer.Instance.mRunningTime + (long)Season.mPlayingSeason!.NextRoundIn.TotalSeconds + 1);
        late.Race.Decide(LOST);
        late.World.Tick();
        Assert.Equal((LOST, null), (Season.LastResult!.Result, Season.LastResult.SecureCost));
    }

    [Theory]
    [InlineData(LOST, 9, "Streak: from 9 to 7", "The streak is broken. You can still save it.")]
    [InlineData(LOST, 7, "", "This defeat leaves the streak at 7.")]
    [InlineData(LOST, 0, "", "A new streak begins with the next win.")]
    [InlineData(TIE, 9, "9 wins in a row", "A tie leaves the streak as it was.")]
    public void The_result_says_what_has_become_of_the_streak(GameResult result, int streak, string told, string next)
    {
        // A defeat stops at 7: 9 falls to it and 7 stays, so only the first has something to save.
        // The line about the streak is empty when nothing was lost.
        using var match = Begin(streak);
        match.Race.Decide(result);
        match.World.Tick();
        match.Race.mUIGame!.ShowChildScreen(UiScreenID.SCREEN_PVP_RESULT);
        Assert.Equal(told, match.World.Scenes.FindFirst<UiPvpResultScreen>()!._Streak.Text);
        match.Race.mUIGame.ShowChildScreen(UiScreenID.SCREEN_PVP_RESULT_WINSTREAK);
        Assert.Equal(next, match.World.Scenes.FindFirst<UIPvpResultWinstreakScreen>()!._Info.Text);
    }

    [Fact]
    public void A_seventh_win_whose_card_he_has_names_the_coins_that_he_gets()
    {
        // Six wins are behind him, so this one is the seventh, at index 6 in the rewards and in
        // the steps on the screen.
        using var match = Begin(streak: 6);
        var card = PvpSeasonData.GetPvPTierWinstreakData(1, 1)[6].lstPvpRewards.Single(static reward => reward.iRewardType == RewardTypeEnum.eCricketerCard);
        // He already owns the card, so the win has to bring coins in its place.
        ProfileManager.Instance.AddItemToInventory(card.iRewardId, 1);
        var coins = ProfileManager.Instance.GetCurrGrindCurrencyCnt();
        match.Race.Decide(WON);
        match.World.Tick();
        // The expected number is what the balance really gained, so the screen is held to what was
        // paid and not to a fixed figure.
        coins = ProfileManager.Instance.GetCurrGrindCurrencyCnt() - coins;

        match.Race.mUIGame!.ShowChildScreen(UiScreenID.SCREEN_PVP_RESULT_WINSTREAK);
        var screen = match.World.Scenes.FindFirst<UIPvpResultWinstreakScreen>()!;
        var shown = screen._Streak._Steps.Object.GetComponentsInChildren<StreakStep>().ElementAt(6)._Rewards.Object.GetComponentsInChildren<InboxRewardItem>().Where(static item => item.IsActive);
        Assert.Contains(new(RewardTypeEnum.eGrind, coins), shown.Select(static item => item.Reward));
    }

    [Fact]
    public void A_season_that_ends_during_a_match_is_told_of_after_it()
    {
        using var match = Begin();
        // Read before time moves, because the popup must name the league of the season that has
        // ended.
        var league = Season.League!.tier_name;
        clock.Now += TimeSpan.FromDays(40);
        GlobalTimer.Instance.OnGetTimeSuccess(clock.Now.ToUnixTimeSeconds());
        match.World.Tick(World.TicksPerSecond);
        // The match goes on past the end of the season and its win must still be booked; the news
        // waits until the scoreboard is left.
        match.Race.Decide(WON);
        match.Until(() => match.World.Scenes.FindFirst<UIPvpModeScoreBoard>() is { IsReady: true });

        match.World.Scenes.FindFirst<UIPvpModeScoreBoard>()!.OnContinue();
        match.Until(static () => UiScreenManager.pInstance!.pCurrentScreen is UiPvpRewardPopup);

        GWManager.instance.WaitForReplies();
        Assert.Equal(league, ((UiPvpRewardPopup)UiScreenManager.pInstance!.pCurrentScreen!)._TextTierTitle.Text);
        Assert.InRange(RoundNews.Waiting!.Rank, 1, 20);
        // The new season starts with no matches counted, while the last result still shows this
        // win.
        Assert.Equal((0, WON), (Record._CurrentMatchCount, Season.LastResult!.Result));
    }

    // With a win spread of 1.5, a loss spread of 1.0 and 3 points off each loss.
    [Theory]
    [InlineData(500, 500, 2, WON, 90)]
    [InlineData(500, 500, 2, LOST, 57)]
    [InlineData(400, 800, 20, WON, 90)]
    [InlineData(400, 800, 20, LOST, 10)]
    [InlineData(800, 400, 20, WON, 45)]
    [InlineData(800, 400, 20, LOST, 3)]
    [InlineData(1, 1000, 20, WON, 90)]
    [InlineData(400, 800, 20, TIE, 0)]
    public void A_stronger_opponent_is_worth_more(double own, double other, float bracket, GameResult result, int points)
    {
        server.Play();
        var settings = StaticGameData.Instance.mPvpModeGlobalData;
        (settings._PvpModeScoreSpreadWin, settings._PvpModeScoreSpreadLoss, settings._PvpModeTeamRatingBracket, settings._LPReductionFactor) = ([1.5f], [1], [bracket], [3]);
        Assert.Equal(points, PvpPoints.Of(result, 1, own, other));
    }

    private ModelMatch Begin(int streak = 0)
    {
        var world = server.CreateWorld();
        GameScenes.Open(new StagedPvp { Streak = streak });
        return new ModelMatch(world);
    }

    private void Win(bool isPlugged)
    {
        using var match = new DictatedMatch(Begin());
        match.Game.Race.Race.Rival.CatchUp(5, match.Game.Race.Race.LastBall, 0);
        // The defeat booked at the start must reach the server before it stops; otherwise the
        // board would lack more than the win.
        GWManager.instance.WaitForReplies();
        if (!isPlugged)
            server.Stop();
        match.Enter("6");
        Assert.Equal(WON, match.Game.Race.pResult);
        if (isPlugged)
            GWManager.instance.WaitForReplies();
    }

    private int Play(GameResult result, int streak = 0)
    {
        var match = Begin(streak);
        var gems = ProfileManager.Instance.GetCurrPremiumCurrencyCnt();
        match.Race.Decide(result);
        // Deciding only sets the result; the tick lets the game book it before the caller looks.
        match.World.Tick();
        return gems;
    }

    private long OnBoard(bool isNew = false)
    {
        // Entering again replaces the current world, so Season and Record belong to the new entry
        // from here on. Without it the present game asks for its own row.
        if (isNew)
        {
            server.Play();
            StagedPvp.Join();
        }
        long? points = null;
        Season.RequestForSeasonLB(Season, (_, rows) => points = rows.Find(static row => row.local_user).trophy);
        GWManager.instance.WaitForReplies();
        return points!.Value;
    }
}
