using Game.Modes;
using static Game.Match.GameMode;

namespace Game.Match;

/// <summary>What the match scene makes for a mode: the screens over the match, and what plays it.</summary>
public sealed class MatchSetup(string? canvas, Func<GamePlayBase>? makeGamePlay = null)
{
    private static readonly Dictionary<GameMode, MatchSetup> Setups = new()
    {
        [NONE] = new(null),
        [LEGEND] = new("InGameUI/GameUISetupLM"),
        [EVENT] = new("InGameUI/GameUISetupEM"),
        [OFFLINE] = new("InGameUI/GameUISetupOM"),
        [SEASON] = new("InGameUI/GameUISetupSM"),
        [PRACTICE] = new("InGameUI/GameUISetupPM", static () => new GamePlayPracticeMode()),
        [PVP] = new("InGameUI/GameUISetupPVP"),
        [LOBBY] = new("InGameUI/GameUISetupLobby"),
        [PVP_ESPORTS] = new("InGameUI/GameUISetupLobby"),
        [FTUE_LEGEND] = new(null),
        [QUICK_MATCH] = new("InGameUI/GameUISetupQMT"),
        [TOURNAMENTS] = new("InGameUI/GameUISetupQMT"),
        [LIVETOURNAMENT_EVENT] = new("InGameUI/GameUISetupQMT"),
    };

    public string? Canvas => canvas;

    /// <summary>Absent as long as the mode can't be played.</summary>
    public Func<GamePlayBase>? MakeGamePlay { get; set; } = makeGamePlay;

    public static MatchSetup Of(GameMode mode) => Setups[mode];
}
