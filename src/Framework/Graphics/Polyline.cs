using System.Numerics;

namespace Framework.Graphics;

/// <summary>A line through points of the world, such as the path of a ball.</summary>
public sealed class Polyline : Drawable<Polyline>
{
    public List<Vector3> Points { get; } = [];

    /// <summary>In world units.</summary>
    public float Width { get; set; } = 0.1f;

    /// <summary>A round tube that a ball draws behind itself, in place of a flat band. It fades close to the camera.</summary>
    public bool IsTube { get; set; }

    public Rgba StartColour { get; set; } = Rgba.White;

    public Rgba EndColour { get; set; } = Rgba.White;
}
