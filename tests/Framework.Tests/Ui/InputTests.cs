/*
 * Plays a person at the mouse and keyboard against a whole world, and checks what the widgets make
 * of it. Input calls only queue what happened; a tick of the world takes it in, and a press and
 * its release need a tick of their own. Buttons made by AddButton write their names into one list
 * when clicked, so a test can compare both the number and the order of clicks. Where a page
 * changes and the next click is meant to count, LookAround first lets half a second pass. xUnit
 * builds the class anew for each case, so neither world nor list is shared.
 */
using System.Numerics;
using Framework.Input;
using Framework.Ui;
using Tests;

namespace Framework.Tests.Ui;

public class InputTests
{
    private readonly World world = new();
    /// <summary>
    /// Holds the names of clicked buttons in the order of the clicks; the test of typing puts the
    /// text here with which the editing ended.
    /// </summary>
    private readonly List<string> pressed = [];

    public InputTests() => world.Drawn.ScreenSize = new Vector2(1920, 1080);

    [Fact]
    public void A_click_shorter_than_a_tick_is_still_a_press_and_then_a_release()
    {
        // Press and release both come before a tick, so the release has to wait: the first tick
        // shows the press, the second the release, and in the third the release is over too.
        world.Input.Press(Key.Space);
        world.Input.Release(Key.Space);
        world.Tick();
        Assert.True(world.Input.WentDown(Key.Space) && world.Input.IsHeld(Key.Space) && !world.Input.WentUp(Key.Space));
        world.Tick();
        Assert.True(world.Input.WentUp(Key.Space) && !world.Input.IsHeld(Key.Space));
        world.Tick();
        Assert.False(world.Input.WentUp(Key.Space));
    }

    [Fact]
    public void A_flick_between_two_ticks_begins_and_ends_where_the_button_did()
    {
        // The pointer is at its last point before the first tick runs. Taking only that point
        // would put both press and release at (900, 600), so the moves have to be played back in
        // step with the button: one tick stops at the press, the next at the release, and the
        // third catches up.
        var (from, to, beyond) = (new Vector2(400, 300), new Vector2(700, 500), new Vector2(900, 600));
        world.Input.MovePointer(from);
        world.Input.Press(Key.MouseLeft);
        world.Input.MovePointer(to);
        world.Input.Release(Key.MouseLeft);
        world.Input.MovePointer(beyond);
        world.Tick();
        Assert.Equal((true, from), (world.Input.PointerWentDown, world.Input.Pointer));
        world.Tick();
        Assert.Equal((true, to), (world.Input.PointerWentUp, world.Input.Pointer));
        world.Tick();
        Assert.Equal(beyond, world.Input.Pointer);
    }

    [Fact]
    public void A_slider_that_is_flicked_between_two_ticks_goes_where_it_was_let_go()
    {
        var slider = new SceneObject("volume").AddComponent<Slider>();
        (slider.Width, slider.Height) = (1000, 60);
        world.Tick();
        PointAt(slider);
        world.Input.Press(Key.MouseLeft);
        // The slider is 1000 wide, so 1900 lies past its right end and the value stops at 1. Of
        // the two ticks below, one takes the press in the middle and the other the release out
        // here.
        world.Input.MovePointer(slider.ScreenPosition with { X = 1900 });
        world.Input.Release(Key.MouseLeft);
        world.Tick(2);
        Assert.Equal(1, slider.Value);
    }

    [Fact]
    public void A_click_reaches_what_lies_in_front_and_only_when_it_ends_there()
    {
        var play = AddButton("play", 100);
        Click(play);
        Assert.Equal(["play"], pressed);

        PointAt(play);
        world.Input.Press(Key.MouseLeft);
        world.Tick();
        // The button reaches from 300 to 500 across, so the release happens far away from it and
        // the press comes to nothing.
        world.Input.MovePointer(new Vector2(1900, 20));
        world.Tick();
        world.Input.Release(Key.MouseLeft);
        world.Tick();
        Assert.Single(pressed);

        // The popup fills the screen and is added after the button, so it lies in front and takes
        // the pointer.
        var popup = new SceneObject("popup").AddComponent<Panel>();
        (popup.Width, popup.Height, popup.BlocksPointer) = (Length.Fill, Length.Fill, true);
        Click(play);
        Assert.Single(pressed);
        // The group overrules the panel's own BlocksPointer, which is still true, and lets the
        // pointer through to the button.
        popup.Object.AddComponent<CanvasGroup>().BlocksPointer = false;
        LookAround();
        Click(play);
        Assert.Equal(2, pressed.Count);
    }

