using System.Numerics;

namespace Framework.Animation;

/// <summary>Draws a figure's free hands to a place, whatever its clip does with them.</summary>
/// <param name="Place">In the figure's own space.</param>
/// <param name="Left">How much of the way the left hand goes, from 0 to 1.</param>
/// <param name="Right">The same for the right hand.</param>
public readonly record struct Grasp(Vector3 Place, float Left, float Right)
{
    internal void Apply(Pose pose)
    {
        if (Left <= 0 && Right <= 0)
            return;
        var chest = Skeleton.ChestOf(pose);
        var fromShoulders = new Vector4(Vector3.Transform(Place - chest.Position, Quaternion.Conjugate(chest.Turn)), 0);
        pose[Control.LeftHand] = Vector4.Lerp(pose[Control.LeftHand], fromShoulders, Left);
        pose[Control.RightHand] = Vector4.Lerp(pose[Control.RightHand], fromShoulders, Right);
    }
}
