/*
 * Plays real matches ball by ball and uses the screens that come up in them. Start must come first
 * in a test, as it makes the DictatedMatch that Play and Dispose rely on. Enter tells how the next
 * balls go, the model player carries them out, and Await lets him run until a wanted screen is up
 * and then switches him off. From there the test clicks and presses keys itself, and it has to
 * switch him on again before more balls are played.
 */
using Framework;
using Framework.Input;
using Framework.Tweens;
using Framework.Ui;
using Game.App.Screens;
using Game.App.Texts;
using Game.Data;
using Game.Hud;
using Game.Match;
using Game.MatchScreens;
using Game.Modes;
using Game.Presentation.CutScenes;
using Game.Tests.Modes;
using Tests;

namespace Game.Tests.Screens;

/// <summary>The screens of a real match, used with keys and mouse where the model player would only press Enter.</summary>
public sealed class MatchScreenTests : IDisposable
{
    /// <summary>
    /// Set by Start and ended by Dispose after each test; Play fails with a null reference if it is
    /// used before Start.
    /// </summary>
    private DictatedMatch dictated = null!;

    private ModelMatch Play => dictated.Game;

    public void Dispose() => dictated.Dispose();

    /// <summary>
    /// Rows 0 and 1 are picked to begin with, and a click on a picked row takes it out. With 0, 5
    /// the fifth row fills the empty first place beside 1. With 0, 1, 6, 3, 2 both go, 6 and 3 come
    /// in, and 2 finds no place. With 0, 4, 1, 0 the player taken out first comes back as the
    /// second opener.
    /// </summary>
    [Theory]
    [InlineData(new[] { 0, 5 }, new[] { 5, 1, 0, 2, 3, 4, 6 })]
    [InlineData(new[] { 0, 1, 6, 3, 2 }, new[] { 6, 3, 0, 1, 2, 4, 5 })]
    [InlineData(new[] { 0, 4, 1, 0 }, new[] { 4, 0, 1, 2, 3, 5, 6 })]
    public void The_openers_that_are_picked_go_to_the_top_and_the_rest_keep_their_order(int[] picks, int[] order)
    {
        Start(TossDecision.BAT);
        var side = Play.Match.mBattingLineup;
        var before = side._ListBatsMan.ToArray();
        Play.Match.TriggerBatsmanSelection(static () => { });
        var screen = Await<BatsmanSelectionScreen>();
        Click(screen._Players.Children[picks[0]]);
        // The first click of each case takes an opener out, and with one missing the screen must
        // not let anybody go on.
        Assert.False(screen._btnContinue!.IsInteractable);
        foreach (var pick in picks[1..])
            Click(screen._Players.Children[pick]);
        // Escape is no way round the choice: the screen stays until it is confirmed.
        Press(Key.Escape);
        Assert.True(screen.IsActive);
        Press(Key.Enter);

        // Each player is turned into his place in the copy made before the choice, so the list
        // reads as old places in their new order.
        Assert.Equal(order, side._ListBatsMan.Take(order.Length).Select(batsman => Array.IndexOf(before, batsman)));
        Assert.Equal((before[order[0]], before[order[1]]), (side._BatsManOnStrike, side._BatsManNonStrike));
        Assert.Equal(2, side._ListBatsMan.Count(batsman => batsman.mIsOnField));
    }

    [Theory]
    [InlineData(Key.MouseLeft)]
    [InlineData(Key.Enter)]
    [InlineData(Key.Space)]
    public void A_double_press_on_an_opener_takes_him_out_and_the_next_press_brings_him_back(Key key)
    {
        Start(TossDecision.BAT);
        Play.Match.TriggerBatsmanSelection(static () => { });
        var screen = Await<BatsmanSelectionScreen>();
        var opener = (Button)screen._Players.Children[0];
        Play.World.Type(Key.Tab);
        // The first round strikes twice, six ticks after each release, and must end with the
        // opener out; were both strikes counted, he would be in again. The single strike of the
        // second round then brings him back.
        foreach (var (presses, isComplete) in new[] { (2, false), (1, true) })
        {
            // Focus and pointer are both put on the row, so the same loop serves the keys and the
            // mouse.
            Play.World.Ui.SetFocus(opener);
            Play.World.Input.MovePointer(opener.ScreenPosition);
            Play.World.Tick(30);
            for (var press = 0; press < presses; press++)
                Play.World.Strike(key, held: 4, after: 6);
            Assert.Equal(isComplete, screen._btnContinue!.IsInteractable);
        }
    }

