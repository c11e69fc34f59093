/*
 * Drives the bowling controls as a player would, with pointer and keys on the real panel, and
 * compares what the screen shows with what the engine does. Begin must come first in each test: it
 * builds the net, gives the bowler three deliveries and calls for a ball. The steps then run from
 * delivery to pitch marker, to the swing or spin dial where there is one, to the speed needle and
 * to the run-up. Click and Tap turn a hand's actions into ticks, and Lesson stands in for a HUD
 * that teaches.
 */
using System.Numerics;
using Framework;
using Framework.Input;
using Framework.Ui;
using Game.App.Texts;
using Game.Data;
using Game.Engine;
using Game.Match;
using Tests;
using static Game.Data.Cricketer.BOWLING_DELIVERY_TYPE;
using static Game.Engine.BowlingUIController;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Tests.Engine;

/// <summary>The player bowls, with mouse or keys, through what is on the screen.</summary>
public class BowlingPanelTests
{
    private static readonly Vector2 OnThePitch = new(960, 540);

    private BowlingNet net = null!;

    private BowlingUIController Controls => net.Controls;

    private BowlingPanel Panel => Controls.Panel!;

    /// <summary>
    /// Looked up anew at every use, since the buttons change with the bowler. Inactive ones are
    /// left out, so the index counts just those on screen.
    /// </summary>
    private DeliveryInfo[] Buttons => [.. Panel.deliveryTypeHolder.Object.GetComponentsInChildren<DeliveryInfo>().Where(info => info.IsActive)];

    [Theory]
    [InlineData(70, eBowlingSelectionType.Perfect)]
    [InlineData(50, eBowlingSelectionType.Good)]
    [InlineData(30, eBowlingSelectionType.Poor)]
    [InlineData(104, eBowlingSelectionType.NoBall)]
    public void Four_clicks_bowl_a_ball_and_the_needle_is_judged_where_it_is_seen(float needle, eBowlingSelectionType quality)
    {
        Begin();
        Click(Buttons[1]._Button.ScreenPosition);
        Assert.Equal((IN_SWING, UserControlState.ePitchMarker), (Controls.pCurrentSelectedBallType, Controls.mCurrentUserControlState));
        Click(OnThePitch);
        // The click on the pitch has fixed the marker; the dial opens and the delivery can't be
        // changed any more.
        Assert.True(Panel.SwingSpinPanel.IsActive && !Panel.ButtonOf(1).AcceptsInput);
        Click(OnThePitch);
        // Waits until just short of the wanted value, because the needle moves in steps and goes
        // on while the button is pressed.
        net.Until(() => Controls.SpeedNeedle >= needle - 2);
        // The first band that holds the needle decides, so perfect is asked before good. Poor has
        // no band here and is what remains. This is read before the tap, to compare what the
        // player saw with how he was judged.
        var seenIn = IsOver(Panel.NoBallPanel) ? eBowlingSelectionType.NoBall
            : IsOver(Panel.PerfectSpeedAreaPanel) ? eBowlingSelectionType.Perfect
            : IsOver(Panel.GoodSpeedAreaPanel) ? eBowlingSelectionType.Good : eBowlingSelectionType.Poor;
        // Not a Click, which would wait a quarter of a second; the speed panel must be seen still
        // standing right after the tap.
        Tap(Key.MouseLeft);
        Assert.True(Panel.SpeedPanel.IsActive);

        net.Until(() => net.Engine.currGameState == CEI_GAMESTATE.BOWLERRUN);
        Assert.Equal((quality, quality), (seenIn, Controls.currSpeedSelectionType));
        Assert.Equal(quality == eBowlingSelectionType.NoBall, net.Engine.isNoBall);
        net.World.Tick(World.TicksPerSecond / 2);
        Assert.False(Panel.SpeedPanel.IsActive || Panel._StepPanel.IsActive);

        // Height alone counts, and the edges of the band belong to it.
        bool IsOver(Widget band) => MathF.Abs(Panel.SpeedNeedle.ScreenPosition.Y - band.ScreenPosition.Y) <= band.Size.Y / 2;
    }

    [Fact]
    public void Space_takes_the_delivery_that_is_lit_which_is_the_first_and_then_the_last_bowled()
    {
        Begin();
        Tap(Key.Space);
        Assert.Equal((STRAIGHT, UserControlState.ePitchMarker), (Controls.pCurrentSelectedBallType, Controls.mCurrentUserControlState));
        // The first round picks the second delivery by its key. In the next, Space alone must
        // bring it back, which shows that the light has moved from the first button to the last
        // choice.
        foreach (var key in (Key[])[Key.Digit2, Key.Space])
        {
            net.CallForBall();
            net.Until(() => Controls.IsChoosingDelivery);
            Tap(key);
            Assert.Equal(IN_SWING, Controls.pCurrentSelectedBallType);
        }
    }

