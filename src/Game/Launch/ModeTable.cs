/*
 * Pairs each listed GameMode with a MatchSetup, made of a template path and a factory for the
 * object that plays the mode. NONE has neither, and FTUE_LEGEND has no path though it is played by
 * the same class as LEGEND. Some modes share both path and class.
 */
using Game.Match;
using Game.Modes;
using static Game.Match.GameMode;

namespace Game.Launch;

/// <summary>Every mode with its screens and what plays it.</summary>
public static class ModeTable
{
    /// <summary>
    /// Each call builds a new table, and each factory call a new mode object, so matches share no
    /// state through it.
    /// </summary>
    public static Dictionary<GameMode, MatchSetup> Create() => new()
    {
        [NONE] = new(null),
        [LEGEND] = new("InGameUI/GameUISetupLM", static () => new GamePlayLegendaryMode()),
        [EVENT] = new("InGameUI/GameUISetupEM", static () => new GamePlayEventMode()),
        [OFFLINE] = new("InGameUI/GameUISetupOM", static () => new GamePlayOfflineMode()),
        [SEASON] = new("InGameUI/GameUISetupSM", static () => new GamePlaySeasonMode()),
        [PRACTICE] = new("InGameUI/GameUISetupPM", static () => new GamePlayPracticeMode()),
        [PVP] = new("InGameUI/GameUISetupPVP", static () => new GamePlayPvpMode()),
        [LOBBY] = new("InGameUI/GameUISetupLobby", static () => new GamePlayLobbyMode()),
        [PVP_ESPORTS] = new("InGameUI/GameUISetupLobby", static () => new GamePlayLobbyMode()),
        [FTUE_LEGEND] = new(null, static () => new GamePlayLegendaryMode()),
        [QUICK_MATCH] = new("InGameUI/GameUISetupQMT", static () => new GamePlayQuickPlayMode()),
        [TOURNAMENTS] = new("InGameUI/GameUISetupQMT", static () => new GamePlayQuickPlayMode()),
        [LIVETOURNAMENT_EVENT] = new("InGameUI/GameUISetupQMT", static () => new GamePlayQuickPlayMode()),
    };
}
