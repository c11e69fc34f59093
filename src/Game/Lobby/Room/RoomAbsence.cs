using Game.App.Screens;
using Game.Match;
using Game.Modes;
using Game.Services;
using Wire;
using static Game.Match.GamePlayEventBroadcasting;

namespace Game.Lobby;

/// <summary>
/// A player who loses his line in the middle of a match comes back by himself; between two balls the match waits for that. Who
/// stays away for too long has lost, and both are told between two balls. Only the room says so: his opponent may have given up
/// meanwhile, or the server may be gone for both. Until it answers he can go home, and hears there how the match ended.
/// </summary>
internal sealed class RoomAbsence(GamePlayVersusMode match, string name, (int Gems, int Tickets) paid) : Component
{
    private const double SecondsBetweenTries = 2;

    private readonly Subscriptions listening = new();
    private double nextTry;
    private bool isBetweenBalls;
    private bool isTold;

    /// <summary>He has been without a line for as long as the other one waits.</summary>
    private bool isOverdue;

    /// <summary>Covers the match while it waits.</summary>
    private UiDialog? cover;
    private Action? news;

    private static RealtimeLauncher Rooms => RealtimeLauncher.instance;

    private static bool IsEsports => ProfileManager.Instance.mCurrGameMode == GameMode.PVP_ESPORTS;

    protected override void Enabled()
    {
        RegisterGamePlayEventCallback(Follow);
        listening.To(Rooms.HandleConnectToMaster, Rooms.ReJoinRoom);
        listening.To(Rooms.HandleJoinRoom, PlayOn);
        listening.To(Rooms.HandleDisconnectToMaster, LineIsLost);
        listening.To(Rooms.HandleJoinRoomFail, RoomIsGone);
        listening.To(Rooms.HandleShowFinalScreen, SomebodyIsGone);
        listening.To(Rooms.HandleRoomChange, LookForVerdict);

        // His line may have been lost, and his time have run out, while the ground was being loaded.
        isOverdue = !Rooms.IsAlreadyInRoom() && !Rooms.PlayerWait.IsRunning;
        LookForVerdict();
    }

    protected override void Disabled()
    {
        UnRegisterGamePlayEventCallback(Follow);
        listening.End();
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
        isOverdue &= !Rooms.IsAlreadyInRoom();
        var mayInterrupt = isBetweenBalls || match.IsInningsOver;
        SetWaiting(mayInterrupt && news == null && !isTold && !Rooms.IsAlreadyInRoom());
        if (!mayInterrupt || news == null || isTold)
            return;
        Hold();
        news();
        (news, isTold) = (null, true);
    }

    // Who closes the game meanwhile has gone home, and hears there what the room has decided.
    private void Hold()
    {
        SetPaused(true);
        AwaitedResults.Instance.Await(match, name, paid);
    }

    private void SetPaused(bool isPaused) => match.pGameManagerRef.mCoreEngineRef.CEI_setPauseStatus(isPaused);

    // He may have come back while he read that he was away: then the room knows better.
    private void Decide(GameResult result)
    {
        SetPaused(false);
        result = Rooms.Room?.Result ?? result;
        match.Decide(result, result == GameResult.LOST ? GamePlayBase.LOSE_REASON_INACTIVITY : null);
    }

    private void Follow(Event happened) => isBetweenBalls = happened switch
    {
        Event.BOWLER_READYTO_BOWL => true,
        Event.BOWLER_RUNNING => false,
        _ => isBetweenBalls,
    };

    private void SetWaiting(bool isWaiting)
    {
        if (isWaiting == cover is { IsAlive: true })
            return;
        if (isWaiting)
            Hold();
        else
            SetPaused(false);
        cover?.HideImmediately();
        cover = !isWaiting ? null : isOverdue ? AskToWait() : Dialogs.ShowBusy("KEY_CONNECTING_TEXT");
    }

    // Only who still has to bat gives something up when he goes.
    private UiDialog? AskToWait() => Dialogs.AskToRetry(
        WaitOn, RoomMatch.Leave, info: match.IsInningsOver ? "KEY_ROOM_NO_VERDICT" : "KEY_ROOM_NO_ANSWER", backKey: BackKey.IsRefused);

    // He may be on his way home, or reading how the match ended; and who has finished his innings needn't stay.
    private void PlayOn()
    {
        if (match.IsInningsOver || isTold || MainContoller.pInstance.IsLeaving)
            return;

        // Should the line be lost again at once, he waits anew.
        SetWaiting(false);
        AwaitedResults.Instance.PlayOn(match);
    }

    private void LeaveWithoutResult()
    {
        AwaitedResults.Instance.EndWithoutResult(match, paid);
        RoomMatch.Leave();
    }

    private void WaitOn()
    {
        isOverdue = false;
        Rooms.PlayerWait.Start(Rooms.NETWORK_WAIT_TIME);
    }

    private void LineIsLost(DisconnectCause cause)
    {
        if (cause == DisconnectCause.ByServerLogic)
            news ??= () => RoomNotices.Tell("KEY_LOBBY_ERROR_INTERRUPT_POPUP_TITLE", "KEY_ROOM_LINE_ENDED", RoomMatch.Leave);
    }

    private void RoomIsGone(int error) => AwaitedResults.AskIfKept(name, isKept => news ??= () => RoomNotices.Tell(
        "KEY_LOBBY_ROOM_DESTOYED_TITLE",
        new(isKept ? "KEY_ROOM_MATCH_IS_OVER" : AwaitedResults.WithoutResult(!match.IsInningsOver), match.Race._RivalName),
        isKept ? RoomMatch.Leave : LeaveWithoutResult));

    private void SomebodyIsGone(RealtimeUserType who)
    {
        if (who != RealtimeUserType.PLAYER)
            return;
        isOverdue = true;
        SetWaiting(false);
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
}
