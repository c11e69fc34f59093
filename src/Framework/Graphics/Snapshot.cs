namespace Framework.Graphics;

/// <summary>A picture of the window, to be kept as a PNG file in a folder that exists.</summary>
public sealed class Snapshot(string path)
{
    public string Path => path;

    public bool IsWritten { get; set; }
}
