/*
 * Follows a live tournament through its screens: choosing a club, paying once the free matches are
 * used up, playing, leaving, resuming and reading the result. The points of a club are read from
 * the board on the server before and after, so that a test compares what its match has added.
 * Tests in which a day ends use a server of their own, with a clock that the world shares. Helpers
 * at the end enter the team selection, use up the free matches, pay for the fourth and fetch the
 * points, and they must be called with the live event open or ready to be opened.
 */
using Framework.Input;
using Game.App.Content;
using Game.App.Scenes;
using Game.App.Screens;
using Game.App.Texts;
using Game.Backend;
using Game.Data;
using Game.Data.Stores;
using Game.Events;
using Game.Home;
using Game.Launch;
using Game.Match;
using Game.MatchScreens;
using Game.Modes;
using Game.Tests.Account;
using Game.Tests.Tournaments;
using Game.Tests.Walk;
using Game.Tournaments;
using Hub = Game.Backend.Events.Leaderboards;

namespace Game.Tests.Events;

/// <summary>The live tournament, from the choice of a club to the points that a match has brought it.</summary>
public sealed class LiveMatchTests : IDisposable
{
    /// <summary>
    /// This clock stands still, so the points of the invented crowd do not change between two
    /// readings of the board.
    /// </summary>
    private readonly OwnServer server = new(new StandingClock { Now = new(2026, 3, 2, 9, 0, 0, TimeSpan.Zero) });

    private static ProfileManager Player => ProfileManager.Instance;

    private static EventData Playing => EventFrameworkManager.Instance.mPlayingEvent!;

    public void Dispose() => server.Dispose();

    [Theory]
    [InlineData("6", ".", "+10 POINTS", 10)]
    [InlineData(".", "6", "+2 POINTS", 2)]
    public void A_match_moves_the_club_that_the_player_has_taken(string own, string opponents, string line, int points)
    {
        using var player = new HomePlayer(server.CreateWorld());
        var sides = EnterLiveMatch(player);
        // Pressed before a club has been chosen, which must bring a message and leave the player
        // on this screen.
        sides.OnClickContinue();
        Assert.Equal("Choose your club for today.", sides._Message._discardText.Text);
        sides.m_liveTeams.Chosen = 1;
        sides._ItemOverSelection.Chosen = 0;
        sides.OnClickContinue();
        player.EnterTo<UIPlayingXIManagementScreen>();
        var theirs = player.EnterTo<UIOpponentPlayingXIManagementScreen>();
        // The opponent's eleven can be looked at but not changed.
        Assert.DoesNotContain(theirs.Object.GetComponentsInChildren<PlayerManagementWidget>(), static row => row._Row.IsInteractable);
        // The chosen index is 1, so the club is the second of the event's ids. Its points are
        // taken before the match, because the crowd has already given it some.
        var (club, before) = (Playing.Config.mEventDetailData._TeamIds[1], PointsOf(Playing.Config.mEventDetailData._TeamIds[1]));

        var match = player.EnterMatch();
        // Both innings get the same two strings, one for each side, so it does not matter who bats
        // first.
        HomePlayer.PlayInnings(match, own, opponents);
        HomePlayer.PlayInnings(match, own, opponents);
        var result = (LiveResultScreen)player.AwaitResult(match);
        Assert.Equal((line, 1, club), (result._MatchPoints.Text, Playing.Progress._noOfMatchPlayed, Playing.Progress._selectedTeamID));
        // A side that hit sixes must have a score that does not start with 0. This also shows that
        // the player's own score stands first.
        Assert.Equal((own == "6", opponents == "6"), (result._Scores[0].Text[0] != '0', result._Scores[1].Text[0] != '0'));
        // What the screen promises must also have arrived at the club: 10 points for the win, 2
        // for the defeat.
        Assert.Equal(points, PointsOf(club) - before);
    }