    [Fact]
    public void Openers_are_picked_as_fast_as_he_clicks()
    {
        Start(TossDecision.BAT);
        var side = Play.Match.mBattingLineup;
        var wanted = new[] { side._ListBatsMan[3], side._ListBatsMan[2] };
        Play.Match.TriggerBatsmanSelection(static () => { });
        var screen = Await<BatsmanSelectionScreen>();
        // These clicks come even closer together than a double press, but on different rows, so
        // each must count. Rows 0 and 1 go out, then 3 comes in as striker and 2 as non-striker.
        foreach (var row in new[] { 0, 1, 3, 2 })
        {
            Play.World.Input.MovePointer(screen._Players.Children[row].ScreenPosition);
            Play.World.Strike(Key.MouseLeft, held: 3, after: 3);
        }
        Click(screen._btnContinue!);
        Assert.Equal(wanted, new[] { side._BatsManOnStrike, side._BatsManNonStrike });
    }

    [Fact]
    public void A_double_click_on_who_comes_in_cuts_nothing_of_his_way_to_the_middle_but_the_next_click_does()
    {
        Start(TossDecision.BAT);
        dictated.Enter("4 W");
        var screen = Await<BatsmanSelectionScreen>();
        Play.World.Input.MovePointer(screen._btnContinue!.ScreenPosition);
        Play.World.Strike(Key.MouseLeft, held: 4, after: 6);
        // The first click confirms the batsman. This one follows six ticks after it and belongs to
        // the same double click, so the static camera must still be the last thing shown; the
        // later single click is what moves on to the striker's entry.
        Play.World.Strike(Key.MouseLeft, held: 4, after: 20);
        Assert.Equal($"{TimelineType.Static_Cam_Anim}", dictated.Shown[^1]);
        Play.World.Strike(Key.MouseLeft);
        Assert.Equal($"{TimelineType.Striker_Entry_To_Ground}", dictated.Shown[^1]);
    }

    [Fact]
    public void After_a_wicket_only_who_is_still_to_bat_can_be_sent_in()
    {
        Start(TossDecision.BAT);
        dictated.Enter("4 W");
        var screen = Await<BatsmanSelectionScreen>();
        // Taken before the click, because sending him in may move him to another place in the
        // list.
        var wanted = Play.Match.mBattingLineup._ListBatsMan[7];
        // Row 7 is chosen first; the clicks on the two openers, who have already batted, must not
        // take the choice from him.
        foreach (var row in new[] { 7, 0, 1 })
            Click(screen._Players.Children[row]);
        Click(screen._btnContinue!);
        HandBack();

        // His place in the team counts from 0, so 2 makes him the third to bat.
        Assert.Equal((wanted, 2), (Play.Match.mBattingLineup._BatsManOnStrike, wanted._IndexTeam));
    }

    [Fact]
    public void Neither_the_last_bowler_nor_one_who_has_had_his_share_can_be_picked()
    {
        Start(TossDecision.BOWL, overs: 10);
        // 24 balls are four overs. The next bowler is due then, and the first two rows must be
        // shut, one for having bowled last and one for having had his share of a ten-over innings.
        dictated.Enter(string.Join(' ', Enumerable.Repeat(".", 24)));
        var screen = Await<BowlerSelectionScreen>();
        Assert.Equal([false, false, true], screen._Players.Children.Take(3).Select(row => ((Button)row).IsInteractable));
        Click(screen._Players.Children[4]);
        Press(Key.Enter);
        Play.Player.IsEnabled = true;
        dictated.Enter(". . . . . .");
        Await<BowlerSelectionScreen>();

        Assert.Equal(6, Play.Match.mBowlingLineup._ListBowler[4].mBall);
        // Row 4 has bowled the fifth over, so he is shut for the next one while rows 2 and 3 are
        // still open.
        Assert.Equal([true, true, false], screen._Players.Children.Skip(2).Take(3).Select(row => ((Button)row).IsInteractable));
    }

