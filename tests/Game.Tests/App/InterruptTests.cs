/*
 * Checks that InterruptHandler tells its listeners about changes of IsPaused only, and that a new
 * world starts without the old listeners. The list of what was told is shared by both halves of
 * the test.
 */
using Game.App.Lifetime;
using Game.Launch;

namespace Game.Tests.App;

public class InterruptTests
{
    [Fact]
    public void Several_reasons_to_pause_are_told_once_each_way()
    {
        Startup.CreateWorld(seed: 1);
        var told = new List<bool>();
        InterruptHandler.OnApplicationPauseEvent.Add(told.Add);
        // Of these five values only the first true and the false after it are changes, hence
        // [true, false].
        foreach (var isAway in (bool[])[false, true, true, false, false])
            InterruptHandler.Instance.IsPaused = isAway;
        InterruptHandler.OnApplicationPauseEvent.Remove(told.Add);
        InterruptHandler.Instance.IsPaused = true;
        Assert.Equal([true, false], told);

        // Who listened to one game hears nothing of the next.
        InterruptHandler.OnApplicationPauseEvent.Add(told.Add);
        Startup.CreateWorld(seed: 1);
        InterruptHandler.Instance.IsPaused = true;
        Assert.Equal([true, false], told);
    }
}