    [Fact]
    public void A_match_given_up_before_its_first_ball_brings_the_club_nothing()
    {
        using var player = new HomePlayer(server.CreateWorld());
        var sides = EnterLiveMatch(player);
        sides.m_liveTeams.Chosen = 0;
        sides.OnClickContinue();
        player.EnterTo<UIPlayingXIManagementScreen>();
        var match = player.WalkOut();
        match.Game.AwaitBall();
        // Without the automatic player the first ball is never played, and the match stays where
        // it is.
        match.Game.Player.Destroy();
        var before = PointsOf(Playing.Config.mEventDetailData._TeamIds[0]);
        match.Game.Match.TriggerScoreBoard(static () => { });
        player.Await<ScoreBoardScreen>().OnForfiet();
        player.Await<UiDialog>().ButtonClick(UiDialog.BTN_YES);
        player.World.Tick(60);
        // Giving up leads to the screen for a defeat, but with its own text and without the points
        // that a match lost in play would bring.
        var result = player.EnterTo<UiLiveTournamentModeLose>();
        Assert.StartsWith("You gave the match up", result._TextInfo.Text);
        Assert.Equal(before, PointsOf(Playing.Config.mEventDetailData._TeamIds[0]));
    }

    [Fact]
    public void Whoever_leaves_a_live_match_may_go_on_with_it()
    {
        using var player = new HomePlayer(server.CreateWorld());
        var sides = EnterLiveMatch(player);
        sides.m_liveTeams.Chosen = 0;
        sides.OnClickContinue();
        player.EnterTo<UIPlayingXIManagementScreen>();
        var match = player.WalkOut();
        match.Game.AwaitBall();
        match.Game.Player.Destroy();
        // The match is counted as soon as its first ball is awaited, so leaving it does not give
        // back a free match.
        Assert.Equal(1, Playing.Progress._noOfMatchPlayed);
        MainContoller.pInstance.SwitchScene(SceneNames.Home);
        player.Await<UIQuickMatchResumeScreen>();
    }

    /// <summary>
    /// A paid match is left, the day ends, and the match must still be found at the tile of the
    /// next day. The test then asks about resuming, with and without a fee, and finally gives the
    /// match up.
    /// </summary>
    [Fact]
    public void A_match_left_overnight_waits_at_the_next_days_tile_and_who_gives_it_up_has_his_fee_back()
    {
        var clock = new WalkClock();
        using var other = new OwnServer(clock);
        using var player = new HomePlayer(other.CreateWorld());
        player.World.RealTime = clock;
        var coins = PayForFourthMatch(player);
        var match = player.WalkOut();
        match.Game.AwaitBall();
        match.Game.Player.Destroy();

        MainContoller.pInstance.SwitchScene(SceneNames.Home);
        // The offer at home is declined for now; the match must not be lost by that.
        player.Await<UIQuickMatchResumeScreen>().OnBack();
        clock.PassHours(25);
        player.World.Tick(60);
        UiHome.Current!.OnClickLiveTournament();
        player.Await<UILiveTournamentHomeScreen>();
        player.World.Tick(60);
        // Exactly one tile may be open to enter, and it must offer to resume, not to start
        // something new.
        Assert.Equal(["Resume"], player.All<UILiveTournamentEventTile>().Where(static tile => tile._EnterPanel.IsActive).Select(static tile => tile._TextEnter.Text));
        player.Find<UILiveTournamentEventTile>()!.OnEventTileClick();
        var waiting = player.Await<UIQuickMatchResumeScreen>();
        Visitor.Until(() => waiting.IsReady);
        // The fee of 100 is still with the match; neither the night nor the visit to home has
        // returned it.
        Assert.Equal(coins - 100, Player.GetCurrGrindCurrencyCnt());
        var stake = LiveStake.Load()!;
        // The array is filled before the loop starts, so the real fee is kept although the first
        // round overwrites it. Its place at the end matters too: the second round saves it again,
        // and the refund below depends on it.
        foreach (var fee in new[] { 0, stake.Fee })
        {
            stake.Fee = fee;
            stake.Save();
            waiting.OnButtonClick(ResumeScreen.Button_Tag.ResumeMatch);
            var question = player.Await<UiDialog>();
            // The question always says that there are no points, but speaks of the payment when
            // there was one.
            Assert.True(player.Reads("no points") && player.Reads("What you paid") == fee > 0);
            // Going back must leave the match waiting, so that it can be asked about again.
            question.ButtonClick(UiDialog.BTN_BACK);
            player.World.Tick(60);
        }
        Assert.True(waiting.IsActive && player.Reads("Resume"));
        waiting.OnButtonClick(ResumeScreen.Button_Tag.NewMatch);
        player.Await<UiDialog>().ButtonClick(UiDialog.BTN_YES);
        player.Await<UiLiveTeamSelectionScreen>();
        // Choosing a new match gives the old one up, and the fee returns: the player has what he
        // had before he paid.
        Assert.Equal(coins, Player.GetCurrGrindCurrencyCnt());
        player.World.Tick(60);
    }

