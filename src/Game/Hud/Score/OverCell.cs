/*
 * Draws one ball of an over strip: OverStrip makes the cells once and refills them, calling Show
 * for text and colours and ShowBooster for the icon.
 */
using Framework.Graphics;
using Framework.Ui;
using Game.Match;

namespace Game.Hud;

/// <summary>One ball of the over.</summary>
public sealed class OverCell : Component
{
    public Widget _Background = null!;
    public Label _Result = null!;
    public Picture _Booster = null!;

    internal void Show(string text, Rgba colour, Rgba background) => (_Result.Text, _Result.Colour, _Background.Tint) = (text, colour, background);

    internal void ShowBooster(eBoosterType booster)
    {
        _Booster.Object.IsActive = booster != eBoosterType.NONE;
        // NONE lands in the last case too, but the icon is hidden then.
        _Booster.Source = booster switch
        {
            eBoosterType.BONUS_BALL => "icons/rewards/eBoosterBonusBall",
            eBoosterType.FREE_HIT => "icons/rewards/eBoosterFreeHit",
            _ => "icons/rewards/eBoosterDoubleScore",
        };
    }
}
