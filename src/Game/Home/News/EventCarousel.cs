using System.Text.RegularExpressions;
using Framework.Ui;

namespace Game.Home;

/// <summary>The events of these days, one after the other. As long as there are none, what else stands in its place is seen.</summary>
public sealed class EventCarousel : Component
{
    private static readonly TimeSpan LongestSearch = TimeSpan.FromMilliseconds(50);

    public SceneObject _Events = null!;
    public Rows _Pages = null!;
    public SceneObject? _Instead;

    /// <summary>Leads to the same events as large as the screen.</summary>
    public SceneObject? _SeeAll;

    /// <summary>While a page turns and comes to rest; the settings count what follows.</summary>
    private const float SecondsToTurn = 2;

    private readonly Subscriptions listening = new();

    private static EventModeGlobalData Rules => StaticGameData.Instance.pEventModeGlobalData;

    /// <summary>Those that the settings ask for; if they name none of these, the first.</summary>
    public static IReadOnlyList<ModeNews> Choose(IReadOnlyList<ModeNews> events)
    {
        var most = Math.Max(1, Rules._HomeScreen_MaxEventTiles);
        var named = Rules._HomeScreen_EventTilesFilter is { Length: > 0 } filter
            ? events.Where(shown => Regex.IsMatch(shown.Title.ToLowerInvariant(), filter, RegexOptions.None, LongestSearch)).ToList()
            : [];
        return named.Count > 0 ? [.. named.TakeLast(most)] : [.. events.Take(most)];
    }

    public void OnClickSeeAll() => UiHome.Current?.OnClickEventsOfTheseDays();

    protected override void Enabled()
    {
        listening.To(HomeNews.Told, entry =>
        {
            if (entry == HomeEntries.Events)
                Refresh();
        });
        listening.To(ProfileManager.OnProfileLevelUp, Refresh);
        Show();
        Ask();
    }

    protected override void Disabled() => listening.End();

    private static void Ask() => HomeNews.Wanted.Raise(HomeEntries.Events);

    /// <summary>Where nothing keeps its place, events that come late would push away what he is about to press.</summary>
    private void Refresh()
    {
        if (_Instead != null || _Events.IsActive)
            Show();
    }

    private void Show()
    {
        var events = Choose(HomeNews.Of(HomeEntries.Events));
        _Events.IsActive = events.Count > 0;
        _Instead?.IsActive = events.Count == 0;
        _SeeAll?.IsActive = events.Count > 1;
        _Pages.Object.GetComponentInParents<Pager>()!.TurnsEvery = Rules._HomeScreen_EventTileScreenScrollTiming + SecondsToTurn;
        _Pages.Show(events, static (UiHomeEventTile tile, ModeNews shown) => tile.Show(shown, Ask));
    }
}
