using Game.App.Screens;
using Game.Presentation.Sound;

namespace Game.App.Launch;

/// <summary>What works by itself for the whole run, whichever scene is open. Everything else comes with its first use.</summary>
public static class LastingObjects
{
    public static void Create()
    {
        var place = new SceneObject("Lasting", scene: World.Current.Scenes.Persistent);
        place.AddComponent<SoundManager>();
        place.AddComponent<UiScreenManager>();
        StaticGameData.Instance.Object.AddComponent<ProfileManager>();
        _ = GlobalTimer.Instance;
        _ = MainContoller.Instance;
    }
}
