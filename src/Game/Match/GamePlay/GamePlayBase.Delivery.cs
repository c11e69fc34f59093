using Game.Engine;
using Game.Presentation.Cameras;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Match;

/// <summary>Everything that has to be told before a ball can be bowled: who bats, who bowls, and how.</summary>
public abstract partial class GamePlayBase
{
    protected CoreEngineInterfaceScript Engine => mGameManagerRef.mCoreEngineRef;

    /// <summary>Bowls the ball, if the match waits for it.</summary>
    public void StartBowling()
    {
        if (pCurrGamePlayState != GamePlayState.STATE_WAIT_FOR_USER_INPUT)
        {
            Log.Warning($"Trying to Start Bowling from not valid state :{pCurrGamePlayState}");
            return;
        }
        SetBowlingBattingParamForEachDelivery(setField: false);
        Engine.ResetBatting(assignDefaultPosToBatsman: false);
        Engine.CEI_throwBall("");
        Engine.CEI_setStartBowlingStatus(true);
        ChangeState(GamePlayState.STATE_IN_CORE_LOOP);
    }

    /// <summary>Tells the delivery engine who bats and who bowls, and sets the field when asked to.</summary>
    public void SetBowlingBattingParamForEachDelivery(bool setField)
    {
        var striker = mBattingLineup._BatsManOnStrike;
        var partner = mBattingLineup._BatsManNonStrike;
        Engine.setStrikerAndNonStrikerID(
            striker.modelIndex, partner.modelIndex, striker._IndexInModelList, partner._IndexInModelList, changePlayer: true);
        SetBowlerIdentity();
        Engine.bowlerSideChange = Engine.mCurrentBowlingSideType == BowlingSideType.eSideRoundtheWicket;
        Engine.isBatsmanLefty = striker.mAssignedCricketer._BattingHand == Cricketer.HAND.LEFT;
        if (setField)
            SetFieldingPresets(mBowlingLineup.GetAssignedCricketerForCurrBowler(), striker.mAssignedCricketer);
    }

    public void SetBowlerIdentity()
    {
        var bowler = mBowlingLineup.GetCurrBowler();
        var isLefty = bowler.mAssignedCricketer._BowlingHand == Cricketer.HAND.LEFT;
        Engine.CEI_SetBowler(bowler._IndexTeam, GetBowlerType(isLefty), isLefty);
    }

    public void SetBatsmanIdentity() =>
        Engine.setBatsmanID(mBattingLineup._BatsManOnStrike._IndexTeam, mBattingLineup._BatsManNonStrike._IndexTeam);

    /// <summary>The run-up and action of the current bowler.</summary>
    public CEI_BOWLER_TYPE_ID GetBowlerType(bool isBowlerLeftyP) =>
        BowlerActions.Of(mBowlingLineup.GetAssignedCricketerForCurrBowler()._BowlingType, isBowlerLeftyP, _AnimationVariation);

    public void LoadNextBatsMan() => mBattingLineup.GetNextBatsman();

    /// <summary>Hands the ball to whoever bowls next by the order of the side.</summary>
    public void LoadNextBowler() => ChangeBowler(() => mBowlingLineup.GetNextBowler());

    /// <summary>Hands the ball to the bowler whom the player chose.</summary>
    public void LoadNextBowlerByPlayer(int index) => ChangeBowler(() => mBowlingLineup.SetBowlerForcefully(index));

    public void SetDemandBowlerType(Cricketer.BOWLING_TYPE demandType)
    {
        demandBowlerType = demandType;
        LoadNextBowler();
        SetBowlingBattingParamForEachDelivery(setField: true);
    }

    // Bowlers bowl without a cap.
    private void ChangeBowler(Action change)
    {
        SetCap(true);
        change();
        SetCap(false);
        QualitySettingHandler.DO_CHECK = true;
        SetBowlerIdentity();
    }
}
