/*
 * Opens the raylib window, builds the world with its renderers and sound, and loops until the
 * window is closed. Run hands each frame's time to Advance, which spends it in whole ticks and
 * keeps the remainder in unspentTime; Draw then gets that remainder as its blend. With
 * options.Shot set, it ticks ahead, saves one picture and returns an exit code instead of looping.
 */
using Desktop.Drawing;
using Desktop.Screens;
using Desktop.Sound;
using Framework;
using Framework.Stores;
using Game.App;
using Raylib_cs;

namespace Desktop;

/// <summary>The native window: it feeds input to the game, moves the game on in fixed ticks and draws it.</summary>
public sealed class GameWindow : IDisposable
{
    private const int MostTicksToCatchUp = 5;

    private readonly Options options;
    private readonly World world;
    private readonly SceneRenderer scene;
    private readonly ScreenSurface screens;
    private readonly Loudspeaker loudspeaker;
    private double unspentTime;

    public GameWindow(Options options)
    {
        this.options = options;
        // This comes first, as raylib can put nothing on the graphics card before InitWindow has
        // made the OpenGL context.
        Open(options);
        world = Startup.CreateWorld(options.Seed ?? (ulong)DateTime.UtcNow.Ticks);
        scene = new SceneRenderer(world);
        screens = new ScreenSurface();
        if (options.Show != null && !Exhibits.Open(world, options.Show))
            Log.Error($"There is nothing to show by the name of {options.Show}");
        loudspeaker = new Loudspeaker(ContentFolder.PathOf("sounds"));
    }

    public int Run()
    {
        if (options.Shot != null)
            return TakePicture(options.Shot);
        while (!Raylib.WindowShouldClose())
        {
            Advance(Raylib.GetFrameTime());
            // Advance leaves less than one tick, so half a tick left over gives a blend of 0.5.
            Draw((float)(unspentTime / World.TickSeconds));
            loudspeaker.Follow(world.Audio);
            Raylib.EndDrawing();
        }
        return 0;
    }

    public void Dispose()
    {
        loudspeaker.Dispose();
        screens.Dispose();
        scene.Dispose();
        // Closing the window takes the OpenGL context with it, so it comes last.
        Raylib.CloseWindow();
    }

    private static void Open(Options options)
    {
        if (OperatingSystem.IsLinux() && Environment.GetEnvironmentVariable("DISPLAY") is null or "")
            throw new WindowUnavailableException("The game needs a display, and none is open here (DISPLAY is not set).");
        Raylib.SetTraceLogLevel(TraceLogLevel.Error);
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.VSyncHint);
        Raylib.InitWindow(options.Width, options.Height, "Ravlo Cricket");
        if (!Raylib.IsWindowReady())
            throw new WindowUnavailableException("The game needs a display with OpenGL 3.3, and this one could not open a window with it.");
        // Otherwise Escape would make WindowShouldClose true and end the loop.
        Raylib.SetExitKey(KeyboardKey.Null);
        Raylib.SetWindowMinSize(960, 600);
    }

    private void Advance(double seconds)
    {
        // Time beyond five ticks is dropped, so a long stall can't pile up ticks. With 2.5 ticks
        // pending, two run and half of one waits.
        unspentTime = Math.Min(unspentTime + seconds, MostTicksToCatchUp * World.TickSeconds);
        while (unspentTime >= World.TickSeconds)
        {
            unspentTime -= World.TickSeconds;
            world.Tick();
        }
    }

    private void Draw(float blend)
    {
        Raylib.BeginDrawing();
        scene.Draw(blend);
        screens.Draw();
    }

    private int TakePicture(string path)
    {
        world.Tick((int)Math.Round(options.At * World.TicksPerSecond) + 1);
        Draw(blend: 1);
        // raylib batches its drawing; without this flush the last of it could be missing from the
        // pixels read back.
        Rlgl.DrawRenderBatchActive();
        var picture = Raylib.LoadImageFromScreen();
        var written = Raylib.ExportImage(picture, path);
        Raylib.UnloadImage(picture);
        return written ? 0 : 1;
    }
}
