using Framework.Tweens;
using System.Numerics;
using Framework.Physics;

namespace Game.Engine;

/// <summary>
/// The bat as the ball meets it: a box that passes through the point of contact at the moment of contact, just as
/// the bat in the figure's hands does.
/// </summary>
public sealed class BatSwing
{
    /// <summary>Seconds before and after the best moment in which the bat can still meet the ball.</summary>
    private const float Before = 0.1f;
    private const float After = 0.03f;

    /// <summary>How fast the bat comes through towards the bowler.</summary>
    private const float Speed = 12;

    // Seconds around the best moment in which the arms stretch for the ball and come back.
    private const float ReachBegins = -0.2f;
    private const float ReachEnds = 0.35f;

    private BattingAIDataHolder.BattingAIShotData? shot;
    private Vector3 contact;
    private float seconds;
    private long begunIn;

    public BatSwing()
    {
        Collider = new SceneObject("bat").AddComponent<BoxCollider>();
        Collider.Object.IsActive = false;
    }

    public BoxCollider Collider { get; }

    public bool IsSwung => shot != null;

    public bool IsComing => shot != null && seconds - shot.PerfectShotTime <= After;

    /// <summary>How far the arms are stretched for the ball, from 0 to 1.</summary>
    public float Reach
    {
        get
        {
            var late = shot == null ? ReachEnds : seconds - shot.PerfectShotTime;
            var share = Math.Clamp(late < 0 ? 1 - late / ReachBegins : 1 - late / ReachEnds, 0, 1);
            return Ease.Smooth(share);
        }
    }

    public void Begin(BattingAIDataHolder.BattingAIShotData played, Vector3 meetingPoint, float start, bool isLefty)
    {
        shot = played;
        contact = meetingPoint;
        seconds = start;
        begunIn = World.Current.TickCount;
        // Along the blade is the box's z, across it the y: to the off side of a right-hander, or up when it lies flat.
        Collider.Transform.Rotation = shot.IsFlat
            ? Transform.Turn(0, isLefty ? 90 : -90, isLefty ? 180 : 0)
            : Transform.Turn(-90, 0, -90);
        Place();
    }

    public void End()
    {
        shot = null;
        Collider.Object.IsActive = false;
    }

    public void Swing(float delta)
    {
        if (shot == null)
            return;
        if (begunIn != World.Current.TickCount)
            seconds += delta;
        if (seconds > shot.PerfectShotTime + ReachEnds)
            End();
        else
            Place();
    }

    private void Place()
    {
        var early = seconds - shot!.PerfectShotTime;
        Collider.Transform.Position = contact + new Vector3(0, 0, early * Speed);
        Collider.Object.IsActive = early is >= -Before and <= After;
    }
}
