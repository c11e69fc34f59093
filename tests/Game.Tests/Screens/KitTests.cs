/*
 * Drives the widgets of the gallery through simulated mouse and key input and checks what they
 * report and show. xUnit makes a new instance for each test, so the constructor builds a fresh
 * world, screen manager and gallery every time. A test looks up a widget with Find, acts through
 * Click, Press or Drag, which also tick the world, and then compares the events it has collected.
 * Nothing happens between two inputs unless the world is ticked.
 */
using System.Numerics;
using Framework;
using Framework.Input;
using Framework.Ui;
using Game.App.Screens;
using Game.Launch;
using Tests;

namespace Game.Tests.Screens;

/// <summary>Uses the parts of the kit with mouse and keys, as they stand in the gallery.</summary>
public class KitTests
{
    private readonly World world = Startup.CreateWorld(seed: 1);
    private readonly SceneObject gallery;

    public KitTests()
    {
        // The manager has to be there before a test opens a popup, because the popup tests reach
        // it through its static pInstance.
        new SceneObject("screens").AddComponent<UiScreenManager>();
        gallery = world.Ui.Templates.Get("WidgetGallery").CreateSample();
        world.Tick(30);
    }

    [Fact]
    public void A_pager_comes_to_rest_on_a_whole_page_however_it_was_moved()
    {
        var pager = Find<Pager>();
        var rests = new List<int>();
        // Settled tells the page after each move. The button gives 1, the long drag 2, the short
        // drag back falls to 2 again, the wheel gives 3, the dot 1 and the first Left 0. The
        // second Left finds no page before 0 and tells nothing, hence six entries for seven moves.
        pager.Settled.Add(rests.Add);
        Click(Find<PagerControls>()._PagerAfter!);
        Drag(pager.ScreenPosition, pager.ScreenPosition - new Vector2(120, 0));
        Drag(pager.ScreenPosition, pager.ScreenPosition + new Vector2(24, 0));
        world.Input.TurnWheel(-1);
        world.Tick(30);
        // Page 3 is the last one, so the button that leads onward has to be shut by now.
        Assert.False(Find<PagerControls>()._PagerAfter!.IsInteractable);
        Click(Find<PagerControls>()._PagerDots!.Children[1]);
        world.Ui.SetFocus(pager);
        Press(Key.Left);
        Press(Key.Left);

        Assert.Equal([1, 2, 2, 3, 1, 0], rests);
        // The page number alone could be right while the strip hangs between two pages, so the
        // first page must also lie on the pager, to within half a unit.
        Assert.Equal(pager.ScreenPosition.X, pager.Children[0].Children[0].ScreenPosition.X, 0.5);
    }

    [Fact]
    public void Something_is_carried_by_dragging_or_by_two_presses_and_the_back_key_puts_it_down()
    {
        var area = Find<DragAndDrop>();
        var items = area.Object.GetComponentsInChildren<Button>().ToList();
        var drops = new List<(int, int)>();
        // Drops are noted as (from, onto) places. The first drag gives (0, 1), the one to the
        // corner of the screen ends on no item and gives nothing, and Escape puts down what the
        // click took up without a drop. The keys then take item 1 and bring it to item 0, which
        // gives (1, 0).
        area.Dropped.Add((from, onto) => drops.Add((from.Transform.SiblingIndex, onto.Transform.SiblingIndex)));
        Drag(items[0].ScreenPosition, items[1].ScreenPosition);
        Drag(items[0].ScreenPosition, Vector2.One);
        Click(items[0]);
        Press(Key.Escape);
        foreach (var key in new[] { Key.Down, Key.Down, Key.Enter, Key.Up, Key.Enter })
            Press(key);

        Assert.Equal([(0, 1), (1, 0)], drops);
        Assert.Null(area.Held);
    }

    [Theory]
    [InlineData(Key.MouseLeft)]
    [InlineData(Key.Enter)]
    public void A_double_press_picks_up_and_the_next_press_puts_down(Key key)
    {
        var area = Find<DragAndDrop>();
        var item = area.Object.GetComponentInChildren<Button>()!;
        Press(Key.Tab);
        world.Ui.SetFocus(item);
        world.Input.MovePointer(item.ScreenPosition);
        world.Tick(30);
        // Each round strikes twice, ten ticks apart, and the pair must count as one press. If the
        // second strike counted too, it would undo the first, and both rounds would end the wrong
        // way round.
        foreach (var isHeld in new[] { true, false })
        {
            world.Strike(key, held: 4, after: 6);
            world.Strike(key, held: 4, after: 30);
            Assert.Equal(isHeld, area.Held != null);
        }
    }

