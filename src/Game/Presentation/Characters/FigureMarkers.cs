/*
 * Hangs named points on an animated figure, so that a place such as a hand or a catch can be
 * looked up by name. Add is the way in and takes the figure's Animator: it puts the bone markers
 * on everybody, then either the catching and fielding points or a bat with its own points. The
 * tables hold names and offsets only, and PlaceOn works out where a bone marker lies in the rest
 * pose. The names are the keys of the lookup, so a changed spelling breaks whoever asks for it.
 */
using System.Numerics;
using Framework.Animation;

namespace Game.Presentation.Characters;

/// <summary>The places on a figure that a match asks for by name. Those on a bone go with it; the others are where a clip meets the ball.</summary>
public static class FigureMarkers
{
    /// <summary>
    /// Several names may share a bone and then share its place too: RHand_J, RightHandBallPos and
    /// Ball_jnt all get what PlaceOn gives for the right hand.
    /// </summary>
    private static readonly (string Name, Bone Bone)[] OnBones =
    [
        ("Spine_J", Bone.Spine),
        ("Head_J", Bone.Head),
        ("RHand_J", Bone.RightHand),
        ("LHand_J", Bone.LeftHand),
        ("RightHandBallPos", Bone.RightHand),
        ("LeftHandBallPos", Bone.LeftHand),
        ("Ball_jnt", Bone.RightHand),
        ("LFoot_J", Bone.LeftFoot),
        ("RFoot_J", Bone.RightFoot),
        ("LeftLegPad", Bone.LeftShin),
        ("RightLegPad", Bone.RightShin),
    ];

    // Along a bat: x out of its face, y across it, z towards the toe.
    private static readonly (string Name, Vector3 Place)[] OnBat =
    [
        ("middle", new(0, 0, 0.80f)),
        ("top", new(0, 0, 0.30f)),
        ("bottom", new(0, 0, 1.03f)),
        ("rightedge", new(0, 0.073f, 0.75f)),
        ("leftedge", new(0, -0.073f, 0.75f)),
    ];

    // Seen from a fielder's feet, towards his right, up, and ahead.
    private static readonly (string Name, Vector3 Place)[] WhereFieldersMeetTheBall =
    [
        ("Sphere_Catch_BackSide_Attempt", new(0.10f, 2.45f, -0.30f)),
        ("Sphere_Catch_InPlace_Attempt", new(0, 1.55f, 0.60f)),
        ("Sphere_Catch_RightSideMove_Attempt", new(1.08f, 1.55f, 0.45f)),
        ("Sphere_Catch_High_Attempt", new(0, 2.50f, 0.35f)),
        ("Sphere_Catch_Lower_Attempt", new(0, 0.45f, 0.60f)),
        ("Sphere_Catch_Dive_Forward_Attempt", new(0, 0.25f, 1.90f)),
        ("Sphere_Catch_L_Side_Attempt", new(-1.12f, 1.35f, 0.45f)),
        ("Sphere_Catch_R_Side_Attempt", new(1.12f, 1.35f, 0.45f)),
        ("Sphere_Catch_High_Jump_Attempt", new(0.05f, 3.10f, 0.20f)),
        ("Sphere_Catch_High_2_Attempt", new(0, 2.35f, 0.40f)),
        ("Sphere_Catch_High_While_Running_Attempt", new(0, 2.25f, 0.62f)),
        ("Sphere_Catch_High_On_Boundary_Attempt", new(0.05f, 2.75f, 0.10f)),
        ("Sphere_Catch_Shoulder_Attempt", new(0.36f, 2.00f, 0.52f)),
        ("Sphere_Catch_L_Dive_Inplace_Attempt", new(-1.90f, 0.80f, 0.25f)),
        ("Sphere_Catch_R_Dive_Inplace_Attempt", new(1.90f, 0.80f, 0.25f)),
        ("Sphere_Catch_Drop_2", new(0, 1.60f, 0.50f)),
        ("Sphere_Catch_Drop_5", new(0, 0.45f, 0.60f)),
        ("overarmfieldingsphere", new(0.10f, 0.14f, 0.62f)),
        ("underarmfieldingsphere", new(0.12f, 0.14f, 0.60f)),
        ("chasebackfieldingsphere", new(0.18f, 0.14f, 0.55f)),
        ("slidefieldingsphere", new(0.50f, 0.14f, 0.56f)),
        ("touchknee2", new(0.05f, 0.14f, 0.45f)),
        ("underarmflick01", new(0.16f, 0.14f, 0.60f)),
        ("touchknee2left", new(-0.05f, 0.14f, 0.45f)),
        ("underarmflick01left", new(-0.16f, 0.14f, 0.60f)),
        ("wk_highcatch", new(0.12f, 1.95f, 0.45f)),
        ("wk_highcatch_l", new(-0.12f, 1.95f, 0.45f)),
        ("wk_r_side_catch", new(0.55f, 1.10f, 0.45f)),
        ("wk_l_side_catch", new(-0.55f, 1.10f, 0.45f)),
        ("wk_l_moving_laterally", new(-0.70f, 1.00f, 0.40f)),
        ("wk_r_moving_laterally", new(0.70f, 1.00f, 0.40f)),
        ("wk_lowcatch", new(0, 0.45f, 0.55f)),
        ("wk_l_wideball", new(-1.60f, 0.80f, 0.30f)),
        ("wk_r_wideball", new(1.60f, 0.80f, 0.30f)),
        ("r_dislodge", new(0.45f, 0.95f, 0.60f)),
        ("l_dislodge", new(-0.45f, 0.95f, 0.60f)),
        ("wk_standandstumping", new(0, 0.95f, 0.60f)),
        ("CatchCamPos", new(0, 1.90f, 3.00f)),
    ];

