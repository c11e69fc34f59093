/*
 * Watches a hit ball tick by tick until it is a four or a six, then passes it to the umpire or
 * ends the replay. Follow may make the ball hop at the rope, then either calls the boundary or
 * counts the time since that call. The four and six flags belong to the fielding script: they
 * trigger the call and are cleared at the handover. Rearm makes the hop and the fielders' giving
 * up possible again.
 */
using System.Numerics;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Engine;

/// <summary>A ball that reaches the rope hops over it, is seen for a moment, and goes to the umpire as a four or a six.</summary>
internal sealed class BoundaryWatch(ballphysicsScript ball)
{
    private const float RopeFrom = 80.6f;
    private const float BoundaryShownFor = 2;

    private bool doOnceBounceOnRope = true;
    private bool doOnceFielderGiveUp = true;

    /// <summary>The boundary is called, since so many seconds.</summary>
    private bool changeStateOn;
    private float changeStateCounter;

    private CoreEngineInterfaceScript Engine => ball.Engine;

    public void Rearm() => doOnceBounceOnRope = doOnceFielderGiveUp = true;

    /// <summary>
    /// The four and six flags stay as they are, so with one still set and the ball beyond the rope,
    /// the next Follow calls the boundary afresh from zero seconds.
    /// </summary>
    public void Drop() => changeStateOn = false;

    public void Follow(float seconds)
    {
        if (ball.IsIn(CEI_GAMESTATE.INFIELDING))
            HopOverRope();
        if (changeStateOn)
            HandToUmpire(seconds);
        else if ((ball.Fielding.isSixOn || ball.Fielding.isFourOn) && ball.ballDistFromOrigin > Pitch.Rope)
            CallBoundary();
    }

    private void HopOverRope()
    {
        if (!doOnceBounceOnRope || ball.Fielding.fielderId >= 0 || ball.ballDistFromOrigin <= RopeFrom || ball.Transform.Position.Y >= 0.3f)
            return;
        // Without this latch a ball still low beyond the rope would be kicked up again on the next
        // tick.
        doOnceBounceOnRope = false;
        // Keeps 40% of the velocity and adds 6 upwards: (20, -2, 10) becomes (8, 5.2, 4).
        ball.ballRigidBody.Velocity = ball.ballRigidBody.Velocity * 0.4f + new Vector3(0, 6, 0);
    }

    private void CallBoundary()
    {
        (changeStateOn, changeStateCounter) = (true, 0);
        Engine.currRunState = ball.Fielding.isSixOn ? CEI_RUNSTATE.SIXRUNS : CEI_RUNSTATE.FOURRUNS;
        Engine.coreCameraScriptRef.HideRunningCam();
        if (doOnceFielderGiveUp)
            ball.Fielding.setFielderGiveUpAnim();
        doOnceFielderGiveUp = false;
    }

    private void HandToUmpire(float seconds)
    {
        changeStateCounter += seconds;
        if (changeStateCounter < BoundaryShownFor)
            return;
        var field = ball.Fielding;
        if (Engine.isReplayOn)
            ball.EndWithReplay();
        else if (Engine.isNoBall)
            ball.CallUmpire(CEI_UMPIRE_GAMESTATES.UMPIRE_NOBALL);
        else
            ball.CallUmpire(field.isFourOn ? CEI_UMPIRE_GAMESTATES.UMPIRE_FOUR : CEI_UMPIRE_GAMESTATES.UMPIRE_SIX);
        // With a four or six flag left set, Follow would call the same boundary again on the next
        // tick.
        field.isSixOn = field.isFourOn = changeStateOn = false;
    }
}
