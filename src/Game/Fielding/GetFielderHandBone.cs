using System.Numerics;

namespace Game.Fielding;

/// <summary>The places on a fielder's figure that the match asks for by name; none where the figure lacks one.</summary>
public sealed class GetFielderHandBone : Component
{
    /// <summary>In the order of the keeper's takes.</summary>
    private static readonly string[] TakeMarkers =
    [
        "wk_highcatch", "wk_highcatch_l", "wk_r_side_catch", "wk_l_side_catch", "wk_l_moving_laterally", "wk_r_moving_laterally",
        "wk_lowcatch", "wk_l_wideball", "wk_r_wideball", "r_dislodge", "l_dislodge", "wk_standandstumping", "wk_r_side_catch",
    ];

    private readonly Dictionary<string, SceneObject> markers = [];

    /// <summary>Binds the markers below that object; of two with one name the later counts.</summary>
    public void SetBonePositionObject(SceneObject _obj)
    {
        foreach (var child in _obj.Transform.Children)
        {
            markers[child.Object.Name] = child.Object;
            SetBonePositionObject(child.Object);
        }
    }

    public SceneObject? GetBallJointObject() => Named("Ball_jnt");

    /// <summary>The right hand.</summary>
    public SceneObject? GetBonePositionObject() => Named("RightHandBallPos");

    public SceneObject? GetLeftHandBonePositionObject() => Named("LeftHandBallPos");

    public SceneObject? GetSpineBonePositionObject() => Named("Spine_J");

    /// <summary>Where the hands meet the ball in that attempt at a catch; any other number counts as the first attempt.</summary>
    public SceneObject? GetSpineBonePositionObject(int _animIndex) =>
        Named(CatchKind.Of(CatchKind.StageOf(_animIndex) == CatchStage.ATTEMPT ? _animIndex : 0).Marker);

    /// <summary>Where the hand meets the ball in that pick-up.</summary>
    public SceneObject? GetFieldingAnimEndPos(int _fieldingAnimId) => Named(PickUpStyle.Of((FieldingAnim)_fieldingAnimId).Marker);

    /// <summary>Where the keeper's gloves meet the ball in that take.</summary>
    public SceneObject? GetWkSpineBonePositionObject(WicketKeeperScript.WK_COLLECT_ANIMS _animIndex) => Named(TakeMarkers[(int)_animIndex]);

    /// <summary>Where a camera stands to see him take a catch.</summary>
    public Transform GetCatchCam() => (Named("CatchCamPos") ?? Object).Transform;

    public Vector3 GetCatchCamPos() => GetCatchCam().Position;

    protected override void Created() => SetBonePositionObject(Object);

    private SceneObject? Named(string name) => markers.GetValueOrDefault(name);
}
