using Framework;
using Framework.Input;
using Game.App;
using Game.App.Developer;

namespace Game.Tests.App;

public class ConsoleTests
{
    [Fact]
    public void F1_opens_a_console_that_takes_commands()
    {
        var world = Startup.CreateWorld(seed: 1);
        _ = DebugUtilityManager.Instance;
        PressF1();
        var console = world.Scenes.FindFirst<CommandConsole>(includeInactive: true)!;

        console.ParseCommand("Help");
        Assert.Contains("slow 0/1", console._TextField.Text);
        console.ParseCommand("slow 1");
        Assert.Equal(0.2f, Clocks.Match.Scale);
        console.ParseCommand("dance now");
        Assert.Contains("no command dance", console._TextField.Text);
        console.ParseCommand("CLR");
        Assert.Equal("", console._TextField.Text);

        PressF1();
        Assert.Null(world.Scenes.FindFirst<DebugTabs>());

        void PressF1()
        {
            world.Input.Press(Key.F1);
            world.Input.Release(Key.F1);
            world.Tick(2);
        }
    }
}
