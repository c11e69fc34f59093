using System.Numerics;

namespace Framework.Animation;

/// <content>What a figure does about the things around it, whatever it plays: it reaches and it looks.</content>
public sealed partial class Animator
{
    /// <summary>As far as a head turns from the chest, in degrees.</summary>
    private const float NeckTurns = 75;

    /// <summary>Above the point between the shoulders.</summary>
    private const float EyesAbove = 0.32f;

    // Nobody stands quite still, not even at the end of his movement: degrees and seconds of his breath.
    private const float BreathLeans = 1.2f;
    private const float BreathSeconds = 3.4f;

    private Vector3 reach;
    private float restedSeconds;

    /// <summary>Moves what is held out of its way by so much, in the figure's own space; the arms follow as far as they can.</summary>
    public Vector3 Reach
    {
        get => reach;
        set
        {
            if (reach == value)
                return;
            reach = value;
            PoseChanged();
        }
    }

    public Grasp Grasp
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            PoseChanged();
        }
    }

    /// <summary>What the eyes follow; none leaves the head to the clip.</summary>
    public Transform? Watched { get; set; }

    private void Attend(Pose moved)
    {
        if (restedSeconds > 0)
            Breathe(moved);
        if (reach != default)
            moved[Control.Prop] += new Vector4(Vector3.Transform(reach, Quaternion.Conjugate(moved.Turn(Control.ChestTurn))), 0);
        Grasp.Apply(moved);
        if (Watched is { } watched)
            Look(moved, Transform.PointToLocal(watched.Position));
    }

    private void Breathe(Pose moved)
    {
        var (breath, sway) = (MathF.Sin(restedSeconds / BreathSeconds * MathF.Tau), MathF.Sin(restedSeconds / BreathSeconds * 2.3f));
        moved[Control.ChestTurn] = (moved.Turn(Control.ChestTurn) * Transform.Turn(-breath * BreathLeans, 0, sway * BreathLeans)).AsVector4();
        moved[Control.Hips] += new Vector4(sway * 0.008f, breath * 0.004f - 0.002f, 0, 0);
    }

    private static void Look(Pose moved, Vector3 at)
    {
        var chest = Skeleton.ChestOf(moved);
        var way = at - chest.Position - new Vector3(0, EyesAbove, 0);
        if (way.LengthSquared() < 0.25f)
            return;
        var turn = Transform.Look(way);
        var angle = 2 * MathF.Acos(MathF.Min(1, MathF.Abs(Quaternion.Dot(turn, chest.Turn)))) * 180 / MathF.PI;
        moved[Control.HeadTurn] = (angle <= NeckTurns ? turn : Quaternion.Slerp(chest.Turn, turn, NeckTurns / angle)).AsVector4();
    }
}