    /// <summary>
    /// Needs one call for each figure, since every call makes new objects under the same names.
    /// </summary>
    public static void Add(Animator animator, bool isFielder)
    {
        // The place is that of the rest pose, and the identity turn adds no rotation of its own.
        foreach (var (name, bone) in OnBones)
            animator.AddMarker(name, bone, PlaceOn(bone), Quaternion.Identity);
        // These hang on the figure's own object and not on a bone, so they move and turn with the
        // whole figure but ignore the pose of a clip. The else below belongs to this test.
        if (isFielder)
            foreach (var (name, place) in WhereFieldersMeetTheBall)
                new SceneObject(name, animator.Object).Transform.LocalPosition = place;
        else
            AddBat(animator);
    }

    private static void AddBat(Animator animator)
    {
        // The quarter turn about z leaves the length of the bat as it is and swings its face from
        // x to y. The right edge at (0, 0.073, 0.75) thus comes to lie at (-0.073, 0, 0.75) as the
        // prop bone sees it.
        var bat = animator.AddMarker("bat_J", Bone.Prop, Vector3.Zero, Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.PI / 2));
        // The places are local to the bat, so they follow each swing through bat_J.
        foreach (var (name, place) in OnBat)
            new SceneObject(name, bat).Transform.LocalPosition = place;
        // Takes the place of "middle", 0.80 along the bat, by its index; that entry has to stay
        // first in the table.
        new SceneObject("batballref", bat).Transform.LocalPosition = OnBat[0].Place;
        foreach (var name in new[] { "MirrorParentBat", "nonStrikerBat" })
            new SceneObject(name, bat);
    }

    /// <summary>
    /// A hand's marker goes from the bone's rest place along the arm by Body.Palm, then 0.06 out of
    /// the palm; 1 picks the right side and -1 the left. A shin's goes 0.15 down and 0.15 ahead, so
    /// a shin at height 0.50 has its marker at 0.35. Other bones use their rest place unchanged.
    /// </summary>
    internal static Vector3 PlaceOn(Bone bone) => bone switch
    {
        Bone.RightHand => Body.RestOf(bone) + Body.ArmAtRest(1) * Body.Palm + Body.PalmAtRest(1) * 0.06f,
        Bone.LeftHand => Body.RestOf(bone) + Body.ArmAtRest(-1) * Body.Palm + Body.PalmAtRest(-1) * 0.06f,
        Bone.LeftShin or Bone.RightShin => Body.RestOf(bone) + new Vector3(0, -0.15f, 0.15f),
        _ => Body.RestOf(bone),
    };
}
