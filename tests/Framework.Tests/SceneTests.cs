/*
 * Pins down the order of component steps, the change of scenes and the arithmetic of transforms.
 * The small components at the end write each step into a static list, which the tests compare
 * after ticking or destroying. The constructor empties that list, because it outlives the test
 * instance.
 */
using System.Numerics;

namespace Framework.Tests;

public class SceneTests
{
    private static readonly List<string> Steps = [];
    private readonly World world = new();

    public SceneTests() => Steps.Clear();

    [Fact]
    public void Steps_run_in_the_order_that_the_game_relies_on()
    {
        // The tick order names Second first although First is added first. Only Tick follows it:
        // Started and the steps of destruction keep the order of adding.
        world.TickOrder = new TickOrder(typeof(Second), typeof(First));
        var place = new SceneObject("place");
        place.AddComponent<First>();
        Assert.Equal(["First created", "First enabled"], Steps);
        place.AddComponent<Second>();
        Steps.Clear();

        // Started waits for the first tick and runs on both components before either ticks;
        // AfterTick comes when both have ticked.
        world.Tick();
        Assert.Equal(["First started", "Second started", "Second tick", "First tick", "First after"], Steps);
        Steps.Clear();

        // Destruction takes effect within the call, and each component is disabled and destroyed
        // before the next one's turn.
        place.Destroy();
        Assert.False(place.IsAlive);
        Assert.Equal(["First disabled", "First destroyed", "Second disabled", "Second destroyed"], Steps);
    }

    [Fact]
    public void Unloading_a_scene_disables_its_objects_while_the_others_are_still_there()
    {
        var found = false;
        world.Scenes.Define("old", scene =>
        {
            // Save runs when the saver is disabled, so found records whether score could still be
            // looked up at that moment of the unloading.
            new SceneObject("saver").AddComponent<Saver>().Save = () => found = world.Scenes.FindObject("score") != null;
            new SceneObject("score", scene: scene).Tag = "book";
        });
        world.Scenes.Define("new", _ => { });
        world.Scenes.Load("old");
        world.Tick(2);
        world.Scenes.Load("new");
        world.Tick(2);
        Assert.True(found);
        Assert.Null(world.Scenes.FindObject("score"));
        Assert.Equal("new", world.Scenes.Active.Name);
    }

    [Fact]
    public void Yaw_ninety_looks_towards_plus_x_and_a_child_keeps_its_place_when_it_changes_hands()
    {
        var hand = new SceneObject("hand").Transform;
        hand.Position = new Vector3(1, 2, 3);
        hand.Rotation = Transform.Turn(0, 90, 0);
        Assert.Equal(1, hand.Forward.X, 5);

        var ball = new SceneObject("ball").Transform;
        ball.Position = new Vector3(5, 0, 0);
        // A new parent changes the local position and keeps the world one. A local step of 1 along
        // z then points along the hand's forward, which is plus x, so x becomes 1 + 1 = 2.
        ball.SetParent(hand);
        Assert.Equal(5, ball.Position.X, 4);
        ball.LocalPosition = Vector3.UnitZ;
        Assert.Equal(2, ball.Position.X, 4);
    }

    [Fact]
    public void Drawing_blends_a_move_but_not_a_cut()
    {
        var camera = new SceneObject("camera").Transform;
        // The tick makes 0 the earlier position, so half way to 2 is 1. Place leaves nothing to
        // blend from, and the same share gives 10.
        world.Tick();
        camera.Position = new Vector3(2, 0, 0);
        Assert.Equal(1, camera.WorldBetweenTicks(0.5f).Translation.X, 4);
        camera.Place(new Vector3(10, 0, 0), Quaternion.Identity);
        Assert.Equal(10, camera.WorldBetweenTicks(0.5f).Translation.X, 4);
    }

    private class First : Component
    {
        protected override void Created() => Say("created");

        protected override void Enabled() => Say("enabled");

        protected override void Started() => Say("started");

        protected override void Tick() => Say("tick");

        protected override void AfterTick() => Say("after");

        protected override void Disabled() => Say("disabled");

        protected override void Destroyed() => Say("destroyed");

        protected void Say(string step) => Steps.Add($"{GetType().Name} {step}");
    }

    private sealed class Second : Component
    {
        protected override void Started() => Steps.Add("Second started");

        protected override void Tick() => Steps.Add("Second tick");

        protected override void Disabled() => Steps.Add("Second disabled");

        protected override void Destroyed() => Steps.Add("Second destroyed");
    }

    private sealed class Saver : Component
    {
        /// <summary>
        /// Does nothing by default, so that a saver disabled before it is given an action does not
        /// fail.
        /// </summary>
        public Action Save { get; set; } = () => { };

        protected override void Disabled() => Save();
    }
}
