/*
 * Presses keys in a world and compares the name of the widget that has the focus afterwards.
 * Buttons are placed by left and top, since their places decide where an arrow leads. The
 * constructor makes a screen for them; further screens, bars, pagers and lists come from the
 * helpers at the end. The first arrow or Tab only brings the keyboard into play, on the focused or
 * main button, and later ones move it, so many tests begin with a key that seems to do nothing.
 */
using System.Numerics;
using Framework.Input;
using Framework.Ui;
using Tests;

namespace Framework.Tests.Ui;

/// <summary>Where the keyboard goes when the player presses an arrow, and when screens change under it.</summary>
public class KeyboardTests
{
    private readonly World world = new();
    /// <summary>
    /// Buttons without a named parent go here, and so do the pagers and lists.
    /// </summary>
    private readonly Panel screen;

    public KeyboardTests()
    {
        world.Drawn.ScreenSize = new Vector2(1920, 1080);
        screen = AddScreen("screen");
    }

    private string? Focused => world.Ui.Focused?.Object.Name;

    [Fact]
    public void A_control_that_its_own_press_switches_off_gives_the_keyboard_to_its_neighbour()
    {
        AddButton("save", 1500, 900).IsDefault = true;
        AddButton("earlier", 300, 300);
        var later = AddButton("later", 600, 300);
        later.Clicked!.Add(() => later.IsInteractable = false);
        world.Ui.SetFocus(later);
        // Down only wakes the keyboard and leaves it on "later", so Enter presses that button,
        // which then switches itself off. The focus must go to "earlier" in the same row and not
        // to the main button far away.
        world.Type(Key.Down, Key.Enter);
        world.Tick();
        Assert.Equal("earlier", Focused);
    }

    [Fact]
    public void A_screen_that_a_bar_calls_takes_the_keyboard_to_its_main_button()
    {
        AddButton("first", 300, 300);
        AddButton("play", 300, 500).IsDefault = true;
        var chosen = AddButton("chosen", 300, 700);
        var tab = AddButton("tab", 300, 1000, AddBar());
        world.Ui.SetFocus(chosen);
        world.Type(Key.Up);
        var store = AddScreen("store");
        AddButton("offer", 300, 300, store);
        AddButton("buy", 600, 300, store).IsDefault = true;
        // The screen is hidden until the tab calls it, so that its appearance is what moves the
        // keyboard.
        store.Object.IsActive = false;
        tab.Clicked!.Add(() => Show(store));
        world.Type(Key.Down, Key.Enter);
        world.Tick();
        // "offer" was added first and "tab" was pressed last; only IsDefault speaks for "buy".
        Assert.Equal("buy", Focused);
    }

    [Fact]
    public void Each_window_has_the_keyboard_again_where_it_was()
    {
        AddButton("play", 300, 300).IsDefault = true;
        AddButton("settings", 300, 500);
        // The first Down goes to the main button, the second to "settings".
        world.Type(Key.Down, Key.Down);
        var pause = AddScreen("pause");
        AddButton("go on", 300, 300, pause).IsDefault = true;
        AddButton("score card", 300, 500, pause);
        // The new window has already taken the keyboard to "go on", so one Down is enough to reach
        // "score card".
        world.Type(Key.Down);
        var card = AddScreen("card");
        AddButton("back", 800, 300, card);
        world.Type(Key.Down);
        Assert.Equal("back", Focused);

        // The windows are closed from the top down, and each one below must still know its own
        // place, which in both cases is not its main button.
        card.Object.Destroy();
        world.Tick(2);
        Assert.Equal("score card", Focused);
        pause.Object.Destroy();
        world.Tick(2);
        Assert.Equal("settings", Focused);
    }

