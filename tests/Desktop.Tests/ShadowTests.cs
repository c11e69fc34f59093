/*
 * Draws one figure in a real window without shadows, with them, and then both ways again, and
 * compares the pixels. Picture sets the quality, asks for a snapshot, runs a frame and reads the
 * file back.
 */
using Desktop.Start;
using Desktop.Window;
using Framework;
using Framework.Graphics;
using SkiaSharp;

namespace Desktop.Tests;

public sealed class ShadowTests : IDisposable
{
    private const int WithoutShadows = 0;
    private const int WithShadows = 3;

    private readonly string file = Path.Combine(Path.GetTempPath(), $"{Guid.NewGuid()}.png");

    public void Dispose() => File.Delete(file);

    [Fact]
    public void A_man_keeps_no_shadow_on_him_when_the_picture_goes_without_and_has_it_again_afterwards()
    {
        using var window = new GameWindow(new Options { Show = "figure:batsman", Seed = 7, Size = (320, 200) });
        // One tick passes before the first picture; the pictures themselves let no time pass.
        window.GoOn(World.TickSeconds);
        var (plain, shaded) = (Picture(window, WithoutShadows), Picture(window, WithShadows));
        Assert.NotEqual(plain, shaded);
        // Going back shows whether anything of the shaded picture stays on the figure.
        Assert.Equal(plain, Picture(window, WithoutShadows));
        Assert.Equal(shaded, Picture(window, WithShadows));
    }

    /// <summary>The same moment at another quality.</summary>
    private SKColor[] Picture(GameWindow window, int quality)
    {
        (World.Current.Drawn.Quality, World.Current.Drawn.Wanted) = (quality, new Snapshot(file));
        // With no time passing, only the quality differs between two pictures.
        window.GoOn(0);
        using var picture = SKBitmap.Decode(file);
        return picture.Pixels;
    }
}
