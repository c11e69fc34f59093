using Framework.Ui;

namespace Game.App.Screens;

/// <summary>Switches its toggle on when a button elsewhere is clicked.</summary>
public sealed class ToggleSelectionFromOutSide : Component
{
    public Button _SelectionButton = null!;

    protected override void Enabled() => _SelectionButton.Clicked?.Add(Select);

    protected override void Disabled() => _SelectionButton.Clicked?.Remove(Select);

    private void Select() => GetComponent<Toggle>()!.IsOn = true;
}
