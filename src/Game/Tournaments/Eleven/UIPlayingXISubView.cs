using Framework.Ui;

namespace Game.Tournaments;

/// <summary>
/// The eleven in batting order. Two presses make a change: two of its rows swap, one of its rows and a player of the
/// squad, in either order, bring him in.
/// </summary>
public sealed class UIPlayingXISubView : Component
{
    private const int None = -1;

    public readonly Signal OnPlayerTap = new();

    /// <summary>The eleven, or who waits for a place in it, is no longer the same.</summary>
    public readonly Signal Changed = new();

    /// <summary>Somebody was offered who plays already.</summary>
    public readonly Signal<Cricketer> Refused = new();

    public Rows _widgets = null!;

    private List<Cricketer> _playersInSquad = [];
    private bool isFixed;

    public IReadOnlyList<Cricketer> Eleven => _playersInSquad;

    public bool isDirty { get; private set; }

    public int selectedIndex { get; private set; } = None;

    /// <summary>A player of the squad who waits for a place.</summary>
    public Cricketer? Waiting { get; private set; }

    /// <param name="isFixed">It may only be looked at.</param>
    public void UpdateView(List<Cricketer> eleven, bool isFixed)
    {
        (_playersInSquad, this.isFixed, isDirty, selectedIndex, Waiting) = (eleven, isFixed, false, None, null);
        RefreshView();
    }

    public int PlaceOf(Cricketer player) => _playersInSquad.IndexOf(player);

    /// <summary>A row of the squad was pressed. Pressed again, he no longer waits.</summary>
    public void InsertPlayer(Cricketer player)
    {
        if (selectedIndex == None)
        {
            Waiting = Waiting == player ? null : player;
        }
        else
        {
            OnPlayerTap.Raise();
            BringIn(player, selectedIndex);
        }
        RefreshView();
    }

    public void OnSelectPlayer(int place)
    {
        OnPlayerTap.Raise();
        if (Waiting is { } player)
            BringIn(player, place);
        else if (selectedIndex == None)
            selectedIndex = place;
        else
            SwapWithSelected(place);
        RefreshView();
    }

    private void BringIn(Cricketer player, int place)
    {
        (selectedIndex, Waiting) = (None, null);
        if (_playersInSquad.Contains(player))
        {
            Refused.Raise(player);
            return;
        }
        _playersInSquad[place] = player;
        isDirty = true;
    }

    private void SwapWithSelected(int place)
    {
        (_playersInSquad[place], _playersInSquad[selectedIndex]) = (_playersInSquad[selectedIndex], _playersInSquad[place]);
        (isDirty, selectedIndex) = (true, None);
    }

    private void RefreshView()
    {
        _widgets.Show(_playersInSquad.Index(), (PlayerManagementWidget row, (int Place, Cricketer Player) one) =>
            row.UpdateView(one.Place, one.Player, isFixed ? null : () => OnSelectPlayer(one.Place), one.Place == selectedIndex));
        Changed.Raise();
    }
}
