using System.Numerics;
using Framework;

namespace Game.Fielding;

/// <summary>The places on a fielder's figure that the match asks for by name.</summary>
public sealed class GetFielderHandBone : Component
{
    /// <summary>In the order of the keeper's takes.</summary>
    private static readonly string[] TakeMarkers =
    [
        "wk_highcatch", "wk_highcatch_l", "wk_r_side_catch", "wk_l_side_catch", "wk_l_moving_laterally", "wk_r_moving_laterally",
        "wk_lowcatch", "wk_l_wideball", "wk_r_wideball", "r_dislodge", "l_dislodge", "wk_standandstumping", "wk_r_side_catch",
    ];

    /// <summary>Where the keeper's gloves meet the ball in that take.</summary>
    public SceneObject? GetWkSpineBonePositionObject(WicketKeeperScript.WK_COLLECT_ANIMS _animIndex) => Object.FindChild(TakeMarkers[(int)_animIndex]);

    /// <summary>Where a camera stands to see him take a catch.</summary>
    public Vector3 GetCatchCamPos() => (Object.FindChild("CatchCamPos") ?? Object).Transform.Position;
}
