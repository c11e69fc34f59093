using System.Numerics;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Engine;

/// <summary>
/// Spins the ball's model, so that its seam shows what the bowler gave it. It sits on a child of the ball whose
/// seam runs round its y axis.
/// </summary>
public sealed class ballrotateScript : Component
{
    /// <summary>A seam that turned as fast as a real one would only flicker.</summary>
    private const float TurnsPerSecond = 7;

    /// <summary>No bowler lets the ball go with a perfect seam.</summary>
    private const float WobbleDegrees = 14;

    private bool isBowled;

    private ballphysicsScript Ball => field ??= Object.GetComponentInParents<ballphysicsScript>()!;

    protected override void Tick()
    {
        var engine = Ball.coreEngineInterfaceScriptRef;
        if (engine.isPaused || engine.ballRotating)
            return;
        switch (engine.currGameState)
        {
            case CEI_GAMESTATE.BALLRELEASE:
                var axis = Vector3.Normalize(Ball.mBallPathController.SpinAxis);
                if (!isBowled)
                    SetSeamAcross(axis);
                isBowled = true;
                Turn(axis);
                break;
            case CEI_GAMESTATE.INFIELDING or CEI_GAMESTATE.FIELDERTHROWBALL:
                Turn(Vector3.Cross(Vector3.UnitY, Ball.ballRigidBody.Velocity));
                break;
            default:
                isBowled = false;
                break;
        }
    }

    private void SetSeamAcross(Vector3 axis)
    {
        var upright = Quaternion.CreateFromAxisAngle(Vector3.UnitX, WobbleDegrees * MathF.PI / 180);
        var towards = Quaternion.Normalize(new Quaternion(Vector3.Cross(Vector3.UnitY, axis), 1 + axis.Y));
        Transform.LocalRotation = towards * upright;
    }

    private void Turn(Vector3 axis)
    {
        if (axis.LengthSquared() < 0.01f)
            return;
        var turn = Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), MathF.Tau * TurnsPerSecond * Clocks.Match.Delta);
        Transform.LocalRotation = Quaternion.Normalize(turn * Transform.LocalRotation);
    }
}