    /// <summary>
    /// An over that has begun counts as the first of the five. After 2 balls the simulation stops
    /// at 30, which is 28 balls on; after 6 balls the over is full, so five whole ones follow and
    /// it stops at 36.
    /// </summary>
    [Theory]
    [InlineData(TossDecision.BOWL, ". . . . . .", 36)]
    [InlineData(TossDecision.BAT, "1 W", 30)]
    [InlineData(TossDecision.BAT, "1 . . . . W", 36)]
    public void Who_asks_for_simulation_while_he_picks_a_player_gets_the_overs_that_he_pays_for(TossDecision first, string balls, int ballsAfter)
    {
        Start(first, overs: 10);
        // Autoplay costs gems, so the profile gets just the price on top of what it has.
        ProfileManager.Instance.AddPremiumCurrency(AutoPlay.GemsForAutoplay);
        dictated.Enter(balls);
        // The two screens have the button from their common base, and who bats first decides which
        // of them comes up.
        Click((first == TossDecision.BAT ? Await<BatsmanSelectionScreen>() : (PlayerChoiceScreen)Await<BowlerSelectionScreen>())._btnSimulation);
        var choices = Find<PausePopup>()._SimulationPanel!;
        Assert.True(choices.IsActive);

        Click(choices._FiveOverSimulation.Object.GetComponentInChildren<Button>()!);
        Assert.Equal(ballsAfter, Play.Score.mBall);
        Play.Player.IsEnabled = true;
        // The match must be playable after the jump, so the model player gets one more ball.
        Play.PlayBall();
    }

    [Fact]
    public void A_second_press_at_the_toss_changes_nothing()
    {
        Start(TossDecision.BAT);
        var (team, closed) = (Play.Match.pCurrMatchData._PlayerTeamId, 0);
        StaticGameData.Instance.pUserTossWon = true;
        Play.Match.TriggerMatchActionSelection(() => closed++);
        var screen = Await<BatOrBowlScreen>();
        // The first answer, 1, chooses to bowl. The second comes before the screen has gone and
        // must neither turn the choice into batting nor run the callback again.
        screen.OnContinue(1);
        screen.OnContinue(0);
        Play.World.Tick(120);

        Assert.Equal((1, TossDecision.BOWL, team), (closed, Play.Match.Slot.Toss, Play.Match.mBowlingTeam._TeamId));
    }

    [Fact]
    public void The_cards_tell_the_innings_as_it_was_played()
    {
        Start(TossDecision.BAT);
        dictated.Enter("4 6 wide W 1");
        Play.AwaitBall();
        Play.Match.TriggerBattingScoreBoard(static () => { });
        Press(Key.Escape);
        var batting = Await<BattingCardScreen>();
        Assert.False(Find<MatchHud>().IsActive);
        // The opener made 4 and 6 off three balls, the wicket ball among them, as a wide is no
        // ball faced: 10 / 3 * 100 = 333.33, with one four and one six. He fell at 11/1, since the
        // wide added a run to the total. The first two labels of the row are left out.
        Assert.Equal(["10", "3", "333.33", "1", "1", "11/1"], Texts(batting._table._TableRows.Children[0])[2..]);
        // The last single makes it 12/1 after four legal balls, a rate of 12 / 4 * 6 = 18.
        Assert.Equal(["12/1", "(0.4 OVERS)  CRR:18"], new[] { batting._Heading._textTotal!.Text, batting._Heading._textOversAndRate!.Text });
        Press(Key.Escape);

        Play.Match.TriggerBowlingScoreCard(static () => { });
        var bowling = Await<BowlingCardScreen>();
        var batsmen = I2Utility.GetTermValue(Play.Match.mBattingTeam._CountryShortName);
        Assert.Equal(["FOW: 1-11 (0.3 OV)", "Total: 12/1", $"{batsmen} (0.4 OVERS)  CRR:18"], new[] { bowling._textWicket.Text, bowling._textScore.Text, bowling._Heading._textOversAndRate!.Text });
        Press(Key.Enter);

        Play.Match.TriggerPartnerShipScreen(static () => { });
        // The first pair put on 11, the wide included, off three balls.
        Assert.Equal("11 (3)", Await<PartnershipsScreen>()._Table.Children[0].GetComponent<UIBatsmanPartnerShipRow>()!._ScoreTotal.Text);
        Press(Key.Enter);
        // The HUD must be back once the last card is closed, and the match must wait for no screen
        // any more.
        Assert.Equal((true, null), (Find<MatchHud>().IsActive, Play.Match.AwaitedScreen));
    }

