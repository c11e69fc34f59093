using Framework;
using Game.Data.Stores;
using Game.Launch;
using Game.Presentation.Cameras;

namespace Game.Tests.Presentation;

public class QualityTests
{
    [Theory]
    [InlineData(256, 1001, 0)]
    [InlineData(257, 1001, 1)]
    [InlineData(501, 1001, 2)]
    [InlineData(1500, 3000, 3)]
    [InlineData(2048, 1500, 1)]
    [InlineData(2048, 1000, 1)]
    public void A_machine_gets_the_quality_that_its_memory_carries(int graphics, int system, int level) =>
        Assert.Equal(level, QualitySettingHandler.LevelFor(graphics, system));

    [Fact]
    public void The_player_s_choice_is_drawn_while_the_machine_sets_the_pace()
    {
        var world = Startup.CreateWorld(seed: 1);
        world.Drawn.GraphicsMemory = 400;
        PlayerPrefsPlus.SetInt("KEY_USERDEFINED_QUALITY_LEVEL", 4);
        new SceneObject("quality").AddComponent<QualitySettingHandler>();
        world.Tick();
        Assert.Equal(4, world.Drawn.Quality);
        Assert.Equal(30, world.Drawn.MostFrames);
        Assert.Equal(1, QualitySettingHandler.AutomaticLevel);
    }
}
