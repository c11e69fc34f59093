namespace Game.App.Scenes;

/// <summary>Every change of scene goes through here.</summary>
public sealed class MainContoller : Singleton<MainContoller>
{
    /// <summary>Set before a switch: the loading scene shows tips once.</summary>
    public bool _ShowLoadingTips;

    /// <summary>For development: the star bats left-handed.</summary>
    public bool _LoadLefthanded;

    public static MainContoller pInstance => Instance;

    public string pNextSceneName { get; private set; } = "";

    public string pLastSceneName { get; private set; } = "";

    /// <summary>The screen that the home scene shows now.</summary>
    public int pCurrentScreenID { get; set; }

    /// <summary>Leaves the scene for another one, behind the loading scene.</summary>
    public void SwitchScene(string sceneName)
    {
        pLastSceneName = World.Current.Scenes.Active.Name;
        pNextSceneName = sceneName;
        World.Current.Scenes.Load(sceneName);
    }
}
