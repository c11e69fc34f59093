/*
 * Fills one row of a club's roster, with each power shown both as a number and as the filled part
 * of a bar.
 */
using Framework.Ui;

namespace Game.Career;

/// <summary>One cricketer of a club's eleven.</summary>
public sealed class SeasonModePlayerInfo : Component
{
    /// <summary>
    /// The power that fills a bar: 150 gives 0.75. As a float it also keeps the fraction when a
    /// whole number is divided by it.
    /// </summary>
    private const float BestPower = 200;

    public Picture _Trade = null!;
    public Label playerNameText = null!;
    public Label PlayerBattingPowerText = null!;
    public Label PlayerBowlingPowerText = null!;
    public ProgressBar _BattingBar = null!;
    public ProgressBar _BowlingBar = null!;

    public void SetData(Cricketer cricketer)
    {
        // The playing mode is part of the path, so a new mode needs an icon of the same name.
        _Trade.Source = $"icons/trades/{cricketer._PlayingMode}";
        playerNameText.Text = cricketer._Name;
        (PlayerBattingPowerText.Text, _BattingBar.Amount) = ($"{cricketer._BaseBattingPower}", cricketer._BaseBattingPower / BestPower);
        (PlayerBowlingPowerText.Text, _BowlingBar.Amount) = ($"{cricketer._BaseBowlingPower}", cricketer._BaseBowlingPower / BestPower);
    }
}
