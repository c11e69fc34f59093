/*
 * Checks the developer tools: which tabs show, how the player's preferences are wiped, and what
 * the command console does with typed lines. Each test builds its own world with
 * Startup.CreateWorld and, where something has to open or a key has to arrive, ticks it by hand
 * before looking.
 */
using Framework;
using Framework.Input;
using Framework.Stores;
using Framework.Ui;
using Game.App.Developer;
using Game.App.Screens;
using Game.Data.Stores;
using Game.Launch;

namespace Game.Tests.App;

public class ConsoleTests
{
    [Theory]
    [InlineData(false, 2)]
    [InlineData(true, 4)]
    public void Only_developers_get_the_tabs_that_change_something(bool isDeveloper, int tabs)
    {
        var world = Startup.CreateWorld(seed: 1);
        DeveloperMode.IsOn = isDeveloper;
        DebugUtilityManager.Instance.ShowStats(true);
        var shown = new List<Toggle>();
        world.Scenes.FindAll(shown);
        Assert.Equal(tabs, shown.Count);
    }

    [Theory]
    [InlineData(UiDialog.BTN_YES, true)]
    [InlineData(UiDialog.BTN_NO, false)]
    public void The_player_is_forgotten_only_after_a_question_and_a_copy(int answer, bool isForgotten)
    {
        var world = Startup.CreateWorld(seed: 1);
        GameScenes.Open("own-home");
        ReturningPlayer.Arrive();
        world.Tick(60);
        // A value to look for afterwards, both in the live preferences and in the copy.
        PlayerPrefsPlus.SetInt("runs", 99);
        new SceneObject("data").AddComponent<GameDataContentManager>().DeletePreference();
        world.Tick(60);
        world.Scenes.FindFirst<UiDialog>()!.ButtonClick(answer);
        world.Tick(60);

        Assert.Equal(!isForgotten, PlayerPrefsPlus.HasKey("runs"));
        var copies = Directory.GetFiles(DataFolder.Root, "preferences.forgotten*");
        // No copy is made on No; on Yes there is just one, still holding the 99.
        Assert.Equal(isForgotten ? [99] : [], copies.Select(static copy => new PreferenceStore(copy).Get("runs", 0)));
    }

    [Fact]
    public void F1_opens_a_console_that_takes_commands()
    {
        var world = Startup.CreateWorld(seed: 1);
        _ = DebugUtilityManager.Instance;
        PressF1();
        var console = world.Scenes.FindFirst<CommandConsole>(includeInactive: true)!;

        // Case matters here: "Help" is merely echoed, while "help" lists the commands.
        console.ParseCommand("Help");
        Assert.Equal("Help", console._TextField.Text);
        console.ParseCommand("help");
        Assert.Contains("shadow 0/1", console._TextField.Text);
        // Level 1 is set first and has to survive: "q  2" with two spaces, 9 and an unknown
        // command leave it alone, and the bare "q" at the end prints it.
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
