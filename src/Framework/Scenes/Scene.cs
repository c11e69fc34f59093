namespace Framework;

/// <summary>The objects that were loaded together and leave together.</summary>
public sealed class Scene(string name)
{
    private readonly List<SceneObject> objects = [];

    public string Name { get; } = name;

    public bool IsLoaded { get; internal set; } = true;

    /// <summary>Every object of the scene, children included, in the order of their making.</summary>
    public IReadOnlyList<SceneObject> Objects => objects;

    public IEnumerable<SceneObject> Roots => objects.Where(static candidate => candidate.Parent == null);

    internal void Add(SceneObject added) => objects.Add(added);

    internal void Remove(SceneObject removed) => objects.Remove(removed);
}
