using System.Numerics;

namespace Framework.Graphics;

/// <summary>A flat picture that stands in the scene.</summary>
public sealed class Sprite : Drawable<Sprite>
{
    public Material Material { get; set; } = new();

    /// <summary>In world units.</summary>
    public Vector2 Size { get; set; } = Vector2.One;

    public bool FacesCamera { get; set; } = true;
}
