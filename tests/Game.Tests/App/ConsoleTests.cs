using Framework.Input;
using Game.Launch;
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
        Assert.Equal("Help", console._TextField.Text);
        console.ParseCommand("help");
        Assert.Contains("shadow 0/1", console._TextField.Text);
        foreach (var line in new[] { "shadow 0", "shadow", "q 1", "q  2", "q 9", "dance now", "q" })
            console.ParseCommand(line);
        Assert.False(world.Drawn.HasShadows);
        Assert.EndsWith("Quality level = 1", console._TextField.Text);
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
