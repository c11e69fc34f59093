/*
 * Checks small helpers one by one: number texts, weighted draws, projection on a line, an object
 * pool, the queue to the game thread and single-instance managers. Each case gets its own freshly
 * seeded world, which the pool test uses for its template and the dispatcher test ticks by hand to
 * decide when queued actions run.
 */
using System.Numerics;
using Framework;
using Framework.Ui;
using Game.App.Lifetime;
using Game.App.Utilities;
using Game.Launch;

namespace Game.Tests.App;

public class UtilityTests
{
    private readonly World world = Startup.CreateWorld(seed: 1);

    /// <summary>
    /// Shortening starts at 10,000, not at 1,000, and drops no digits: 12,345 becomes 12.345K.
    /// </summary>
    [Theory]
    [InlineData(9_999, "9999")]
    [InlineData(10_000, "10K")]
    [InlineData(12_345, "12.345K")]
    [InlineData(1_000_000, "1M")]
    [InlineData(2_500_000, "2.5M")]
    [InlineData(2_000_000_000, "2B")]
    public void Large_numbers_are_written_short(int number, string text) =>
        Assert.Equal(text, GenericFunctionHolder.NumberFormatter(number));

    [Fact]
    public void Keys_are_drawn_as_often_as_their_weights_say()
    {
        var chance = new Probability();
        Assert.Equal(-1, chance.GetNextIndex());
        chance.Set([new(4, 1), new(7, 3), new(9, 0)]);
        var drawn = Enumerable.Range(0, 4000).CountBy(_ => chance.GetNextIndex()).ToDictionary();
        // Key 4 holds 1 of 4 weight parts, so about 1000 of 4000 draws. The next sum leaves no
        // draw for key 9 with weight 0.
        Assert.InRange(drawn[4], 900, 1100);
        Assert.Equal(4000, drawn[4] + drawn[7]);
        // Without 7 only 4 and the weightless 9 remain, so 4 must come each time.
        Assert.All(Enumerable.Range(0, 100), _ => Assert.Equal(4, chance.GetNextIndex(exceptKey: 7)));
    }

    /// <summary>
    /// Beyond an end the result is that end: -5 gives 0 and 25 gives 10. The offsets in y and z
    /// have no influence.
    /// </summary>
    [Theory]
    [InlineData(-5, 0)]
    [InlineData(4, 4)]
    [InlineData(25, 10)]
    public void The_nearest_point_of_a_line_lies_on_it(float x, float nearest) =>
        Assert.Equal(new Vector3(nearest, 2, 0), MathUtils.ProjectPointOnLineSegment(new Vector3(0, 2, 0), new Vector3(10, 2, 0), new Vector3(x, 8, 3)));

    [Fact]
    public void A_pool_hands_its_oldest_item_out_again_and_makes_new_ones_when_it_is_empty()
    {
        var pool = new MonobehaviourPool<Label>(world.Ui.Templates.Get("Toast"), new SceneObject("rows"), 1);
        var first = pool.GetItemFromPool();
        var second = pool.GetItemFromPool();
        Assert.Equal([first, second], pool.GetAllExtractedItems());
        pool.ReturnAllItemsToPool();
        Assert.False(first.IsActive || second.IsActive);
        Assert.Same(first, pool.GetItemFromPool());
        Assert.True(first.IsActive);

        // Only first is out now, so index 1 points past the end and must do nothing. Then first is
        // returned twice; were it queued twice, three draws would yield it twice and only two
        // distinct items.
        pool.ReturnItemAtIndex(1);
        pool.ReturnItemAtIndex(0);
        pool.ReturnItemToPool(first);
        Assert.Equal(3, Enumerable.Range(0, 3).Select(_ => pool.GetItemFromPool()).Distinct().Count());
    }

    [Fact]
    public void Other_threads_have_their_actions_run_in_the_game()
    {
        _ = MainThreadDispatcher.Instance;
        var gameThread = Environment.CurrentManagedThreadId;
        var ran = new List<(int Number, bool InGame)>();
        Parallel.For(0, 50, number => MainThreadDispatcher.QueueOnMainThread(() => ran.Add((number, Environment.CurrentManagedThreadId == gameThread))));
        // The inner action is queued while the first tick is running its actions, and must wait
        // for the second tick; otherwise the list would already be empty at the checks between
        // them.
        MainThreadDispatcher.QueueOnMainThread(() => MainThreadDispatcher.QueueOnMainThread(() => ran.Clear()));
        Assert.Empty(ran);
        world.Tick();
        // Sorted first, because parallel callers queue in no fixed order.
        Assert.Equal(Enumerable.Range(0, 50), ran.Select(action => action.Number).Order());
        Assert.All(ran, action => Assert.True(action.InGame));
        world.Tick();
        Assert.Empty(ran);
    }

    [Fact]
    public void A_stray_copy_of_a_manager_leaves_the_first_in_place()
    {
        var first = InterruptHandler.Instance;
        var copy = new SceneObject("stray").AddComponent<InterruptHandler>();
        Assert.False(copy.IsAlive);
        Assert.Same(first, InterruptHandler.Instance);

        // A new world must not keep the manager of the old one.
        Startup.CreateWorld(seed: 1);
        Assert.NotSame(first, InterruptHandler.Instance);
    }
}