    [Theory]
    [InlineData(Key.MouseLeft)]
    [InlineData(Key.Enter)]
    public void A_double_press_on_the_card_after_an_over_calls_no_ball(Key key)
    {
        Start(TossDecision.BAT);
        dictated.Enter(". . . . . .");
        var card = Await<BattingCardScreen>();
        // The card hides the HUD, so it has to be looked for among inactive objects too.
        var hud = Play.World.Scenes.FindFirst<MatchHud>(includeInactive: true)!;
        Play.World.Input.MovePointer(card._btnContinue!.ScreenPosition);
        for (var press = 0; press < 2; press++)
            Play.World.Strike(key, held: 5, after: 5);
        Play.World.Tick(World.TicksPerSecond / 2);
        // The first press closes the card. Had the second one gone through to the HUD, it would
        // have called the ball and taken the prompt away, as Space does below.
        Assert.True(hud._Prompt.IsShown);
        Play.World.Strike(Key.Space);
        Assert.False(hud._Prompt.IsShown);
    }

    /// <summary>
    /// The first innings makes 10, so 11 are needed. A chase of 1 loses by 10 - 1 = 9 runs, and one
    /// that gets there wins by the wickets left, 10 - 1 = 9 or 10 - 2 = 8. The margin is always
    /// worded from the player's side, and 10 against 10 is a tie.
    /// </summary>
    [Theory]
    [InlineData(TossDecision.BAT, "1 . . . . . . . . . . .", " WON BY 9 RUNS")]
    [InlineData(TossDecision.BAT, "W 6 6", " LOST BY 9 WICKETS")]
    [InlineData(TossDecision.BOWL, "6 W W 6", " WON BY 8 WICKETS")]
    [InlineData(TossDecision.BOWL, "4 . . . . . . . . . . .", " LOST BY 6 RUNS")]
    [InlineData(TossDecision.BOWL, "4 6 . . . . . . . . . .", null)]
    public void The_break_names_the_target_and_the_end_the_margin_of_the_players_side(TossDecision first, string chase, string? margin)
    {
        Start(first, overs: 2);
        // Names are read before the first ball, because batting and bowling teams change places at
        // the break. The player's side bats first if he chose to bat and bowls first otherwise.
        var own = I2Utility.GetTermValue((first == TossDecision.BAT ? Play.Match.mBattingTeam : Play.Match.mBowlingTeam)._DisplayName);
        var chasers = I2Utility.GetTermValue(Play.Match.mBowlingTeam._DisplayName);
        dictated.Enter("4 6 . . . . . . . . . .");
        Assert.Equal(chasers + " NEED 11 RUNS TO WIN", Await<InningsCompleteScreen>()._textGameResult.Text);
        Play.Player.IsEnabled = true;
        dictated.Enter(chase);

        var result = margin == null ? "The match is tied" : own + margin;
        Assert.Equal(result, Await<InningsCompleteScreen>()._textGameResult.Text);
        Press(Key.Enter);
        // One tap too many, by somebody who has skipped all that followed the last ball.
        Play.World.Tick(World.TicksPerSecond / 4);
        Press(Key.Space);
        var board = Await<ScoreBoardScreen>();
        Assert.Equal(result, board._InfoTxt.Text);
        // The scoreboard does not go away by itself; it needs a press.
        Play.World.Tick(5 * World.TicksPerSecond);
        Assert.True(board.IsActive);
        Press(Key.Enter);
        Play.World.Tick();
        var shown = Assert.Single(Play.Match.mUIGame!.Object.GetComponentsInChildren<UiOverlayScreen>(), screen => screen.IsActive);
        // A tie has no margin, so it falls under the same screen as a defeat.
        Assert.Equal(margin?.Contains("WON") == true ? UiScreenID.SCREEN_QMT_MATCH_WIN : UiScreenID.SCREEN_QMT_MATCH_LOSE, shown.pID);
        Assert.Equal(TossDecision.NONE, Play.Match.Slot.Toss);
    }

