using Game.Home;

namespace Game.Career;

/// <summary>What the finished sets have brought: the countdowns run on while nobody looks at the story, and home marks what can be collected.</summary>
public sealed class StoryRewards : PlayerSingleton<StoryRewards>
{
    /// <summary>The countdown of that set is over.</summary>
    public readonly Signal<int> BecameReady = new();

    private readonly Dictionary<int, TimedProperty> countdowns = [];

    private int ticksSinceLook;

    /// <summary>One of them can be collected now.</summary>
    public bool AreWaiting { get; private set; }

    private static ProfileManager Player => ProfileManager.Instance;

    /// <summary>Begins it, or goes on with it.</summary>
    public TimedProperty CountdownOf(int set)
    {
        if (countdowns.TryGetValue(set, out var known))
            return known;
        var countdown = countdowns[set] = new TimedProperty();
        countdown.ValueChanged.Add((value, _) =>
        {
            if (value > 0 && Player.UpdateLegendaryModeSetReward(set))
                BecameReady.Raise(set);
        });
        countdown.Init($"RewardTimer_SetIndex{set}", StaticGameData.Instance.pGlobalDataInstance._RewardTime, 1, aPresistent: true, aDefaultToMax: false);
        CatchUp(countdown);
        return countdown;
    }

    /// <summary>The energy that is kept for a player who has none left.</summary>
    /// <returns>Its set.</returns>
    public int? FindEnergy()
    {
        for (var set = 0; set < StaticGameData.Instance.GetLegendarySetOfMatchesCount(); set++)
        {
            var reward = new SetReward(set);
            if (reward is not { What.Type: SetRewardType.ENERGY, HasNoRoom: false, IsPaid: false })
                continue;
            // Timers rest while a match is played.
            if (reward.State == SetRewardState.CountingDown)
                CatchUp(CountdownOf(set));
            if (reward.State == SetRewardState.Ready)
                return set;
        }
        return null;
    }

    protected override void Tick()
    {
        if (++ticksSinceLook < World.TicksPerSecond || UiHome.Current == null)
            return;
        (ticksSinceLook, AreWaiting) = (0, false);
        for (var set = 0; set < StaticGameData.Instance.GetLegendarySetOfMatchesCount(); set++)
        {
            if (Player.GetSetRewardState(set) == SetRewardState.CountingDown)
                CountdownOf(set);
            AreWaiting |= Player.GetSetRewardState(set) == SetRewardState.Ready && new SetReward(set) is { HasNoRoom: false, IsPaid: false };
        }
    }

    private static void CatchUp(TimedProperty countdown) => countdown.Update(GlobalTimer.Instance.mRunningTime, error: !GlobalTimer.Instance.Ready);
}
