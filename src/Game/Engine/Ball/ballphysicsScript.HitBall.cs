/*
 * Follows a hit from the bat to a boundary. HandToFielders runs once as the ball leaves the bat:
 * it gives the fielding side the hit and works out how long the ball will be in play.
 * FollowToBoundary then takes the elapsed seconds, lets an unreachable ball hop at the rope, and
 * calls a four or six once it is past. From there changeStateOn holds the ball in a short wait,
 * after which HandToUmpire passes it on or ends the replay.
 */
using System.Numerics;
using Game.Fielding;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Engine;

// The hit ball on its way through the field, up to the rope.
public sealed partial class ballphysicsScript
{
    private const float RopeFrom = 80.6f;
    private const float BoundaryShownFor = 2;

    /// <summary>The hit ball is in the field.</summary>
    public bool _fieldingOn;

    /// <summary>The direction in which the ball left the bat.</summary>
    public Vector3 ballDirectionVector;

    /// <summary>Seconds until the ball has been fielded and thrown in; 100 when nobody can reach it.</summary>
    public float totalTimeOfBallInField;
    public float throwTime = 1;

    /// <summary>How far the ball is from the middle of the pitch.</summary>
    public float ballDistFromOrigin => (Transform.Position with { Y = 0 }).Length();

    private bool doOnceBounceOnRope = true;
    private bool doOnceFielderGiveUp = true;
    private bool changeStateOn;
    private float changeStateCounter;

    private void HandToFielders(Vector3 velocity)
    {
        var field = Engine.coreFieldingScriptRef;
        mBallPathController.BallLengthShowUI.IsActive = false;
        field.ballInitialPos = Transform.Position;
        field.ballVelocity = velocity;
        field.ballDirection = ballDirectionVector;
        // Measured from the +Z axis towards +X: a hit along +Z gives 0 degrees, along +X 90, along
        // −X −90.
        field.SwipeAngle = float.RadiansToDegrees(MathF.Atan2(velocity.X, velocity.Z));
        // The hit must be filled in before this call, and the times read below come after it.
        field.proceedToField(fielderId < 0);
        if (field.timeRequiredToField >= CoreFieldingScript.NobodyCanField)
        {
            totalTimeOfBallInField = CoreFieldingScript.NobodyCanField;
            return;
        }
        throwTime = field.fielderIsBowler || field.fielderIsWicketKeeper
            ? ShortThrow
            : SecondsOfThrow(field.ballEndPos.Length());
        // Fielded after 3 seconds with a throw of 1.4, the ball is in play for 4.4.
        totalTimeOfBallInField = field.timeRequiredToField + throwTime;
    }

    private void FollowToBoundary(float seconds)
    {
        if (IsIn(CEI_GAMESTATE.INFIELDING))
            HopOverRope();
        // Tested first because isSixOn and isFourOn stay set during the wait; otherwise each tick
        // would call the boundary again and restart the counter.
        if (changeStateOn)
            HandToUmpire(seconds);
        else if ((Engine.coreFieldingScriptRef.isSixOn || Engine.coreFieldingScriptRef.isFourOn) && ballDistFromOrigin > Pitch.Rope)
            CallBoundary();
    }

    private void HopOverRope()
    {
        if (!doOnceBounceOnRope || Fielding.fielderId >= 0 || ballDistFromOrigin <= RopeFrom || Transform.Position.Y >= 0.3f)
            return;
        doOnceBounceOnRope = false;
        // Keeps 40 percent of the speed and adds 6 upwards: (10, −2, 20) becomes (4, 5.2, 8).
        ballRigidBody.Velocity = ballRigidBody.Velocity * 0.4f + new Vector3(0, 6, 0);
    }

    private void CallBoundary()
    {
        changeStateOn = true;
        changeStateCounter = 0;
        Engine.currRunState = Engine.coreFieldingScriptRef.isSixOn ? CEI_RUNSTATE.SIXRUNS : CEI_RUNSTATE.FOURRUNS;
        Engine.coreCameraScriptRef.HideRunningCam();
        if (doOnceFielderGiveUp)
            Engine.coreFieldingScriptRef.setFielderGiveUpAnim();
        doOnceFielderGiveUp = false;
    }

    private void HandToUmpire(float seconds)
    {
        changeStateCounter += seconds;
        if (changeStateCounter < BoundaryShownFor)
            return;
        var field = Engine.coreFieldingScriptRef;
        if (Engine.isReplayOn)
        {
            EndReplay();
        }
        else
        {
            Engine.setCEIGameState(CEI_GAMESTATE.UMPIRE_STATE);
            // A no-ball is signalled before the boundary; the runs were already noted in
            // currRunState by CallBoundary.
            Engine.umpireInternalState = Engine.isNoBall ? CEI_UMPIRE_GAMESTATES.UMPIRE_NOBALL
                : field.isFourOn ? CEI_UMPIRE_GAMESTATES.UMPIRE_FOUR : CEI_UMPIRE_GAMESTATES.UMPIRE_SIX;
        }
        // With these cleared, FollowToBoundary doesn't call the same boundary again while the ball
        // is still beyond the rope.
        field.isSixOn = field.isFourOn = changeStateOn = false;
    }

    private void EndReplay()
    {
        // The ball must end while isReplayOn is still true, since IsOrdinaryEnd reads it: a replay
        // resets without the wipe.
        resetBallToWait();
        Engine.isReplayOn = false;
    }
}
