using System.Numerics;

namespace Framework.Graphics;

/// <summary>A piece of net that hangs between two poles, along its object's x, from the ground up.</summary>
public sealed class Netting : Drawable<Netting>
{
    private const float SettlesIn = 0.9f;

    private double pushedAt = double.MinValue;
    private float depth;

    public float Width { get; set; } = 6;

    public float Height { get; set; } = 4;

    /// <summary>Where something last ran into it, along x and y.</summary>
    public Vector2 PushedAt { get; private set; }

    /// <summary>How far it gives way there now, along z, in world units; it swings back.</summary>
    public float Push
    {
        get
        {
            var since = (float)(Clocks.Match.Now - pushedAt);
            return since < SettlesIn ? depth * MathF.Sin(since * 9) * (1 - since / SettlesIn) : 0;
        }
    }

    /// <summary>Something flew into it.</summary>
    public void Catch(Vector3 place, Vector3 velocity)
    {
        var local = Transform.PointToLocal(place);
        PushedAt = new Vector2(local.X, local.Y);
        depth = Math.Clamp(Vector3.Dot(velocity, Transform.Forward) * 0.04f, -1.2f, 1.2f);
        pushedAt = Clocks.Match.Now;
    }
}
