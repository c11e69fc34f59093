namespace Game.Match;

/// <summary>The match root loads.</summary>
public sealed class StateLoading(GameManager aRef, int aStateId) : StateEmpty(aStateId)
{
    public override void Entry() => aRef.Load();
}
