/*
 * Holds plain whole numbers and no logic, one set for all bowlers together. Where a number differs
 * by class, it has a field each for legend, rare, uncommon, common and batsman, so a new class
 * needs a field in every such group. Nothing has a default of its own: a number that isn't filled
 * in stays 0.
 */
namespace Game.Engine;

/// <summary>The bowling numbers that hold for every bowler.</summary>
public sealed class BowlingAIGlobleData
{
    public int _ScoreNoBall;
    public int _ScoreWideBall;
    public int _ScoreMissCatch;

    public int _SameRegionCountLimitForLegend;
    public int _SameRegionCountLimitForRare;
    public int _SameRegionCountLimitForUncommon;
    public int _SameRegionCountLimitForCommon;
    public int _SameRegionCountLimitForBatsman;
    /// <summary>
    /// These two aren't split by class as the limits above are. Being whole numbers, they can't
    /// hold a factor such as 1.5.
    /// </summary>
    public int _ScoreMultiplyerUnderMaxLimit;
    public int _ScoreMultiplyerAfterMaxLimit;

    public int _PitchMarkerSizeForLegend;
    public int _PitchMarkerSizeForRare;
    public int _PitchMarkerSizeForUncommon;
    public int _PitchMarkerSizeForCommon;
    public int _PitchMarkerSizeForBatsman;

    /// <summary>
    /// Each class has a pair, the two ends of its range; a pair that isn't filled in is 0 to 0.
    /// </summary>
    public int _Batting_Autoplay_BowlerScore_LegendBowler_Min;
    public int _Batting_Autoplay_BowlerScore_LegendBowler_Max;
    public int _Batting_Autoplay_BowlerScore_RareBowler_Min;
    public int _Batting_Autoplay_BowlerScore_RareBowler_Max;
    public int _Batting_Autoplay_BowlerScore_UncommonBowler_Min;
    public int _Batting_Autoplay_BowlerScore_UncommonBowler_Max;
    public int _Batting_Autoplay_BowlerScore_CommonBowler_Min;
    public int _Batting_Autoplay_BowlerScore_CommonBowler_Max;
    public int _Batting_Autoplay_BowlerScore_BatsmanBowler_Min;
    public int _Batting_Autoplay_BowlerScore_BatsmanBowler_Max;

    /// <summary>
    /// The same five pairs again for autoplay while bowling, held apart so that a change here
    /// leaves the batting ranges as they are.
    /// </summary>
    public int _Bowling_Autoplay_BowlerScore_LegendBowler_Min;
    public int _Bowling_Autoplay_BowlerScore_LegendBowler_Max;
    public int _Bowling_Autoplay_BowlerScore_RareBowler_Min;
    public int _Bowling_Autoplay_BowlerScore_RareBowler_Max;
    public int _Bowling_Autoplay_BowlerScore_UncommonBowler_Min;
    public int _Bowling_Autoplay_BowlerScore_UncommonBowler_Max;
    public int _Bowling_Autoplay_BowlerScore_CommonBowler_Min;
    public int _Bowling_Autoplay_BowlerScore_CommonBowler_Max;
    public int _Bowling_Autoplay_BowlerScore_BatsmanBowler_Min;
    public int _Bowling_Autoplay_BowlerScore_BatsmanBowler_Max;
}
