using Framework.Ui;
using Game.App.Screens;
using Game.Engine;

namespace Game.Home;

/// <summary>How the game is played, in sections of a few pages each.</summary>
public sealed class UiHelpPopup : UiDialog
{
    /// <summary>The pages of each section, in the order of the tabs.</summary>
    public Pager[] helpContentPanels = [];

    /// <summary>One for each kind of stroke.</summary>
    public ShotWheel[] _Wheels = [];

    public void OnClickHeaderButton(int buttonId) => helpContentPanels[buttonId].JumpTo(0);

    // The names come from the first preset as the game offers it, so they can't go out of date.
    protected override void Started()
    {
        base.Started();
        var usual = BattingPresets.GetDefaultShotData(0);
        foreach (var (action, wheel) in _Wheels.Index())
            foreach (var (region, spoke) in wheel.Spokes.Index())
            {
                var slot = new ShotSlot(FootType.FRONT, (ShotType)action, region);
                spoke._ChoiceText.Text = slot.Find(usual[slot])?.ShotName ?? ShotWheel.NameOf(region);
                spoke.Button.IsInteractable = false;
            }
    }
}
