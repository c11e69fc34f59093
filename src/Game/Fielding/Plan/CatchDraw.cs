/*
 * Draws at random how a catch is attempted and how long the ball hangs, from one table of distance
 * bands. UpdateCatchAnimationID picks the attempt, and GetTotalBallTime then looks that attempt up
 * in the band for its distance, so both calls need the same distance. Nothing is remembered
 * between calls: asking twice may give two answers.
 */
using static Game.Fielding.CatchAnim;

namespace Game.Fielding;

/// <summary>How a catch is taken and how long it hangs in the air, by its distance from the striker.</summary>
internal static class CatchDraw
{
    /// <summary>
    /// Longer than any time in the table, whose longest is 3.2.
    /// </summary>
    private const float UnforeseenSeconds = 5;

    /// <summary>
    /// None of these is a dive, and all three have times in the nearest band. Beyond 15 the lower
    /// catch has none.
    /// </summary>
    private static readonly CatchAnim[] OffOwnBowling = [CATCH_R_SIDE_ATTEMPT, CATCH_SHOULDER_ATTEMPT, CATCH_LOWER_ATTEMPT];

    /// <summary>
    /// Must rise by UpTo, as the first band that reaches the distance is taken: 15 falls in the
    /// first, 15.1 in the second.
    /// </summary>
    private static readonly Band[] Bands =
    [
        new(UpTo: 15,
        [
            new(CATCH_LOWER_ATTEMPT, 0.9f, 1.2f), new(CATCH_L_SIDE_ATTEMPT, 0.9f, 1.2f), new(CATCH_R_SIDE_ATTEMPT, 0.9f, 1.2f),
            new(CATCH_L_DIVE_FROM_PLACE_ATTEMPT, 0.9f, 1.2f), new(CATCH_R_DIVE_FROM_PLACE_ATTEMPT, 0.9f, 1.2f), new(CATCH_SHOULDER_ATTEMPT, 1, 1.5f),
        ]),
        new(UpTo: 25,
        [
            new(CATCH_L_SIDE_ATTEMPT, 0.9f, 1.2f), new(CATCH_R_SIDE_ATTEMPT, 0.9f, 1.2f), new(CATCH_SHOULDER_ATTEMPT, 1.3f, 1.6f),
            new(CATCH_L_DIVE_FROM_PLACE_ATTEMPT, 1, 1.5f), new(CATCH_R_DIVE_FROM_PLACE_ATTEMPT, 1, 1.5f),
        ]),
        new(UpTo: 48,
        [
            new(CATCH_BACKSIDE_ATTEMPT, 1.8f, 2.3f), new(CATCH_INPLACE_ATTEMPT, 1.8f, 2.2f), new(CATCH_RIGHTSIDEMOVE_ATTEMPT, 1.8f, 2.3f),
            new(CATCH_DIVE_FORWARD_ATTEMPT, 1.8f, 2.5f), new(CATCH_L_SIDE_ATTEMPT, 1.5f, 2), new(CATCH_R_SIDE_ATTEMPT, 1.5f, 2),
            new(CATCH_HIGH_JUMP_ATTEMPT, 1.8f, 2.3f), new(CATCH_HIGH_2_ATTEMPT, 2, 2.5f), new(CATCH_SHOULDER_ATTEMPT, 1.7f, 2),
            new(CATCH_L_DIVE_FROM_PLACE_ATTEMPT, 1.7f, 2), new(CATCH_R_DIVE_FROM_PLACE_ATTEMPT, 1.7f, 2),
        ]),
        new(UpTo: float.PositiveInfinity,
        [
            new(CATCH_BACKSIDE_ATTEMPT, 2.3f, 3.2f), new(CATCH_INPLACE_ATTEMPT, 2.3f, 2.5f), new(CATCH_RIGHTSIDEMOVE_ATTEMPT, 2, 3.2f),
            new(CATCH_HIGH_ATTEMPT, 2.9f, 3.2f), new(CATCH_HIGH_JUMP_ATTEMPT, 2.5f, 3.2f), new(CATCH_HIGH_2_ATTEMPT, 2.8f, 3.2f),
            new(CATCH_HIGH_WHILE_RUNNING_ATTEMPT, 2.8f, 3), new(CATCH_HIGH_ON_BOUNDARY_ATTEMPT, 2.8f, 3.2f), new(CATCH_SHOULDER_ATTEMPT, 2.3f, 2.8f),
            new(CATCH_DIVE_FORWARD_ATTEMPT, 2.8f, 3),
        ]),
    ];

    /// <param name="aIsSlipCatchIsOn">The catcher stands in the cordon, where close in there is no room to dive.</param>
    public static CatchAnim UpdateCatchAnimationID(float dist, bool aIsSlipCatchIsOn)
    {
        var band = BandOf(dist);
        var drawn = RandomSource.Play.Pick(band.Ways).Attempt;
        // At 12 a slip's drawn dive becomes a shoulder catch, which this band also lists, so its
        // time is found; at 18 the dive stays.
        return aIsSlipCatchIsOn && band == Bands[0] && CatchKind.Of((int)drawn).IsDive ? CATCH_SHOULDER_ATTEMPT : drawn;
    }

    /// <summary>
    /// A shoulder catch at 20 gets between 1.3 and 1.6; a high catch at 20 isn't in that band and
    /// gets 5.
    /// </summary>
    public static float GetTotalBallTime(float dist, CatchAnim CatchId) =>
        BandOf(dist).Ways.Find(CatchId, static (way, id) => way.Attempt == id) is { } found
            ? RandomSource.Play.Range(found.Shortest, found.Longest)
            : UnforeseenSeconds;

    public static CatchAnim ForBowler() => RandomSource.Play.Pick(OffOwnBowling);

    /// <summary>
    /// The last band has no end, so even an infinite distance finds one and the result isn't null.
    /// </summary>
    private static Band BandOf(float distance) => Bands.Find(distance, static (band, far) => far <= band.UpTo)!;

    private sealed record Band(float UpTo, Way[] Ways);

    /// <summary>
    /// A class rather than a struct, so that a search without a match gives null, which
    /// GetTotalBallTime tests for.
    /// </summary>
    private sealed record Way(CatchAnim Attempt, float Shortest, float Longest);
}
