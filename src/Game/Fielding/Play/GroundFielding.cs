using System.Numerics;
using Game.Engine;

namespace Game.Fielding;

/// <summary>A fielder goes after a ball on the ground and picks it up.</summary>
internal sealed class GroundFielding(CoreEngineInterfaceScript engine, ReturnThrow returnThrow)
{
    /// <summary>In these last seconds his hand leaves the clip's way for the ball itself, and in as many it goes back.</summary>
    private const float Reaching = 0.2f;

    private readonly Interception interception = new();
    private Fielder? man;
    private FieldingAnim styleId;
    private PickUpStyle style = null!;
    private bool hasBall;
    private float handOnBall;

    public void Reset() => man = null;

    /// <param name="ball">Where the ball will be.</param>
    /// <param name="seconds">When.</param>
    /// <param name="comesFrom">Where it comes from: who waits for it looks that way.</param>
    public void Begin(Fielder fielder, FieldingAnim how, Vector3 ball, float seconds, Vector3 comesFrom)
    {
        (man, styleId, style, hasBall, handOnBall) = (fielder, how, PickUpStyle.Of(how), false, 0);
        var gathersAt = man.Animator.States.Find(style.State).Clip.SecondsOf("gather")!.Value;
        var hand = man.Markers.GetFieldingAnimEndPos((int)how)!.Transform.LocalPosition;
        var yaw = Turf.YawOf(style.IsOnTheRun ? ball - man.Place : comesFrom - ball);
        man.Attention.HandsGoTo = hand with { Y = ball.Y };
        interception.Begin(man, new Interception.Take(style.State, gathersAt, gathersAt, hand, yaw, style.IsOnTheRun), ball, seconds);
    }

    public void Tick(float seconds, Vector3 ball)
    {
        if (man == null)
            return;
        if (hasBall)
        {
            handOnBall = MathF.Max(0, handOnBall - seconds / Reaching);
            man.Attention.setWeight(handOnBall, style.IsLeftHanded);
            return;
        }
        var wasRunning = !interception.IsInClip;
        hasBall = interception.Tick(seconds, ball);
        if (!interception.IsInClip)
            return;
        if (wasRunning)
            engine.AskForCommentary(CoreEngineInterfaceScript.TriggerCommentaryType.FIELDING_ANIM, (int)styleId);
        handOnBall = Math.Clamp(1 - interception.SecondsLeft / Reaching, 0, 1);
        man.Attention.setWeight(handOnBall, style.IsLeftHanded);
        if (hasBall)
            returnThrow.Begin(man, style.IsLeftHanded ? man.Markers.GetLeftHandBonePositionObject() : man.Markers.GetBonePositionObject());
    }
}
