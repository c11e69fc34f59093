/*
 * Lets xdotool press at (100, 120), drag to (300, 220), release and wander off, then checks that
 * QuickClicks counted one click and kept both its ends.
 */
using System.Diagnostics;
using System.Numerics;

namespace Desktop.Tests;

public sealed class QuickClickTests
{
    [Fact]
    public void A_flick_is_known_from_where_it_began_to_where_it_ended_wherever_the_hand_is_by_now()
    {
        var clicks = new QuickClicks();
        string[] flick = ["mousemove", "100", "120", "mousedown", "1", "sleep", "0.1", "mousemove", "300", "220", "mouseup", "1", "sleep", "0.1", "mousemove", "500", "20"];
        using (var tool = Process.Start("xdotool", flick))
            tool.WaitForExit();
        Thread.Sleep(100);

        Assert.Equal((1, (new Vector2(100, 120), new Vector2(300, 220))), (clicks.Take(), clicks.Last));
        // Taking the count also clears it.
        Assert.Equal(0, clicks.Take());
    }
}
