/*
 * Follows the live season through time by moving the player's clock and restarting the game. Entry
 * is open for the first 10 days and the next season opens after 14, while an entry lasts 4 days
 * from the moment it is made. The tests move the clock to either side of these limits and read the
 * tile, the status and the saved record. xUnit makes a new instance for each test, so each has its
 * own player, disposed at its end.
 */
using Framework.Input;
using Framework.Stores;
using Game.App.Screens;
using Game.Career;
using Game.Data;
using Game.Economy;
using static Game.Data.SeasonModeData.UserSeasonStatus;

namespace Game.Tests.Career;

public class LiveSeasonTests : IDisposable
{
    private static readonly TimeSpan Second = TimeSpan.FromSeconds(1);

    private readonly CareerPlayer player = CareerPlayer.AtDoor(level: 5);

    private UISeasonTile Tile => player.Find<UISeasonTile>()!;

    public void Dispose() => player.Dispose();

    [Fact]
    public void The_tile_follows_the_clock_into_the_next_season()
    {
        var first = player.Live.SeasonId;
        Assert.True(Tile.goLive.IsActive && player.Reads("Entry closes in"));

        // Ten seconds before the limit the season can still be entered, and ten seconds later the
        // tile closes.
        player.Wait(TimeSpan.FromDays(10) - 10 * Second);
        Assert.Equal(eNotEnterYet, player.Live.GetUserCurrentSeasonStatus());
        player.Wait(10 * Second);
        Assert.True(!Tile.goLive.IsActive && player.Reads("The next season starts in"));
        Tile.BtnTileClick();
        player.Await<UiSeasonMainScreen>();

        player.Wait(TimeSpan.FromDays(4));
        Assert.True(Tile.goLive.IsActive);
        Assert.NotEqual(first, player.Live.SeasonId);
        // The second season starts on day 14 and its entry closes 10 days later, on day 24.
        Assert.Equal(CareerPlayer.SeasonStart.AddDays(24), UtcText.Read(player.Live.ParticipationEndDateTime));
    }

    /// <summary>
    /// Day 11 lies in the gap between two seasons. Going back 5 days gives day 6, when entry is
    /// open, so the tile must not hold on to the later state.
    /// </summary>
    [Fact]
    public void A_clock_that_was_ahead_and_is_put_right_opens_the_season_again()
    {
        player.Wait(TimeSpan.FromDays(11));
        Assert.True(!Tile.goLive.IsActive && player.Reads("The next season starts in"));
        player.Wait(TimeSpan.FromDays(-5));
        Assert.True(Tile.goLive.IsActive && player.Reads("Entry closes in"));
    }

    [Fact]
    public void An_entry_lasts_four_days_and_the_next_season_begins_afresh()
    {
        player.EnterLiveSeason(club: 3);
        var first = player.Live.SeasonId;
        player.Live.SaveSeasonEarnedCP(0, 30, updateOnServer: true);
        player.Live.AdvanceToNextFixture();
        player.World.Tick(5);

        player.Wait(TimeSpan.FromDays(3));
        player.Restart();
        Assert.True(player.Reads("Match 2 of 7") && player.Reads("Finish it within"));
        Assert.Equal((3, 30), (player.Live.GetSeasonModeGwData()._CurrentUserTeamID, player.Live.GetSeasonEarnedMilestonePoints(0)));
        // Three days and 25 hours are 97 hours, one more than the 96 that an entry lasts.
        player.Wait(TimeSpan.FromHours(25));
        Assert.Equal(eSeasonFinished, player.Live.GetUserCurrentSeasonStatus());

        // Ten more days lead to day 14 and one hour, just inside the next season. The second entry
        // counts as participation 2, starts from fixture 0 without points, and the challenge data
        // of the old season is gone.
        player.Wait(TimeSpan.FromDays(10));
        player.Restart();
        player.EnterLiveSeason(club: 4);
        var record = player.Live.GetSeasonModeGwData();
        Assert.NotEqual(first, record._CurrentSeasonID);
        Assert.Equal((4, 0, 2, 0), (record._CurrentUserTeamID, record._LastUnlockMacthIndex, record._TotalTourParticipationCount, player.Live.GetSeasonEarnedMilestonePoints(0)));
        Assert.Null(SeasonModeData.GetSeasonModeChallengeGwData(first + "_0"));
    }

    [Fact]
    public void The_clock_over_the_open_fixtures_goes_when_his_time_is_up()
    {
        player.EnterLiveSeason(club: 3);
        var clock = player.Find<UISeasonModeFixture>()!._TimeLeft;
        Assert.True(clock.IsActive && player.Reads("Finish it within 4d 00h"));
        player.Wait(TimeSpan.FromHours(97));
        Assert.False(clock.IsActive);
    }

