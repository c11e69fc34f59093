using Game.Match;

namespace Game.Modes;

/// <summary>A race has no toss and no walk to the crease: as soon as everything stands the first ball is due.</summary>
public abstract class VersusStateInitiateGame(int aStateId, GamePlayVersusMode aGamePlay) : StateEmpty(aStateId)
{
    private const int TickToBegin = 1;

    private int mCnt;

    public override void Update()
    {
        if (mCnt++ != TickToBegin)
            return;
        aGamePlay.pGameManagerRef.mCoreEngineRef.ResetGame(true);
        aGamePlay.mScoreCard.UpdateHud();
        aGamePlay.ChangeState(GamePlayState.STATE_GET_BOWLER_BATSMAN_READY);
    }
}

public sealed class PvpStateInitiateGame(int aStateId, GamePlayPvpMode aGamePlay) : VersusStateInitiateGame(aStateId, aGamePlay);

public sealed class LobbyStateInitiateGame(int aStateId, GamePlayLobbyMode aGamePlay) : VersusStateInitiateGame(aStateId, aGamePlay);
