using Framework.Ui;
using Game.Home;

namespace Game.Pvp;

/// <summary>The seven steps of a round of the winning streak, with what each pays.</summary>
public sealed class StreakStrip : Component
{
    private const float SecondsBeforeFreshStep = 0.6f;
    private const float SecondsAStep = 0.5f;

    public Rows _Steps = null!;

    private IReadOnlyList<StreakStep> steps = [];

    public void Show(IEnumerable<PvpSingleWinstreakReward> rewards, int reached) =>
        steps = _Steps.Show(rewards.Index(), (StreakStep step, (int Index, PvpSingleWinstreakReward Reward) item) => step.Show(item.Index + 1, item.Reward, item.Index < reached));

    /// <summary>The last step is reached before his eyes.</summary>
    public void Grow(int reached, Action? done = null) => StartTask(Change([reached - 1], isReached: true, done));

    /// <summary>All of them are lost, one after the other.</summary>
    public void Empty(int reached, Action? done = null) => StartTask(Change([.. Enumerable.Range(0, reached).Reverse()], isReached: false, done));

    /// <summary>A step has paid something else than it names: coins, for a card that he has already.</summary>
    public void Name(int step, IEnumerable<PvpSingleReward> paid) => steps.ElementAtOrDefault(step - 1)?._Rewards.SetRewards(paid.Select(Gifts.Describe));

    /// <summary>Lets the rewards of a step fly to where they are kept.</summary>
    public void Fly(int step, Action done)
    {
        if (steps.ElementAtOrDefault(step - 1) is { } shown)
            shown._Rewards.Fly(done);
        else
            done();
    }

    private IEnumerator<Wait> Change(int[] changed, bool isReached, Action? done)
    {
        yield return Wait.Seconds(SecondsBeforeFreshStep, Clocks.Screen);
        foreach (var step in changed)
        {
            steps.ElementAtOrDefault(step)?.SetReached(isReached);
            yield return Wait.Seconds(SecondsAStep, Clocks.Screen);
        }
        done?.Invoke();
    }
}

public sealed class StreakStep : Component
{
    public Label _Number = null!;
    public RewardBlockPanel _Rewards = null!;
    public SceneObject _Check = null!;

    public BoxStyle _Reached = BoxStyle.None;
    public BoxStyle _Open = BoxStyle.None;

    internal void Show(int number, PvpSingleWinstreakReward step, bool isReached)
    {
        _Number.Text = I2Utility.Format("KEY_PVP_STREAK_STEP", number);
        _Rewards.SetRewards(step.lstPvpRewards.Select(Gifts.Describe));
        SetReached(isReached);
    }

    internal void SetReached(bool isReached)
    {
        GetComponent<Panel>()!.Box = isReached ? _Reached : _Open;
        _Check.IsActive = isReached;
    }
}