    /// <summary>
    /// A new club clears the fixtures, the points and the players' figures. The end of the entry
    /// stays where the first club set it, although a day has passed, and the participation count
    /// stays at 1.
    /// </summary>
    [Fact]
    public void Another_club_begins_from_the_first_fixture_without_points_and_without_more_time()
    {
        player.EnterLiveSeason(club: 3);
        var end = player.Live.GetSeasonModeGwData()._UserSeasonEndDateTime;
        player.Live.SaveSeasonEarnedCP(0, 30, updateOnServer: true);
        player.Live.GetSeasonModeGwData()._SeriesCompleteUserData.mBatsmanData.Add(new() { Runs = 99 });
        player.Live.AdvanceToNextFixture();
        player.Wait(TimeSpan.FromDays(1));
        new SeasonRun(player.Live).LeaveTeam();
        player.World.Tick(5);

        player.Restart();
        player.EnterLiveSeason(club: 4);
        var record = player.Live.GetSeasonModeGwData();
        Assert.Empty(record._SeriesCompleteUserData.mBatsmanData);
        Assert.Equal((end, 0, 1, 0), (record._UserSeasonEndDateTime, record._LastUnlockMacthIndex, record._TotalTourParticipationCount, player.Live.GetSeasonEarnedMilestonePoints(0)));
    }

    /// <summary>
    /// Day 5 is past the four days of the entry but still in the same season, so the season counts
    /// as entered. Day 29 is one day into the third season, which can be entered anew. The trophy
    /// has to be handed out in both.
    /// </summary>
    [Theory]
    [InlineData(5)]
    [InlineData(29)]
    public void Who_has_won_the_final_gets_his_trophy_however_late_he_comes_back(int days)
    {
        player.EnterLiveSeason(club: 3);
        foreach (var _ in player.Live.FixtureDetails)
            player.Live.AdvanceToNextFixture();
        player.World.Tick(5);
        player.Wait(TimeSpan.FromDays(days));
        player.Restart();

        Tile.BtnTileClick();
        player.Until(() => player.Find<SeriesModeCongratulationsPopup>() != null);
        player.EnterUntil(() => player.Top is UiSeasonMainScreen { IsReady: true });
        Assert.Equal(days > 14, player.Live.GetUserCurrentSeasonStatus() == eNotEnterYet);
    }

    /// <summary>
    /// The preferences of the first run are put back after the season was begun anew, which leaves
    /// this computer with older data than the server. The older data must not bring back the win or
    /// the started match. The same club is chosen both times, so the fixture and the match tell the
    /// two states apart.
    /// </summary>
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void Fixtures_that_begin_anew_on_one_computer_begin_anew_on_the_other(int wins)
    {
        player.EnterLiveSeason(club: 3);
        if (wins > 0)
            player.Live.AdvanceToNextFixture();
        else
            new SeasonRun(player.Live).StartMatch(fee: default);
        player.World.Tick(5);
        var first = File.ReadAllBytes(DataFolder.PathOf("preferences"));

        new SeasonRun(player.Live).LeaveTeam();
        player.World.Tick(5);
        player.Restart();
        player.EnterLiveSeason(club: 3);
        player.World.Tick(5);

        File.WriteAllBytes(DataFolder.PathOf("preferences"), first);
        player.Restart();
        Tile.BtnTileClick();
        player.Await<UISeasonModeFixture>();
        Assert.Equal((3, 0, false), (player.Live.GetSeasonModeGwData()._CurrentUserTeamID, player.Run.NextFixture, player.Run.IsUnderWay));
    }

    /// <summary>
    /// A reward of 200 coins waits under the season in which it was won. After 29 days the
    /// restarted game first shows that reward, and Escape then leads on to the tile of the open
    /// season.
    /// </summary>
    [Fact]
    public void What_was_won_and_not_collected_is_handed_out_weeks_later_and_then_the_new_season_opens()
    {
        player.EnterLiveSeason(club: 1);
        var reward = new PlayoffMatchRewardUIData { isMatchWon = true, lstMatchRewards = [new(5001, 200)] };
        OfflineModeProfileData.Instance.SetPendingMatchRewardStatus(reward, player.Live.SeasonId);
        player.World.Tick(5);
        var coins = player.Profile.GetCurrGrindCurrencyCnt();

        player.Wait(TimeSpan.FromDays(29));
        player.Restart();
        player.Await<SeasonModeRewardPopup>();
        player.Press(Key.Enter);
        player.Until(() => Tile.goLive.IsActive, Key.Escape);
        Assert.Equal(coins + 200, player.Profile.GetCurrGrindCurrencyCnt());
    }

    [Fact]
    public void A_premium_club_is_for_members_and_a_closed_season_takes_no_entry()
    {
        Tile.BtnTileClick();
        player.Await<UISeasonModeTeamSelection>();
        player.Club(2).OnClick();
        player.Await<SubscriptionDetailsInfoPopup>();
        player.Press(Key.Escape);
        var screen = player.Await<UISeasonModeTeamSelection>();
        // A refused premium club leaves the selection where it was.
        Assert.Equal((true, false), (player.Club(1)._SelectionBorder!.IsActive, player.Club(2)._SelectionBorder!.IsActive));

        screen.OnNextClick();
        var question = player.Await<UiDialog>();
        // The season closes while the question is still open. The answer then brings another
        // dialog, and the player ends at the main screen without an entry.
        player.Wait(TimeSpan.FromDays(11));
        question.ButtonClick(UiDialog.BTN_NO);
        player.Await<UiDialog>();
        player.Press(Key.Enter);
        player.Await<UiSeasonMainScreen>();
        Assert.Equal("", player.Live.GetSeasonModeGwData()._CurrentSeasonID);
    }
}
