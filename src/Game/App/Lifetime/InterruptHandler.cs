namespace Game.App.Lifetime;

/// <summary>Tells the game when the player turns away from it and comes back: matches pause and save themselves then.</summary>
public sealed class InterruptHandler : Singleton<InterruptHandler>
{
    public static readonly Signal<bool> OnApplicationPauseEvent = new();

    private bool mIsPaused;

    /// <summary>Without focus alone the player may still be watching.</summary>
    public bool IsMinimised { get; set; }

    /// <summary>Minimised, without focus or closing. Several of them may change together; the event comes once.</summary>
    public bool IsPaused
    {
        get => mIsPaused;
        set
        {
            if (value == mIsPaused)
                return;
            mIsPaused = value;
            OnApplicationPauseEvent.Raise(value);
        }
    }
}
