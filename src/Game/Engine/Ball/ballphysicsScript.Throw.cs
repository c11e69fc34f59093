using System.Numerics;
using Framework;
using Framework.Animation;
using Game.Fielding;
using static Game.Engine.CoreEngineInterfaceScript;
using static Game.Fielding.WicketKeeperScript.WK_COLLECT_ANIMS;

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

    private WicketKeeperScript Keeper => Engine.mWicketKeeperScript;

    private static float SecondsOfThrow(float distance) => Throws.Find(distance, static (row, way) => way < row.Below).Seconds;

    private void StartThrow()
    {
        Engine.setCEIGameState(CEI_GAMESTATE.FIELDERTHROWBALL);
        Fielding.triggerThrow = false;
        directHit = (Fielding.fielderIsBowler && Keeper.atBowlerEnd) || (Fielding.fielderIsWicketKeeper && Keeper.atKeepersEnd);
        var target = ThrowTarget();
        throwTime = directHit ? ShortThrow : SecondsOfThrow(Vector3.Distance(Transform.Position, target));
        GetComponent<BallTrailColor>()?.OnFielderThrow(throwTime);
        SetUpPos1ToPos2(target, BallMotion.Gravity.Y, throwTime);
        throwOn = true;
    }

    private Vector3 ThrowTarget()
    {
        if ((Keeper.atKeepersEnd && directHit) || Keeper.triggerDirectHitKeeperEnd)
            return StumpsAt(-Pitch.StumpsZ);
        if ((Keeper.atBowlerEnd && directHit) || Keeper.triggerDirectHitBowlerEnd)
            return StumpsAt(Pitch.StumpsZ);
        var take = !Engine.mRunScript.runStarted ? WK_LOW_CATCH : Keeper.atKeepersEnd ? WK_R_DISLODGE : WK_L_DISLODGE;
        return Keeper.getCurrentFielderObj()?.GetComponent<GetFielderHandBone>()?.GetWkSpineBonePositionObject(take)?.Transform.Position
            ?? GlovesOfReceiver();
    }

    private static Vector3 StumpsAt(float end) =>
        new(RandomSource.Play.Range(-Pitch.StumpsHalfWidth, Pitch.StumpsHalfWidth), Pitch.StumpsHeight / 2, end);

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
        if (left >= 1 && !parabola.HasArrived)
            return;
        throwOn = false;
        gameResetTimer = 0;
        if (directHit)
        {
            directHitWicket = true;
            LetGo(Vector3.Normalize(ballRigidBody.Velocity) * 8);
            return;
        }
        attachedToWKHand = true;
        Engine.setCEIGameState(CEI_GAMESTATE.BALLWITHWK);
    }

    /// <summary>With the keeper, or past the stumps, the ball is soon dead.</summary>
    private void FinishThrow()
    {
        if (!attachedToWKHand && !resetAfterMiss && !directHitWicket)
            return;
        if (attachedToWKHand)
            Carry(GlovesOfReceiver());
        gameResetTimer += Clocks.Match.Delta;
        if (gameResetTimer <= (oneSecDelayOn ? DeadAfterRunOut : DeadAfterThrow))
            return;
        gameResetTimer = 0;
        attachedToWKHand = resetAfterMiss = directHitWicket = false;
        if (IsIn(CEI_GAMESTATE.THIRD_UMPIRE_STATE) || Engine.umpireInternalState == CEI_UMPIRE_GAMESTATES.UMPIRE_THIRD_UMPIRE)
            return;
        if (Engine.isNoBall)
        {
            CallUmpire(CEI_UMPIRE_GAMESTATES.UMPIRE_NOBALL);
            return;
        }
        resetBallToWait();
        if (!Engine.freeHitOn)
            runOut = false;
    }

    /// <summary>The hand of whoever waits for the throw; the bare stumps when nobody does.</summary>
    private Vector3 GlovesOfReceiver()
    {
        var receiver = Keeper.getCurrentFielderObj();
        var marker = receiver?.GetComponent<Animator>()?.IsIn("l_dislodge_stumps_one_hand") == true ? "LHand_J" : "RHand_J";
        return receiver?.FindChild(marker)?.Transform.Position
            ?? receiver?.Transform.Position + new Vector3(0, 1, 0)
            ?? new Vector3(0, Pitch.StumpsHeight, Keeper.atBowlerEnd ? Pitch.StumpsZ : -Pitch.StumpsZ);
    }
}
