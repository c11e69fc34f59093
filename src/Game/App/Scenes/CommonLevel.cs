namespace Game.App.Scenes;

/// <summary>
/// Stands in every scene that is switched to. The loading scene stays in front until all that the scene waits for
/// is ready; then it goes, and what was held back starts.
/// </summary>
public sealed class CommonLevel : Component
{
    /// <summary>What has to be ready first; nothing to wait for is ready at once.</summary>
    public CheckStatus[] _WaitPool = [];

    /// <summary>Objects that start only when the scene is seen.</summary>
    public SceneObject[] _ActivateObjectList = [];

    /// <summary>The scene is ready and seen: its music may begin.</summary>
    public static readonly Signal OnBgSoundStartedEvent = new();

    public bool pWaitOver { get; private set; }

    protected override void Tick()
    {
        if (pWaitOver || !Array.TrueForAll(_WaitPool, static part => part._Done))
            return;
        pWaitOver = true;
        Log.Info($"Scene {Object.Scene.Name} is ready to be seen");
        if (World.Current.Scenes.Find(SceneNames.Loading) is { } loading)
            World.Current.Scenes.Unload(loading);
        OnBgSoundStartedEvent.Raise();
        foreach (var waiting in _ActivateObjectList)
            waiting.IsActive = true;
    }
}
