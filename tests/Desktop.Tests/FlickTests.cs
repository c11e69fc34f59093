/*
 * Drives a real window with xdotool and checks which strokes the world's input reports. Strokes
 * starts the tool in a process of its own and meanwhile alternates between Look, which shows a
 * slow picture and reads the input, and the ticks due for that picture. A stroke is the way from
 * where the pointer went down to where it went up.
 */
using System.Diagnostics;
using System.Numerics;
using Desktop.Input;
using Desktop.Window;
using Framework;
using Raylib_cs;

namespace Desktop.Tests;

/// <summary>What a quick hand does between two pictures counts all the same, in its order.</summary>
public sealed class FlickTests : IDisposable
{
    private const int MillisecondsPerPicture = 60;

    private readonly World world = new();
    private readonly WindowInput input;

    public FlickTests()
    {
        Raylib.SetConfigFlags(ConfigFlags.AlwaysRunWindow | ConfigFlags.UndecoratedWindow);
        Raylib.InitWindow(960, 540, "Flicks");
        Raylib.SetWindowPosition(0, 0);
        world.Drawn.ScreenSize = new Vector2(960, 540);
        input = new WindowInput(world);
        Look();
    }

    public void Dispose() => Raylib.CloseWindow();

    [Theory]
    [InlineData("mousedown 1 mousemove 500 200 mouseup 1")]
    [InlineData("mousedown 1 sleep 0.005 mousemove 400 250 sleep 0.005 mousemove 500 200 mouseup 1 sleep 0.01 mousemove 300 300")]
    [InlineData("mousedown 1 sleep 0.01 mousemove 500 200 sleep 0.2 mouseup 1 sleep 0.01 mousemove 300 300")]
    public void A_flick_leads_from_where_it_began_to_where_it_ended(string flick)
    {
        // From (300, 300) to (500, 200) is 200 right and 100 up in window pixels; the world counts
        // twice as many units and upwards, hence (400, 200). Repeating it lets the flick fall
        // differently between pictures.
        for (var time = 0; time < 5; time++)
            Assert.Equal([new Vector2(400, 200)], Strokes($"mousemove 300 300 sleep 0.1 {flick}"));
    }

    [Fact]
    public void Two_flicks_between_two_pictures_are_two() => Assert.Equal(
        [new Vector2(400, 200), new Vector2(-400, 200)],
        Strokes("mousemove 300 300 sleep 0.1 mousedown 1 sleep 0.005 mousemove 500 200 sleep 0.005 mouseup 1 mousedown 1 sleep 0.005 mousemove 300 100 sleep 0.005 mouseup 1"));

    private List<Vector2> Strokes(string deeds)
    {
        List<Vector2> strokes = [];
        Vector2 begin = default;
        using var hand = Process.Start("xdotool", deeds.Split(' '));
        // Pictures count only once the tool has exited, so its last deeds are still read and
        // ticked through.
        for (var picturesAfter = 0; picturesAfter < 3; picturesAfter += hand.HasExited ? 1 : 0)
        {
            Look();
            for (var tick = 0; tick < MillisecondsPerPicture * World.TicksPerSecond / 1000; tick++)
            {
                world.Tick();
                // Down is looked at before up, so a press and release within one tick are measured
                // from the new beginning.
                if (world.Input.PointerWentDown)
                    begin = world.Input.Pointer;
                if (world.Input.PointerWentUp)
                    strokes.Add(Vector2.Round(world.Input.Pointer - begin));
            }
        }
        return strokes;
    }

    private void Look()
    {
        Raylib.BeginDrawing();
        Thread.Sleep(MillisecondsPerPicture);
        GameWindow.EndDrawing();
        input.Read();
    }
}
