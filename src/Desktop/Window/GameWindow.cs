using System.Diagnostics;
using System.Numerics;
using System.Runtime.InteropServices;
using Desktop.Drawing;
using Desktop.Input;
using Desktop.Memory;
using Desktop.Screens;
using Desktop.Sound;
using Desktop.Start;
using Framework;
using Framework.Graphics;
using Framework.Stores;
using Game.App.Developer;
using Game.App.Lifetime;
using Game.Launch;
using Game.Modes;
using Raylib_cs;

namespace Desktop.Window;

/// <summary>The native window: it feeds input to the game, moves the game on in fixed ticks and draws it.</summary>
public sealed class GameWindow : IDisposable
{
    private const int MostTicksToCatchUp = 5;
    private const int BestQuality = 4;

    /// <summary>By then the splash has made way for the home screen, and in the nets the first ball has been hit.</summary>
    private const double SecondsToComeAlive = 5.5;

    /// <summary>A display may lose the picture, as when another window lay over it or its size changed, and doesn't say so.</summary>
    private const double MostSecondsPerPicture = 0.5;

    /// <summary>Ctrl+C, a closed terminal, a player who logs off: each ends the game as the closed window does, and nothing is left half done.</summary>
    private static readonly PosixSignal[] EndingSignals = [PosixSignal.SIGINT, PosixSignal.SIGHUP, PosixSignal.SIGTERM];

    private const int UsualWidth = 1280;
    private const int UsualHeight = 720;

    private readonly Options options;
    private readonly World world;
    private readonly SceneRenderer scene;
    private readonly ScreenSurface screens;
    private readonly WindowInput input;
    private readonly Loudspeaker? loudspeaker;
    private readonly PictureStore pictures = new();
    private readonly StartTime startTime = new();
    private double unspentTime;
    private long lastFrame = Stopwatch.GetTimestamp();
    private long lastPicture;

    public GameWindow(Options options)
    {
        this.options = options;
        NativeHeap.KeepTogether();
        ReadAhead.ForFirstScreen(pictures);
        Open(options);
        screens = new ScreenSurface(pictures);
        if (options.Shot == null)
        {
            Rehearsal.Run(screens);
            ReadAhead.ForFirstTables();
            // Drawn earlier, it would wait for the first drawing to be read.
            WindowIcon.Show(pictures);
        }
        world = Startup.CreateWorld(options.Seed ?? (ulong)DateTime.UtcNow.Ticks, options.DataFolder);
        DeveloperMode.IsOn = options.IsDeveloper;
        if (options.IsDeveloper)
            new SceneObject("button list").AddComponent<ButtonList>();
        FullScreen.Recall(world);
        MeasureWindow();
        scene = new SceneRenderer(world);
        screens.TextureOf = scene.TextureOf;
        MatchMemory.Watch(world, scene, screens, pictures);
        screens.Follow(world);
        input = new WindowInput(world);
        OpenFirst();
        if (options.Shot == null)
            loudspeaker = new Loudspeaker(ContentFolder.PathOf("sounds"));
    }

    public int Run()
    {
        if (options.Shot != null)
            return TakePicture(options.Shot);
        var isAskedToEnd = false;
        PosixSignalRegistration[] signals = [.. Array.ConvertAll(EndingSignals, signal => PosixSignalRegistration.Create(signal, asked => isAskedToEnd = asked.Cancel = true))];
        while (!Raylib.WindowShouldClose() && !world.IsQuitting && !isAskedToEnd)
            RunFrame();
        Array.ForEach(signals, static signal => signal.Dispose());
        return 0;
    }

    /// <summary>Takes in what the player did, moves the game on to now and shows it.</summary>
    public void RunFrame()
    {
        MeasureWindow();
        input.Read();
        InterruptHandler.Instance.IsMinimised = Raylib.IsWindowMinimized();
        InterruptHandler.Instance.IsPaused = !Raylib.IsWindowFocused() || InterruptHandler.Instance.IsMinimised;
        FullScreen.Follow(world);
        var now = Stopwatch.GetTimestamp();
        GoOn(Stopwatch.GetElapsedTime(lastFrame, now).TotalSeconds);
        lastFrame = now;
    }

    /// <summary>Moves the game on by the time that the last picture was seen, and shows the next.</summary>
    internal void GoOn(double seconds)
    {
        Advance(seconds);
        scene.GetReady();
        loudspeaker?.Follow(world.Audio);
        if (MustDraw())
            ShowFrame();
        else
            WaitForNextTick();
    }

    public void Dispose()
    {
        InterruptHandler.Instance.IsPaused = true;
        Startup.End(world);
        loudspeaker?.Dispose();
        screens.Dispose();
        scene.Dispose();
        Raylib.CloseWindow();
    }

