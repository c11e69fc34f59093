namespace Game.Match;

/// <summary>The match is over, which also stops the ball-by-ball machine.</summary>
public sealed class StateGameOver(int aStateId, GamePlayBase aGamePlay) : StateEmpty(aStateId)
{
    public override void Entry() => aGamePlay.pGameManagerRef.ChangeState(GameManagerStates.OVER);
}
