using System.Numerics;
using Framework;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Engine;

/// <summary>Spins the ball's model, so that its seam shows what the bowler gave it. It sits on a child of the ball.</summary>
public sealed class ballrotateScript : Component
{
    /// <summary>A seam that turned as fast as a real one would only flicker.</summary>
    private const float TurnsPerSecond = 7;

    private ballphysicsScript Ball => field ??= Object.GetComponentInParents<ballphysicsScript>()!;

    protected override void Tick()
    {
        var engine = Ball.coreEngineInterfaceScriptRef;
        if (engine.isPaused || engine.ballRotating
            || engine.currGameState is not (CEI_GAMESTATE.BALLRELEASE or CEI_GAMESTATE.INFIELDING or CEI_GAMESTATE.FIELDERTHROWBALL))
            return;
        var velocity = Ball.ballRigidBody.Velocity;
        if (velocity.LengthSquared() < 1e-4f)
            return;
        var turn = Quaternion.CreateFromAxisAngle(Axis(velocity, engine.currGameState), MathF.Tau * TurnsPerSecond * Clocks.Match.Delta);
        Transform.LocalRotation = Quaternion.Normalize(turn * Transform.LocalRotation);
    }

    /// <summary>A bowled ball spins the way the bowler spun it, any other one rolls.</summary>
    private Vector3 Axis(Vector3 velocity, CEI_GAMESTATE phase)
    {
        var rolls = Vector3.Cross(Vector3.UnitY, velocity);
        var axis = phase == CEI_GAMESTATE.BALLRELEASE ? Ball.mBallPathController.SpinAxis : rolls;
        return axis.LengthSquared() < 1e-6f ? Vector3.UnitX : Vector3.Normalize(axis);
    }
}
