using System.Numerics;

namespace Framework.Graphics;

/// <summary>
/// A photographer's booth far from the ground: the figures that stand in it are drawn alone, in studio light and
/// before nothing, into a picture for a screen. It looks along its object's +z, as a camera does.
/// </summary>
public sealed class Booth : Drawable<Booth>
{
    private const float FirstAt = 2000;
    private const float Apart = 20;

    private static readonly PerWorld<int> Made = new();

    public RenderTexture Target { get; set; } = new(1, 1);

    public float FieldOfView { get; init; } = 22;

    /// <summary>A place for a figure where no other booth and no camera of the match sees it.</summary>
    public static Vector3 NextPlace() => new(FirstAt + Apart * (Made.Value++ % 50), 0, 0);

    public static bool Holds(Vector3 place) => place.X > FirstAt - Apart;
}
