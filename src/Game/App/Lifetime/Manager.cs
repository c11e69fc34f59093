namespace Game.App.Lifetime;

/// <summary>A singleton that can be ended before the run is over; the next use starts afresh.</summary>
public abstract class Manager<T> : Singleton<T>
    where T : Manager<T>, new()
{
    public void DestroyInstance() => Object.Destroy();
}
