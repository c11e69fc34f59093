using System.Numerics;

namespace Game.Engine;

/// <summary>The way of a throw or a catch: the ball reaches a given place at a given time.</summary>
public struct BallParabola(Vector3 from, Vector3 to, float gravity, float seconds)
{
    private readonly float rise = (to.Y - from.Y) / seconds - gravity * seconds / 2;

    public readonly Vector3 To => to;

    /// <summary>How long the ball has been on its way. Past the end it flies on.</summary>
    public float Flown { get; set; }

    public readonly bool HasArrived => Flown >= seconds;

    public readonly Vector3 Place =>
        (from + (to - from) * (Flown / seconds)) with { Y = from.Y + rise * Flown + gravity * Flown * Flown / 2 };
}
