namespace Framework.Graphics;

/// <summary>A picture that a camera draws and a screen or a surface in the scene shows.</summary>
public sealed class RenderTexture(int width, int height)
{
    public int Width { get; } = width;

    public int Height { get; } = height;

    /// <summary>Nobody needs it any more: its room on the graphics card can be given back.</summary>
    public bool IsReleased { get; set; }

    /// <summary>Is raised whenever it was drawn anew.</summary>
    public Signal Drawn { get; } = new();
}
