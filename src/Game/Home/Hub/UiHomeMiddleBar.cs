/*
 * Builds the tiles of the home screen and decides which entries get a tile and which become a
 * button inside another's. MakeMiddleUIReady picks the shown entries, lets BehindOthers split
 * them, and hands each tile the entries that lie behind it; it then fills either the offline panel
 * or the ranks and offers. TileOf, ButtonOf and Refresh work on the list of tiles it leaves
 * behind, so until it has run they find nothing.
 */
using Framework.Ui;
using Game.Backend;
using Game.Services;

namespace Game.Home;

/// <summary>The tiles of the home screen. Those that there are share the room.</summary>
public sealed class UiHomeMiddleBar : Component
{
    private const int Columns = 5;

    public SceneObject _Modes = null!;
    public SceneObject _More = null!;
    public SceneObject _Gifts = null!;
    public SceneObject _Ranks = null!;
    public SceneObject _Offers = null!;
    public SceneObject _OfferStrip = null!;
    public SceneObject _OfflinePanel = null!;
    public Label _OfflineText = null!;
    public UiTemplate _HeroTile = null!;
    public UiTemplate _TallTile = null!;
    public UiTemplate _WideTile = null!;
    public UiTemplate _SmallTile = null!;
    public UiTemplate _GiftTile = null!;
    public UiTemplate _OfferPage = null!;

    private readonly List<HomeTile> tiles = [];

    public HomeTile? TileOf(HomeEntry entry) => tiles.Find(tile => tile.Entry == entry);

    /// <summary>What is pressed to get there: a tile, or a button in the tile of another entry.</summary>
    public Button? ButtonOf(HomeEntry entry) => TileOf(entry) is { IsActive: true } own
        ? own.Button
        : tiles.SelectMany(static tile => tile.Doors).FirstOrDefault(door => door.Entry == entry)?.Button;

    public void MakeMiddleUIReady(UiHome home)
    {
        var shown = HomeEntries.All.Where(static entry => entry.Tile != HomeEntry.Size.None && entry.IsShown).ToList();
        // What stays behind gets no tile and is passed to the tile of its door below, so that it
        // can still be reached.
        var behind = BehindOthers(shown);
        foreach (var entry in shown.Except(behind))
        {
            var tile = MakeCell(entry.Tile).GetComponentInChildren<HomeTile>()!;
            tile.Show(entry, behind.FindAll(other => other.Door == entry), home);
            tiles.Add(tile);
        }
        // Both offline cases return early, so that ranks and offers are switched on here only
        // while the game is online.
        _OfflinePanel.IsActive = ProfileManager.Instance.isGameOffline;
        if (ProfileManager.Instance.isServerErrorOffline && ServerLink.Current is { IsOwn: true })
        {
            // It still tells the time, so that it answers means nothing.
            _OfflineText.Text = $"{SignInNotices.WhyWithoutPlayer().Reason}";
            return;
        }
        if (_OfflinePanel.IsActive)
        {
            // The handler is also called once by hand, because the text has to be right before the
            // status next changes.
            InternetReachabilityVerifier.Instance.statusChangedDelegate.Add(TellOfServer);
            TellOfServer(InternetReachabilityVerifier.Instance.status);
            return;
        }
        _Ranks.IsActive = true;
        foreach (var template in HomeEntries.Offers)
            if (World.Current.Ui.Templates.Find(template) is { } offer)
                offer.Create(_OfferPage.Create(_OfferStrip));
        // A template that is not found adds no page, and without a page the whole offer area is
        // hidden.
        _Offers.IsActive = _OfferStrip.Transform.Children.Count > 0;
    }

    public void Refresh() => tiles.ForEach(static tile => tile.Refresh());

    private void TellOfServer(InternetReachabilityVerifier.Status status) =>
        _OfflineText.Text = I2Utility.GetTermValue(status == InternetReachabilityVerifier.Status.NetVerified ? "KEY_SERVER_BACK_TEXT" : "KEY_OFFLINE_TEXT");

    /// <summary>Those that share the door of another. As long as the second row has room, they get tiles of their own.</summary>
    private static List<HomeEntry> BehindOthers(List<HomeEntry> shown)
    {
        // An entry whose door is not shown itself is left out here and keeps its own tile, for
        // otherwise nothing would lead to it.
        var behind = shown.FindAll(entry => entry.Door is { } door && shown.Contains(door));
        // Only Wide and Small tiles stand in the second row; the other sizes are created elsewhere
        // and take none of its columns.
        var taken = shown.Except(behind).Sum(static entry => entry.Tile switch { HomeEntry.Size.Wide => 2, HomeEntry.Size.Small => 1, _ => 0 });
        // The first entries fill the free columns, one each, and the rest stay behind their doors.
        // With one Wide and two Small tiles 4 of 5 columns are taken, so one entry is skipped and
        // gets a tile; with 5 or more taken none is.
        return [.. behind.Skip(Math.Max(0, Columns - taken))];
    }

    private SceneObject MakeCell(HomeEntry.Size size) => size switch
    {
        HomeEntry.Size.Hero => _HeroTile.Create(_Modes),
        HomeEntry.Size.Tall => _TallTile.Create(_Modes),
        HomeEntry.Size.Wide => _WideTile.Create(_More),
        HomeEntry.Size.Small => _SmallTile.Create(_More),
        _ => _GiftTile.Create(_Gifts),
    };
}
