namespace Game.App.Lifetime;

/// <summary>Objects that outlive every scene, but not a restart of the game: they belong to the player who is signed in.</summary>
public static class ObjectExtension
{
    private static readonly PerWorld<List<SceneObject>> Saved = new(static () => []);

    /// <summary>Another one with every player.</summary>
    internal static object Player => Saved.Value;

    public static void DontDestroyOnLoad(this SceneObject place)
    {
        Saved.Value.Add(place);
        World.Current.Scenes.KeepAcrossScenes(place);
    }

    /// <summary>The player goes, and all that is his with him.</summary>
    public static void DestroyAllSavedObjects()
    {
        // What saves itself as it goes still finds the values of its player.
        foreach (var place in Saved.Value.ToArray())
            place.Destroy();
        Saved.Value = [];
    }
}
