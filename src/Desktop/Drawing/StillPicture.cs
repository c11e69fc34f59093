using System.Numerics;
using Framework;
using Framework.Graphics;

namespace Desktop.Drawing;

/// <summary>
/// What the cameras saw when the match was paused. Popups slide over it, and nothing of the scene is drawn again
/// until the match goes on or something about the picture changes.
/// </summary>
public sealed class StillPicture : IDisposable
{
    private readonly PlainSurface surface = new();
    private readonly List<Seen> seen = [];
    private Vector2 size;
    private int quality;

    private readonly record struct Seen(Camera Camera, Matrix4x4 Pose, float FieldOfView, ViewRectangle Viewport);

    public bool IsHeld { get; private set; }

    /// <summary>Rises with every new picture.</summary>
    public int Number { get; private set; }

    public uint Texture => surface.Texture;

    internal uint Framebuffer => surface.Framebuffer;

    /// <summary>Drawing the scene now would give the same picture once more.</summary>
    internal bool IsGood(World world)
    {
        var cameras = world.Drawn.Of<Camera>();
        if (!IsHeld || !world.MatchClock.IsPaused || cameras.Count != seen.Count || !Suits(world))
            return false;
        for (var index = 0; index < cameras.Count; index++)
            if (seen[index] != See(cameras[index]))
                return false;
        return true;
    }

    /// <summary>The last picture had the size and the quality that the next would have.</summary>
    internal bool Suits(World world) => size == world.Drawn.ScreenSize && quality == world.Drawn.Quality;

    /// <summary>Begins a new picture, to be drawn on the framebuffer.</summary>
    internal void Hold(World world)
    {
        seen.Clear();
        foreach (var camera in world.Drawn.Of<Camera>())
            seen.Add(See(camera));
        (size, quality) = (world.Drawn.ScreenSize, world.Drawn.Quality);
        surface.Fit((int)size.X, (int)size.Y);
        IsHeld = true;
        Number++;
    }

    internal void Release() => IsHeld = false;

    public void Dispose() => surface.Dispose();

    private static Seen See(Camera camera) => new(camera, camera.Transform.World, camera.FieldOfView, camera.Viewport);
}
