using System.Numerics;

namespace Framework.Animation;

/// <content>Feet that stay on their patch of ground. It is only seen: no marker that the game reads moves by it.</content>
public sealed partial class Animator
{
    private readonly PlantedFoot leftFoot = new();
    private readonly PlantedFoot rightFoot = new();

    /// <summary>When code or a blend moves the figure while its clip stands, it takes small steps and doesn't slide.</summary>
    public bool KeepsFooting { get; set; }

    private void PlantFeet(float seconds)
    {
        var now = PoseAt(NormalizedTime);
        var (left, right) = (now.Point(Control.LeftFoot), now.Point(Control.RightFoot));
        leftFoot.Follow(Transform.PointToWorld(left), left.Y, mayStep: !rightFoot.IsStepping, seconds);
        rightFoot.Follow(Transform.PointToWorld(right), right.Y, mayStep: !leftFoot.IsStepping, seconds);
    }

    private void ShowPlantedFeet(Pose drawn, float blend)
    {
        var back = Quaternion.Conjugate(Transform.Rotation);
        drawn[Control.LeftFoot] += new Vector4(Vector3.Transform(leftFoot.Lag(blend), back), 0);
        drawn[Control.RightFoot] += new Vector4(Vector3.Transform(rightFoot.Lag(blend), back), 0);
    }
}
