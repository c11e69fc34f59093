/*
 * Runs the screens of quick and tournament matches. MakeScreens builds the HUD and the full set of
 * screens between the balls once the game has loaded, and the shared root and the match then open
 * them by number. The screens that show the player's earnings are left out of that set and made in
 * ShowResult.
 */
using Game.App.Screens;
using Game.Hud;
using Game.Match;
using Game.Modes;

namespace Game.MatchScreens;

/// <summary>Everything on the screen during a quick match or a match of a tournament.</summary>
public sealed class UIGameQMT : FullMatchRoot
{
    protected override int Id => UiScreenID.SCREEN_QMT_MODE_GAME;

    protected override ScreenMode Mode => ScreenMode.QuickMatch;

    protected override ReviveMode Revives { get; } = new QuickMatchRevives();

    /// <summary>Shows what the player has earned. Only the one screen that is needed is made.</summary>
    public void ShowResult(bool hasWon)
    {
        // Only LIVETOURNAMENT_EVENT has its own pair of templates; the other modes share the quick
        // match pair. A won live tournament match, for instance, gives UILiveTournamentModeWin.
        var template = GameManager.pGameMode == GameMode.LIVETOURNAMENT_EVENT
            ? hasWon ? "UILiveTournamentModeWin" : "UiLiveTournamentModeLose"
            : hasWon ? "UiQMTModeWin" : "UiQMTModeLose";
        ShowChild(Make<UiOverlayScreen>(template));
    }

    protected override bool IsFor(GameMode mode) => mode.IsQuickMatch();

    protected override IGameHUD MakeScreens()
    {
        var hud = Make<UIQMTModeHud>("InGameUI/QuickMatchHud");
        // Add asks the match for the screen's number, so the match must already be set; the base
        // root does that just before it calls MakeScreens.
        Add<UIQMTModeBatsmanSelection>(MatchScreen.BatsmanSelection);
        Add<UIQMTModeBowlingSelection>(MatchScreen.BowlerSelection);
        Add<UIQMTModeScoreBoard>(MatchScreen.ScoreBoard);
        Add<UIQMTModeInningComplete>(MatchScreen.InningsComplete);
        Add<UIQMTModeMatchActionSelection>(MatchScreen.BatOrBowl);
        Add<UIQMTModeCrickterInfo>(MatchScreen.Elevens);
        Add<UIQMTModeTossSelection>(MatchScreen.Toss);
        Add<UIQMTBatsmanPartnerShipTable>(MatchScreen.Partnerships);
        Add<UIQMTModeBowlingScoreCard>(MatchScreen.BowlingCard);
        Add<UIQMTModeBattingScoreCard>(MatchScreen.BattingCard);
        Add<UIQMTModeManhattanScreen>(MatchScreen.Manhattan);
        AddWagonWheel<UIQMTModeWagonWheelSelection, UIQMTWagonWheelScreen>(UiScreenID.SCREEN_QMT_MODE_WAGON_WHEEL_SELECTION, UiScreenID.SCREEN_QMT_MODE_WAGON_WHEEL);
        return hud;
    }
}
