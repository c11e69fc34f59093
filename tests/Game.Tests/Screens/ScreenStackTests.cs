/*
 * Checks how UiScreenManager keeps its stack of screens and popups, and which of them gets the
 * back key. Every test starts with one ordinary screen, the scorecard, on the stack, so a Count of
 * 1 means that no popup is left. Popups write the number of the pressed button into the shared
 * list reported, while the scorecard counts the calls it gets. Screens enter and leave as the
 * world ticks, so tests tick before they look.
 */
using Framework;
using Framework.Input;
using Framework.Ui;
using Game.App.Screens;
using Game.Launch;

namespace Game.Tests.Screens;

public class ScreenStackTests
{
    /// <summary>
    /// Field initialisers run in the order they are written: the world has to exist before scene
    /// objects are made, and the manager before the scorecard that it takes in.
    /// </summary>
    private readonly World world = Startup.CreateWorld(seed: 1);
    private readonly UiScreenManager manager = new SceneObject("screens").AddComponent<UiScreenManager>();
    private readonly List<int> reported = [];
    private readonly Scorecard scorecard = new SceneObject("scorecard").AddComponent<Scorecard>();

    /// <summary>
    /// The scorecard enters the stack with this tick.
    /// </summary>
    public ScreenStackTests() => world.Tick();

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 2)]
    public void The_back_key_is_told_to_a_popup_and_closes_it_only_when_it_may(bool mayDismiss, int left)
    {
        var popup = Open(mayDismiss);
        PressBack();
        // The popup is told of the back key in both cases; mayDismiss decides only whether it
        // closes as well. The scorecard below must hear nothing of it.
        Assert.Equal([UiDialog.BTN_BACK], reported);
        Assert.Equal(left, manager.Count);
        Assert.Equal(!mayDismiss, popup.IsAlive);
        Assert.Same(mayDismiss ? scorecard : popup, manager.pCurrentScreen);
        Assert.Equal(0, scorecard.BackPressed);
    }

    [Fact]
    public void The_back_key_only_tells_an_ordinary_screen()
    {
        PressBack();
        Assert.Equal(1, scorecard.BackPressed);
        Assert.Same(scorecard, manager.pCurrentScreen);
        scorecard.Stays = true;
        PressBack();
        // Both presses reach the screen, but OnExit has run just once, because with Stays set
        // DeActivateOnBack says no.
        Assert.Equal((2, 1), (scorecard.BackPressed, scorecard.Left));
    }

    [Fact]
    public void A_screen_that_comes_by_itself_leaves_the_back_key_to_the_popup_over_it()
    {
        Open(mayDismiss: true);
        var result = new SceneObject("result").AddComponent<Scorecard>();
        // The new screen goes in beneath the open popup, so the back key closes the popup first
        // and the result screen comes to the front.
        manager.ShowScreen(result);
        PressBack();
        Assert.Equal([UiDialog.BTN_BACK], reported);
        Assert.Equal(0, result.BackPressed);
        Assert.Same(result, manager.pCurrentScreen);
    }

    [Fact]
    public void A_popup_that_closes_itself_takes_no_other_screen_along()
    {
        var below = Open(mayDismiss: true);
        var above = Open(mayDismiss: true);
        // The popup hides itself in its handler, and the back key would dismiss it too. It may
        // leave the stack just once, or the popup below would go with it; hiding the brief one
        // twice tests the same.
        above.OnButtonPress.Add(_ => above.HideImmediately());
        PressBack();
        Assert.Same(below, manager.pCurrentScreen);

        var brief = manager.ShowPopup("PfGenericPopup", null)!;
        brief.HideImmediately();
        brief.HideImmediately();
        world.Tick(2);
        Assert.Same(below, manager.pCurrentScreen);
        Assert.Equal(2, manager.Count);
    }

    [Fact]
    public void A_popup_slides_out_while_the_match_is_paused_and_then_runs_what_was_asked()
    {
        // The slide must not depend on the match clock, or a popup over a paused match could not
        // close.
        world.MatchClock.IsPaused = true;
        var popup = Open(mayDismiss: false);
        var wasThere = new List<bool>();
        popup.Hide(() => wasThere.Add(popup.IsAlive));
        // The second Hide neither drops the waiting callback nor runs it again, and a button
        // pressed while the popup slides out reports nothing. The callback runs while the popup is
        // still alive.
        popup.Hide();
        Button(popup, "ok").Clicked!.Raise();
        Assert.Empty(reported);
        world.Tick(20);
        Assert.Equal([true], wasThere);
        Assert.False(popup.IsAlive);
        Assert.Same(scorecard, manager.pCurrentScreen);
    }

    [Fact]
    public void A_change_of_scene_ends_every_popup()
    {
        var popups = new[] { Open(true), Open(false), manager.ShowPopup("PfGenericPopup", null)! };
        manager.ClearStack(false);
        world.Tick(2);
        Assert.All(popups, popup => Assert.False(popup.IsAlive));
        Assert.Equal(0, manager.Count);
        Assert.Null(manager.pCurrentScreen);
        // Clearing takes the ordinary screen off the stack too, but destroys just the popups.
        Assert.True(scorecard.IsAlive);
    }

    [Fact]
    public void Buttons_report_once_by_their_names()
    {
        var popup = manager.ShowGenericPopup(reported.Add, "Update", "There is a new version.", UiDialog.DIA_OKCANCEL);
        world.Tick();
        popup.SetGenericPopupButtonText(UiDialog.BTN_OK, "UPDATE NOW");
        // There is no button for 5, and the call must pass without effect.
        popup.SetButtonText(5, "nobody");
        Assert.Equal("UPDATE NOW", Button(popup, "ok").Text);
        Button(popup, "ok").Clicked!.Raise();
        Button(popup, "cancel").Clicked!.Raise();
        Assert.Equal([UiDialog.BTN_OK, UiDialog.BTN_CANCEL], reported);
        Assert.Null(manager.ShowPopup("PfNoSuchPopup", reported.Add));

        var news = manager.ShowGenericPopup(reported.Add, "Update", "There is a new version.", UiDialog.DIA_OK);
        Assert.Equal((true, false), (Button(news, "ok").Object.IsActive, Button(news, "cancel").Object.IsActive));
    }

    [Fact]
    public void A_screen_that_starts_hidden_enters_the_stack_when_it_is_shown()
    {
        var overlay = new SceneObject("overlay", scorecard.Object).AddComponent<UiOverlayScreen>();
        // Must be set before the tick in which the overlay starts, since that is when it hides
        // itself instead of entering the stack.
        overlay._StartDeActive = true;
        world.Tick();
        Assert.False(overlay.Object.IsActive);
        Assert.Same(scorecard, overlay.GetParentUIScreen());
        overlay.Show();
        Assert.Same(overlay, manager.pCurrentScreen);
        overlay.Hide();
        Assert.Equal((false, 1), (overlay.Object.IsActive, manager.Count));
    }

    [Fact]
    public void Screen_numbers_count_in_tens_written_as_hexadecimals()
    {
        // The digits are read as hexadecimal but counted as decimal: 73 is 0x49 and the next is
        // 80, 0x50. In the same way 293 is 0x125 and 281 is 0x119.
        Assert.Equal(0x10, UiScreenID.SCREEN_LEGEND_PREMATCH);
        Assert.Equal(293, UiScreenID.SCREEN_LIVE_TOURNAMENT_TEAM_LEADERBOARD);
        Assert.Equal([72, 73, 80, 81, 82, 86, 97, 99, 98, 278, 279, 280, 281], UiScreenID.PVP_SCREEN_IDS);
    }

    private static Button Button(UiDialog popup, string name) => popup.Object.FindChild(name)!.GetComponent<Button>()!;

    /// <summary>
    /// Opens a popup that reports to the shared list and ticks once, so it has started before the
    /// test goes on.
    /// </summary>
    private UiDialog Open(bool mayDismiss)
    {
        var popup = manager.ShowPopup("PfGenericPopup", reported.Add, mayDismiss)!;
        world.Tick();
        return popup;
    }

    /// <summary>
    /// Press and release fall between two ticks, so the key must count even though it is up again
    /// when the world next looks.
    /// </summary>
    private void PressBack()
    {
        world.Tick(30);
        world.Input.Press(Key.Escape);
        world.Input.Release(Key.Escape);
        world.Tick(2);
    }

    /// <summary>
    /// An ordinary screen that counts what the manager calls on it; Stays makes it refuse to be
    /// closed by the back key.
    /// </summary>
    private sealed class Scorecard : UiScreen
    {
        public int BackPressed { get; private set; }

        public int Left { get; private set; }

        public bool Stays { get; set; }

        public override bool DeActivateOnBack() => !Stays;

        public override void OnBack() => BackPressed++;

        public override void OnExit() => Left++;
    }
}
