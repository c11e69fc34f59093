/*
 * Starts iterator tasks on a component and checks in which tick they go on, end or fail. StartTask
 * runs a task up to its first yield within the call; after that world.Tick moves it along. The
 * tasks write into the list said, whose order and length show what ran when.
 */
using Framework.Tasks;

namespace Framework.Tests;

public class TaskTests
{
    private readonly World world = new();
    private readonly List<string> said = [];

    [Fact]
    public void A_task_runs_to_its_first_wait_at_once_and_goes_on_tick_by_tick()
    {
        var speaker = new SceneObject("speaker").AddComponent<Speaker>();
        speaker.StartTask(Count());
        Assert.Equal(["one"], said);
        world.Tick();
        Assert.Equal(["one", "two"], said);
        // The second begins in tick 1 and lasts 60 ticks. At tick 60 it is not over; by tick 62 it
        // is, with one tick to spare.
        world.Tick(59);
        Assert.Equal(["one", "two"], said);
        world.Tick(2);
        Assert.Equal(["one", "two", "three"], said);

        IEnumerator<Wait> Count()
        {
            said.Add("one");
            yield return Wait.NextTick;
            said.Add("two");
            yield return Wait.Seconds(1, Clocks.Match);
            said.Add("three");
        }
    }

    [Fact]
    public void A_task_goes_on_in_the_tick_in_which_the_one_it_waits_for_ends()
    {
        var speaker = new SceneObject("speaker").AddComponent<Speaker>();
        speaker.StartTask(Outer());
        world.Tick(2);
        // Outer was started first but waits for Inner, and it still goes on in tick 2, without
        // losing a tick to the order of starting.
        Assert.Equal(["inner 2", "outer 2"], said);

        IEnumerator<Wait> Outer()
        {
            yield return Wait.For(speaker.StartTask(Inner()));
            said.Add($"outer {world.TickCount}");
        }

        IEnumerator<Wait> Inner()
        {
            yield return Wait.NextTick;
            yield return Wait.NextTick;
            said.Add($"inner {world.TickCount}");
        }
    }

    [Fact]
    public void Tasks_end_when_their_object_is_switched_off()
    {
        var speaker = new SceneObject("speaker").AddComponent<Speaker>();
        speaker.StartTask(Forever());
        world.Tick(2);
        // Switching off ends the task for good, with no tick needed in between; switching on does
        // not bring it back. The count of 3 is one from the start and two from the ticks.
        speaker.Object.IsActive = false;
        speaker.Object.IsActive = true;
        world.Tick(5);
        Assert.Equal(3, said.Count);

        IEnumerator<Wait> Forever()
        {
            while (true)
            {
                said.Add("here");
                yield return Wait.NextTick;
            }
        }
    }

    [Fact]
    public void A_task_that_fails_while_it_waits_ends_alone()
    {
        // Puts faults into the same list as the tasks' words, so the comparison also shows that
        // the fault is reported before the waiting task goes on.
        world.Report = (_, fault) => said.Add(fault.Message);
        var speaker = new SceneObject("speaker").AddComponent<Speaker>();
        speaker.StartTask(Follow());
        world.Tick(3);
        Assert.Equal(["no such player", "followed"], said);

        IEnumerator<Wait> Follow()
        {
            yield return Wait.For(speaker.StartTask(Fail()));
            said.Add("followed");
        }

        IEnumerator<Wait> Fail()
        {
            // The exception comes from the condition, not from the task's own body. For the task
            // that waits, a failed task counts as ended.
            yield return Wait.For(static () => throw new InvalidOperationException("no such player"));
        }
    }

    private sealed class Speaker : Component;
}
