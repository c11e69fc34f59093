/*
 * Widgets and their helpers are built here in code, mostly without templates, and driven through a
 * real world. A test puts scene objects together, acts on them as a player would, lets world.Tick
 * run a number of frames and then looks at the state. Listeners write to the shared list done,
 * which shows both how often and in which order they were called. Durations are in seconds while
 * Tick counts frames, so the tick counts are chosen to fall before or after an animation's end.
 */
using System.Numerics;
using Framework;
using Framework.Graphics;
using Framework.Ui;
using Game.App.Screens;
using Game.Data;
using Game.Data.Stores;
using Game.Home;
using Game.Launch;
using Game.Match;

namespace Game.Tests.Screens;

public class WidgetTests
{
    /// <summary>
    /// xUnit makes a new instance for each case, so neither the world nor the list below carries
    /// over.
    /// </summary>
    private readonly World world = Startup.CreateWorld(seed: 1);
    private readonly List<string> done = [];

    [Fact]
    public void A_button_does_its_work_once_when_its_animation_is_over()
    {
        // The button sits under the group because its animation must block the whole group, not
        // just the button.
        var group = new SceneObject("panel").AddComponent<CanvasGroup>();
        var button = new SceneObject("play", group.Object).AddComponent<Button>();
        button.Clicked!.Add(() => done.Add("played"));
        button.Object.AddComponent(new UiAnimationHandler
        {
            _AnimationType = AnimationType.ZoomInOut,
            _Offset = 0.9f,
            _Time = 0.1f,
            _IsColorChange = true,
            _TimeForColorChange = 1,
            _ColorSelectedColor = Rgba.Black,
        });

        // Two clicks arrive before the first frame, yet only one "played" may follow.
        button.Submit();
        button.Clicked.Raise();
        // After ten ticks the animation is still running: the listener has not been called and the
        // group takes no input. After ten more it is over and the scale is back to one.
        world.Tick(10);
        Assert.Empty(done);
        Assert.False(group.IsInteractable);
        Assert.Equal(Rgba.Black, button.Tint);
        world.Tick(10);
        Assert.Equal(["played"], done);
        Assert.Equal(Vector2.One, button.Scale);

        // The second click turns the tint white at once, with no tick in between.
        button.Submit();
        Assert.Equal(Rgba.White, button.Tint);
        world.Tick(5);
        // Hiding the button halfway must free the group immediately, or the rest of the panel
        // would stay blocked. The later ticks show that nothing goes on changing tint or scale.
        button.Object.IsActive = false;
        Assert.True(group.IsInteractable);
        world.Tick(20);
        Assert.Equal((Rgba.White, Vector2.One), (button.Tint, button.Scale));
    }

    [Theory]
    [InlineData(ImageName.Image1)]
    [InlineData(ImageName.Image2)]
    [InlineData(ImageName.Image3)]
    [InlineData(ImageName.Image4)]
    public void What_is_laid_over_a_clicked_button_goes_again_also_when_it_is_hidden(ImageName overlay)
    {
        var button = new SceneObject("play").AddComponent<Button>();
        button.Clicked!.Add(() => done.Add("played"));
        button.Object.AddComponent(new UiAnimationHandler { _AnimationType = AnimationType.ZoomOutHide, _imageName = overlay, _Offset = 1.4f, _Time = 0.1f });
        button.Submit();
        world.Tick(10);
        Assert.Equal(["played"], done);

        button.Submit();
        // Two ticks are too few for the animation to end, so the overlay is still there as the
        // only child when the button is hidden.
        world.Tick(2);
        Assert.Single(button.Children);
        button.Object.IsActive = false;
        // The overlay is only expected to be gone after a further tick.
        world.Tick();
        Assert.Empty(button.Transform.Children);
        Assert.Equal(Vector2.One, button.Scale);
    }

    /// <summary>
    /// With the handler attached, switching off reaches no listener: both changes get six ticks,
    /// and only "on" is noted.
    /// </summary>
    [Fact]
    public void A_toggle_with_an_animation_only_hears_that_it_is_on()
    {
        var toggle = new SceneObject("sound").AddComponent<Toggle>();
        toggle.ValueChanged!.Add(on => done.Add(on ? "on" : "off"));
        toggle.Object.AddComponent(new UiAnimationHandlerToggle { _Time = 0.05f });
        toggle.IsOn = true;
        world.Tick(6);
        toggle.IsOn = false;
        world.Tick(6);
        Assert.Equal(["on"], done);
    }

