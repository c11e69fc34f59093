using Framework.Ui;

namespace Game.Home;

/// <summary>Shows some rewards side by side, and lets them fly from there to where they are kept.</summary>
public sealed class RewardBlockPanel : Component
{
    public Rows _ParentRewards = null!;

    private IReadOnlyList<InboxRewardItem> items = [];

    public void SetRewards(IEnumerable<RewardBlock> rewards) =>
        items = _ParentRewards.Show(rewards, static (InboxRewardItem item, RewardBlock reward) => item.SetInfo(reward));

    public void Fly(Action done) =>
        RewardFlight.Play(items.Select(static item => RewardFlight.Of(item.Reward._Type, item.Place, item.Reward._Value)), done);
}
