/*
 * Runs the screens of a season match, with the same set between the balls as a quick match but
 * under season types, numbers and revive terms. The base root calls MakeScreens once the game has
 * loaded and keeps the returned HUD; from then on screens are opened by number.
 */
using Game.App.Screens;
using Game.Hud;
using Game.Match;
using Game.Modes;

namespace Game.MatchScreens;

/// <summary>Everything on the screen during a match of a season.</summary>
public sealed class UIGameSM : FullMatchRoot
{
    protected override int Id => UiScreenID.SCREEN_SEASON_MODE_GAME;

    protected override ScreenMode Mode => ScreenMode.Season;

    protected override ReviveMode Revives { get; } = new SeasonRevives();

    protected override bool IsFor(GameMode mode) => mode == GameMode.SEASON;

    protected override IGameHUD MakeScreens()
    {
        var hud = Make<UISeasonModeHud>("InGameUI/SeasonHud");
        // A screen not added here is simply not found when its number is asked for, and
        // ShowChildScreen then leaves the current one open.
        Add<UISeasonModeBatsmanSelection>(MatchScreen.BatsmanSelection);
        Add<UISeasonModeBowlingSelection>(MatchScreen.BowlerSelection);
        Add<UISeasonModeScoreBoard>(MatchScreen.ScoreBoard);
        Add<UISeasonModeInningComplete>(MatchScreen.InningsComplete);
        Add<UISeasonModeMatchActionSelection>(MatchScreen.BatOrBowl);
        Add<UISeasonModeCrickterInfo>(MatchScreen.Elevens);
        Add<UISeasonModeTossSelection>(MatchScreen.Toss);
        Add<UIBatsmanPartnerShipTable>(MatchScreen.Partnerships);
        Add<UISeasonModeBowlingScoreCard>(MatchScreen.BowlingCard);
        Add<UISeasonModeBattingScoreCard>(MatchScreen.BattingCard);
        Add<UISeasonModeManhattanScreen>(MatchScreen.Manhattan);
        AddWagonWheel<UISeasonModeWagonWheelSelection, UIWagonWheelScreen>(UiScreenID.SCREEN_SEASON_MODE_WAGON_WHEEL_SELECTION, UiScreenID.SCREEN_SEASON_MODE_WAGON_WHEEL);
        return hud;
    }
}
