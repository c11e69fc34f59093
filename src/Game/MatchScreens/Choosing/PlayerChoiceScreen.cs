/*
 * Runs the choice of a player from a list, while subclasses say what a row shows and what a pick
 * means. SetInfo of a subclass calls ShowRows, and each pick then refills all rows and updates the
 * continue button. Continue and simulation both end in Apply, a change of screen and TellTheMatch,
 * in that order.
 */
using Framework.Ui;
using Game.Modes;

namespace Game.MatchScreens;

/// <summary>A list of players from which one is picked before play goes on, or the computer plays for a while.</summary>
public abstract class PlayerChoiceScreen : MatchChildScreen
{
    public TeamHeading _Heading = null!;
    public Rows _Players = null!;
    public Button _btnSimulation = null!;

    protected IReadOnlyList<PlayerChoiceRow> Rows { get; private set; } = [];

    protected abstract bool IsComplete { get; }

    public void OnRowSelected(int row)
    {
        Pick(row);
        Refresh();
        // Who picks with the keys can confirm with the next Enter.
        if (IsComplete)
            World.Current.Ui.SetFocus(_btnContinue);
    }

    public void OnTriggerSimulation()
    {
        // An incomplete choice must not reach Apply, which relies on a full one.
        if (!_btnSimulation.IsActive || !IsComplete)
            return;
        Root.pIsSimulationPanelVisible = true;
        Apply();
        Hide();
        Root.ShowMainHudScreen();
        TellTheMatch();
    }

    protected abstract void Pick(int row);

    protected abstract void Fill(PlayerChoiceRow row, int index);

    protected abstract void Apply();

    protected abstract void TellTheMatch();

    protected void ShowRows(int count)
    {
        // Hidden while the rows unfold; BecameReady decides whether it comes back.
        _btnSimulation.Object.IsActive = false;
        Rows = _Players.Show<PlayerChoiceRow>(count);
        // The rows are filled before they unfold, so they never open with old figures.
        Refresh();
        Unfold(Rows);
    }

    protected override void BecameReady() =>
        _btnSimulation.Object.IsActive = Score.mBall > 0 && GamePlay is GamePlayFullMatch { pHasPlayerPlayedInGame: true };

    protected override void GoOn()
    {
        if (!IsComplete)
            return;
        Apply();
        BackToHud();
        TellTheMatch();
    }

    private void Refresh()
    {
        for (var index = 0; index < Rows.Count; index++)
            Fill(Rows[index], index);
        _btnContinue!.IsInteractable = IsComplete;
    }
}
