namespace Framework;

/// <summary>Builds, loads and unloads scenes by name.</summary>
public sealed class SceneManager
{
    private readonly Dictionary<string, Action<Scene>> builders = [];
    private readonly List<Scene> loaded = [];
    private readonly List<SceneLoad> pending = [];

    internal SceneManager()
    {
        Persistent = new Scene("Persistent");
        Active = new Scene("");
        loaded.Add(Active);
    }

    /// <summary>New objects go here unless they are given a parent or a scene.</summary>
    public Scene Active { get; private set; }

    /// <summary>What is moved here outlives every change of scene.</summary>
    public Scene Persistent { get; }

    public IReadOnlyList<Scene> Loaded => loaded;

    /// <summary>Raised after the creation steps of a loaded scene and before its first tick.</summary>
    public readonly Signal<Scene> SceneLoaded = new();

    /// <summary>Tells how a scene is built. The builder makes the scene's objects; they land in that scene.</summary>
    public void Define(string name, Action<Scene> build) => builders[name] = build;

    public bool IsDefined(string name) => builders.ContainsKey(name);

    public Scene? Find(string name) => loaded.Find(scene => scene.Name == name);

    /// <summary>
    /// Loads a scene during the next ticks: in place of all others, or beside them.
    /// With <see cref="SceneLoad.MayActivate"/> false it waits at 90 %.
    /// </summary>
    public SceneLoad Load(string name, bool additive = false)
    {
        if (!IsDefined(name))
            throw new ArgumentException($"No scene is named {name}");
        var load = new SceneLoad(name, additive);
        pending.Add(load);
        return load;
    }

    public void SetActive(Scene scene) => Active = scene;

    public void Unload(Scene scene)
    {
        if (!scene.IsLoaded || !loaded.Contains(scene))
            return;
        scene.IsLoaded = false;
        // Everything is disabled before anything is destroyed: a match saves itself while it is disabled.
        var roots = scene.Roots.ToArray();
        foreach (var root in roots)
            root.IsActive = false;
        foreach (var root in roots)
            root.Destroy();
        loaded.Remove(scene);
        if (Active == scene)
            Active = loaded.Count > 0 ? loaded[^1] : Persistent;
    }

    public void KeepAcrossScenes(SceneObject kept)
    {
        kept.Transform.SetParent(null);
        kept.MoveToScene(Persistent);
    }

    /// <summary>The first live component of that kind in the loaded scenes; inactive objects count when asked for.</summary>
    public T? FindFirst<T>(bool includeInactive = false)
        where T : class => Search<T>(includeInactive, all: null);

    /// <summary>The component that a scene can't do without, active or not.</summary>
    public T Need<T>()
        where T : class => FindFirst<T>(includeInactive: true) ?? throw new InvalidOperationException($"No loaded scene has a {typeof(T).Name}");

    /// <summary>Fills the list with every active component of that kind, and makes no garbage.</summary>
    public void FindAll<T>(List<T> found)
        where T : class
    {
        found.Clear();
        Search(includeInactive: false, found);
    }

    public IEnumerable<T> FindAll<T>(bool includeInactive = false)
        where T : class
    {
        List<T> all = [];
        Search(includeInactive, all);
        return all;
    }

    /// <summary>The first active object with that name.</summary>
    public SceneObject? FindObject(string name) =>
        AllObjects().FirstOrDefault(place => place.Name == name && place.IsActiveInScene);

    internal void DisableAll()
    {
        foreach (var root in loaded.Append(Persistent).SelectMany(static scene => scene.Roots).ToArray())
            root.IsActive = false;
    }

    internal void RunTick()
    {
        for (var index = 0; index < pending.Count; index++)
        {
            var load = pending[index];
            if (!load.MayActivate)
                continue;
            pending.RemoveAt(index--);
            Activate(load);
        }
    }

    /// <summary>Stops at the first that it finds, unless there is a list for all.</summary>
    private T? Search<T>(bool includeInactive, List<T>? all)
        where T : class
    {
        for (var scene = -1; scene < loaded.Count; scene++)
        {
            var objects = (scene < 0 ? Persistent : loaded[scene]).Objects;
            for (var index = 0; index < objects.Count; index++)
                if (objects[index].IsAlive && (includeInactive || objects[index].IsActiveInScene) && Search(objects[index], all) is { } first)
                    return first;
        }
        return null;
    }

    private static T? Search<T>(SceneObject place, List<T>? all)
        where T : class
    {
        for (var index = 0; index < place.Components.Count; index++)
        {
            if (place.Components[index] is not T found || !place.Components[index].IsAlive)
                continue;
            if (all == null)
                return found;
            all.Add(found);
        }
        return null;
    }

    private IEnumerable<SceneObject> AllObjects() =>
        Persistent.Objects.Concat(loaded.SelectMany(static scene => scene.Objects));

    private void Activate(SceneLoad load)
    {
        var scene = new Scene(load.Name);
        if (!load.Additive)
            foreach (var old in loaded.ToArray())
                Unload(old);
        loaded.Add(scene);

        var before = Active;
        Active = scene;
        World.Current.Guard(load.Name, () => builders[load.Name](scene));
        if (load.Additive && before.IsLoaded)
            Active = before;

        load.Scene = scene;
        SceneLoaded.Raise(scene);
    }
}
