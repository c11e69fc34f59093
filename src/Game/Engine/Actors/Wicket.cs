/*
 * Builds a wicket from five scaled copies of one mesh and lets a physics world of its own move
 * them once it is broken. Break copies the standing pieces into their bodies and gives each a
 * push; PhysicsTick then steps the world and copies the bodies back until the time is up. Stand
 * ends that and puts the pieces home. Between falls the bodies are out of date, which does no harm
 * because Break places them afresh.
 */
using System.Numerics;
using Framework.Graphics;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Game.Engine;

/// <summary>Three stumps and two bails. When the ball breaks them they tumble as they will.</summary>
public sealed class Wicket : Component
{
    private const float TumblesFor = 4;
    private const int RehearsedSteps = 90;
    private const float StumpRadius = 0.026f;
    private const float BailLength = 0.148f;

    /// <summary>The part of the ball's speed that the stumps take on.</summary>
    private const float Taken = 0.3f;

    private static readonly Rgba Wood = Rgba.Parse("#E8C98A");

    /// <summary>
    /// The order counts: the stumps come first, from negative to positive x, then the bails. Break
    /// picks stumps by index.
    /// </summary>
    private readonly List<Piece> pieces = [];
    private Jitter2.World physics = null!;
    private float tumbling;

    public bool IsBroken { get; private set; }

    /// <summary>Below 1 in slow motion.</summary>
    public float Pace { get; set; } = 1;

    protected override void Created()
    {
        // Brings the outer faces of the outer stumps, not their middles, to the full half width.
        const float apart = Pitch.StumpsHalfWidth - StumpRadius;
        foreach (var side in (ReadOnlySpan<float>)[-1, 0, 1])
            Add(new Vector3(side * apart, 0, 0), Quaternion.Identity, StumpRadius, Pitch.StumpsHeight);
        // A piece is placed by its end. Turned on its side a bail runs towards negative x, so
        // homes at 0 and 0.148 make the two meet over the middle stump.
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            Add(new Vector3(side < 0 ? 0 : BailLength, Pitch.StumpsHeight + StumpRadius / 2, 0), Transform.Turn(0, 0, 90), StumpRadius / 2, BailLength);
        // Needs the finished list, since it gives every piece its body, and the rehearsal needs
        // those bodies.
        physics = MakePhysics();
        Rehearse();
    }

    /// <summary>Lets a stump fall where nobody sees it, on any thread: the physics is slow the first time it runs.</summary>
    public static void WarmUp()
    {
        using var world = new Jitter2.World();
        var (ground, stump) = (world.CreateRigidBody(), world.CreateRigidBody());
        ground.AddShape(new BoxShape(40, 1, 40));
        ground.MotionType = MotionType.Static;
        stump.AddShape(new BoxShape(2 * StumpRadius, Pitch.StumpsHeight, 2 * StumpRadius));
        stump.Position = JVector.UnitY;
        for (var step = 0; step < RehearsedSteps; step++)
            world.Step(World.TickSeconds, multiThread: false);
    }

    /// <summary>Everything stands again.</summary>
    public void Stand()
    {
        IsBroken = false;
        tumbling = 0;
        foreach (var piece in pieces)
        {
            piece.Place.LocalPosition = piece.Home;
            piece.Place.LocalRotation = piece.Turn;
        }
    }

    /// <summary>The ball has run into the stumps.</summary>
    /// <param name="ball">Where it was.</param>
    /// <param name="velocity">How fast it came.</param>
    /// <param name="byHand">Only the bails and the nearest stump go.</param>
    /// <returns>False when they were down already.</returns>
    public bool Break(Vector3 ball, Vector3 velocity, bool byHand = false)
    {
        if (IsBroken)
            return false;
        IsBroken = true;
        tumbling = TumblesFor;
        // By hand the middle stump is never the one to go; x of exactly 0 counts as the far side.
        var nearest = pieces[ball.X < 0 ? 0 : 2];
        foreach (var piece in pieces)
        {
            piece.Body!.Position = Convert(piece.Place.PointToWorld(new Vector3(0, piece.Length / 2, 0)));
            piece.Body.Orientation = new JQuaternion(piece.Place.Rotation.X, piece.Place.Rotation.Y, piece.Place.Rotation.Z, piece.Place.Rotation.W);
            piece.Body.AngularVelocity = JVector.Zero;
            // Only bails are shorter than a stump.
            if (piece.Length < Pitch.StumpsHeight)
            {
                // Bails fly whatever was hit, each its own way.
                var side = piece.Home.X > 0 ? 1 : -1;
                // For a ball at (0, 0, -30) the bails leave at (0.7, 3.4, -9) and (-0.7, 2.6, -9).
                piece.Body.Velocity = Convert(velocity * Taken + new Vector3(0.7f * side, 3 + 0.4f * side, 0));
                piece.Body.AngularVelocity = new JVector(5, 6 * side, 9 + 4 * side);
                continue;
            }
            // The nearer the ball came, the harder the knock.
            var near = byHand ? (piece == nearest ? 1 : 0) : 1 / (1 + 40 * MathF.Pow(piece.Place.Position.X - ball.X, 2));
            // A stump in line has near = 1 and takes 0.3 of the speed; one 0.1 away has 1 / (1 +
            // 40 * 0.01), about 0.71.
            piece.Body.Velocity = Convert(velocity * (Taken * near) + new Vector3(0, 0.8f * near, 0));
            // The axis lies level and square to the ball's path, so the top tips the way the ball
            // was going.
            piece.Body.AngularVelocity = Convert(new Vector3(velocity.Z, 0, -velocity.X) * (0.25f * near));
        }
        return true;
    }

