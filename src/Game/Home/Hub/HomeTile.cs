using Framework.Ui;
using Game.App.Screens;

namespace Game.Home;

/// <summary>The picture that leads into one part of the game.</summary>
public sealed class HomeTile : Component
{
    public Picture _Art = null!;
    public Picture _Emblem = null!;
    public Label _Title = null!;
    public Label _Note = null!;
    public SceneObject _Cover = null!;
    public Picture _CoverIcon = null!;
    public Label _CoverText = null!;
    public SceneObject _News = null!;
    public UiBadge _Badge = null!;

    private UiHome? home;

    public HomeEntry? Entry { get; private set; }

    public Button Button => GetComponent<Button>()!;

    public void Show(HomeEntry entry, UiHome hub)
    {
        (Entry, home) = (entry, hub);
        Object.Name = "Tile" + entry.Name;
        _Art.Source = "pictures/tiles/" + entry.Name;
        (_Emblem.Source, _Emblem.IsVisible) = (entry.Emblem, entry.Emblem != null);
        _Title.Term = "KEY_HOME_TILE_TEXT_" + entry.Name;
        _Badge.Follow(entry.Badges);
        Refresh();
    }

    public void Refresh()
    {
        if (Entry is not { } entry)
            return;
        var isResumed = entry == HomeEntries.QuickMatch && UiHome.IsQuickMatchUnderWay;
        _Note.Term = isResumed ? "KEY_HOME_MATCH_UNDER_WAY" : "KEY_HOME_TILE_NOTE_" + entry.Name;
        _Cover.IsActive = entry.IsCutOff || ProfileManager.Instance.GetUserLevel() < entry.Level;
        _CoverIcon.Source = entry.IsCutOff ? "offline" : "lock";
        _CoverText.Text = entry.IsCutOff ? I2Utility.GetTermValue("KEY_HOME_NEEDS_SERVER") : $"{I2Utility.GetTermValue("KEY_UNLOCK_AT")} {I2Utility.GetTermValue("KEY_LVL")} {entry.Level}";
    }

    public void OnClick() => Entry?.Open(home!);

    protected override void Enabled() => Refresh();

    protected override void Tick()
    {
        if (home != null)
            _News.IsActive = Entry!.HasNews(home);
    }
}