    [Fact]
    public void After_the_free_matches_each_is_paid_for_and_the_payment_ends_with_the_match_or_the_visit()
    {
        using var player = new HomePlayer(server.CreateWorld());
        var sides = EnterLiveMatch(player);
        // Leaves exactly 140 coins, which is enough for one fee of 100 but not for two.
        Player.ConsumeGrindCurrency(Player.GetCurrGrindCurrencyCnt() - 140);
        UseUpFreeMatches(sides);
        Assert.Equal((false, true, "100"), (sides.continueButton.Object.IsActive, sides.currencyButton.Object.IsActive, sides._Price.Text));

        sides.OnClickConsumeCurrency();
        player.Await<UIPlayingXIManagementScreen>().OnBack();
        // Going back from the eleven does not end the visit, so the payment still holds: 40 coins
        // are left and the match can be entered without paying again.
        Assert.Equal((40, true), (Player.GetCurrGrindCurrencyCnt(), player.Await<UiLiveTeamSelectionScreen>().continueButton.Object.IsActive));
        // Leaving the team selection ends the visit and with it the payment.
        sides.OnBack();
        player.Await<UiDialog>().ButtonClick(UiDialog.BTN_YES);
        player.Await<UILiveTournamentHomeScreen>();
        sides = EnterLiveMatch(player);
        sides.OnClickConsumeCurrency();
        Assert.Equal("NOT ENOUGH CURRENCY.", sides._Message._discardText.Text);
        // A refused payment must take nothing.
        Assert.Equal(40, Player.GetCurrGrindCurrencyCnt());
    }

    [Fact]
    public void Who_has_taken_the_other_club_elsewhere_is_told_and_plays_for_that()
    {
        using var player = new HomePlayer(server.CreateWorld());
        var sides = EnterLiveMatch(player);
        var clubs = Playing.Config.mEventDetailData._TeamIds;
        // Writes the second club for this user straight to the server, past the local progress, as
        // another device would.
        GWManager.LiveTournament_SetUserTeamFormMatch(Playing.mEventId, Player.mUserProfile!.pUser, clubs[1], clubs[0], "elsewhere");
        GWManager.instance.WaitForReplies();

        sides.m_liveTeams.Chosen = 0;
        sides.OnClickContinue();
        // Enter is pressed during the wait to get past whatever stands before the message.
        player.Until(() => player.Reads("other club"), pressing: Key.Enter);
        // The choice made elsewhere wins over the one made here, both in the progress and in the
        // selection on the screen.
        Assert.Equal((clubs[1], 1), (Playing.Progress._selectedTeamID, sides.m_liveTeams.Chosen));
    }

