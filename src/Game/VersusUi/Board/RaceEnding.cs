/*
 * Supplies the closing words of a race and the way out of it. Pvp and Lobby bundle a HUD, an
 * ending and silent match events; they differ only in the ids of their HUD and result screens.
 * Both are shared by all matches, so an ending keeps nothing but its screen id.
 */
using Game.Match;
using Game.MatchScreens;
using static Game.App.Screens.UiScreenID;

namespace Game.VersusUi;

/// <summary>The end of a race. It is booked already; the screen of the result follows.</summary>
internal sealed class RaceEnding(int resultScreen) : MatchEnding
{
    public static readonly ScreenMode Pvp = new(SCREEN_PVP_MODE_HUD, new RaceEnding(SCREEN_PVP_RESULT), new NothingToTell());
    public static readonly ScreenMode Lobby = new(SCREEN_LOBBY_MODE_HUD, new RaceEnding(SCREEN_LOBBY_RESULT), new NothingToTell());

    /// <summary>
    /// The result is asked before the reason: a won or tied match keeps its text whatever
    /// loseReason holds, and a loss without a known reason gets the plain one.
    /// </summary>
    public override string SetResultText(GamePlayBase match, bool isForfeited) => I2Utility.GetTermValue(match.mGameResult switch
    {
        GameResult.WON => "KEY_PVP_WIN_TEXT",
        GameResult.TIE => "KEY_PVP_TIE_TEXT",
        _ when match.loseReason == GamePlayBase.LOSE_REASON_INACTIVITY => "KEY_PVP_INACTIVE_LOST_REASON_SCREEN_RESULT",
        _ when match.loseReason == GamePlayBase.LOSE_REASON_FORFEITED => "KEY_RACE_GIVEN_UP",
        _ => "KEY_PVP_LOSE_TEXT",
    });

    public override void Leave(GamePlayBase match, MatchScreenRoot root)
    {
        // Without that screen under this root the player is taken home, so he isn't left in a
        // finished match.
        if (root.HasScreen(resultScreen))
            root.ShowChildScreen(resultScreen);
        else
            MainContoller.pInstance.SwitchScene(SceneNames.Home);
    }

    /// <summary>The season and the boards tell of their matches themselves.</summary>
    private sealed class NothingToTell : MatchEvents
    {
        public override void Ended(MatchReport report)
        {
        }

        protected override void Answer(MatchReport report)
        {
        }

        protected override void End(MatchReport report)
        {
        }
    }
}
