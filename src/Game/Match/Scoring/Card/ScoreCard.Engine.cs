/*
 * Scores a live ball: BallOfEngine gathers the engine's flags into one ball, the UpdateScore that
 * takes a ball enters it, and the follow-ups for ball path, analytics and achievement read the
 * card afterwards. All of it needs gamePlay, so a card made without a match can't use this path.
 */
using Game.Engine;
using Game.Services;

namespace Game.Match;

/// <summary>Taking the score of the match being played.</summary>
public partial class ScoreCard
{
    private bool IsPlayerBowling => gamePlay!.pCurrMatchData._currentGamePlayMode == GamePlayMode.BOWLING;

    private CoreEngineInterfaceScript Engine => gamePlay!.pGameManagerRef.mCoreEngineRef;

    /// <summary>Enters the ball that has just ended on the field.</summary>
    public void UpdateScore()
    {
        var ball = BallOfEngine();
        // Cleared only after BallOfEngine has read it; left standing, it would mark a later catch
        // as crossed too.
        Engine.IsBatsmanCrossed = false;
        UpdateScore(ball);
        if (!StaticGameData.bSimulationState && IsPlayerBowling)
            UpdateHawkeyeData();
        // In LEGEND a wicket goes to analytics and the duck is not looked at. The other branch
        // reads the last fallen wicket, so the ball must be entered first.
        if (ball.IsWicket && mode == GameMode.LEGEND)
            CallBatsmanOutAnalyticsEvent();
        else if (ball.IsWicket && !IsPlayerBowling)
            CheckAchievementForDuckOut(mScore.mFallOfWicketList[^1].Batsman!.mRun);
    }

    /// <summary>Notes beside the path of the last ball what became of it.</summary>
    public void UpdateHawkeyeData()
    {
        // A missing list and an empty one both end here.
        if (StaticGameData.Instance.GetHawkeyeDataHolder()._HawkeyeSingleBallData is not [.., var path])
            return;
        // Negative marks keep these balls apart from run counts: a wide that brought two is -3, a
        // plain two is 2.
        path.mRunForThatBall = mScore.GetCurrentOver()._ListBall[^1] switch
        {
            CurrentOver.BallResultType.WIDE => -3,
            CurrentOver.BallResultType.NOBALL => -2,
            CurrentOver.BallResultType.WICKET => -1,
            _ => mCurrBallResultParameter._Run,
        };
    }

    private static void CheckAchievementForDuckOut(int aRun)
    {
        if (aRun < 1)
            GameSocialAdapter.Instance.UnlockAchievement(Achievement.Duck);
    }

    private void CallBatsmanOutAnalyticsEvent() =>
        AnalyticsEvent.PlayerOutEvent(Engine.ballPhysicsScriptRef.currballType, mCurrBallResultParameter._Outresult.ToString());

    private BallResultParameterStruct BallOfEngine()
    {
        var ball = default(BallResultParameterStruct);
        ball.UpdateResult(
            Engine.getThisBallRuns(),
            Engine.currRunState,
            Engine.currOutState,
            Engine.IsPowerShot,
            !Engine._BallHitTheBatFlag,
            Engine.currExtraRunState,
            Engine.boosterMultiplierVal,
            Engine.bonusBallOn,
            Engine.freeHitOn);
        ball._FielderId = Engine.fielderId;
        ball._IsOutAtBowlerEnd = Engine.playerOutBowlerEnd;
        // Crossing matters for a catch only; with other dismissals the flag is dropped.
        ball._IsBatsmanCrossed = Engine.IsBatsmanCrossed && ball._Outresult == BatsMan.OutResult.CATCH;
        // Needs _Outresult, which UpdateResult has set above.
        ball._Dismissed = DismissedOnField(ball);
        return ball;
    }

    // A batsman who was sent back is out where he came from: only the running knows him.
    private DismissedBatsman DismissedOnField(in BallResultParameterStruct ball)
    {
        if (ball._Outresult != BatsMan.OutResult.RUNOUT)
            return DismissedBatsman.AsTheyRan;
        // The engine names the runner by his model, not by cricketer id. The ball is not entered
        // yet, so the line-up still has the two as they stood for it. If neither model fits,
        // AsTheyRan leaves it to the completed runs.
        if (Engine.RunOutPlayerId == mBattingLineup._BatsManOnStrike.modelIndex)
            return DismissedBatsman.Striker;
        return Engine.RunOutPlayerId == mBattingLineup._BatsManNonStrike.modelIndex ? DismissedBatsman.NonStriker : DismissedBatsman.AsTheyRan;
    }
}
