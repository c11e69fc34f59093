using static Game.App.Screens.UiScreenID;
using static Game.Hud.HudFeatures;

namespace Game.Hud;

/// <summary>All in which the HUD of one mode differs from the others.</summary>
/// <param name="Screen">The number by which the mode's root shows it.</param>
/// <param name="PausePopup">The template of its pause; without one the match never stops.</param>
public sealed record HudMode(int Screen, string PausePopup, HudFeatures Features)
{
    internal const string CannotPauseHere = "KEY_BACK_BTN_IS_NOT_AVAILABLE_HERE";

    private const HudFeatures TwoInnings =
        HudFeatures.Match | BowlersFigures | PowerPlayBadge | Presets | HudFeatures.Fielding | SettingsButton | CountsNoBalls;

    private const HudFeatures Chase = HudFeatures.Match | SlidingBar | ResumesAfterAdverts | DefendButton;

    private const HudFeatures Versus = HudFeatures.Match | Race | PowerPlayBadge | Presets | SettingsButton | DefendButton;

    public static readonly HudMode Season = new(SCREEN_SEASON_MODE_HUD, "PfSeasonModePausePopup", TwoInnings)
    {
        ScoreBoard = SCREEN_SEASON_MODE_SCORE_BOARD,
        WagonWheel = SCREEN_SEASON_MODE_WAGON_WHEEL_SELECTION,
        StrikerKey = "KEY_STRIKER_ID_SEASON_MODE",
    };

    public static readonly HudMode QuickPlay = new(SCREEN_QMT_MODE_HUD, "PfSeasonModePausePopup", TwoInnings)
    {
        ScoreBoard = SCREEN_QMT_MODE_SCORE_BOARD,
        WagonWheel = SCREEN_QMT_MODE_WAGON_WHEEL_SELECTION,
        StrikerKey = "KEY_STRIKER_ID_QMTM_MODE",
    };

    public static readonly HudMode Legendary = new(SCREEN_LEGEND_HUD, "PfPausePopup", Chase | StarsInnings | Presets);

    public static readonly HudMode Event = new(SCREEN_EVENT_HUD, "PfPausePopup", Chase | PowerPlayBadge | Presets | SettingsButton);

    public static readonly HudMode Offline = new(SCREEN_OFFLINE_HUD, "PfOfflineModePausePopup", Chase | PowerPlayBadge)
    {
        ScoreBoard = SCREEN_OFFLINE_SCORE_BOARD,
    };

    public static readonly HudMode Pvp = new(SCREEN_PVP_MODE_HUD, "", Versus);

    public static readonly HudMode Lobby = new(SCREEN_LOBBY_MODE_HUD, "", Versus);

    public static readonly HudMode Practice = new(SCREEN_PRACTICE_HUD, "PfPracticeModePausePopup", SettingsButton | ResumesAfterAdverts);

    public static readonly HudMode Tutorial = new(SCREEN_LEGEND_HUD, "", None);

    /// <summary>The numbers of the screens that the pause leads to.</summary>
    public int ScoreBoard { get; private init; }

    public int WagonWheel { get; private init; }

    /// <summary>Under which the batsman who faced the last no-ball is kept; none where the field can't be changed anyway.</summary>
    public string? StrikerKey { get; private init; }

    public bool CanPause => PausePopup.Length > 0;

    public bool Has(HudFeatures feature) => (Features & feature) != 0;

    /// <summary>A mode without a score board can't be forfeited either, and has other buttons under those two numbers.</summary>
    internal PauseChoice ChoiceOf(int button) => (PauseChoice)button switch
    {
        PauseChoice.ScoreBoard when ScoreBoard == 0 => PauseChoice.Restart,
        PauseChoice.Forfeit when ScoreBoard == 0 => PauseChoice.Exit,
        var choice => choice,
    };
}
