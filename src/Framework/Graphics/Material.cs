using System.Numerics;

namespace Framework.Graphics;

/// <summary>What a surface is made of: a picture, a tint, a gloss, and where in the picture it begins.</summary>
public sealed class Material
{
    /// <summary>The name of a picture in the content, or empty for a plain colour.</summary>
    public string Texture { get; set; } = "";

    public Rgba Tint { get; set; } = Rgba.White;

    /// <summary>0 is chalk, 1 is a new ball.</summary>
    public float Gloss { get; set; }

    /// <summary>Where the picture begins, in parts of its size; it repeats.</summary>
    public Vector2 TextureOffset { get; set; }

    /// <summary>How much of the picture covers the surface once.</summary>
    public Vector2 TextureScale { get; set; } = Vector2.One;
}