    [Theory]
    [InlineData(Key.MouseLeft)]
    [InlineData(Key.Enter)]
    public void What_is_covered_while_it_is_held_down_is_not_clicked(Key key)
    {
        var play = AddButton("play", 100);
        PointAt(play);
        // The pointer is on the button already and Tab brings the keyboard there too, so the same
        // steps serve both keys.
        world.Type(Key.Tab);
        world.Input.Press(key);
        world.Tick();
        // The popup comes between press and release; the release then finds the button covered and
        // must not complete the click.
        var popup = new SceneObject("popup").AddComponent<Panel>();
        (popup.Width, popup.Height, popup.BlocksPointer) = (Length.Fill, Length.Fill, true);
        world.Input.Release(key);
        world.Tick();
        Assert.Empty(pressed);

        // The broken-off press must leave nothing behind: with the popup gone, one new click gives
        // one name.
        popup.Object.Destroy();
        LookAround();
        Click(play);
        Assert.Single(pressed);
    }

    /// <summary>"Play" calls a page with a button at the same place and one below it. The tab stays.</summary>
    [Theory]
    [InlineData(Key.MouseLeft)]
    [InlineData(Key.Enter)]
    public void The_second_half_of_a_double_click_does_not_reach_what_the_first_has_called(Key key)
    {
        var (play, tab) = (AddButton("play", 100), AddButton("tab", 500));
        Widget? back = null;
        // Swaps the page in the middle of the click. "pay" takes the very place of "play" and is
        // the main button, so a second strike by mouse or by Enter would hit it.
        play.Clicked!.Add(() =>
        {
            play.Object.Destroy();
            AddButton("pay", 100).IsDefault = true;
            back = AddButton("back", 300);
        });
        LookAround();
        world.Type(Key.Tab);
        PointAt(play);
        Strike();
        Strike();
        // Without the guard for controls that have just appeared, the list would read "play",
        // "pay".
        Assert.Equal(["play"], pressed);

        // What he has seen already, or has gone to by an arrow, answers at once.
        if (key == Key.Enter)
            world.Type(Key.Down);
        // For the mouse this is "tab", which stayed on the page throughout; for Enter the arrow
        // has led from "pay" to "back".
        PointAt(key == Key.Enter ? back! : tab);
        Strike();
        Assert.Equal(2, pressed.Count);
        PointAt(back!);
        LookAround();
        Strike();
        Assert.Equal("back", pressed[2]);

        void Strike() => world.Strike(key, held: 4, after: 6);
    }

    [Theory]
    [InlineData(Key.MouseLeft)]
    [InlineData(Key.Enter)]
    public void A_double_click_on_a_tick_box_ticks_it_and_the_next_click_takes_the_tick_away(Key key)
    {
        var box = new SceneObject("full screen").AddComponent<Toggle>();
        (box.Width, box.Height) = (400, 60);
        LookAround();
        world.Type(Key.Tab);
        PointAt(box);
        // Each round is a double click that counts once: the first round leaves the box on, the
        // second off. If all four strikes counted, the box would go on, off, on, off, and the
        // first round would already fail. The longer pause after the second strike keeps the
        // rounds apart.
        foreach (var isOn in new[] { true, false })
        {
            world.Strike(key, held: 4, after: 6);
            world.Strike(key, held: 4, after: 20);
            Assert.Equal(isOn, box.IsOn);
        }
    }

