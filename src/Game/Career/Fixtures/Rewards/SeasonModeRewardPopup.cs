/*
 * Passes each reward through Gifts.Due, shows a block for it and keeps the blocks in Blocks, where
 * the claim finds them.
 */
using Framework.Ui;

namespace Game.Career;

/// <summary>What a won match pays.</summary>
public sealed class SeasonModeRewardPopup : ClaimPopup
{
    public Rows _SeasonRewardBlockHolder = null!;

    public void CloneRewardBlock(IEnumerable<PvpSingleReward> rewards) =>
        Blocks = _SeasonRewardBlockHolder.Show(rewards.Select(Gifts.Due), static (PfSeasonRewardBlock block, PvpSingleReward reward) => block.SetData(reward));
}
