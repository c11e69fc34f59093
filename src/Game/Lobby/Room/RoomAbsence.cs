using Game.App.Screens;
using Game.Backend;
using Game.Match;
using Game.Modes;
using Game.Services;
using Wire;
using static Game.Match.GamePlayEventBroadcasting;

namespace Game.Lobby;

/// <summary>
/// A player who loses his line in the middle of a match comes back by himself; between two balls the match waits for that. Who
/// stays away for too long has lost, and both are told between two balls.
/// </summary>
internal sealed class RoomAbsence(GamePlayVersusMode match) : Component
{
    private const double SecondsBetweenTries = 2;

    private double nextTry;
    private bool isBetweenBalls;
    private bool isTold;
    private NotCurrencyPopup? busy;
    private Action? news;

    private static RealtimeLauncher Rooms => RealtimeLauncher.instance;

    private static bool IsEsports => ProfileManager.Instance.mCurrGameMode == GameMode.PVP_ESPORTS;

    protected override void Enabled()
    {
        RegisterGamePlayEventCallback(Follow);
        Rooms.HandleConnectToMaster.Add(Rooms.ReJoinRoom);
        Rooms.HandleDisconnectToMaster.Add(LineIsLost);
        Rooms.HandleJoinRoomFail.Add(RoomIsGone);
        Rooms.HandleShowFinalScreen.Add(SomebodyIsGone);
        Rooms.HandleRoomChange.Add(LookForVerdict);
    }

    protected override void Disabled()
    {
        UnRegisterGamePlayEventCallback(Follow);
        Rooms.HandleConnectToMaster.Remove(Rooms.ReJoinRoom);
        Rooms.HandleDisconnectToMaster.Remove(LineIsLost);
        Rooms.HandleJoinRoomFail.Remove(RoomIsGone);
        Rooms.HandleShowFinalScreen.Remove(SomebodyIsGone);
        Rooms.HandleRoomChange.Remove(LookForVerdict);
        SetWaiting(false);
    }

    protected override void Tick()
    {
        if (match.IsDecided)
        {
            SetWaiting(false);
            return;
        }
        if (!Rooms.IsConnected() && Clocks.Screen.Now >= nextTry)
        {
            nextTry = Clocks.Screen.Now + SecondsBetweenTries;
            Rooms.ReConnect();
        }
        var mayInterrupt = isBetweenBalls || match.IsInningsOver;
        SetWaiting(mayInterrupt && news == null && !isTold && !Rooms.IsAlreadyInRoom());
        if (!mayInterrupt || news == null || isTold)
            return;
        SetPaused(true);
        news();
        (news, isTold) = (null, true);
    }

    private void SetPaused(bool isPaused) => match.pGameManagerRef.mCoreEngineRef.CEI_setPauseStatus(isPaused);

    // He may have come back while he read that he was away: then the room knows better.
    private void Decide(GameResult result)
    {
        SetPaused(false);
        match.Decide(Rooms.Room?.Result ?? result);
    }

    private void Follow(Event happened) => isBetweenBalls = happened switch
    {
        Event.BOWLER_READYTO_BOWL => true,
        Event.BOWLER_RUNNING => false,
        _ => isBetweenBalls,
    };

    private void SetWaiting(bool isWaiting)
    {
        if (isWaiting == busy is { IsAlive: true })
            return;
        SetPaused(isWaiting);
        busy?.HideImmediately();
        busy = isWaiting ? Dialogs.ShowBusy("KEY_CONNECTING_TEXT") : null;
    }

    private void LineIsLost(DisconnectCause cause)
    {
        if (cause == DisconnectCause.ByServerLogic)
            news ??= () => RoomNotices.Tell("KEY_LOBBY_ERROR_INTERRUPT_POPUP_TITLE", "KEY_LOBBY_ERROR_INTERRUPT_POPUP_BODY", GoHome);
    }

    private void RoomIsGone(int error) => news ??= () => RoomNotices.Tell("KEY_LOBBY_ROOM_DESTOYED_TITLE", "KEY_LOBBY_ROOM_DESTOYED_BODY", GoHome);

    private void SomebodyIsGone(RealtimeUserType who)
    {
        if (who == RealtimeUserType.PLAYER)
            news ??= PlayerIsGone;
    }

    // The room gives the match to whoever stayed.
    private void LookForVerdict()
    {
        if (Rooms.Room is { Verdict: { Result: Outcome.Lost } verdict } room)
            news ??= verdict.Side == room.Own ? PlayerIsGone : OpponentIsGone;
    }

    private void PlayerIsGone() => RoomNotices.Tell(
        "KEY_LOBBY_PLAYER_LEFT_IN_GAME_LOSE_TITLE", "KEY_LOBBY_PLAYER_LEFT_IN_GAME_LOSE_BODY", () => Decide(GameResult.LOST));

    private void OpponentIsGone() => RoomNotices.Tell(
        "KEY_LOBBY_OPPONENT_LEFT_IN_GAME_WIN_TITLE",
        IsEsports ? "KEY_PVP_ESPORTS_OPPONENT_LEFT_IN_GAME_WIN_BODY" : "KEY_LOBBY_OPPONENT_LEFT_IN_GAME_WIN_BODY",
        () =>
        {
            if (!IsEsports)
                AnalyticsEvent.FPvpMatchMakingLostEvent(isCutOff: false, hasOpponentLeft: true);
            Decide(GameResult.WON);
        });

    private static void GoHome()
    {
        RealtimeController.End();
        MainContoller.pInstance.SwitchScene(SceneNames.Home);
    }
}
