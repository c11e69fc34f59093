using System.Numerics;

namespace Framework.Animation;

/// <content>
/// Feet that stay on their patch of ground, a head that takes time to turn, and blends that begin at what was last seen.
/// It is only seen: no marker that the game reads moves by it.
/// </content>
public sealed partial class Animator
{
    private readonly PlantedFoot leftFoot = new();
    private readonly PlantedFoot rightFoot = new();
    private readonly Neck neck = new();
    private readonly Pose lastSeen = new();
    private readonly Pose seenLeaving = new();
    private bool wasSeen;
    private bool leavesAsSeen;

    /// <summary>When code or a blend moves the figure while its clip stands, it takes small steps and doesn't slide.</summary>
    public bool KeepsFooting { get; set; }

    private void KeepUp(float seconds)
    {
        var now = Blended(NormalizedTime, isDrawn: true);
        lastSeen.CopyFrom(now);
        wasSeen = true;
        Attend(now);
        neck.Follow(now.Turn(Control.HeadTurn), seconds);
        var (left, right) = (now.Point(Control.LeftFoot), now.Point(Control.RightFoot));
        leftFoot.Follow(Transform.PointToWorld(left), left.Y, mayStep: !rightFoot.IsStepping, seconds);
        rightFoot.Follow(Transform.PointToWorld(right), right.Y, mayStep: !leftFoot.IsStepping, seconds);
    }

    /// <summary>The state that is left may itself be half blended in, and a jump to all of it would show.</summary>
    private void LeaveAsSeen(bool isCut)
    {
        wasSeen &= !isCut;
        leavesAsSeen = wasSeen;
        seenLeaving.CopyFrom(lastSeen);
        if (isCut)
            neck.Forget();
    }

    private void ShowLag(Pose drawn, float blend)
    {
        drawn[Control.HeadTurn] = neck.Shown(drawn.Turn(Control.HeadTurn), blend).AsVector4();
        var back = Quaternion.Conjugate(Transform.Rotation);
        drawn[Control.LeftFoot] += new Vector4(Vector3.Transform(leftFoot.Lag(blend), back), 0);
        drawn[Control.RightFoot] += new Vector4(Vector3.Transform(rightFoot.Lag(blend), back), 0);
    }
}
