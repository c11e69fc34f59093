using System.Numerics;
using Game.Fielding;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Engine;

// The throw: to the stumps when nobody is there to take it, else into the gloves.
public sealed partial class ballphysicsScript
{
    private const float ShortThrow = 0.8f;
    private const float DeadAfterThrow = 2;
    private const float DeadAfterRunOut = 3;

    /// <summary>How long a throw takes, by how far it goes.</summary>
    private static readonly (float Below, float Seconds)[] Throws = [(15, 1.2f), (30, 1.4f), (45, 1.8f), (float.PositiveInfinity, 2.2f)];

    /// <summary>A throw is on its way.</summary>
    public bool throwOn;

    /// <summary>The throw is aimed at the stumps.</summary>
    public bool directHit;

    /// <summary>The throw has reached the stumps.</summary>
    public bool directHitWicket;

    /// <summary>The ball is in the gloves.</summary>
    public bool attachedToWKHand;

    /// <summary>A throw missed everything.</summary>
    public bool resetAfterMiss;

    /// <summary>What the ball module made of a run-out.</summary>
    public bool runOut;
    public bool notOut;

    /// <summary>A run-out is shown a second longer.</summary>
    public bool oneSecDelayOn;

    private bool doOnceKeeperCam = true;
    private float gameResetTimer;

    /// <summary>Seconds until the throw is there.</summary>
    public float ThrowArrivesIn => throwTime - parabola.Flown;

    private WicketKeeperScript Keeper => Engine.mWicketKeeperScript;

    private static float SecondsOfThrow(float distance) => Throws.Find(distance, static (row, way) => way < row.Below).Seconds;

    private void StartThrow()
    {
        Engine.setCEIGameState(CEI_GAMESTATE.FIELDERTHROWBALL);
        Fielding.triggerThrow = false;
        directHit = !Keeper.IsThrowEndManned;
        var target = directHit ? StumpsAt(Keeper.atBowlerEnd ? Pitch.StumpsZ : -Pitch.StumpsZ) : Keeper.ThrowIsTakenAt;
        var isShy = directHit && (Fielding.fielderIsBowler || Fielding.fielderIsWicketKeeper);
        throwTime = isShy ? ShortThrow : SecondsOfThrow(Vector3.Distance(Transform.Position, target));
        GetComponent<BallTrailColor>()?.OnFielderThrow(throwTime);
        SetUpPos1ToPos2(target, BallMotion.Gravity.Y, throwTime);
        throwOn = true;
    }

    private Vector3 StumpsAt(float end) => new(scatter.X * Pitch.StumpsHalfWidth, Pitch.StumpsHeight / 2, end);

    private void FlyThrow()
    {
        TrajectoryUpdate();
        var left = Vector3.Distance(Transform.Position, parabola.To);
        if (doOnceKeeperCam && left <= 35)
        {
            doOnceKeeperCam = false;
            Fielding.FieldersReactionWhenThrowOn();
            Engine.coreCameraScriptRef.SetKeeperCameraOn();
        }
        if (!parabola.HasArrived)
            return;
        throwOn = false;
        gameResetTimer = 0;
        if (directHit)
        {
            directHitWicket = true;
            Transform.Position = parabola.To;
            LetGo(Vector3.Normalize(ballRigidBody.Velocity) * 8);
            return;
        }
        attachedToWKHand = true;
        HideTrail();
        PutInto(Keeper.getCurrentFielderObj()?.FindChild("RightHandBallPos"));
        Engine.setCEIGameState(CEI_GAMESTATE.BALLWITHWK);
    }

    /// <summary>With the keeper, or past the stumps, the ball is soon dead.</summary>
    private void FinishThrow()
    {
        if (!attachedToWKHand && !resetAfterMiss && !directHitWicket)
            return;
        gameResetTimer += Clocks.Match.Delta;
        if (gameResetTimer <= (oneSecDelayOn ? DeadAfterRunOut : DeadAfterThrow))
            return;
        gameResetTimer = 0;
        attachedToWKHand = resetAfterMiss = directHitWicket = false;
        if (IsIn(CEI_GAMESTATE.THIRD_UMPIRE_STATE) || IsIn(CEI_GAMESTATE.UMPIRE_STATE))
            return;
        if (Engine.isNoBall && !Engine.isReplayOn)
        {
            CallUmpire(CEI_UMPIRE_GAMESTATES.UMPIRE_NOBALL);
            return;
        }
        resetBallToWait();
        if (!Engine.freeHitOn)
            runOut = false;
    }
}
