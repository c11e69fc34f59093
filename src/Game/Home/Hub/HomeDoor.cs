/*
 * Shows one HomeEntry as a button: Show has to come before OnClick, which hands the kept UiHome to
 * the entry's Open.
 */
using Framework.Ui;

namespace Game.Home;

/// <summary>The button of a mode that shares the tile of another.</summary>
public sealed class HomeDoor : Component
{
    public Picture _Lock = null!;
    public Label _Name = null!;

    private UiHome home = null!;

    public HomeEntry Entry { get; private set; } = null!;

    public Button Button => GetComponent<Button>()!;

    public void Show(HomeEntry entry, UiHome hub)
    {
        (Entry, home) = (entry, hub);
        Object.Name = "Door" + entry.Name;
        _Name.Term = "KEY_HOME_TILE_TEXT_" + entry.Name;
        // When both hold, CoverIcon puts being cut off before being locked; OnClick itself checks
        // neither.
        _Lock.Source = entry.CoverIcon;
        _Lock.Object.IsActive = entry.IsCutOff || entry.IsLocked;
    }

    public void OnClick() => Entry.Open(home);
}
