/*
 * Turns the z at which the ball pitches into a percentage of fullness, and that into a named
 * length by a table of upper limits. It also sorts bowler types by pace, which places the ball's
 * end point when no keeper stands there.
 */
using static Game.Engine.CoreEngineInterfaceScript.CEI_BOWLER_TYPE_ID;

namespace Game.Engine;

// How full the ball is pitched.
public sealed partial class BallPathController
{
    /// <summary>Along the pitch, where the shortest and the fullest ball are pitched.</summary>
    public const float maxMarkerSortLength = -0.1f;
    public const float maxMarkerFullLength = -15.3f;

    /// <summary>
    /// Limits must rise and are exclusive: 12 is already eSortLength. The infinite last one ends
    /// the search in LengthAt.
    /// </summary>
    internal static readonly (float Below, BallLengthEnum Length)[] Lengths =
    [
        (12, BallLengthEnum.eBouncer),
        (31, BallLengthEnum.eSortLength),
        (61, BallLengthEnum.eGoodLength),
        (73, BallLengthEnum.eFullLength),
        (85, BallLengthEnum.eYorker),
        (float.PositiveInfinity, BallLengthEnum.eFulltos),
    ];

    /// <summary>0 is the shortest ball, 100 the fullest.</summary>
    public float mPitchLengthPercentage => Math.Clamp(LengthOf(mActualPointerPos.Z), 0, 100);

    public BallLengthEnum pCurrentBallLengthEnum => LengthAt(mPitchLengthPercentage);

    internal static BallLengthEnum LengthAt(float percentage)
    {
        var row = 0;
        while (percentage >= Lengths[row].Below)
            row++;
        return Lengths[row].Length;
    }

    /// <summary>
    /// Not clamped, and z falls as the ball gets fuller: −7.7 gives −7.6 * 100 / −15.2 = 50, a good
    /// length.
    /// </summary>
    internal static float LengthOf(float z) => (z - maxMarkerSortLength) * 100 / (maxMarkerFullLength - maxMarkerSortLength);

    /// <summary>
    /// Undoes LengthOf, also beyond 0 and 100.
    /// </summary>
    internal static float ZOfLength(float percentage) => float.Lerp(maxMarkerSortLength, maxMarkerFullLength, percentage / 100);

    /// <summary>
    /// The ranges rest on the enum's order; a type not named here counts as fast.
    /// </summary>
    internal static BowlerPace PaceOf(CoreEngineInterfaceScript.CEI_BOWLER_TYPE_ID bowler) => bowler switch
    {
        >= OFF_SPINNER_1 and <= LEG_SPINNER_LEFTY_1 or >= LEG_SPIN_WENDROW_FOR_RIGHTY and <= OFF_SPIN_SCARPO_FOR_LEFTY => BowlerPace.Spin,
        MEDIUM_PACER_1 or MEDIUM_PACER_LEFTY_1 or MEDIUM_PACER_MIRROR => BowlerPace.Medium,
        _ => BowlerPace.Fast,
    };
}

internal enum BowlerPace
{
    Fast,
    Medium,
    Spin,
}
