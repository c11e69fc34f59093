/*
 * Checks the fixtures screen of a season: its pages and tabs, the fee for a match, the dialogs
 * that stop a start, the change of team and the lesson. Each test opens the screen through
 * CareerPlayer.AtFixtures, acts by keys or by calling the screen's handlers, and compares the
 * purse, the top screen and the saved state. Purse readings are taken after the setup of a test,
 * so that a gain or loss covers only the step under test. Two helpers at the end cut the
 * connection and reopen the screen.
 */
using Framework.Input;
using Game.App.Screens;
using Game.Backend;
using Game.Career;
using Game.Data.Stores;
using Game.Economy;
using Game.Home;
using Game.Match;
using Game.Modes;
using Game.Services;

namespace Game.Tests.Career;

public sealed class FixtureScreenTests
{
    /// <summary>
    /// Three wins put the next match on page 4, not 3, because the first milestone has a page of
    /// its own between the fixtures. The tab strip and the pages are then moved in turn, to show
    /// that each follows the other.
    /// </summary>
    [Fact]
    public void The_pages_show_what_is_won_next_and_locked_and_follow_their_tabs()
    {
        using var player = CareerPlayer.AtFixtures("LANTERN", wins: 3);
        var timeline = player.Screen.Timeline;

        Assert.Equal("won won won milestone next locked locked milestone", string.Join(' ', timeline.Pages.Select(static page => page switch
        {
            SeasonModeFixture { _Won.IsActive: true, _Play.IsActive: false } => "won",
            SeasonModeFixture { _Play.IsActive: true, _Fee.IsActive: false, _ChangeTeam.IsActive: false } => "next",
            SeasonModeFixture { _Locked.IsActive: true, _Play.IsActive: false } => "locked",
            SeasonModeMilestone => "milestone",
            _ => "?",
        })));
        // The opponents are the season's teams in their order, without the first.
        Assert.Equal(player.Season.GetTeamIds()[1..], timeline.Pages.OfType<SeasonModeFixture>().Select(static page => page._Sides[1].teamId));
        Assert.Equal((4, 4), (timeline.ScrollSnap.Page, timeline._TabStrip.Chosen));

        timeline._TabStrip.Chosen = 7;
        Assert.Equal(7, timeline.ScrollSnap.Page);
        timeline.ScrollSnap.Turn(-1);
        Assert.Equal(6, timeline._TabStrip.Chosen);
    }

    /// <summary>
    /// The right arrow would turn to page 1. While the spotlight is shown the timeline has to stay
    /// on page 0, even after 60 ticks.
    /// </summary>
    [Fact]
    public void The_page_in_the_light_of_the_lesson_cannot_be_turned_away()
    {
        using var player = CareerPlayer.AtFixtures("KICKOFF");
        PlayerPrefsPlus.SetInt("KEY_PLAY_OFF_BOWLING_FTUE_COMPLETE", 1);
        player.Screen.Show();
        player.Until(static () => Spotlight.IsShown);
        player.Find<Spotlight>()!._Continue.Submit();
        player.Press(Key.Right);
        player.World.Tick(60);
        Assert.Equal((true, 0), (Spotlight.IsShown, player.Screen.Timeline.ScrollSnap.Page));
    }

    [Fact]
    public void A_reward_whose_points_were_missed_in_won_matches_is_no_longer_promised()
    {
        using var player = CareerPlayer.AtFixtures("LANTERN", wins: 1);
        var (season, milestone) = (player.Season, player.Screen.Timeline.Pages.OfType<SeasonModeMilestone>().First());
        var all = season.PointsLeft(0, 0);
        // The rest of the test needs a first win to lower what can still be earned, and the second
        // milestone to have points of its own.
        Assert.True(season.PointsLeft(0, 1) < all && season.PointsLeft(1, 1) > 0);

        var rewards = season.MilestoneDetails[0].Rewards();
        // The last reward now asks for every point of the milestone. With 0 points earned and
        // fewer than that left, it is out of reach and fades, while the reward before it stays
        // bright.
        rewards[^1].requiredCPPoints = all;
        milestone._Track.Show(rewards, 0, season.PointsLeft(0, 1));

        Assert.Equal([false, true], milestone._Track.Steps.TakeLast(2).Select(static step => step._Faded.IsActive));
    }

    /// <summary>
    /// The picture carries the part of the stadium's scene name before the first underscore, so the
    /// page and the match can be compared by that part.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void A_match_is_played_on_the_ground_that_its_page_shows(int wins)
    {
        using var player = CareerPlayer.AtFixtures("LANTERN", wins);
        var shown = player.Screen.Timeline.Current!._Ground.Source;

        player.EnterTo<UISeasonModeTargetScreen>();

        Assert.Equal(shown, "pictures/grounds/" + player.Profile.mCurrPlayingMatchData!._StadiumSceneName.Split('_')[0]);
    }

