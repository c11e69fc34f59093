namespace Desktop.Drawing.Figures;

/// <summary>What figures are made of and wear. Those of the match and those that screens show share it, since a kit alone takes 22 MB.</summary>
internal sealed class Wardrobe : IDisposable
{
    public FigureMeshes Meshes { get; } = new();

    public FigurePictures Pictures { get; } = new();

    public void Dispose()
    {
        Meshes.Dispose();
        Pictures.Dispose();
    }
}
