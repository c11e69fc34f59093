using System.Globalization;
using Framework.Ui;

namespace Game.Pvp;

/// <summary>The last screen before an opponent is sought: what the match costs, and which boosters the player has with him.</summary>
public abstract class PvpEntryScreen : PvpScreen
{
    protected const float SecondsOfPaying = 1.6f;

    private static readonly RewardTypeEnum[] Boosters = [RewardTypeEnum.eBoosterFreeHit, RewardTypeEnum.eBoosterDoubleScore, RewardTypeEnum.eBoosterBonusBall];

    public Label[] _BoosterCounts = [];

    protected void ShowBoosters()
    {
        foreach (var (label, booster) in _BoosterCounts.Zip(Boosters))
            label.Text = new Cost(booster, 0).Balance.ToString(CultureInfo.InvariantCulture);
    }
}
