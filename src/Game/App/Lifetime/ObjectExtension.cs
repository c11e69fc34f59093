namespace Game.App.Lifetime;

/// <summary>Objects that outlive every scene, but not a restart of the game: they belong to the player who is signed in.</summary>
public static class ObjectExtension
{
    private static readonly List<SceneObject> savedObjects = [];

    public static void DontDestroyOnLoad(this SceneObject place)
    {
        savedObjects.Add(place);
        World.Current.Scenes.KeepAcrossScenes(place);
    }

    public static void DestroyAllSavedObjects()
    {
        foreach (var place in savedObjects)
            place.Destroy();
        savedObjects.Clear();
    }
}