    [Theory]
    [InlineData(TossDecision.BAT, 0)]
    [InlineData(TossDecision.BAT, 100)]
    [InlineData(TossDecision.BOWL, 0)]
    [InlineData(TossDecision.BOWL, 100)]
    public void A_look_at_the_scoreboard_during_a_pause_leaves_the_controls_as_they_were(TossDecision first, int ticksIntoTheBall)
    {
        Start(first);
        Play.World.Tick(ticksIntoTheBall);
        Play.Player.IsEnabled = false;
        // The model player may have been holding a key when he was switched off, and it would go
        // on acting if it were not let go.
        Play.World.Input.ReleaseAll();
        Play.World.Tick(2);
        Press(Key.Escape);
        // Names of the controls that are active on the HUD at the time of the call, so the list
        // can be compared before and after the scoreboard.
        string[] Controls() => [.. Find<MatchHud>().Object.GetComponentsInChildren<Control>().Where(control => control.IsActive).Select(control => control.Object.Name)];
        var before = Controls();
        Find<PausePopup>().HideImmediately();
        // The board is opened the way the pause menu leaves it, with the popup gone but the match
        // still paused, so closing it must bring back the paused controls and not those of play.
        Play.Match.mUIGame!.ShowChildScreen(UiScreenID.SCREEN_QMT_MODE_SCORE_BOARD);
        Click(Await<ScoreBoardScreen>()._btnContinue!);

        Assert.Equal(before, Controls());
        Press(Key.Escape);
        Assert.False(Play.Engine.isPaused);
        Play.Player.IsEnabled = true;
        Play.PlayBall();
    }

    [Fact]
    public void A_screen_comes_as_often_as_it_is_asked_for_and_brings_back_only_a_hud_that_was_there()
    {
        Start(TossDecision.BAT);
        var closed = 0;
        // The second round hides the HUD beforehand, and closing the screen must then leave it
        // hidden. That the callback runs once per round also shows that the same screen can be
        // opened again.
        foreach (var isHudThere in new[] { true, false })
        {
            Find<MatchHud>().Object.IsActive = isHudThere;
            Play.Match.TriggerPartnerShipScreen(() => closed++);
            Click(Await<PartnershipsScreen>()._btnContinue!);
            Assert.Equal(isHudThere, Find<MatchHud>().IsActive);
        }
        Assert.Equal(2, closed);
    }

    [Fact]
    public void Going_on_from_the_break_stops_no_movement_that_somebody_else_waits_for()
    {
        Start(TossDecision.BAT, overs: 2);
        dictated.Enter("4 6 . . . . . . . . . .");
        var screen = Await<InningsCompleteScreen>();
        var hasArrived = false;
        // This movement belongs to another object and runs 0.2 seconds on the same screen clock.
        // It must reach its end within the ticks that Press lets pass, although Enter closes the
        // screen in the meantime.
        Tween.Start(ProfileManager.Instance.Object, 0.2f, static _ => { }, Clocks.Screen).Then(() => hasArrived = true);

        Press(Key.Enter);

        Assert.Equal((false, true), (screen.IsActive, hasArrived));
    }

