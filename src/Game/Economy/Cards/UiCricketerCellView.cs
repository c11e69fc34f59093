/*
 * Fills a fixed row of cells from startingIndex on and switches off those past the end: with 8
 * cards, six cells and index 6, only two stay on.
 */
using Game.Presentation.Cards;

namespace Game.Economy;

/// <summary>One row of the collection.</summary>
public sealed class UiCricketerCellView : Component
{
    public UiCricketerCard[] rowCellViews = [];

    public void SetData(CardFace[] cards, int startingIndex)
    {
        for (var column = 0; column < rowCellViews.Length; column++)
        {
            var isFilled = rowCellViews[column].Object.IsActive = startingIndex + column < cards.Length;
            if (isFilled)
                rowCellViews[column].Show(cards[startingIndex + column]);
        }
    }
}
