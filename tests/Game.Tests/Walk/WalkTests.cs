using Framework.Input;
using Game.Tests.Home;

namespace Game.Tests.Walk;

public class WalkTests
{
    [Theory]
    [InlineData(1, true)]
    [InlineData(2, false)]
    public void A_careless_player_breaks_nothing_loses_nothing_and_always_gets_home(int seed, bool isVeteran)
    {
        using var player = new CarelessPlayer(seed, isVeteran);
        player.Walk(steps: 400);

        Assert.True(player.Findings.Count == 0, string.Join('\n', player.Findings));
        Assert.NotEqual(0, player.Audits);
        Assert.True(player.ScreensSeen.Count() >= 15, $"He only got to {string.Join(", ", player.ScreensSeen)}.");
    }

    [Theory]
    [InlineData(Key.Enter)]
    [InlineData(Key.Escape)]
    public void A_scene_that_is_being_left_takes_no_more_presses(Key key)
    {
        using var hub = new Hub();
        hub.Home.OnClickPracticeMode();
        hub.Press(key);

        Assert.Same(hub.Home, hub.Top);
    }
}