    [Fact]
    public void What_was_clicked_or_dragged_just_now_can_be_dragged()
    {
        var area = Find<DragAndDrop>();
        var items = area.Object.GetComponentsInChildren<Button>().ToList();
        var drops = 0;
        area.Dropped.Add((_, _) => drops++);
        // The click and both drags follow each other after four ticks instead of the usual thirty,
        // so a widget that still treats the last press as part of a double one would lose a drag.
        world.Input.MovePointer(items[0].ScreenPosition);
        world.Strike(Key.MouseLeft, held: 4, after: 4);
        for (var drag = 0; drag < 2; drag++)
            Drag(items[0].ScreenPosition, items[1].ScreenPosition, after: 4);
        Assert.Equal(2, drops);
    }

    [Fact]
    public void A_drop_down_tells_a_new_choice_and_takes_the_back_key_for_itself()
    {
        var field = Find<DropdownField>();
        var told = new List<int>();
        field.Changed.Add(told.Add);
        field.Show(["Riverside", "Dunes", "Tarnwick"], chosen: 1);
        Click(field.GetComponent<Button>()!);
        // Press would tick on for thirty ticks, but WentDown has to be read in the very tick of
        // the key. It must be false there, because the open list has used up the key and nothing
        // behind it may act on it.
        world.Input.Press(Key.Escape);
        world.Tick();
        Assert.Equal((false, false), (field.IsOpen, world.Input.WentDown(Key.Escape)));
        Click(field.GetComponent<Button>()!);
        foreach (var key in new[] { Key.Down, Key.Down, Key.Enter })
            Press(key);

        // Neither Show with a chosen entry nor closing by Escape counts as a choice, so 2 is the
        // only thing told.
        Assert.Equal([2], told);
        Assert.Equal("Tarnwick", field._DropdownText.Text);
    }

    [Fact]
    public void Under_a_spotlight_only_the_lit_button_can_be_reached()
    {
        var lit = Find<PriceButton>().Button;
        var done = new List<string>();
        lit.Clicked!.Add(() => done.Add("bought"));
        var light = Spotlight.Show(lit, "Buy it", () => done.Add("step"));
        // The click lands outside the light and must leave the choice at 0, and Tab must not lead
        // the focus away. Enter then presses the lit button, whose own handler runs before the
        // step is told and the light goes.
        Click(Find<Choices>().Toggles[1]);
        Press(Key.Tab);
        Press(Key.Enter);

        Assert.Equal(["bought", "step"], done);
        Assert.Equal((0, false), (Find<Choices>().Chosen, light.IsAlive));
    }

    [Fact]
    public void A_dialog_that_comes_during_a_lesson_is_answered_first()
    {
        var light = Spotlight.Show(Find<PriceButton>().Button, "Buy it");
        var isRead = false;
        Dialogs.Tell("KEY_YES", "KEY_NO", () => isRead = true);
        world.Tick(30);
        // The dialog came after the light, so Enter answers it and the lesson stays open.
        Press(Key.Enter);
        Assert.Equal((true, true), (isRead, light.IsAlive));
    }

    [Fact]
    public void A_lesson_about_a_popup_that_has_just_opened_lies_in_front_of_it()
    {
        var (isAnswered, isTaught) = (false, false);
        Dialogs.Tell("KEY_YES", "KEY_NO", () => isAnswered = true);
        // Here the order is the other way round: the light points at a label inside the dialog and
        // is shown after it, so Enter ends the lesson and leaves the dialog unanswered.
        Spotlight.Show(world.Scenes.FindFirst<UiDialog>()!.Object.GetComponentInChildren<Label>(), "Read this", () => isTaught = true);
        world.Tick(30);
        Press(Key.Enter);
        Assert.Equal((false, true), (isAnswered, isTaught));
    }

