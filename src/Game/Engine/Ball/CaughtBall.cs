/*
 * Takes a ball that is to be caught through flight, rest in the hands and toss, choosing the stage
 * anew whenever Follow runs. The fielding script's throwBallInAir and attachBall decide it; the
 * toss is tested first, so it wins even while attachBall is set. Rearm has to come before another
 * catch, or the ball goes on along the old arc.
 */
using System.Numerics;
using Game.Fielding;

namespace Game.Engine;

/// <summary>A ball that can be caught flies into the catcher's hands, and he tosses it up in joy.</summary>
internal sealed class CaughtBall(ballphysicsScript ball, BallArc arc)
{
    private const float CatchGravity = -9.6f;
    private const float CatchIsReadyBefore = 0.6f;

    private bool setUpPosBool = true;
    private bool throwBallInAirDoOnce;

    private CoreFieldingScript Fielding => ball.Fielding;

    public void Rearm() => setUpPosBool = true;

    public void Follow()
    {
        if (setUpPosBool)
        {
            setUpPosBool = false;
            arc.SetUpPos1ToPos2(Fielding.predictedBallEndPos, CatchGravity, Fielding.totalBallTime);
        }
        if (Fielding.throwBallInAir)
            TossUp();
        else if (Fielding.attachBall)
            TakeCatch();
        else
            FlyIntoHands(aIsForCatch: !ball.mBallPathController.UserBats);
    }

    /// <summary>In slow motion the flight ends between two ticks; the ball goes no further than the hands.</summary>
    /// <param name="aIsForCatch">The catch is the player's to take.</param>
    private void FlyIntoHands(bool aIsForCatch)
    {
        arc.TrajectoryUpdate();
        if (aIsForCatch && !ball.Engine.isReplayOn)
            ShowCatchIcon(ball.mBallPathController.Hud);
        if (arc.HasArrived)
            ball.Carry(arc.To);
    }

    private void ShowCatchIcon(IEngineHud hud)
    {
        if (ball.Engine.coreCameraScriptRef.InFieldCamera is not { } camera)
            return;
        var seen = camera.WorldToViewport(ball.Transform.Position);
        // A flight of 2 s shows the early icon up to 1.4 s and the other one after that; for a
        // flight under 0.6 s this is negative, so the early icon is skipped.
        var ready = Fielding.totalBallTime - CatchIsReadyBefore;
        if (arc.Flown <= ready)
            hud.SetCatchIconEarlyState(seen.X, seen.Y, arc.Flown, ready);
        else
            hud.SetCatchIconPerfactState(seen.X, seen.Y);
    }

    private void TakeCatch()
    {
        // The ball is in the hand already. A missing attachObj also ends here while the ball has
        // no parent, since both sides are then null.
        if (ball.Transform.Parent == Fielding.attachObj?.Transform)
            return;
        throwBallInAirDoOnce = true;
        ball.HideTrail();
        ball.PutInto(Fielding.attachObj);
    }

    private void TossUp()
    {
        // Armed by TakeCatch alone, so a catch gives one toss and a ball that never reached the
        // hands gives none.
        if (!throwBallInAirDoOnce)
            return;
        throwBallInAirDoOnce = false;
        ball.LetGo(new Vector3(2 * ball.Scatter.X, 12, 2 * ball.Scatter.Y));
        ball.ballRigidBody.Gravity = new Vector3(0, -19, 0);
        ball.HideTrail();
    }
}
