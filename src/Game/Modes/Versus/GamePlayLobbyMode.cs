using Game.Match;
using static Game.App.Screens.UiScreenID;

namespace Game.Modes;

/// <summary>A match between friends, or one for the e-sports boards. Both wait on the screen of the result.</summary>
public sealed class GamePlayLobbyMode : GamePlayVersusMode
{
    internal override int WaitingScreen => mUIGame?.HasScreen(SCREEN_LOBBY_RESULT) == true ? SCREEN_LOBBY_RESULT : ScoreBoardScreen;

    protected override int ScoreBoardScreen => SCREEN_LOBBY_MODE_SCORE_BOARD;

    protected override void Created()
    {
        mGameMode = GameManager.pGameMode;
        RegisterStates(
            new LobbyStateInitiateGame((int)GamePlayState.STATE_INITATE_GAME, this),
            new LobbyStateApplyGameRule((int)GamePlayState.STATE_APPLY_GAME_RULE, this));
    }
}