    [Fact]
    public void A_day_that_ends_over_the_elevens_is_told_and_what_was_paid_comes_back()
    {
        var clock = new WalkClock();
        using var other = new OwnServer(clock);
        using var player = new HomePlayer(other.CreateWorld());
        player.World.RealTime = clock;
        var coins = PayForFourthMatch(player);
        player.EnterTo<UIOpponentPlayingXIManagementScreen>();

        clock.PassHours(25);
        player.World.Tick(60);
        // The day is already over when the player goes on, so this step must be refused and no
        // match may begin.
        player.Find<UIOpponentPlayingXIManagementScreen>()!.OnContinueBtnClick();
        player.Until(() => player.Reads("event is over"));
        // Compared in this way because the result may be null: no saved match is as good as one
        // that is not active.
        Assert.NotEqual(true, QuickMatchPrefs.Load(GameMode.LIVETOURNAMENT_EVENT)?.IsMatchActive);
        player.Await<UiDialog>().ButtonClick(UiDialog.BTN_YES);
        player.Await<UILiveTournamentHomeScreen>().Show();
        Assert.Equal(coins, Player.GetCurrGrindCurrencyCnt());

        // The refund has already been made, so this stake stands for itself: settled as won after
        // the day is over, it brings another 100.
        new LiveStake { EventId = Playing.mEventId, FeeKind = RewardTypeEnum.eGrind, Fee = 100 }.Settle(isWon: true);
        Assert.Equal(coins + 100, Player.GetCurrGrindCurrencyCnt());
    }

    [Fact]
    public void A_match_that_is_played_past_midnight_says_why_it_brings_nothing()
    {
        var clock = new WalkClock();
        using var other = new OwnServer(clock);
        using var player = new HomePlayer(other.CreateWorld());
        player.World.RealTime = clock;
        PayForFourthMatch(player);
        var match = player.WalkOut();
        // One innings lies before the end of the day and one after it, so the match begins in time
        // and is decided too late.
        HomePlayer.PlayInnings(match, "6", ".");

        clock.PassHours(25);
        HomePlayer.PlayInnings(match, "6", ".");
        var result = (LiveResultScreen)player.AwaitResult(match);
        Assert.Equal("The day ended before your match did, so it brings nothing.", result._TextInfo.Text);
        // The reason replaces the usual lines; promising points next to it would contradict it.
        Assert.False(player.Reads("POINTS") || player.Reads("for your club"));
    }

    [Fact]
    public void The_morning_after_home_says_which_club_has_won()
    {
        var clock = new StandingClock { Now = new(2026, 3, 2, 9, 0, 0, TimeSpan.Zero) };
        using var other = new OwnServer(clock);
        other.Play();
        var day = StagedEvent.Choose(isLive: true);
        // Submits one match without points and one with 10, both for the first club.
        foreach (var won in (int[])[0, 10])
            GWManager.LiveTournament_SubmittScoreForMatch(day.mEventId, GWManager.User!, day.Config.mEventDetailData._TeamIds[0], won, null);
        GWManager.instance.WaitForReplies();

        clock.Now += TimeSpan.FromDays(1);
        using var player = new HomePlayer(other.CreateWorld());
        GameScenes.Open("home");
        var told = player.Await<EventRewardsBlockPopup>()._Result.Text;
        // The day is named explicitly, because by now another event may be the one being played.
        // The winner is worked out from the board, since the crowd's points count as well as the
        // 10 submitted.
        var points = day.Config.mEventDetailData._TeamIds.ToDictionary(static club => club, club => PointsOf(club, day.mEventId));
        var (winner, loser) = (points.MaxBy(static side => side.Value), points.MinBy(static side => side.Value));
        Assert.Equal($"{I2Utility.GetTermValue(LiveMatch.FindClub(winner.Key)!._DisplayName)} won the day: {winner.Value} points to {loser.Value}.", told);
    }

