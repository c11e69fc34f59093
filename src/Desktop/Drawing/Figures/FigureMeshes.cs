using Framework.Animation;
using Framework.Stores;

namespace Desktop.Drawing.Figures;

/// <summary>The pieces of figures, on the graphics card once somebody wears them.</summary>
internal sealed class FigureMeshes : IDisposable
{
    // Below these heights on the screen, in pixels, a coarser copy looks the same.
    private static readonly float[] Heights = [560, 120];

    private const string Lettering = "lettering";

    private static readonly GpuMesh.VertexPart[] Vertex = [new(3), new(2), new(4, IsBytes: true), new(4, IsBytes: true), new(4, IsBytes: true), new(4, IsBytes: true)];

    private const string File = "figures/figures.bin";

    private readonly Lazy<IReadOnlyDictionary<string, FigureMesh>> sculpted = new(Read);
    private readonly Dictionary<string, Entry?> uploaded = [];

    public static bool IsCutOut(string mesh) => mesh == Lettering;

    /// <param name="names">One mesh, or several with a plus between them that shall be one.</param>
    public Entry? Find(string names)
    {
        if (!uploaded.TryGetValue(names, out var entry))
            uploaded[names] = entry = Upload(names);
        return entry;
    }

    public void Dispose()
    {
        foreach (var entry in uploaded.Values)
            entry?.Dispose();
    }

    private Entry? Upload(string names)
    {
        var parts = names.Split('+').Select(name => sculpted.Value.GetValueOrDefault(name)).OfType<FigureMesh>().ToArray();
        if (parts.Length == 0)
            return null;
        var levels = Enumerable.Range(0, parts.Max(part => part.Details.Count))
            .Select(level => FigureMesh.Detail.Join(parts.Where(part => part.Details.Count > level).Select(part => part.Details[level])))
            .Select(detail => GpuMesh.Upload<FigureVertex>(detail.Vertices, detail.Corners, Vertex));
        return new Entry(IsCutOut(names), parts[0].Relief, [.. levels]);
    }

    internal sealed class Entry(bool isCutOut, string relief, GpuMesh[] details) : IDisposable
    {
        public string Relief => relief;

        /// <summary>Its picture is clear in places.</summary>
        public bool IsCutOut => isCutOut;

        /// <summary>The copy that will do for a figure of that height on the screen; none for a detail that can't be seen.</summary>
        public GpuMesh? For(float pixelsHigh)
        {
            var level = 0;
            while (level < Heights.Length && pixelsHigh < Heights[level])
                level++;
            return level < details.Length ? details[level] : null;
        }

        /// <summary>What throws the shadow; small things throw none.</summary>
        public GpuMesh? Coarse => details.Length > Heights.Length && !isCutOut ? details[^1] : null;

        public void Dispose()
        {
            foreach (var detail in details)
                detail.Dispose();
        }
    }

    private static IReadOnlyDictionary<string, FigureMesh> Read()
    {
        try
        {
            return FigureMesh.Load(ContentFolder.PathOf(File));
        }
        catch (Exception fault) when (fault is IOException or InvalidDataException)
        {
            throw new DamagedContentException(File, fault);
        }
    }
}