    protected override void PhysicsTick()
    {
        var seconds = Clocks.Match.Delta * Pace;
        if (tumbling <= 0 || seconds <= 0)
            return;
        // Counts slowed time: at a Pace of 0.5 the 4 seconds last 8 on the match clock. Afterwards
        // the pieces stay where they lie.
        tumbling -= seconds;
        physics.Step(seconds, multiThread: false);
        foreach (var piece in pieces)
        {
            var turn = piece.Body!.Orientation;
            piece.Place.Rotation = new Quaternion(turn.X, turn.Y, turn.Z, turn.W);
            // A body is placed by its middle, a piece by its foot.
            piece.Place.Position = Convert(piece.Body.Position) - piece.Place.Up * (piece.Length / 2);
        }
    }

    protected override void Destroyed() => physics.Dispose();

    /// <summary>The physics makes room for contacts as they first occur. That happens now, and not when a wicket falls.</summary>
    private void Rehearse()
    {
        // Drawn in to a tenth of their distances, the pieces overlap and touch one another at
        // once.
        foreach (var piece in pieces)
            piece.Body!.Position = Convert(Transform.Position + piece.Home / 10);
        Tumble();
        foreach (var knock in (ReadOnlySpan<float>)[3, 30])
        {
            // Tumble moves only the bodies, so nothing is seen to fall. Without Stand the second,
            // harder knock would be refused as already broken.
            Break(Transform.Position, new Vector3(1, 0, -knock));
            Tumble();
            Stand();
        }

        void Tumble()
        {
            for (var step = 0; step < RehearsedSteps; step++)
                physics.Step(World.TickSeconds, multiThread: false);
        }
    }

    private void Add(Vector3 home, Quaternion turn, float radius, float length)
    {
        var piece = new SceneObject("stump", Object);
        piece.Transform.LocalPosition = home;
        piece.Transform.LocalRotation = turn;
        piece.Transform.LocalScale = new Vector3(radius / StumpRadius, length / Pitch.StumpsHeight, radius / StumpRadius);
        piece.AddComponent(new Model { Mesh = "stump", Material = { Tint = Wood, Gloss = 0.4f } });
        pieces.Add(new Piece(piece.Transform, home, turn, radius, length));
    }

    private Jitter2.World MakePhysics()
    {
        var world = new Jitter2.World { Gravity = Convert(BallMotion.Gravity) };
        var ground = world.CreateRigidBody();
        ground.AddShape(new BoxShape(40, 1, 40));
        // The box is 1 high, so its top lies at height 0.
        ground.Position = Convert(Transform.Position with { Y = -0.5f });
        ground.MotionType = MotionType.Static;
        foreach (var piece in pieces)
        {
            piece.Body = world.CreateRigidBody();
            piece.Body.AddShape(new BoxShape(2 * piece.Radius, piece.Length, 2 * piece.Radius));
            piece.Body.Friction = 0.6f;
            piece.Body.Restitution = 0.25f;
        }
        return world;
    }

    private static JVector Convert(Vector3 value) => new(value.X, value.Y, value.Z);

    private static Vector3 Convert(JVector value) => new(value.X, value.Y, value.Z);

    private sealed record Piece(Transform Place, Vector3 Home, Quaternion Turn, float Radius, float Length)
    {
        /// <summary>
        /// Null until MakePhysics has run.
        /// </summary>
        public RigidBody? Body { get; set; }
    }
}
