using System.Diagnostics;
using Desktop.Start;
using Desktop.Window;
using Framework;
using Game.App.Scenes;
using Game.Match;
using Game.Modes;
using Game.Presentation.CutScenes;
using static Game.Engine.CoreEngineInterfaceScript;

namespace Bench;

/// <summary>A match with its picture. Each runs in a process of its own.</summary>
internal static class MatchInWindow
{
    public const string Pictures = "match";
    public const string Load = "match-load";
    public const string Memory = "match-memory";
    public const string SceneStarts = "match-scenes";
    public const string OpeningStarts = "match-opening";
    public const string ReplayStart = "match-replay";

    public const string HomeAfterMatch = "home-after-match";
    public const string MemoryAtHome = "home-memory";

    private const int Frames = 300;
    private const int SecondsAtHome = 10;
    private const ulong Seed = 7;
    private const int FramesAtHome = 30;

    /// <summary>Counts only the frames in which a hit ball is being fielded: then everybody moves and the whole ground is seen.</summary>
    public static double PicturesWhileFielding()
    {
        using var window = new GameWindow(new Options { Screen = "match", Seed = Seed });
        new ModelPlayer().TakeControls();
        var (frames, took) = (0, TimeSpan.Zero);
        while (frames < Frames)
        {
            var began = Stopwatch.GetTimestamp();
            window.RunFrame();
            if (World.Current.Scenes.FindFirst<GameManager>()?.mCoreEngineRef?.currGameState is >= CEI_GAMESTATE.INFIELDING and <= CEI_GAMESTATE.FIDLERTHROWINPROGRESS)
                (frames, took) = (frames + 1, took + Stopwatch.GetElapsedTime(began));
        }
        return frames / took.TotalSeconds;
    }

    /// <summary>The first frame of each kind of cut-scene, with its cards, against the middle one of those that follow it: the worst.</summary>
    public static double LongestStartOfScene()
    {
        using var window = new GameWindow(new Options { Screen = "match" });
        var scenes = World.Current.Scenes;
        while (scenes.FindFirst<GamePlayBase>()?.mCurrGamePlayState != GamePlayState.STATE_WAIT_FOR_USER_INPUT || scenes.Find(SceneNames.Loading) != null)
            window.RunFrame();
        var engine = scenes.FindFirst<GameManager>()!.mCoreEngineRef;
        engine.setUserControlStatus(true);
        return Enum.GetValues<TimelineType>().Where(static type => type is < TimelineType.eDrs and not TimelineType.Stadium_Intro).Max(type =>
        {
            var first = Seconds(() => engine._TimeLineManager.PlayInGameTimeline(type)) + Seconds(() => window.RunFrame());
            var ordinary = OrdinaryFrame(window);
            engine._TimeLineManager.ForceSkipAnimation();
            return first / ordinary;
        });
    }

    /// <summary>The same for the scenes that lead to the first ball, as a player meets them: opening, toss and walking out.</summary>
    public static double LongestStartBeforeMatch()
    {
        using var window = new GameWindow(new Options { Screen = "own-home" });
        for (var frame = 0; frame < FramesAtHome; frame++)
            window.RunFrame();
        StartNewMatch();
        var scenes = World.Current.Scenes;
        while (scenes.FindFirst<GameManager>() == null)
            window.RunFrame();
        new ModelPlayer { IsInAHurry = false }.TakeControls();
        var (worst, measured) = (0.0, (long?)null);
        while (scenes.FindFirst<GamePlayBase>()?.mCurrGamePlayState != GamePlayState.STATE_WAIT_FOR_USER_INPUT)
        {
            var first = Seconds(() => window.RunFrame());
            if (scenes.FindFirst<TimeLineManager>()?.SceneNumber is not { } number || number == measured || scenes.Find(SceneNames.Loading) != null)
                continue;
            (worst, measured) = (Math.Max(worst, first / OrdinaryFrame(window)), number);
        }
        return worst;
    }

    /// <summary>The same for the frame in which the first replay of a match cuts to its camera.</summary>
    public static double StartOfReplay()
    {
        using var window = new GameWindow(new Options { Screen = "match" });
        StagedReplay.Kinds["four"].Player.TakeControls();
        while (true)
        {
            var first = Seconds(() => window.RunFrame());
            if (World.Current.Scenes.FindFirst<GameManager>()?.mCoreEngineRef?.coreCameraScriptRef.CurrentReplayCamera != null)
                return first / OrdinaryFrame(window);
        }
    }