    [Fact]
    public void A_match_takes_no_tickets_whoever_bats()
    {
        server.Play();
        // The parts of a tuple are evaluated from left to right, so the event has been chosen
        // before its rules are read.
        var (rows, rules) = (StagedEvent.Choose(isLive: true).Config.m_LiveTournamantMatchRewards, Playing.Config.liveTournamentEventData);
        // Victory and defeat over two and five overs, all four autoplayed; the tickets must stay
        // between 0 and 100.
        foreach (var (isWon, overs) in new[] { (false, GameOvers.Over2), (false, GameOvers.Over5), (true, GameOvers.Over2), (true, GameOvers.Over5) })
            Assert.InRange(MatchReward.Of(rows, isWon, rules.gameDifficulty, overs, isAutoplayed: true).Total.Tickets, 0, 100);
    }

    [Fact]
    public void A_screen_that_stays_open_past_the_match_goes_on_with_the_next()
    {
        var clock = new WalkClock();
        using var other = new OwnServer(clock);
        using var player = new HomePlayer(other.CreateWorld());
        player.World.RealTime = clock;
        GameScenes.Open(new StagedEvent(static home => home.OnClickLiveTournament()));
        var screen = player.Await<UILiveTournamentHomeScreen>();
        Visitor.Until(() => screen.LiveCountText.Text != "");

        // Emptied by hand, so that text found here later must have been written by the screen
        // after the day had changed.
        screen.LiveCountText.Text = "";
        clock.PassHours(25);
        Visitor.Until(() => screen.LiveCountText.Text != "");
    }

    /// <summary>
    /// Leads to the team selection from wherever the player is. The first call opens the event,
    /// closes the rules and sets the preference below; a later one finds the tournament screen open
    /// and goes straight to its tile.
    /// </summary>
    private static UiLiveTeamSelectionScreen EnterLiveMatch(HomePlayer player)
    {
        if (player.Find<UILiveTournamentHomeScreen>() == null)
        {
            GameScenes.Open(new StagedEvent(static home => home.OnClickLiveTournament()));
            player.Await<UILiveTournamentHomeScreen>();
            player.Await<LiveRulesPopup>().Hide();
            player.World.Tick(60);
            PlayerPrefsPlus.SetBool("KEY_FTUE_QMTM_PLAYER_CHANGE", true);
        }
        // The tiles depend on the server's answers, so these are awaited and one tick is given
        // before a tile is looked for.
        GWManager.instance.WaitForReplies();
        player.World.Tick();
        player.Find<UILiveTournamentEventTile>()!.OnEventTileClick();
        return player.Await<UiLiveTeamSelectionScreen>();
    }

    /// <returns>What he had before.</returns>
    private static int PayForFourthMatch(HomePlayer player)
    {
        // Entering comes first in the tuple because it opens the event; the coins are counted
        // after it and before the payment.
        var (sides, coins) = (EnterLiveMatch(player), Player.GetCurrGrindCurrencyCnt());
        UseUpFreeMatches(sides);
        sides.OnClickConsumeCurrency();
        player.Await<UIPlayingXIManagementScreen>();
        return coins;
    }

    private static void UseUpFreeMatches(UiLiveTeamSelectionScreen sides)
    {
        // Three matches played use up what is free. The club is set along with them, and the
        // screen is shown again because it does not learn of the change otherwise.
        Player.SaveEventProgression(Playing.Progress with { _noOfMatchPlayed = 3, _selectedTeamID = Playing.Config.mEventDetailData._TeamIds[0] }, updateOnServer: true);
        sides.Show();
    }

    // Whoever plays nothing sees the invented crowd stand still, since the clock does.
    private static int PointsOf(int club, string? day = null)
    {
        var points = -1;
        // The listener has to be in place before the request is sent. A failed request leaves the
        // -1, which cannot be mistaken for a score, and a club that is missing from the board ends
        // the test with an exception.
        OneReply.Await(Hub.OnGetMatchLeaderBoardSucess, Hub.OnGetMatchLeaderBoardFail, "test", rows => points = rows.Find(row => row.team_id == $"{club}")!.score, static _ => { });
        GWManager.LiveTournament_GetMatchLeaderBoard(day ?? Playing.mEventId, "test");
        GWManager.instance.WaitForReplies();
        return points;
    }
}
