using System.Text.Json;
using Framework;
using Game.Data.Stores;
using static Game.Engine.BattingShotOutputHolder;

namespace Game.Engine;

/// <summary>Which shot a batsman plays for every foot, kind of stroke and direction. The star has presets of his own.</summary>
public sealed class BattingPresets
{
    public const int kTotalBattingPresets = 5;

    /// <summary>So many of them are open to everybody.</summary>
    public const int kNonPremiumPresets = 2;

    private const string kPresetDataPref = "BAT_PRESET_DATA";
    private const int StarsPreset = 1;

    public int currentPreset;

    /// <summary>Places in the two lists of presets.</summary>
    public int otherBatsManCurrPresetIndex;
    public int ravloCurrPresetIndex;

    public List<ShotsData> lstShotsInfo = [];
    public List<int> otherBatsmanPresets = [0];
    public List<int> ravloPresets = [StarsPreset];

    private bool IsSound =>
        lstShotsInfo.Count == kTotalBattingPresets
        && lstShotsInfo.All(static preset => BattingTuningCheck.IsComplete(preset.frontFootShotsData) && BattingTuningCheck.IsComplete(preset.backFootShotsData))
        && otherBatsmanPresets.Concat(ravloPresets).All(static preset => preset is >= 0 and < kTotalBattingPresets)
        && otherBatsManCurrPresetIndex >= 0 && otherBatsManCurrPresetIndex < otherBatsmanPresets.Count
        && ravloCurrPresetIndex >= 0 && ravloCurrPresetIndex < ravloPresets.Count;

    /// <summary>Reads what the player has chosen; the first time, and when that can't be read, it is what the game offers.</summary>
    public static BattingPresets Load()
    {
        if (Read(PlayerPrefsPlus.GetString(kPresetDataPref)) is { } stored)
            return stored;
        var presets = new BattingPresets { lstShotsInfo = [.. Enumerable.Range(0, kTotalBattingPresets).Select(GetDefaultShotData)] };
        presets.Save();
        return presets;
    }

    public void Save() => PlayerPrefsPlus.SetString(kPresetDataPref, JsonHelper.RecordToJson(this));

    public ShotsData GetShotData(int preset) => lstShotsInfo[preset];

    private static BattingPresets? Read(string json)
    {
        if (json.Length == 0)
            return null;
        try
        {
            var stored = JsonHelper.RecordFromJson<BattingPresets>(json);
            return stored is { IsSound: true } ? stored : throw new JsonException("a shot is missing or doesn't exist");
        }
        catch (JsonException problem)
        {
            Log.Warning($"The stored batting presets can't be played, so the game's own hold: {problem.Message}");
            return null;
        }
    }

    private static ShotsData GetDefaultShotData(int preset)
    {
        var tuning = StaticGameData.Instance.GetBattingShotOutputHolderObj();
        return new ShotsData
        {
            frontFootShotsData = Copy(preset == StarsPreset ? tuning._JoystickShotsAboveGoodLengthRavlo : tuning._JoystickShotsAboveGoodLength),
            backFootShotsData = Copy(preset == StarsPreset ? tuning._JoystickShotsBelowGoodLengthRavlo : tuning._JoystickShotsBelowGoodLength),
        };
    }

    private static List<ForTestingJoystickShots> Copy(List<ForTestingJoystickShots> map) =>
        [.. map.Select(action => new ForTestingJoystickShots { _Action = action._Action, _ShotIndexes = [.. action._ShotIndexes] })];

    /// <summary>One preset: for each foot and kind of stroke the rows of the shot table, by direction.</summary>
    public sealed class ShotsData
    {
        public List<ForTestingJoystickShots> frontFootShotsData = [];
        public List<ForTestingJoystickShots> backFootShotsData = [];
    }
}
