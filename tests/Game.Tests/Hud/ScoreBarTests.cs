/*
 * Checks the texts of the score bar, of the strip with the current over and of the score feed for
 * a room. Some tests enter balls straight into a ScoreCard and read ScoreTexts or the feed, with
 * no match running. The others play or enter balls through AtTheControls and read the labels of
 * the live HUD.
 */
using Framework.Input;
using Game.Engine;
using Game.Hud;
using Game.Match;
using Game.Presentation.CutScenes;
using static Game.Engine.CoreEngineInterfaceScript;
using static Game.Match.BallResultParameterStruct;

namespace Game.Tests.Hud;

public class ScoreBarTests
{
    /// <summary>
    /// Joins the texts of the active cells with spaces, as in "W 1 WD 4". A strip with no active
    /// cell gives an empty string.
    /// </summary>
    private static string Over(UICurrentOverInfo strip) => string.Join(' ', strip.Cells.Where(static cell => cell.Object.IsActive).Select(static cell => cell._Result.Text));

    /// <summary>
    /// Second row: 4, 1 and 6 make 11 from 3 balls, a rate of 11 * 6 / 3 = 22.00. That leaves 30 -
    /// 11 = 19 runs from 12 - 3 = 9 balls, or 19 * 6 / 9 = 12.67. Once the target is reached or the
    /// balls are used up, words take the place of the sum.
    /// </summary>
    [Theory]
    [InlineData(Inning.FIRST, 0, "", "CRR 0.00", "2-over match", null)]
    [InlineData(Inning.SECOND, 30, "4 1 6", "CRR 22.00", "RRR 12.67", "Need 19 runs from 9 balls")]
    [InlineData(Inning.SECOND, 12, "1 1 1 1 1 1 1 1 1 1 1", "CRR 6.00", "RRR 6.00", "Need 1 run from 1 ball")]
    [InlineData(Inning.SECOND, 8, "6 6", "CRR 36.00", "RRR 0.00", "Target reached")]
    [InlineData(Inning.SECOND, 30, "1 1 1 1 1 1 1 1 1 1 1 1", "CRR 6.00", "RRR 6.00", "Innings over")]
    public void The_bar_tells_the_rates_and_what_is_needed(Inning innings, int target, string runs, string current, string required, string? needed)
    {
        var card = ScoreCard.Of();
        foreach (var ball in runs.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            card.Enter("A", "B", "C", FromScorebook(bat: int.Parse(ball)));
        var texts = new ScoreTexts(card, new QMTModeMatchData { _gamePlayMode = GamePlayMode.BOTH, _matchInning = innings, _TargetScore = target, _BallsToPlay = 12 });
        // Null stands for an innings without a target, so the test doesn't read Target there.
        Assert.Equal((current, required, needed), (texts.CurrentRateText, texts.RequiredRateText, texts.HasTarget ? texts.Target : null));
    }

    [Fact]
    public void In_a_historical_match_the_bar_counts_on_from_where_the_star_took_over()
    {
        var card = ScoreCard.Of();
        // The card begins at ball 60, where the star comes in, and only what follows counts
        // against his target.
        card.mScore.mBall = 60;
        card.Enter("Star", "Partner", "Bowler", FromScorebook(bat: 4));
        card.Enter("Star", "Partner", "Bowler", FromScorebook(wides: 1));
        var texts = new ScoreTexts(card, new LegendaryModeMatchData { _TargetScore = 20, _BallsPlayed = 60, _BallsToPlay = 12, _RavloStartScore = 40, _RavloStartballFaced = 30 });
        // The four lifts him from 40 (30) to 44 (31), and the wide adds no ball to his count. The
        // team needs 20 - 4 - 1 = 15 from 12 - 1 = 11 balls.
        Assert.Equal(("44 (31)", "15 (11)"), (texts.StrikersScore, texts.Target));
    }

    [Theory]
    [InlineData("SeasonHud")]
    [InlineData("LegendaryHud1")]
    [InlineData("EventHud")]
    [InlineData("OfflineHud")]
    public void The_HUD_of_every_other_mode_plays_a_ball_and_pauses(string template)
    {
        using var player = new AtTheControls(TossDecision.BAT);
        var hud = player.PutOn(template);
        player.Press(Key.Space, Key.Escape);
        Assert.IsType<PausePopup>(player.Top);
        // The second Escape closes the pause, and the ball must then run to its end and be saved
        // once.
        player.Press(Key.Escape);
        player.Game.Until(() => player.Game.Card.mSavedBallList.Count == 1);
        Assert.NotEqual("", Over(hud._CurrentOverInfo));
    }

    [Fact]
    public void The_bar_follows_the_match_through_a_wicket_and_into_the_next_over()
    {
        using var player = new AtTheControls(TossDecision.BAT);
        var bar = player.Hud._ScoreBar;
        var opener = bar._TextStrikerBatsmanName.Text;
        player.Enter("W 1 wide 4");
        // The runs are 1 + 1 + 4 = 6, and the wide is no legal ball, hence 0.3. The single changes
        // the strike, so the four belongs to the other batsman, who has faced one legal ball.
        Assert.Equal(("6/1", "0.3", "4 (1)", "1 (1)"), (bar._TextTeamScore.Text, bar._TextTeamOver.Text, bar._TextStrikerScore.Text, bar._TextNonStrikerScore.Text));
        // The striker's label ends in a star and the other one doesn't, so a star is added to make
        // the names comparable.
        Assert.DoesNotContain(opener, new[] { bar._TextStrikerBatsmanName.Text, bar._TextNonStrikerBatsmanNam.Text + "*" });
        Assert.Equal("1-6 (0.3)", bar._Bowler._BowlerFiguresTxt.Text);
        Assert.Equal("W 1 WD 4", Over(bar._CurrentOverInfo));

        // The cell of the wicket now holds a single, and looks like one.
        player.Enter("wide wide wide . .");
        // Nine deliveries have been entered and the strip shows the last eight, so the wicket has
        // dropped out at the front. Dots read as 0.
        Assert.Equal("1 WD 4 WD WD WD 0 0", Over(bar._CurrentOverInfo));
        Assert.Equal(bar._CurrentOverInfo._ColorTxt, bar._CurrentOverInfo.Cells[0]._Result.Colour);

        var bowler = bar._Bowler._TextBowlerName.Text;
        // This is the sixth legal ball, after W, 1, 4 and two dots. It ends the over, so the strip
        // is emptied and another bowler starts with clean figures.
        player.Enter(".");
        Assert.Equal(("", "0-0 (0.0)"), (Over(bar._CurrentOverInfo), bar._Bowler._BowlerFiguresTxt.Text));
        Assert.NotEqual(bowler, bar._Bowler._TextBowlerName.Text);
        Assert.True(player.Hud._Prompt.IsShown && bar.IsActive);
    }

    [Fact]
    public void A_no_ball_that_is_hit_for_six_shows_seven()
    {
        using var player = new AtTheControls(TossDecision.BAT);
        // The flag is set before the ball is entered, so the six and the extra run make 7 in one
        // cell.
        player.Game.Engine.CEI_setNoBallStatus(true);
        player.Enter("6");
        Assert.Equal(("7/0", "7"), (player.Hud._ScoreBar._TextTeamScore.Text, Over(player.Hud._CurrentOverInfo)));
    }

    [Fact]
    public void Keys_alone_bowl_a_ball_and_the_bar_says_what_it_was()
    {
        using var player = new AtTheControls(TossDecision.BOWL);
        var controls = player.Hud._bowlingUIController;
        player.Press(Key.S, Key.Digit2);
        Assert.Equal((BowlingSideType.eSideRoundtheWicket, 1), (player.Game.Engine.mCurrentBowlingSideType, controls.mCurrentBowlingDeliveryTypeIndex));
        // Space goes through the choices one at a time until the speed is asked for, however many
        // states lie between.
        while (controls.mCurrentUserControlState != BowlingUIController.UserControlState.eSpeed)
            player.Press(Key.Space);
        player.Press(Key.Space);
        player.Game.Until(() => player.Hud._ScoreBar._Bowler._BowlerBallReleasePanel.IsActive);
        Assert.Equal(($"{controls.currBallSpeed:0} km/h", "POOR"), (player.Hud._ScoreBar._Bowler._BowlerSpeedTxt.Text, player.Hud._ScoreBar._Bowler._BowlerReleaseTypeTxt.Text));
    }

    [Fact]
    public void The_press_that_was_meant_for_a_scene_calls_no_ball()
    {
        using var player = new AtTheControls(TossDecision.BAT);
        var scenes = player.Game.Engine._TimeLineManager;
        scenes.PlayInGameTimeline(TimelineType.Batsman_Celebration_Boundary);
        player.Game.Until(() => !scenes._IsInGameCinematic);

        // These presses come right as the scene ends, when a player may still be trying to skip
        // it. After Settle the same Space has to work.
        player.Press(Key.Space, Key.Enter);
        Assert.True(player.Hud.WaitsForPlayer);

        player.Settle();
        player.Press(Key.Space);
        Assert.False(player.Hud.WaitsForPlayer);
    }

    [Fact]
    public void A_room_is_told_where_overs_end_and_gets_a_short_list_when_the_next_begins()
    {
        using var player = new AtTheControls(TossDecision.BAT);
        var (card, feed) = (ScoreCard.Of(), new RoomScoreFeed());
        IReadOnlyList<RealtimeScoreData> sent = [];
        // Each published list replaces the one before, so only the list sent after the seventh
        // ball is checked.
        feed.Published.Add(list => sent = list);
        foreach (var runs in new[] { 0, 0, 0, 0, 2, 4, 6 })
        {
            card.Enter("A", "B", "C", FromScorebook(bat: runs));
            feed.Add(card.mScore.GetCurrentOver(), card);
        }
        // The seventh ball opens the second over. The list is down to three balls: the 4 is marked
        // as the end of its over and the 6 as the start of the next.
        Assert.Equal([("2", false, false), ("4", false, true), ("6", true, false)], sent.Select(static ball => (ball.ballAction, ball.overStart, ball.overEnd)));
    }
}
