/*
 * Draws the same turned picture twice with ScreenPainter, once on a surface of the graphics card
 * and once on one in memory, and compares the two. The constructor opens a window first, because
 * the card's surface needs its OpenGL context. For each angle the layout is updated, then Draw
 * paints both surfaces and returns a sample of their pixels.
 */
using System.Numerics;
using Desktop.Screens;
using Desktop.Window;
using Framework;
using Framework.Ui;
using Game.Launch;
using Raylib_cs;
using SkiaSharp;

namespace Desktop.Tests;

public sealed class TurnedPictureTests : IDisposable
{
    private const int Width = 1600;
    private const int Height = 900;
    /// <summary>
    /// One pixel in 9 is compared: 160000 of the 1440000.
    /// </summary>
    private const int EachPixel = 9;
    /// <summary>
    /// The mean difference in red, on a scale to 255. Single pixels may differ more, as edges are
    /// smoothed differently.
    /// </summary>
    private const double MostDifference = 1.5;

    private readonly World world = Startup.CreateWorld(seed: 1);

    public TurnedPictureTests() => WindowOpening.Open(Width, Height, "Pictures");

    public void Dispose() => Raylib.CloseWindow();

    /// <summary>The rays behind a winner turn, and go beyond two corners of the window. A driver that clips badly there shows it at some angles only.</summary>
    [Fact]
    public void The_graphics_card_draws_a_large_picture_at_every_angle_as_it_is()
    {
        using var shaper = new TextShaper();
        using var pictures = new PictureStore();
        using var painter = new ScreenPainter(shaper, pictures);
        // Takes the OpenGL context that is current on this thread, which is that of the open
        // window.
        using var context = GRContext.CreateGl(GRGlInterface.Create());
        var size = new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var card = SKSurface.Create(context, budgeted: true, size);
        // Made without a context, so Skia draws it on the processor. This is the picture to
        // measure against.
        using var exact = SKSurface.Create(size);
        (world.Ui.TextMeasurer, world.Ui.Pictures, world.Drawn.ScreenSize) = (shaper, pictures, new Vector2(Width, Height));
        var rays = new SceneObject("rays").AddComponent<Picture>();
        (rays.Source, rays.Width, rays.Height, rays.AnchorX, rays.AnchorY, rays.Offset) = ("pictures/rays", 2040, 2040, Align.Center, Align.Center, new Vector2(-520, 40));

        Assert.All([10, 45, 81, 100, 110.5f, 160, 225, 257, 290], angle =>
        {
            rays.Angle = angle;
            // Done once for both drawings, so that they show the same state.
            world.Ui.UpdateLayout();
            Assert.InRange(Draw(card).Zip(Draw(exact), static (one, other) => Math.Abs(one.Red - other.Red)).Average(), 0, MostDifference);
        });

        IEnumerable<SKColor> Draw(SKSurface surface)
        {
            // The surfaces serve for all angles, so the last picture must go first.
            surface.Canvas.Clear(SKColors.Black);
            // Without saving and restoring, the scale would multiply from one angle to the next.
            surface.Canvas.Save();
            surface.Canvas.Scale(world.Ui.PixelsPerPoint);
            painter.Draw(surface.Canvas, rays, alpha: 1);
            surface.Canvas.Restore();
            using var image = surface.Snapshot();
            using var drawn = SKBitmap.FromImage(image);
            // Copied into a list here, before the bitmap is disposed.
            return [.. drawn.Pixels.Where(static (_, index) => index % EachPixel == 0)];
        }
    }
}
