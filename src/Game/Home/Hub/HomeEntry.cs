using Game.App.Screens;
using Game.Match;

namespace Game.Home;

/// <summary>A way from the home screen into a part of the game.</summary>
/// <param name="Name">Names its tile's picture, and its texts: KEY_HOME_TILE_TEXT_… and KEY_HOME_TILE_NOTE_….</param>
public sealed record HomeEntry(string Name, HomeEntry.Size Tile)
{
    public enum Size
    {
        None,

        /// <summary>Two columns of the upper row.</summary>
        Hero,
        Tall,

        /// <summary>Two columns of the row below.</summary>
        Wide,
        Small,

        /// <summary>Beside the ranks and the offers.</summary>
        Gift,
    }

    /// <summary>The child screen that it shows; 0 when it does something else.</summary>
    public int Screen { get; init; }

    /// <summary>Until this template exists the entry has no tile and no tab, and leads nowhere.</summary>
    public string? Template
    {
        get => field ?? HomeScreens.Templates.GetValueOrDefault(Screen);
        init;
    }

    /// <summary>The icon of its tab, if it has one.</summary>
    public string? Tab { get; init; }

    /// <summary>Where its screens belong when it has no tab of its own.</summary>
    public HomeEntry? TabOf
    {
        get => Tab != null ? this : field ?? Door?.TabOf;
        init;
    }

    /// <summary>Where room is scarce it is a button in the tile of that entry, not a tile.</summary>
    public HomeEntry? Door { get; init; }

    /// <summary>The mode of the next match from here on.</summary>
    public GameMode? Mode { get; init; }

    public TopBarLayout TopBar { get; init; } = TopBarLayout.Home;

    public Func<StaticGameData, int> UnlockLevel { private get; init; } = static _ => 1;

    /// <summary>What a player below that level is told.</summary>
    public string LockedText { get; init; } = "KEY_NOT_ENOUGH_LEVEL_POPUP_INFO";

    public bool WorksOffline { get; init; }

    /// <summary>Stands in front of its tile's picture.</summary>
    public string? Emblem { get; init; }

    public UiBadgeManager.BADGE_TYPE[] Badges { get; init; } = [];

    /// <summary>Something waits there for the player.</summary>
    public Func<UiHome, bool> HasNews { get; init; } = static _ => false;

    /// <summary>What its tile and its tab do.</summary>
    public required Action<UiHome> Open { get; init; }

    /// <summary>The way back into it from a match of its mode. Without one the match ends at home.</summary>
    public Action<UiHome>? Return { get; init; }

    public int Level => UnlockLevel(StaticGameData.Instance);

    public bool IsLocked => ProfileManager.Instance.GetUserLevel() < Level;

    public bool IsBuilt => Template == null || World.Current.Ui.Templates.Find(Template) != null;

    /// <summary>It is built, and so is the match that it leads to.</summary>
    public bool IsShown => IsBuilt && (Mode is not { } mode || MatchSetup.Of(mode).MakeGamePlay != null);

    /// <summary>Why it is shut, when it is.</summary>
    public string CoverIcon => IsCutOff ? "offline" : "lock";

    public bool IsCutOff => !WorksOffline && ProfileManager.Instance.isGameOffline;
}
