namespace Game.Match;

/// <summary>A state in which nothing happens until somebody else moves on.</summary>
public class StateEmpty(int aStateId) : IState
{
    public int pStateId => aStateId;

    public virtual void Entry()
    {
    }

    public virtual void Exit()
    {
    }

    public virtual void Update()
    {
    }
}
