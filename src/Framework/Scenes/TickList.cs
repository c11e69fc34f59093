/*
 * Keeps active components in one list per step, sorted by place in the order, then by age. Add
 * only queues, so nothing is inserted into a step's list while it runs; Begin sorts newcomers in
 * and runs start steps before the Run methods are called. Disabling removes nothing here: Run
 * drops inactive components as it passes.
 */
namespace Framework;

/// <summary>The components that are active now, in the order in which they run.</summary>
internal sealed class TickList
{
    private readonly List<Component> starting = [];
    private readonly List<Component> physics = [];
    private readonly List<Component> ticking = [];
    private readonly List<Component> after = [];
    private readonly List<Component> arrived = [];

    public TickOrder Order { get; set; } = new();

    public void Add(Component component)
    {
        if (!component.HasStarted)
            starting.Add(component);
        if (component.Steps.Physics || component.Steps.Tick || component.Steps.After)
            arrived.Add(component);
    }

    /// <summary>Lets in what became active since the last tick, and starts what never ran.</summary>
    public void Begin()
    {
        foreach (var component in arrived)
        {
            if (component.Steps.Physics)
                Insert(physics, component);
            if (component.Steps.Tick)
                Insert(ticking, component);
            if (component.Steps.After)
                Insert(after, component);
        }
        // What a start step adds below queues here afresh: it starts in this tick but first ticks
        // in the next.
        arrived.Clear();

        // A start step may add further components; they start in this same tick, after those already waiting.
        for (var index = 0; index < starting.Count; index++)
        {
            var component = starting[index];
            // An inactive one is dropped unstarted; Add queues it again when it is next enabled.
            if (component.HasStarted || !component.IsActive)
                continue;
            component.HasStarted = true;
            World.Current.Guard(component, static starting => starting.Started());
        }
        starting.Clear();
    }

    public void RunPhysics() => Run(physics, static component => component.PhysicsTick());

    public void RunTicks() => Run(ticking, static component => component.Tick());

    public void RunAfterTicks() => Run(after, static component => component.AfterTick());

    private static void Run(List<Component> list, Action<Component> step)
    {
        var kept = 0;
        for (var index = 0; index < list.Count; index++)
        {
            var component = list[index];
            if (!component.IsActive)
                continue;
            // Closes gaps in place: if B of A, B, C is inactive, C moves to slot 1.
            list[kept++] = component;
            if (component.HasStarted)
                World.Current.Guard(component, step);
        }
        list.RemoveRange(kept, list.Count - kept);
    }

    private void Insert(List<Component> list, Component component)
    {
        // A component switched off and on between two runs is still listed; a second entry would
        // run it twice.
        if (!component.IsActive || list.Contains(component))
            return;
        var place = Order.PlaceOf(component.GetType());
        // With places 0, 2, 2 and ages 5, 3, 8, a newcomer of place 2 and age 6 lands at index 2.
        var index = list.Count;
        while (index > 0 && ComesAfter(list[index - 1], place, component.Age))
            index--;
        list.Insert(index, component);
    }

    private bool ComesAfter(Component other, int place, long age)
    {
        var otherPlace = Order.PlaceOf(other.GetType());
        return otherPlace > place || (otherPlace == place && other.Age > age);
    }
}
