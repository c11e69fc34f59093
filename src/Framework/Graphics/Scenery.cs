namespace Framework.Graphics;

/// <summary>
/// The place where everything happens, by the name of its content: ground, buildings, crowd, sky and light.
/// The newest active one is seen.
/// </summary>
public sealed class Scenery : Drawable<Scenery>
{
    public string Name { get; set; } = "";

    /// <summary>How lively the people there are: 0 watches, 1 jumps.</summary>
    public float Excitement { get; set; } = 0.05f;

    /// <summary>It can be seen. Who draws it says so; until then a loading screen had better stay.</summary>
    public bool IsReady
    {
        get => field || !World.Current.Drawn.HasViewer;
        set;
    }
}
