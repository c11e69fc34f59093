/*
 * Checks the quality level worked out from graphics and system memory, the player's stored choice
 * that overrides it for drawing, and the drop that follows a slow picture. The choice, the
 * handler's settings and the match clock are static, so the tests with a world build it through
 * Startup first and then add the handler.
 */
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

        // Another player, who has chosen none.
        PlayerPrefsPlus.DeleteKey("KEY_USERDEFINED_QUALITY_LEVEL");
        // With the stored choice gone, 400 of graphics memory decides again, which gives level 1.
        Startup.Restart();
        Assert.Equal(1, world.Drawn.Quality);
    }

    [Theory]
    [InlineData(false, 1)]
    [InlineData(true, 2)]
    public void A_slow_picture_costs_a_step_of_quality_unless_the_match_stands_still(bool isPaused, int quality)
    {
        var world = Startup.CreateWorld(seed: 1);
        var time = new Walk.WalkClock();
        world.RealTime = time;
        new SceneObject("quality").AddComponent<QualitySettingHandler>();
        world.Tick();
        QualitySettingHandler.SetQualityLevel(2);
        QualitySettingHandler.DO_CHECK = true;
        Clocks.Match.IsPaused = isPaused;
        for (var tick = 0; tick < 6 * World.TicksPerSecond; tick++)
        {
            // The frame count grows by one in 30 ticks, so the picture is slow for the whole six
            // seconds; only the pause keeps level 2.
            world.Drawn.FrameCount += tick % 30 == 0 ? 1 : 0;
            time.Tick();
            world.Tick();
        }
        Assert.Equal(quality, world.Drawn.Quality);
    }
}