    [Fact]
    public void A_countdown_shows_what_is_left_and_tells_its_end_once()
    {
        var (timer, ends) = (Find<Countdown>(), 0);
        var label = timer.Object.GetComponentInChildren<Label>()!;
        // 52 hours are two days and four hours. The second Run replaces this countdown, which has
        // no callback of its own.
        timer.Run(TimeSpan.FromHours(52));
        Assert.Equal("2d 04h", label.Text);
        timer.Run(TimeSpan.FromSeconds(2), () => ends++);
        // One tick more than a second leaves a little less than one second of the two, which still
        // reads 00:01 and must not count as the end.
        world.Tick(World.TicksPerSecond + 1);
        Assert.Equal(("00:01", 0), (label.Text, ends));
        world.Tick(3 * World.TicksPerSecond);
        Assert.Equal(("00:00", 1), (label.Text, ends));
    }

    [Fact]
    public void A_bar_is_as_high_as_its_value_on_the_scale()
    {
        var chart = Find<Bars>();
        chart.Show([new Bar(17, "1"), new Bar(null, "2")]);
        world.Tick(60);
        // The drawn height is turned back into a value: its part of the chart's height times the
        // top of the scale. A bar without a value has no height and gives 0.
        var heights = chart.Object.GetComponentsInChildren<BarColumn>().Select(column => MathF.Round(column._Bar.Size.Y / chart._ChartBars.Size.Y * chart.Top));
        Assert.Equal([17, 0], heights);
    }

    /// <summary>
    /// A lone &lt; stays as text. The mark with #12 names no usable colour, so d gets none, but its
    /// end tag is still matched with it, and e is red again by the outer mark.
    /// </summary>
    [Fact]
    public void Spans_nest_and_what_is_no_mark_stays() => Assert.Equal(
        [("a < b ", null), ("c", world.Ui.Theme.Colour("red")), ("d", null), ("e", world.Ui.Theme.Colour("red"))],
        TextSpans.Of("a < b <color=red>c<color=#12>d</color>e</color></color>"));

    [Theory]
    [InlineData(0, UiDialog.BTN_YES)]
    [InlineData(1, UiDialog.BTN_NO)]
    public void The_question_with_two_buttons_answers_by_their_order(int button, int answer)
    {
        var answers = new List<int>();
        var popup = UiScreenManager.pInstance!.ShowPopup("PfGenericPopup2Btn", answers.Add)!;
        world.Tick(30);
        Click(popup._TextButton[button].Parent!);
        Assert.Equal([answer], answers);
    }

    [Fact]
    public void An_overlay_that_hides_leaves_the_popup_above_it_alone()
    {
        var overlay = new SceneObject("overlay").AddComponent<UiOverlayScreen>();
        world.Tick();
        var popup = UiScreenManager.pInstance!.ShowPopup("PfGenericPopup", null)!;
        world.Tick();
        overlay.Hide();
        // Hiding the overlay takes the overlay itself off the stack and not whatever lies on top,
        // so one entry is left and the popup lives.
        Assert.Equal((false, true, 1), (overlay.IsActive, popup.IsAlive, UiScreenManager.pInstance.Count));
    }

    private T Find<T>()
        where T : class => gallery.GetComponentInChildren<T>()!;

    private void Click(Widget widget)
    {
        world.Input.MovePointer(widget.ScreenPosition);
        Press(Key.MouseLeft);
    }

    /// <summary>
    /// Letting go first makes this a new press even if the key was still down. Each change gets its
    /// own tick, since input changed twice within a tick may not be seen as two events, and the
    /// thirty ticks at the end let movements finish.
    /// </summary>
    private void Press(Key key)
    {
        world.Input.Release(key);
        world.Tick();
        world.Input.Press(key);
        world.Tick();
        world.Input.Release(key);
        world.Tick(30);
    }

    /// <summary>
    /// The pointer goes in ten steps with a tick between them, so a way of 120 is seen as moves of
    /// 12 and not as one jump. The tick after the loop lets the end point be seen before the button
    /// is let go.
    /// </summary>
    private void Drag(Vector2 from, Vector2 to, int after = 30)
    {
        world.Input.MovePointer(from);
        world.Input.Press(Key.MouseLeft);
        for (var step = 1; step <= 10; step++)
        {
            world.Tick();
            world.Input.MovePointer(Vector2.Lerp(from, to, step / 10f));
        }
        world.Tick();
        world.Input.Release(Key.MouseLeft);
        world.Tick(after);
    }
}
