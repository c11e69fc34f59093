namespace Game.Match;

/// <summary>
/// A small state machine. A match has two: the match root's (loading, running, over) and the ball-by-ball one
/// of its mode. Its owner ticks it; the states themselves say when to move on.
/// </summary>
public sealed class StateController
{
    private const int None = -1;

    private readonly Dictionary<int, IState> states = [];
    private readonly Signal<int> stateChanged = new();
    private int entryState = None;
    private int currentState = None;
    private bool isRunning;

    /// <summary>The first state registered is the one in which the machine starts.</summary>
    public void RegisterState(IState aState)
    {
        states.Add(aState.pStateId, aState);
        if (states.Count == 1)
            entryState = aState.pStateId;
    }

    /// <summary>Enters the first state, from wherever the machine stood. Nobody is told of it.</summary>
    public void Start()
    {
        if (states.Count == 0)
        {
            Log.Info("There isnt any state Registered to init StateMachine");
            return;
        }
        isRunning = true;
        currentState = entryState;
        states[currentState].Entry();
    }

    /// <summary>Asking for the current state again does nothing unless it is forced to start over.</summary>
    public void SetState(int aNextStateId, bool aForceRestart)
    {
        if (aNextStateId == currentState && !aForceRestart)
            return;
        GetCurrStateInfo()?.Exit();
        currentState = aNextStateId;
        if (GetCurrStateInfo() is not { } next)
            return;
        next.Entry();

        // The entered state may have moved on already: listeners hear where the machine stands now.
        stateChanged.Raise(currentState);
    }

    /// <summary>Ticks the current state. False while the machine is stopped.</summary>
    public bool Update()
    {
        if (isRunning)
            GetCurrStateInfo()?.Update();
        return isRunning;
    }

    public void Stop() => isRunning = false;

    public void Resume() => isRunning = true;

    public bool IsRunning() => isRunning;

    public IState? GetCurrStateInfo() => states.GetValueOrDefault(currentState);

    public void RegisterCallBack(Action<int> aCallBack) => stateChanged.Add(aCallBack);

    public void UnRegisterCallBack(Action<int> aCallBack) => stateChanged.Remove(aCallBack);
}