    [Fact]
    public void A_window_that_a_bar_has_opened_gives_the_keyboard_back_to_the_bar()
    {
        AddButton("play", 300, 300).IsDefault = true;
        Show(screen);
        var gear = AddButton("gear", 300, 1000, AddBar());
        var settings = AddScreen("settings");
        // The bar has order 1, so the window needs 2 to lie above it.
        settings.Order = 2;
        AddButton("ok", 300, 300, settings).IsDefault = true;
        settings.Object.IsActive = false;
        gear.Clicked!.Add(() => Show(settings));
        world.Type(Key.Down, Key.Down, Key.Enter);
        world.Tick();
        Assert.Equal("ok", Focused);

        settings.Object.Destroy();
        // The screen is named again as if it had just been called, but the keyboard must go to the
        // gear that opened the window and not to "play".
        Show(screen);
        world.Tick(2);
        Assert.Equal("gear", Focused);
    }

    /// <summary>A wide row of buttons stands above two columns; the bars lie above and below.</summary>
    [Theory]
    [InlineData("left", Key.Right, "right")]
    [InlineData("left", Key.Down, "low left")]
    [InlineData("right", Key.Down, "low left")]
    [InlineData("low left", Key.Left, "low left")]
    [InlineData("low left", Key.Down, "tab")]
    [InlineData("tab", Key.Up, "low left")]
    [InlineData("tab", Key.Right, "tab")]
    [InlineData("right", Key.Right, "right")]
    public void An_arrow_leads_straight_on_first_and_to_the_bars_last(string from, Key arrow, string to)
    {
        AddButton("left", 300, 300);
        AddButton("right", 900, 300);
        AddButton("low left", 300, 700);
        AddButton("tab", 100, 1000, AddBar());
        // Tab wakes the keyboard before the start is set; otherwise the arrow under test would be
        // spent on waking it. From "right", Down goes aslant because nothing lies straight below,
        // while Left from "low left" stays put, although "tab" begins further left: a bar is not
        // entered sideways.
        world.Type(Key.Tab);
        world.Ui.SetFocus(Find(from));
        world.Type(arrow);
        Assert.Equal(to, Focused);
    }

    [Fact]
    public void A_list_without_buttons_is_read_to_its_end_before_an_arrow_leads_on()
    {
        AddButton("back", 300, 100).IsDefault = true;
        AddButton("tab", 300, 1000, AddBar());
        var list = AddList(rows: 0, height: 3000);
        // The first Down wakes the keyboard on "back". The second scrolls the list and does not go
        // on to the tab.
        world.Type(Key.Down, Key.Down);
        Assert.Equal("back", Focused);
        // The position is 1 at the top of the list and 0 at its end.
        Assert.True(list.NormalizedPosition.Y < 1);

        world.Input.Press(Key.Down);
        // The list shows 600 of 3000, so 2400 have to pass before the held arrow may lead on to
        // the bar.
        world.Tick(5 * World.TicksPerSecond);
        world.Input.Release(Key.Down);
        world.Tick(20);
        Assert.Equal((0, "tab"), (list.NormalizedPosition.Y, Focused));
        world.Type(Key.Up, Key.Home);
        world.Tick(20);
        Assert.Equal(1, list.NormalizedPosition.Y);
    }

    [Fact]
    public void Page_keys_and_a_held_arrow_go_through_a_long_list()
    {
        AddList(rows: 60, height: 6000);
        // Down wakes the keyboard on "row 0". A page is the 600 that the list shows, which is six
        // rows of 100.
        world.Type(Key.Down, Key.PageDown);
        Assert.Equal("row 6", Focused);
        world.Type(Key.End);
        Assert.Equal("row 59", Focused);
        world.Type(Key.Home);
        Assert.Equal("row 0", Focused);
        world.Input.Press(Key.Down);
        world.Tick(World.TicksPerSecond);
        world.Input.Release(Key.Down);
        world.Tick();
        // The range leaves the exact pace of the repeats open; the number is the part of "row 7"
        // after the space.
        Assert.InRange(int.Parse(Focused!.Split(' ')[1]), 5, 10);
    }

    [Fact]
    public void An_arrow_that_comes_before_the_screen_has_loaded_still_leads_to_its_main_button()
    {
        AddButton("tab", 300, 1000, AddBar());
        world.Type(Key.Left);
        Assert.Equal("tab", Focused);
        // "tab" got the keyboard only because there was nothing else, so a main button that comes
        // later may take it over.
        AddButton("play", 300, 300).IsDefault = true;
        world.Tick(2);
        Assert.Equal("play", Focused);
    }

