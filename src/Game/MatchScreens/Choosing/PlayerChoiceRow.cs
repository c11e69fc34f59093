/*
 * Shows one player's cells in a table row and reports a tap to the enclosing PlayerChoiceScreen.
 */
using Framework.Ui;

namespace Game.MatchScreens;

/// <summary>A player who can be picked, with his figures.</summary>
public sealed class PlayerChoiceRow : Component
{
    public Button Button => GetComponent<Button>()!;

    public void Show(string?[] cells, bool isChosen, bool canBePicked)
    {
        var row = GetComponent<TableRow>()!;
        row.Show(cells);
        row.IsMarked = isChosen;
        Button.IsInteractable = canBePicked;
    }

    /// <summary>
    /// The sibling index serves as the row number, so the rows must stand in list order.
    /// </summary>
    public void Pick() => Object.GetComponentInParents<PlayerChoiceScreen>()!.OnRowSelected(Transform.SiblingIndex);
}
