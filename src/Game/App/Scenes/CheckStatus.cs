namespace Game.App.Scenes;

/// <summary>Says that one part of a scene has finished loading; the loading scene waits for all of them.</summary>
public sealed class CheckStatus : Component
{
    public bool _Done;

    public void SetDoneStatus() => _Done = true;

    public void ResetDoneStatus() => _Done = false;
}