    /// <summary>
    /// The start is clicked twice and Back is called before the game is killed, yet only 50 coins
    /// go. The resumed match keeps its target and stadium and costs nothing more. When it is over
    /// the page asks for 25, so the next start brings the loss to 50 + 25 = 75.
    /// </summary>
    [Fact]
    public void A_fee_is_taken_once_through_a_double_click_and_a_kill_and_a_retry_costs_less()
    {
        using var player = CareerPlayer.AtFixtures("LIVE");
        var before = player.Purse;

        player.Screen.OnClickPlayButton();
        player.World.Tick(5);
        player.Screen.OnClickPlayButton();
        player.Screen.OnBack();
        player.World.Tick(5);
        var begun = player.Profile.mCurrPlayingMatchData!;
        Assert.Same(player.Screen, player.Top);
        player.Restart();

        Assert.Equal((-50, "Continue"), (player.GainSince(before).Coins, player.Screen.Timeline.Current!._Play.Text));
        // The difficulty is fixed while a match waits to be continued.
        Assert.DoesNotContain(player.Screen._ItemGameDiff.Toggles, static toggle => toggle.IsInteractable);
        var match = new Modes.DictatedMatch(player.WalkOut());
        var resumed = player.Profile.mCurrPlayingMatchData!;
        Assert.Equal((begun._TargetScore, begun._StadiumSceneName, -50), (resumed._TargetScore, resumed._StadiumSceneName, player.GainSince(before).Coins));

        Tournaments.HomePlayer.PlayInnings(match, ".", ".");
        player.ComeBack(match.Game);
        Assert.Equal("25", player.Screen.Timeline.Current!._FeeCount.Text);
        player.EnterTo<UISeasonModeTargetScreen>();
        Assert.Equal(-75, player.GainSince(before).Coins);
    }

    [Theory]
    [InlineData("KICKOFF")]
    [InlineData("LIVE")]
    public void A_saved_match_goes_when_its_fixture_has_changed_and_its_fee_comes_back(string season)
    {
        using var player = CareerPlayer.AtFixtures(season);
        var before = player.Purse;
        player.EnterTo<UISeasonModeTargetScreen>();

        // Raising the top score makes the fixture differ from the one the match was begun with.
        // Showing the screen again then drops the saved match and evens out the purse.
        player.Season.FixtureDetails[0].MaxScore += 10;
        UiHome.Current!.ShowChildScreen(UiScreenID.SCREEN_SEASON_MODE_FIXTURE);

        Assert.Equal((-1, "Play", 0), (SeasonSlot.Current.MatchIndex, player.Screen.Timeline.Current!._Play.Text, player.GainSince(before).Coins));
        player.World.Tick(2);
        Assert.True(player.Reads("begins anew"));
        // With the match gone the difficulty can be chosen again.
        player.Screen._ItemGameDiff.Toggles[2].Submit();
        Assert.Equal(GameDifficulty.HARD, player.Profile.GetGameDifficulty(GameMode.SEASON));
    }

    /// <summary>
    /// Each case stops the start with its own dialog. Being poor means holding 49 coins against a
    /// fee of 50, and being late means that the player's time for the season has run out. Only the
    /// late player is led away from the fixtures when the dialog closes.
    /// </summary>
    [Theory]
    [InlineData("poor", "PfPurchaseItemPopup")]
    [InlineData("unplugged", "PfNotInternetPopup")]
    [InlineData("late", "PfGenericPopup")]
    public void No_match_begins_and_nothing_is_taken_when_the_player_is(string trouble, string popup)
    {
        using var player = CareerPlayer.AtFixtures("LIVE");
        if (trouble == "poor")
            player.Profile.ConsumeGrindCurrency(player.Purse.Coins - 49);
        else if (trouble == "late")
            player.Run.Record._UserSeasonEndDateTime = "2024-01-02T00:00:00Z";
        else
            Unplug(player);
        // Read after the coins were taken in the poor case, so that the comparison shows only what
        // the start does.
        var before = player.Purse;

        player.Press(Key.Enter);

        Assert.StartsWith(popup, player.Await<UiDialog>().Object.Name);
        Assert.Equal((before, false), (player.Purse, player.Run.IsUnderWay));
        player.Press(Key.Escape);
        player.Until(() => player.Top is not UiDialog);
        Assert.Equal((trouble != "late", true), (player.Top is UISeasonModeFixture, UiHome.Current!._RefUiTopBar.IsActive));
    }

