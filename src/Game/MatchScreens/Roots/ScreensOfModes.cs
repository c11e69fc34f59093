/*
 * Gives the shared screens a distinct type per mode, which UIGameQMT, UIGameSM and UIGameOM pass
 * as type arguments when they make their screens. The classes are empty, so behaviour lives in the
 * base classes and a change there reaches each mode that uses the screen. Mode and number are not
 * tied to the type; they are handed over when the screen joins its root.
 */
namespace Game.MatchScreens;

// Each screen is written once. These are the names under which a mode has it, in the stack and in the log.

public sealed class UIQMTModeBatsmanSelection : BatsmanSelectionScreen;

public sealed class UIQMTModeBowlingSelection : BowlerSelectionScreen;

public sealed class UIQMTModeScoreBoard : ScoreBoardScreen;

public sealed class UIQMTModeInningComplete : InningsCompleteScreen;

public sealed class UIQMTModeMatchActionSelection : BatOrBowlScreen;

public sealed class UIQMTModeCrickterInfo : ElevensScreen;

public sealed class UIQMTModeTossSelection : TossScreen;

public sealed class UIQMTBatsmanPartnerShipTable : PartnershipsScreen;

public sealed class UIQMTModeBowlingScoreCard : BowlingCardScreen;

public sealed class UIQMTModeBattingScoreCard : BattingCardScreen;

public sealed class UIQMTModeManhattanScreen : ManhattanScreen;

public sealed class UISeasonModeBatsmanSelection : BatsmanSelectionScreen;

public sealed class UISeasonModeBowlingSelection : BowlerSelectionScreen;

public sealed class UISeasonModeScoreBoard : ScoreBoardScreen;

public sealed class UISeasonModeInningComplete : InningsCompleteScreen;

public sealed class UISeasonModeMatchActionSelection : BatOrBowlScreen;

public sealed class UISeasonModeCrickterInfo : ElevensScreen;

public sealed class UISeasonModeTossSelection : TossScreen;

/// <summary>
/// Made by UIGameSM, although its name carries no mode; the quick match has
/// UIQMTBatsmanPartnerShipTable.
/// </summary>
public sealed class UIBatsmanPartnerShipTable : PartnershipsScreen;

public sealed class UISeasonModeBowlingScoreCard : BowlingCardScreen;

public sealed class UISeasonModeBattingScoreCard : BattingCardScreen;

public sealed class UISeasonModeManhattanScreen : ManhattanScreen;

/// <summary>
/// The offline league makes just this screen and the scoreboard below, so its root adds them with
/// explicit numbers.
/// </summary>
public sealed class UIOfflineModeBatsmanSelection : BatsmanSelectionScreen;

public sealed class UIOfflineModeScoreBoard : ScoreBoardScreen;

public sealed class UIQMTModeWagonWheelSelection : WagonWheelSelectionScreen;
public sealed class UIQMTWagonWheelScreen : WagonWheelScreen;
public sealed class UISeasonModeWagonWheelSelection : WagonWheelSelectionScreen;
/// <summary>
/// The season's view, paired with UISeasonModeWagonWheelSelection in AddWagonWheel.
/// </summary>
public sealed class UIWagonWheelScreen : WagonWheelScreen;
