using static Game.Fielding.CatchAnim;

namespace Game.Fielding;

/// <summary>The attempts at a catch. The three numbers after each are its outcomes.</summary>
public enum CatchAnim
{
    CATCH_BACKSIDE_ATTEMPT = 0,
    CATCH_INPLACE_ATTEMPT = 4,
    CATCH_RIGHTSIDEMOVE_ATTEMPT = 8,
    CATCH_HIGH_ATTEMPT = 12,
    CATCH_LOWER_ATTEMPT = 16,
    CATCH_DIVE_FORWARD_ATTEMPT = 20,
    CATCH_L_SIDE_ATTEMPT = 24,
    CATCH_R_SIDE_ATTEMPT = 28,
    CATCH_HIGH_JUMP_ATTEMPT = 32,
    CATCH_HIGH_2_ATTEMPT = 36,
    CATCH_HIGH_WHILE_RUNNING_ATTEMPT = 40,
    CATCH_HIGH_ON_BOUNDARY_ATTEMPT = 44,
    CATCH_SHOULDER_ATTEMPT = 48,
    CATCH_L_DIVE_FROM_PLACE_ATTEMPT = 52,
    CATCH_R_DIVE_FROM_PLACE_ATTEMPT = 56,
}

/// <summary>How far a catch has got; added to its attempt's number it gives the id of the movement.</summary>
public enum CatchStage
{
    ATTEMPT,
    DROP,
    SUCCESS,

    /// <summary>Held on a no-ball or a free hit: the batsman is not out and the ball is thrown in.</summary>
    SUCCESS_THROW,
}

/// <summary>One way of taking a catch. Its attempt's clip ends as the ball meets the hands.</summary>
/// <param name="Clips">What the names of its four states begin with.</param>
/// <param name="Marker">Where the hands meet the ball.</param>
/// <param name="IsOnTheRun">He takes it running in; any other he gets under first.</param>
internal sealed record CatchKind(CatchAnim Id, string Clips, string Marker, bool IsOnTheRun = false, bool IsDive = false)
{
    private const int Stages = 4;

    private static readonly CatchKind[] All =
    [
        new(CATCH_BACKSIDE_ATTEMPT, "Catch_BackSide", "Sphere_Catch_BackSide_Attempt"),
        new(CATCH_INPLACE_ATTEMPT, "Catch_InPlace", "Sphere_Catch_InPlace_Attempt"),
        new(CATCH_RIGHTSIDEMOVE_ATTEMPT, "Catch_RightSideMove", "Sphere_Catch_RightSideMove_Attempt"),
        new(CATCH_HIGH_ATTEMPT, "Catch_HighCatch", "Sphere_Catch_High_Attempt"),
        new(CATCH_LOWER_ATTEMPT, "catch_Lower", "Sphere_Catch_Lower_Attempt"),
        new(CATCH_DIVE_FORWARD_ATTEMPT, "Catch_Dive_Forward", "Sphere_Catch_Dive_Forward_Attempt", IsOnTheRun: true, IsDive: true),
        new(CATCH_L_SIDE_ATTEMPT, "Catch_L_side_catch", "Sphere_Catch_L_Side_Attempt"),
        new(CATCH_R_SIDE_ATTEMPT, "Catch_R_side_catch", "Sphere_Catch_R_Side_Attempt"),
        new(CATCH_HIGH_JUMP_ATTEMPT, "Catch_High_Jump", "Sphere_Catch_High_Jump_Attempt"),
        new(CATCH_HIGH_2_ATTEMPT, "Catch_High_2", "Sphere_Catch_High_2_Attempt"),
        new(CATCH_HIGH_WHILE_RUNNING_ATTEMPT, "Catch_High_while_running", "Sphere_Catch_High_While_Running_Attempt", IsOnTheRun: true),
        new(CATCH_HIGH_ON_BOUNDARY_ATTEMPT, "Catch_High_on_boundary", "Sphere_Catch_High_On_Boundary_Attempt"),
        new(CATCH_SHOULDER_ATTEMPT, "Catch_Shoulder", "Sphere_Catch_Shoulder_Attempt"),
        new(CATCH_L_DIVE_FROM_PLACE_ATTEMPT, "Catch_L_dive_from_place", "Sphere_Catch_L_Dive_Inplace_Attempt", IsDive: true),
        new(CATCH_R_DIVE_FROM_PLACE_ATTEMPT, "Catch_R_Dive_From_Place", "Sphere_Catch_R_Dive_Inplace_Attempt", IsDive: true),
    ];

    private readonly string[] states = [$"{Clips}_Attempt", $"{Clips}_Drop", $"{Clips}_Success", $"{Clips}_Success_Throw"];

    /// <summary>The kind that a movement's id belongs to.</summary>
    public static CatchKind Of(int animId) => All[(uint)animId < All.Length * Stages ? animId / Stages : 0];

    public static CatchStage StageOf(int animId) => (CatchStage)(animId % Stages);

    public string StateOf(CatchStage stage) => states[(int)stage];
}
