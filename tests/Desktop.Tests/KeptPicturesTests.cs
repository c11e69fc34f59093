/*
 * Compares two ways to draw the same user interface: from kept pictures, through SettledLayer or
 * Overlay, and from nothing, through ScreenPainter alone. Each test sets a scene and calls Compare
 * once per picture, which moves clock and world on, draws both surfaces and measures how far they
 * are apart. Both ways share one painter, text shaper and picture store, so a difference comes
 * from the keeping and not from the means of drawing.
 */
using System.Numerics;
using Desktop.Screens;
using Framework;
using Framework.Input;
using Framework.Ui;
using Game.Launch;
using Game.Modes;
using Game.Tests.Walk;
using SkiaSharp;

namespace Desktop.Tests;

/// <summary>Screens are shown from pictures that are kept. Nobody may see that.</summary>
public sealed class KeptPicturesTests : IDisposable
{
    private const int Width = 640;
    private const int Height = 360;

    /// <summary>What slides is shown on whole pixels, so for that moment its edges lie up to half a pixel off.</summary>
    private const double MostDifference = 0.003;

    private readonly World world = Startup.CreateWorld(seed: 1);

    /// <summary>A countdown that changes its second wouldn't stand still.</summary>
    private readonly WalkClock clock = new();
    private readonly TextShaper shaper = new();
    private readonly PictureStore pictures = new();
    private readonly ScreenPainter painter;
    private readonly SettledLayer kept;
    private readonly Overlay overlay;
    private readonly SKSurface shown = Make(Width, Height);
    private readonly SKSurface drawnAnew = Make(Width, Height);

    public KeptPicturesTests()
    {
        // The clock, screen size, text measurer and pictures are set before a test opens a scene,
        // so its first layout already uses them.
        world.RealTime = clock;
        world.Drawn.ScreenSize = new Vector2(Width, Height);
        (world.Ui.TextMeasurer, world.Ui.Pictures) = (shaper, pictures);
        painter = new ScreenPainter(shaper, pictures);
        kept = new SettledLayer(Make, painter);
        overlay = new Overlay(Make, painter);
        kept.Resize(new SKSizeI(Width, Height));
    }

    /// <summary>
    /// Goes from the users to what they use: the two layers hold the painter, and the painter holds
    /// the shaper and the pictures.
    /// </summary>
    public void Dispose()
    {
        kept.Dispose();
        overlay.Dispose();
        painter.Dispose();
        shaper.Dispose();
        pictures.Dispose();
        shown.Dispose();
        drawnAnew.Dispose();
    }

    [Fact]
    public void A_popup_comes_and_goes_over_the_home_screen_while_keys_light_its_buttons()
    {
        GameScenes.Open("home");
        // Tab comes before, between and after the two presses of Escape, so the lit button changes
        // with the popup there and without it.
        for (var tick = 0; tick < 160; tick++)
        {
            if (tick is 60 or 120)
                Press(Key.Escape);
            if (tick is 50 or 75 or 100 or 140)
                Press(Key.Tab);
            Compare(ground: null);
        }
        Assert.True(kept.IsComplete);
    }

    [Fact]
    public void A_match_stands_still_behind_its_buttons_and_goes_on()
    {
        var hud = new SceneObject("hud");
        hud.AddComponent(new Panel { Width = Length.Fill, Height = Length.Fill });
        new SceneObject("pause", hud).AddComponent(new Button { Width = 300, Height = 200, Look = world.Ui.Theme.Control("press") });
        // The surface for comparison is borrowed to make a plain green ground. The snapshot keeps
        // its green when DrawAnew later paints over the surface.
        drawnAnew.Canvas.Clear(SKColors.ForestGreen);
        using var match = drawnAnew.Snapshot();
        // Ticks 0 to 10 play, 11 to 19 stand still and 20 to 29 play again, so the drawing passes
        // from the overlay to the settled layer and back.
        for (var tick = 0; tick < 30; tick++)
            Compare(match, isPlaying: tick is <= 10 or >= 20);
    }

    [Fact]
    public void The_parts_over_a_match_follow_it_from_ball_to_ball()
    {
        GameScenes.Open("match");
        new ModelPlayer().TakeControls();
        drawnAnew.Canvas.Clear(SKColors.ForestGreen);
        using var match = drawnAnew.Snapshot();
        for (var picture = 0; picture < 150; picture++)
        {
            // Compare adds one tick of its own, so pictures are 8 ticks apart and 150 of them
            // cover 1200 ticks.
            world.Tick(7);
            Compare(match, isPlaying: true);
        }
    }

    private static SKSurface Make(int width, int height) =>
        SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul));

    private void Press(Key key)
    {
        world.Input.Press(key);
        world.Input.Release(key);
    }

    /// <summary>
    /// World and layout move on once, before either drawing, so both show the same moment. While
    /// playing, a ground is required; standing still, null means that there is nothing behind the
    /// screens.
    /// </summary>
    private void Compare(SKImage? ground, bool isPlaying = false)
    {
        clock.Tick();
        world.Tick();
        world.Ui.UpdateLayout();
        shown.Canvas.Clear(SKColors.Black);
        if (isPlaying)
        {
            shown.Canvas.DrawImage(ground, 0, 0, SKSamplingOptions.Default);
            overlay.Draw(shown.Canvas, world.Ui);
        }
        else
        {
            kept.Draw(shown.Canvas, world.Ui, ground, isNextTick: true);
        }
        DrawAnew(ground);
        Assert.InRange(Difference(), 0, MostDifference);
    }

    private void DrawAnew(SKImage? ground)
    {
        var canvas = drawnAnew.Canvas;
        canvas.Clear(SKColors.Black);
        if (ground != null)
            canvas.DrawImage(ground, 0, 0, SKSamplingOptions.Default);
        // Only the interface is scaled from points to pixels. Restore takes the scale off again,
        // or the next picture's ground would be drawn enlarged or shrunk.
        canvas.Save();
        canvas.Scale(world.Ui.PixelsPerPoint);
        foreach (var root in world.Ui.Roots)
            painter.Draw(canvas, root, alpha: 1);
        canvas.Restore();
    }

    /// <summary>How far the two pictures are apart on average, from 0 to 1.</summary>
    private double Difference()
    {
        // Both surfaces have the same size and format, so their bytes pair up: 640 x 360 pixels of
        // 4 bytes are 921,600. The limit of 0.003 allows 0.765 of 255 steps per byte on average,
        // so a small patch may differ strongly and still pass.
        using var one = shown.PeekPixels();
        using var other = drawnAnew.PeekPixels();
        var left = one.GetPixelSpan();
        var right = other.GetPixelSpan();
        var sum = 0L;
        for (var index = 0; index < left.Length; index++)
            sum += Math.Abs(left[index] - right[index]);
        return sum / 255.0 / left.Length;
    }
}
