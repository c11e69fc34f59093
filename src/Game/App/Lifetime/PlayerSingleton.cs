namespace Game.App.Lifetime;

/// <summary>A singleton that belongs to the signed-in player: it ends with him, and the next use makes one for whoever plays then.</summary>
public abstract class PlayerSingleton<T> : Singleton<T>
    where T : PlayerSingleton<T>, new()
{
    protected override void Created()
    {
        base.Created();
        Object.DontDestroyOnLoad();
    }
}