    [Fact]
    public void An_arrow_that_is_held_does_not_go_on_in_the_next_screen()
    {
        AddButton("first", 300, 300);
        AddButton("second", 300, 500);
        world.Input.Press(Key.Down);
        world.Tick(2);
        var popup = AddScreen("popup");
        AddButton("no", 300, 300, popup).IsDefault = true;
        AddButton("yes", 300, 500, popup);
        // The arrow stays down for another second, long enough to repeat, but "yes" must not be
        // reached without a new press.
        world.Tick(World.TicksPerSecond);
        Assert.Equal("no", Focused);
    }

    /// <summary>Two of four offers are seen at a time, below a button.</summary>
    [Fact]
    public void Only_offers_that_are_seen_take_the_keyboard_from_outside_and_arrows_go_through_all_of_them()
    {
        AddButton("play", 600, 100);
        var pager = AddPager(left: 300, width: 800, pages: 4, pageWidth: 400);
        (pager.Centres, pager.KeysTurn) = (false, true);
        for (var offer = 1; offer <= 4; offer++)
            AddButton($"offer {offer}", 100, 20, pager.Children[0].Children[offer - 1]);
        world.Tick();
        // The pager now shows the second and third page, so "offer 1" is out of sight and Down
        // from "play" may not choose it.
        pager.JumpTo(1);
        world.Type(Key.Tab);
        world.Ui.SetFocus(Find("play"));
        world.Type(Key.Down);
        Assert.Equal("offer 2", Focused);

        // The selection is lazy, so the arrows are sent while Assert.Equal reads it, each with 30
        // ticks for the pages to move. At either end a further arrow changes nothing, hence "offer
        // 4" and "offer 1" twice.
        Assert.Equal(["offer 3", "offer 4", "offer 4", "offer 3", "offer 2", "offer 1", "offer 1"], new[] { Key.Right, Key.Right, Key.Right, Key.Left, Key.Left, Key.Left, Key.Left }.Select(arrow =>
        {
            world.Type(arrow);
            world.Tick(30);
            return Focused;
        }));
    }

    /// <summary>The tile stands in the middle of a wide page, aslant of all above and below it; the offer's page lies beside a gift.</summary>
    [Theory]
    [InlineData("tab", Key.Down, "tile")]
    [InlineData("purse", Key.Up, "tile")]
    [InlineData("home", Key.Up, "tile")]
    [InlineData("tile", Key.Down, "purse")]
    [InlineData("cards", Key.Up, "gift")]
    public void Up_and_down_pass_no_page_that_has_something_to_press(string from, Key arrow, string to)
    {
        AddButton("tab", 100, 100);
        AddButton("info", 1000, 100);
        // The tile covers only 500 to 700, but its page reaches from 100 to 1100, which overlaps
        // "tab", "purse" and "home". Down from "tab" therefore stops at the tile, although "purse"
        // lies straight below.
        AddButton("tile", 400, 20, AddPager(left: 100, width: 1000).Children[0].Children[0]);
        AddButton("purse", 100, 700);
        AddButton("gift", 1250, 335);
        // The middle of "cards" is at 1450, that of "gift" at 1350 and that of "offer" at 1560, so
        // the gift is nearer by 10 even though the offer has a page around it.
        AddButton("offer", 10, 30, AddPager(left: 1450, width: 400).Children[0].Children[0]);
        AddButton("cards", 1350, 700);
        AddButton("home", 1000, 1000, AddBar());
        world.Type(Key.Tab);
        world.Ui.SetFocus(Find(from));
        world.Type(arrow);
        Assert.Equal(to, Focused);
    }

