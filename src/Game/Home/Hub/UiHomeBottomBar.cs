using Framework.Ui;

namespace Game.Home;

/// <summary>The tabs along the foot of the home screen.</summary>
public sealed class UiHomeBottomBar : Component
{
    public Rows _Tabs = null!;

    private IReadOnlyList<HomeTab> tabs = [];

    public void MakeBottomBarReady(UiHome home) =>
        tabs = _Tabs.Show(HomeEntries.All.Where(static entry => entry.Tab != null && entry.IsShown), (HomeTab tab, HomeEntry entry) => tab.Show(entry, home));

    public HomeTab? TabOf(HomeEntry entry) => tabs.FirstOrDefault(tab => tab.Entry == entry);
}
