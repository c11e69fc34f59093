using Game.App.Screens;
using Game.Backend;

namespace Game.Services;

/// <summary>
/// The one way into the server's rooms. It says there what screens and match ask for, and tells them on a tick what has happened.
/// </summary>
public sealed partial class RealtimeLauncher : PlayerSingleton<RealtimeLauncher>
{
    private const int UsualWait = 30;

    /// <summary>The server says when an absent opponent's time is up; this is for one that doesn't.</summary>
    private const int ExtraWait = 15;

    /// <summary>The loading of the match has begun in this room; it begins once.</summary>
    public bool isLoad;

    /// <summary>Both players have a team.</summary>
    public bool isGameReady;

    /// <summary>Of the room that is being made or joined, then of the one that was.</summary>
    public string roomCode = "";

    /// <summary>The code of the last room with a friend, and whether the player has typed it. Both keep it, so that they find each other again.</summary>
    public (string Code, bool IsTyped) LastFriendly = ("", false);

    /// <summary>Seconds for which an absent player is waited for.</summary>
    public int NETWORK_WAIT_TIME = UsualWait;

    private RoomLine? line;
    private bool isUp;
    private bool isUnreachable;
    private bool isDismissed;

    public static RealtimeLauncher instance => Instance;

    public RoomWait OpponentWait { get; } = new();

    public RoomWait PlayerWait { get; } = new();

    public bool IsConnected() => isUp;

    /// <summary>Only on the screens of matches between players; on any other it ends the connection.</summary>
    /// <returns>It is up already.</returns>
    public bool Connect()
    {
        if (UiScreenID.PVP_SCREEN_IDS.Contains(MainContoller.pInstance.pCurrentScreenID))
            return ReConnect();
        if (isUp)
            DisconnectRealtime();
        return false;
    }

    /// <returns>It is up already.</returns>
    public bool ReConnect()
    {
        if (line == null && !GWManager.instance.IsUnplugged && ServerLink.Current is { } link)
            line = new(RoomLineFactory.Create(link, GWManager.instance.nimbo_user_token), ComeUp, Hear, GoDown);
        isUnreachable = line == null;
        return isUp;
    }

    /// <summary>Nobody is told: it was asked for.</summary>
    public void DisconnectRealtime()
    {
        ResetRealtimeState();
        line?.Close();
        (line, isUp, isInRoom, IsInLobby) = (null, false, false, false);
    }

    public void SetTimer()
    {
        var seconds = StaticGameData.Instance.mLobbyModeGlobalData._LobbyModeNetworkWaitTime;
        NETWORK_WAIT_TIME = seconds < 1 ? UsualWait : seconds;
    }

    public void StopTimer()
    {
        OpponentWait.Stop();
        PlayerWait.Stop();
    }

    /// <summary>As before the first room.</summary>
    public void ResetRealtimeState()
    {
        RealtimeData.Forget();
        StopTimer();
        SetTimer();
        DestoryRoom();
        LeaveRoom();
        LeaveLobby();
    }

    protected override void Tick()
    {
        if (GWManager.instance.IsUnplugged)
            line?.Cut();
        if (isUnreachable)
            GoDown();
        var isAwaited = ServerLink.Current is { IsAwaited: true };
        if (isAwaited && IsAlreadyInRoom())
            line!.Send("Flush", static _ => { });
        line?.Deliver(isAwaited);
        if (PlayerWait.IsOver())
            HandleShowFinalScreen.Raise(RealtimeUserType.PLAYER);
        if (OpponentWait.IsOver())
            HandleShowFinalScreen.Raise(RealtimeUserType.OPPONENT);
    }

    protected override void Disabled() => line?.Close();

    private void ComeUp()
    {
        isUp = true;
        HandleConnectToMaster.Raise();
    }

    private void GoDown()
    {
        // A token that the server no longer knows opens no line. Any question that needs one brings another.
        if (line != null && !isUp)
            GWManager.User?.wallet.Refresh(null);
        var cause = isDismissed ? DisconnectCause.ByServerLogic : DisconnectCause.Timeout;
        (line, isUp, isUnreachable, isDismissed, isInRoom, IsInLobby) = (null, false, false, false, false, false);
        if (Room != null && !RealtimeData.OPPONENT_GAME_FINISH)
            PlayerWait.Start(NETWORK_WAIT_TIME);
        HandleDisconnectToMaster.Raise(cause);
    }
}
