using Game.Fielding;
using Game.Match;

namespace Game.Data;

public sealed partial class StaticGameData
{
    public GlobalData mGlobalDataInstance = new();

    /// <summary>Fields of the player's own, and the levels that unlock them: for normal overs and for the power play.</summary>
    public List<CustomPresetData> mList_FieldPresetDataRegular = Presets([1, 1, 1, 1, 1]);
    public List<CustomPresetData> mList_FieldPresetDataPowerPlay = Presets([1, 1, 1, 1, 1]);

    public GlobalData pGlobalDataInstance => mGlobalDataInstance;

    public int _FieldPresetCount => mList_FieldPresetDataRegular.Count;

    /// <summary>The map on which the player sets his fields.</summary>
    public FieldingPresetDataHolder _FieldingPresetDataHolder => field ??= FieldingPresetDataHolder.Read();

    /// <summary>The level that unlocks a field of the player's own.</summary>
    public int IsFieldPresetUnLockAt(int index, bool powerPlay) =>
        (powerPlay ? mList_FieldPresetDataPowerPlay : mList_FieldPresetDataRegular)[index].presetUnLockAtLvl;

    /// <summary>In quick matches every field is open to everybody.</summary>
    public bool IsFieldPresetUnLock(int index, bool powerPlay) =>
        ProfileManager.Instance.GetUserLevel() >= IsFieldPresetUnLockAt(index, powerPlay) || ProfileManager.Instance.mCurrGameMode.IsQuickMatch();

    private static List<CustomPresetData> Presets(int[] unlockLevels) =>
        [.. unlockLevels.Select((level, id) => new CustomPresetData { presetId = id, presetUnLockAtLvl = level })];

    private void KeepGlobalData(GlobalData row)
    {
        mGlobalDataInstance = row;
        mList_FieldPresetDataRegular = Presets(row._CustomFieldingRegUnlockLvls);
        mList_FieldPresetDataPowerPlay = Presets(row._CustomFieldingPPUnlockLvls);
    }
}
