/*
 * Builds a complete batting tuning out of separately stored remote values. RemoteBattingTuning
 * walks the table of parts in order, fetches the text of each key and has the part's setter parse
 * it into one fresh holder. Rows and Record do the parsing and turn an empty result into an
 * exception, which ends the attempt. The finished holder must still pass BattingTuningCheck before
 * a caller gets it.
 */
using System.Text.Json;
using Framework;
using Game.Engine;
using Game.Services;

namespace Game.Data;

/// <summary>The batting tuning can be set from afar, one value for each of its parts: all of them, or none counts.</summary>
public sealed partial class StaticGameData
{
    /// <summary>
    /// Pairs each key with the field it fills. A part listed here becomes compulsory: without a
    /// remote value for its key the whole remote tuning is refused. Lists go through Rows and
    /// single objects through Record, so the setter has to suit the shape of the JSON.
    /// </summary>
    private static readonly (string Key, Action<BattingShotOutputHolder, string> Set)[] BattingTuningParts =
    [
        ("KEY_BATTING_FORCE_DATA_X", (tuning, json) => tuning._ListBattingForceDataHolder = Rows<BattingShotOutputHolder.BattingForceDataHolder>(json)),
        ("KEY_JOYSTICK_ABOVE_GOOD_DATA_X", (tuning, json) => tuning._JoystickShotsAboveGoodLength = Rows<BattingShotOutputHolder.ForTestingJoystickShots>(json)),
        ("KEY_JOYSTICK_BELOW_GOOD_DATA_X", (tuning, json) => tuning._JoystickShotsBelowGoodLength = Rows<BattingShotOutputHolder.ForTestingJoystickShots>(json)),
        ("KEY_JOYSTICK_ABOVE_GOOD_DATA_RAVLO", (tuning, json) => tuning._JoystickShotsAboveGoodLengthRavlo = Rows<BattingShotOutputHolder.ForTestingJoystickShots>(json)),
        ("KEY_JOYSTICK_BELOW_GOOD_DATA_RAVLO", (tuning, json) => tuning._JoystickShotsBelowGoodLengthRavlo = Rows<BattingShotOutputHolder.ForTestingJoystickShots>(json)),
        ("KEY_AI_BATTING_TIMING_DATA_X", (tuning, json) => tuning._ListAIBattingForceDataHolder = Rows<BatForceDataForAIBatting>(json)),
        ("KEY_LEGEND_TIMING_METER_DATA_X", (tuning, json) => tuning._LegendTimingMeterDB = Rows<LegendTimingMeterDB>(json)),
        ("KEY_AI_FIRST_INNING_DATA_X", (tuning, json) => tuning._AIBatFirstInningTargetScore = Record<AIBatFirstInningTargetScore>(json)),
        ("KEY_AI_SECOND_INNING_DATA_X", (tuning, json) => tuning._AIBatSecondInningTargetScore = Record<AIBatScecondInningTargetScore>(json)),
        ("KEY_AI_BOWLING_ZONE_DATA_X", (tuning, json) => tuning._AIBowlingZoneData = Record<AIBowlingZoneData>(json)),
        ("KEY_AI_WICKET_DISTRIBUTION_DATA_X", (tuning, json) => tuning._AIWicketLostDistribution = Record<AIWicketLostDistribution>(json)),
        ("KEY_TIMING_METER_PATCH_EASY_X", (tuning, json) => tuning._TimingMeterPatchEasy = Record<TimingDataHolder.TimingMeterPatch>(json)),
        ("KEY_TIMING_METER_PATCH_MEDIUM_X", (tuning, json) => tuning._TimingMeterPatchMedium = Record<TimingDataHolder.TimingMeterPatch>(json)),
        ("KEY_TIMING_METER_PATCH_HARD_X", (tuning, json) => tuning._TimingMeterPatchHard = Record<TimingDataHolder.TimingMeterPatch>(json)),
        ("KEY_CATCH_RELATED_PATCH_DETAILS_X", (tuning, json) => tuning._CatchRelatedPatchDetails = Record<BattingShotOutputHolder.CatchRelatedPatch>(json)),
        ("KEY_AI_WICKET_RELATED_PATCH", (tuning, json) => tuning._AIWicketRelatedPatch = Record<BattingShotOutputHolder.AIWicketRelatedPatch>(json)),
        ("KEY_BAT_COLLIDER_DETAILS", (tuning, json) => tuning._BatColliderSizeDetails = Record<BatColliderSizeDetails>(json)),
    ];

    /// <summary>The tuning set from afar, nothing when a part of it is missing or can't be used.</summary>
    private static BattingShotOutputHolder? RemoteBattingTuning()
    {
        // Filled privately and returned only when complete. If sixteen of the seventeen parts are
        // read and the last fails, the sixteen are dropped with this holder, and no caller sees a
        // mixture.
        var tuning = new BattingShotOutputHolder();
        foreach (var (key, set) in BattingTuningParts)
        {
            // A missing value ends the attempt without an error in the log, unlike a value that is
            // there but can't be read.
            if (RemoteConfigHandler.GetValue(key) is not { } value)
                return null;
            try
            {
                set(tuning, value);
            }
            catch (Exception problem) when (problem is JsonException or FormatException)
            {
                Log.Error($"The batting tuning set from afar can't be used, {key}: {problem.Message}");
                return null;
            }
        }
        // Each part may parse and the tuning still be unusable, so the check runs on the whole
        // once all parts are in. A null from Fault means that it passed.
        if (BattingTuningCheck.Fault(tuning) is not { } fault)
            return tuning;
        Log.Error($"The batting tuning set from afar can't be used: {fault}");
        return null;
    }

    /// <summary>
    /// Expects the rows under "Items". A null result becomes a FormatException, which
    /// RemoteBattingTuning catches together with JsonException.
    /// </summary>
    private static List<T> Rows<T>(string json) =>
        [.. JsonHelper.FromJson<T>(json) ?? throw new FormatException("it has no \"Items\"")];

    private static T Record<T>(string json) =>
        JsonHelper.RecordFromJson<T>(json) ?? throw new FormatException("it holds nothing");
}
