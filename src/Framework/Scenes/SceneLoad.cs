/*
 * Carries one request from SceneManager.Load to the tick that builds the scene and fills in Scene.
 */
namespace Framework;

/// <summary>A scene on its way in.</summary>
public sealed class SceneLoad(string name, bool additive)
{
    public string Name { get; } = name;

    public bool Additive { get; } = additive;

    public bool MayActivate { get; set; } = true;

    public bool IsDone => Scene != null;

    public Scene? Scene { get; internal set; }
}
