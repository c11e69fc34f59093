using Game.App.Screens;
using Game.Home;

namespace Game.App.Scenes;

/// <summary>Every scene of the game by its name, and the way into one of them.</summary>
public static class GameScenes
{
    private static readonly Dictionary<string, Action<Scene>> Builders = new(StringComparer.OrdinalIgnoreCase)
    {
        [HomeScene.Name] = HomeScene.Build,
    };

    public static void Define(World world)
    {
        foreach (var (name, build) in Builders)
            world.Scenes.Define(name, build);
    }

    /// <summary>Starts in a scene, by its name in any case of letters. False when there is none of that name.</summary>
    public static bool Open(World world, string name)
    {
        if (Builders.Keys.FirstOrDefault(scene => scene.Equals(name, StringComparison.OrdinalIgnoreCase)) is not { } known)
            return false;
        new SceneObject("Screens", scene: world.Scenes.Persistent).AddComponent<UiScreenManager>();
        world.Scenes.Load(known);
        return true;
    }
}
