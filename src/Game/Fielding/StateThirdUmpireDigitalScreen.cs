/*
 * Settles a referred run-out without any display. Entering the state only broadcasts the event;
 * the first update turns the engine's verdict flag into the umpire's decision and hands the match
 * on to the stage that applies the rules.
 */
using Game.Match;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Game.Fielding;

/// <summary>A close run-out goes to the third umpire: his verdict ends the ball.</summary>
public sealed partial class StateThirdUmpireDigitalScreen(int aStateId, GamePlayBase aGamePlay) : StateEmpty(aStateId)
{
    public override void Entry() =>
        aGamePlay.pGameManagerRef.mGamePlayEventBroadCasting.BroadCastEvent(GamePlayEventBroadcasting.Event.THIRD_UMPIRE_STATE);

    public override void Update()
    {
        var engine = aGamePlay.pGameManagerRef.mCoreEngineRef;
        engine.currGameState = CEI_GAMESTATE.UMPIRE_STATE;
        // For not out, currOutState keeps the value it already had.
        if (engine.mThirdUmpireDecisionOut)
            engine.currOutState = CEI_OUTSTATE.OUTRUNOUT;
        engine.umpireInternalState = engine.mThirdUmpireDecisionOut ? CEI_UMPIRE_GAMESTATES.UMPIRE_OUT : CEI_UMPIRE_GAMESTATES.UMPIRE_NOT_OUT;
        aGamePlay.ChangeState(GamePlayState.STATE_APPLY_GAME_RULE);
    }
}
