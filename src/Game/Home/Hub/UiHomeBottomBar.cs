using Framework.Ui;
using Game.App.Screens;

namespace Game.Home;

/// <summary>The tabs along the foot of the home screen and of every screen that lies in it.</summary>
public sealed class UiHomeBottomBar : Component
{
    public Toggle _HomeTab = null!;
    public Rows _Tabs = null!;

    private IReadOnlyList<HomeTab> tabs = [];
    private HomeEntry? open;
    private UiHome? home;

    public void MakeBottomBarReady(UiHome hub)
    {
        home = hub;
        tabs = _Tabs.Show(HomeEntries.All.Where(static entry => entry.Tab != null && entry.IsShown), (HomeTab tab, HomeEntry entry) => tab.Show(entry, hub));
        Light(open);
    }

    public HomeTab? TabOf(HomeEntry entry) => tabs.FirstOrDefault(tab => tab.Entry == entry);

    public void OnClickHome()
    {
        if (home is { IsReady: true } && home.ShownScreenId != UiScreenID.SCREEN_HOME)
            home.LeaveFor(home.OnClickHome);
        Relight();
    }

    /// <param name="entry">To which the screen belongs that is shown; none for one without a tab.</param>
    public void Light(HomeEntry? entry)
    {
        open = entry;
        _HomeTab.SetWithoutTelling(home == null || home.ShownScreenId == UiScreenID.SCREEN_HOME);
        foreach (var tab in tabs)
            tab.Toggle.SetWithoutTelling(tab.Entry == entry);
    }

    /// <summary>A click switches its tab, but only a screen that opens keeps it lit.</summary>
    public void Relight() => Light(open);
}
