using Framework.Ui;

namespace Game.Home;

/// <summary>The tiles of the home screen. Those that there are share the room.</summary>
public sealed class UiHomeMiddleBar : Component
{
    public SceneObject _Modes = null!;
    public SceneObject _Offers = null!;
    public SceneObject _More = null!;
    public SceneObject _OfflinePanel = null!;
    public UiTemplate _HeroTile = null!;
    public UiTemplate _TallTile = null!;
    public UiTemplate _SmallTile = null!;

    private readonly List<HomeTile> tiles = [];

    public HomeTile? TileOf(HomeEntry entry) => tiles.Find(tile => tile.Entry == entry);

    public void MakeMiddleUIReady(UiHome home)
    {
        foreach (var entry in HomeEntries.All.Where(static entry => entry.Tile != HomeEntry.Size.None && entry.IsShown))
        {
            var tile = entry.Tile switch
            {
                HomeEntry.Size.Hero => _HeroTile.Create<HomeTile>(_Modes),
                HomeEntry.Size.Tall => _TallTile.Create<HomeTile>(_Modes),
                _ => _SmallTile.Create<HomeTile>(_More),
            };
            tile.Show(entry, home);
            tiles.Add(tile);
        }
        _OfflinePanel.IsActive = ProfileManager.Instance.isGameOffline;
        if (_OfflinePanel.IsActive)
            return;
        foreach (var offer in HomeEntries.Offers)
            World.Current.Ui.Templates.Find(offer)?.Create(_Offers);
        _Offers.IsActive = _Offers.Transform.Children.Count > 0;
    }

    public void Refresh() => tiles.ForEach(static tile => tile.Refresh());
}
