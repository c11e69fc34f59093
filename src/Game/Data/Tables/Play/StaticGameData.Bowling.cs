/*
 * Scores deliveries from the bowling tables. GetBowlerFinalScore adds up what the delivery's row
 * gives for its quality, what the previous ball adds and what repeating adds, the last two from
 * the settings in mBowlingAIGlobleData. GetFinalBowerScoreForSimulation skips the deliveries and
 * only looks up a range by rarity. Both read the tables on each call, so replaced data counts from
 * the next call on.
 */
using Game.Engine;
using static Game.Data.Cricketer.Rarity;

namespace Game.Data;

/// <summary>What a delivery is worth, for the computer's batsmen and for matches that are only simulated.</summary>
public sealed partial class StaticGameData
{
    public BowlingAIGlobleData mBowlingAIGlobleData = new();
    public List<BowlerScoreForAIData> mList_BowlerScoreForAIData = [];

    /// <summary>The score of a delivery, by how well it was bowled and how often in a row.</summary>
    public int GetBowlerFinalScore(Cricketer.Rarity rarity, int deliveryId, eBowlingSelectionType place, eBowlingSelectionType movement, eBowlingSelectionType speed, bool lastWasNoBall, bool lastWasWide, bool lastWasDropped, int repeats)
    {
        var score = 0;
        // The loop doesn't stop at the first match: two rows with the same id add up, and each
        // brings the last-ball and repeat parts again. An id without a row scores 0.
        foreach (var row in mList_BowlerScoreForAIData)
            if (row._DeliveryId == deliveryId)
                score += ScoreOf(row, place, movement, speed) + ScoreOfLastBall(lastWasNoBall, lastWasWide, lastWasDropped) + ScoreOfRepeats(rarity, repeats);
        return score;
    }

    /// <summary>The lowest and highest score of a bowler when a match is simulated.</summary>
    public (int Min, int Max) GetFinalBowerScoreForSimulation(Cricketer.Rarity rarity)
    {
        var all = mBowlingAIGlobleData;
        return rarity switch
        {
            COMMON => (all._Bowling_Autoplay_BowlerScore_CommonBowler_Min, all._Bowling_Autoplay_BowlerScore_CommonBowler_Max),
            UNCOMMON => (all._Bowling_Autoplay_BowlerScore_UncommonBowler_Min, all._Bowling_Autoplay_BowlerScore_UncommonBowler_Max),
            RARE => (all._Bowling_Autoplay_BowlerScore_RareBowler_Min, all._Bowling_Autoplay_BowlerScore_RareBowler_Max),
            LEGENDARY => (all._Bowling_Autoplay_BowlerScore_LegendBowler_Min, all._Bowling_Autoplay_BowlerScore_LegendBowler_Max),
            BATSMAN => (all._Bowling_Autoplay_BowlerScore_BatsmanBowler_Min, all._Bowling_Autoplay_BowlerScore_BatsmanBowler_Max),
            _ => (0, 0),
        };
    }

    /// <summary>
    /// A poor place earns 0 because the row is given no value for it, whereas poor movement and
    /// speed have their own columns.
    /// </summary>
    private static int ScoreOf(BowlerScoreForAIData row, eBowlingSelectionType place, eBowlingSelectionType movement, eBowlingSelectionType speed) =>
        row._BaseBowlerScore
        + ByQuality(place, row._ScoreLineLengthPerfect, row._ScoreLineLengthGood, 0)
        + ByQuality(movement, row._ScoreSwingCutSpinePerfect, row._ScoreSwingCutSpineGood, row._ScoreSwingCutSpinePoor)
        + ByQuality(speed, row._ScoreSpeedPerfect, row._ScoreSpeedGood, row._ScoreSpeedPoor);

    private static int ByQuality(eBowlingSelectionType quality, int perfect, int good, int poor) => quality switch
    {
        eBowlingSelectionType.Perfect => perfect,
        eBowlingSelectionType.Good => good,
        eBowlingSelectionType.Poor => poor,
        _ => 0,
    };

    /// <summary>
    /// The parts are independent: a wide that was also a dropped catch adds both scores.
    /// </summary>
    private int ScoreOfLastBall(bool noBall, bool wide, bool dropped) =>
        (noBall ? mBowlingAIGlobleData._ScoreNoBall : 0)
        + (wide ? mBowlingAIGlobleData._ScoreWideBall : 0)
        + (dropped ? mBowlingAIGlobleData._ScoreMissCatch : 0);

    private int ScoreOfRepeats(Cricketer.Rarity rarity, int repeats)
    {
        var all = mBowlingAIGlobleData;
        // Null marks a rarity without a limit of its own, for which repeats add nothing.
        int? limit = rarity switch
        {
            COMMON => all._SameRegionCountLimitForCommon,
            UNCOMMON => all._SameRegionCountLimitForUncommon,
            RARE => all._SameRegionCountLimitForRare,
            LEGENDARY => all._SameRegionCountLimitForLegend,
            BATSMAN => all._SameRegionCountLimitForBatsman,
            _ => null,
        };
        // The limit itself still counts as under it, and the chosen factor applies to all repeats,
        // not just those beyond the limit. With a limit of 3 and factors of 2 and 5, 3 repeats
        // give 6 but 4 give 20.
        return limit == null ? 0 : repeats * (repeats <= limit ? all._ScoreMultiplyerUnderMaxLimit : all._ScoreMultiplyerAfterMaxLimit);
    }
}
