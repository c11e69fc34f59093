using Framework.Tweens;
using System.Numerics;

namespace Framework.Animation;

/// <content>What the figure looks like: worked out when it is drawn or when a marker is read.</content>
public sealed partial class Animator
{
    private readonly BonePose[] bones = new BonePose[Body.BoneCount];
    private readonly BonePose[] drawnBones = new BonePose[Body.BoneCount];
    private readonly List<Transform> readMarkers = [];
    private readonly Pose pose = new();
    private readonly Pose earlier = new();
    private bool bonesAreNew;

    // The state that is being left, frozen where it was.
    private AnimationState leaving = AnimationState.None;
    private float leavingTime;
    private bool leavingMirrored;
    private float blendLeft;
    private float blendLength;
    private float timeBefore;

    internal ReadOnlySpan<BonePose> BonesNow
    {
        get
        {
            if (!bonesAreNew)
                Skeleton.Solve(PoseAt(NormalizedTime), bones);
            bonesAreNew = true;
            return bones;
        }
    }

    /// <summary>The bones somewhere between the last tick (0) and this one (1), for drawing only.</summary>
    public ReadOnlySpan<BonePose> BonesBetweenTicks(float blend)
    {
        var drawn = PoseAt(float.Lerp(timeBefore, NormalizedTime, blend), isDrawn: true);
        if (KeepsFooting)
            ShowLag(drawn, blend);
        Skeleton.Solve(drawn, drawnBones);
        return drawnBones;
    }

    /// <summary>
    /// The object that marks a place on the figure, such as "RHand_J", "bat_J" or "Spine_J". It is a child of the
    /// figure, follows the movement, and what hangs under it is carried along.
    /// </summary>
    public Transform? Marker(string name) => Object.FindChild(name)?.Transform;

    /// <summary>Makes an object that follows a bone.</summary>
    /// <param name="placeAtRest">Where it is when the figure stands at rest.</param>
    public SceneObject AddMarker(string name, Bone bone, Vector3 placeAtRest, Quaternion turn)
    {
        var marker = new SceneObject(name, Object);
        marker.Transform.Follow(new Marker(this, marker.Transform, bone, placeAtRest, turn));
        readMarkers.EnsureCapacity(Transform.Children.Count);
        return marker;
    }

    /// <summary>A marker that was read must be worked out again once the figure has moved.</summary>
    internal void Remember(Transform marker) => readMarkers.Add(marker);

    private void PoseChanged()
    {
        bonesAreNew = false;
        for (var index = 0; index < readMarkers.Count; index++)
            readMarkers[index].MarkStale();
        readMarkers.Clear();
    }

    private void BeginBlend(float seconds)
    {
        (leaving, leavingTime, leavingMirrored) = (state, NormalizedTime, IsMirrored);
        blendLeft = blendLength = state == AnimationState.None ? 0 : seconds;
        LeaveAsSeen(isCut: blendLength == 0);
    }

    private Pose PoseAt(float time, bool isDrawn = false)
    {
        Attend(Blended(time, isDrawn));
        return pose;
    }

    private Pose Blended(float time, bool isDrawn)
    {
        Sample(state, time, IsMirrored, pose);
        if (blendLeft <= 0)
            return pose;
        if (isDrawn && leavesAsSeen)
            earlier.CopyFrom(seenLeaving);
        else
            Sample(leaving, leavingTime, leavingMirrored, earlier);
        var t = blendLeft / blendLength;
        pose.BlendTo(earlier, Ease.Smooth(t));
        return pose;
    }

    private static void Sample(AnimationState state, float time, bool isMirrored, Pose pose)
    {
        state.Clip.Sample(time * state.Clip.Seconds, pose);
        if (isMirrored)
            pose.Mirror();
    }

    private void Travel(float before, float now)
    {
        var seconds = state.Clip.Seconds;
        var gone = state.Clip.TravelAt(now * seconds) - state.Clip.TravelAt(before * seconds);
        if (gone == Vector3.Zero)
            return;
        if (IsMirrored)
            gone *= new Vector3(-1, -1, 1);
        var facing = Transform.LocalRotation;
        Transform.LocalPosition += Vector3.Transform(gone with { Y = 0 }, facing) * Transform.LocalScale * Stride;
        if (gone.Y != 0)
            Transform.LocalRotation = facing * Quaternion.CreateFromAxisAngle(Vector3.UnitY, gone.Y * MathF.PI / 180);
    }
}
