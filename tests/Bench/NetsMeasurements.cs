using System.Diagnostics;
using Framework;
using Framework.Input;
using Game.App;
using Game.App.Scenes;
using Game.App.Screens;
using Game.Engine;
using Game.Match;
using Game.MatchScreens;

namespace Bench;

/// <summary>What practice costs without a window: the whole scene with its figures, screens and sounds, ball after ball.</summary>
internal static class NetsMeasurements
{
    private const int Minutes = 10;
    private const int TicksInMinute = 60 * World.TicksPerSecond;

    private static readonly Lazy<(double Seconds, long Bytes)> Run = new(Play);

    public static readonly Measurement[] All =
    [
        new("nets_without_a_window", "times real time", static () => 60 / Run.Value.Seconds),
        new("nets_tick", "us", static () => Run.Value.Seconds * 1e6 / TicksInMinute),
        new("nets_garbage", "bytes a tick", static () => Run.Value.Bytes / (double)(Minutes * TicksInMinute)),
    ];

    /// <summary>The seconds that a minute of practice takes, undisturbed by other programs, and the garbage of all.</summary>
    private static (double Seconds, long Bytes) Play()
    {
        var world = Startup.CreateWorld(seed: 1);
        GameScenes.Open("nets");
        UIPracticeModeConfiguration? setUp;
        while ((setUp = world.Scenes.FindFirst<UIPracticeModeConfiguration>()) == null)
            world.Tick();
        world.Tick(2);
        setUp.OnContinue();
        var match = world.Scenes.FindFirst<CoreEngineInterfaceScript>()!.CEI_GetGamePlayBase()!;
        Bat(world, match, TicksInMinute);

        var bytes = GC.GetAllocatedBytesForCurrentThread();
        var fastest = double.MaxValue;
        for (var minute = 0; minute < Minutes; minute++)
        {
            var began = Stopwatch.GetTimestamp();
            Bat(world, match, TicksInMinute);
            fastest = Math.Min(fastest, Stopwatch.GetElapsedTime(began).TotalSeconds);
        }
        return (fastest, GC.GetAllocatedBytesForCurrentThread() - bytes);
    }

    private static void Bat(World world, GamePlayBase match, int ticks)
    {
        for (var tick = 0; tick < ticks; tick++)
        {
            world.Tick();
            if (tick % 30 != 0)
                continue;
            if (match.mCurrGamePlayState == GamePlayState.STATE_WAIT_FOR_USER_INPUT)
            {
                world.Input.Press(Key.Space);
                world.Input.Release(Key.Space);
            }
            else if (match.mCurrGamePlayState == GamePlayState.STATE_GAME_OVER && UiScreenManager.pInstance!.pCurrentScreen is UiDialog verdict)
            {
                verdict.ButtonClick(2);
            }
        }
    }
}
