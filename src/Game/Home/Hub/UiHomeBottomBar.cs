using Framework.Ui;
using Game.Services;

namespace Game.Home;

/// <summary>The tabs along the foot of the home screen.</summary>
public sealed class UiHomeBottomBar : Component
{
    public Rows _Tabs = null!;

    /// <summary>Chat, photos and videos. One whose address the tables don't give is hidden.</summary>
    public SceneObject[] _Socials = [];

    private IReadOnlyList<HomeTab> tabs = [];

    private static GlobalData Links => StaticGameData.Instance.pGlobalDataInstance;

    private static string[] Addresses => [Links._discordURL, Links._instagramURL, Links._youtubeURL];

    public void MakeBottomBarReady(UiHome home)
    {
        tabs = _Tabs.Show(HomeEntries.All.Where(static entry => entry.Tab != null && entry.IsShown), (HomeTab tab, HomeEntry entry) => tab.Show(entry, home));
        foreach (var (button, address) in _Socials.Zip(Addresses))
            button.IsActive = address.Length > 0;
    }

    /// <param name="channel">Counted from 1.</param>
    public void OnSocialsButtonClick(int channel) => Browser.Open(Addresses[channel - 1]);

    public HomeTab? TabOf(HomeEntry entry) => tabs.FirstOrDefault(tab => tab.Entry == entry);
}
