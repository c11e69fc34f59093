using Game.Home;
using Game.Hud;
using Game.Lobby;
using Game.Match;
using Game.MatchScreens;
using Game.Modes;
using Game.Presentation.Sound;
using Game.Pvp;
using static Game.App.Screens.UiScreenID;

namespace Game.VersusUi;

/// <summary>Everything on the screen during a race.</summary>
public abstract class VersusRoot : MatchScreenRoot
{
    protected GamePlayVersusMode Match => (GamePlayVersusMode)_RefGamePlayAdapter!;

    protected override void MatchIsOver()
    {
        SoundManager.Instance?.StopSFXSound();
        if (!Match.IsDecided)
            return;
        SoundManager.Instance?.PlayUISound(Match.pResult == GameResult.WON ? SoundManager.UISOUND.WIN : SoundManager.UISOUND.LOSE);
        ShowChildScreen(Match.WaitingScreen);
    }
}

public sealed class UIGamePVP : VersusRoot
{
    private UiTopBar? refUiTopBar;

    protected override int HudScreen => SCREEN_PVP_MODE_HUD;

    /// <summary>What a win pays flies into his balances.</summary>
    public override void ShowChildScreen(int SCREEN_ID)
    {
        base.ShowChildScreen(SCREEN_ID);
        if (SCREEN_ID is SCREEN_PVP_RESULT or SCREEN_PVP_RESULT_WINSTREAK)
            refUiTopBar ??= UiTopBar.CreateLocked(Object, TopBarLayout.Pvp);
    }

    protected override void Created()
    {
        base.Created();
        mID = SCREEN_PVP_MODE_GAME;
    }

    protected override bool IsFor(GameMode mode) => mode == GameMode.PVP;

    protected override IGameHUD MakeScreens()
    {
        var hud = Make<UIPvpModeHud>("InGameUI/Versus/PvpHud");
        Add<UIPvpModeBatsmanSelection>(MatchScreen.BatsmanSelection, RaceEnding.Pvp, SCREEN_PVP_MODE_BATSMAN_SELECTION);
        Make<UIPvpModeScoreBoard>("InGameUI/Versus/PvpScoreBoard").Join(RaceEnding.Pvp, SCREEN_PVP_MODE_SCORE_BOARD);
        if (PvpSeasonFrameworkManager.IsPlaying)
        {
            Make<UiPvpResultScreen>("UiPvpResultScreen");
            Make<UIPvpResultWinstreakScreen>("UIPvpResultWinstreakScreen");
        }
        return hud;
    }
}

public sealed class UIGameLobby : VersusRoot
{
    protected override int HudScreen => SCREEN_LOBBY_MODE_HUD;

    protected override void Created()
    {
        base.Created();
        mID = SCREEN_LOBBY_MODE_GAME;
    }

    protected override bool IsFor(GameMode mode) => mode is GameMode.LOBBY or GameMode.PVP_ESPORTS;

    protected override IGameHUD MakeScreens()
    {
        var hud = Make<UILobbyModeHud>("InGameUI/Versus/LobbyHud");
        Make<UILobbyModeScoreBoard>("InGameUI/Versus/LobbyScoreBoard").Join(RaceEnding.Lobby, SCREEN_LOBBY_MODE_SCORE_BOARD);
        Make<UILobbyResultScreen>("Lobby/LobbyResult").Join(RaceEnding.Lobby, SCREEN_LOBBY_RESULT);
        return hud;
    }
}
