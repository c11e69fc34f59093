namespace Framework;

/// <summary>A thing in a scene: a name, a place, children, and the components that make it do something.</summary>
public sealed class SceneObject
{
    private readonly World world = World.Current;
    private readonly List<Component> components = [];
    private bool isActive = true;
    private bool isDestroyed;

    public SceneObject(string name, SceneObject? parent = null, Scene? scene = null)
    {
        Name = name;
        Transform = new Transform(this);
        Scene = parent?.Scene ?? scene ?? World.Current.Scenes.Active;
        Scene.Add(this);
        if (parent != null)
            Transform.SetParent(parent.Transform, keepWorldPose: false);
    }

    public string Name { get; set; }

    public string Tag { get; set; } = "";

    public Transform Transform { get; }

    public Scene Scene { get; private set; }

    public SceneObject? Parent => Transform.Parent?.Object;

    public IReadOnlyList<Component> Components => components;

    /// <summary>
    /// False from the moment the object is destroyed, or another game has begun, even while a field still refers to it.
    /// </summary>
    public bool IsAlive => !isDestroyed && world == World.Current;

    /// <summary>The object's own switch; whether it really acts also depends on its parents.</summary>
    public bool IsActive
    {
        get => isActive;
        set
        {
            if (isActive == value || !IsAlive)
                return;
            isActive = value;
            RefreshActivity();
        }
    }

    public bool IsActiveInScene { get; private set; } = true;

    /// <summary>Adds a component. Its creation step, and its enabling, run inside this call.</summary>
    public T AddComponent<T>()
        where T : Component, new()
    {
        var component = new T();
        AddComponent(component);
        return component;
    }

    public void AddComponent(Component component)
    {
        Attach(component);
        component.Begin();
    }

    public T? GetComponent<T>()
        where T : class
    {
        foreach (var component in components)
            if (component is T found && component.IsAlive)
                return found;
        return null;
    }

    /// <summary>The component on this object or on the first child that has it, inactive ones included.</summary>
    public T? GetComponentInChildren<T>()
        where T : class
    {
        if (GetComponent<T>() is { } own)
            return own;
        for (var index = 0; index < Transform.Children.Count; index++)
            if (Transform.Children[index].Object.GetComponentInChildren<T>() is { } found)
                return found;
        return null;
    }

    /// <summary>Every such component here and below in hierarchy order, inactive ones included.</summary>
    public IEnumerable<T> GetComponentsInChildren<T>()
        where T : class
    {
        foreach (var component in components)
            if (component is T found && component.IsAlive)
                yield return found;
        foreach (var child in Transform.Children)
            foreach (var found in child.Object.GetComponentsInChildren<T>())
                yield return found;
    }

    /// <summary>The nearest such component on this object or above it.</summary>
    public T? GetComponentInParents<T>()
        where T : class
    {
        for (var place = this; place != null; place = place.Parent)
            if (place.GetComponent<T>() is { } found)
                return found;
        return null;
    }

    /// <summary>The first object below this one with that name, depth first, inactive ones included.</summary>
    public SceneObject? FindChild(string name)
    {
        for (var index = 0; index < Transform.Children.Count; index++)
        {
            var child = Transform.Children[index].Object;
            if (child.Name == name)
                return child;
            if (child.FindChild(name) is { } found)
                return found;
        }
        return null;
    }

    /// <summary>Counts as absent from now on; it and its children leave the scene at the end of the tick.</summary>
    public void Destroy()
    {
        if (!IsAlive)
            return;
        MarkDestroyed();
        World.Current.RemoveAtEndOfTick(this);
    }

    /// <summary>Puts a component on the object without its creation step, so that it can be found by others first.</summary>
    internal void Attach(Component component)
    {
        components.Add(component);
        component.Attach(this);
    }

    internal void MoveToScene(Scene scene)
    {
        Scene.Remove(this);
        Scene = scene;
        scene.Add(this);
        foreach (var child in Transform.Children)
            child.Object.MoveToScene(scene);
    }

    internal void ParentChanged()
    {
        if (Parent is { } parent && parent.Scene != Scene)
            MoveToScene(parent.Scene);
        RefreshActivity();
    }

    internal void Remove(Component component) => components.Remove(component);

    internal void LeaveScene()
    {
        Transform.SetParent(null, keepWorldPose: false);
        RemoveFromSceneWithChildren();
    }

    private void RemoveFromSceneWithChildren()
    {
        Scene.Remove(this);
        foreach (var child in Transform.Children)
            child.Object.RemoveFromSceneWithChildren();
    }

    // Components are disabled and told of their end while everything around them is still there.
    private void MarkDestroyed()
    {
        foreach (var child in Transform.Children.ToArray())
            child.Object.MarkDestroyed();
        if (!IsAlive)
            return;
        foreach (var component in components.ToArray())
            component.End();
        isDestroyed = true;
        IsActiveInScene = false;
    }

    private void RefreshActivity()
    {
        var active = isActive && IsAlive && (Parent?.IsActiveInScene ?? true);
        if (active == IsActiveInScene)
            return;
        IsActiveInScene = active;
        for (var index = 0; index < components.Count; index++)
            components[index].RefreshActivity();
        for (var index = 0; index < Transform.Children.Count; index++)
            Transform.Children[index].Object.RefreshActivity();
    }
}
