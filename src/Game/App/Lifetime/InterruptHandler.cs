namespace Game.App.Lifetime;

/// <summary>Tells the game when the player turns away from it and comes back: matches pause and save themselves then.</summary>
public sealed class InterruptHandler : Singleton<InterruptHandler>
{
    private OnApplicationPauseDelegate? listeners;
    private bool mIsPaused;

    public delegate void OnApplicationPauseDelegate(bool paused);

    public static event OnApplicationPauseDelegate? OnApplicationPauseEvent
    {
        add => Instance.listeners += value;
        remove => Instance.listeners -= value;
    }

    /// <summary>Minimised, without focus or closing. Several of them may change together; the event comes once.</summary>
    public bool IsPaused
    {
        get => mIsPaused;
        set
        {
            if (value == mIsPaused)
                return;
            mIsPaused = value;
            listeners.Raise(value, static (listener, paused) => listener(paused));
        }
    }
}
