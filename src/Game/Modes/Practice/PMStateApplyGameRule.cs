/*
 * Entry scores the ball just played and sends practice on to the next ball or to its end; Exit
 * then takes the engine out of user control and out of a running replay.
 */
using Game.Match;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Modes;

/// <summary>After a ball in the nets: only the number of balls ends practice.</summary>
public sealed class PMStateApplyGameRule(int aStateId, GamePlayPracticeMode aGamePlay) : StateEmpty(aStateId)
{
    public override void Entry()
    {
        aGamePlay.ResetConfiguration();
        aGamePlay.pScoreCardData.UpdateScore();
        // With 6 balls to play, a valid count of 5 goes on and 6 falls through to the end.
        if (aGamePlay.pScoreCardData.GetGameRuleStruct()._ValidBallCnt < aGamePlay.pCurrMatchData._BallsToPlay)
        {
            aGamePlay.ChangeState(GamePlayState.STATE_GET_BOWLER_BATSMAN_READY);
            return;
        }
        aGamePlay.pResult = GameResult.LOST;
        aGamePlay.ChangeState(GamePlayState.STATE_GAME_OVER);
    }

    public override void Exit()
    {
        var engine = aGamePlay.pGameManagerRef.mCoreEngineRef;
        if (engine.currGameState == CEI_GAMESTATE.USER_CONTROL_ON)
            engine.ResetGame(true);
        if (engine.isReplayOn)
            engine.CEI_handleReplaySkip();
    }
}
