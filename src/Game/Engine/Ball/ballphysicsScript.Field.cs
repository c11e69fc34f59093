using System.Numerics;
using Game.Fielding;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Engine;

// The ball in the field does what the fielding side has decided: it is caught, picked up or thrown.
public sealed partial class ballphysicsScript
{
    private const float CatchGravity = -9.6f;
    private const float CatchIsReadyBefore = 0.6f;

    private bool setUpPosBool = true;
    private bool throwBallInAirDoOnce;
    private BallParabola parabola;

    private CoreFieldingScript Fielding => Engine.coreFieldingScriptRef;

    private void MoveFieldedBall()
    {
        if (Fielding.ballCanBeCaught)
            FlyToCatcher();
        else if (Fielding.stopMovingBall)
            GoWithFielder();
        Fielding.ballPos = Transform.Position;
        Fielding.ballVelocity = ballRigidBody.Velocity;
    }

    private void FlyToCatcher()
    {
        if (setUpPosBool)
        {
            setUpPosBool = false;
            SetUpPos1ToPos2(Fielding.predictedBallEndPos, CatchGravity, Fielding.totalBallTime);
        }
        if (Fielding.throwBallInAir)
            TossUp();
        else if (Fielding.attachBall)
            TakeCatch();
        else
            FlyIntoHands();
    }

    /// <summary>In slow motion the flight ends between two ticks; the ball goes no further than the hands.</summary>
    private void FlyIntoHands()
    {
        TrajectoryUpdate(aIsForCatch: !mBallPathController.UserBats);
        if (parabola.HasArrived)
            Carry(parabola.To);
    }

    /// <summary>The catcher throws the ball up in joy, once.</summary>
    private void TossUp()
    {
        if (!throwBallInAirDoOnce)
            return;
        throwBallInAirDoOnce = false;
        LetGo(new Vector3(2 * scatter.X, 12, 2 * scatter.Y));
        ballRigidBody.Gravity = new Vector3(0, -19, 0);
        HideTrail();
    }

    private void TakeCatch()
    {
        if (Transform.Parent == Fielding.attachObj?.Transform)
            return;
        throwBallInAirDoOnce = true;
        HideTrail();
        PutInto(Fielding.attachObj);
    }

    private void GoWithFielder()
    {
        if (Fielding.attachBall)
        {
            Engine.setCEIGameState(CEI_GAMESTATE.FIELDERPICKUPBALL);
            HideTrail();
            Fielding.attachBall = false;
            PutInto(Fielding.attachObj);
        }
        if (throwOn)
            FlyThrow();
        FinishThrow();
        if (Fielding.triggerThrow)
            StartThrow();
    }

    internal void PutInto(SceneObject? hand)
    {
        ballRigidBody.IsKinematic = true;
        ballRigidBody.Velocity = default;
        if (hand == null)
            return;
        Transform.SetParent(hand.Transform);
        Transform.LocalPosition = default;
    }

    private void SetUpPos1ToPos2(Vector3 target, float gravity, float seconds)
    {
        Transform.SetParent(null);
        ballRigidBody.IsKinematic = true;
        parabola = new BallParabola(Transform.Position, target, gravity, MathF.Max(seconds, World.TickSeconds));
    }

    private void TrajectoryUpdate(bool aIsForCatch = false)
    {
        var before = Transform.Position;
        parabola.Flown += Clocks.Match.Delta;
        Carry(parabola.Place, (parabola.Place - before) * World.TicksPerSecond);
        if (aIsForCatch && !Engine.isReplayOn)
            ShowCatchIcon();
    }

    private void ShowCatchIcon()
    {
        if (Engine.coreCameraScriptRef.mainCamera is not { } camera)
            return;
        var seen = camera.WorldToViewport(Transform.Position);
        var ready = Fielding.totalBallTime - CatchIsReadyBefore;
        if (parabola.Flown <= ready)
            mBallPathController.Hud.SetCatchIconEarlyState(seen.X, seen.Y, parabola.Flown, ready);
        else
            mBallPathController.Hud.SetCatchIconPerfactState(seen.X, seen.Y);
    }
}
