/*
 * Keeps the legendary events and the reputation rows for wins and losses, which callers walk by
 * index and count.
 */
using Game.Career;

namespace Game.Data;

/// <summary>The timeline of legendary matches.</summary>
public sealed partial class StaticGameData
{
    public List<LegendaryModeEventData> mList_LegendaryEventData = [];

    /// <summary>The highest threshold first.</summary>
    public List<LegendaryModeWinReputationData> mList_LegendaryModeWinReputationData = [];
    /// <summary>
    /// Sorted by mRunsRemaining, from high to low, when the table is stored.
    /// </summary>
    public List<LegendaryModeLoseReputationData> mList_LegendaryModeLoseReputationData = [];

    /// <summary>
    /// The list is empty until the legendary group has been fetched, and any index then throws.
    /// </summary>
    public LegendaryModeEventData GetLegendaryEventInfo(int index) => mList_LegendaryEventData[index];

    public LegendaryModeWinReputationData GetLegendaryModeWinReputationInfo(int index) => mList_LegendaryModeWinReputationData[index];

    public int GetLegendaryModeWinReputationInfoCount() => mList_LegendaryModeWinReputationData.Count;

    public LegendaryModeLoseReputationData GetLegendaryModeLoseReputationInfo(int index) => mList_LegendaryModeLoseReputationData[index];

    public int GetLegendaryModeLoseReputationInfoCount() => mList_LegendaryModeLoseReputationData.Count;
}
