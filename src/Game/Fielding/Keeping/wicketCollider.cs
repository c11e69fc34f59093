using System.Numerics;
using Framework.Animation;
using Game.Engine;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Fielding;

/// <summary>Sits on a set of stumps and tells when a thrown ball, or a hand with it, really touches them.</summary>
public sealed class wicketCollider : Component
{
    /// <summary>The hand round the ball counts too.</summary>
    private const float Touches = BallMotion.Radius + 0.12f;

    // The part of a take in which the hands go for the stumps; before and after they only brush them.
    private const float SweepBegins = 0.21f;
    private const float SweepEnds = 0.43f;

    private CoreEngineInterfaceScript Engine => field ??= World.Current.Scenes.Need<CoreEngineInterfaceScript>();

    private Wicket Wicket => field ??= GetComponent<Wicket>()!;

    private bool IsSwept => Engine.mWicketKeeperScript.getCurrentFielderObj()?.GetComponent<Animator>() is { NormalizedTime: > SweepBegins and < SweepEnds } receiver
        && receiver.IsIn(Receiver.RunOutTake);

    protected override void AfterTick()
    {
        if (Engine.currGameState is not (CEI_GAMESTATE.FIELDERTHROWBALL or CEI_GAMESTATE.BALLWITHWK) || Wicket.IsBroken || !Engine.wicketsObj.CanBeHit)
            return;
        var ball = Engine.ballPhysicsScriptRef;
        if (!(ball.directHitWicket || (ball.attachedToWKHand && IsSwept)) || !IsTouchedBy(ball.Transform.Position))
            return;
        Engine.mWicketKeeperScript.playWicketAnim(0);
        Engine.mCoreBallModule.setOutStatus(true, CEI_OUTSTATE.OUTRUNOUT);
    }

    private bool IsTouchedBy(Vector3 ball)
    {
        var seen = ball - Transform.Position;
        var nearest = Vector3.Clamp(seen, new Vector3(-Pitch.StumpsHalfWidth, 0, 0), new Vector3(Pitch.StumpsHalfWidth, Pitch.StumpsHeight, 0));
        return Vector3.Distance(seen, nearest) <= Touches;
    }
}
