using Game.Match;

namespace Game.Modes;

/// <summary>Before an over in the nets: the player chooses hand and bowler, unless he bats on as before.</summary>
public sealed class PMStateInitiateGame(int aStateId, GamePlayPracticeMode aGamePlay) : StateEmpty(aStateId)
{
    private const int TickToAsk = 1;

    private int mCnt;

    public override void Entry()
    {
        aGamePlay.pScoreCardData.UpdateHud();
        aGamePlay.pGameManagerRef.mCoreEngineRef.ResetGame(true);
        mCnt = 0;
        if (!aGamePlay._SkipConfiguration)
            return;
        mCnt = TickToAsk + 1;
        OnConfigurationScreenClose();
    }

    public override void Update()
    {
        if (mCnt++ == TickToAsk)
            aGamePlay.TriggerConfigurationScreen(OnConfigurationScreenClose);
    }

    private void OnConfigurationScreenClose() => aGamePlay.ChangeState(GamePlayState.STATE_GET_BOWLER_BATSMAN_READY);
}
