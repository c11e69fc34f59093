using Game.App.Screens;
using Game.Backend;
using Game.Match;
using static Game.Backend.InternetReachabilityVerifier;

namespace Game.VersusUi;

/// <summary>
/// A race that no room looks after needs the server before each ball and for its result. While it doesn't answer the player
/// can only try again, and after too long only the way home is left: in e-sports also when it answers once more.
/// </summary>
/// <param name="tooLong">What he is told then.</param>
internal sealed class ServerWait(LocalizationKey tooLong)
{
    private double lostAt;

    public bool IsOn { get; private set; }

    // A match that is only computed knows of no server.
    private static bool IsLost => ServerLink.Current != null && InternetReachabilityVerifier.Instance.status is (Status.Offline or Status.Error);

    private static int Allowed => GameManager.pGameMode == GameMode.PVP
        ? StaticGameData.Instance.mPvpModeGlobalData._PvpModeNoInternetTimeAllowed
        : StaticGameData.Instance.mLobbyModeGlobalData._LobbyModeNetworkWaitTime;

    /// <param name="goOn">Is told how many seconds the server was gone; 0 when it is there.</param>
    public void Await(Action<double> goOn)
    {
        if (IsOn)
            return;
        if (!IsLost)
        {
            goOn(0);
            return;
        }
        (IsOn, lostAt) = (true, Clocks.Screen.Now);
        AskToRetry(goOn);
    }

    private void AskToRetry(Action<double> goOn) => Dialogs.AskToRetry(() => Dialogs.Connect(() => Answered(goOn)), leave: null);

    private void Answered(Action<double> goOn)
    {
        var gone = Clocks.Screen.Now - lostAt;
        if (gone > Allowed && (IsLost || GameManager.pGameMode == GameMode.PVP_ESPORTS))
        {
            Dialogs.Tell("KEY_ERROR_NOTINTERNET_POPUP_TITLE", tooLong, GoHome, "KEY_HOME");
        }
        else if (!IsLost)
        {
            IsOn = false;
            goOn(gone);
        }
        else
        {
            AskToRetry(goOn);
        }
    }

    /// <summary>Home itself, not the screen from which the match was begun.</summary>
    public static void GoHome()
    {
        ProfileManager.Instance.mCurrGameMode = GameMode.NONE;
        MainContoller.pInstance.SwitchScene(SceneNames.Home);
    }
}
