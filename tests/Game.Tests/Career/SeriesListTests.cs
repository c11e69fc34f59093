/*
 * Checks the way from the career's door through the list of series to the fixtures: who may enter,
 * when tokens are taken and what happens without the server. The tests start from
 * CareerPlayer.AtDoor at a given level, note the tokens, press a tile or Enter and compare.
 * KICKOFF is free and COAST_ROAD costs 3 tokens, so those two serve for most cases. Where the
 * server is stopped, the game notices only after a forced check of the connection and some ticks,
 * so these steps come before the action under test.
 */
using Framework.Input;
using Game.App.Screens;
using Game.Backend;
using Game.Career;
using Game.Data;
using Game.Home;

namespace Game.Tests.Career;

public class SeriesListTests
{
    [Fact]
    public void A_new_player_is_led_to_his_first_fixture_by_Enter_alone_and_is_told_nothing_twice()
    {
        // With isTaught off the lessons of a new player are still to come; the Enter presses below
        // must get through them too.
        using var player = CareerPlayer.AtDoor(level: 3, isTaught: false);
        player.Press(Key.Escape);
        Assert.IsType<UiSeasonMainScreen>(player.Top);
        var tokens = player.Tokens;

        player.Until(() => player.Top is UISeasonModeFixture, Key.Enter);
        var record = player.Series("KICKOFF").GetSeasonModeGwData();
        // Reaching the fixtures must have finished the lesson, chosen team 1 and put the run at
        // its first fixture, without taking a token.
        Assert.Equal((1, 1, 0, tokens), (player.Profile.IsPlayOffBowlingModeFtueCompleted(), record._CurrentUserTeamID, record._LastUnlockMacthIndex, player.Tokens));

        player.Restart();
        player.TileOf("KICKOFF");
        // No spotlight after a restart means that the finished lessons were saved, not just
        // remembered.
        Assert.Empty(player.All<Spotlight>());
        player.Press(Key.Enter);
        player.Await<UISeasonModeFixture>();
    }

    [Fact]
    public void A_run_is_paid_once_however_often_its_tile_is_pressed_and_wherever_the_game_is_killed()
    {
        using var player = CareerPlayer.AtDoor(level: 6);
        var (tile, tokens) = (player.TileOf("COAST_ROAD"), player.Tokens);
        tile.BtnTileClick();
        player.Await<UiDialog>();
        // Enter alone must answer the question with no: it leads back to the list and the tokens
        // stay.
        player.EnterTo<UiSeasonAllSeasonList>();
        Assert.Equal(tokens, player.Tokens);

        tile.BtnTileClick();
        var question = player.Await<UiDialog>();
        // A second yes, another press on the tile, a press on a different series and Escape all
        // come before the entry is complete. Together they may cost the 3 tokens of one entry and
        // must not leave the list.
        question.ButtonClick(UiDialog.BTN_YES);
        question.ButtonClick(UiDialog.BTN_YES);
        tile.BtnTileClick();
        player.All<UISeriesTile>().Single(static other => other.Season!.SeasonId == "IRON_AND_ASH").BtnTileClick();
        player.Press(Key.Escape);
        Assert.IsType<UiSeasonAllSeasonList>(player.Top);
        Assert.Equal(tokens - 3, player.Tokens);

        // The game is ended after the payment but before a team is chosen. The tile must then say
        // Continue and lead on to the team selection without taking another 3 tokens.
        player.Restart();
        Assert.Equal("Continue", player.TileOf("COAST_ROAD").lblEntry.Text);
        player.Press(Key.Enter);
        player.Await<UISeasonModeSeriesTeamSelection>();
        player.Press(Key.Enter);
        player.Await<UISeasonModeFixture>();
        Assert.Equal(("COAST_ROAD", tokens - 3), (StaticGameData.Instance.OfPlayer.CurrentSeasonId, player.Tokens));
    }

    /// <summary>
    /// COAST_ROAD needs level 4, so level 3 fails on the level. At level 12 CROWN is open, but the
    /// tokens do not suffice.
    /// </summary>
    [Theory]
    [InlineData(3, "COAST_ROAD", "level 4")]
    [InlineData(12, "CROWN", "more to enter this series")]
    public void Who_lacks_the_level_or_the_tokens_is_told_and_pays_nothing(int level, string series, string words)
    {
        using var player = CareerPlayer.AtDoor(level);
        var tokens = player.Tokens;
        player.TileOf(series).BtnTileClick();
        // The labels of the popup are joined into one text, so the words may stand in any of them.
        Assert.Contains(words, player.Await<NotCurrencyPopup>().Object.GetComponentsInChildren<Framework.Ui.Label>().Select(static label => label.Text).Aggregate(string.Concat));
        // The flag for the first entry must still be set, as a refused player has not entered.
        Assert.Equal((tokens, true), (player.Tokens, player.Series(series).GetSeasonModeGwData()._IsFlagFirstEntry));
    }

    [Fact]
    public void The_list_never_pays_for_a_new_run_by_itself_and_lets_a_champion_in_below_its_level()
    {
        using var player = CareerPlayer.AtDoor(level: 3);
        var (series, tokens) = (player.Series("COAST_ROAD"), player.Tokens);
        // Stores a run that was won and is marked for replay, in a series that would otherwise
        // need level 4. The player is at level 3, so only the win can let him in.
        series.SaveSeasonModeGwData(new() { _CurrentSeasonID = series.SeasonId, _CurrentUserTeamID = 1, _TotalTourWinCount = 1, _TourReplay = true }, updateOnServer: true);
        // Makes it the player's current series, the one the list would most likely go on with by
        // itself.
        StaticGameData.Instance.OfPlayer.CurrentSeasonId = series.SeasonId;

        var tile = player.TileOf(series.SeasonId);
        Assert.Equal(("Re-enter", tokens), (tile.lblEntry.Text, player.Tokens));
        tile.BtnTileClick();
        player.Await<UiDialog>().ButtonClick(UiDialog.BTN_YES);
        // The stored record already names team 1, and the fixtures are expected without a team
        // selection in between.
        player.Await<UISeasonModeFixture>();
        Assert.Equal(tokens - 3, player.Tokens);
    }

