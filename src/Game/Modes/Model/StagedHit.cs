using System.Numerics;
using Game.Engine;

namespace Game.Modes;

/// <summary>A hit that is put in the place of whatever the batsman made of the ball, to see or test how it is fielded.</summary>
/// <param name="Direction">Degrees: 0 back past the bowler, 90 towards a right-hander's point.</param>
/// <param name="Along">Units a second over the ground.</param>
/// <param name="Up">Units a second upwards.</param>
public sealed record StagedHit(float Direction, float Along, float Up)
{
    private const float LoftFrom = 7;

    /// <summary>It goes to hand, wherever it would have come down.</summary>
    public bool IsChance { get; init; }

    /// <summary>And is put down.</summary>
    public bool IsDropped { get; init; }

    /// <summary>Call it after every tick: it acts in the one in which the ball lies on the bat.</summary>
    /// <returns>Whether that is now.</returns>
    public bool Stage(CoreEngineInterfaceScript engine)
    {
        var ball = engine.ballPhysicsScriptRef;
        if (engine.currGameState != CoreEngineInterfaceScript.CEI_GAMESTATE.BALLRELEASE || !ball.ballHitBatBeforeLBW || engine.isReplayOn)
            return false;
        var force = Vector3.Transform(new Vector3(0, Up, Along), Transform.Turn(0, Direction, 0));
        var path = ball.mBallPathController;
        path.SetAfterHitBallForce(force.X, force.Y, force.Z);
        (path.mLoftStatusForBatting, path.mIsCatchDrop) = (Up >= LoftFrom, IsDropped);
        engine.setCompulsaryCatch(IsChance || IsDropped);
        return true;
    }
}
