/*
 * Opens an event match. Entry plays the three scenes in order and gives StartPlay as what follows
 * them; StartPlay readies the ground and passes to the state that prepares bowler and batsman.
 */
using Game.Match;
using static Game.Presentation.CutScenes.TimelineType;

namespace Game.Modes;

/// <summary>Leads to the first ball by way of the ground, the openers' walk and the bowler.</summary>
public sealed class EMStateInitiateGame(int aStateId, GamePlayEventMode aGamePlay) : StateEmpty(aStateId)
{
    private readonly CutScenes cutScenes = new(aGamePlay);

    public override void Entry()
    {
        StaticGameData.Instance.mIsFreshMatchStart = true;
        cutScenes.Play([Stadium_Intro, Two_Batsman_Entry, Presentation.CutScenes.TimelineType.BowlerEntry], StartPlay);
    }

    public override void Exit() => cutScenes.Forget();

    private void StartPlay()
    {
        aGamePlay.SetAllCharcterPosOnGround();
        // Characters, engine and score display are set before the change of state, since the next
        // state begins with them.
        aGamePlay.pGameManagerRef.mCoreEngineRef.ResetGame(true);
        aGamePlay.mScoreCard.UpdateHud();
        aGamePlay.ChangeState(GamePlayState.STATE_GET_BOWLER_BATSMAN_READY);
    }
}
