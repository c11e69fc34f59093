using Game.Fielding;
using Game.Presentation.CutScenes;

namespace Game.Match;

/// <summary>The life of a match, which is the same in every mode.</summary>
public abstract partial class GamePlayBase
{
    /// <summary>A match in this mode can be resumed, and this one is still undecided.</summary>
    protected virtual bool IsWorthSaving => false;

    /// <summary>Makes the ball-by-ball machine. A mode brings the first state, which sets the match up, and the rules.</summary>
    protected void RegisterBallStates(IState setUp, IState rules)
    {
        mStateController.RegisterState(setUp);
        mStateController.RegisterState(new StateGetBowlerAndBatsmanReady((int)GamePlayState.STATE_GET_BOWLER_BATSMAN_READY, this));
        mStateController.RegisterState(new StateWaitForInput((int)GamePlayState.STATE_WAIT_FOR_USER_INPUT));
        mStateController.RegisterState(new StateInCoreLoop((int)GamePlayState.STATE_IN_CORE_LOOP, this));
        mStateController.RegisterState(rules);
        mStateController.RegisterState(new StateGameOver((int)GamePlayState.STATE_GAME_OVER, this));
        mStateController.RegisterState(new StateThirdUmpireDigitalScreen((int)GamePlayState.STATE_THIRD_UMPIRE_DISPLAY, this));
    }

    protected override void Enabled()
    {
        mGameManagerRef = GetComponent<GameManager>()!;
        GameManager.RegisterGameManagerStateChangeCallBack(GameStateChangeReceiver);
        mStateController.RegisterCallBack(StateChangeReceiver);
        InterruptHandler.OnApplicationPauseEvent.Add(OnAppPauseOrResumeByUser);
    }

    protected override void Tick()
    {
        if (mStateController.Update())
            mGameManagerRef.mGamePlayEventBroadCasting.GamePlayEventUpdate();
    }

    protected override void Disabled()
    {
        GameManager.UnRegisterGameManagerStateChangeCallBack(GameStateChangeReceiver);
        mStateController.UnRegisterCallBack(StateChangeReceiver);
        InterruptHandler.OnApplicationPauseEvent.Remove(OnAppPauseOrResumeByUser);
        SaveIfWorthIt();

        // Whatever comes next may read it, or may be the end of the program.
        BackgroundWriter.Finish();
    }

    protected override void Destroyed() => TimeLineManager.RemoveAllSuscriberForTimelinePlayCompletedEvent();

    private void GameStateChangeReceiver(GameManagerStates state)
    {
        if (state == GameManagerStates.RUNNING)
        {
            mStateController.Start();
            // A match that starts over isn't told of its first state, and would still seem to wait for a ball.
            mCurrGamePlayState = pCurrGamePlayState;
        }
        else if (state is GameManagerStates.PAUSE or GameManagerStates.OVER)
            mStateController.Stop();
    }

    private void StateChangeReceiver(int state)
    {
        mCurrGamePlayState = (GamePlayState)state;
        InvokeStateChangeTrigger(mCurrGamePlayState);
    }

    private void OnAppPauseOrResumeByUser(bool isPaused)
    {
        if (isPaused)
            SaveIfWorthIt();
    }

    private void SaveIfWorthIt()
    {
        if (mScoreCard != null && IsWorthSaving)
            SaveMatch();
    }

    /// <summary>Who bowls, and in which order.</summary>
    protected virtual BowlingLineup MakeBowlingLineup() => new BowlingLineupOfflineMode(this, mBowlingTeam, aCurrentBowlerId: -1);

    /// <summary>Two elevens and an empty card, for an innings from its first ball.</summary>
    protected void SetUpElevens()
    {
        mTotalOvers = pCurrMatchData._BallsToPlay / CurrentOver.BallsInOver;
        (mBattingTeam, mBowlingTeam) = (pCurrMatchData.GetUserTeamInfo()!, pCurrMatchData.GetOppoTeamInfo()!);
        mBattingLineup = new BattingLineup(this, mBattingTeam, Cricketer.StarId);
        mBowlingLineup = MakeBowlingLineup();
        if (mBowlingLineup._WicketKeeperIndex < 0)
            mBowlingLineup.SetCurrWicketKeeperAbsoluteIndex(Array.FindIndex(mBowlingTeam.GetCricketerList(), static player => player._PlayingMode == Cricketer.Mode.WICKET_KEEPER));
        mScoreCard = new ScoreCard(this);
        mGameResult = GameResult.IN_PROGRESS;
    }
}
