using System.Numerics;

namespace Framework.Graphics;

/// <summary>A picture that lies flat on the ground: a pitch marker, a landing spot, a blob shadow.</summary>
public sealed class Decal : Drawable<Decal>
{
    public Material Material { get; set; } = new();

    /// <summary>Along the object's x and z, in world units.</summary>
    public Vector2 Size { get; set; } = Vector2.One;
}
