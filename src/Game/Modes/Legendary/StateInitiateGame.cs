using Game.Match;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Modes;

/// <summary>A legendary match has no toss and no walk to the crease: the star stands there already.</summary>
public sealed class StateInitiateGame(int aStateId, GamePlayLegendaryMode aGamePlay) : StateEmpty(aStateId)
{
    public override void Entry()
    {
        aGamePlay.ActivateHelmet();
        var engine = aGamePlay.pGameManagerRef.mCoreEngineRef;
        if (engine.currGameState == CEI_GAMESTATE.USER_CONTROL_ON)
            engine.ResetGame(aIsReplay: false);
        aGamePlay.mScoreCard.UpdateHud();
        aGamePlay.ChangeState(aGamePlay.Star.mIsOut ? GamePlayState.STATE_APPLY_GAME_RULE : GamePlayState.STATE_GET_BOWLER_BATSMAN_READY);
    }
}
