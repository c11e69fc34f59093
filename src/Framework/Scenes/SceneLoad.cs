namespace Framework;

/// <summary>A scene on its way in.</summary>
public sealed class SceneLoad(string name, bool additive)
{
    internal const float ReadyToActivate = 0.9f;

    public string Name { get; } = name;

    public bool Additive { get; } = additive;

    /// <summary>0 to 1; it stands at 0.9 until it may activate.</summary>
    public float Progress { get; internal set; }

    public bool MayActivate { get; set; } = true;

    public bool IsDone => Scene != null;

    public Scene? Scene { get; internal set; }
}
