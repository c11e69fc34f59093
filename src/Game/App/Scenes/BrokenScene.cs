using Game.App.Screens;

namespace Game.App.Scenes;

/// <summary>What becomes of a scene that can't be built, as when files of the game are damaged.</summary>
internal static class BrokenScene
{
    /// <summary>Takes away what was built of it and says so. From the home screen there is nowhere left to go but out.</summary>
    public static void Leave(Scene scene, Exception fault)
    {
        Log.Error($"The scene {scene.Name} can't be built", fault);
        foreach (var root in scene.Roots.ToArray())
            root.Destroy();
        var isHome = scene.Name == SceneNames.Home;
        Dialogs.Tell("KEY_SCENE_BROKEN_TITLE", Explanation(fault), () => GoOn(isHome), isHome ? "KEY_QUIT" : "KEY_HOME");
    }

    private static LocalizationKey Explanation(Exception fault) =>
        fault is DamagedContentException damage ? new LocalizationKey("KEY_SCENE_BROKEN_FILE", damage.File) : "KEY_SCENE_BROKEN_BODY";

    private static void GoOn(bool isHome)
    {
        if (isHome)
            World.Current.Quit();
        else
            MainContoller.pInstance.SwitchScene(SceneNames.Home);
    }
}