    [Theory]
    [InlineData(5)]
    [InlineData(12)]
    public void A_double_click_takes_one_step(int ticksApart)
    {
        Begin();
        // The places are worked out before the loop, while the delivery buttons are still on
        // screen. Each row names the step that must be reached after both clicks, so a second
        // click that counted would show up as one step too many.
        foreach (var (place, step) in new[]
        {
            (Buttons[1]._Button.ScreenPosition, UserControlState.ePitchMarker), (OnThePitch, UserControlState.eSpinOrSwing),
            (OnThePitch, UserControlState.eSpeed), (OnThePitch, UserControlState.eNone),
        })
        {
            net.World.Input.MovePointer(place);
            // The two presses are ticksApart ticks apart: with 5 the button is held for 4 and up
            // for 1. The quarter of a second after the second click lets the next pair count
            // again.
            net.World.Strike(Key.MouseLeft, held: 4, after: ticksApart - 4);
            net.World.Strike(Key.MouseLeft, held: 4, after: World.TicksPerSecond / 4);
            Assert.Equal(step, Controls.mCurrentUserControlState);
        }
    }

    [Fact]
    public void A_quick_hand_drags_the_marker_at_once_and_keys_never_wait()
    {
        Begin();
        Tap(Key.Digit2);
        var before = net.Path.P3.Position;
        net.World.Input.MovePointer(OnThePitch);
        net.World.Input.Press(Key.MouseLeft);
        net.World.Tick();
        // The button goes down and the pointer moves on in the next tick, with no pause between.
        // The marker has to follow from the start, and letting go fixes it.
        net.World.Input.MovePointer(OnThePitch + new Vector2(30, 0));
        net.World.Tick();
        net.World.Input.MovePointer(OnThePitch + new Vector2(60, 0));
        net.World.Tick();
        net.World.Input.Release(Key.MouseLeft);
        net.World.Tick();
        Assert.Equal((true, UserControlState.eSpinOrSwing), (net.Path.P3.Position != before, Controls.mCurrentUserControlState));

        // Comes straight after the release, where a second click would be ignored as part of a
        // double click.
        Tap(Key.Space);
        Assert.Equal(UserControlState.eSpeed, Controls.mCurrentUserControlState);
    }

    [Fact]
    public void The_marker_stays_on_its_part_of_the_pitch_and_a_drag_takes_the_player_back_to_it()
    {
        Begin();
        Click(Buttons[1]._Button.ScreenPosition);
        net.World.Input.Press(Key.Left);
        // Long enough to run into the limit; the key for left moves the marker towards positive X.
        net.World.Tick(180);
        net.World.Input.Release(Key.Left);
        // A quarter of the pitch's width, less the marker's radius.
        Assert.Equal(1.185f - 0.252f, net.Path.P3.Position.X, 3);

        Tap(Key.Space);
        Assert.Equal(UserControlState.eSpinOrSwing, Controls.mCurrentUserControlState);
        net.World.Input.MovePointer(OnThePitch);
        net.World.Input.Press(Key.MouseLeft);
        net.World.Tick();
        // The button stays down throughout. 10 pixels still pass for an unsteady click, while 60
        // are a drag and lead back from the dial to the marker.
        foreach (var (moved, step) in new[] { (10, UserControlState.eSpinOrSwing), (60, UserControlState.ePitchMarker) })
        {
            net.World.Input.MovePointer(OnThePitch + new Vector2(moved, 0));
            net.World.Tick(2);
            Assert.Equal(step, Controls.mCurrentUserControlState);
        }
        // The marker stood at 0.933, so a value within 0.9 shows that it has followed the drag and
        // not merely changed the step.
        Assert.InRange(net.Path.P3.Position.X, -0.9f, 0.9f);
    }

    [Fact]
    public void The_buttons_follow_the_bowler_and_his_arm_and_nothing_counts_in_a_pause()
    {
        Begin();
        Assert.Equal(3, Buttons.Length);
        net.Bowler._BowlingHand = Cricketer.HAND.LEFT;
        net.Bowler.bOWLING_DELIVERY_TYPEs = [LEG_CUTTER];
        Controls.BowlingTypeLogic();
        net.Until(() => Controls.IsChoosingDelivery);
        // Names go by the way the ball turns: a left-armer's leg cutter bears the name of a
        // right-armer's off cutter.
        Assert.Equal(DeliveryNames.Of(OFF_CUTTER, Cricketer.HAND.RIGHT, Cricketer.HAND.RIGHT), Assert.Single(Buttons).deliveryNameTxt.Text);

        // Round the wicket he comes from where a right-armer comes over it.
        Assert.Equal((true, BowlingSideType.eSideOvertheWicket), (Panel.RoundTheWicketBtn.IsOn, net.Engine.mCurrentBowlingSideType));
        // For a left-armer the button and the engine's side are crossed, so "over" on the panel
        // becomes "round" in the engine.
        Click(Panel.OverTheWicketBtn.ScreenPosition);
        Assert.Equal(BowlingSideType.eSideRoundtheWicket, net.Engine.mCurrentBowlingSideType);
        Click(Buttons[0]._Button.ScreenPosition);
        net.Engine.CEI_setPauseStatus(true);
        // In a pause this click must not fix the marker, so the step stays where it was.
        Click(OnThePitch);
        Assert.Equal(UserControlState.ePitchMarker, Controls.mCurrentUserControlState);
    }

