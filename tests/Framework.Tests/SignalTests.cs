/*
 * Shows that a signal and a value held in static fields belong to the current world. Each test
 * starts with a new World, which drops the listeners and values that an earlier test left behind
 * those shared fields.
 */
namespace Framework.Tests;

public sealed class SignalTests
{
    private static readonly Signal<int> Scored = new();
    private static readonly PerWorld<int> Runs = new(static () => 7);

    [Fact]
    public void Nothing_behind_a_static_name_reaches_the_next_world()
    {
        _ = new World();
        var heard = new List<int>();
        Scored.Add(heard.Add);
        // The value starts at 7 from its factory and becomes 8, which is what is raised. The
        // second world starts at 7 again and has no listener to hear the 4.
        Runs.Value++;
        Scored.Raise(Runs.Value);

        _ = new World();
        Scored.Raise(4);
        Assert.Equal([8], heard);
        Assert.Equal(7, Runs.Value);
    }

    [Fact]
    public void A_destroyed_component_hears_nothing_more()
    {
        _ = new World();
        var scorer = new SceneObject("Scorer").AddComponent<Scorer>();
        Scored.Add(scorer.Note);
        Scored.Raise(1);
        scorer.Destroy();
        Scored.Raise(6);
        Assert.Equal((1, false), (scorer.Total, Scored.HasListeners));
    }

    [Fact]
    public void A_failing_listener_is_kept_as_a_fault_and_the_others_still_hear()
    {
        _ = new World();
        var heard = new List<int>();
        // Added before the good listener, so an exception that broke off the raise would leave
        // heard empty.
        Scored.Add(_ => throw new InvalidOperationException("no display"));
        Scored.Add(heard.Add);
        Scored.Raise(2);
        Assert.Equal([2], heard);
        Assert.Contains("no display", Assert.Single(Faults.Take()));
    }

    private sealed class Scorer : Component
    {
        public int Total { get; private set; }

        public void Note(int runs) => Total += runs;
    }
}
