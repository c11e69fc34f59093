using Framework;
using Game.App.Scenes;
using Game.App.Screens;

namespace Game.App;

/// <summary>Sets up the world that every way into the game shares: the window, the tests and the measurements.</summary>
public static class Startup
{
    public static World CreateWorld(ulong seed)
    {
        var world = new World { TickOrder = ComponentOrder.InMatch };
        world.Random.Seed(seed);
        ScreenContent.Give(world);
        GameScenes.Define(world);
        return world;
    }
}
