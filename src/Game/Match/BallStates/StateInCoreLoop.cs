using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Match;

/// <summary>The ball is live. The delivery engine calls nobody back, so its phase is looked at every tick.</summary>
public sealed class StateInCoreLoop(int aStateId, GamePlayBase aGamePlay) : StateEmpty(aStateId)
{
    public override void Update()
    {
        var engine = aGamePlay.pGameManagerRef.mCoreEngineRef;

        // A pause can slip in as the ball ends; nothing that follows a ball may begin under it.
        if (engine.isPaused)
            return;
        if (engine.currGameState is CEI_GAMESTATE.WAITFORSTARTBOWLING or CEI_GAMESTATE.USER_CONTROL_ON)
            aGamePlay.ChangeState(GamePlayState.STATE_APPLY_GAME_RULE);
        else if (engine.currGameState == CEI_GAMESTATE.THIRD_UMPIRE_STATE && engine.umpireInternalState == CEI_UMPIRE_GAMESTATES.UMPIRE_THIRD_UMPIRE)
            aGamePlay.ChangeState(GamePlayState.STATE_THIRD_UMPIRE_DISPLAY);
    }
}
