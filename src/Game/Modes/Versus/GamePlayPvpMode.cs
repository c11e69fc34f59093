/*
 * Sets up a race in the PVP mode by fixing the game mode, naming the score board and registering
 * the opening and rule states with GamePlayVersusMode, which holds the race itself.
 */
using Game.Match;
using static Game.App.Screens.UiScreenID;

namespace Game.Modes;

/// <summary>A match of the season against others.</summary>
public sealed class GamePlayPvpMode : GamePlayVersusMode
{
    protected override int ScoreBoardScreen => SCREEN_PVP_MODE_SCORE_BOARD;

    protected override void Created()
    {
        mGameMode = GameMode.PVP;
        RegisterStates(
            new PvpStateInitiateGame((int)GamePlayState.STATE_INITATE_GAME, this),
            new PvpStateApplyGameRule((int)GamePlayState.STATE_APPLY_GAME_RULE, this));
    }
}
