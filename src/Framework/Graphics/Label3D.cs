namespace Framework.Graphics;

/// <summary>Words in the scene that always face the camera.</summary>
public sealed class Label3D : Drawable<Label3D>
{
    public string Text { get; set; } = "";

    /// <summary>Height of a line in world units.</summary>
    public float Size { get; set; } = 1;

    public Rgba Colour { get; set; } = Rgba.White;
}
