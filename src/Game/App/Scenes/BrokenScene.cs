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
        var message = UiScreenManager.pInstance!.ShowGenericPopup(
            _ => GoOn(isHome), I2Utility.GetTermValue("KEY_SCENE_BROKEN_TITLE"), Explanation(fault), UiDialog.DIA_OK);
        message.SetGenericPopupButtonText(UiDialog.BTN_OK, I2Utility.GetTermValue(isHome ? "KEY_QUIT" : "KEY_HOME"));
    }

    private static string Explanation(Exception fault) => fault is DamagedContentException damage
        ? string.Format(I2Utility.GetTermValue("KEY_SCENE_BROKEN_FILE"), damage.File)
        : I2Utility.GetTermValue("KEY_SCENE_BROKEN_BODY");

    private static void GoOn(bool isHome)
    {
        if (isHome)
            World.Current.Quit();
        else
            MainContoller.pInstance.SwitchScene(SceneNames.Home);
    }
}
