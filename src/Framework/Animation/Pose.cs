/*
 * Keeps a figure's controls in one array indexed by Control: a turn as a quaternion, a place as X,
 * Y and Z, a plain number in X. Blending and mirroring change that array in place. The code leans
 * on the order of Control: Travel first, then the rest of the middle, the left side from LeftFoot,
 * the right side from RightFoot in the same order, and RightGrip last.
 */
using System.Numerics;

namespace Framework.Animation;

/// <summary>One value for each control. Hands and prop are measured from between the shoulders, in the chest's turn.</summary>
public sealed class Pose
{
    public const int ControlCount = (int)Control.RightGrip + 1;

    private static readonly int SideLength = Control.RightFoot - Control.LeftFoot;

    private readonly Vector4[] values = new Vector4[ControlCount];

    public Pose()
    {
        // Four zeros are no rotation, so turns start as the identity.
        for (var control = Control.Travel; control <= Control.RightGrip; control++)
            if (IsTurn(control))
                values[(int)control] = new Vector4(0, 0, 0, 1);
    }

    public Vector4 this[Control control]
    {
        get => values[(int)control];
        set => values[(int)control] = value;
    }

    public static bool IsTurn(Control control) => control is Control.HipsTurn or Control.ChestTurn or Control.HeadTurn or Control.PropTurn
        or Control.LeftFootTurn or Control.RightFootTurn or Control.LeftHandTurn or Control.RightHandTurn;

    public static bool IsPlace(Control control) => control is Control.Hips or Control.Prop
        or Control.LeftFoot or Control.RightFoot or Control.LeftHand or Control.RightHand;

    /// <summary>The same control of the other side; those in the middle are their own.</summary>
    public static Control Opposite(Control control) =>
        control < Control.LeftFoot ? control : control < Control.RightFoot ? control + SideLength : control - SideLength;

    public Vector3 Point(Control control) => values[(int)control].AsVector3();

    public Quaternion Turn(Control control) => values[(int)control].AsQuaternion();

    public float Number(Control control) => values[(int)control].X;

    public void CopyFrom(Pose other) => other.values.CopyTo(values, 0);

    /// <summary>Moves this pose towards another: 0 leaves it, 1 makes it the other.</summary>
    public void BlendTo(Pose other, float amount)
    {
        // Slerp keeps a turn at unit length, where mixing its four numbers singly would shorten
        // it.
        for (var index = 0; index < ControlCount; index++)
            values[index] = IsTurn((Control)index)
                ? Quaternion.Slerp(values[index].AsQuaternion(), other.values[index].AsQuaternion(), amount).AsVector4()
                : Vector4.Lerp(values[index], other.values[index], amount);
    }

    /// <summary>Left becomes right: a right-hander's stroke becomes a left-hander's.</summary>
    public void Mirror()
    {
        // The sides trade values first, so that the loop below can change signs once for each
        // control, whichever side it came from.
        for (var control = Control.LeftFoot; control < Control.RightFoot; control++)
        {
            var other = Opposite(control);
            (this[control], this[other]) = (this[other], this[control]);
        }
        for (var control = Control.Travel; control <= Control.RightGrip; control++)
        {
            var value = this[control];
            // Reflecting in X keeps a quaternion's X and W and negates Y and Z, so a yaw of 10
            // degrees becomes -10. Knees, elbows, fingers and grips are only swapped.
            if (IsTurn(control))
                this[control] = value * new Vector4(1, -1, -1, 1);
            else if (control == Control.Travel)
                this[control] = value * new Vector4(-1, -1, 1, 1);
            else if (IsPlace(control))
                this[control] = value * new Vector4(-1, 1, 1, 1);
        }
    }
}
