using Framework.Ui;
using Game.App.Screens;

namespace Game.App.Scenes;

/// <summary>What becomes of a scene that can't be built, or lacks a part, as when files of the game are damaged.</summary>
internal static class BrokenScene
{
    /// <summary>A loading scene that is still there by then waits for the missing part.</summary>
    private const float LongestWaitToTell = 10;

    private static readonly PerWorld<bool> IsTelling = new();

    /// <summary>Takes away what was built of it and says so. From the home screen there is nowhere left to go but out.</summary>
    public static void Leave(Scene scene, Exception fault)
    {
        Log.Error($"The scene {scene.Name} can't be built", fault);
        foreach (var root in scene.Roots.ToArray())
            root.Destroy();
        // Without it the loading scene would stay in front of the dialog.
        new SceneObject("Level", scene: scene).AddComponent<CommonLevel>();
        var isHome = scene.Name == SceneNames.Home;
        Dialogs.Tell("KEY_SCENE_BROKEN_TITLE", Explanation(fault), () => GoOn(isHome), isHome ? "KEY_QUIT" : "KEY_HOME");
    }

    /// <summary>Hears of every fault. Where a damaged file is to blame the player is told which, and may leave for home.</summary>
    public static void Hear(Exception fault)
    {
        if (fault is not (TemplateException or DamagedContentException) || IsTelling.Value || !MainContoller.IsIntanceCreated())
            return;
        IsTelling.Value = true;
        MainContoller.pInstance.StartTask(Tell(fault));
    }

    private static IEnumerator<Wait> Tell(Exception fault)
    {
        var givesUp = Clocks.Screen.Now + LongestWaitToTell;
        yield return Wait.For(() => DamageNotice.CanBeSeen || Clocks.Screen.Now > givesUp);
        if (DamageNotice.CanBeSeen)
        {
            var question = Dialogs.Ask(
                "KEY_SCENE_BROKEN_TITLE", Explanation(fault), ("KEY_PLAY_ANYWAY", null), ("KEY_HOME", static () => GoOn(isHome: false)), suggested: 1);
            yield return Wait.For(() => question is not { IsAlive: true });
        }
        else if (World.Current.Scenes.Find(MainContoller.pInstance.pNextSceneName) is { } scene)
        {
            Leave(scene, fault);
        }
        IsTelling.Value = false;
    }

    private static LocalizationKey Explanation(Exception fault) =>
        (fault as DamagedContentException ?? fault.InnerException as DamagedContentException) is { } damage
            ? new LocalizationKey("KEY_SCENE_BROKEN_FILE", damage.File) : "KEY_SCENE_BROKEN_BODY";

    private static void GoOn(bool isHome)
    {
        if (isHome)
            World.Current.Quit();
        else
            MainContoller.pInstance.SwitchScene(SceneNames.Home);
    }
}
