using System.Text.Json;
using static Game.Engine.BattingShotOutputHolder;

namespace Game.Engine;

/// <summary>Which shot a batsman plays for every foot, kind of stroke and direction. The star has presets of his own.</summary>
public sealed class BattingPresets
{
    public const int kTotalBattingPresets = 5;

    /// <summary>So many of them are open to everybody.</summary>
    public const int kNonPremiumPresets = 2;

    public const int StarsPreset = 1;

    private const string kPresetDataPref = "BAT_PRESET_DATA";

    private static readonly PerWorld<int> Stores = new();

    public int currentPreset;

    /// <summary>Places in the two lists of presets.</summary>
    public int otherBatsManCurrPresetIndex;
    public int ravloCurrPresetIndex;

    public List<ShotsData> lstShotsInfo = [];
    public List<int> otherBatsmanPresets = [0];
    public List<int> ravloPresets = [StarsPreset];

    private bool IsSound =>
        lstShotsInfo.Count == kTotalBattingPresets && currentPreset is >= 0 and < kTotalBattingPresets
        && lstShotsInfo.All(static preset => BattingTuningCheck.IsComplete(preset.frontFootShotsData) && BattingTuningCheck.IsComplete(preset.backFootShotsData))
        && otherBatsmanPresets.Concat(ravloPresets).All(static preset => preset is >= 0 and < kTotalBattingPresets)
        && otherBatsManCurrPresetIndex >= 0 && otherBatsManCurrPresetIndex < otherBatsmanPresets.Count
        && ravloCurrPresetIndex >= 0 && ravloCurrPresetIndex < ravloPresets.Count;

    /// <summary>Counts how often they were stored, so that a match knows when to read them again.</summary>
    public static int Revision => Stores.Value;

    public static bool IsPremiumUser() => ProfileManager.Instance.IsUserSubscribedForFeature(ESubscriptionRewards.BATTING_PRESETS_PREMIUM_FEATURE);

    /// <summary>He is a member, or was one when the server was last there.</summary>
    public bool HasPremium => IsPremiumUser() || (ProfileManager.Instance.IsGameOffline && otherBatsmanPresets.Contains(kNonPremiumPresets));

    /// <summary>
    /// Reads what the player has chosen; the first time, and when that can't be read, it is what the game offers.
    /// What is premium comes and goes with his subscription. Without the server nobody knows whether that has ended, so all stays.
    /// </summary>
    public static BattingPresets Load()
    {
        var presets = Read(PlayerPrefsPlus.GetString(kPresetDataPref))
            ?? new BattingPresets { lstShotsInfo = [.. Enumerable.Range(0, kTotalBattingPresets).Select(GetDefaultShotData)] };
        if (IsPremiumUser())
            presets.AddPremiumPresets();
        else if (!ProfileManager.Instance.IsGameOffline)
            presets.RemoveWhatIsPremium();
        presets.Save();
        return presets;
    }

    public static ShotsData GetDefaultShotData(int preset)
    {
        var tuning = StaticGameData.Instance.GetBattingShotOutputHolderObj();
        return new ShotsData
        {
            frontFootShotsData = preset == StarsPreset ? tuning._JoystickShotsAboveGoodLengthRavlo : tuning._JoystickShotsAboveGoodLength,
            backFootShotsData = preset == StarsPreset ? tuning._JoystickShotsBelowGoodLengthRavlo : tuning._JoystickShotsBelowGoodLength,
        }.Copy();
    }

    public void Save()
    {
        var json = JsonHelper.RecordToJson(this);
        if (json == PlayerPrefsPlus.GetString(kPresetDataPref))
            return;
        PlayerPrefsPlus.SetString(kPresetDataPref, json);
        Stores.Value++;
    }

    public ShotsData GetShotData(int preset) => lstShotsInfo[preset];

    public void SetShotData(int preset, ShotsData shots) => lstShotsInfo[preset] = shots;

    public void AddPremiumPresets()
    {
        var premium = Enumerable.Range(kNonPremiumPresets, kTotalBattingPresets - kNonPremiumPresets);
        (ravloPresets, otherBatsmanPresets) = ([.. ravloPresets.Union(premium)], [.. otherBatsmanPresets.Union(premium)]);
    }

    private void RemoveWhatIsPremium()
    {
        (ravloPresets, otherBatsmanPresets, ravloCurrPresetIndex, otherBatsManCurrPresetIndex) = ([StarsPreset], [0], 0, 0);
        if (currentPreset >= kNonPremiumPresets)
            currentPreset = 0;
        foreach (var (preset, shots) in lstShotsInfo.Index())
        {
            var usual = GetDefaultShotData(preset);
            foreach (var slot in ShotSlot.All)
                if (shots[slot] != usual[slot] && slot.Find(shots[slot]) is { IsPremium: true })
                    shots[slot] = usual[slot];
        }
    }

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

    /// <summary>One preset: for each foot and kind of stroke the rows of the shot table, by direction.</summary>
    public sealed class ShotsData
    {
        public List<ForTestingJoystickShots> frontFootShotsData = [];
        public List<ForTestingJoystickShots> backFootShotsData = [];

        public int this[ShotSlot slot]
        {
            get => RowsOf(slot)[slot.Region];
            set => RowsOf(slot)[slot.Region] = value;
        }

        public ShotsData Copy() => new() { frontFootShotsData = Copy(frontFootShotsData), backFootShotsData = Copy(backFootShotsData) };

        private static List<ForTestingJoystickShots> Copy(List<ForTestingJoystickShots> map) =>
            [.. map.Select(action => new ForTestingJoystickShots { _Action = action._Action, _ShotIndexes = [.. action._ShotIndexes] })];

        private IList<int> RowsOf(ShotSlot slot) => (slot.Foot == FootType.BACK ? backFootShotsData : frontFootShotsData)[(int)slot.Action]._ShotIndexes;
    }
}
