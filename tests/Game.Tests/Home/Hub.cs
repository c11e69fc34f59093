using Framework;
using Framework.Input;
using Framework.Ui;
using Game.App.Content;
using Game.App.Screens;
using Game.Backend;
using Game.Data;
using Game.Home;
using Game.Launch;

namespace Game.Tests.Home;

/// <summary>A player at the home screen whom nothing greets.</summary>
internal sealed class Hub : IDisposable
{
    public Hub(int level = 2, bool isOffline = false, string? dataFolder = null)
    {
        World = Startup.CreateWorld(seed: 5, dataFolder);
        GWManager.instance.IsUnplugged = isOffline;
        LastingObjects.Create();
        if (!isOffline)
            Veteran.Make(level);
        World.Scenes.Load(Game.App.Scenes.SceneNames.Home);
        Until(() => UiHome.Current is { IsReady: true });
        World.Tick(30);
    }

    public World World { get; }

    public UiHome Home => UiHome.Current!;

    public UiTopBar Bar => Home._RefUiTopBar;

    public ProfileManager Player => ProfileManager.Instance;

    public UiScreen? Top => UiScreenManager.pInstance!.pCurrentScreen;

    public void Dispose() => Startup.End(World);

    public int Shown(SetRewardType kind) => int.Parse(Bar.ViewOf(kind)!._Count.Text);

    public T Await<T>()
        where T : UiScreen
    {
        Until(() => Top is T);
        World.Tick(20);
        return (T)Top!;
    }

    public void Press(Key key) => World.Strike(key, after: 2);

    public void Until(Func<bool> isSo)
    {
        for (var tick = 0; !isSo(); tick++)
        {
            Assert.True(tick < 30 * World.TicksPerSecond, $"Nothing happens on {Top?.Object.Name}.");
            World.Tick();
        }
    }

    public bool Reads(string text)
    {
        var labels = new List<Label>();
        World.Scenes.FindAll(labels);
        return labels.Exists(label => label.Text.Contains(text, StringComparison.Ordinal));
    }
}
