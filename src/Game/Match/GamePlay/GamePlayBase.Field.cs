using static Game.Data.Cricketer.BOWLING_TYPE;
using static Game.Fielding.FieldPresetData;
using static Game.Match.GamePlayEventBroadcasting;

namespace Game.Match;

/// <summary>The field that a bowler gets.</summary>
public abstract partial class GamePlayBase
{
    // Overs begun, by the length of the match, at which the field of a power play is set.
    private static readonly Dictionary<int, int[]> PowerPlayOvers = new() { [5] = [3, 5], [3] = [3] };

    private bool mIsFirstBall = true;

    /// <summary>For whom the computer has set its field.</summary>
    private Cricketer? fieldIsFor;

    /// <summary>Sets the field for the bowler and the striker's hand; while the player bowls he sets it himself.</summary>
    public virtual BowlerType SetFieldingPresets(Cricketer nextBowler, Cricketer strikerBatsman)
    {
        var isPowerPlay = PowerPlayOvers.TryGetValue(mTotalOvers, out var overs) && overs.Contains(mScoreCard.GetCurrentOverCount());
        return SetField(GamePlayData.Instance._GamePlayParams._FieldPresets, isPowerPlay, nextBowler, strikerBatsman);
    }

    /// <summary>Tells the engine and the listeners at the start of each over, and at the first ball after the ground was loaded.</summary>
    protected void AnnouncePowerPlay(bool isPowerPlay)
    {
        if (mScoreCard.mScore.mOverDataList is not [.., { IsComplete: false, _ListBall.Count: > 0 }] || mIsFirstBall)
        {
            Engine.powerPlayOn = isPowerPlay;
            mGameManagerRef.mGamePlayEventBroadCasting.BroadCastEvent(isPowerPlay ? Event.POWER_PLAY_ON : Event.POWER_PLAY_OFF);
        }
        mIsFirstBall = false;
    }

    protected BowlerType SetField(Fielding.FieldPresetData fields, bool isPowerPlay, Cricketer bowler, Cricketer striker)
    {
        var type = isPowerPlay ? BowlerType.POWERPLAY : FieldFor(bowler._BowlingType);
        if (pCurrMatchData._currentGamePlayMode != GamePlayMode.BOWLING)
        {
            // On a free hit the field may only change for another man.
            if (!mScoreCard.mScore.IsFreeHitDue || fieldIsFor != striker)
                fields.LoadPosition(type, striker._BattingHand == Cricketer.HAND.LEFT ? Hand.LEFT : Hand.RIGHT);
            fieldIsFor = striker;
            Engine.CEI_SetField();
        }
        return type;
    }

    private static BowlerType FieldFor(Cricketer.BOWLING_TYPE bowler) => bowler switch
    {
        FAST_MEDIUM or MEDIUM_FAST or MEDIUM => BowlerType.MEDIUM,
        LEG_SPIN or LEG_SPIN_WENDROW => BowlerType.LEFGSPIN,
        OFF_SPIN or OFF_SPIN_SCARPO => BowlerType.OFFSPIN,
        _ => BowlerType.FAST,
    };
}
