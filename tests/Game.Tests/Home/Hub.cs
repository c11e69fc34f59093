/*
 * Sets up a running game with the player at the home screen, for tests that begin there. The
 * constructor makes the account, loads the scene and ticks until home is ready; Dispose ends the
 * world. Home, Bar and Player are looked up at each use, so they stay right when the game replaces
 * them.
 */
using System.Globalization;
using Framework;
using Game.App.Content;
using Game.Backend;
using Game.Data;
using Game.Home;
using Game.Launch;
using Game.Tests.Account;

namespace Game.Tests.Home;

/// <summary>A player at the home screen whom nothing greets.</summary>
internal sealed class Hub : AnyPlayer, IDisposable
{
    public Hub(int level = 2, bool isOffline = false, string? dataFolder = null)
        : this(Startup.CreateWorld(seed: 5, dataFolder), level, isOffline)
    {
    }

    /// <summary>In a world that the test has set up itself.</summary>
    public Hub(World world, int level = 2, bool isOffline = false)
    {
        World = world;
        // Set before the account is made and home is loaded, so that both already meet the right
        // connection. Offline the level is ignored.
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

    public void Dispose() => Startup.End(World);

    /// <summary>As he comes back from a mode.</summary>
    public void ComeHome()
    {
        Home.OnClickPlayerCards();
        Home.OnClickHome();
    }

    /// <summary>
    /// Reads the number as the bar prints it, so "1,250" becomes 1250. A counter that the present
    /// layout does not show makes it throw.
    /// </summary>
    public int Shown(SetRewardType kind) => int.Parse(Bar.ViewOf(kind)!._Count.Text, NumberStyles.AllowThousands, CultureInfo.InvariantCulture);
}
