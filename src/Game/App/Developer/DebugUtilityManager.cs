using Framework.Input;

namespace Game.App.Developer;

/// <summary>Opens the developers' window over the game, and closes it, with F1.</summary>
public sealed class DebugUtilityManager : Singleton<DebugUtilityManager>
{
    private SceneObject? window;

    public void ShowStats(bool show)
    {
        if (show)
            window ??= World.Current.Ui.Templates.Get("DebugWindow").Create(Object);
        window?.IsActive = show;
    }

    protected override void Tick()
    {
        if (World.Current.Input.WentDown(Key.F1))
            ShowStats(window is not { IsActive: true });
    }
}