    /// <summary>The free series is won, so that the next one costs tokens.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Enter_leads_into_the_next_series_but_not_right_after_a_trophy(bool comesFromTrophy)
    {
        using var player = CareerPlayer.AtDoor(level: 6);
        var (list, tokens) = ((UiSeasonAllSeasonList)UiHome.Current!.GetScren(UiScreenID.SCREEN_SEASON_MODE_ALL_SEASON), player.Tokens);
        var free = player.Series("KICKOFF");
        free.SaveSeasonModeGwData(new() { _CurrentSeasonID = free.SeasonId, _TotalTourWinCount = 1 }, updateOnServer: true);
        // Has to be set before the list is shown, since the list is to behave differently from its
        // first Enter on.
        list.ComesFromTrophy = comesFromTrophy;
        UiHome.Current.ShowChildScreen(UiScreenID.SCREEN_SEASON_MODE_ALL_SEASON);
        player.Await<UiSeasonAllSeasonList>();
        player.Press(Key.Enter);

        // Right after it Enter leads back.
        player.World.Tick(30);
        // Normally Enter opens the question about the next series, which costs nothing until it is
        // answered. After a trophy no question may be up.
        Assert.Equal((tokens, !comesFromTrophy), (player.Tokens, player.Top is UiDialog));
    }

    [Fact]
    public void A_member_enters_for_nothing_and_is_offered_nothing()
    {
        using var player = CareerPlayer.AtDoor(level: 12);
        player.Profile.GetUserSubscriptionsData().AddOrUpdateUserSubscriptionList(player.Profile.GetPremiumSubscriptionProduct()!, updateToServer: true);
        var tokens = player.Tokens;
        player.Press(Key.Enter);
        player.Await<UiSeasonAllSeasonList>();
        // CROWN is the series that a player of this level cannot pay for without the subscription,
        // so getting in shows that the price was waived.
        player.TileOf("CROWN").BtnTileClick();
        player.Await<UISeasonModeSeriesTeamSelection>();
        Assert.Equal((tokens, false), (player.Tokens, player.Series("CROWN").GetSeasonModeGwData()._IsFlagFirstEntry));
    }

    [Fact]
    public void Without_the_server_the_tiles_are_grey_and_take_no_tokens()
    {
        using var player = CareerPlayer.AtDoor(level: 6);
        var (tile, tokens) = (player.TileOf("COAST_ROAD"), player.Tokens);
        // Checks the open colour first, so that the closed colour at the end is known to be a
        // change.
        Assert.Equal(player.World.Ui.Theme.Colour("career-open"), tile._SeasonBGImage.Tint);
        player.Server.Stop();
        InternetReachabilityVerifier.Instance.forceReverification();
        player.World.Tick(30);

        // The status is asked for while the server is down; the missing answer is what has to turn
        // the tile grey. The press that follows must then take nothing.
        tile.Season!.RequestForUserSeasonStatus(SeasonModeData.StatusFor.eSeasonRelated);
        player.World.Tick(30);
        tile.BtnTileClick();
        Assert.Equal((player.World.Ui.Theme.Colour("career-closed"), tokens), (tile._SeasonBGImage.Tint, player.Tokens));
    }

    [Fact]
    public void The_hand_points_to_the_career_only_while_it_can_be_reached()
    {
        using var player = CareerPlayer.AtDoor(level: 3, isTaught: false);
        player.Server.Stop();
        Assert.Empty(HandsAtHome());
        player.Server.Start();
        Assert.Single(HandsAtHome());

        // Each call makes the game check the connection again, returns to the home screen and
        // gives the hand 120 ticks to appear. That lets one test look at both states.
        List<Spotlight> HandsAtHome()
        {
            InternetReachabilityVerifier.Instance.forceReverification();
            player.World.Tick(30);
            UiHome.Current!.OnClickHome();
            player.World.Tick(120);
            return [.. player.All<Spotlight>()];
        }
    }

    /// <summary>
    /// With isWriteWaiting a change of currency is still unsent when the door is tried; the door
    /// must behave the same with and without it.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Without_the_server_the_door_asks_again_or_leads_home(bool isWriteWaiting)
    {
        using var player = CareerPlayer.AtDoor(level: 5);
        player.Press(Key.Escape);
        player.Server.Stop();
        if (isWriteWaiting)
            player.Profile.AddGrindCurrency(5);
        InternetReachabilityVerifier.Instance.forceReverification();
        player.World.Tick(30);

        UiHome.Current!.OnClickSeason(isFromFixture: false);
        // On this popup BTN_CANCEL tries again, which fails and brings up a new popup, while
        // BTN_OK gives up and leads home.
        player.Await<NotCurrencyPopup>().ButtonClick(UiDialog.BTN_CANCEL);
        player.World.Tick(30);
        player.Await<NotCurrencyPopup>().ButtonClick(UiDialog.BTN_OK);
        Assert.True(UiHome.Current.IsHomeMiddlebarActive());

        UiHome.Current.OnClickSeason(isFromFixture: false);
        var notice = player.Await<NotCurrencyPopup>();
        // The server has to be back before the button is pressed, so that the same retry now opens
        // the career.
        player.Server.Start();
        notice.ButtonClick(UiDialog.BTN_CANCEL);
        player.Await<UiSeasonMainScreen>();
    }
}
