/*
 * Checks the arithmetic of WindowSize for common displays and scales, without opening a window.
 */
using System.Numerics;
using Desktop.Window;

namespace Desktop.Tests;

public sealed class WindowSizeTests
{
    private const float TitleHeight = 31;
    private const float TaskbarHeight = 48;

    [Theory]
    [InlineData(1366, 768, 1)]
    [InlineData(1920, 1080, 1)]
    [InlineData(1920, 1080, 1.5)]
    [InlineData(2560, 1080, 1.25)]
    [InlineData(3840, 2160, 2)]
    public void A_new_window_lies_between_the_top_of_the_display_and_the_taskbar(int width, int height, float scale)
    {
        var size = WindowSize.Fit(new Vector2(1280, 720), new Vector2(width, height), scale);
        // The window is centred, so as much room lies below it as above. At 768 rows and scale 1,
        // a height of 672 leaves 48 on either side, which is the least that clears the taskbar.
        var above = (height - size.Y) / 2;

        Assert.InRange(above, TitleHeight * scale, height - size.Y - TaskbarHeight * scale);
        Assert.InRange(size.X, 1000, Math.Min(width, 1280 * scale));
        Assert.Equal(16 / 9f, size.X / size.Y, 0.01f);
    }

    /// <summary>
    /// An upright display counts as having room even when it is narrow: 900 by 1600 passes, while
    /// 800 by 600 does not.
    /// </summary>
    [Theory]
    [InlineData(1024, 600, true)]
    [InlineData(800, 600, false)]
    [InlineData(900, 1600, true)]
    public void Only_a_small_display_that_lies_on_its_side_is_filled_unasked(int width, int height, bool hasRoom) =>
        Assert.Equal(hasRoom, WindowSize.HasRoomOn(new Vector2(width, height)));
}