    private static void Open(Options options)
    {
        DisplayCheck.Pass();
        // Unless it always runs, a minimised window sleeps until it is back, and the match never hears that it has to pause.
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.VSyncHint | ConfigFlags.AlwaysRunWindow);
        var (width, height) = options.Size ?? (UsualWidth, UsualHeight);
        WindowOpening.Open(width, height, "Ravlo Cricket");
        if (options is { Size: null, Shot: null })
            WindowSize.Suit();
        Raylib.SetExitKey(KeyboardKey.Null);
        WindowSize.Limit();
    }

    private void OpenFirst()
    {
        if (options is { Show: null, Screen: null, Shot: null })
        {
            GameScenes.Begin();
        }
        else if (options.Show == null)
        {
            GameScenes.Open(options.Screen ?? "start");
            if (options is { Shot: not null, Screen: "nets" })
                new SceneObject("Model", scene: world.Scenes.Persistent).AddComponent<ModelBatsman>();
            else if (options.Shot != null)
                new ModelPlayer().TakeControls();
        }
        else
        {
            Exhibits.Open(world, options.Show);
        }
    }

    private void MeasureWindow() => world.Drawn.ScreenSize = new Vector2(Raylib.GetRenderWidth(), Raylib.GetRenderHeight());

    private void Advance(double seconds)
    {
        unspentTime = Math.Min(unspentTime + seconds, MostTicksToCatchUp * World.TickSeconds);
        while (unspentTime >= World.TickSeconds)
        {
            unspentTime -= World.TickSeconds;
            world.Tick();
        }
    }

    /// <summary>A screen on which nothing moves is left as it is: that keeps a waiting game cool and quiet.</summary>
    private bool MustDraw() => IsDue && MayHaveChanged && !Raylib.IsWindowMinimized();

    /// <summary>Weak machines show fewer pictures and keep their strength for the game.</summary>
    private bool IsDue => world.Drawn.MostFrames == 0 || Stopwatch.GetElapsedTime(lastPicture).TotalSeconds > 0.95 / world.Drawn.MostFrames;

    private bool MayHaveChanged =>
        scene.IsStale || screens.IsStale || Stopwatch.GetElapsedTime(lastPicture).TotalSeconds > MostSecondsPerPicture;

    private void ShowFrame()
    {
        Draw((float)(unspentTime / World.TickSeconds));
        if (world.Drawn.Wanted is { } snapshot)
            Keep(snapshot);
        EndDrawing();
        lastPicture = Stopwatch.GetTimestamp();
        if (startTime.HasJustCome(world))
            ReadAhead.ForLater(pictures, scene);
    }

    private void Keep(Snapshot snapshot)
    {
        var picture = ReadScreen();
        (snapshot.IsWritten, world.Drawn.Wanted) = (Raylib.ExportImage(picture, snapshot.Path), null);
        Raylib.UnloadImage(picture);
    }

    /// <summary>Rather a little too long than waking once more for nothing.</summary>
    private void WaitForNextTick()
    {
        Thread.Sleep((int)Math.Ceiling((World.TickSeconds - unspentTime) * 1000));
        Clicks.Poll();
    }

    /// <summary>Raylib's own way lets nobody look at what has come before the window has read it.</summary>
    internal static void EndDrawing()
    {
        Rlgl.DrawRenderBatchActive();
        Raylib.SwapScreenBuffer();
        Clicks.Poll();
    }

    private void Draw(float blend)
    {
        Raylib.BeginDrawing();
        scene.Draw(blend);
        screens.Draw(scene.Still);
    }

    private Image PictureAfter(int ticks)
    {
        for (; ticks > 0; ticks--)
        {
            world.Tick();
            scene.GetReady(atOnce: true);
        }
        world.Drawn.Quality = BestQuality;
        Draw(blend: 1);
        return ReadScreen();
    }

    // Raylib's own way takes a display that shows things larger for a larger picture.
    private static unsafe Image ReadScreen()
    {
        Rlgl.DrawRenderBatchActive();
        var (width, height) = (Raylib.GetRenderWidth(), Raylib.GetRenderHeight());
        return new Image { Data = Rlgl.ReadScreenPixels(width, height), Width = width, Height = height, Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8 };
    }

    private Image StripFrom(Image first)
    {
        var (moments, apart) = options.Strip;
        var across = Math.Min(moments, 4);
        var whole = new Rectangle(0, 0, first.Width, first.Height);
        var sheet = Raylib.GenImageColor(across * first.Width, (moments + across - 1) / across * first.Height, Color.Black);
        for (var moment = 0; moment < moments; moment++)
        {
            var picture = moment == 0 ? first : PictureAfter((int)Math.Round(apart * World.TicksPerSecond));
            Raylib.ImageDraw(ref sheet, picture, whole, whole with { X = moment % across * whole.Width, Y = moment / across * whole.Height }, Color.White);
            Raylib.UnloadImage(picture);
        }
        return sheet;
    }

    private int TakePicture(string path)
    {
        var seconds = options.At ?? (options.Show == null ? SecondsToComeAlive : 0);
        var picture = PictureAfter((int)Math.Round(seconds * World.TicksPerSecond) + 1);
        if (options.Strip.Moments > 1)
            picture = StripFrom(picture);
        var written = Raylib.ExportImage(picture, path);
        Raylib.UnloadImage(picture);
        if (!written)
            Log.Error($"The picture can't be written to {path}; its folder has to exist, and its name to end with .png");
        return written ? 0 : 1;
    }
}
