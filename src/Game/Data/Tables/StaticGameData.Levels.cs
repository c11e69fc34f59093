namespace Game.Data;

public sealed partial class StaticGameData
{
    public List<LevelUpData> mList_LevelUpData = [];

    /// <summary>The tips of the loading screens, by rising player level.</summary>
    public List<TipData> mList_TipData = [];

    /// <summary>Row 0 is level 1.</summary>
    public LevelUpData GetLevelUpInfo(int index) => mList_LevelUpData[index];

    public int GetLevelUpInfoCount() => mList_LevelUpData.Count;

    public TipData GetTipInfo(int index) => mList_TipData[index];

    public int GetTipInfoCount() => mList_TipData.Count;
}