    [Theory]
    [InlineData(Cricketer.HAND.RIGHT, Cricketer.HAND.RIGHT)]
    [InlineData(Cricketer.HAND.LEFT, Cricketer.HAND.RIGHT)]
    [InlineData(Cricketer.HAND.RIGHT, Cricketer.HAND.LEFT)]
    [InlineData(Cricketer.HAND.LEFT, Cricketer.HAND.LEFT)]
    public void An_in_swinger_comes_in_at_whoever_is_on_strike(Cricketer.HAND bowler, Cricketer.HAND striker)
    {
        Begin();
        // The hand is given to the batsman at the other end, who then changes ends. So the panel
        // has to follow a new striker, not the one it started with.
        var batsmen = net.Engine.CEI_GetGamePlayBase()!.mBattingLineup;
        (net.Bowler._BowlingHand, batsmen._BatsManNonStrike.mAssignedCricketer._BattingHand) = (bowler, striker);
        batsmen.ChangeStrike();
        net.CallForBall();
        net.World.Tick(World.TicksPerSecond);

        Click(Buttons[1]._Button.ScreenPosition);
        Click(OnThePitch);
        // Gives the dial time to move before it is stopped.
        net.World.Tick(World.TicksPerSecond / 2);
        Click(OnThePitch);
        var (offSide, delivery) = (striker == Cricketer.HAND.LEFT ? -1 : 1, net.Path.Delivery);
        // The off side is at positive X for a right-hander and negative for a left-hander. A ball
        // that pitches at 0.2 and ends at 0.05 moves by -0.15: it comes in at the right-hander,
        // while for the left-hander the product is +0.15 and it goes away. The text must agree
        // with the path.
        var comesIn = (delivery.E3.X - delivery.PitchPoint.X) * offSide < 0;
        Assert.Equal(I2Utility.GetTermValue(comesIn ? "KEY_IN_SWING" : "KEY_OUT_SWING"), Panel.BallTypeTxt.Text);
    }

    [Fact]
    public void A_lesson_frees_the_buttons_itself_hears_of_each_step_and_ends_in_a_perfect_ball()
    {
        var lesson = new Lesson();
        Begin(lesson);
        Click(Buttons[1]._Button.ScreenPosition);
        // During the lesson the buttons are blocked until the lesson itself clears the flag, as
        // the next line does.
        Assert.Equal(NONE, Controls.pCurrentSelectedBallType);

        Controls.mIsBallDeliverySelected = false;
        Click(Panel.ButtonOf(Controls.TaughtDelivery).ScreenPosition);
        for (var click = 0; click < 3; click++)
            Click(OnThePitch);
        Assert.Equal(UserControlState.eSpeed, Controls.mCurrentUserControlState);
        net.World.Tick(World.TicksPerSecond);
        Click(OnThePitch);

        Assert.Equal(eBowlingSelectionType.Perfect, Controls.currSpeedSelectionType);
        // Every step that is taught is shown first and then reported as done, in this order; the
        // marker has no such pair.
        Assert.Equal("show eBowlingDeliverySelectionWithHand show eBowlingSwingSelectionWithText show eBowlingSpeedSelectionWithText", string.Join(' ', lesson.Heard));
    }

    private void Begin(Lesson? lesson = null)
    {
        net = new BowlingNet(playerDoes: GamePlayMode.BOWLING, mode: lesson == null ? GameMode.QUICK_MATCH : GameMode.SEASON);
        // The HUD must be in place before the ball is called for, or the lesson would miss the
        // first step.
        net.Path.Hud = lesson ?? IEngineHud.Nobody;
        net.Bowler.bOWLING_DELIVERY_TYPEs = [STRAIGHT, IN_SWING, SLOWER];
        // One entry for each delivery above, in the same order. Just the in-swinger has a range of
        // swing, and so a dial to stop.
        net.Bowler._BowlerDeliveryDataLst = [new(), new() { _SWING_TOTAL_min = 20, _SWING_TOTAL_max = 100 }, new()];
        net.CallForBall();
        net.World.Tick(World.TicksPerSecond);
    }

    /// <summary>And sees what to do next.</summary>
    private void Click(Vector2 place)
    {
        net.World.Input.MovePointer(place);
        Tap(Key.MouseLeft);
        // Also keeps two clicks in a row from being taken for a double click, whose second half is
        // ignored.
        net.World.Tick(World.TicksPerSecond / 4);
    }

    // As long as a hand takes.
    private void Tap(Key key) => net.World.Strike(key, held: World.TicksPerSecond / 10);

    /// <summary>
    /// Notes what it is told, in order. The other members of the interface keep their default
    /// bodies.
    /// </summary>
    private sealed class Lesson : IEngineHud
    {
        public List<string> Heard { get; } = [];

        public bool TeachesBowling => true;

        public void ShowFTUEForBowling() => Heard.Add("show");

        public void OnClickFTUEOverlayButton(FTUEType done) => Heard.Add(done.ToString());
    }
}
