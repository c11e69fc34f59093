/*
 * Shows the balance of three boosters by polling it on each tick, and rewrites a label only when
 * its number has changed.
 */
using System.Globalization;
using Framework.Ui;

namespace Game.Pvp;

/// <summary>How many of each booster the player has, also while he buys or wins some.</summary>
public sealed class BoosterCounts : Component
{
    private static readonly RewardTypeEnum[] Boosters = [RewardTypeEnum.eBoosterFreeHit, RewardTypeEnum.eBoosterDoubleScore, RewardTypeEnum.eBoosterBonusBall];

    /// <summary>
    /// Matched to Boosters by index, so it needs a label for each, in that order.
    /// </summary>
    public Label[] _BoosterCounts = [];

    /// <summary>
    /// Null until first written, so that a balance of 0 is shown too.
    /// </summary>
    private readonly int?[] shown = new int?[Boosters.Length];

    protected override void Enabled() => Tick();

    protected override void Tick()
    {
        for (var index = 0; index < Boosters.Length; index++)
            if (new Cost(Boosters[index], 0).Balance is var count && count != shown[index])
                _BoosterCounts[index].Text = (shown[index] = count).Value.ToString(CultureInfo.InvariantCulture);
    }
}
