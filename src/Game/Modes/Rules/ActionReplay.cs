using Game.Engine;
using Game.Match;
using Game.Presentation.CutScenes;
using static Game.Engine.CoreEngineInterfaceScript;
using static Game.Match.GamePlayEventBroadcasting;

namespace Game.Modes;

/// <summary>Has the last ball bowled again for the cameras; after an lbw its path is shown as well, unless a review has shown it.</summary>
internal sealed class ActionReplay(GamePlayBase match, bool reviewsLbw, Action done)
{
    // The engine stands still for a tick between the end of a replay and being ready for anything else.
    private const int TicksToSettle = 1;

    private bool isRunning;
    private bool isInReview;
    private int ticksToSettle;

    /// <summary>The match goes on from the same chance, however much of the replay is watched.</summary>
    private (ulong, ulong) chance;

    private CoreEngineInterfaceScript Engine => match.pGameManagerRef.mCoreEngineRef;

    private BallPathController Path => Engine.ballPhysicsScriptRef.mBallPathController;

    public void Play()
    {
        chance = RandomSource.Play.State;
        Engine.ResetBatting(assignDefaultPosToBatsman: true);
        Engine.CEI_setStartBowlingStatus(true);
        (isRunning, ticksToSettle) = (true, TicksToSettle);
        match.pGameManagerRef.mGamePlayEventBroadCasting.BroadCastEvent(Event.GAME_IN_ACTION_REPLAY);
    }

    public void Update()
    {
        // A pause can slip in as the replay ends; no screen may open under it.
        if (!isRunning || Engine.isPaused || Engine.currGameState != CEI_GAMESTATE.WAITFORSTARTBOWLING || ticksToSettle-- > 0)
            return;
        isRunning = Engine.isReplayOn = false;
        RandomSource.Play.State = chance;
        SkipKeys.SceneIsOver();
        match.pGameManagerRef.mGamePlayEventBroadCasting.BroadCastEvent(Event.GAME_IN_ACTION_REPLY_OVER);
        if (reviewsLbw && !Engine.bIsDrsResultGiven && match.pScoreCardData.mCurrBallResultParameter._Outresult == BatsMan.OutResult.LBW)
            Review();
        else
            done();
    }

    /// <summary>Whatever is being shown is not waited for any longer.</summary>
    public void Forget()
    {
        if (isInReview)
        {
            Path.UnRegisterDrsDone(CheckForNextLoop);
            Engine.bIsLbwReplay = false;
        }
        isRunning = isInReview = false;
    }

    private void Review()
    {
        isInReview = Engine.bIsLbwReplay = true;
        match.ShowHUD(false);
        Path.RegisterDrsDone(CheckForNextLoop);
        Path.CheckForDRSReview();
    }

    private void CheckForNextLoop()
    {
        Forget();
        done();
    }
}