    /// <summary>"Continue" is the main button, and lies below the box.</summary>
    [Theory]
    [InlineData(Key.MouseLeft, Key.MouseLeft)]
    [InlineData(Key.MouseLeft, Key.Enter)]
    [InlineData(Key.Enter, Key.Enter)]
    public void A_tick_and_at_once_the_button_beside_it(Key tick, Key next)
    {
        var box = new SceneObject("consent").AddComponent<Toggle>();
        (box.Width, box.Height) = (400, 60);
        var go = AddButton("continue", 300);
        go.IsDefault = true;
        LookAround();
        PointAt(box);
        if (tick == Key.Enter)
            world.Type(Key.Tab);
        // Press and release are sent apart, not by Strike, so that another key can come between
        // them.
        world.Input.Press(tick);
        world.Tick(5);

        // A quick hand is on the next key before it has left the last.
        if (tick == Key.Enter)
            world.Type(Key.Down);
        // With Enter, the arrow has been pressed before this release, yet the box where the press
        // began must still get its tick.
        world.Input.Release(tick);
        world.Tick(5);
        PointAt(go);
        world.Strike(next, held: 4);
        // Ignoring the second half of a double click must not cost a quick click on a different
        // control, so the button has to answer once, with no wait after the box.
        Assert.Equal((true, "continue"), (box.IsOn, string.Join(' ', pressed)));
    }

    [Fact]
    public void A_button_that_a_key_has_pressed_looks_as_ever_when_its_page_is_back()
    {
        var play = AddButton("play", 100);
        // The button vanishes during its own click, while its look may still be changing. Whatever
        // Hover and Press held then must not show when it comes back.
        play.Clicked!.Add(() => play.Object.IsActive = false);
        LookAround();
        world.Type(Key.Tab);
        world.Strike(Key.Enter, held: 4, after: 30);
        play.Object.IsActive = true;
        LookAround();
        Assert.Equal((0, 0), (play.Hover, play.Press));
    }

    [Fact]
    public void A_double_click_on_what_asks_for_a_name_leaves_the_line_open()
    {
        var field = new SceneObject("name").AddComponent<InputField>();
        (field.Width, field.Height, field.Object.IsActive) = (400, 60, false);
        var friends = AddButton("friends", 500);
        friends.Clicked!.Add(() =>
        {
            var popup = new SceneObject("popup").AddComponent<Panel>();
            (popup.Width, popup.Height, popup.BlocksPointer) = (Length.Fill, Length.Fill, true);
            field.Object.IsActive = true;
            world.Ui.SetFocus(field);
            // Submit on a field that has the focus opens it for typing.
            field.Submit();
        });
        Click(friends);
        // The popup now covers the button, so this click lands beside the field; it must not end
        // the editing that the first click began.
        Click(friends);
        Assert.True(field.IsEditing);
    }

    [Fact]
    public void A_double_click_on_the_next_page_turns_one_page()
    {
        var pager = new SceneObject("cards").AddComponent<Pager>();
        (pager.Width, pager.Height) = (600, 100);
        var strip = new SceneObject("strip", pager.Object).AddComponent<Panel>();
        (strip.Arrangement, strip.Height) = (Arrangement.Row, Length.Fill);
        for (var card = 0; card < 4; card++)
        {
            var page = new SceneObject("page", strip.Object).AddComponent<Panel>();
            (page.Width, page.Height, page.BlocksPointer) = (200, Length.Fill, true);
        }
        LookAround();
        // The pointer's height is counted from the bottom of the screen, while margins count from
        // the top. The pager is 100 high and lies at the top, so its middle is 50 below Size.Y.
        world.Input.MovePointer(new Vector2(500, world.Ui.Size.Y - 50));
        world.Strike(Key.MouseLeft, held: 4, after: 8);
        world.Strike(Key.MouseLeft, held: 4, after: 40);
        // The two strikes lie close together and turn one page; the next comes after the longer
        // pause and turns another.
        Assert.Equal(1, pager.Page);
        world.Strike(Key.MouseLeft, held: 4, after: 40);
        Assert.Equal(2, pager.Page);
    }

