using static Game.Engine.BallPathController;

namespace Game.Engine;

/// <summary>How full a ball is pitched, in percent: 0 is the shortest, 100 the fullest.</summary>
internal static class PitchLength
{
    /// <summary>Along the pitch, where the shortest and the fullest ball are pitched.</summary>
    private const float maxMarkerSortLength = -0.1f;
    private const float maxMarkerFullLength = -15.3f;

    public static readonly (float Below, BallLengthEnum Length)[] Bands =
    [
        (12, BallLengthEnum.eBouncer),
        (31, BallLengthEnum.eSortLength),
        (61, BallLengthEnum.eGoodLength),
        (73, BallLengthEnum.eFullLength),
        (85, BallLengthEnum.eYorker),
        (float.PositiveInfinity, BallLengthEnum.eFulltos),
    ];

    public static BallLengthEnum BandOf(float percentage)
    {
        var row = 0;
        while (percentage >= Bands[row].Below)
            row++;
        return Bands[row].Length;
    }

    public static float At(float z) => (z - maxMarkerSortLength) * 100 / (maxMarkerFullLength - maxMarkerSortLength);

    public static float ZOf(float percentage) => float.Lerp(maxMarkerSortLength, maxMarkerFullLength, percentage / 100);
}
