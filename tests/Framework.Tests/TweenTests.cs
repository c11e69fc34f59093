/*
 * Checks that a tween object, once stopped and taken again, brings along no callback, delay or
 * replacing name from its earlier use.
 */
using Framework.Tweens;

namespace Framework.Tests;

public class TweenTests
{
    [Fact]
    public void A_tween_that_is_used_again_keeps_nothing_of_its_last_motion()
    {
        var world = new World();
        var thing = new SceneObject("thing");
        var heard = new List<string>();
        var first = Tween.Call(thing, 1, heard, static list => list.Add("first"), Clocks.Screen)
            .Then(() => heard.Add("after the first")).After(5).Replacing("turn");
        Tween.Stop(thing, "turn");
        world.Tick();

        var second = Tween.Start(thing, 0.5f, heard, static (_, _) => { }, Clocks.Screen).Then(() => heard.Add("second"));
        Tween.Stop(thing, "turn");
        world.Tick(World.TicksPerSecond);

        // Unless the same object came back, the list would prove nothing about reuse.
        Assert.Same(first, second);
        Assert.Equal(["second"], heard);
    }
}
