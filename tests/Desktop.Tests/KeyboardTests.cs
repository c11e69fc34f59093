/*
 * Switches the X keyboard layout with setxkbmap, strikes keys with xdotool and checks which Key
 * values the world's input reports. The constructor opens a real window, and Dispose puts the
 * layout back to "us" before closing it, because the layout belongs to the display and not to the
 * test. Each press and release is followed by LookUntil, which runs frames through Look until
 * Raylib sees the change.
 */
using System.Diagnostics;
using System.Numerics;
using Desktop.Input;
using Desktop.Window;
using Framework;
using Framework.Input;
using Raylib_cs;

namespace Desktop.Tests;

/// <summary>The screens show letters, so a key does what its letter says, wherever it lies.</summary>
public sealed class KeyboardTests : IDisposable
{
    private readonly World world = new();
    private readonly WindowInput input;

    public KeyboardTests()
    {
        Raylib.SetConfigFlags(ConfigFlags.AlwaysRunWindow | ConfigFlags.UndecoratedWindow);
        Raylib.InitWindow(960, 540, "Keys");
        world.Drawn.ScreenSize = new Vector2(960, 540);
        input = new WindowInput(world);
        Look();
    }

    public void Dispose()
    {
        Run("setxkbmap", "us");
        Raylib.CloseWindow();
    }

    [Theory]
    [InlineData("us", "w a z x m", "W A Z X M")]
    [InlineData("fr", "w a z x m comma", "W A Z X M")]
    [InlineData("de", "z y 1", "Z Y Digit1")]
    [InlineData("us dvorak", "w a z x m", "W A Z X M")]
    [InlineData("tr f", "x", "X")]
    [InlineData("gr", "Greek_alpha Greek_omega", "A V")]
    public void A_key_is_known_by_the_letter_that_it_types(string keyboard, string struck, string heard)
    {
        Run("setxkbmap", keyboard);
        Look();
        List<Key> keys = [];
        foreach (var key in struck.Split(' '))
        {
            Run("xdotool", $"keydown {key}");
            LookUntil(isDown: true);
            // WentDown is asked right after the last frame that LookUntil ran. A key that counts
            // as two values, or as none, makes the joined text differ from the expected one.
            keys.AddRange(Enum.GetValues<Key>().Where(world.Input.WentDown));
            Run("xdotool", $"keyup {key}");
            LookUntil(isDown: false);
            Assert.DoesNotContain(Enum.GetValues<Key>(), world.Input.IsHeld);
        }
        Assert.Equal(heard, string.Join(' ', keys));
    }

    private static void Run(string program, string words)
    {
        // Splitting at spaces makes "us dvorak" two arguments, the layout and its variant.
        using var tool = Process.Start(program, words.Split(' '));
        tool.WaitForExit();
        Assert.Equal(0, tool.ExitCode);
    }

    /// <summary>A busy machine takes its time to tell the window.</summary>
    private void LookUntil(bool isDown)
    {
        var begun = Stopwatch.StartNew();
        // One frame runs even if the state already fits. After ten seconds the loop just ends, and
        // the caller's assertions have to notice.
        do
            Look();
        while (Enum.GetValues<KeyboardKey>().Any(static key => Raylib.IsKeyDown(key)) != isDown && begun.Elapsed.TotalSeconds < 10);
    }

    private void Look()
    {
        Raylib.BeginDrawing();
        Thread.Sleep(10);
        GameWindow.EndDrawing();
        input.Read();
        world.Tick();
    }
}
