/*
 * Reads the player's field settings from the preferences on first request and then serves them
 * from memory; a save replaces both. The index in use is held in memory only, so it starts at 0
 * with each new manager.
 */
using Game.Data.Stores;
using Game.Fielding;
using Game.Match;

namespace Game.Data;

/// <summary>The fields that the player has set up himself, and the one in use.</summary>
public sealed partial class ProfileManager
{
    private const string ManualFieldsKey = "MANUAL_FIELDING_DATA_V3";

    private ManualFieldingDataHolder? mManualFieldingDataHolder;
    private int mCurrentManualFieldingIndex;

    public ManualFieldingDataHolder GetManualFieldingData() => mManualFieldingDataHolder ??= ReadManualFields();

    public void SaveManualFieldingData(ManualFieldingDataHolder settings)
    {
        PlayerPrefsPlus.SetString(ManualFieldsKey, JsonHelper.RecordToJson(settings));
        mManualFieldingDataHolder = settings;
    }

    public void SetCurrentManualFieldingIndex(int index) => mCurrentManualFieldingIndex = index;

    public int GetCurrentManualFieldingIndex() => mCurrentManualFieldingIndex;

    private static ManualFieldingDataHolder ReadManualFields()
    {
        // A saved record without any button entries counts as none, so the presets take its place.
        if (PlayerPrefsPlus.GetJson<ManualFieldingDataHolder>(ManualFieldsKey) is { _ManualFieldingDataForBtn.Length: > 0 } saved)
            return saved;
        // These defaults stay in memory; only SaveManualFieldingData writes them.
        var fresh = new ManualFieldingDataHolder();
        fresh.InitWithDefaultValue(GamePlayData.Instance._GamePlayParams._FieldPresets);
        return fresh;
    }
}
