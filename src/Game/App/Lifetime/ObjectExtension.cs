namespace Game.App.Lifetime;

/// <summary>Objects that outlive every scene, but not a restart of the game: they belong to the player who is signed in.</summary>
public static class ObjectExtension
{
    private static readonly PerWorld<List<SceneObject>> Saved = new(static () => []);

    public static void DontDestroyOnLoad(this SceneObject place)
    {
        Saved.Value.Add(place);
        World.Current.Scenes.KeepAcrossScenes(place);
    }

    public static void DestroyAllSavedObjects()
    {
        foreach (var place in Saved.Value)
            place.Destroy();
        Saved.Value.Clear();
    }
}