    [Fact]
    public void Up_and_down_leave_a_line_of_text_and_so_do_left_and_right_while_it_is_empty()
    {
        var field = new SceneObject("code", screen.Object).AddComponent<InputField>();
        (field.Width, field.Height, field.Margin) = (400, 60, new Edges(300, 300, 0, 0));
        AddButton("open", 900, 300);
        AddButton("below", 300, 500);
        foreach (var (text, arrow, to) in new[] { ("", Key.Right, "open"), ("Bo", Key.Right, "code"), ("Bo", Key.Down, "below"), ("Bo", Key.Up, "code") })
        {
            world.Ui.SetFocus(field);
            field.Text = text;
            field.Submit();
            world.Type(arrow);
            // Whenever the focus stays on the field, the line must still be open: Right moves
            // within "Bo", and Up finds nothing above.
            Assert.Equal((to, to == "code"), (Focused, field.IsEditing));
        }

        // With the ring on it, the first letter begins a line.
        world.Type(Key.Escape);
        // Escape closes the line but leaves the focus and the text "Bo", to which the next letter
        // is added.
        Assert.False(field.IsEditing);
        world.Input.Type(new System.Text.Rune('b'));
        world.Tick();
        Assert.Equal("Bob", field.Text);
    }

    /// <summary>
    /// Goes through all roots, so buttons on bars are found too; a name that does not exist throws.
    /// </summary>
    private Button Find(string name) => world.Ui.Roots.SelectMany(static root => root.Object.GetComponentsInChildren<Button>()).First(button => button.Object.Name == name);

    private Panel AddScreen(string name)
    {
        var added = new SceneObject(name).AddComponent<Panel>();
        (added.Width, added.Height, added.BlocksPointer) = (Length.Fill, Length.Fill, true);
        return added;
    }

    /// <summary>
    /// The screen shown before is not switched off; it stays active beneath.
    /// </summary>
    private void Show(Panel shown)
    {
        shown.Object.IsActive = true;
        world.Ui.Screen = shown.Object;
    }

    /// <summary>
    /// The bar fills the screen above the others but, unlike AddScreen, is not told to block the
    /// pointer, so what lies below stays within reach.
    /// </summary>
    private Panel AddBar()
    {
        var bar = new SceneObject("bar").AddComponent<Panel>();
        bar.Object.AddComponent<ScreenBar>();
        (bar.Width, bar.Height, bar.Order) = (Length.Fill, Length.Fill, 1);
        return bar;
    }

    /// <summary>
    /// The pages are children of a strip, which is why tests reach them by Children[0].Children[n].
    /// The pager itself takes no focus, so arrows find the buttons inside it.
    /// </summary>
    private Pager AddPager(float left, float width, int pages = 1, float? pageWidth = null)
    {
        var pager = new SceneObject("pager", screen.Object).AddComponent<Pager>();
        (pager.Width, pager.Height, pager.Margin, pager.TakesFocus) = (width, 100, new Edges(left, 300, 0, 0), false);
        var strip = new SceneObject("strip", pager.Object).AddComponent<Panel>();
        (strip.Arrangement, strip.Height) = (Arrangement.Row, Length.Fill);
        for (var page = 0; page < pages; page++)
        {
            var added = new SceneObject("page", strip.Object).AddComponent<Panel>();
            (added.Width, added.Height) = (pageWidth ?? width, Length.Fill);
        }
        return pager;
    }

    private ScrollView AddList(int rows, float height)
    {
        var list = new SceneObject("list", screen.Object).AddComponent<ScrollView>();
        (list.Width, list.Height, list.Margin) = (800, 600, new Edges(300, 300, 0, 0));
        var content = new SceneObject("content", list.Object).AddComponent<Panel>();
        (content.Width, content.Height) = (Length.Fill, height);
        for (var row = 0; row < rows; row++)
            AddButton($"row {row}", 0, row * 100, content);
        return list;
    }

    private Button AddButton(string name, float left, float top, Widget? parent = null)
    {
        var button = new SceneObject(name, (parent ?? screen).Object).AddComponent<Button>();
        (button.Width, button.Height, button.Margin) = (200, 60, new Edges(left, top, 0, 0));
        return button;
    }
}
