/*
 * Holds the tables of the legendary mode and hands out matches, sets of matches and events by
 * their position in the list, not by an id.
 */
using Game.Match;

namespace Game.Data;

/// <summary>The timeline of legendary matches.</summary>
public sealed partial class StaticGameData
{
    public List<LegendaryModeMatchData> mList_LegendaryMatchData = [];
    public List<LegendaryModeEventData> mList_LegendaryEventData = [];
    public List<LegendaryModeSetOfMatchData> mList_LegendarySetOfMatchesData = [];

    /// <summary>The highest threshold first.</summary>
    public List<LegendaryModeWinReputationData> mList_LegendaryModeWinReputationData = [];
    public List<LegendaryModeLoseReputationData> mList_LegendaryModeLoseReputationData = [];

    /// <summary>
    /// Valid positions run from 0 to GetLegendaryMatchCount() - 1; any other throws, as does every
    /// position while the list is empty.
    /// </summary>
    public LegendaryModeMatchData GetLegendaryMatchInfo(int index) => mList_LegendaryMatchData[index];

    public int GetLegendaryMatchCount() => mList_LegendaryMatchData.Count;

    public LegendaryModeSetOfMatchData GetLegendarySetOfMatchesInfo(int index) => mList_LegendarySetOfMatchesData[index];

    public int GetLegendarySetOfMatchesCount() => mList_LegendarySetOfMatchesData.Count;

    /// <summary>
    /// An index outside the list throws here too; the bound is mList_LegendaryEventData.Count.
    /// </summary>
    public LegendaryModeEventData GetLegendaryEventInfo(int index) => mList_LegendaryEventData[index];
}
