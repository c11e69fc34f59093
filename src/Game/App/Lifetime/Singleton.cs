namespace Game.App.Lifetime;

/// <summary>
/// A component of which there is one, kept across scenes. The first use makes it unless a scene already did;
/// a later copy removes itself.
/// </summary>
public abstract class Singleton<T> : Component
    where T : Singleton<T>, new()
{
    private static T? _instance;

    public static T Instance => IsIntanceCreated()
        ? _instance!
        : _instance = new SceneObject(typeof(T).Name, scene: World.Current.Scenes.Persistent).AddComponent<T>();

    public static bool IsIntanceCreated() => _instance is { IsAlive: true };

    protected override void Created()
    {
        if (IsIntanceCreated())
        {
            Log.Warning($"{Object.Name} holds a second {typeof(T).Name}; the first one stays.");
            Destroy();
            return;
        }
        _instance = (T)this;
        World.Current.Scenes.KeepAcrossScenes(Object);
    }
}
