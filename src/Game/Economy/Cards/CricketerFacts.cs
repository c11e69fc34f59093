/*
 * Fills the part of a card's popup that describes the cricketer: flag, team, trade, powers and
 * styles. Show sets everything in one go from the given man and keeps nothing, so it can be called
 * again for another.
 */
using System.Globalization;
using Framework.Ui;

namespace Game.Economy;

/// <summary>Where a cricketer is from, what his trade is, and how he bats and bowls.</summary>
public sealed class CricketerFacts : Component
{
    /// <summary>The power at which a bar is full; the star bats with 190.</summary>
    private const float TopPower = 200;

    public Picture _Flag = null!;
    public Label _Team = null!;
    public Label _PlayingMode = null!;
    public Label _BattingPower = null!;
    public Label _BattingStyle = null!;
    public ProgressBar _BattingBar = null!;
    public Label _BowlingPower = null!;
    public Label _BowlingStyle = null!;
    public ProgressBar _BowlingBar = null!;

    /// <summary>
    /// Each bar gets its power as a share of TopPower: 150 of 200 gives 0.75. The share isn't
    /// clamped here, so a power above 200 gives more than 1.
    /// </summary>
    public void Show(Cricketer man)
    {
        (_Flag.Source, _Team.Text, _PlayingMode.Term) = (CardPictures.Flag(man._Nationality), man._Nationality, $"{man._PlayingMode}");
        (_BattingPower.Text, _BattingBar.Amount) = (man._BaseBattingPower.ToString(CultureInfo.InvariantCulture), man._BaseBattingPower / TopPower);
        (_BowlingPower.Text, _BowlingBar.Amount) = (man._BaseBowlingPower.ToString(CultureInfo.InvariantCulture), man._BaseBowlingPower / TopPower);
        _BattingStyle.Text = I2Utility.Format("KEY_CARD_BATS", I2Utility.GetTermValue($"{man._BattingHand}"));
        _BowlingStyle.Text = StyleOf(man);
    }

    /// <summary>
    /// The order of the cases matters. Someone without a bowling hand gets an empty text whatever
    /// his type, and left-arm spinners have terms of their own. Everyone else gets hand and type
    /// put into one phrase, with the type in lower case.
    /// </summary>
    private static string StyleOf(Cricketer man) => (man._BowlingHand, man._BowlingType) switch
    {
        (Cricketer.HAND.NONE, _) => "",
        (Cricketer.HAND.LEFT, Cricketer.BOWLING_TYPE.OFF_SPIN or Cricketer.BOWLING_TYPE.OFF_SPIN_SCARPO) => I2Utility.GetTermValue("KEY_CARD_BOWLS_SLOW_LEFT_ARM"),
        (Cricketer.HAND.LEFT, Cricketer.BOWLING_TYPE.LEG_SPIN or Cricketer.BOWLING_TYPE.LEG_SPIN_WENDROW) => I2Utility.GetTermValue("KEY_CARD_BOWLS_LEFT_ARM_WRIST"),
        _ => I2Utility.Format("KEY_CARD_BOWLS", I2Utility.GetTermValue($"{man._BowlingHand}"), I2Utility.GetTermValue($"{man._BowlingType}").ToLowerInvariant()),
    };
}
