/*
 * Builds the batting tuning from values that RemoteConfigHandler supplies.
 * LoadBattingShotOutputHolderData stores the result in mBattingShotOutputHolderRemote, and
 * GetBattingShotOutputHolderObj falls back to BattingTuning.BuiltIn while that field is null. The
 * parts are filled by reflection from the pairs in BattingTuningParts, then checked as a whole by
 * BattingTuningCheck before any of them comes into force.
 */
using Game.Engine;
using Game.Services;

namespace Game.Data;

/// <summary>The batting tuning can be set from afar, one value for each of its parts: all of them, or none counts.</summary>
public sealed partial class StaticGameData
{
    /// <summary>
    /// Each key is looked up exactly as written, so the endings matter. Part must name a public
    /// instance field, the only kind GetField(part) finds here. A new pair makes its key
    /// compulsory: with 16 of the 17 values present, the result is null.
    /// </summary>
    internal static readonly (string Key, string Part)[] BattingTuningParts =
    [
        ("KEY_BATTING_FORCE_DATA_X", nameof(BattingShotOutputHolder._ListBattingForceDataHolder)),
        ("KEY_JOYSTICK_ABOVE_GOOD_DATA_X", nameof(BattingShotOutputHolder._JoystickShotsAboveGoodLength)),
        ("KEY_JOYSTICK_BELOW_GOOD_DATA_X", nameof(BattingShotOutputHolder._JoystickShotsBelowGoodLength)),
        ("KEY_JOYSTICK_ABOVE_GOOD_DATA_RAVLO", nameof(BattingShotOutputHolder._JoystickShotsAboveGoodLengthRavlo)),
        ("KEY_JOYSTICK_BELOW_GOOD_DATA_RAVLO", nameof(BattingShotOutputHolder._JoystickShotsBelowGoodLengthRavlo)),
        ("KEY_AI_BATTING_TIMING_DATA_X", nameof(BattingShotOutputHolder._ListAIBattingForceDataHolder)),
        ("KEY_AI_FIRST_INNING_DATA_X", nameof(BattingShotOutputHolder._AIBatFirstInningTargetScore)),
        ("KEY_AI_SECOND_INNING_DATA_X", nameof(BattingShotOutputHolder._AIBatSecondInningTargetScore)),
        ("KEY_AI_BOWLING_ZONE_DATA_X", nameof(BattingShotOutputHolder._AIBowlingZoneData)),
        ("KEY_LEGEND_TIMING_METER_DATA_X", nameof(BattingShotOutputHolder._LegendTimingMeterDB)),
        ("KEY_AI_WICKET_DISTRIBUTION_DATA_X", nameof(BattingShotOutputHolder._AIWicketLostDistribution)),
        ("KEY_TIMING_METER_PATCH_EASY_X", nameof(BattingShotOutputHolder._TimingMeterPatchEasy)),
        ("KEY_TIMING_METER_PATCH_MEDIUM_X", nameof(BattingShotOutputHolder._TimingMeterPatchMedium)),
        ("KEY_TIMING_METER_PATCH_HARD_X", nameof(BattingShotOutputHolder._TimingMeterPatchHard)),
        ("KEY_CATCH_RELATED_PATCH_DETAILS_X", nameof(BattingShotOutputHolder._CatchRelatedPatchDetails)),
        ("KEY_AI_WICKET_RELATED_PATCH", nameof(BattingShotOutputHolder._AIWicketRelatedPatch)),
        ("KEY_BAT_COLLIDER_DETAILS", nameof(BattingShotOutputHolder._BatColliderSizeDetails)),
    ];

    /// <summary>
    /// Assigns null as well, so a failed load also clears a tuning that an earlier call had stored.
    /// </summary>
    internal void LoadBattingShotOutputHolderData() => mBattingShotOutputHolderRemote = RemoteBattingTuning();

    /// <summary>The tuning set from afar, nothing when a part of it is missing or can't be played.</summary>
    private static BattingShotOutputHolder? RemoteBattingTuning()
    {
        if (!Array.TrueForAll(BattingTuningParts, static part => RemoteConfigHandler.GetValue(part.Key) != null))
            return null;
        try
        {
            // Filled apart from the tuning in force, so a failure at a later part leaves nothing
            // half set.
            var tuning = new BattingShotOutputHolder();
            foreach (var (key, part) in BattingTuningParts)
            {
                var field = typeof(BattingShotOutputHolder).GetField(part)!;
                // The type of the field decides how its JSON is read.
                field.SetValue(tuning, JsonHelper.FromJson(RemoteConfigHandler.GetValue(key)!, field.FieldType));
            }
            // A fault is thrown so that it takes the same path as bad JSON: logged below, then
            // null.
            return BattingTuningCheck.Fault(tuning) is { } fault ? throw new FormatException(fault) : tuning;
        }
        catch (Exception problem)
        {
            // Whatever it is, the game starts with its own tuning.
            Log.Error($"The batting tuning set from afar can't be used: {problem.Message}");
            return null;
        }
    }
}
