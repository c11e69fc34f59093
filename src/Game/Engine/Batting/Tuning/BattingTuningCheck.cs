/*
 * Yields a message for each rule that a set of batting tuning breaks, and hands the caller just
 * the first. The rules run lazily from the shot tables down to the computer's own numbers, so once
 * a fault is found the rules after it aren't evaluated. The built-in tuning is the yardstick for
 * how many shots there are, and asking for it loads it if nothing has yet. The shot maps can also
 * be judged alone, by the same rule. Nothing is changed or repaired here.
 */
using Game.Match;

namespace Game.Engine;

/// <summary>
/// Whether batting can be played with a set of tuning. Tuning may come from outside, and one bad number in it would
/// break every ball: so it counts as a whole or not at all.
/// </summary>
public static class BattingTuningCheck
{
    /// <summary>
    /// Push, stroke and loft: with eleven directions each, a complete map holds 33 shots.
    /// </summary>
    private const int Actions = 3;
    private const int Regions = ShotSlot.Regions;
    /// <summary>
    /// Bounds the ends of a range, for speed and for lift alike. A draw may go one beyond the upper
    /// end, so up to 81 can still come out.
    /// </summary>
    private const float FastestBall = 80;

    /// <summary>The first thing that is wrong, none when the tuning is sound.</summary>
    public static string? Fault(BattingShotOutputHolder tuning) => Faults(tuning).FirstOrDefault();

    /// <summary>Whether it has a shot of the table for every kind of stroke and every direction.</summary>
    public static bool IsComplete(List<BattingShotOutputHolder.ForTestingJoystickShots> map) => map.Count == Actions && map.All(static action =>
        action._ShotIndexes.Count == Regions
        && action._ShotIndexes.All(static shot => shot >= 0 && shot < BattingTuning.BuiltIn._ListBattingForceDataHolder.Count));

    private static IEnumerable<string> Faults(BattingShotOutputHolder tuning)
    {
        var rows = BattingTuning.BuiltIn._ListBattingForceDataHolder.Count;
        // Force rows and shots are matched by position, so the counts must agree exactly. The shot
        // maps further down are checked against the built-in count, which fits this tuning only
        // because of this rule.
        if (tuning._ListBattingForceDataHolder.Count != rows)
            yield return $"there are {tuning._ListBattingForceDataHolder.Count} rows of forces for {rows} shots";
        foreach (var row in tuning._ListBattingForceDataHolder)
            if (!Hits(row).All(IsSound))
                yield return $"the forces of {row._ShotName} can't be played";

        foreach (var (name, map) in ShotMaps(tuning))
            if (!IsComplete(map))
                yield return $"{name} doesn't give a shot for every direction";

        // Three difficulties with five powers each make fifteen tables, and one bad table is
        // enough to refuse the tuning.
        foreach (var patch in new[] { tuning._TimingMeterPatchEasy, tuning._TimingMeterPatchMedium, tuning._TimingMeterPatchHard })
            foreach (var power in BattingPowers.All)
                if (!IsSound(patch.ForPower(power)))
                    yield return $"the timing of {power} batsmen at difficulty {patch._TargetDifficulty} has gaps";

        var boxes = tuning._BatColliderSizeDetails;
        // The lookup of a bat falls back on the last row when the run rate is above them all, so
        // an empty list would make it throw.
        foreach (var sizes in new[] { boxes.ColliderSizeForEasy, boxes.ColliderSizeForMedium, boxes.ColliderSizeForHard })
            if (sizes.Count == 0 || sizes.Any(size => !IsBat(size.ColliderLength, size.ColliderWidth, size.ColliderDepth)))
                yield return "there is a bat that can't hit a ball";

        // Both 0 and 100 pass. NaN fails, as it satisfies neither comparison.
        if (!Percentages(tuning).All(static percent => percent is >= 0 and <= 100))
            yield return "a chance or a share is no percentage";

        if (tuning._LegendTimingMeterDB.Count == 0 || tuning._LegendTimingMeterDB.Any(row =>
            !IsBat(row.ColliderLength, row.ColliderWidth, row.ColliderDepth) || !IsSound(row._battingTimingDataPerTimeStatus)))
            yield return "historical matches have no timing or no bat";

        foreach (var fault in ComputerFaults(tuning))
            yield return fault;
    }

    private static IEnumerable<string> ComputerFaults(BattingShotOutputHolder tuning)
    {
        var bands = tuning._ListAIBattingForceDataHolder;
        if (bands.Count == 0 || bands.Any(band => band._Score is not (0 or 1 or 2 or 4 or 6)))
            yield return "the computer goes for a number of runs that there isn't";
        // Pairs each band with the next. Upper ends are excluded, so 0 to 4 followed by 4 to 8
        // leaves no gap, while 0 to 4 followed by 5 to 8 is refused. A single band has no
        // neighbour and passes.
        if (bands.Zip(bands.Skip(1)).Any(pair => pair.First._MaxRunRate != pair.Second._MinRunRate))
            yield return "the computer's run rates have gaps";

        // The enum value serves as the number of rows needed; extra rows do no harm.
        if (tuning._AIWicketRelatedPatch.WicketPatchDetails.Count < (int)GameDifficulty.NOT_DEFINED)
            yield return "a difficulty doesn't say when the computer loses wickets";

        var zones = tuning._AIBowlingZoneData;
        // Four bands of length, and eight of line because each length has a row for right-handers
        // and one for left-handers. The last threshold must be exactly 100, so that the top of the
        // scale still falls to a band.
        if (zones.Y_MinMaxRange.Count != 4 || zones.Y_ProbValuesFastMedBowler.w != 100 || zones.Y_ProbValuesSpinBowler.w != 100
            || zones.X_ValuesFastMedBowler.Count != 8 || zones.X_ValuesLegSpinBowler.Count != 8 || zones.X_ValuesOffSpinBowler.Count != 8)
            yield return "the computer doesn't know where to bowl";
        AIBowlingZoneData.Band[] aims = [.. zones.Y_MinMaxRange, .. zones.X_ValuesFastMedBowler, .. zones.X_ValuesLegSpinBowler, .. zones.X_ValuesOffSpinBowler];
        if (aims.Any(static band => band.x < 0 || band.x > band.y || band.y > 100))
            yield return "the computer aims beside the pitch";

        // Each level needs an entry for overs, and each of those a score. Only presence is
        // checked, not the numbers.
        foreach (var innings in new[] { tuning._AIBatFirstInningTargetScore._AITargetScores, tuning._AIBatSecondInningTargetScore._AITargetScores })
            if (innings.Count == 0 || innings.Any(static level => level._targetScore.Length == 0 || level._targetScore.Any(static overs => overs._targetScores.Length == 0)))
                yield return "the computer has no score to go for";
    }

