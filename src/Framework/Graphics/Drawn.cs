using System.Numerics;

namespace Framework.Graphics;

/// <summary>What there is to see now, by kind, and the size of the window that shows it.</summary>
public sealed class Drawn
{
    private readonly Dictionary<Type, object> kinds = [];
    private readonly Dictionary<string, Material> materials = [];

    /// <summary>The window's size in pixels.</summary>
    public Vector2 ScreenSize { get; set; } = new(1280, 720);

    /// <summary>Somebody draws what there is; without a window nobody does, and nothing has to be ready to be seen.</summary>
    public bool HasViewer { get; set; }

    /// <summary>The picture fills the whole display; setting it makes the window follow.</summary>
    public bool IsFullScreen { get; set; }

    /// <summary>How much care goes into the picture: 0 for the weakest machines, 3 as a rule, 4 for the best.</summary>
    public int Quality { get; set; } = 3;

    /// <summary>What moves throws a shadow, where the quality allows it.</summary>
    public bool HasShadows { get; set; } = true;

    /// <summary>What the driver calls the graphics card; nothing without a window.</summary>
    public string GraphicsName { get; set; } = "";

    /// <summary>In megabytes; 0 where the driver doesn't tell.</summary>
    public int GraphicsMemory { get; set; }

    /// <summary>Pictures shown each second at most; 0 follows the display.</summary>
    public int MostFrames { get; set; }

    /// <summary>Pictures shown so far.</summary>
    public long FrameCount { get; set; }

    /// <summary>The window keeps its next picture as this, and takes it away.</summary>
    public Snapshot? Wanted { get; set; }

    /// <summary>Everything active of one kind, oldest first.</summary>
    public List<T> Of<T>()
        where T : Component
    {
        if (kinds.TryGetValue(typeof(T), out var list))
            return (List<T>)list;
        var made = new List<T>();
        kinds[typeof(T)] = made;
        return made;
    }

    /// <summary>The material that everything with that name shares: change it once and all of them follow.</summary>
    public Material SharedMaterial(string name)
    {
        if (!materials.TryGetValue(name, out var material))
            materials[name] = material = new Material { Texture = name };
        return material;
    }
}
