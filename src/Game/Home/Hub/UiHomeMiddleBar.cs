using Framework.Ui;

namespace Game.Home;

/// <summary>The tiles of the home screen. Those that there are share the room.</summary>
public sealed class UiHomeMiddleBar : Component
{
    private const int Columns = 5;

    public SceneObject _Modes = null!;
    public SceneObject _Offers = null!;

    /// <summary>The two rows of small tiles.</summary>
    public SceneObject[] _More = [];
    public SceneObject _Ranks = null!;
    public SceneObject _OfflinePanel = null!;
    public UiTemplate _HeroTile = null!;
    public UiTemplate _TallTile = null!;
    public UiTemplate _SmallTile = null!;

    private readonly List<HomeTile> tiles = [];

    public HomeTile? TileOf(HomeEntry entry) => tiles.Find(tile => tile.Entry == entry);

    public void MakeMiddleUIReady(UiHome home)
    {
        var shown = HomeEntries.All.Where(static entry => entry.Tile != HomeEntry.Size.None && entry.IsShown).ToList();
        var small = shown.FindAll(static entry => entry.Tile == HomeEntry.Size.Small);
        foreach (var entry in shown)
        {
            var cell = entry.Tile switch
            {
                HomeEntry.Size.Hero => _HeroTile.Create(_Modes),
                HomeEntry.Size.Tall => _TallTile.Create(_Modes),
                _ => _SmallTile.Create(_More[small.IndexOf(entry) < Columns ? 0 : 1]),
            };
            var tile = cell.GetComponentInChildren<HomeTile>()!;
            tile.Show(entry, home);
            tiles.Add(tile);
        }
        _OfflinePanel.IsActive = ProfileManager.Instance.isGameOffline;
        if (_OfflinePanel.IsActive)
            return;
        _Ranks.IsActive = true;
        foreach (var offer in HomeEntries.Offers)
            World.Current.Ui.Templates.Find(offer)?.Create(_Offers);
        _Offers.IsActive = _Offers.Transform.Children.Count > 0;
    }

    public void Refresh() => tiles.ForEach(static tile => tile.Refresh());
}
