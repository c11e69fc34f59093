using Game.App.Screens;

namespace Game.MatchScreens;

/// <summary>What differs between the modes on the screens of a match.</summary>
/// <param name="HudScreen">The number of the mode's HUD.</param>
/// <param name="Ending">What happens when the match is over.</param>
/// <param name="Events">What is told to the analytics.</param>
public sealed record ScreenMode(int HudScreen, MatchEnding Ending, MatchEvents Events)
{
    public static readonly ScreenMode QuickMatch = new(UiScreenID.SCREEN_QMT_MODE_HUD, new QuickMatchEnding(), new QuickMatchEvents())
    {
        DriftsCamera = true,
    };

    public static readonly ScreenMode Season = new(UiScreenID.SCREEN_SEASON_MODE_HUD, new SeasonEnding(), new SeasonEvents())
    {
        HasTutorial = true,
    };

    public static readonly ScreenMode Offline = new(UiScreenID.SCREEN_OFFLINE_HUD, new OfflineEnding(), new OfflineEvents());

    /// <summary>The camera wanders over the ground behind a screen.</summary>
    public bool DriftsCamera { get; private init; }

    /// <summary>Its first match teaches how to bowl.</summary>
    public bool HasTutorial { get; private init; }
}
