using Framework.Ui;
using Game.App.Screens;

namespace Game.Career;

/// <summary>A popup with rewards that the player collects. Its one button reports 1.</summary>
public abstract class ClaimPopup : UiDialog
{
    public Button _ClaimButton = null!;

    /// <summary>Those that are his to take.</summary>
    public IReadOnlyList<PfSeasonRewardBlock> Blocks { get; protected set; } = [];

    public List<PvpSingleReward> GetRewards() => [.. Blocks.Select(static block => block.Reward)];
}
