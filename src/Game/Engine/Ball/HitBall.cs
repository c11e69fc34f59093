using System.Numerics;
using Game.Fielding;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Engine;

/// <summary>The ball leaves the bat. Its flight is foreseen, so that the fielder who can reach it sets off at once.</summary>
internal sealed class HitBall(ballphysicsScript ball, ThrownBall thrown)
{
    private const float HighAbove = 10;

    private Vector3 livePlace;

    /// <summary>How hard and which way the live hit went; its replay goes the same way.</summary>
    public Vector3 LiveVelocity { get; private set; }

    public CoreBallPathTracker Foreseen { get; } = new();

    /// <summary>Who can reach it, −1 for nobody.</summary>
    public int Fielder { get; private set; } = -1;

    /// <summary>Until it has been fielded and thrown in; 100 when nobody can reach it.</summary>
    public float SecondsInField { get; set; }

    private CoreEngineInterfaceScript Engine => ball.Engine;

    public void Send()
    {
        var hit = Engine.isReplayOn ? LiveVelocity : ball.mBallPathController.mFinalForceValue;
        if (Engine.isReplayOn)
            ball.Transform.Position = livePlace;
        ball.LetGo(hit);
        SimulateBallPath();

        Engine.highInAir = hit.Y > HighAbove;
        Engine.batHitBall = true;
        if (!Engine.isReplayOn)
        {
            (LiveVelocity, livePlace) = (hit, ball.Transform.Position);
            ball.mBallPathController.SetShotName_Replay();
        }
        ball._fieldingOn = true;
        Engine.setCEIGameState(CEI_GAMESTATE.INFIELDING);
        ball.mBallPathController.BallLengthShowUI.IsActive = false;
        HandToFielders(ball.Fielding, hit);
    }

    private void SimulateBallPath() => Fielder = Foreseen.GetPath(new BallMotion(ball.Transform.Position, ball.ballRigidBody.Velocity, Engine.dampFactor), ball.Fielding);

    private void HandToFielders(CoreFieldingScript field, Vector3 velocity)
    {
        var ballDirectionVector = velocity.Length() > 1e-5f ? Vector3.Normalize(velocity) : default;
        (field.ballInitialPos, field.ballVelocity, field.ballDirection) = (ball.Transform.Position, velocity, ballDirectionVector);
        field.SwipeAngle = float.RadiansToDegrees(MathF.Atan2(velocity.X, velocity.Z));
        field.proceedToField(Fielder < 0);
        SecondsInField = field.timeRequiredToField >= CoreFieldingScript.NobodyCanField
            ? CoreFieldingScript.NobodyCanField
            : field.timeRequiredToField + thrown.Foresee();
    }
}
