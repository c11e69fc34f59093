/*
 * Keeps the fielding set-ups as JSON in PlayerPrefs with a copy in memory: the first read fills
 * the copy, and a save replaces both.
 */
using Game.Fielding;

namespace Game.Data;

/// <summary>The fields that the player has set up himself, and the one in use.</summary>
public sealed partial class ProfileManager
{
    private const string ManualFieldsKey = "MANUAL_FIELDING_DATA_V3";

    private ManualFieldingDataHolder? mManualFieldingDataHolder;
    /// <summary>
    /// Held in memory alone, so a new manager starts at 0.
    /// </summary>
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
        var map = StaticGameData.Instance._FieldingPresetDataHolder;
        var fields = new ManualFieldingDataHolder();
        // The defaults go in first and the saved fields are taken over on top, so a player with
        // nothing saved still gets a usable holder.
        fields.InitWithDefaultValue(map);
        if (PlayerPrefsPlus.GetJson<ManualFieldingDataHolder>(ManualFieldsKey) is { } saved)
            fields.TakeOver(saved, map);
        return fields;
    }
}