    private static IEnumerable<float> Percentages(BattingShotOutputHolder tuning)
    {
        // A wicket row gives only its y, since its x is a margin in run rate and no percentage.
        var (bats, catches) = (tuning._BatColliderSizeDetails, tuning._CatchRelatedPatchDetails);
        return
        [
            bats.EdgeSizePercentageForEasy, bats.EdgeSizePercentageForMedium, bats.EdgeSizePercentageForHard,
            .. bats.ColliderSizeForEasy.Concat(bats.ColliderSizeForMedium).Concat(bats.ColliderSizeForHard).Select(static bat => bat.EdgeProbabilityPercentage),
            .. tuning._LegendTimingMeterDB.Select(static row => row.EdgeProbabilityPercentage),
            .. tuning._AIWicketRelatedPatch.WicketPatchDetails.Select(static wicket => wicket.y),
            catches._YReducePercentage, catches._YReducePercentageForLoft,
        ];
    }

    private static IEnumerable<(string, List<BattingShotOutputHolder.ForTestingJoystickShots>)> ShotMaps(BattingShotOutputHolder tuning) =>
    [
        (nameof(tuning._JoystickShotsAboveGoodLength), tuning._JoystickShotsAboveGoodLength),
        (nameof(tuning._JoystickShotsBelowGoodLength), tuning._JoystickShotsBelowGoodLength),
        (nameof(tuning._JoystickShotsAboveGoodLengthRavlo), tuning._JoystickShotsAboveGoodLengthRavlo),
        (nameof(tuning._JoystickShotsBelowGoodLengthRavlo), tuning._JoystickShotsBelowGoodLengthRavlo),
    ];

    private static IEnumerable<BattingShotOutputHolder.BattingForceData> Hits(BattingShotOutputHolder.BattingForceDataHolder row) =>
        [row._TooEarly, row._Early, row._Perfact, row._Late, row._TooLate, row._InSideEdge, row._OutSideEdge];

    /// <summary>
    /// Angles may run past a full turn, because mirroring for left-handers and adding the spread
    /// don't wrap them.
    /// </summary>
    private static bool IsSound(BattingShotOutputHolder.BattingForceData hit) =>
        IsWithin(hit._BatForceValueRange, 0, FastestBall) && IsWithin(hit._BatForceValueRangeWithLoft, 0, FastestBall)
        && IsWithin(hit._ForceYValueRange, 0, FastestBall) && IsWithin(hit._ForceYValueRangeWithLoft, 0, FastestBall)
        && IsWithin(hit._DirectionAngleRangeForRighty, -720, 720) && IsWithin(hit._DirectionAngleRangeForLefty, -720, 720);

    /// <summary>
    /// The lookup takes the first row whose run rate is at least the current one, so rates must
    /// strictly rise or a row could never be reached. With 4, 8 and 12, a rate of 6 takes the row
    /// of 8, and 14 falls back on the last.
    /// </summary>
    private static bool IsSound(List<TimingDataHolder.BattingTimingDataPerRarity> rows) =>
        rows.Count > 0 && rows.All(row => IsSound(row._ListTargetTimeStatus)) && rows.Zip(rows.Skip(1)).All(pair => pair.First._RunRate < pair.Second._RunRate);

    // Perfect, early and late in this order; every difference near 0 must be perfect.
    private static bool IsSound(List<TimingDataHolder.BattingTimingDataPerTimeStatus> windows) =>
        windows.Count == 3
        && windows.Select(window => window._TargetTimeStatus).SequenceEqual([TimingStatus.ePerfact, TimingStatus.eEarly, TimingStatus.eLate])
        && windows.All(window => IsWithin(window._PercentageTime, -100, 100))
        && windows[0]._PercentageTime is { x: > 0, y: < 0 };

    /// <summary>
    /// The limits themselves are refused: a length of exactly 0.5 is no bat.
    /// </summary>
    private static bool IsBat(float length, float width, float depth) => length is > 0.5f and < 4 && width is > 0.2f and < 3 && depth is > 0.1f and < 2;

    /// <summary>
    /// Tests each end by itself and doesn't compare them, because timing windows keep the upper
    /// bound in x and the lower in y.
    /// </summary>
    private static bool IsWithin(CoustomVector range, float least, float most) =>
        range.x >= least && range.x <= most && range.y >= least && range.y <= most;
}
