using Framework;
using Game.Match;

namespace Game.Engine;

// The player's presets: the star batsman has his list, all others share one.
public sealed partial class BallPathController
{
    private BattingPresets? battingPresets;

    private BattingPresets Presets => battingPresets ??= BattingPresets.Load();

    /// <summary>In the nets even the star bats like the others.</summary>
    private bool UsesStarsPresets => mGameMode == GameMode.LEGEND || (mGameMode != GameMode.PRACTICE && IsStarOnStrike);

    private List<int> PresetList => UsesStarsPresets ? Presets.ravloPresets : Presets.otherBatsmanPresets;

    public int GetCurrentPresetIndex() => UsesStarsPresets ? Presets.ravloCurrPresetIndex : Presets.otherBatsManCurrPresetIndex;

    public int GetCurrentPreset() => PresetList[GetCurrentPresetIndex()];

    public int GetPresetsCount() => PresetList.Count;

    /// <summary>Steps through the list and tells the new place in it; past either end nothing changes.</summary>
    public void SetPreset(int value, Action<int> callback)
    {
        var index = GetCurrentPresetIndex() + value;
        if (index < 0 || index >= GetPresetsCount())
        {
            Log.Warning($":: BallPathController :: SetPreset :: Invalid Preset index : {index}");
            return;
        }
        if (UsesStarsPresets)
            Presets.ravloCurrPresetIndex = index;
        else
            Presets.otherBatsManCurrPresetIndex = index;
        Presets.Save();
        callback(index);
    }

    /// <summary>Reads the presets again: they may have been edited since.</summary>
    public void FetchUpdatedPresetData() => battingPresets = BattingPresets.Load();

    public void SetShotData() => FetchUpdatedPresetData();

    /// <summary>The preset's shots; none where a match has no presets.</summary>
    public BattingPresets.ShotsData? GetShotData() =>
        mGameMode is GameMode.NONE or GameMode.OFFLINE or GameMode.FTUE_LEGEND ? null : Presets.GetShotData(GetCurrentPreset());
}
