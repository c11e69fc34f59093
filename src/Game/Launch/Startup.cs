using Game.App.Screens;
using Game.Backend;
using Game.Match;
using Game.Presentation.Cameras;

namespace Game.Launch;

/// <summary>Sets up the world that every way into the game shares: the window, the tests and the measurements.</summary>
public static class Startup
{
    /// <summary>A new game. Without a data folder it starts as on a new machine and leaves nothing behind, not even a log.</summary>
    /// <param name="server">In place of <see cref="ServerLink.Usual"/>.</param>
    public static World CreateWorld(ulong seed, string? dataFolder = null, ServerLink? server = null)
    {
        var world = new World { TickOrder = ComponentOrder.InMatch };
        world.Random.Seed(seed);
        world.ShowRandom.Seed(seed + 1);
        var report = world.Report;
        world.Report = (where, fault) =>
        {
            report(where, fault);
            BrokenScene.Hear(fault);
        };

        // The game before this one may still be writing into its own folder.
        BackgroundWriter.Finish();
        DataFolder.Use(dataFolder);
        if (dataFolder != null)
            Log.WriteToFile(DataFolder.PathOf("log.txt"));
        SafeFile.KeptAside.Clear();
        Preferences.Open();
        ServerLink.Current = server;
        ScreenContent.Give(world);
        MatchSetup.Define(ModeTable.Create());
        GameScenes.Define(world);
        Hud.UIFTUEWaitForInput.OnFinished.Add(TutorialCompletion.Begin);
        Home.UiHome.OnRestartAsked.Add(Restart);
        Services.ClubAccountGWLoginManager.OnRestartAsked.Add(Restart);
        return world;
    }

    /// <summary>Begins anew without leaving: after another player has signed in, or the account was deleted.</summary>
    public static void Restart()
    {
        ObjectExtension.DestroyAllSavedObjects();
        FileManager.Instance.InitFileManager();
        LastingObjects.CreatePlayer();
        QualitySettingHandler.ApplyChoice();
        MainContoller.pInstance.SwitchScene(SceneNames.Startup);
    }

    /// <summary>The player leaves: what isn't stored yet is stored now.</summary>
    public static void End(World world)
    {
        world.End();
        Preferences.Flush();
        BackgroundWriter.Finish();
    }
}