    [Fact]
    public void A_first_innings_whose_summary_is_lost_is_told_and_booked_by_its_target()
    {
        Start(TossDecision.BAT, overs: 2);
        dictated.Enter("4 6 . . . . . . . . . . 6");
        // With the summary gone, only the target of 11 still tells what the first side made. The
        // heading and the booked match work back from it to 10 runs off the full 12 balls, with
        // wickets given as 0, while the Manhattan screen shows 0/0.
        Play.Card.mMatchSummaryFirstInning.Clear();
        dictated.Enter("6");

        Assert.Equal("0/0", Await<ManhattanScreen>()._FirstInning._textTotal!.Text);
        Press(Key.Enter);
        Assert.Equal("10", Await<InningsCompleteScreen>()._FirstHeading._textTotal!.Text);
        Assert.Equal(new PlayedMatch.Side(TeamId: 2, Runs: 10, Balls: 12, Wickets: 0), PlayedMatch.Of(Play.Match.pCurrMatchData, Play.Card).Loser);
    }

    [Fact]
    public void A_forfeit_is_asked_about_and_loses_the_match()
    {
        Start(TossDecision.BAT);
        Play.Match.TriggerScoreBoard(static () => { });
        var board = Await<ScoreBoardScreen>();
        Assert.False(board._InfoTxt.IsActive);
        // Button 1 says no and the match goes on; button 0 says yes and loses it. Asking again
        // after a no must work, so both answers are given in one match.
        foreach (var (answer, result) in new[] { (1, GameResult.IN_PROGRESS), (0, GameResult.LOST) })
        {
            Click(board._ForfeitBtn);
            Click(Find<UiDialog>()._TextButton[answer].Parent!);
            Assert.Equal(result, Play.Match.pResult);
        }

        Assert.Equal((true, false, true), (StaticGameData.Instance.OfPlayer.pIsForeFiet, board._ForfeitBtn.IsActive, Play.IsOver));
        Assert.EndsWith("forfeited the match", board._InfoTxt.Text);
    }

    private static string[] Texts(Widget row) => [.. row.Object.GetComponentsInChildren<Label>().Select(label => label.Text)];

    private void Start(TossDecision first, int overs = 5) => dictated = new DictatedMatch(new Friendly { First = first, Overs = overs });

    /// <summary>
    /// Looks under the match's own UI first and then under the screen manager, where popups live.
    /// Await calls it before a screen is up, so it must also find one that is still inactive. If
    /// neither place has it, the result is null despite the mark.
    /// </summary>
    private T Find<T>()
        where T : class => Play.Match.mUIGame!.Object.GetComponentInChildren<T>() ?? UiScreenManager.pInstance!.Object.GetComponentInChildren<T>()!;

    /// <summary>Lets the model player go on until the screen comes, and takes the controls from him there.</summary>
    private T Await<T>()
        where T : MatchChildScreen
    {
        var screen = Find<T>();
        Play.Until(() => screen.IsActive);
        // He is switched off as soon as the screen is active, or he would press Enter and close it
        // while it is still getting ready. The wait for IsReady and the extra ticks come after
        // that, because the screen may not take presses before.
        Play.Player.IsEnabled = false;
        Play.Until(() => screen.IsReady);
        Play.World.Tick(20);
        return screen;
    }

    /// <summary>
    /// Gives the controls back to the model player and runs the match until the next ball is due.
    /// </summary>
    private void HandBack()
    {
        Play.Player.IsEnabled = true;
        Play.AwaitBall();
    }

    private void Click(Widget widget)
    {
        Play.World.Input.MovePointer(widget.ScreenPosition);
        Press(Key.MouseLeft);
    }

    /// <summary>
    /// Thirty ticks after the key let a screen close or open before the next step; tests about
    /// quick presses call Strike with shorter gaps instead.
    /// </summary>
    private void Press(Key key) => Play.World.Strike(key, after: 30);
}
