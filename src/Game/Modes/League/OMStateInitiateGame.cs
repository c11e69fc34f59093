/*
 * Chains the opening through callbacks, each method naming the one that follows. Update picks the
 * way by whether the card holds any balls, and both ways end in StartPlay, which leaves this
 * state.
 */
using Game.Match;
using static Game.Presentation.CutScenes.TimelineType;

namespace Game.Modes;

/// <summary>Leads to the first ball: a new chase by way of the ground, the choice of openers and their walk, a resumed one by its scoreboard.</summary>
public sealed class OMStateInitiateGame(int aStateId, GamePlayOfflineMode aGamePlay) : StateEmpty(aStateId)
{
    private const int TickToBegin = 1;

    private readonly CutScenes cutScenes = new(aGamePlay);
    private int mCnt;

    /// <summary>
    /// Starting from zero lets each entry run the opening again, once, on its second update.
    /// </summary>
    public override void Entry() => mCnt = 0;

    public override void Update()
    {
        if (mCnt++ != TickToBegin)
            return;
        if (aGamePlay.mScoreCard.mSavedBallList.Count > 0)
        {
            aGamePlay.TriggerScoreBoard(StartPlay);
            return;
        }
        // Saved before a ball is bowled, so the league already notes this fixture as interrupted
        // if the player leaves during the opening.
        aGamePlay.SaveMatch();
        StaticGameData.Instance.mIsFreshMatchStart = true;
        cutScenes.Play([Stadium_Intro], ChooseOpeners);
    }

    public override void Exit() => cutScenes.Forget();

    private void ChooseOpeners() => aGamePlay.TriggerBatsmanSelection(WalkIn);

    private void WalkIn() => cutScenes.Play([Two_Batsman_Entry, Presentation.CutScenes.TimelineType.BowlerEntry], StartPlay);

    /// <summary>
    /// The HUD is refreshed from the card, which on the resumed way already carries the replayed
    /// score.
    /// </summary>
    private void StartPlay()
    {
        aGamePlay.SetAllCharcterPosOnGround();
        aGamePlay.pGameManagerRef.mCoreEngineRef.ResetGame(false);
        aGamePlay.mScoreCard.UpdateHud();
        aGamePlay.ChangeState(GamePlayState.STATE_GET_BOWLER_BATSMAN_READY);
    }
}