    /// <summary>From the button that starts a match to the first frame that shows its ground.</summary>
    public static double SecondsToFirstPicture()
    {
        using var window = new GameWindow(new Options { Screen = "own-home" });
        for (var frame = 0; frame < FramesAtHome; frame++)
            window.RunFrame();
        var began = Stopwatch.GetTimestamp();
        StartNewMatch();
        var scenes = World.Current.Scenes;
        while (scenes.FindFirst<GameManager>() == null || scenes.Find(SceneNames.Loading) != null)
            window.RunFrame();
        window.RunFrame();
        return Stopwatch.GetElapsedTime(began).TotalSeconds;
    }

    /// <summary>What the game holds in the second match of a run that began at home.</summary>
    public static double MegabytesInSecondMatch()
    {
        using var window = new GameWindow(new Options { Screen = "own-home" });
        RunUntil(window, static () => true);
        BeginMatchAndLeave(window);
        BeginMatch(window);
        return Environment.WorkingSet / 1e6;
    }

    /// <summary>What it holds at home after two matches.</summary>
    public static double MegabytesAfterMatches()
    {
        using var window = new GameWindow(new Options { Screen = "own-home" });
        RunUntil(window, static () => true);
        BeginMatchAndLeave(window);
        BeginMatchAndLeave(window);
        RunFor(window, SecondsAtHome);
        return Environment.WorkingSet / 1e6;
    }

    /// <summary>What the home screen takes of one core, in percent, while the player who is back from a match does nothing.</summary>
    public static double LoadOfHomeAfterMatch()
    {
        using var window = new GameWindow(new Options { Screen = "own-home" });
        RunUntil(window, static () => true);
        BeginMatchAndLeave(window);
        RunFor(window, SecondsAtHome);
        var (began, before) = (Stopwatch.GetTimestamp(), Environment.CpuUsage.TotalTime);
        RunFor(window, SecondsAtHome);
        return 100 * (Environment.CpuUsage.TotalTime - before) / Stopwatch.GetElapsedTime(began);
    }

    private static void BeginMatchAndLeave(GameWindow window)
    {
        var player = BeginMatch(window);
        player.Destroy();
        World.Current.Input.ReleaseAll();
        MainContoller.pInstance.SwitchScene(SceneNames.Home);
        RunUntil(window, static () => World.Current.Scenes.Find(SceneNames.Home) != null);
    }

    private static Component BeginMatch(GameWindow window)
    {
        var scenes = World.Current.Scenes;
        StartNewMatch();
        RunUntil(window, () => scenes.FindFirst<GameManager>() != null);
        var player = new ModelPlayer().TakeControls();
        RunUntil(window, () => scenes.FindFirst<GamePlayBase>()?.mCurrGamePlayState == GamePlayState.STATE_WAIT_FOR_USER_INPUT);
        for (var frame = 0; frame < Frames; frame++)
            window.RunFrame();
        return player;
    }

    private static void RunUntil(GameWindow window, Func<bool> isThere)
    {
        while (!isThere() || World.Current.Scenes.Find(SceneNames.Loading) != null)
            window.RunFrame();
        for (var frame = 0; frame < FramesAtHome; frame++)
            window.RunFrame();
    }

    private static void RunFor(GameWindow window, int seconds)
    {
        for (var began = Stopwatch.GetTimestamp(); Stopwatch.GetElapsedTime(began).TotalSeconds < seconds;)
            window.RunFrame();
    }

    private static void StartNewMatch()
    {
        new Friendly { First = TossDecision.NONE }.Choose();
        MainContoller.pInstance.SwitchScene(SceneNames.Match);
    }

    private static double OrdinaryFrame(GameWindow window) => Enumerable.Range(0, 7).Select(_ => Seconds(() => window.RunFrame())).Order().ElementAt(3);

    private static double Seconds(Action work)
    {
        var began = Stopwatch.GetTimestamp();
        work();
        return Stopwatch.GetElapsedTime(began).TotalSeconds;
    }
}