    [Fact]
    public void The_pack_that_is_offered_pays_the_fee()
    {
        using var player = CareerPlayer.AtFixtures("LIVE");
        player.Profile.ConsumeGrindCurrency(player.Purse.Coins);

        player.EnterTo<PurchaseItemPopup>().mUIStoreSingleProduct.OnClickReceiver();
        player.Await<TillSheet>().ButtonClick(UiDialog.BTN_OK);
        // The purse is read only when the coins have finished flying in, so that the fee alone
        // accounts for the 50 that go next.
        player.Until(() => player.Top is UISeasonModeFixture && !RewardFlight.IsPlaying);
        player.World.Tick(30);
        var bought = player.Purse;
        player.EnterTo<UISeasonModeTargetScreen>();

        var bar = UiHome.Current!._RefUiTopBar;
        Assert.Equal((-50, true, true), (player.GainSince(bought).Coins, bar.IsActive, bar._Input.IsInteractable));
    }

    /// <summary>
    /// The text of a milestone depends on whether points were already banked there. Going to the
    /// team selection and back shows the fixtures afresh after 40 points are saved.
    /// </summary>
    [Fact]
    public void A_milestone_that_has_paid_promises_only_what_is_left()
    {
        using var player = CareerPlayer.AtFixtures("LIVE");
        Assert.Contains("every reward that your points have reached", Message());

        player.Season.SaveCPAfterMilestonCollect(milestone: 0, total: 40);
        UiHome.Current!.ShowChildScreen(UiScreenID.SCREEN_SEASON_MODE_TEAM_SELECTION_SCREEN);
        UiHome.Current.ShowChildScreen(UiScreenID.SCREEN_SEASON_MODE_FIXTURE);
        player.World.Tick(60);
        Assert.Contains("the rewards that are new", Message());

        string Message() => player.All<SeasonModeMilestone>()[0]._Message.Text;
    }

    /// <summary>
    /// The second click comes while the first change is still under way. It must neither open
    /// another dialog nor take a second 100 coins, and the one win is given up with the team.
    /// </summary>
    [Fact]
    public void A_change_of_team_is_paid_once_and_begins_the_season_anew()
    {
        using var player = CareerPlayer.AtFixtures("LIVE", wins: 1);
        var before = player.Purse;

        player.Screen.OnClickChangeTeam();
        player.Await<PfChangeTeamConfirmationPopup>().ButtonClick(UiDialog.BTN_OK);
        player.Screen.OnClickChangeTeam();
        player.Until(static () => UiHome.Current!.ShownScreenId == UiScreenID.SCREEN_SEASON_MODE_TEAM_SELECTION_SCREEN);

        Assert.IsNotAssignableFrom<UiDialog>(player.Top);
        Assert.Equal((-100, 0, -1), (player.GainSince(before).Coins, player.Run.NextFixture, player.Run.Record._CurrentUserTeamID));
    }

    [Fact]
    public void The_first_fixture_is_explained_once_and_keeps_the_player_until_he_plays()
    {
        using var player = CareerPlayer.AtFixtures("KICKOFF");
        PlayerPrefsPlus.SetInt("KEY_PLAY_OFF_BOWLING_FTUE_COMPLETE", 1);
        Reopen(player);

        Assert.True(player.Reads("three challenges"));
        // Neither Escape nor the first Enter may leave the lesson, and the next Enter starts the
        // match. The explanation does not return when the screen is reopened afterwards.
        player.Press(Key.Escape);
        player.Press(Key.Enter);
        Assert.Same(player.Screen, player.Top);
        player.EnterTo<UISeasonModeTargetScreen>();

        Reopen(player);
        Assert.False(player.Reads("three challenges"));
    }

    /// <summary>
    /// The first pass through the gold pass ends at the subscription and the second does not. The
    /// subscription is hidden at the end of a pass, so that the next one starts from the fixtures.
    /// </summary>
    [Fact]
    public void The_gold_pass_leads_to_the_subscription_only_as_often_as_allowed()
    {
        using var player = CareerPlayer.AtFixtures("KICKOFF");

        foreach (var isOffered in (bool[])[true, false])
        {
            player.Screen.OnGoldPassClicked();
            var pass = player.Await<GoldPassPopup>();
            player.EnterUntil(() => !pass.IsAlive);
            player.World.Tick(30);
            Assert.Equal(isOffered, player.Top is SubscriptionDetailsInfoPopup);
            (player.Top as UiDialog)?.HideImmediately();
        }
    }

    private static void Unplug(CareerPlayer player)
    {
        player.Server.Stop();
        InternetReachabilityVerifier.Instance.forceReverification();
        // Stopping the server is not enough, because the verifier holds its last result until the
        // forced check has failed.
        player.Until(static () => !InternetReachabilityVerifier.IsVerified);
    }

    private static void Reopen(CareerPlayer player)
    {
        UiHome.Current!.HideChildScreen();
        UiHome.Current.ShowChildScreen(UiScreenID.SCREEN_SEASON_MODE_FIXTURE);
        player.World.Tick(30);
    }
}