    [Fact]
    public void Pages_that_turn_by_themselves_stand_still_under_the_pointer()
    {
        var pager = new SceneObject("offers").AddComponent<Pager>();
        (pager.Width, pager.Height, pager.TurnsEvery) = (400, 100, 1);
        var strip = new SceneObject("strip", pager.Object).AddComponent<Panel>();
        (strip.Arrangement, strip.Height) = (Arrangement.Row, Length.Fill);
        var offers = new[] { 1, 2 }.Select(_ => AddButton("offer", 0, strip)).ToList();
        world.Tick();
        PointAt(offers[0]);
        // Three seconds would be time for three turns at one per second, but the pointer rests on
        // an offer.
        world.Tick(3 * World.TicksPerSecond);
        Assert.Equal(0, pager.Page);
        world.Input.MovePointer(new Vector2(1900, 20));
        // One and a half seconds leave time for the turn after one second but not for a second
        // turn.
        world.Tick(3 * World.TicksPerSecond / 2);
        Assert.Equal(1, pager.Page);
    }

    [Fact]
    public void A_group_switches_its_controls_off_and_a_turned_control_is_hit_where_it_is_seen()
    {
        var play = AddButton("play", 100);
        var group = play.Object.AddComponent<CanvasGroup>();
        group.IsInteractable = false;
        Click(play);
        Assert.Empty(pressed);

        group.IsInteractable = true;
        play.Angle = 90;
        world.Ui.UpdateLayout();
        // The button is 200 by 60. Turned by 90 it reaches 100 up and down from its middle but
        // only 30 to each side, so a point 90 above hits it and one 90 to the right misses.
        Assert.Equal(play, world.Ui.WidgetAt(play.ScreenPosition + new Vector2(0, 90)));
        Assert.Null(world.Ui.WidgetAt(play.ScreenPosition + new Vector2(90, 0)));
    }

    [Fact]
    public void The_keyboard_goes_from_control_to_control_but_not_behind_a_popup()
    {
        AddButton("one", 100);
        AddButton("two", 300);
        world.Type(Key.Tab, Key.Enter, Key.Down, Key.Enter, Key.Up, Key.Enter);
        Assert.Equal(["one", "two", "one"], pressed);

        var popup = new SceneObject("popup").AddComponent<Panel>();
        (popup.Width, popup.Height, popup.BlocksPointer) = (Length.Fill, Length.Fill, true);
        AddButton("yes", 200, popup);
        LookAround();
        // "yes" is the popup's only control, so Tab and Down have nowhere else to go; "one" and
        // "two" are out of reach. The slice below skips the three names from before.
        world.Type(Key.Tab, Key.Enter, Key.Tab, Key.Enter, Key.Down, Key.Enter);
        Assert.Equal(["yes", "yes", "yes"], pressed[3..]);

        popup.Object.Destroy();
        LookAround();
        // No Tab is needed: the keyboard has returned to "one", where the last Up had left it.
        world.Type(Key.Enter);
        Assert.Equal("one", pressed[^1]);
    }

    [Fact]
    public void After_a_popup_the_keyboard_goes_to_the_main_button_and_not_back_to_one_that_nobody_chose()
    {
        AddButton("profile", 100);
        var (play, loading) = (AddButton("play", 300), AddButton("loading", 500));
        (play.IsDefault, play.IsInteractable) = (true, false);
        // "play" is switched off, so the two Tabs pass over it and end on "loading". When that is
        // destroyed, the keyboard lands on a control that the player did not choose.
        world.Type(Key.Tab, Key.Tab);
        loading.Object.Destroy();
        world.Tick();

        var popup = new SceneObject("popup").AddComponent<Panel>();
        (popup.Width, popup.Height, popup.BlocksPointer) = (Length.Fill, Length.Fill, true);
        AddButton("yes", 200, popup);
        world.Tick(2);
        // The main button becomes usable only while the popup covers it, so the place from before
        // the popup is no longer the right one to go back to.
        play.IsInteractable = true;
        popup.Object.Destroy();
        LookAround();
        world.Type(Key.Enter);
        Assert.Equal(["play"], pressed);
    }

    [Fact]
    public void The_player_types_into_a_field_and_keys_stay_with_it()
    {
        var field = new SceneObject("name").AddComponent<InputField>();
        (field.Width, field.Height, field.MostLetters) = (400, 60, 5);
        field.EditEnded.Add(pressed.Add);
        Click(field);
        foreach (var letter in "Ravilo".EnumerateRunes())
            world.Input.Type(letter);
        // Of the six letters five fit, which gives "Ravil". Left steps in front of the "l",
        // Backspace takes the "i", and Escape ends the editing with "Ravl".
        world.Type(Key.Left, Key.Backspace, Key.Escape);
        Assert.Equal(["Ravl"], pressed);
    }

