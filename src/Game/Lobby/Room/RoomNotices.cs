using Game.App.Screens;
using Game.Home;
using Game.Match;
using Game.Services;
using static Game.App.Screens.UiScreenID;

namespace Game.Lobby;

/// <summary>Why a player can't stay in his room, and the way out.</summary>
internal static class RoomNotices
{
    private static bool IsEsports => ProfileManager.Instance.mCurrGameMode == GameMode.PVP_ESPORTS;

    /// <summary>For the boards he would have played: who had an opponent gets a computer in his place.</summary>
    private static Action WayOut => IsEsports && RealtimeLauncher.instance.Room?.Opponent != null ? EsportsSeat.PlayComputer : GoBackFree;

    public static void OpponentLeft()
    {
        CloseOthers();
        if (IsEsports)
            Tell("KEY_LOBBY_OPPONENT_LEFT_TITLE", "KEY_PVP_ESPORTS_OPPONENT_LEFT_BODY", EsportsSeat.PlayComputer);
        else
            Tell("KEY_LOBBY_OPPONENT_LEFT_TITLE", "KEY_LOBBY_OPPONENT_LEFT_BODY", GoBackFree);
    }

    /// <summary>He was away for too long, or the room isn't there any more.</summary>
    public static void SessionExpired()
    {
        CloseOthers();
        Tell("KEY_LOBBY_SESSION_EXPAIRED_POPUP_TITLE", "KEY_LOBBY_SESSION_EXPAIRED_POPUP_BODY", WayOut);
    }

    /// <summary>The server has ended the connection.</summary>
    public static void Interrupted() => Tell("KEY_LOBBY_ERROR_INTERRUPT_POPUP_TITLE", "KEY_LOBBY_ERROR_INTERRUPT_POPUP_BODY", WayOut);

    // What they ask is settled, or not true any more.
    private static void CloseOthers() => UiScreenManager.pInstance?.CloseDialogs();

    public static void NoConnection(Action retry) => Dialogs.AskToRetry(retry, GoHome);

    public static void Tell(LocalizationKey title, LocalizationKey body, Action then) => Dialogs.Tell(title, body, then, "KEY_CONTINUE");

    /// <summary>Out of the room, to the screen from which he came into it.</summary>
    public static void GoBack()
    {
        End();
        UiHome.Current?.ShowChildScreen(IsEsports ? SCREEN_PVP_ESPORTS_MAIN_SCREEN : SCREEN_LOBBY_MAIN_SCREEN);
    }

    // He has just read that nothing was taken from him.
    private static void GoBackFree()
    {
        RoomFee.Release();
        GoBack();
    }

    public static void GoHome()
    {
        End();
        UiHome.Current?.OnClickHome();
    }

    // A question about this room would stand in for the same one about the next.
    private static void End()
    {
        UiScreenManager.pInstance?.CloseDialogs();
        RealtimeController.End();
    }
}
