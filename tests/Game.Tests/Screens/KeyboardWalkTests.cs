/*
 * Checks that the arrow keys come to the same controls a click would press, on screens opened by
 * name and on popups made one by one from their templates. KeyboardWalk works on World.Current, so
 * a world has to be made and ticked before the walk starts. Each test takes what it needs from the
 * world, ends it and asserts afterwards, so a failing assertion leaves no running world behind.
 */
using Framework;
using Framework.Input;
using Game.App.Screens;
using Game.Data;
using Game.Economy;
using Game.Launch;
using Game.Presentation.Cards;
using Game.Tests.Account;
using Tests;

namespace Game.Tests.Screens;

public class KeyboardWalkTests
{
    [Theory]
    [InlineData("home")]
    [InlineData("store")]
    [InlineData("cards")]
    [InlineData("inbox")]
    [InlineData("daily")]
    [InlineData("presets")]
    [InlineData("toss")]
    [InlineData("league")]
    [InlineData("tournaments")]
    [InlineData("standings")]
    [InlineData("timeline")]
    [InlineData("pvp-team")]
    [InlineData("pvp-squad")]
    [InlineData("friends-squad")]
    [InlineData("rivals")]
    [InlineData("pvp")]
    [InlineData("hall-of-fame")]
    [InlineData("pvp-entry")]
    [InlineData("pvp-result")]
    [InlineData("friends")]
    [InlineData("esports")]
    [InlineData("events")]
    [InlineData("event")]
    [InlineData("event-ladder")]
    [InlineData("event-board")]
    [InlineData("live")]
    [InlineData("live-match")]
    [InlineData("career")]
    [InlineData("fixtures")]
    public void Arrows_lead_to_whatever_a_click_would_press(string screen)
    {
        using var server = new OwnServer();
        var world = server.CreateWorld();
        GameScenes.Open(screen);
        // The walk compares what it finds at one moment, so the screen gets ten seconds to build
        // up first.
        world.Tick(10 * World.TicksPerSecond);

        var missed = KeyboardWalk.FindOutOfReach();
        Startup.End(world);

        Assert.Empty(missed);
    }

    [Theory]
    [InlineData("store")]
    [InlineData("cards")]
    public void The_keys_begin_at_what_is_on_the_shelves_and_not_at_the_way_out(string screen)
    {
        using var server = new OwnServer();
        var world = server.CreateWorld();
        GameScenes.Open(screen);
        world.Tick(10 * World.TicksPerSecond);
        world.Strike(Key.Down);
        var begin = world.Ui.Focused!.Object;
        // The first focused object passes if it carries a store product itself or sits in a
        // cricketer card; anything else, such as a button that leads out, gives null and fails
        // under its name.
        var isWare = begin.GetComponent<UIStoreProduct>() ?? (Component?)begin.GetComponentInParents<UiCricketerCard>();
        Startup.End(world);

        Assert.True(isWare != null, begin.Name);
    }

    [Fact]
    public void Arrows_lead_to_whatever_a_click_would_press_in_every_popup()
    {
        var missed = new List<string>();
        // The names come from one world, but each popup is walked in a fresh one, so nothing that
        // an earlier popup opened or changed is in reach of the next.
        foreach (var name in Startup.CreateWorld(seed: 1).Ui.Templates.Names)
        {
            var world = Startup.CreateWorld(seed: 1);
            LastingObjects.Create();
            StaticGameData.Instance.FetchInitiaLaunchData();
            world.Report = static (_, _) => { };
            var made = world.Ui.Templates.Get(name).CreateSample();
            if (made.GetComponent<UiDialog>() == null)
                continue;
            world.Tick(30);
            // Misses are gathered under the popup's name and asserted after the loop, so one run
            // lists them for all popups.
            missed.AddRange(KeyboardWalk.FindOutOfReach().Select(control => $"{name}: {control}"));
            Startup.End(world);
        }
        Assert.True(missed.Count == 0, string.Join('\n', missed));
    }
}
