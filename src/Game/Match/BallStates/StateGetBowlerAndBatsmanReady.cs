namespace Game.Match;

/// <summary>Between two balls: readies bowler, batsmen and field, once everything else has settled for a tick.</summary>
public sealed class StateGetBowlerAndBatsmanReady(int aStateId, GamePlayBase aGamePlay) : StateEmpty(aStateId)
{
    private const int TicksToSettle = 2;
    private const int BallsBeforeTheLast = CurrentOver.BallsInOver - 1;

    private int ticksLeft;

    public override void Entry() => ticksLeft = TicksToSettle;

    public override void Update()
    {
        // Behind a wipe the engine is still to be reset, which would end a ball that had begun.
        if (ticksLeft == 0 || aGamePlay.pGameManagerRef.mCoreEngineRef._TimeLineManager.IsWipingIn || --ticksLeft > 0)
            return;
        var card = aGamePlay.pScoreCardData;
        if (card.mScore.GetCurrentOver().IsComplete)
        {
            aGamePlay.InvokeFirstBallOfOverTriggerCallBack(card.GetCurrentOverCount());
            if (aGamePlay.pGameMode == GameMode.EVENT)
            {
                new BowlerEntry(aGamePlay, SetUserControl).Play();
                return;
            }
        }
        SetUserControl();
    }

    private void SetUserControl()
    {
        var match = aGamePlay.pGameManagerRef;
        match.mGamePlayEventBroadCasting.Reset();
        aGamePlay.SetBowlingBattingParamForEachDelivery(aGamePlay.pSetFieldFlag);
        match.mCoreEngineRef.ResetBatting(assignDefaultPosToBatsman: true);
        aGamePlay.pIsLastBall = aGamePlay.pScoreCardData.GetCurrentOverBall() == BallsBeforeTheLast;
        aGamePlay.pIsUserControlSetManually = false;
        aGamePlay.ChangeState(GamePlayState.STATE_WAIT_FOR_USER_INPUT);
    }
}
