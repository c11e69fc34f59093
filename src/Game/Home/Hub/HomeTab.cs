/*
 * Ties a tab to a HomeEntry: Show fills it, and a click opens the entry and then calls Relight on
 * the bottom bar.
 */
using Framework.Ui;
using Game.App.Screens;

namespace Game.Home;

public sealed class HomeTab : Component
{
    public Picture _TabIcon = null!;
    public Label _TabText = null!;
    public UiBadge _Badge = null!;

    private UiHome? home;

    public HomeEntry? Entry { get; private set; }

    public Toggle Toggle => GetComponent<Toggle>()!;

    public void Show(HomeEntry entry, UiHome hub)
    {
        (Entry, home) = (entry, hub);
        Object.Name = "Tab" + entry.Name;
        _TabIcon.Source = entry.Tab;
        _TabText.Term = "KEY_HOME_TILE_TEXT_" + entry.Name;
        _Badge.Follow(entry.Badges);
        // Only being cut off disables the tab; one locked by level still passes its click on to
        // Open.
        Toggle.IsInteractable = !entry.IsCutOff;
    }

    public void OnClick()
    {
        if (Entry is { } entry && home is { } hub)
            Open(entry, hub);
        home?.mUiHomeBottomBar.Relight();
    }

    private static void Open(HomeEntry entry, UiHome home)
    {
        entry.Open(home);
        // Asked after Open, because only a store that is really on show counts as a visit.
        if (entry == HomeEntries.Store && home.ShownScreenId == entry.Screen)
            ReturnOffers.StoreIsVisited();
    }
}
