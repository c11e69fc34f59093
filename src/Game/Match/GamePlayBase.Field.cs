using static Game.Data.Cricketer.BOWLING_TYPE;
using static Game.Fielding.FieldPresetData;

namespace Game.Match;

/// <summary>The field that a bowler gets.</summary>
public abstract partial class GamePlayBase
{
    // Overs begun, by the length of the match, at which the field of a power play is set.
    private static readonly Dictionary<int, int[]> PowerPlayOvers = new() { [5] = [3, 5], [3] = [3] };

    /// <summary>Sets the field for the bowler and the striker's hand; while the player bowls he sets it himself.</summary>
    public virtual BowlerType SetFieldingPresets(Cricketer nextBowler, Cricketer strikerBatsman)
    {
        var isPowerPlay = PowerPlayOvers.TryGetValue(mTotalOvers, out var overs) && overs.Contains(mScoreCard.GetCurrentOverCount());
        var type = isPowerPlay ? BowlerType.POWERPLAY : FieldFor(nextBowler._BowlingType);
        if (pCurrMatchData._currentGamePlayMode != GamePlayMode.BOWLING)
        {
            var hand = strikerBatsman._BattingHand == Cricketer.HAND.LEFT ? Hand.LEFT : Hand.RIGHT;
            GamePlayData.Instance._GamePlayParams._FieldPresets.LoadPosition(type, hand);
            Engine.CEI_SetField();
        }
        return type;
    }

    protected static BowlerType FieldFor(Cricketer.BOWLING_TYPE bowler) => bowler switch
    {
        FAST_MEDIUM or MEDIUM_FAST or MEDIUM => BowlerType.MEDIUM,
        LEG_SPIN or LEG_SPIN_WENDROW => BowlerType.LEFGSPIN,
        OFF_SPIN or OFF_SPIN_SCARPO => BowlerType.OFFSPIN,
        _ => BowlerType.FAST,
    };
}