    [Fact]
    public void Of_the_choices_in_a_popup_exactly_one_is_on()
    {
        // The popup is opened through UiScreenManager.pInstance, which the lasting objects
        // provide.
        LastingObjects.Create();
        world.Tick();
        var settings = (SettingPopup)UiScreenManager.pInstance!.ShowPopup("PfSettingPopup", null)!;
        world.Tick();
        // Both orders are tried, so each choice is once the one that is switched on. The second
        // Submit on the same choice must not switch it off, as it would with a plain toggle.
        foreach (var (clicked, other) in new[] { (settings._HighQuality, settings._NormalQuality), (settings._NormalQuality, settings._HighQuality) })
        {
            clicked.Submit();
            clicked.Submit();
            Assert.Equal((true, false), (clicked.IsOn, other.IsOn));
        }
    }

    /// <summary>
    /// 170 and 190 ticks lie on either side of 180, which is three seconds at sixty ticks a second.
    /// A toast asked for while another is showing is dropped, not queued: "lost" does not appear
    /// even after the first has gone.
    /// </summary>
    [Fact]
    public void One_toast_is_shown_in_three_seconds()
    {
        ShowToast.Instance.ShowToastOnUiThread("first");
        ShowToast.Instance.ShowToastOnUiThread("lost");
        world.Tick(170);
        Assert.Equal("first", Assert.Single(world.Scenes.FindAll<Toast>())._Text.Text);
        world.Tick(20);
        Assert.Empty(world.Scenes.FindAll<Toast>());
        ShowToast.Instance.ShowToastOnUiThread("second");
        Assert.Single(world.Scenes.FindAll<Toast>());
    }

    /// <summary>
    /// Level 1 lies below the lowest row and still gets that row. Level 7 gets the row for 5, as 10
    /// is not reached, and level 60 gets the last one. Bowling reads its own list in the same row.
    /// Each list holds a single tip, so the outcome is fixed however one is picked.
    /// </summary>
    [Theory]
    [InlineData(1, "first")]
    [InlineData(7, "fifth")]
    [InlineData(60, "tenth")]
    [InlineData(60, "to bowl", GamePlayMode.BOWLING)]
    public void A_tip_fits_the_level_of_the_player_and_what_he_does(int level, string tip, GamePlayMode side = GamePlayMode.BATTING)
    {
        new SceneObject("profile").AddComponent<ProfileManager>().mCurrPlayingMatchData = new PvpModeMatchData { _currentGamePlayMode = side };
        new SceneObject("tables").AddComponent<StaticGameData>().mList_TipData =
        [
            new TipData { PlayerLevel = 3, TipIdList = ["first"] },
            new TipData { PlayerLevel = 5, TipIdList = ["fifth"] },
            new TipData { PlayerLevel = 10, TipIdList = ["tenth"], BowlingTipIdList = ["to bowl"] },
        ];
        PlayerPrefsPlus.SetInt("KEY_USER_LEVEL_LOCAL", level);
        var label = new SceneObject("tip").AddComponent<Label>();
        // Profile, tables and stored level must be in place before this line, since the label is
        // checked without a tick.
        label.Object.AddComponent<SetTip>();
        Assert.Equal(tip, label.Term);
    }

