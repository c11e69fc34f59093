/*
 * Draws one trade's row in the preview of a country; the caller has already picked out the cards,
 * and each becomes a tile.
 */
using Framework.Ui;

namespace Game.Pvp;

/// <summary>All of a squad who ply one trade.</summary>
public sealed class PvpTradeRow : Component
{
    public Picture _Trade = null!;
    public Rows _Cards = null!;

    public void Show(Cricketer.Mode trade, IEnumerable<CricketerCard> cards)
    {
        _Trade.Source = $"icons/trades/{trade}";
        _Cards.Show(cards, static (UiPvpTeamSelectionCricketerCard tile, CricketerCard card) => tile.SetInfo(card));
    }
}
