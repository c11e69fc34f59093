using System.Numerics;
using Framework.Graphics;

namespace Game.Engine;

/// <summary>
/// The ball as a thing: either somebody carries it, along the delivery's path or in a hand, or it is free and
/// falls, bounces, rolls and runs into what stands in its way.
/// </summary>
public sealed class BallBody(Transform place)
{
    private Vector3 velocity;
    private BallMotion motion;
    private bool isMoving;

    /// <summary>Somebody carries the ball.</summary>
    public bool IsKinematic { get; set; } = true;

    /// <summary>How hard the ground slows the free ball, in units per second squared.</summary>
    public float Damping { get; set; } = 4;

    public Vector3 Gravity { get; set; } = BallMotion.Gravity;

    /// <summary>Setting it sends a free ball off that way; of a carried ball it says how fast it is carried.</summary>
    public Vector3 Velocity
    {
        get => velocity;
        set
        {
            velocity = value;
            isMoving = false;
        }
    }

    /// <summary>Nets and whatever else stops a ball.</summary>
    public List<NetCollider> Nets { get; } = [];

    /// <returns>How fast it was when it ran into a net; none when it didn't.</returns>
    public float? Step(float seconds)
    {
        if (IsKinematic || seconds <= 0)
            return null;
        var from = place.Position;
        if (!isMoving)
            motion = new BallMotion(from, velocity, Damping);
        isMoving = true;
        motion.Position = from;
        motion.Step(seconds, Gravity);
        var stopped = StopAtNets(from);
        StopAtBoards();
        place.Position = motion.Position;
        velocity = motion.Velocity;
        return stopped;
    }

    private float? StopAtNets(Vector3 from)
    {
        foreach (var net in Nets)
            if (net.Box.Sweep(from, motion.Position, BallMotion.Radius, out var hit) && hit.Normal != default)
            {
                var arrives = motion.Velocity;
                net.GetComponent<Netting>()?.Catch(hit.Position, arrives);
                Redirect(hit.Position + hit.Normal * 0.001f, NetCollider.Slow(arrives, hit.Normal));
                return arrives.Length();
            }
        return null;
    }

    private void StopAtBoards()
    {
        const float keeps = 0.4f;
        var across = motion.Position with { Y = 0 };
        var distance = across.Length();
        if (distance < Pitch.Boards - BallMotion.Radius || motion.Position.Y > Pitch.BoardsHeight)
            return;
        var inwards = -across / distance;
        if (Vector3.Dot(motion.Velocity, inwards) >= 0)
            return;
        var place = -inwards * (Pitch.Boards - BallMotion.Radius) + new Vector3(0, motion.Position.Y, 0);
        Redirect(place, Vector3.Reflect(motion.Velocity, inwards) * keeps);
    }

    private void Redirect(Vector3 position, Vector3 after) => motion = new BallMotion(position, after, Damping);
}
