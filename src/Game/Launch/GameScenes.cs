using Game.Home;
using Game.Match;
using Game.Presentation.Stadiums;

namespace Game.Launch;

/// <summary>Every scene of the game by its name, and how the game begins in one.</summary>
public static class GameScenes
{
    /// <summary>The scenes that the game can switch to. The loading scene leaves once their <see cref="CommonLevel"/> is ready.</summary>
    private static readonly Dictionary<string, Action<Scene>> Places = new()
    {
        [SceneNames.Startup] = static _ =>
        {
            // At the start of the game the splash stands in front of it.
            if (World.Current.Scenes.Find(SceneNames.Bootstrapper) == null)
                World.Current.Ui.Templates.Get("Restart").Create();
            var place = new SceneObject("Start");
            place.AddComponent<ImportCSVfile>();
            place.AddComponent<LoadHome>();
        },
        [SceneNames.Home] = HomeScene.Build,
        [SceneNames.Match] = MatchScene.Build,
    };

    public static void Define(World world)
    {
        // Read now: without these two no scene would ever come, and none could say why.
        var (splash, loading) = (world.Ui.Templates.Get("Splash"), world.Ui.Templates.Get("Loading"));
        world.Scenes.Define(SceneNames.Bootstrapper, _ => splash.Create());
        world.Scenes.Define(SceneNames.Loading, _ => loading.Create());
        world.Scenes.Define(SceneNames.Welcome, _ => world.Ui.Templates.Get("Welcome").Create());
        foreach (var (name, build) in Places)
            Define(world, name, build);
        foreach (var stadium in StadiumScene.Names)
            world.Scenes.Define(stadium, StadiumScene.Build);
    }

    /// <summary>A scene to switch to. When it can't be built the player is told, and taken home.</summary>
    internal static void Define(World world, string name, Action<Scene> build) => world.Scenes.Define(name, scene =>
    {
        try
        {
            build(scene);
        }
        catch (Exception fault)
        {
            BrokenScene.Leave(scene, fault);
        }
        if (!scene.Objects.Any(static place => place.IsAlive && place.GetComponent<CommonLevel>() != null))
            new SceneObject("Level").AddComponent<CommonLevel>();
    });

    /// <summary>Begins the game as a player does: on a new computer he is first asked for his consent.</summary>
    public static void Begin()
    {
        if (LoadStartupScenePermission.HasConsent)
            Open(WaysIn.Start);
        else
            World.Current.Scenes.Load(SceneNames.Welcome);
    }

    /// <summary>Begins the game at that line of <see cref="WaysIn"/>.</summary>
    public static void Open(string name) => Open(WaysIn.ByName[name]);

    /// <summary>Only behind the splash does the sign-in take its time.</summary>
    public static void Open(IWayIn way)
    {
        LastingObjects.Create(waitForSignIn: way != WaysIn.Start);
        way.Enter();
    }
}
