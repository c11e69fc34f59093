namespace Framework.Graphics;

/// <summary>A picture that a camera draws and a screen or a surface in the scene shows.</summary>
public sealed class RenderTexture(int width, int height)
{
    public int Width { get; } = width;

    public int Height { get; } = height;
}
