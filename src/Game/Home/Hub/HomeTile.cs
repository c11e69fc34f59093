using Framework.Ui;
using Game.App.Screens;

namespace Game.Home;

/// <summary>The picture that leads into one part of the game.</summary>
public sealed class HomeTile : Component
{
    private const float SecondsUntilNext = 2;

    public Picture _Art = null!;
    public Picture _Emblem = null!;
    public Label _Title = null!;
    public Label _Note = null!;
    public SceneObject _Cover = null!;
    public Picture _CoverIcon = null!;
    public SceneObject _News = null!;
    public UiBadge _Badge = null!;

    public TileHeadline? _Headline;

    /// <summary>Invites to play, where the tile is large enough.</summary>
    public SceneObject? _Press;

    /// <summary>Holds the buttons of the modes that share it, if it has room for any.</summary>
    public Rows? _Doors;

    private IReadOnlyList<HomeEntry> others = [];
    private readonly Subscriptions listening = new();
    private UiHome? home;
    private RunningTask? search;

    public HomeEntry? Entry { get; private set; }

    public IReadOnlyList<HomeDoor> Doors { get; private set; } = [];

    public Button Button => GetComponent<Button>()!;

    /// <param name="behind">The modes that share it.</param>
    public void Show(HomeEntry entry, IReadOnlyList<HomeEntry> behind, UiHome hub)
    {
        (Entry, others, home) = (entry, behind, hub);
        Object.Name = "Tile" + entry.Name;
        _Art.Source = "pictures/tiles/" + entry.Name;
        (_Emblem.Source, _Emblem.IsVisible) = (entry.Emblem, entry.Emblem != null);
        _Title.Term = "KEY_HOME_TILE_TEXT_" + entry.Name;
        _Badge.Follow(entry.Badges);
        Refresh();
        AskForNews();
    }

    public void Refresh()
    {
        if (Entry is not { } entry)
            return;
        var news = HomeNews.Of(entry).FirstOrDefault();
        _Headline?.Show(news, LookForNext);
        _Note.Text = entry.IsLocked && others.FirstOrDefault(static other => !other.IsLocked) is { } open ? NoteOn(open, null) : NoteOn(entry, news);

        // No lock lies over a tile while something in it is open.
        _Cover.IsActive = entry.IsCutOff || (entry.IsLocked && others.All(static other => other.IsLocked));
        _CoverIcon.Source = entry.CoverIcon;
        _Press?.IsActive = !entry.IsCutOff;
        Button.IsDefault &= !entry.IsCutOff;
        Doors = _Doors?.Show(others, (HomeDoor door, HomeEntry other) => door.Show(other, home!)) ?? [];
        _Doors?.Object.IsActive = others.Count > 0;
    }

    public void OnClick() => Entry?.Open(home!);

    protected override void Enabled()
    {
        listening.To(HomeNews.Told, told =>
        {
            if (told == Entry)
                Refresh();
        });
        Refresh();
        AskForNews();
    }

    protected override void Disabled() => listening.End();

    protected override void Tick()
    {
        if (home != null)
            _News.IsActive = Entry!.HasNews(home);
    }

    private static string NoteOn(HomeEntry entry, ModeNews? news)
    {
        if (entry.IsCutOff)
            return I2Utility.GetTermValue("KEY_HOME_NEEDS_SERVER");
        // A level that he has the XP for already opens it as soon as it is announced.
        if (entry.IsLocked && LevelProgress.RowOf(entry.Level).mUserXPRequired - ProfileManager.Instance.GetCurrUserXP() is > 0 and var missing)
            return I2Utility.Format("KEY_HOME_LOCKED", entry.Level, missing);
        if (news != null)
            return news.Title;
        var isResumed = entry == HomeEntries.QuickMatch && UiHome.IsQuickMatchUnderWay;
        return I2Utility.GetTermValue(isResumed ? "KEY_HOME_MATCH_UNDER_WAY" : "KEY_HOME_TILE_NOTE_" + entry.Name);
    }

    private void LookForNext()
    {
        if (search is not { IsDone: false })
            search = StartTask(AskSoon());

        // The server may need a moment to begin what follows.
        IEnumerator<Wait> AskSoon()
        {
            yield return Wait.Seconds(SecondsUntilNext, Clocks.Screen);
            AskForNews();
        }
    }

    private void AskForNews()
    {
        if (Entry != null)
            HomeNews.Wanted.Raise(Entry);
    }
}