    [Fact]
    public void A_long_list_keeps_few_rows_and_each_shows_what_belongs_there()
    {
        var view = new SceneObject("list").AddComponent<ScrollView>();
        (view.Width, view.Height) = (400, 500);
        var content = new SceneObject("content", view.Object).AddComponent<Panel>();
        // The library reads templates from a folder, so the row is written to a temporary one; the
        // file name gives the template its name.
        var folder = Directory.CreateTempSubdirectory("rows").FullName;
        File.WriteAllText(Path.Combine(folder, "Row.xml"), "<Panel height='60' width='fill'/>");
        var list = new PooledScrollRect { _RowHeight = 60, _PooledRow = new TemplateLibrary(folder).Get("Row"), _PooledContent = content };
        view.Object.AddComponent(list);
        list.Show(200, static (row, index) => row.Name = $"player {index}");
        world.Tick();

        // The positions mix small steps, a step back of exactly one row (900 to 840), long jumps
        // and the very end: 200 rows of 60 make 12,000, less the view's 500 is 11,500.
        foreach (var position in new[] { 0f, 61, 130, 900, 840, 11_000, 11_500, 0, 300 })
        {
            view.ScrollTo(new Vector2(0, position));
            world.Tick();
            var rows = content.Children.ToArray();
            // At position 0 nine rows touch the view (500 / 60 is 8.3), so 10 to 12 allows only a
            // few spare ones out of 200.
            Assert.InRange(rows.Length, 10, 12);
            // The place gives the index: a row at 120 must be called "player 2". A reused row that
            // kept its old name would fail here.
            Assert.All(rows, static row => Assert.Equal($"player {Math.Round(row.Bounds.Y / 60)}", row.Object.Name));
            // Together with the next line this shows that the rows reach from the top edge of the
            // view to its bottom edge.
            Assert.Contains(rows, row => row.Bounds.Y <= position);
            Assert.Contains(rows, row => row.Bounds.Bottom >= position + 500);
        }
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// A content of 3000 in a view of 500 leaves 2500 to scroll, and the normalized position runs
    /// from 1 at the top downwards. Two opposite moves before any tick cancel out, leaving 1; a
    /// single move of 900 ends at 1 - 900 / 2500 = 0.64.
    /// </summary>
    [Fact]
    public void A_list_that_is_called_back_before_it_has_moved_stays_where_it_is()
    {
        var view = new SceneObject("list").AddComponent<ScrollView>();
        (view.Width, view.Height) = (400, 500);
        new SceneObject("content", view.Object).AddComponent<Panel>().Height = 3000;
        world.Tick();

        view.ScrollBy(new Vector2(0, 900));
        view.ScrollBy(new Vector2(0, -900));
        world.Tick(60);
        Assert.Equal(1, view.NormalizedPosition.Y);

        view.ScrollBy(new Vector2(0, 900));
        world.Tick(60);
        Assert.Equal(1 - 900 / 2500f, view.NormalizedPosition.Y, tolerance: 0.001f);
    }

    /// <summary>
    /// Up ends at value 1 and down at 0, with a small margin: 0.996 and 0.004 count as the end,
    /// 0.994 does not. A handle size of 1 means the whole list is seen, so the arrow rests wherever
    /// the value stands.
    /// </summary>
    [Theory]
    [InlineData(ScrollButtonDirection.UP, 0.996f, 0.5f, false)]
    [InlineData(ScrollButtonDirection.UP, 0.994f, 0.5f, true)]
    [InlineData(ScrollButtonDirection.DOWN, 0.994f, 0.5f, true)]
    [InlineData(ScrollButtonDirection.DOWN, 0.004f, 0.5f, false)]
    [InlineData(ScrollButtonDirection.DOWN, 0.7f, 1, false)]
    public void An_arrow_rests_where_the_list_ends(ScrollButtonDirection direction, float value, float seen, bool works)
    {
        var (arrow, bar) = AddArrow(direction);
        (bar.HandleSize, bar.Value) = (seen, value);
        arrow.HandleScrollViewChanged();
        Assert.Equal(works, arrow.GetComponent<Button>()!.IsInteractable);
    }

    [Fact]
    public void A_held_arrow_moves_the_list_until_it_is_let_go()
    {
        var (arrow, bar) = AddArrow(ScrollButtonDirection.UP);
        (bar.HandleSize, bar.Value) = (0.25f, 0);
        arrow.scrollFrequency = 2;
        arrow.PointerDown(default);
        world.Tick(30);
        Assert.InRange(bar.Value, 0.1f, 0.15f);
        arrow.PointerUp(default, inside: true);
        // The value must stay exactly equal over 200 ticks, so no glide may follow the release.
        var stoppedAt = bar.Value;
        world.Tick(200);
        Assert.Equal(stoppedAt, bar.Value);
    }

    /// <summary>
    /// 0.125 is exact in binary and so a true half: it goes to 0.12, where rounding away from zero
    /// would give 0.13. Likewise -2.5 becomes -2 and not -3.
    /// </summary>
    [Theory]
    [InlineData(0.125f, 2, 0.12f)]
    [InlineData(0.135f, 2, 0.14f)]
    [InlineData(3.5f, 0, 4)]
    [InlineData(-2.5f, 0, -2)]
    public void Halves_are_rounded_to_the_even_neighbour(float value, int places, float rounded) =>
        Assert.Equal(rounded, value.RoundDecimalPlaces(places));

    [Fact]
    public void A_click_beside_the_outline_of_a_shaped_button_goes_through()
    {
        var diamond = new SceneObject("diamond").AddComponent<Button>();
        (diamond.Width, diamond.Height) = (100, 100);
        // The outline is given in fractions of the widget's size and joins the middles of its four
        // sides. A point is inside when its distances from the centre add up to less than 50: 20 +
        // 20 is, 40 + 40 is not, though it still lies within the square.
        diamond.Object.AddComponent(new IrragularShapeRaycastMask { _Outline = [new(0.5f, 0), new(1, 0.5f), new(0.5f, 1), new(0, 0.5f)] });
        Assert.Same(diamond, world.Ui.WidgetAt(diamond.ScreenPosition + new Vector2(20, 20)));
        Assert.Null(world.Ui.WidgetAt(diamond.ScreenPosition + new Vector2(40, 40)));
    }

    private (ScrollButton Arrow, Scrollbar Bar) AddArrow(ScrollButtonDirection direction)
    {
        var bar = new SceneObject("bar").AddComponent<Scrollbar>();
        var content = new SceneObject("content");
        content.AddComponent<Panel>();
        var place = new SceneObject("arrow");
        place.AddComponent<Button>();
        var arrow = new ScrollButton { direction = direction, scrollbar = bar, scrollElementsContainer = content.AddComponent<ScrollElementsContainer>() };
        place.AddComponent(arrow);
        // The new parts run one frame before the callers set the bar's size and value.
        world.Tick();
        return (arrow, bar);
    }
}