    /// <summary>What doesn't fit behind half a code is a code of its own; letters that are typed never take its place.</summary>
    [Theory]
    [InlineData(6, "KX4", "QRT789", "QRT789")]
    [InlineData(6, "KX4", "QRT\r\n", "KX4QRT")]
    [InlineData(6, "KX4QRT", "KX4QRT", "KX4QRT")]
    [InlineData(6, "KX4QRT", "", "KX4QRT")]
    [InlineData(6, "", "QRT789, come in", "QRT789")]
    [InlineData(0, "KX4", "QRT789", "KX4QRT789")]
    public void What_is_pasted_takes_the_place_of_what_leaves_it_no_room(int most, string before, string pasted, string after)
    {
        // With room for six, "KX4" and "QRT789" would make nine letters, so the pasted code
        // replaces the old one. "QRT" with its line break dropped makes exactly six and is joined
        // on, and "QRT789, come in" is cut after six.
        var field = new SceneObject("code").AddComponent<InputField>();
        (field.Width, field.Height, field.MostLetters, field.Text) = (400, 60, most, before);
        Click(field);
        world.Input.Clipboard.Text = pasted;
        world.Input.Press(Key.Control);
        world.Strike(Key.V);
        world.Input.Release(Key.Control);
        world.Tick();
        Assert.Equal(after, field.Text);
        // Zero means no limit, so further letters would go in. In the other cases the text is now
        // six letters long, and typed letters must be refused.
        if (most == 0)
            return;

        foreach (var letter in "ABCDEFG".EnumerateRunes())
            world.Input.Type(letter);
        world.Tick();
        Assert.Equal(after, field.Text);
    }

    [Fact]
    public void Tab_leads_to_the_next_field_with_all_that_is_typed_after_it_and_control_A_chooses_the_whole_text()
    {
        var (name, password) = (AddField(100), AddField(200));
        Click(name);

        TypeText("Bo");
        // All of this is queued before a tick, so letters and keys must keep their common order:
        // "Bo" belongs to the first field and "bat" to the second.
        world.Input.Press(Key.Tab);
        TypeText("bat");
        world.Tick(2);
        world.Input.Release(Key.Tab);
        Assert.Equal(("Bo", "bat"), (name.Text, password.Text));

        world.Input.Press(Key.Control);
        world.Tick();
        // Control is let go before A and within the same tick, yet the stroke must count as
        // Control with A. If it failed, "ball" would be added to "bat" and not replace it.
        world.Input.Press(Key.A);
        world.Input.Release(Key.Control);
        world.Input.Release(Key.A);
        world.Tick(2);
        TypeText("ball");
        world.Tick();
        Assert.Equal("ball", password.Text);

        InputField AddField(float top)
        {
            var field = new SceneObject("field").AddComponent<InputField>();
            (field.Width, field.Height, field.Margin) = (400, 60, new Edges(300, top, 0, 0));
            return field;
        }

        void TypeText(string text)
        {
            foreach (var letter in text.EnumerateRunes())
                world.Input.Type(letter);
        }
    }

    /// <summary>
    /// Without a parent the button becomes a root of its own, which is why a popup added later can
    /// cover it.
    /// </summary>
    private Button AddButton(string name, float top, Widget? parent = null)
    {
        var button = new SceneObject(name, parent?.Object).AddComponent<Button>();
        (button.Width, button.Height, button.Margin) = (200, 60, new Edges(300, top, 0, 0));
        button.Clicked!.Add(() => pressed.Add(name));
        return button;
    }

    /// <summary>Long enough to see what has come.</summary>
    private void LookAround() => world.Tick(World.TicksPerSecond / 2);

    private void PointAt(Widget widget) => world.Input.MovePointer(widget.ScreenPosition);

    /// <summary>
    /// Both ends of the click are queued at once, so it takes two ticks: one for the press and one
    /// for the release.
    /// </summary>
    private void Click(Widget widget)
    {
        PointAt(widget);
        world.Input.Press(Key.MouseLeft);
        world.Input.Release(Key.MouseLeft);
        world.Tick(2);
    }
}
