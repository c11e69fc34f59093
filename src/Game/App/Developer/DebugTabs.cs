namespace Game.App.Developer;

/// <summary>The tabs of the developers' window: one panel is seen at a time.</summary>
public sealed class DebugTabs : Component
{
    public SceneObject _StatesContentGO = null!;
    public SceneObject _LoggerContentGO = null!;
    public SceneObject _TerminalContentGO = null!;
    public SceneObject _GameDataContentGO = null!;

    /// <summary>The tabs that change the game.</summary>
    public SceneObject[] _ForDevelopers = [];

    public void Choose(int tab, bool isOn)
    {
        SceneObject[] panels = [_StatesContentGO, _LoggerContentGO, _TerminalContentGO, _GameDataContentGO];
        panels[tab].IsActive = isOn;
    }

    protected override void Created()
    {
        foreach (var tab in _ForDevelopers)
            tab.IsActive = DeveloperMode.IsOn;
    }
}
